/*
 * Plays the scene of a repair. Work sets view and photograph to the state before it, lets the
 * hammer strike, changes the view under the dust and brings in the pupils and the photograph. A
 * touch then closes the screen and hands on the caller's action. The level in RepairInfo must
 * already be raised when Show is called.
 */
#include "village/repairs/RepairWorks.h"

#include "engine/Image.h"
#include "engine/Pointer.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "ui/AnimationTools.h"
#include "ui/SoundManager.h"
#include "village/repairs/RepairSteps.h"

#include <cmath>
#include <numbers>

COMPONENT(RepairWorks)

namespace {

constexpr float StrokeTime = 0.33f;
constexpr int Strokes = 8;
constexpr float WayOfChild = 1500;
constexpr float RunTime = 1.1f;

void ShowOnly(const std::vector<Ref<RepairSteps>>& parts, std::size_t which, int repairs) {
    for (std::size_t i = 0; i < parts.size(); ++i) parts[i]->Object().Parent()->SetActive(i == which);
    parts.at(which)->Show(repairs);
}

} // namespace

void RepairWorks::Show(const RepairInfo& part, Action afterwards) {
    Start(Work(part, std::move(afterwards)));
}

// Takes the part by value, since the routine can outlive the reference that Show was given.
Routine RepairWorks::Work(RepairInfo part, Action afterwards) {
    // Both lists must follow the order of RepairType.
    const auto which = static_cast<std::size_t>(part.repairType);
    // A level of 3 means two repairs: the view starts with one and ends with two, while the
    // photograph stays at one.
    const int repairs = part.CurrentLevel - 1;
    ShowOnly(Views, which, repairs - 1);
    ShowOnly(Photographs, which, repairs - 1);
    co_await uiAnimator->FadeIn(0.4f);
    co_await Strike();
    co_await Dust->FadeIn(0.3f);
    Views[which]->Show(repairs);
    Site->SetActive(false);
    SoundManager::Instance()->PlaySound("欢呼", 0.4f);
    // Started, not awaited, so that the children run in while the dust still settles.
    Start(Dust->FadeOutAndSetFalse(0.8f));
    const auto pupils = StudentAndCourseManager::Instance()->PupilsHere();
    for (std::size_t i = 0; i < Children.size(); ++i) {
        Children[i]->Object().SetActive(i < pupils.size());
        if (i >= pupils.size()) continue;
        StudentPictures::StandAt(*Children[i], *pupils[i], PupilFace::Glad,
                                 i % 2 == 0 ? PupilPose::Stand : PupilPose::Wave);
        Start(RunIn(&Children[i]->Object(), i % 2 == 0 ? -WayOfChild : WayOfChild));
    }
    Start(Photo->ScaleIn(0.4f));
    co_await Seconds(0.5f);
    Continue->SetActive(true);
    while (!GetWorld().Get<engine::Pointer>().WentDown()) co_await NextStep();
    uiAnimator->FadeOutAndDestroy(afterwards);
}

Routine RepairWorks::Strike() {
    for (int stroke = 0; stroke < Strokes; ++stroke) {
        // Strokes 0 and 4 start the sound, so it is heard once for four strokes.
        if (stroke % 4 == 0) SoundManager::Instance()->PlaySound("修缮", 0.5f);
        for (Progress way(StrokeTime); way.Next(); co_await NextStep()) {
            // Leaves all the remaining strokes, not just this one.
            if (GetWorld().Get<engine::Pointer>().WentDown()) co_return;
            Hammer->SetLocalAngle(50 * std::sin(std::numbers::pi_v<float> * way.Share()));
        }
    }
}

Routine RepairWorks::RunIn(Ref<SceneObject> child, float from) {
    child->SetActive(true);
    for (Progress way(RunTime); way.Next(); co_await NextStep()) {
        const float left = 1 - way.Share();
        const float hop = std::abs(std::sin(way.Share() * 5 * std::numbers::pi_v<float>));
        // The square makes the child slow down: halfway in time only a quarter of the 1500 is
        // left, 375.
        child->SetDisplacement({from * left * left, 34 * hop});
        child->SetLocalAngle((from > 0 ? 5.0f : -5.0f) * left);
    }
    child->SetDisplacement({});
    auto& joy = child->GetOrAdd<UIAnimation>();
    co_await joy.JellyEffect(0.4f, 0.06f);
}
