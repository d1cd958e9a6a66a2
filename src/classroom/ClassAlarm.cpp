/*
 * Plays the bell's banner as one routine that can be cut short. Both ways of ringing first place
 * the banner and then share Ring, which keeps a single routine running at a time.
 */
#include "classroom/ClassAlarm.h"

#include "ui/SoundManager.h"
#include "ui/TextAnimator.h"

COMPONENT(ClassAlarm)

void ClassAlarm::ShowClassAlarm(const std::string& text) {
    // RingOver may have left the banner elsewhere, so the place noted at creation is set again.
    animator->Object().SetAnchoredPosition(home);
    Ring(text);
}

void ClassAlarm::RingOver(const std::string& text, const SceneObject& place) {
    animator->Object().SetCanvasPosition(place.CanvasPosition());
    Ring(text);
}

void ClassAlarm::Ring(const std::string& text) {
    ringing.Stop();
    ringing = Start(DoShowClassAlarm(text));
}

void ClassAlarm::Hush() {
    // Stopped first, or the routine would go on animating the banner while it fades.
    ringing.Stop();
    if (animator->Object().IsActive()) animator->FadeOutAndSetFalse();
}

// The text is taken by value because the routine lives on after the caller's string may be gone.
Routine ClassAlarm::DoShowClassAlarm(std::string text) {
    // Letters of an earlier ring that are still on their way come to rest.
    animator->Object().SetActive(false);
    animator->Object().SetActive(true);
    textAnimator->GenerateText(0);
    SoundManager::Instance()->PlaySound("上课铃", 1);
    co_await animator->ParabolaRollIn({350, 350}, 0.5f, {});
    co_await textAnimator->DoTextOneByOneMoveInAndJerry(text, 0.3f, 0.2f, MoveInDerection::从下, 100);
    co_await Seconds(0.5f);
    co_await animator->FadeOutAndSetFalse(0.3f);
}
