#include "classroom/afternoon/YardGame.h"

#include "base/ResourceManager.h"
#include "engine/Image.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

#include <algorithm>
#include <cmath>
#include <numbers>

COMPONENT(YardGame)

namespace {

constexpr float BeatsASecond = 1.1f;
// Who pulls stands on one line with the others, and leans back so far. That lifts the hands a little.
constexpr float PullingLine = 34;
constexpr float Lean = 9;
constexpr float Lift = 12;
// Above the lower edge of its picture, where the ends lie on the ground
constexpr float HeightOfTugRope = 150;
// A ring, seen from its side. The first child walks up and down outside it.
constexpr float RingLines[]{96, 78, 14, 140, 14, 78};

// From 0 over 1 and back, once in a beat
float Hop(float beats) {
    return std::abs(std::sin(beats * std::numbers::pi_v<float>));
}

} // namespace

void YardGame::Prepare(const std::string& name) {
    game = name;
    time = 0;
    Title->SetText(game);
    TugRope->SetActive(game == "拔河");
    JumpRope->SetActive(game == "跳大绳");
    if (homes.empty()) {
        for (const Ref<engine::Image>& player : Players) homes.push_back(player->Object().AnchoredPosition());
    }
    const auto show = [this](engine::Image& image, const char* kind) {
        image.Object().SetActive(
            ResourceManager::Instance()->TryGetSpriteResourceByName(game + kind, image.sprite));
    };
    show(*Ground, "_Yard");
    pupils = StudentAndCourseManager::Instance()->PupilsHere();
    // Who is ill only looks on: the first one who is well goes round.
    const auto runner = std::ranges::find_if(pupils, [](const auto& each) { return each->IsWell(); });
    if (HasARing() && runner != pupils.end()) std::iter_swap(pupils.begin(), runner);
    // Both ends of a rope are held.
    if (!pupils.empty() && pupils.size() < Players.size())
        pupils.insert(pupils.end() - 1, Players.size() - pupils.size(), nullptr);
    pupils.resize(Players.size());
    looksOn.assign(Players.size(), false);
    for (std::size_t i = 0; i < Players.size(); ++i) {
        show(*Toys[i], "_Toy");
        if (i % 2 == 1 || !pupils[i] || (HasAnEagle() && i > 0)) Toys[i]->Object().SetActive(false);
        Players[i]->Object().SetActive(pupils[i] != nullptr);
        if (pupils[i]) Draw(i, *pupils[i], PupilFace::AsToday);
        Bubbles[i]->Object().SetActive(false);
    }
}

bool YardGame::SwingsRope(std::size_t player) const {
    return JumpRope->IsActiveSelf() && (player == 0 || player + 1 == Players.size());
}

bool YardGame::PullsAtSomething(std::size_t player) const {
    if (HasAnEagle()) return player == 0;
    const bool hasToy = Toys[player]->Object().IsActiveSelf() && game != "踢毽子";
    return hasToy || TugRope->IsActiveSelf() || SwingsRope(player);
}

void YardGame::Draw(std::size_t player, const StudentInfoNew& pupil, PupilFace face) {
    // To swing a rope is easy enough for who is ill.
    looksOn[player] = !pupil.IsWell() && !SwingsRope(player);
    if (looksOn[player]) Toys[player]->Object().SetActive(false);
    const bool sits = looksOn[player] || (HasARing() && player > 0);
    const bool pulls = !looksOn[player] && PullsAtSomething(player);
    const PupilPose pose = sits                                ? PupilPose::Sit
                           : pulls && !HasAnEagle()            ? PupilPose::Pull
                           : face == PupilFace::Glad && !pulls ? PupilPose::Wave
                                                               : PupilPose::Stand;
    Players[player]->sprite = StudentPictures::GetStudentFigure(pupil, face, pose);
    const float height = StudentPictures::Height();
    const bool turns = pulls && IsOnTheRight(player) && (TugRope->IsActiveSelf() || JumpRope->IsActiveSelf());
    Players[player]->Object().SetLocalScale({turns ? -height : height, height, 1});
    Toys[player]->Object().SetLocalScale(height);
}

Routine YardGame::Tell(std::vector<OneSentenceEventStr> lines) {
    for (const OneSentenceEventStr& line : lines) {
        const auto teller = std::ranges::find_if(
            pupils, [&](const auto& each) { return each && each->StudentName == line.studentName; });
        const auto i = static_cast<std::size_t>(teller - pupils.begin());
        if (i >= Bubbles.size()) continue;
        co_await Seconds(0.35f);
        Bubbles[i]->Object().GetBelow<PellText>(true)->SetTextWithImg(line.Str);
        Draw(i, **teller, line.eventType == EventType::坏 ? PupilFace::Sad : PupilFace::Glad);
        SoundManager::Instance()->PlayTapSound();
        co_await Bubbles[i]->ScaleIn(0.15f);
    }
}

void YardGame::EachStep() {
    time += engine::StepTime;
    for (std::size_t i = 0; i < homes.size(); ++i) {
        const Pose pose = PoseOf(i);
        Players[i]->Object().SetAnchoredPosition(homes[i] + pose.moved);
        Players[i]->Object().SetLocalAngle(pose.angle);
        const float kick = game == "踢毽子" ? 90 * Hop(time * BeatsASecond + static_cast<float>(i)) : 0;
        Toys[i]->Object().SetAnchoredPosition(homes[i] + Vec2{pose.moved.x, kick});
    }
    MoveRopes();
}

void YardGame::MoveRopes() {
    const SceneObject& player = Players.front()->Object();
    const float hands = StudentPictures::PullingHands() * StudentPictures::Height() * player.SizeDelta().y;
    TugRope->SetAnchoredPosition({PoseOf(0).moved.x, PullingLine});
    TugRope->SetLocalScale({1, (hands + Lift) / HeightOfTugRope, 1});
    // It turns over their heads and under their feet, where the ground is near.
    JumpRope->SetAnchoredPosition({0, PullingLine + hands});
    const float height = std::cos(time * BeatsASecond * 2 * std::numbers::pi_v<float>);
    JumpRope->SetLocalScale({1, height > 0 ? height : height * hands / JumpRope->SizeDelta().y, 1});
}

YardGame::Pose YardGame::PoseOf(std::size_t player) const {
    const float beats = time * BeatsASecond;
    const auto number = static_cast<float>(player);
    if (HasARing()) {
        const float toRing = RingLines[player] - homes[player].y;
        if (player > 0 || looksOn[player]) return {{0, toRing}};
        return {{70 * std::sin(beats * 0.9f), toRing + 10 * Hop(beats * 2)}};
    }
    if (looksOn[player]) return {};
    const float toLine = PullingLine - homes[player].y;
    if (TugRope->IsActiveSelf()) {
        // Both sides lean back, and the rope goes to and fro between them.
        const float side = IsOnTheRight(player) ? -1.0f : 1.0f;
        return {{26 * std::sin(beats * 1.7f), toLine}, side * (Lean + 2 * Hop(beats + number * 0.2f))};
    }
    if (SwingsRope(player)) return {{0, toLine}};
    if (JumpRope->IsActiveSelf()) return {{0, 66 * Hop(beats)}};
    // Who has something in hand walks along with it.
    if (PullsAtSomething(player)) return {{34 * std::sin(beats * 0.9f + number), 0}};
    const float height = game == "跳房子" ? 30 : 10;
    return {{22 * std::sin(beats * 1.3f + number * 1.9f), height * Hop(beats + number * 0.37f)},
            5 * std::sin(beats * 2.1f + number)};
}
