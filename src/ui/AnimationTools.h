#pragma once

// What the families of UIAnimation share.

#include "ui/UIAnimation.h"

#include <algorithm>

// Counts an animation in whole steps:
//     for (Progress progress(time); progress.Next(); co_await NextStep()) Show(progress.Share());
class Progress {
public:
    explicit Progress(float seconds)
        : steps(seconds > 0 ? engine::StepsOf(seconds) : 0), length(60 * seconds) {}

    bool Next() { return done < steps && ++done; }
    // How far it is with this step; 1 in the last one.
    float Share() const { return done == steps ? 1 : static_cast<float>(done) / length; }
    // How far it was before.
    float Before() const { return static_cast<float>(done - 1) / length; }

private:
    std::uint64_t steps;
    std::uint64_t done = 0;
    float length;
};

// An object on its way out. Also when its animation is stopped it goes, unless it is called back in
// meanwhile.
class UIAnimation::Leaving {
public:
    Leaving(UIAnimation& animation, Exit exit) : animation(animation), exit(exit) {
        if (animation.leaving) AlsoAs(animation.leaving->exit);
        animation.leaving = this;
    }
    Leaving(const Leaving&) = delete;
    Leaving& operator=(const Leaving&) = delete;
    ~Leaving() {
        if (animation.leaving != this) return;
        animation.leaving = nullptr;
        animation.Vanish(exit);
    }

    void AlsoAs(Exit other) { exit = std::max(exit, other); }

private:
    UIAnimation& animation;
    Exit exit;
};
