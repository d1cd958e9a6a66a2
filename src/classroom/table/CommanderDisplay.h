#pragma once

#include "base/Names.h"
#include "cards/CommanderCard.h"
#include "ui/OpensAtTap.h"

#include <vector>

namespace engine {
class Image;
}
class CommanderDisplay;
class CommanderZone;
class PellButton;
class PellText;
class UIAnimation;

// Where a tool is seen: in a row outside lessons, in the row of the lesson, on offer, in the handbook.
ENUMERATION(CommanderDisplayStat, OnlyDisplay = 0, ReadyToUse = 1, InShop = 2, InIIlustration = 3)

// All tools that a view stands for and has shown, and how far the first one has counted.
struct CommanderDisplaySaver {
    std::vector<std::string> CommanderNames;
    int currentCount = 0;

    CommanderDisplaySaver() = default;
    explicit CommanderDisplaySaver(const CommanderDisplay& display);

    DESCRIBE(CommanderDisplaySaver, void, CommanderNames, currentCount)
};

// A teaching tool on screen, with a note that tells what it does.
class CommanderDisplay : public OpensAtTap {
public:
    // Darker in the handbook while nobody knows the tool
    Ref<engine::Image> paper;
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

    // In the note, with what one can do
    Ref<PellText> Description;
    Ref<PellText> EntryDiscription;
    Ref<PellText> PriceText;
    Ref<PellButton> fDButton;
    Ref<PellButton> ToLeft;
    Ref<PellButton> ToRight;

    Ref<UIAnimation> animator;
    // The row it lies in, if it does
    Ref<CommanderZone> zone;

    // Numbers and moments stand out, and the text ends with when its counter begins anew.
    static std::string WordsOf(const CommanderCard& tool);

    void SetCommanderCard(std::shared_ptr<CommanderCard> card, CommanderDisplayStat stat);
    void SetOnlyDisplay(std::shared_ptr<CommanderCard> card) {
        SetCommanderCard(std::move(card), CommanderDisplayStat::OnlyDisplay);
    }
    void SetCommanderCardInIllustration(std::shared_ptr<CommanderCard> card) {
        SetCommanderCard(std::move(card), CommanderDisplayStat::InIIlustration);
    }
    // The same tool is on offer from now on.
    void ChangeInShop() { commanderDisplayStat = CommanderDisplayStat::InShop; }
    const std::shared_ptr<CommanderCard>& commanderCard() const { return commanderCards.at(0); }
    // What the button of an offered tool says and does
    void AddCCardEvent(const std::string& caption, PellFramworkEvent<CommanderDisplay*> event);
    void CancleEventMode() { CardEvent = nullptr; }

    // From now on the handbook shows it.
    void MeetThis();
    void MoveToLeft();
    void MoveToRight();
    // Does what the button says: a tool of the row is sold.
    void OnComfirm();
    // It has done something, after so many others in the same play.
    void BigShake(int effectsBefore = 0) { Shake(0.3f, effectsBefore); }
    // What it did without a card
    bool HasNews() const { return commanderCard()->hasNews || commanderCard()->earned > 0; }
    void TellNews();
    // The tool is no longer the teacher's.
    Routine DestroyAni();

    void EachStep() override;

    // For whoever builds on it

    // The same tool, in the row of a lesson or elsewhere
    void ChangeToHand() { commanderDisplayStat = CommanderDisplayStat::ReadyToUse; }
    void ChangeToDisplay() { commanderDisplayStat = CommanderDisplayStat::OnlyDisplay; }
    // Another tool is shown from now on, though the first one still acts here; and the last one shown takes
    // its place for good.
    void ChangeCommmander(std::shared_ptr<CommanderCard> card);
    void ChangeToOriginCommander();
    const std::shared_ptr<CommanderCard>& originCommanderCard() const { return commanderCards.back(); }
    void LoadCommanderCard(const CommanderDisplaySaver& saved);
    // The tool counts, and the view shows it with a shake, or as if it had always been so.
    int GetCount() const { return commanderCard()->Count; }
    void GainCount(int i) { commanderCard()->Count += i; }
    void GainCountImmediatly(int i);
    void ClearCount() { commanderCard()->Count = 0; }
    void QuickShake() { Shake(0.2f, 0); }

    DESCRIBE(CommanderDisplay, OpensAtTap, paper, Portrait, HideSprite, Name, RarityLabel, RarityText,
             rarityColors, entryMark, entryMarks, CountLabel, LockIcon, Description, EntryDiscription,
             PriceText, fDButton, ToLeft, ToRight, animator, MoveToLeft, MoveToRight, OnComfirm)

protected:
    bool showDiscript() override;
    // Where it only lies on its offer, that has everything on it.
    bool HasNote() const override {
        return CardEvent || commanderDisplayStat != CommanderDisplayStat::InShop;
    }

private:
    friend CommanderDisplaySaver;

    void Shake(float seconds, int effectsBefore);
    bool IsUnknown() const;
    void ShowFace();
    // As nobody has touched it yet
    void ResetAll();
    // What can be done with a tool of the row
    void ShowAllBtn() { ShowButtons(true); }
    void HideAllBtn() { ShowButtons(false); }
    void ShowButtons(bool on);
    void SetRarity();
    void SetCardEntryDisplay();

    // The one it stands for first, the one it shows last
    CommanderCards commanderCards;
    CommanderDisplayStat commanderDisplayStat = CommanderDisplayStat::OnlyDisplay;
    PellFramworkEvent<CommanderDisplay*> CardEvent;
    int shownCount = 0;
};
