#include "classroom/afternoon/YardGame.h"

#include "engine/Image.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

#include <cmath>
#include <numbers>

COMPONENT(YardGame)

namespace {

constexpr float BeatsASecond = 1.1f;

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
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    for (std::size_t i = 0; i < Players.size(); ++i) {
        Players[i]->Object().SetActive(i < pupils.size());
        if (i < pupils.size()) Players[i]->sprite = StudentPictures::GetStudentFigure(*pupils[i]);
        Players[i]->Object().SetLocalScale(StudentPictures::Height());
        Bubbles[i]->Object().SetActive(false);
    }
}

Routine YardGame::Tell(std::vector<OneSentenceEventStr> lines) {
    for (std::size_t i = 0; i < std::min(lines.size(), Bubbles.size()); ++i) {
        co_await Seconds(0.35f);
        Bubbles[i]->Object().GetBelow<PellText>(true)->SetTextWithImg(lines[i].Str);
        if (const auto pupil = StudentAndCourseManager::Instance()->GetStudentByName(lines[i].studentName))
            Players[i]->sprite = StudentPictures::GetStudentFigure(
                *pupil, !pupil->IsWell()                      ? PupilFace::Ill
                        : lines[i].eventType == EventType::坏 ? PupilFace::Sad
                                                              : PupilFace::Glad);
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
    }
    // It turns over their heads and under their feet, where the ground is near.
    const float height = std::cos(time * BeatsASecond * 2 * std::numbers::pi_v<float>);
    JumpRope->SetLocalScale({1, height > 0 ? height : height * 0.4f, 1});
    const Vec2 pulled = PoseOf(0).moved;
    TugRope->SetAnchoredPosition({pulled.x, TugRope->AnchoredPosition().y});
}

YardGame::Pose YardGame::PoseOf(std::size_t player) const {
    const float beats = time * BeatsASecond;
    const auto number = static_cast<float>(player);
    if (TugRope->IsActiveSelf()) {
        // Both sides lean back, and the rope goes to and fro between them.
        const float side = player < Players.size() / 2 ? 1.0f : -1.0f;
        return {{26 * std::sin(beats * 1.7f), 0}, side * (13 + 4 * Hop(beats + number * 0.2f))};
    }
    if (JumpRope->IsActiveSelf()) {
        const bool swings = player == 0 || player + 1 == Players.size();
        return {{0, swings ? 0 : 66 * Hop(beats)}, swings ? 4 * std::sin(beats * 6.3f) : 0};
    }
    return {{22 * std::sin(beats * 1.3f + number * 1.9f), 30 * Hop(beats + number * 0.37f)},
            5 * std::sin(beats * 2.1f + number)};
}
