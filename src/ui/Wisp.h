#pragma once

#include "base/Names.h"

namespace engine {
class CanvasGroup;
}

// Something light that comes, drifts a little and fades, again and again: smoke, a firefly, a glint on the
// water.
class Wisp : public Component {
public:
    // Seconds it lives, how far it drifts meanwhile in canvas units, and how much it grows.
    float duration = 4;
    Vec2 way;
    float growth = 1;
    // How far from its home it may appear.
    Vec2 scatter;
    // How clearly it is seen at most, from 0 to 1.
    float strength = 1;

    void Enabled() override;
    void EachStep() override;

    DESCRIBE(Wisp, void, duration, way, growth, scatter, strength)

private:
    void Appear();

    float age = 0;
    Vec2 start;
    Ref<engine::CanvasGroup> group;
};
