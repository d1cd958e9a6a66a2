/*
 * Shows what the day has given each pupil and rates it. ShowThis compares the pupils of QuickDay
 * with their mornings, adds up the class, and lets Rate turn the sums into stars and a verdict. It
 * has to run after QuickDay::End has added the homework.
 */
#include "quickday/QuickDayResult.h"

#include "base/Expand.h"
#include "classroom/afternoon/NV_ClassOverPanel.h"
#include "classroom/table/Stars.h"
#include "day/GameManager.h"
#include "engine/Image.h"
#include "pupils/StudentInfo.h"
#include "pupils/StudentPictures.h"
#include "quickday/QuickDay.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

#include <algorithm>
#include <cmath>

COMPONENT(QuickDayResult)

namespace {

constexpr int MostStars = 5;
constexpr double PointsOfAStar = 110;

// One verdict for each number of stars, the poorest first; there must be as many as MostStars.
constexpr const char* Verdicts[]{"溪水流了一天，有人记住了一个字。明天再来，还是这条溪。",
                                 "黑板擦干净了，有几句话没有擦掉。", "这一天不长，够一个孩子回家讲到吃完饭。",
                                 "放学路上，有人把今天的课又讲了一遍，讲给牛听。",
                                 "很多年以后，会有人记得这一天。他不会记得日期，只记得窗外有风。"};

} // namespace

int QuickDayResult::Rate(double knowledgeOfALesson, double mood) {
    // A day starts with one star, and each full 110 points add one: 200 and 50 make 250, which is
    // two full steps and so 3 stars. From 440 on it stays at 5, and a loss still leaves 1.
    return std::clamp(1 + static_cast<int>((knowledgeOfALesson + mood) / PointsOfAStar), 1, MostStars);
}

void QuickDayResult::ShowThis() {
    const QuickDay& day = *QuickDay::Instance();
    double knowledge = 0, mood = 0;
    for (std::size_t i = 0; i < Results.size(); ++i) {
        SingleStudentClassResult& row = *Results[i];
        // Rows without a pupil are hidden and skipped, so they add nothing to the sums.
        row.Object().SetActive(i < day.StudentList.size());
        if (i >= day.StudentList.size()) continue;
        const StudentInfo& pupil = *day.StudentList[i];
        const QuickDay::Morning& morning = day.mornings.at(i);
        const float learnt = pupil.GetCurrentKnowlege() - morning.knowledge;
        const float gladder = pupil.GetCurrentHappiness() - morning.mood;
        row.StudentPortrait->sprite = StudentPictures::GetStudentPortrait(pupil);
        row.StudentName->SetText(pupil.StudentName);
        row.StudentHappinessAndFavoriteGain->SetText(
            "心情：" + Expand::valueToString(gladder, 0) + "，好感度" +
            Expand::valueToString(pupil.GetCurrentFavorite() - morning.favour, 0));
        row.bulbGain->SetText(Expand::valueToString(learnt, 0));
        row.totalKnowlege->SetText(engine::FixedText(pupil.GetCurrentKnowlege(), 0));
        knowledge += learnt;
        mood += gladder;
    }
    Homework->SetText(day.currentDayHomeWork == CurrentDayHomeWork::很多作业
                          ? "灯下，作业写了好久。眼睛红了，记住的也多了。"
                          : "灯下，作业一本一本合上，又记住了一些。");
    // Both values are sums over the class, not averages. Only knowledge is divided by the lessons,
    // so a longer day does not win by its length there: 600 in 3 lessons counts as 200.
    const int stars = Rate(knowledge / day.lessonsOfDay, mood);
    Rating->InitStars(stars, MostStars);
    Verdict->SetText(Verdicts[stars - 1]);
    SoundManager::Instance()->PlaySound("盖章", 0.5f);
    Start(Body->MoveInFixDistance(MoveInDerection::从下, 0.3f, 200));
}

void QuickDayResult::Close() {
    SoundManager::Instance()->PlayComfirmSound();
    GameManager::Instance()->ReturnToMain();
}
