#include "quickday/ShortGameClassPanel.h"

#include "base/Expand.h"
#include "base/RandomTool.h"
#include "engine/NumberText.h"
#include "engine/Pointer.h"
#include "older/ClassOverPanel.h"
#include "older/OldClassroom.h"
#include "older/OlderLessons.h"
#include "quickday/QuickDay.h"
#include "ui/DisplayBar.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"

COMPONENT(ClassSelectionOption)
COMPONENT(ClasSelection)
COMPONENT(SpecialEventBox)
COMPONENT(ShortGameClassPanel)

namespace {

constexpr float TypingSpeed = 0.01f;
constexpr int TicksOfALesson = 60;

Routine TouchAfter(Component& screen, Ref<UIAnimation> mark) {
    co_await mark->FadeIn(0.3f);
    while (!screen.GetWorld().Get<engine::Pointer>().WentDown()) co_await NextStep();
    mark->Object().SetActive(false);
}

} // namespace

void ClassSelectionOption::SetThis(const std::string& title, const std::string& discript, Action action) {
    Title->SetText(title);
    Discript->SetText(discript);
    Object().Get<PellButton>()->RemoveAndAddOnClickEvent(std::move(action));
    Object().GetOrAdd<UIAnimation>().FadeIn();
}

void ClasSelection::SetEmpty() {
    for (const auto& option : classSelectionOptionList) option->Object().SetActive(false);
    ClickContinue->Object().SetActive(false);
    Content->ClearAllText();
}

Routine ClasSelection::SetClassSelection(std::string content) {
    SetEmpty();
    co_await Content->DoText(content, TypingSpeed);
    const std::vector<ClassSelectionInfo> strategies = QuickDay::Instance()->ThreeStrategies();
    for (std::size_t i = 0; i < std::min(strategies.size(), classSelectionOptionList.size()); ++i) {
        classSelectionOptionList[i]->SetThis(
            std::to_string(i + 1) + "、" + std::string(engine::NameOf(strategies[i].selectionType)),
            strategies[i].classContent,
            {this, [this, strategy = strategies[i]] { Start(SelectOption(strategy)); }});
    }
}

Routine ClasSelection::SelectOption(ClassSelectionInfo strategy) {
    SoundManager::Instance()->PlayComfirmSound();
    SetEmpty();
    co_await Content->DoText(strategy.infoDiscript, TypingSpeed);
    co_await WaitForTouch();
    classPanel->SelectClassInfo(strategy);
}

Routine ClasSelection::SetHomeWork(std::string content) {
    SetEmpty();
    co_await Content->DoText(content, TypingSpeed);
    const auto offer = [this](std::size_t row, const char* title, int mood, const char* words) {
        classSelectionOptionList.at(row)->SetThis(
            title, "同学心情" + std::to_string(mood),
            {this, [this, words, mood] { Start(GiveHomework(words, mood)); }});
    };
    offer(0, "1、布置一些作业", -1, "你布置了一些作业，同学们乖乖地记了下来，脸上表情还是比较轻松。");
    offer(1, "2、布置很多作业", -3, "你布置很多作业，同学们欲哭无泪。");
}

Routine ClasSelection::GiveHomework(std::string words, int mood) {
    SoundManager::Instance()->PlayComfirmSound();
    SetEmpty();
    co_await Content->DoText(words, TypingSpeed);
    classPanel->room->获得心情(mood);
    co_await WaitForTouch();
    classPanel->ClassOver();
}

Routine ClasSelection::WaitForTouch() {
    return TouchAfter(*this, ClickContinue);
}

void SpecialEventBox::HideOptions() {
    for (const auto& option : optionDisplays) option->Object().SetActive(false);
}

Routine SpecialEventBox::SetSpecialEventBox(ShortGameClassEvent question) {
    HideOptions();
    eventText->ClearAllText();
    ClickContinue->Object().SetActive(false);
    co_await animator->MoveInFixDistance(MoveInDerection::从下, 0.3f, 100);
    co_await eventText->DoText(question.Question(), TypingSpeed);
    const std::vector<Options> answers = RandomTool::RandomSortList(question.options);
    for (std::size_t i = 0; i < std::min(answers.size(), optionDisplays.size()); ++i) {
        optionDisplays[i]->SetThis(
            question.NameOf(answers[i]), "",
            {this, [this, words = question.ResponseTo(answers[i]), effect = answers[i].OptionEffect] {
                 Start(ClickOption(words, effect));
             }});
        co_await Seconds(0.1f);
    }
}

Routine SpecialEventBox::ClickOption(std::string words, std::string effect) {
    SoundManager::Instance()->PlayComfirmSound();
    HideOptions();
    classPanel->DoEffect(effect);
    co_await eventText->DoText(words, TypingSpeed);
    co_await TouchAfter(*this, ClickContinue);
    classPanel->SpecialEventEnd();
}

void ShortGameClassPanel::ShowClassPanel(int lessons) {
    todayCourseNo = lessons;
    classProcess->Object().SetActive(false);
    specialEventBox->Object().SetActive(false);
    BlackBorad->Object().SetActive(false);
    Start(DoShowStudentSit());
}

