/*
 * Fills and shows the rows from which the player chooses after a talk, and guards them against
 * taps that were meant for the talk. SetAndShowWorldOptions fills locked rows and starts
 * ShowOption, which unlocks them after the fade. EachStep judges each new touch, and
 * OnPointerClick refuses a row while the touch counts as page turning. A choice that goes through
 * starts its activity and has the options hidden.
 */
#include "speech/WorldOptionsBox.h"

#include "engine/Image.h"
#include "engine/Pointer.h"
#include "engine/Text.h"
#include "speech/DialogeManeger.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"

COMPONENT(WorldOptionDisplay)
COMPONENT(WorldOptionsBox)

namespace {

constexpr float TimeToRead = 0.7f;
// By then whoever taps on does mean it.
constexpr float LongestSeries = 3;
constexpr float WidthOfFinger = 60;

} // namespace

void WorldOptionDisplay::SetWorldOptions(const WorldSingleOption& worldOption, int No) {
    LockForClick();
    thisWorldOption = worldOption;
    row->SetSingleCernterOption(No, {.content = worldOption.OptionTitle,
                                     .ActionConsum = worldOption.ActionPointConsum,
                                     .MoneyConsum = worldOption.MoneyConsum,
                                     .Gain = worldOption.Gain,
                                     .Obstacle = worldOption.Obstacle});
    OptionNeedText->text = worldOption.OptionNeed;
}

void WorldOptionDisplay::OnPointerClick() {
    if (!BtnIsReady || DialogeManeger::Instance()->WorldOptionBox->IsStillTurningPages()) return;
    if (!row->TryDoWorldActivity()) return;
    // Locked before anything is started, so that a second tap on the row cannot pay twice.
    LockForClick();
    SoundManager::Instance()->PlayComfirmSound();
    DialogeManeger::DoActivity(thisWorldOption.OptionDecritp);
    DialogeManeger::Instance()->HideOptions();
}

void WorldOptionsBox::SetAndShowWorldOptions(const std::vector<WorldSingleOption>& worldSingleOptions,
                                             SpritePointer asker) {
    Asker->sprite = asker;
    Asker->Object().SetActive(asker != nullptr);
    if (worldSingleOptions.size() > worldOptionDisplaysList.size()) engine::log::Error("选项数量超出上限");
    // Runs over the rows, not the options. With 5 rows and 3 options, rows 4 and 5 are hidden;
    // with 7 options, the last two are left out.
    for (std::size_t i = 0; i < worldOptionDisplaysList.size(); ++i) {
        WorldOptionDisplay& row = *worldOptionDisplaysList[i];
        row.Object().SetActive(i < worldSingleOptions.size());
        if (i < worldSingleOptions.size())
            row.SetWorldOptions(worldSingleOptions[i], static_cast<int>(i) + 1);
    }
    Object().SetActive(true);
    // Opening counts as a touch at the pointer's present place, so the very first tap is already
    // measured against it.
    shownAt = lastTouch = GetWorld().Now();
    lastPlace = GetWorld().Get<engine::Pointer>().Position();
    // A line may have cut the last fade short.
    uiAnimator->SetThis();
    DialogeManeger::Instance()->Start(ShowOption());
}

void WorldOptionsBox::EachStep() {
    const engine::Pointer& pointer = GetWorld().Get<engine::Pointer>();
    if (!pointer.WentDown()) return;
    const std::uint64_t now = GetWorld().Now();
    // All three must hold. Shortly after opening, a touch 0.5 after the last and 20 away from it
    // is still page turning; one that comes after 0.8, or 70 away, is a choice.
    isStillTurningPages = now - shownAt < engine::StepsOf(LongestSeries) &&
                          now - lastTouch < engine::StepsOf(TimeToRead) &&
                          (pointer.Position() - lastPlace).Length() < WidthOfFinger;
    // Noted for refused touches too, so quick tapping keeps itself refused until LongestSeries is
    // over.
    lastTouch = now;
    lastPlace = pointer.Position();
}

Routine WorldOptionsBox::ShowOption() {
    co_await uiAnimator->FadeIn(0.2f);
    for (const Ref<WorldOptionDisplay>& row : worldOptionDisplaysList) row->ReadyForClick();
}

Routine WorldOptionsBox::HideOption() {
    // Locked before the fade, as the rows stay in sight while it runs.
    for (const Ref<WorldOptionDisplay>& row : worldOptionDisplaysList) row->LockForClick();
    co_await uiAnimator->FadeOutAndSetFalse(0.3f);
    Object().SetActive(false);
}
