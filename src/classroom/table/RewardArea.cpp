/*
 * Offers cards or tools in a row of slots and closes once the allowed number has been taken.
 * ShowRewardArea resets the count and builds the views, whose events lead back here: a click to
 * SelectCard, the taking itself to TakeCard or TakeTool. Both of these end in Count, which
 * silences what is left over and calls Close. If playCardsArea is set, what is taken is also
 * handed to the lesson around it.
 */
#include "classroom/table/RewardArea.h"

#include "cards/CardGameManager.h"
#include "classroom/table/CardDisplay.h"
#include "classroom/table/CommanderZone.h"
#include "classroom/table/NewTeachProcessDisplay.h"
#include "classroom/table/PlayCardsArea.h"
#include "engine/Template.h"
#include "ui/PellButton.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

#include <algorithm>

COMPONENT(RewardArea)

void RewardArea::ShowRewardArea(RewardType type) {
    currentSelectNum = 0;
    // Cards3Select1 and Commander2Select1 both come down to a single choice.
    MaxSelectNum = type == RewardType::Cards3Select3 ? 3 : type == RewardType::Cards3Select2 ? 2 : 1;
    Object().SetActive(true);
    for (const Ref<SceneObject>& slot : CardSlots) {
        // Close leaves the views in their slots, so those of an earlier offer can still be here.
        for (SceneObject* old : slot->Children()) old->DestroyNow();
        slot->SetActive(false);
    }
    CardGameManager& game = *CardGameManager::Instance();
    if (type == RewardType::Commander2Select1) {
        const CommanderCards tools = game.GetCommanderCard(2);
        // There may be fewer tools than asked for, or fewer slots than tools. With two tools and
        // three slots the third slot stays hidden.
        for (std::size_t i = 0; i < std::min(tools.size(), CardSlots.size()); ++i) {
            CardSlots[i]->SetActive(true);
            auto& view = commanderDisplayPrefabs->Make<CommanderDisplay>(*CardSlots[i]);
            view.SetOnlyDisplay(tools[i]);
            view.ChangeInShop();
            view.AddCCardEvent("获取！", {this, &RewardArea::TakeTool});
            view.way->Jump({.size = 0.9f});
        }
    } else {
        // The number of cards follows from the slots, not from the type; the type only sets how
        // many may be taken.
        for (const Ref<SceneObject>& slot : CardSlots) {
            slot->SetActive(true);
            auto& view = carddisplayPrefabs->Make<CardDisplay>(*slot);
            view.SetCardDisplay(std::make_shared<DealtCard>(game.GetCardInAllCards()));
            view.cardStat = CardStat::InDisplay;
            view.AddClickEvent({this, &RewardArea::SelectCard});
            view.CardEvent = {this, &RewardArea::TakeCard};
            view.way->Jump({.size = 0.9f});
        }
    }
    uianimator->FadeIn();
}

void RewardArea::SelectCard(CardDisplay* card) {
    // One card at a time stands out. A second click on the same card must not send it back from
    // here.
    if (currentSelet && !(currentSelet == card)) currentSelet->ReTurnToOriginPos();
    currentSelet = card;
}

void RewardArea::TakeCard(CardDisplay* card) {
    // A taken card must not be selected again while it is on its way.
    card->ClickEvent = nullptr;
    card->ReTurnToOriginPos();
    if (playCardsArea) {
        playCardsArea->ReturnOneCardToMyCards(*card);
    } else {
        // Without a lesson the card is entered in the deck at once, and the flight to Deck is mere
        // show.
        CardGameManager::Instance()->AddCardToMyCards(card->Card());
        card->Start(card->GrowAndLeaveFor(Deck->CanvasPosition(), 1.4f));
    }
    Count();
}

void RewardArea::TakeTool(CommanderDisplay* tool) {
    CardGameManager& game = *CardGameManager::Instance();
    // Leaving before Count keeps the offer open, so a full row costs the player no choice.
    if (game.CheckCommanderIsFull(*tool->commanderCard()))
        return UIManager::Instance()->ShowWarning("工具槽已满！");
    game.AddCommander(tool->commanderCard());
    if (playCardsArea) playCardsArea->commanderZone->AddCardDisplay(*tool);
    tool->Start(tool->DestroyAni());
    Count();
}

void RewardArea::Count() {
    // With MaxSelectNum 2 the first taking gives 1 and returns; the second gives 2 and closes the
    // area.
    if (++currentSelectNum < MaxSelectNum) return;
    for (const Ref<SceneObject>& slot : CardSlots) {
        // The area takes a while to fade, and nothing more may be taken from it meanwhile.
        for (CardDisplay* left : slot->GetAllBelow<CardDisplay>()) left->CancleEventMode();
        for (CommanderDisplay* left : slot->GetAllBelow<CommanderDisplay>()) {
            left->CancleThis();
            left->CancleEventMode();
        }
    }
    Close();
}

void RewardArea::Close() {
    if (newTeachProcessDisplay) newTeachProcessDisplay->NewCourse->uiAnimator->FadeIn();
    uianimator->FadeOutAndSetFalse();
}
