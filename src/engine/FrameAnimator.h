#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"
#include "engine/Describe.h"
#include "engine/Sprite.h"

#include <cstdint>
#include <vector>

namespace engine {

// Plays a row of pictures on its object's image, like the pages of a flip-book.
class FrameAnimator : public Component {
public:
    std::vector<SpritePointer> pictures;
    float secondsPerPicture = 0.1f;
    bool loop = true;
    // Begins by itself whenever the object appears.
    bool playAtOnce = true;
    // After the last picture has had its time; never in a loop.
    Action onEnd;

    void Play();
    // From so far through the round on: 0 is its first picture, 1 its end.
    void PlayFrom(float share);
    // Leaves the picture that is shown.
    void Stop() { playing = false; }

    bool IsPlaying() const { return playing; }
    // The picture that is shown, counted from 0.
    int Current() const { return current; }
    // Seconds of one round, as the clock plays it.
    float Length() const;

    void Enabled() override;
    void EachStep() override;

    DESCRIBE(FrameAnimator, void, pictures, secondsPerPicture, loop, playAtOnce, onEnd, Play, Stop)

private:
    void Show(int index);

    bool playing = false;
    int current = 0;
    std::uint64_t startedAt = 0;
};

} // namespace engine
