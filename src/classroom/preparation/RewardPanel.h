#pragma once

#include "cards/RewardPanelContext.h"
#include "ui/Glide.h"
#include "ui/PellPanel.h"

#include <optional>
#include <vector>

class CardDisplay;
class CardTypeDisplay;
class CommanderZone;
class PellButton;
class PellText;
class ToolOffer;

// Whatever the teacher may choose from lies here: cards, hands or tools. What is chosen is done at once; the
// screen only shows it, so it can be left at any moment.
class RewardPanel : public PellPanel {
public:
    TemplatePointer carddisplayPrefabs;
    TemplatePointer cardTypeDisplayPrefabs;
    TemplatePointer TeachItemDisplayPrefabs;
    Ref<PellText> Content;
    Ref<PellText> SubContent;
    // The offers lie here; the cards of the teacher in its lower corner, new ones come from the upper one.
    Ref<SceneObject> CardSlots;
    Ref<SceneObject> Deck;
    Ref<SceneObject> Box;
    // Where a card goes that the teacher gives away
    Ref<SceneObject> Away;
    // To make room for a new tool
    Ref<CommanderZone> commanderZone;
    Ref<PellButton> fusionBtn;
    Ref<UIAnimation> LightAnimation;
    Ref<PellButton> SkipBtn;
    Ref<SceneObject> ComfirmBtn;
    // Everything but a cover, which stays while the rest is hidden to look at what lies beneath.
    Ref<SceneObject> Go;
    Ref<PellButton> HideBtn;

    static void Show(const PromisedReward& reward, PellFramworkEvent<> atEnd);

    void OnEnter(ContextPtr context) override;

    void ComfirmFusion();
    void Hide();
    // The teacher does not want more.
    void Close();

    DESCRIBE(RewardPanel, PellPanel, carddisplayPrefabs, cardTypeDisplayPrefabs, TeachItemDisplayPrefabs,
             Content, SubContent, CardSlots, Deck, Box, Away, commanderZone, fusionBtn, LightAnimation,
             SkipBtn, ComfirmBtn, Go, HideBtn, ComfirmFusion, Hide, Close)

private:
    void LayOut();
    void AddCards(const DealtCards& cards);
    void AddCardTypeDisplay(const std::vector<CardType>& hands);
    void AddCommanderCards(const CommanderCards& tools);
    // Those of a parcel are the teacher's already.
    void AddCommanderCardsOnlyDisplay(const CommanderCards& tools);
    void AddSheet(const std::shared_ptr<CommanderCard>& tool, PellFramworkEvent<ToolOffer*> event);
    // One after the other, each to its place in the row
    Routine Deal();
    Glide::Seat SeatAt(std::size_t index) const;
    Glide::Seat SeatOf(const SceneObject& place) const;

    void SelectCard(CardDisplay* view);
    void SelectCardToFusion(CardDisplay* view);
    void ChooseCard(CardDisplay* view);
    void buffCard(CardDisplay& view);
    // The copy comes to its right.
    void copyCard(CardDisplay& view, std::shared_ptr<DealtCard> copy);
    void updateCardType(CardTypeDisplay* view);
    void GainItem(ToolOffer* offer);
    Routine ShowFusion(std::shared_ptr<DealtCard> fused);
    CardDisplay& AddCard(std::shared_ptr<DealtCard> card);
    void FlyAway(CardDisplay& view, const SceneObject& place);
    // Once all is chosen, the rest goes back and the screen closes.
    void GoOnOrClose(float wait);
    void LockCards();
    void ReturnOthers();
    Routine DoClose(float wait);

    std::optional<Reward> reward;
    PellFramworkEvent<> endEvent;
    std::vector<Ref<Glide>> offers;
    float gap = 0, size = 1;
    std::size_t inARow = 1;
    std::vector<Ref<CardDisplay>> FusionCards;
    bool isClosing = false;
    std::uint64_t lastHidden = 0;
};
