#include "engine/FrameAnimator.h"

#include "engine/Image.h"
#include "engine/World.h"

namespace engine {

void FrameAnimator::Enabled() {
    if (playAtOnce) Play();
}

void FrameAnimator::Play() {
    playing = !pictures.empty();
    startedAt = GetWorld().Now();
    if (playing) Show(0);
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
