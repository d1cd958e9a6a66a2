// What is said again and again, and is not heard again too soon.

#include "pupils/events/Sayings.h"

#include "base/Expand.h"
#include "base/XmlElement.h"
#include "calendar/Today.h"
#include "day/Evening.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "support/GamePlayer.h"

#include <gtest/gtest.h>

#include <set>

namespace {

class SayingsTest : public testing::Test {
protected:
    // GamePlayer is a member, so each test starts with one of its own, and what one test does to
    // the roster or the calendar is not handed on by the fixture.
    support::GamePlayer play;
};

} // namespace

TEST_F(SayingsTest, TheFirstComeFirstAndNothingFollowsItself) {
    const std::vector<std::string> first{"早。", "老师早。"}, others{"来啦。", "吃了没？", "慢点跑。"};
    // Both calls draw from the two first sentences. A set is compared because the order of the two
    // is left open.
    std::set<std::string> heard{Sayings::Say(first, others), Sayings::Say(first, others)};
    EXPECT_EQ(heard, std::set<std::string>(first.begin(), first.end()));
    // Two sentences are heard already, and three more calls must bring the three others: 2 + 3 =
    // 5. A repeat before all have been heard would leave the set smaller.
    for (int i = 0; i < 3; ++i) heard.insert(Sayings::Say(first, others));
    EXPECT_EQ(heard.size(), 5u);
    std::string last;
    for (int i = 0; i < 50; ++i) {
        // Once all five have been heard, sentences may return, but not twice in a row. The empty
        // start value lets the first comparison pass.
        const std::string now = Sayings::Say(first, others);
        EXPECT_NE(now, last);
        last = now;
    }
    EXPECT_EQ(Sayings::Say(std::vector<std::string>()), "");
    // An occasion begins with its own first sentence, and its others come among them.
    std::vector<std::string> mornings;
    // Here the second argument names an occasion instead of listing sentences. Six different
    // mornings are demanded, so the stock for this occasion must not shrink too far.
    for (int i = 0; i < 6; ++i) mornings.push_back(Sayings::Say({"早。"}, "早晨"));
    EXPECT_EQ(mornings.front(), Sayings::For("早晨").front());
    EXPECT_EQ(std::set(mornings.begin(), mornings.end()).size(), 6u);
}

TEST_F(SayingsTest, EveryNatureHasAGoodbyeAndNoSentenceStandsTwice) {
    std::set<std::string> sentences;
    const auto table = XmlElement::LoadXml("SayingsSetting");
    ASSERT_TRUE(table);
    // insert reports false for a text that is already in the set, and Place is printed for the
    // second of the two.
    for (const XmlElement& each : table->All("Saying"))
        EXPECT_TRUE(sentences.insert(each.Text()).second) << each.Place();
    for (const StudentQualityNew& quality :
         StudentAndCourseManager::Instance()->studentGenerator.studentQualities)
        EXPECT_FALSE(Sayings::For("告别·" + quality.QualityName).empty()) << quality.QualityName;
}

TEST_F(SayingsTest, EachNightTellsOfSomebodyElse) {
    std::set<std::string> nights;
    for (int night = 0; night < 24; ++night) {
        // An opening bracket in the result would be a placeholder such as [同学] that nobody
        // replaced.
        const std::string tonight = SomebodyTonight();
        EXPECT_EQ(tonight.find('['), std::string::npos) << tonight;
        nights.insert(tonight);
        // Without turning the calendar, the loop would ask about the same night 24 times.
        Today::Instance()->Timer.DayGone();
    }
    EXPECT_EQ(nights.size(), 24u);
}

// The calendar has been turned when somebody is told of.
TEST_F(SayingsTest, ANightKnowsWhichDayItEnds) {
    StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
    const auto& pupils = roster.GetCurretnGenerationStudent();
    for (const auto& each : pupils) each->Happaniss = 60;
    TimeSystem& tomorrow = Today::Instance()->Timer;
    tomorrow.AbsuluteYear = tomorrow.Year = 2;
    tomorrow.AbsoluteDay = 12;
    // The number is the day the calendar shows already, so 7 stands for the evening that ended day
    // 6.
    const std::pair<int, const char*> nights[]{
        {7, "夜晚·考完"}, {8, "夜晚·假期"}, {1, "夜晚·假期"}, {3, "夜晚"}};
    for (const auto& [day, occasion] : nights) {
        tomorrow.Day = day;
        std::vector<std::string> fitting;
        for (const std::string& each : Sayings::For(occasion))
            fitting.push_back(Expand::Replace(Expand::Replace(each, "[同学]", pupils[0]->StudentName), "[他]",
                                              pupils[0]->Pronoun()));
        // A count of one proves two things: the sentence belongs to the occasion, and it tells of
        // the first pupil, whose name was filled in.
        EXPECT_EQ(std::ranges::count(fitting, SomebodyTonight()), 1) << occasion;
    }
    // Who will tell in the morning where it has been tonight is left in peace.
    roster.MorningStudentEvents = {{roster.MorningLateEvents.front(), pupils[0]}};
    // The first pupil now has a morning event, so the choice must pass on to the second.
    EXPECT_NE(SomebodyTonight().find(pupils[1]->StudentName), std::string::npos);
}

TEST_F(SayingsTest, EachChildsEveningHasItsOwnWords) {
    StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
    roster.studentAndCourseData.todayHomeWorkNum = 1;
    TimeSystem& tomorrow = Today::Instance()->Timer;
    for (tomorrow.Day = 2; tomorrow.Day < 5; ++tomorrow.Day, ++tomorrow.AbsoluteDay) {
        // A multiset keeps equal sentences, so its size can be compared with that of a set made
        // from it.
        std::multiset<std::string> told;
        for (const auto& each : roster.GetCurretnGenerationStudent()) {
            each->TodayHomeworkEvent = StudentEventRank::Normal;
            told.insert(HomeworkTonight(*each));
        }
        EXPECT_EQ(std::set(told.begin(), told.end()).size(), told.size());
        // The plain sentence may be used once an evening; the other children need words of their
        // own.
        EXPECT_EQ(told.count("今天顺利完成了作业。"), 1u);
    }
    // A happy child is not lazy, but has met with something.
    for (const auto& each : roster.GetCurretnGenerationStudent()) {
        each->TodayHomeworkEvent = StudentEventRank::VeryBad;
        each->Happaniss = 95;
        EXPECT_EQ(HomeworkTonight(*each).find("偷懒"), std::string::npos);
    }
}
