/*
 * Writes text on the board and lets the player choose among options. Ask writes the question and
 * then runs Choose, which shows the options and waits, step by step, until SetSelectOptionDisplay
 * has set isChosen. The chosen index is left in Chosen for the caller.
 */
#include "older/BoardTalk.h"

#include "teacher/Player.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"

#include <algorithm>

COMPONENT(ClassSelectionOption)

namespace {

constexpr float TapLetterInterval = 0.01f;

} // namespace

void ClassSelectionOption::SetThis(const BoardChoice& choice, Action action) {
    Title->SetText(choice.title);
    // A cost takes the place of the description: strength 5 reads 体力-5. With neither, the label is
    // hidden.
    const std::string meaning =
        choice.strength > 0 ? "体力-" + std::to_string(choice.strength) : choice.discript;
    Discript->SetText(meaning);
    Discript->Object().SetActive(!meaning.empty());
    Object().Get<PellButton>()->RemoveAndAddOnClickEvent(std::move(action));
}

void BoardTalk::SetEmpty() {
    for (const auto& option : classSelectionOptionList) option->Object().SetActive(false);
    ClickContinue->Object().SetActive(false);
    Content->ClearAllText();
}

// Not a coroutine itself, so the board is cleared at the call, before the returned routine writes.
Routine BoardTalk::DoClassEventStr(std::string text) {
    SetEmpty();
    return Content->DoText(std::move(text), TapLetterInterval);
}

Routine BoardTalk::WriteAndWait(std::string text) {
    co_await DoClassEventStr(std::move(text));
    co_await WaitForTap();
}

Routine BoardTalk::Ask(std::string question, std::vector<BoardChoice> choices, float pause) {
    co_await DoClassEventStr(std::move(question));
    co_await Choose(std::move(choices), pause);
}

Routine BoardTalk::Choose(std::vector<BoardChoice> choices, float pause) {
    // Reset before the options appear, since an early one can be pressed while later ones are
    // still to come.
    isChosen = false;
    co_await SetOptionList(std::move(choices), pause);
    while (!isChosen) co_await NextStep();
    SoundManager::Instance()->PlayComfirmSound();
    SetEmpty();
}

Routine BoardTalk::SetOptionList(std::vector<BoardChoice> choices, float pause) {
    // The list must not be empty, as the smallest entry is read directly.
    cheapest = std::ranges::min_element(choices, {}, &BoardChoice::strength)->strength;
    PlayOptionSound();
    for (std::size_t i = 0; i < std::min(choices.size(), classSelectionOptionList.size()); ++i) {
        if (pause > 0) co_await Seconds(pause);
        classSelectionOptionList[i]->SetThis(choices[i], {this, [this, i, strength = choices[i].strength] {
                                                              SetSelectOptionDisplay(i, strength);
                                                          }});
        ShowOption(classSelectionOptionList[i]->Object().GetOrAdd<UIAnimation>());
    }
}

void BoardTalk::PlayOptionSound() {
    SoundManager::Instance()->PlayAppearSound();
}

void BoardTalk::ShowOption(UIAnimation& option) {
    option.FadeIn();
}

void BoardTalk::SetSelectOptionDisplay(std::size_t choice, int strength) {
    // The cheapest option costs no more than the player has left, so there is a way on even when
    // tired: at a cost of 5 with 3 left, it takes 3.
    if (strength == cheapest) strength = std::min(strength, Player::Instance()->ActionPoint);
    // Once a choice is made, further presses cost nothing. An option that cannot be paid leaves
    // the question open.
    if (isChosen || !Player::Instance()->TryConsumAction(strength)) return;
    isChosen = true;
    Chosen = choice;
}
