#pragma once

#include "base/Names.h"
#include "speech/OneSentenceEventStr.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Image;
}
class PellText;
class StudentInfoNew;
class UIAnimation;
enum class PupilFace;

// The class plays in the school yard after the lesson, and tells how it went: each child has its word.
class YardGame : public Component {
public:
    // The children, from left to right, and what each of them has to tell
    std::vector<Ref<engine::Image>> Players;
    std::vector<Ref<UIAnimation>> Bubbles;
    Ref<PellText> Title;
    // What they pull, what they jump over, and what is drawn on the ground
    Ref<SceneObject> TugRope;
    Ref<SceneObject> JumpRope;
    Ref<engine::Image> Ground;
    // What every second child plays with, each beside its child
    std::vector<Ref<engine::Image>> Toys;

    void Prepare(const std::string& game);
    Routine Tell(std::vector<OneSentenceEventStr> lines);

    void EachStep() override;

    DESCRIBE(YardGame, void, Players, Bubbles, Title, TugRope, JumpRope, Ground, Toys)

private:
    struct Pose {
        Vec2 moved;
        float angle = 0;
    };
    Pose PoseOf(std::size_t player) const;
    // The first one, whose wings hide its arms
    bool HasAnEagle() const { return game == "老鹰抓小鸡"; }
    // All but the first one sit in it.
    bool HasARing() const { return game == "丢手绢"; }
    bool PullsAtSomething(std::size_t player) const;
    bool SwingsRope(std::size_t player) const;
    bool IsOnTheRight(std::size_t player) const { return player >= Players.size() / 2; }
    void Draw(std::size_t player, const StudentInfoNew& pupil, PupilFace face);
    void MoveRopes();

    std::string game;
    // Who stands where; nobody where somebody has stayed at home.
    std::vector<std::shared_ptr<StudentInfoNew>> pupils;
    std::vector<Vec2> homes;
    // Whoever is ill sits there and looks on.
    std::vector<bool> looksOn;
    float time = 0;
};
