#include "quickday/ShortGameClassPanel.h"

#include "base/Expand.h"
#include "base/RandomTool.h"
#include "engine/NumberText.h"
#include "older/ClassOverPanel.h"
#include "older/ClassRemainder.h"
#include "older/OldClassroom.h"
#include "older/OlderLessons.h"
#include "older/TeachProcessDisplay.h"
#include "quickday/QuickDay.h"
#include "ui/DisplayBar.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"

COMPONENT(ClasSelection)
COMPONENT(SpecialEventBox)
COMPONENT(ShortGameClassPanel)

namespace {

constexpr int TicksOfALesson = 60;

} // namespace

Routine ClasSelection::SetClassSelection(std::string content) {
    const std::vector<ClassSelectionInfo> strategies = QuickDay::Instance()->ThreeStrategies();
    std::vector<BoardChoice> choices;
    for (const ClassSelectionInfo& each : strategies) {
        choices.push_back({std::to_string(choices.size() + 1) + "、" + engine::NameOf(each.selectionType),
                           each.classContent});
    }
    co_await Ask(std::move(content), std::move(choices));
    const ClassSelectionInfo& strategy = strategies[Chosen];
    co_await WriteAndWait(strategy.infoDiscript);
    classPanel->SelectClassInfo(strategy);
}

Routine ClasSelection::SetHomeWork(std::string content) {
    co_await Ask(std::move(content), {{"1、布置一些作业", "同学心情-1"}, {"2、布置很多作业", "同学心情-3"}});
    const bool isMuch = Chosen == 1;
    co_await Write(isMuch ? "你布置很多作业，同学们欲哭无泪。"
                          : "你布置了一些作业，同学们乖乖地记了下来，脸上表情还是比较轻松。");
    classPanel->room->获得心情(isMuch ? -3 : -1);
    co_await WaitForTap();
    classPanel->ClassOver();
}

Routine SpecialEventBox::SetSpecialEventBox(ShortGameClassEvent question) {
    SetEmpty();
    co_await animator->MoveInFixDistance(MoveInDerection::从下, 0.3f, 100);
    const std::vector<Options> answers = RandomTool::RandomSortList(question.options);
    std::vector<BoardChoice> choices;
    for (const Options& answer : answers) choices.push_back({question.NameOf(answer)});
    co_await Ask(question.Question(), std::move(choices));
    classPanel->DoEffect(answers[Chosen].OptionEffect);
    co_await WriteAndWait(question.ResponseTo(answers[Chosen]));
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
    const ClassEventRate rate = ClassEventRate::Of(strategy.selectionType);
    lesson = TimedLesson(rate, TicksOfALesson);
    ShowWorthOfAStep(rate);
    clasSelection->Object().SetActive(false);
    ShowLines();
    processDisplay->SetTeachProcessDisplay();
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
        processDisplay->UpdateDisplay();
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

void ShortGameClassPanel::ShowWorthOfAStep(const ClassEventRate& rate) {
    constexpr ShortGameClassInfo info;
    classRemainder->SetClassRemainder("教学进度获取：" + std::to_string(info.教学进度获取量),
                                      "知识获取量：" + std::to_string(info.知识获取量),
                                      "教学暴击率：" + Expand::ToPercentStr(2 * rate.doubleRate));
}

void ShortGameClassPanel::ClassOver() {
    classRemainder->Object().SetActive(false);
    Start(classOverPanel->SetClassOverPanel(room, false, [] { QuickDay::Instance()->ClassOver(); }));
}
