/*
 * Shows the teacher's whole deck as a sorted grid with a table of counts, and lets one card at a
 * time be taken out for reading. Opening the box rebuilds both from MyCards. A taken card hangs
 * under the box itself and is remembered in taken, until PutBack returns it to its cell.
 */
#include "classroom/preparation/AllCardDisplayBox.h"

#include "base/InteractManager.h"
#include "cards/CardGameManager.h"
#include "classroom/table/CardDisplay.h"
#include "engine/Template.h"
#include "ui/LayoutDisplay.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

#include <algorithm>

COMPONENT(AllCardOverview)
COMPONENT(AllCardDisplayBox)

namespace {

constexpr float SizeInList = 0.667f;
constexpr CardColor Order[]{CardColor::Red, CardColor::Blue, CardColor::Green, CardColor::White};

// Its place among the colours; a joined card has several.
std::ptrdiff_t GroupOf(const GameCard& card) {
    // Cards without exactly one colour get 4, one past the last place in Order, and so sort behind
    // red at 0 and white at 3.
    if (card.CardColor.size() != 1) return std::ssize(Order);
    return std::ranges::find(Order, card.CardColor.front()) - Order;
}

} // namespace

void AllCardOverview::Count() {
    const auto count = [this](const std::vector<Ref<PellText>>& row, CardColor color) {
        for (std::size_t i = 0; i < row.size(); ++i) {
            const auto cards =
                std::ranges::count_if(CardGameManager::Instance()->MyCards, [&](const auto& card) {
                    // Row entry 0 stands for card number 1. A joined card is counted under each of
                    // its colours, so the counts may add up to more than the deck.
                    return card->CardNo == static_cast<int>(i + 1) &&
                           std::ranges::find(card->CardColor, color) != card->CardColor.end();
                });
            // Counts past the last ink share it: with three inks, 5 cards take index 2. There must
            // be at least one ink, or the index would wrap around.
            row[i]->SetText(std::to_string(cards) + "张",
                            inks[std::min<std::size_t>(cards, inks.size() - 1)]);
        }
    };
    count(redCardArray, CardColor::Red);
    count(blueCardArray, CardColor::Blue);
    count(grayCardArray, CardColor::White);
    count(greenCardArray, CardColor::Green);
}

void AllCardDisplayBox::InitAllCardDisplay(bool showReturnBtn) {
    uIAnimation->FadeIn();
    ShowSingleColorCard();
    cardOverview->Count();
    returnBtn->SetActive(showReturnBtn);
}

void AllCardDisplayBox::ShowSingleColorCard() {
    // A taken card has to go back to its cell first, or clearing the grid would miss it.
    PutBack();
    CardDisplayGrid->ClearItem();
    GameCards cards = CardGameManager::Instance()->MyCards;
    // Sorts the local copy, so the deck keeps its own order. Blue 2 is (1, 2) and comes before
    // blue 7 at (1, 7).
    std::ranges::sort(cards, {}, [](const auto& card) { return std::pair(GroupOf(*card), card->CardNo); });
    for (const auto& card : cards) {
        auto& view = cell->Make<CardDisplay>(CardDisplayGrid->group->Object());
        view.cardStat = CardStat::InDeck;
        view.SetCardDisplay(std::make_shared<DealtCard>(card));
        view.parent = view.Object().Parent();
        view.AddClickEvent({this, &AllCardDisplayBox::TakeOut});
        CardDisplayGrid->AddItem(*view.Object().Parent());
    }
}

void AllCardDisplayBox::TakeOut(CardDisplay* card) {
    card->isSelected = true;
    if (taken == card) return;
    // Comes before the listener is added, because PutBack removes it.
    PutBack();
    taken = card;
    InteractManager::TouchUIObjEvents.Add(this, &AllCardDisplayBox::checkClickThisOrChild);
    // The list would cut it off.
    card->Object().SetParent(Object(), true);
    // The new parent changes the card's local numbers, so its movement is set to start from where
    // it now is.
    card->way->Jump({.place = card->Object().LocalPosition(), .size = card->Object().LocalScale().x});
    card->way->Grow(1.2f);
    card->ShowBuffDiscript();
}

void AllCardDisplayBox::PutBack() {
    InteractManager::TouchUIObjEvents.Remove(this);
    if (!taken) return;
    taken->ReTurnToOriginPos();
    taken->ClearBuffDiscription();
    if (taken->parent) {
        taken->Object().SetParent(*taken->parent, true);
        taken->way->Jump({.place = taken->Object().LocalPosition(), .size = taken->Object().LocalScale().x});
        taken->way->To({.size = SizeInList});
    } else {
        // With its cell gone, the card has nowhere to return to.
        taken->Object().Destroy();
    }
    taken = nullptr;
}

void AllCardDisplayBox::checkClickThisOrChild(SceneObject* touched) {
    // A touch on no object at all leaves the card out.
    if (touched && taken && !touched->IsBelow(taken->Object())) PutBack();
}
