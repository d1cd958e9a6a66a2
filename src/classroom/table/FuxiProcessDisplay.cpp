/*
 * Runs the stages of a revision on the score bar. The score is taken from the data of the class
 * when the revision starts or goes on, grows here with AddScore, and goes back only with FuxiOver.
 * When the bar reports that it is full, the stage is passed, its knowledge goes to the pupils, and
 * the next stage is shown with the points that are left.
 */
#include "classroom/table/FuxiProcessDisplay.h"

#include "calendar/Today.h"
#include "classroom/table/KnowlegeFlag.h"
#include "classroom/TeachPanel.h"
#include "engine/NumberText.h"
#include "pupils/CourseProgress.h"
#include "pupils/StudentAndCourseManager.h"
#include "ui/DisplayBar.h"
#include "ui/text/PellText.h"

COMPONENT(FuxiProcessDisplay)

namespace {

// Asked for anew at each use, so that text and bar follow the present stage.
double Target() {
    return static_cast<double>(StudentAndCourseManager::Instance()->GetCurrentFuxiStatMaxPoint());
}

std::string WhatTodayIsFor() {
    // This day goes first: on it an unfinished course is not mentioned.
    if (Today::Instance()->Timer.GetCurrentDayTimeProcess() == TimeProcess::中考前一天)
        return "今天复习，明天中考。";
    const auto& course = StudentAndCourseManager::Instance()->studentAndCourseData.CurrentTeachingCourse;
    return course ? "今天复习。“" + course->CourseName + "”先放一放，下学年接着讲。" : "今天复习，明天期考。";
}

} // namespace

void FuxiProcessDisplay::InitFuxiProcessDisplay() {
    StudentAndCourseManager::Instance()->BeggingThisSeasonFuxi();
    ContinueFuxi();
}

void FuxiProcessDisplay::ContinueFuxi() {
    const StudentAndCourseSaverData& data = StudentAndCourseManager::Instance()->studentAndCourseData;
    currentScore = static_cast<float>(data.CurrentFuxiScore);
    // Without inspiration the flag hides that part of itself.
    knowlegeFlag->SetKnowlegeFlagHaventGain(data.FuxiSuccessGain, 0);
    TearcherProcessBar->ChangeMoveSpeed(15);
    TearcherProcessBar->OnDisplayBarFullEvent = {this, &FuxiProcessDisplay::OnTeachprocessFull};
    ShowStage();
}

void FuxiProcessDisplay::ShowStage() {
    const StudentAndCourseSaverData& data = StudentAndCourseManager::Instance()->studentAndCourseData;
    fuxiStatText->SetText("阶段：" + std::to_string(data.CurrentFuxiStat) + "，知识+" +
                          std::to_string(data.FuxiSuccessGain));
    Reminder->SetText(data.CurrentFuxiStat == 1 ? WhatTodayIsFor() : "");
    targetScore->SetText("目标分数：" + engine::FixedText(Target(), 0));
    TearcherProcessBar->ResetBar();
    TearcherProcessBar->MoveBar(currentScore, Target(), "教学分数");
}

void FuxiProcessDisplay::AddScore(float score) {
    currentScore += score;
    TearcherProcessBar->MoveBar(currentScore, Target(), "教学分数");
    ShowGain(score);
}

bool FuxiProcessDisplay::CheckGainScoreOver() const {
    // With 120 points for a target of 100 this is false until OnTeachprocessFull has passed the
    // stage, as there is still knowledge to give.
    return currentScore < Target();
}

void FuxiProcessDisplay::FuxiOver() {
    StudentAndCourseManager::Instance()->studentAndCourseData.CurrentFuxiScore = currentScore;
}

// Told in every step in which the bar stands full. It does so for a moment, that each stage be seen.
void FuxiProcessDisplay::OnTeachprocessFull() {
    double points = currentScore;
    // The time is checked first, so PassStage is not even tried while the last stage is still
    // being looked at. It works on a copy in double, which is written back below only when a stage
    // was passed.
    if (GetWorld().Now() < nextStage || !CourseProgress::PassStage(points)) return;
    nextStage = GetWorld().Now() + engine::StepsOf(0.4f);
    currentScore = static_cast<float>(points);
    const int knowledge = StudentAndCourseManager::Instance()->studentAndCourseData.FuxiSuccessGain;
    ++teachPanel->todayGainFlag;
    teachPanel->StudentGainProperties(StudentProperty::Bulb, knowledge, *knowlegeFlag->Bult);
    knowlegeFlag->ShowGainFlagKnowlegeAniInFuxi(knowledge);
    // Comes last, since it draws the bar from the score that was just written back.
    ShowStage();
}
