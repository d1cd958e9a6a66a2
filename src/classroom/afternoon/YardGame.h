#pragma once

#include "base/Names.h"
#include "speech/OneSentenceEventStr.h"

#include <string>
#include <vector>

namespace engine {
class Image;
}
class PellText;
class UIAnimation;

// The class plays in the school yard after the lesson, and tells how it went: each child has its word.
class YardGame : public Component {
public:
    // The children, from left to right, and what each of them has to tell
    std::vector<Ref<engine::Image>> Players;
    std::vector<Ref<UIAnimation>> Bubbles;
    Ref<PellText> Title;
    // What they pull, and what they jump over
    Ref<SceneObject> TugRope;
    Ref<SceneObject> JumpRope;

    void Prepare(const std::string& game);
    Routine Tell(std::vector<OneSentenceEventStr> lines);

    void EachStep() override;

    DESCRIBE(YardGame, void, Players, Bubbles, Title, TugRope, JumpRope)

private:
    struct Pose {
        Vec2 moved;
        float angle = 0;
    };
    Pose PoseOf(std::size_t player) const;

    std::string game;
    std::vector<Vec2> homes;
    float time = 0;
};
