/*
 * Keeps the views of a hand in the same order as the lesson's cards and moves them about the
 * board. An index into MyCardList is also the index into the lesson's hand, so the order of the
 * views must not change on its own. Dealing, playing and dropping are routines that shift views a
 * little, wait for the next step and go on. While a card comes in or is played, IsCardEnable
 * closes the hand to clicks.
 */
#include "older/cardroom/MyCard.h"

#include "engine/CanvasGroup.h"
#include "engine/Template.h"
#include "ui/AnimationTools.h"
#include "ui/DisplayBar.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

#include <algorithm>
#include <cmath>

COMPONENT(CardPos)
COMPONENT(MyCard)

namespace {

void Shift(CarDisplay& view, Vec2 way) {
    view.Object().SetAnchoredPosition(view.Object().AnchoredPosition() + way);
}

} // namespace

// A view that is not in the list gives the list's size, which is no index of a card, so ask only
// for views still in the hand.
std::size_t MyCard::IndexOf(const CarDisplay& view) const {
    return static_cast<std::size_t>(std::ranges::find(MyCardList, &view, &Ref<CarDisplay>::Get) -
                                    MyCardList.begin());
}

Routine MyCard::DealCards() {
    while (MyCardList.size() < lesson->hand.size()) co_await GetNewCard(*lesson->hand[MyCardList.size()]);
}

Routine MyCard::GetNewCard(Card card) {
    IsGettingNewCard = true;
    AtEnd ready([this] { IsGettingNewCard = false; });
    co_await OldGetNewCard(std::move(card));
}

Routine MyCard::OldGetNewCard(Card card) {
    auto& view = CardPrefabs->Make<CarDisplay>(Object());
    view.SetCard(card, {this, [this, touched = Ref<CarDisplay>(&view)] {
                            if (IsCardEnable()) ClickCard(*touched);
                        }});
    if (lesson->way.goesByDiscipline) view.ShowDiscipline(card);
    view.Object().SetAnchoredPosition({NewCardStartPos, 0});
    view.Object().SetActive(true);
    MyCardList.emplace_back(&view);
    SoundManager::Instance()->PlaySound("发牌", 0.3f);
    co_await CardMove();
}

Routine MyCard::DoPlayCard(Ref<CarDisplay> view) {
    IsCardOperating = true;
    // This is no coroutine itself, so the hand is closed at the call and not when the routine
    // first runs. The routine does not open it again.
    return OldDoPlayCard(std::move(view));
}

Routine MyCard::OldDoPlayCard(Ref<CarDisplay> view) {
    const std::size_t index = IndexOf(*view);
    const CardLesson::Play play = lesson->PlayCard(index);
    MyCardList.erase(MyCardList.begin() + static_cast<std::ptrdiff_t>(index));
    CurrentSelect = {};
    UpdateDisplay();
    SoundManager::Instance()->PlaySound("发牌", 0.5f);
    // The card rises by its own height: one 200 high needs 17 steps of 12 and stops at 204.
    const float top = view->Object().AnchoredPosition().y + view->Object().Size().y;
    while (view->Object().AnchoredPosition().y < top) {
        Shift(*view, {0, CarMoveSpeed});
        co_await NextStep();
    }
    Start(view->animator->FadeOutAndDestroy(0.2f));
    co_await CardMove();
    PlayCard(play);
}

Routine MyCard::CardMove() {
    while (!CheckAllCardPos()) {
        for (std::size_t i = 0; i < MyCardList.size(); ++i) {
            SceneObject& view = MyCardList[i]->Object();
            const Vec2 now = view.AnchoredPosition();
            // The last step is only as long as what remains: 150 away at a speed of 60 goes 60, 60
            // and 30, so no view runs past its place.
            view.SetAnchoredPosition({now.x + std::clamp(GetCardPos(i) - now.x, -Speed, Speed), now.y});
        }
        co_await NextStep();
    }
}

bool MyCard::CheckAllCardPos() const {
    for (std::size_t i = 0; i < MyCardList.size(); ++i) {
        if (std::abs(GetCardPos(i) - MyCardList[i]->Object().AnchoredPosition().x) > 0.1f) return false;
    }
    return true;
}

float MyCard::GetCardPos(std::size_t index) const {
    const auto place = std::ranges::find_if(CardPosList, [index](const Ref<CardPos>& each) {
        return each->CardPosNum == static_cast<int>(index) + 1;
    });
    // Without a place of that number, the card's own width counts for those before it: 100 wide
    // with a gap of 20, index 2 lies 240 from OriginPos.
    return place == CardPosList.end() ? CaculateNewCardPos(MyCardList[index]->Object().Size().x, index)
                                      : (*place)->Object().AnchoredPosition().x;
}

float MyCard::CaculateNewCardPos(float wide, std::size_t index) const {
    return OriginPos + (Gap + wide) * static_cast<float>(index);
}

Routine MyCard::DropAllCards() {
    CurrentSelect = {};
    // MyCardList is empty at once, so CardMove no longer pulls these views back while they slide
    // away.
    const std::vector<Ref<CarDisplay>> hand = std::exchange(MyCardList, {});
    if (hand.empty()) co_return;
    for (Progress progress(0.8f); progress.Next(); co_await NextStep()) {
        for (const Ref<CarDisplay>& view : hand) Shift(*view, {-5 * CarMoveSpeed, 0});
    }
    for (const Ref<CarDisplay>& view : hand) view->Object().Destroy();
}

void MyCard::SelectMyCard(CarDisplay* view) {
    if (CurrentSelect) CurrentSelect->SelectNactive();
    CurrentSelect = view;
    if (view) view->SelectActive();
}

void MyCard::SelectableCarAnimate() {
    for (const Ref<CarDisplay>& view : MyCardList) {
        view->Selectable->Object().SetActive(IsCardEnable());
        view->Selectable->alpha = lesson->HasTimeFor(CardOf(*view)) ? Pulse() : 0;
    }
}

// Affordable cards share one Alpha, and each call moves it by a third of StepTime. Three such
// cards therefore finish a sweep in a third of the steps that one card needs.
float MyCard::Pulse() {
    Alpha += (AlphaGoseUp ? 1 : -1) * engine::StepTime / 3;
    if (Alpha < 0 || Alpha > 1) {
        Alpha = std::clamp(Alpha, 0.0f, 1.0f);
        AlphaGoseUp = !AlphaGoseUp;
    }
    return Alpha;
}

void MyCard::UpdateDisplay() {
    const int left = lesson->GetActionPoint();
    const std::string more = lesson->TemActionPoint > 0 ? "+" + std::to_string(lesson->TemActionPoint) : "";
    if (ActionPointDisplay) ActionPointDisplay->SetText(std::to_string(left) + "min" + more);
    if (clock) clock->MoveBar(std::max(0, left), CardLesson::MinutesOfAClass);
}
