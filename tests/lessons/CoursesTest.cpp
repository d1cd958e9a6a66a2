// The courses of the card lessons: choosing one, the way to its end, and what it brings.

#include "framework/PellButton.h"
#include "framework/UIManager.h"
#include "lessons/NV_SelectCoursePanel.h"
#include "lessons/NV_SingleCourse.h"
#include "presentation/UIAnimation.h"
#include "students/StudentAndCourseManager.h"
#include "support/GamePlayer.h"

#include <gtest/gtest.h>

namespace {

// Opens the panel that offers courses and drives it as a player would, by reading words and
// tapping them. Offer puts chosen courses on the list that the panel shows, and must come before
// Open, which waits until the panel can be used. The test then compares the panel's marks with the
// roster's saved data.
class CourseChoice : public testing::Test {
protected:
    // The first course of each level, in that order
    void Offer(std::initializer_list<int> levels) {
        data.nextSelectCourses.clear();
        for (const int level : levels) {
            // Each level asked for must exist, since the result is used without a check.
            const auto course = std::ranges::find(roster.AllCourses, level, &NV_Course::CourseLevel);
            data.nextSelectCourses.push_back(course->CourseName);
        }
    }
    void Open(PellFramworkEvent<> chosen) {
        UIManager::Instance()->ShowPanel("SelectCoursePanel",
                                         std::make_shared<Nv_SelectCoursePanelContext>(std::move(chosen)));
        play.Wait(1.5f);
    }

    // Stays first: members are set up in this order, and the singletons below are fetched only
    // once the player exists.
    support::GamePlayer play;
    StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
    StudentAndCourseSaverData& data = roster.studentAndCourseData;
};

} // namespace

TEST_F(CourseChoice, TakesTheLastOneTappedAndTakesItOnce) {
    Offer({1, 3});
    data.CurrentCourseCount = 2;
    int times = 0;
    Open([&] { ++times; });
    for (const char* words : {"课程3", "目标分数：1000", "+140", "+4", "+50%分数要求"})
        EXPECT_TRUE(play.Sees(words)) << words;
    EXPECT_FALSE(play.Sees("+30%分数要求"));
    EXPECT_FALSE(play.CanTap("就上这门课"));

    // A copy, so the names are still at hand after the choice, whatever becomes of the list.
    const std::vector<std::string> offer = data.nextSelectCourses;
    play.Tap(offer[0]);
    play.Tap(offer[1]);
    const auto panel = UIManager::Instance()->GetExistPanel<NV_SelectCoursePanel>("SelectCoursePanel");
    EXPECT_FALSE(panel->courses[0]->selectIcon->Object().IsActive());
    EXPECT_TRUE(panel->courses[1]->selectIcon->Object().IsActive());
    play.Tap("就上这门课");
    // A second click with no wait in between; the count of 1 below shows that it does not choose
    // again.
    panel->BeggingClassBtn->Click();
    play.Wait(1);
    EXPECT_EQ(times, 1);
    EXPECT_EQ(data.CurrentTeachingCourse->CourseName, offer[1]);
    EXPECT_EQ(data.CourseThatHadTaughtThisSeason.size(), 1u);
    EXPECT_FALSE(UIManager::Instance()->CheckExistPanel("SelectCoursePanel"));
}
