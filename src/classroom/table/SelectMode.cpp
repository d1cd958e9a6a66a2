// An effect asks the player to choose among the laid cards.

#include "classroom/table/CardAreas.h"
#include "classroom/table/CardDisplay.h"
#include "classroom/table/PlayCardsArea.h"
#include "ui/PellButton.h"
#include "ui/UIManager.h"

namespace {

// The pause before what follows a choice, so that the player still sees it.
constexpr float AfterChoice = 0.7f;

void Warn(const std::string& words) {
    UIManager::Instance()->ShowWarning(words);
}

CardTable& Table() {
    return CardGame().table;
}

} // namespace

// The player marks laid cards and confirms them together. The callbacks are set after
// BegginSelecting, because that may go through ChangeToNormalMode, which clears SelectEvent and
// hides the confirm button.
void PlayCardsArea::ChangeToSelectMode(int maxSelectNum, std::function<bool(const Choice&)> selectEvent,
                                       PellFramworkEvent<> comfirmActivity,
                                       PellFramworkEvent<> cancleActivity, bool mustSelectEnoughCard) {
    BegginSelecting(maxSelectNum, std::move(cancleActivity));
    SelectEvent = std::move(selectEvent);
    ComfirmActivity = std::move(comfirmActivity);
    MustSelectEnoughCard = mustSelectEnoughCard;
    Show(*ComfirmBtn, true);
}

// Lays more cards down and lets each one act by itself through SelectCardEvent, so no confirm
// button is shown. The event is in place before the first card is laid, since MakeSelectable hands
// it on to the cards.
void PlayCardsArea::AddCardAndSetSelectEventMode(DealtCards cards, int maxSelectNum,
                                                 PellFramworkEvent<CardDisplay*> selectCardEvent,
                                                 PellFramworkEvent<> cancleActivity) {
    BegginSelecting(maxSelectNum, std::move(cancleActivity));
    SelectCardEvent = std::move(selectCardEvent);
    Start(LayDown(std::move(cards)));
}

void PlayCardsArea::BegginSelecting(int maxSelectNum, PellFramworkEvent<> cancleActivity) {
    // A selection that is still open ends here, so that its marked cards and events do not mix
    // with the new one. Its cancel activity is replaced without being called.
    ChangeToNormalMode();
    MaxSelectNum = maxSelectNum;
    CancleActivity = std::move(cancleActivity);
    playCardAreaStat = PlayCardAreaStat::Selecting;
    Show(*CancleBtn, true);
}

Routine PlayCardsArea::LayDown(DealtCards cards) {
    for (const auto& card : cards) {
        // Asked again before each card, as the table can change during the pauses. When it is
        // full, the remaining cards are not laid.
        if (Table().CheckCardSlotIsFull()) co_return Warn("卡槽已满！");
        Table().AddToLaid(card);
        CardGame().ReCheckCardType();
        co_await Seconds(0.15f);
    }
}

std::vector<CardDisplay*> PlayCardsArea::GetAllCardDisplay() const {
    std::vector<CardDisplay*> cards;
    for (const auto& dealt : Table().laid) {
        // The order is that of the laid cards; one that has no display yet is left out.
        if (CardDisplay* card = cardAreas->Find(*dealt)) cards.push_back(card);
    }
    return cards;
}

void PlayCardsArea::MakeSelectable() {
    for (CardDisplay* card : GetAllCardDisplay()) {
        // Cards that already have a click event keep it, so this can run again whenever others
        // have joined them.
        if (card->ClickEvent) continue;
        card->AddClickEvent({this, &PlayCardsArea::SelectNewCard});
        card->CardEvent = SelectCardEvent;
    }
}

