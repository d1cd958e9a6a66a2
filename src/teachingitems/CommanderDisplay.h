#pragma once

#include "engine/Pointer.h"
#include "framework/Names.h"
#include "presentation/Glide.h"
#include "teachingitems/CommanderCard.h"

#include <vector>

namespace engine {
class Image;
}
class CommanderZone;
class PellButton;
class PellText;
class Tooltip;
class UIAnimation;

// Where a tool is seen: in a row outside lessons, in the row of the lesson, on offer, in the handbook.
ENUMERATION(CommanderDisplayStat, OnlyDisplay = 0, ReadyToUse = 1, InShop = 2, InIIlustration = 3)

// A teaching tool on screen. A tap opens the note that tells what it does; a tap elsewhere closes it.
class CommanderDisplay : public Component, public engine::PointerListener {
public:
    Ref<engine::Image> Portrait;
    SpritePointer HideSprite;
    Ref<PellText> Name;
    // The strip behind the name tells how rare the tool is, a mark which gift it comes with.
    Ref<engine::Image> RarityLabel;
    Ref<PellText> RarityText;
    std::vector<Color> rarityColors;
    Ref<engine::Image> entryMark;
    std::vector<SpritePointer> entryMarks;
    Ref<PellText> CountLabel;
    Ref<SceneObject> LockIcon;
    Ref<SceneObject> selectableCover;

    // The note, with what one can do
    Ref<Tooltip> AllDiscript;
    Ref<PellText> Description;
    Ref<PellText> EntryDiscription;
    Ref<PellText> PriceText;
    Ref<PellButton> fDButton;
    Ref<PellButton> ToLeft;
    Ref<PellButton> ToRight;

    Ref<UIAnimation> animator;
    Ref<Glide> way;
    // The row it lies in, if it does
    Ref<CommanderZone> zone;

    void SetCommanderCard(std::shared_ptr<CommanderCard> card, CommanderDisplayStat stat);
    const std::shared_ptr<CommanderCard>& commanderCard() const { return tool; }
    // What the button of an offered tool says and does
    void AddCCardEvent(const std::string& caption, PellFramworkEvent<CommanderDisplay*> event);

    void SelectThis();
    void CancleThis();
    void MoveToLeft();
    void MoveToRight();
    void OnComfirm();
    // It has done something.
    void BigShake();

    void EachStep() override;
    void PointerClicked() override { SelectThis(); }

    DESCRIBE(CommanderDisplay, void, Portrait, HideSprite, Name, RarityLabel, RarityText, rarityColors,
             entryMark, entryMarks, CountLabel, LockIcon, selectableCover, AllDiscript, Description,
             EntryDiscription, PriceText, fDButton, ToLeft, ToRight, animator, way, MoveToLeft, MoveToRight,
             OnComfirm)

private:
    bool IsUnknown() const;
    void showDiscript();
    void checkClickThisOrChild(SceneObject* touched);

    std::shared_ptr<CommanderCard> tool;
    CommanderDisplayStat commanderDisplayStat = CommanderDisplayStat::OnlyDisplay;
    PellFramworkEvent<CommanderDisplay*> CardEvent;
    bool isSelect = false;
    int shownCount = 0;
};
