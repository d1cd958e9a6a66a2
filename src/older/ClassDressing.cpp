/*
 * Shows the news, the bell, the room and the entrance of the seats around a lesson. The news
 * methods all go through Show, which hands the follow-up to the button, while WaitForBtn holds its
 * caller until the press. The seat routines hide their seats first and then start overlapping
 * moves, with pauses that set the rhythm.
 */
#include "older/ClassDressing.h"

#include "base/ManagerOfManagers.h"
#include "engine/Image.h"
#include "older/StudentSit.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(ClassEvent)
COMPONENT(ClassWindow)
COMPONENT(ClassEnviroment)
COMPONENT(ClassItemAnimator)
COMPONENT(NewStudentSits)

void ClassEvent::Show(const std::string& text, const std::string& button, Action then) {
    // One line needs no large window.
    const bool isShort = text.find('\n') == std::string::npos;
    // The end of the lesson has no line break and gets 480 by 250; news of the mood has two and
    // gets 980 by 420.
    Object().SetSizeDelta(isShort ? Vec2{480, 250} : Vec2{980, 420});
    ClassEventText->SetText(text);
    EventBtn->SetText(button);
    // The window closes before the follow-up runs, so a follow-up that shows this window again is
    // not hidden straight away.
    EventBtn->RemoveAndAddOnClickEvent({this, [this, then = std::move(then)] {
                                            SoundManager::Instance()->PlayComfirmSound();
                                            CloseThis();
                                            then();
                                        }});
    Object().Get<UIAnimation>()->FadeIn();
}

void ClassEvent::ClassOver(Action then) {
    Show("下课时间到", "下课", std::move(then));
}

// The number is written as it is: 5 appears as 5 and -5 with its minus, without a plus sign for a
// gain.
void ClassEvent::氛围提升(const std::string& mood, int number, Action then) {
    Show("课堂氛围提升至：" + mood +
             "\n教室里的学习氛围更浓了，学生们竖起耳朵聆听着老师的教诲，学生们的听课状态更加积极了。\n"
             "氛围效果：1、知识额外获得量" +
             std::to_string(number),
         "明白了", std::move(then));
}

void ClassEvent::氛围降低(const std::string& mood, int number, Action then) {
    Show("课堂氛围降低至：" + mood +
             "\n教室里的学习氛围更淡了，学生们开始变得心不在焉，学生们的听课状态更加消极了。\n"
             "氛围效果：1、知识额外获得量" +
             std::to_string(number),
         "明白了", std::move(then));
}

void ClassEvent::CloseThis() {
    Object().SetActive(false);
}

Routine ClassWindow::WaitForBtn() {
    SoundManager::Instance()->PlaySound("上课铃", 0.5f);
    bool isPressed = false;
    Btn->RemoveAndAddOnClickEvent({this, [&isPressed] { isPressed = true; }});
    Object().Get<UIAnimation>()->FadeIn();
    // The handler refers to isPressed in this routine's own frame, so it has to be taken off
    // before that frame goes.
    AtEnd hide([this] {
        Btn->RemoveAndAddOnClickEvent({});
        Object().SetActive(false);
    });
    while (!isPressed) co_await NextStep();
    SoundManager::Instance()->PlayComfirmSound();
}

void ClassEnviroment::Enabled() {
    // Exactly one of the two decorations is on, whatever the channel.
    const bool isORVIK = ManagerOfManagers::Instance()->packageChannel == PackageChannel::ORVIK;
    ORVIKContent->SetActive(isORVIK);
    NormalContent->SetActive(!isORVIK);
}

void ClassEnviroment::BecomeHazyScean() {
    room->sprite = HazyClassSprite;
}
void ClassEnviroment::BecomeNormalScean() {
    room->sprite = NormalClassSprite;
}

// The list is taken by value, since the routine runs on across many frames while the caller's own
// may change.
Routine ClassItemAnimator::DoShowStudentSit(std::vector<Ref<StudentSit>> StudentSitList) {
    TeacherSit->Object().SetActive(false);
    for (const auto& seat : StudentSitList) seat->Object().SetActive(false);
    co_await Seconds(0.2f);
    Start(TeacherSit->MoveInFixDistance(MoveInDerection::从下, 0.3f, 300));
    co_await Seconds(0.2f);
    for (const auto& seat : StudentSitList) {
        Start(seat->Object().Get<UIAnimation>()->MoveInFixDistance(MoveInDerection::从上, 0.3f, 650));
        // Half of the 0.3 seconds a seat needs, so the next one sets off while this one is still
        // moving.
        co_await Seconds(0.15f);
    }
    // Together with the last pause in the loop this makes 0.3 seconds, so the last seat has
    // arrived when the routine ends.
    co_await Seconds(0.15f);
}

// Unlike the entrance above, this ends 0.15 seconds after the last seat sets off, while that seat
// is still on its way.
Routine NewStudentSits::DoShowStudentSit() {
    for (const auto& seat : StudentSitList) seat->Object().SetActive(false);
    co_await Seconds(0.2f);
    for (const auto& seat : StudentSitList) {
        Start(seat->MoveInFixDistance(MoveInDerection::从下, 0.3f, 300));
        co_await Seconds(0.15f);
    }
}
