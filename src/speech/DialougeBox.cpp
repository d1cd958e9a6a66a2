/*
 * Shows one spoken line page by page and waits for a tap after each. DoWord sets up the speaker,
 * and SayPages then clears the box, moves it in, goes through the pages and fades it out. The
 * routines and EachStep share two flags: ClickerContinueIsReady says that taps count now, and
 * waitForClick that one has come. EachStep also darkens what lies behind the box when windows
 * cover the village.
 */
#include "speech/DialougeBox.h"

#include "base/ResourceManager.h"
#include "engine/CanvasGroup.h"
#include "engine/Image.h"
#include "engine/Pointer.h"
#include "engine/Text.h"
#include "speech/DialogeManeger.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"

COMPONENT(DialougeBox)

namespace {

// The window has one of its own below it.
constexpr float StrengthOfVeil = 0.6f;

void ShowTag(SceneObject& tag, bool on, const std::string& text) {
    tag.SetActive(on);
    tag.GetBelow<engine::Text>(true)->text = text;
}

} // namespace

// The strings are taken by value, because the routine goes on over many steps, when a reference
// might no longer be valid.
Routine DialougeBox::DoWord(WordType wordType, std::string Word, std::string NpcName) {
    ShowSpeaker(wordType, NpcName);
    co_await SayPages(std::move(Word));
}

Routine DialougeBox::SayPages(std::string Word) {
    SetAllThing();
    co_await UIanimator->MoveInFixDistance(MoveInDerection::从下, 0.2f, 250);
    // The placeholders are filled in before the text is cut, so that the pages are measured with
    // the real names.
    for (const std::string& page : Speech::Pages(DialogeManeger::WrodConvert(Word))) {
        co_await textManager->DoText(page, 0.02f);
        co_await WaitForTap();
    }
    co_await UIanimator->FadeOutAndSetFalse(0.3f);
}

Routine DialougeBox::WaitForTap() {
    // Taps count only once the mark has faded in, so one that comes earlier does not turn the
    // page.
    co_await ShowContinueText();
    while (!waitForClick) co_await NextStep();
    // Taken back, or the next page would go by without a tap of its own.
    waitForClick = false;
    co_await HideContinueText();
}

void DialougeBox::ShowSpeaker(WordType wordType, const std::string& name) {
    const bool isMine = wordType == WordType::Myword;
    Bg->sprite = isMine ? MyWordImg : NPCWordImg;
    MyName->SetActive(isMine);
    ShowTag(*NPCName, !isMine, name);
    ShowFigure(isMine ? "" : name);
    std::optional<int> closeness;
    if (wordType == WordType::Character && DialogeManeger::FavouriteRelationship) {
        closeness = DialogeManeger::FavouriteRelationship(name);
    }
    // Without a value the tag is hidden, and the 0 in its text is not seen.
    ShowTag(*CharacterRelationship, closeness.has_value(), "好感度:" + std::to_string(closeness.value_or(0)));
}

void DialougeBox::ShowFigure(const std::string& name) {
    SpritePointer figure;
    if (!name.empty()) ResourceManager::Instance()->TryGetSpriteResourceByName(name + "_Figure", figure);
    // Set even when there is no picture, so that neither the box nor ShowOption goes on using that
    // of the speaker before.
    Figure->sprite = figure;
    Figure->Object().SetActive(figure != nullptr);
}

void DialougeBox::SetAllThing() {
    textManager->ClearAllText();
    ClickerContinueIsReady = false;
    waitForClick = false;
    Object().SetActive(true);
    ClickerContinue->Object().SetActive(false);
}

void DialougeBox::EachStep() {
    // Kept in a flag until WaitForTap takes it, so that it does not matter which of the two runs
    // first in a step.
    if (ClickerContinueIsReady && GetWorld().Get<engine::Pointer>().WentDown()) waitForClick = true;
    const UIPanelManager& director = *UIPanelManager::Instantce;
    const bool isOverWindow = !director.IsVillageInSight() && director.IsVillageBehindWindows();
    const float presence = UIanimator->Object().GetOrAdd<engine::CanvasGroup>().alpha;
    // Follows the fade of the box: at half its alpha the veil has 0.3.
    Veil->alpha = isOverWindow ? StrengthOfVeil * presence : 0;
}

Routine DialougeBox::ShowContinueText() {
    co_await ClickerContinue->FadeIn(0.1f);
    ClickerContinueIsReady = true;
}

Routine DialougeBox::HideContinueText() {
    // Before the fade, so that a second tap during it is not kept for the next page.
    ClickerContinueIsReady = false;
    co_await ClickerContinue->FadeOutAndSetFalse(0.1f);
}