Routine ShortGameClassPanel::DoShowStudentSit() {
    co_await room->DoShowStudentSit();
    SoundManager::Instance()->PlayAppearSound();
    co_await BlackBorad->MoveInFixDistance(MoveInDerection::从上, 0.3f, 200);
    ClassContinue();
}

void ShortGameClassPanel::ClassContinue() {
    classProcess->Object().SetActive(false);
    clasSelection->Object().SetActive(true);
    ++currentCourseNo;
    if (currentCourseNo > todayCourseNo) {
        Start(clasSelection->SetHomeWork("今天的课程全部结束了，要布置多少作业呢？"));
    } else if (currentCourseNo == 1) {
        const std::string subject(engine::NameOf(QuickDay::Instance()->CurrentShortGameClassCatogery));
        Start(clasSelection->SetClassSelection("第一堂课开始啦，今天的上的是" + subject +
                                               "，你该用什么策略去安排这堂课呢？"));
    } else {
        Start(clasSelection->SetClassSelection(currentCourseNo == todayCourseNo
                                                   ? "这是今天的最后一堂课了，该用什么策略去安排这堂课呢？"
                                                   : "第二堂课开始了，该用什么策略去安排这堂课呢？"));
    }
}

void ShortGameClassPanel::SelectClassInfo(const ClassSelectionInfo& strategy) {
    Start(Teach(strategy));
}

Routine ShortGameClassPanel::Teach(ClassSelectionInfo strategy) {
    lesson = TimedLesson(ClassEventRate::Of(strategy.selectionType), TicksOfALesson);
    clasSelection->Object().SetActive(false);
    ShowLines();
    ShowCourse();
    displayBar->MoveBarStyle2(0, TicksOfALesson);
    SoundManager::Instance()->PlaySound("上课铃", 0.6f);
    co_await classProcess->MoveInFixDistance(MoveInDerection::从下, 0.3f, 300);
    while (lesson.processStat != ClassProcessStat::Stop) {
        co_await Seconds(1);
        if (lesson.processStat == ClassProcessStat::Pause) continue;
        for (const TimedLesson::SmallEvent& event : lesson.Tick()) Happen(event);
        displayBar->MoveBarStyle2(lesson.currentProcess, TicksOfALesson);
        if (lesson.processStat != ClassProcessStat::Pause) continue;
        if (const ShortGameClassEvent* question = QuickDay::Instance()->GetCurrentClassEvent()) {
            Start(specialEventBox->SetSpecialEventBox(*question));
        } else {
            lesson.SpecialEventEnd();
        }
    }
    co_await Seconds(1);
    ClassContinue();
}

void ShortGameClassPanel::Happen(const TimedLesson::SmallEvent& event) {
    Give(event.kind, event.amount);
    SoundManager::Instance()->PlaySound("粉笔", 0.3f);
    ShowLines();
}

void ShortGameClassPanel::Give(ClassSimpleEventType kind, int amount) {
    switch (kind) {
    case ClassSimpleEventType::获得知识:
        return room->获得知识(amount);
    case ClassSimpleEventType::获得心情:
        return room->获得心情(amount);
    case ClassSimpleEventType::获得好感度:
        return room->获得好感度(amount);
    case ClassSimpleEventType::获得进度:
        OlderLessons::Instance()->Courses.GainTeachProcess(amount);
        ShowCourse();
    }
}

void ShortGameClassPanel::DoEffect(const std::string& effects) {
    const std::pair<const char*, ClassSimpleEventType> keys[] = {
        {"知识", ClassSimpleEventType::获得知识},
        {"教学进度", ClassSimpleEventType::获得进度},
        {"心情", ClassSimpleEventType::获得心情},
        {"好感度", ClassSimpleEventType::获得好感度}};
    for (const std::string& item : Expand::Split(effects, "，")) {
        const std::vector<std::string> parts = Expand::SplitStrInfo(item);
        const auto value = parts.size() == 2 ? engine::ReadNumber<int>(parts[1]) : std::nullopt;
        for (const auto& [key, kind] : keys) {
            if (value && parts[0] == key) Give(kind, *value);
        }
    }
}

void ShortGameClassPanel::SpecialEventEnd() {
    Start(DoSpecialEventEnd());
}

Routine ShortGameClassPanel::DoSpecialEventEnd() {
    co_await specialEventBox->animator->FadeOutAndSetFalse(0.3f);
    lesson.SpecialEventEnd();
}

void ShortGameClassPanel::ShowLines() {
    for (std::size_t i = 0; i < SimpleEventDisplayText.size(); ++i)
        SimpleEventDisplayText[i]->SetText(i < lesson.simpleClassStr.size() ? lesson.simpleClassStr[i] : "");
}

void ShortGameClassPanel::ShowCourse() {
    const OlderCourses& courses = OlderLessons::Instance()->Courses;
    if (const Course* stage = courses.CurrentStage()) courseText->SetText(stage->CourseName);
    const CourseStand& stand = courses.StandOf(courses.CurrentCourse.front());
    courseBar->MoveBar(stand.TeachProcess, OlderCourses::GetThisCourseProcessLimit(stand.CourseLevel));
}

void ShortGameClassPanel::ClassOver() {
    Start(classOverPanel->SetClassOverPanel(room, false, [] { QuickDay::Instance()->ClassOver(); }));
}
