/*
 * Plays the talk with the parents as a chain of routines, while ParentsTalk keeps the trust and
 * the place in the questions. SetVisitBox starts it; VisitLoop then shows a question and ends,
 * leaving the options on screen. A click starts CheckResponse, which leads back into VisitLoop
 * until no question is left. Then VisitEndEvent offers the advice, and ChooseVisitEndEvent shows
 * the outcome and hands control to visitHomePanel.
 */
#include "visits/VisitBox.h"

#include "base/RandomTool.h"
#include "engine/Pointer.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentInfoPanel.h"
#include "ui/DisplayBar.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"
#include "visits/HomeInside.h"
#include "visits/VisitHomePanel.h"

COMPONENT(VisitBoxOption)
COMPONENT(VisitBox)

namespace {

constexpr float TypingSpeed = 0.02f;
constexpr float BreathTime = 0.3f;

} // namespace

void VisitBoxOption::SetThisOption(const std::string& text, Action action, float fadeTime) {
    Object().SetActive(true);
    Content->SetText(text);
    // The box is used again for each question, so the former action is taken off first. The new
    // one is set after the fade, and until then a click does nothing.
    btn->RemoveAndAddOnClickEvent({});
    Start(ShowUp(std::move(action), fadeTime));
}

Routine VisitBoxOption::ShowUp(Action action, float fadeTime) {
    co_await animator->FadeIn(fadeTime);
    btn->RemoveAndAddOnClickEvent(std::move(action));
}

void VisitBox::SetVisitBox(std::shared_ptr<StudentInfoNew> pupil, int trust) {
    Object().SetActive(true);
    CurrentChattingStudentInfo = std::move(pupil);
    // Has to come before UpdateParentTrustStat, which reads the trust from talk and the child from
    // CurrentChattingStudentInfo.
    talk = ParentsTalk(CurrentChattingStudentInfo, trust);
    ClickContinue->Object().SetActive(false);
    TalkingAni->Object().SetActive(false);
    UpdateParentTrustStat();
    StudentText->SetText(CurrentChattingStudentInfo->StudentName + "安静地坐在一旁，祈祷你不要说太多" +
                         CurrentChattingStudentInfo->Pronoun() + "的坏话。");
    for (const auto& words : {ParentContent, EffectContent, ResultContent}) words->ClearAllText();
    HideOptions();
    Start(ShowAnimation());
}

Routine VisitBox::ShowAnimation() {
    co_await uiAnimator->MoveInFixDistance(MoveInDerection::从下, 0.3f, 150);
    co_await VisitLoop();
}

void VisitBox::UpdateParentTrustStat(int change) {
    display->SetStudentDisplayInHomeVisit(CurrentChattingStudentInfo);
    visitHomePanel->Inside->ShowChild(*CurrentChattingStudentInfo, change);
    TrustStat->SetText(talk.TrustStat());
    TrustBarDisplay->MoveBar(talk.TrustValue, 100, "信任值");
}

void VisitBox::HideOptions() {
    for (const auto& option : visitBoxOptionList) option->Object().SetActive(false);
}

Routine VisitBox::VisitLoop() {
    ParentContent->ClearAllText();
    EffectContent->ClearAllText();
    ClickContinue->Object().SetActive(false);
    co_await TalkingAni->FadeInAndOut(0.3f, 1);
    if (const VisitEvent* question = talk.NextQuestion()) {
        co_await DoVisitContent(*question);
    } else {
        co_await VisitEndEvent();
    }
}

// The question is taken by value because the routine pauses between its steps, and a copy of its
// own outlasts the caller's.
Routine VisitBox::DoVisitContent(VisitEvent question) {
    co_await ParentContent->DoText(talk.ConvertStr(question.VisitEventContent), TypingSpeed);
    co_await Seconds(BreathTime);
    const auto replies = RandomTool::RandomSortList(question.ResponseList);
    for (std::size_t i = 0; i < std::min(replies.size(), visitBoxOptionList.size()); ++i) {
        // The click comes after this routine has ended and replies is gone, so each action holds
        // its own copy of the reply.
        visitBoxOptionList[i]->SetThisOption(
            replies[i].OptionContent, {this, [this, reply = replies[i]] { Start(CheckResponse(reply)); }});
    }
}

Routine VisitBox::CheckResponse(VisitEventResponse reply) {
    SoundManager::Instance()->PlayComfirmSound();
    HideOptions();
    // Kept because talk.CheckResponse changes the trust at once: from 30 to 70, the sound and the
    // child's display follow the difference of 40.
    const int before = talk.TrustValue;
    const ParentsTalk::Answer answer = talk.CheckResponse(reply);
    co_await ParentContent->DoText(answer.line, TypingSpeed);
    co_await Seconds(BreathTime);
    // One minus sign anywhere in the text is enough for LossColor, even if trust was gained as
    // well.
    EffectContent->Object().Get<PellText>()->color =
        answer.effect.find('-') == std::string::npos ? GainColor : LossColor;
    co_await EffectContent->DoText(answer.effect, TypingSpeed);
    if (talk.TrustValue > before) SoundManager::Instance()->PlaySound("同学收获知识", 0.5f);
    if (talk.TrustValue < before) SoundManager::Instance()->PlaySound("失败", 0.3f);
    UpdateParentTrustStat(talk.TrustValue - before);
    co_await WaitForTouch();
    co_await VisitLoop();
}

Routine VisitBox::VisitEndEvent() {
    co_await ParentContent->DoText(talk.EndQuestion(), TypingSpeed);
    co_await Seconds(BreathTime);
    std::size_t place = 0;
    for (const auto& advice : EnumerationValues(ParentsAdvice{})) {
        // at() throws if there are fewer boxes than values of ParentsAdvice, so the scene needs at
        // least three.
        visitBoxOptionList.at(place++)->SetThisOption(
            std::string(advice.name),
            {this, [this, value = advice.value] { Start(ChooseVisitEndEvent(value)); }}, 0.2f);
    }
}

Routine VisitBox::ChooseVisitEndEvent(ParentsAdvice advice) {
    SoundManager::Instance()->PlayComfirmSound();
    HideOptions();
    const ParentsTalk::Answer answer = talk.ChooseVisitEndEvent(advice);
    ParentContent->ClearAllText();
    EffectContent->ClearAllText();
    co_await TalkingAni->FadeInAndOut(0.3f, 1);
    co_await ParentContent->DoText(answer.line, TypingSpeed);
    co_await Seconds(BreathTime);
    co_await ResultContent->DoText(answer.effect, TypingSpeed);
    co_await WaitForTouch();
    // The panel goes on before this box has faded out, so nothing after this line may rely on the
    // pupil still being the present one.
    visitHomePanel->VisitContinue();
    co_await uiAnimator->FadeOutAndSetFalse(0.3f);
}

// Presses are looked for once per step, and only after the prompt has faded in.
Routine VisitBox::WaitForTouch() {
    co_await ClickContinue->FadeIn(0.3f);
    while (!GetWorld().Get<engine::Pointer>().WentDown()) co_await NextStep();
}