void PlayCardsArea::SelectNewCard(CardDisplay* card) {
    // Taking the card out first serves both cases: a deselected card is gone, and a selected one
    // goes to the end without being listed twice.
    std::erase(SelectCards, Ref(card));
    if (!card->isSelected) return;
    SelectCards.emplace_back(card);
    // When there are too many, the oldest choice gives way. With MaxSelectNum 2 a third card makes
    // the size 3, the first one goes back, and the latest two stay. Even a maximum of 0 leaves
    // room for one.
    if (static_cast<int>(SelectCards.size()) <= std::max(1, MaxSelectNum)) return;
    SelectCards.front()->ReTurnToOriginPos();
    SelectCards.erase(SelectCards.begin());
}

void PlayCardsArea::AddComfirmTime() {
    // MaxSelectNum serves as the count of choices still open. From 2, the first call leaves 1 and
    // returns; the second reaches 0 and ends the selection.
    if (--MaxSelectNum != 0) return;
    Show(*CancleBtn, false);
    // The cancel activity is the ending here too. Unlike Cancel, this runs it alone;
    // ChangeToNormalMode stands in where none was given.
    if (!CancleActivity) CancleActivity = {this, &PlayCardsArea::ChangeToNormalMode};
    UIManager::Instance()->Wait(AfterChoice, CancleActivity);
}

void PlayCardsArea::ComfirmSelection() {
    const int chosen = static_cast<int>(SelectCards.size());
    const std::string most = std::to_string(MaxSelectNum);
    if (chosen == 0) return Warn("请先选择单位");
    // With a maximum of 2, one card is refused here if the number is binding; otherwise one or two
    // pass.
    if (MustSelectEnoughCard && chosen != MaxSelectNum) return Warn("请先选择" + most + "个单位");
    if (chosen > MaxSelectNum) return Warn("请选择" + most + "个以内的单位");
    if (!SelectEvent) return Warn("SelectEvent is Null!");
    // The effect can refuse the choice by returning false. The buttons and the marked cards then
    // stay, and the player can choose differently.
    if (!SelectEvent(SelectCards)) return;
    Show(*ComfirmBtn, false);
    Show(*CancleBtn, false);
    UIManager::Instance()->Wait(AfterChoice, ComfirmActivity
                                                 ? ComfirmActivity
                                                 : PellFramworkEvent<>{this, [this] {
                                                                           Warn("SelectEndActivity is Null!");
                                                                           ChangeToNormalMode();
                                                                       }});
}

// Asking has a visible side: a full selection also brings up the warning.
bool PlayCardsArea::CheckSelectCardIsFull() const {
    const bool isFull = static_cast<int>(SelectCards.size()) >= MaxSelectNum;
    if (isFull) Warn("选择的单位已达上限！");
    return isFull;
}

void PlayCardsArea::Cancel() {
    // Runs before the reset, while the marked cards and the events are still there to be looked
    // at.
    CancleActivity();
    ChangeToNormalMode();
}

void PlayCardsArea::ChangeToNormalMode() {
    // In normal mode there is nothing to undo, so this can be called without asking first, as
    // BegginSelecting and DropAllSelectCards do.
    if (playCardAreaStat == PlayCardAreaStat::Normal) return;
    playCardAreaStat = PlayCardAreaStat::Normal;
    for (CardDisplay* card : GetAllCardDisplay()) {
        card->ReTurnToOriginPos();
        card->CancleEventMode();
    }
    SelectCards.clear();
    SelectEvent = nullptr;
    SelectCardEvent = nullptr;
    Show(*ComfirmBtn, false);
    Show(*CancleBtn, false);
}

void PlayCardsArea::DropAllSelectCards() {
    // All laid cards go, marked or not. The mode has to end first, because it finds the displays
    // to reset through the laid cards.
    ChangeToNormalMode();
    Table().laid.clear();
    CardGame().ReCheckCardType();
}

void PlayCardsArea::ReturnToMyCards() {
    // The cards are put back before DropAllSelectCards empties the list this loop runs over.
    for (const auto& card : Table().laid) CardGame().AddCardToMyCards(card->Card);
    DropAllSelectCards();
}
