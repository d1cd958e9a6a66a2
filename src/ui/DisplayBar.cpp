/*
 * Turns a value and its maximum into the offset of the front bar and writes a number or label
 * beside it. EachStep then brings the follow bar after it, and raises the full event while the
 * follow bar rests at offset 0. Offsets are measured in the width of the track, so FitTrack runs
 * before new ones are set for a value.
 */
#include "ui/DisplayBar.h"

#include "engine/NumberText.h"
#include "ui/text/PellText.h"

#include <algorithm>
#include <cmath>
#include <utility>

COMPONENT(DisplayBar)

using engine::FixedText;

namespace {

constexpr float Close = 0.1f;
constexpr double BigNumber = 100000;

// What a bar is filled to; nothing of nothing is empty.
double ShareOf(double now, double max) {
    // A maximum of 0 never becomes a divisor, and values outside the range count as empty or full.
    return max > 0 ? std::clamp(now / max, 0.0, 1.0) : 0;
}

void Shift(SceneObject& bar, float offset) {
    bar.SetOffsets({offset, 0}, {offset, 0});
}

} // namespace

void DisplayBar::Created() {
    if (AheadBarRect) TotalWidth = AheadBarRect->Size().x;
    MoveMode = DisplayBarMoveMode::Lerp;
}

void DisplayBar::ShowText(const std::string& text) {
    if (ValueText) ValueText->SetText(text);
}

void DisplayBar::FitTrack() {
    const double before = std::exchange(TotalWidth, AheadBarRect->Size().x);
    // Without an earlier width there is no ratio to scale by.
    if (before == 0 || before == TotalWidth) return;
    for (const Ref<SceneObject>& bar : {AheadBarRect, FollowBarRect}) {
        // A bar at -50 on a track of 200 goes to -100 when the track grows to 400: still three
        // quarters full.
        if (bar) Shift(*bar, static_cast<float>(bar->OffsetMax().x * TotalWidth / before));
    }
}

void DisplayBar::ShowShare(double share) {
    FitTrack();
    // A quarter on a track of 200 gives -150, and the full share gives 0.
    Shift(*AheadBarRect, static_cast<float>(-(1 - share) * TotalWidth));
}

void DisplayBar::MoveBar(double now, double max) {
    ShowText(FixedText(now, 0));
    ShowShare(ShareOf(now, max));
}

void DisplayBar::MoveBarStyle2(double now, double max) {
    ShowText(FixedText(now, 0));
    FitTrack();
    // Counts from 0 upwards instead: a quarter on a track of 200 gives 50.
    Shift(*AheadBarRect, static_cast<float>(ShareOf(now, max) * TotalWidth));
}

void DisplayBar::MoveBar(double now, double max, const std::string& label) {
    ShowText(label + ":" + FixedText(now, 0) + "/" + FixedText(max, 0));
    ShowShare(ShareOf(now, max));
}

void DisplayBar::MoveBarAndShowImgStr(double now, double max, const std::string& label) {
    if (ValueText) ValueText->SetTextWithImg(label + ":" + FixedText(now, 0));
    ShowShare(ShareOf(now, max));
}

void DisplayBar::MoveBar(double now, double max, double change) {
    ShowText(FixedText(change, 0));
    ShowShare(ShareOf(now, max));
}

void DisplayBar::MoveBarAndShowBigNum(double now, double max) {
    // 250000 is written as 250.0k, while exactly 100000 is still written in full.
    ShowText(now > BigNumber ? FixedText(now / 1000, 1) + "k" : FixedText(now, 1));
    ShowShare(ShareOf(now, max));
}

void DisplayBar::ResetBar() {
    Shift(*AheadBarRect, static_cast<float>(-TotalWidth));
    if (FollowBarRect) Shift(*FollowBarRect, static_cast<float>(-TotalWidth));
}

void DisplayBar::EachStep() {
    if (!AheadBarRect || !FollowBarRect) return;
    FitTrack();
    const float ahead = AheadBarRect->OffsetMax().x;
    const float follow = FollowBarRect->OffsetMax().x;
    // Lerp only ever covers a part of the gap, so a rest this small counts as arrived and is
    // closed at the end of the step.
    isMoving = std::abs(ahead - follow) > Close;
    if (isMoving) {
        // For Lerp this is a share of the gap, held at 1 below so that it cannot overshoot; for
        // Move it is a distance in units.
        const float step = engine::StepTime * moveSpeed;
        Shift(*FollowBarRect, MoveMode == DisplayBarMoveMode::Lerp
                                  ? engine::Lerp(follow, ahead, std::min(step, 1.0f))
                                  : engine::MoveTowards({follow, 0}, {ahead, 0}, step).x);
        return;
    }
    if (follow == 0) OnDisplayBarFullEvent();
    // Who hears that it is full may have closed it, or moved it on.
    if (AheadBarRect && FollowBarRect) Shift(*FollowBarRect, AheadBarRect->OffsetMax().x);
}
