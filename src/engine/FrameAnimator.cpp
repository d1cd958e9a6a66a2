/*
 * Finds the picture from the world's clock instead of counting pictures: PlayFrom notes a start
 * step, and EachStep divides the steps since then by the steps per picture. Show puts the result
 * into the object's Image, if it has one.
 */
#include "engine/FrameAnimator.h"

#include "engine/Image.h"
#include "engine/World.h"

#include <algorithm>

namespace engine {

void FrameAnimator::Enabled() {
    if (playAtOnce) Play();
}

void FrameAnimator::Play() {
    PlayFrom(0);
}

void FrameAnimator::PlayFrom(float share) {
    playing = !pictures.empty();
    if (!playing) return;
    const std::uint64_t each = StepsOf(secondsPerPicture), all = pictures.size() * each;
    const auto skipped = static_cast<std::uint64_t>(std::clamp(share, 0.0f, 1.0f) * static_cast<float>(all));
    // The start is dated back: with 4 pictures of 6 steps, a share of 0.5 skips 12 steps and shows
    // picture 2.
    startedAt = GetWorld().Now() - skipped;
    // A share of 1 would lead one past the last picture.
    Show(static_cast<int>(std::min(skipped / each, pictures.size() - 1)));
}

float FrameAnimator::Length() const {
    return static_cast<float>(pictures.size() * StepsOf(secondsPerPicture)) * StepTime;
}

void FrameAnimator::EachStep() {
    if (!playing || pictures.empty()) return;
    const std::uint64_t turn = (GetWorld().Now() - startedAt) / StepsOf(secondsPerPicture);
    if (loop || turn < pictures.size()) {
        const int next = static_cast<int>(turn % pictures.size());
        if (next != current) Show(next);
        return;
    }
    // Cleared before the call, so that a listener can start the animation again.
    playing = false;
    // The listener may destroy this object.
    const Action end = onEnd;
    end();
}

void FrameAnimator::Show(int index) {
    current = index;
    if (auto* image = Object().Get<Image>()) image->sprite = pictures[static_cast<std::size_t>(index)];
}

} // namespace engine
