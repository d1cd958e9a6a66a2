// The pupils as rules: how a class comes to be, what a night does to it, and that a saved game knows it all.

#include "base/Expand.h"
#include "base/SaverManager.h"
#include "classroom/afternoon/AfterSchool.h"
#include "day/GameManager.h"
#include "engine/Log.h"
#include "engine/Random.h"
#include "engine/Record.h"
#include "pupils/events/Story.h"
#include "pupils/IllnessManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "support/Calendar.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <set>

namespace {

// Holds the running game, the managers that the rules live in, and a lone pupil which the fixture
// doesn't put into the class, so that its numbers can be set freely.
class PupilsTest : public testing::Test {
protected:
    // Has to be declared before chance, which is fetched from its world during initialisation.
    support::GamePlayer play;
    StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
    GameManager& game = *GameManager::Instance();
    Player& player = *Player::Instance();
    engine::Random& chance = play.GetWorld().Get<engine::Random>();
    StudentInfoNew pupil;

    // The date moves first, so the roster works out the morning of the new day. A test that wants
    // a certain day must therefore set the date to the day before it.
    void Night() {
        game.Timer.DayGone();
        roster.DayPass();
    }
};

// Builds a buff that runs out after the given number of days. Tests that need another ending
// change the finished buff.
NV_StudentBuff BuffOn(StudentProperty property, StudentBuffValueType type, double value, int days = 1) {
    return NV_StudentBuff::Builder()
        .QuickCustomBuild("测试", property, type, value)
        .SetExitType(ExistType::Limit, days)
        .Build();
}

} // namespace

// Classes are drawn by chance, so each fame gets fifty of them, and every rule is checked for
// every class.
TEST_F(PupilsTest, AClassIsSixDifferentChildren) {
    for (const int fame : {0, 700, 5000}) {
        player.Fame = fame;
        for (int i = 0; i < 50; ++i) {
            roster.generateNewGenerationStudent();
            std::set<std::string> names;
            std::set<std::string> looks;
            std::set<int> homes;
            for (const auto& each : roster.GetCurretnGenerationStudent()) {
                names.insert(each->StudentName);
                const auto& portraits = roster.studentGenerator.portraits;
                const auto portrait = std::ranges::find_if(portraits, [&](const PupilPortrait& one) {
                    return one.sex == each->sex && one.number == each->PortraitNo;
                });
                // Stops here if no portrait fits, because the iterator is dereferenced on the next
                // line.
                ASSERT_NE(portrait, portraits.end());
                looks.insert(portrait->looks.begin(), portrait->looks.end());
                homes.insert(each->visitSetting.posNum);
                std::set<StudentQualityType> types;
                int levels = 0;
                for (const StudentQualityNew& quality : each->studentQualitise) {
                    types.insert(quality.qualityType);
                    levels += quality.level;
                }
                // No kind of quality may come twice, and the levels add up to the rank: a pupil of
                // rank 3 could have one quality of level 1 and one of level 2.
                EXPECT_EQ(types.size(), each->studentQualitise.size());
                EXPECT_EQ(levels, static_cast<int>(each->studentRank));
            }
            EXPECT_EQ(names.size(), 6u);
            // A single nameless child would still count as one of six different names, so it is
            // ruled out separately.
            EXPECT_FALSE(names.contains(""));
            // Hair, clothes and their colour
            EXPECT_EQ(looks.size(), 18u);
            EXPECT_EQ(homes.size(), 6u);
            // Each comes through the door with a story of its own.
            std::set<std::string> stories;
            // The stories are there right after the class is made, before any night has passed.
            for (const SingleStudentEvent& event : roster.MorningStudentEvents)
                stories.insert(event.studentEvent->EventID);
            EXPECT_EQ(stories.size(), 6u);
        }
    }
}

TEST_F(PupilsTest, NobodyNewIsTakenForAGraduate) {
    // A reference to the generator's own set, so what is inserted below is known to it when it
    // draws the next class.
    std::set<std::string>& graduates = roster.studentGenerator.graduates;
    for (int i = 0; i < 6; ++i) {
        roster.generateNewGenerationStudent();
        for (const auto& each : roster.GetCurretnGenerationStudent()) {
            // The insert fails if the entry is already there. So it both checks that no earlier
            // child had this name or picture and marks it as taken for the classes to come, 36
            // children in all.
            EXPECT_TRUE(graduates.insert(each->StudentName).second) << each->StudentName;
            EXPECT_TRUE(graduates.insert(each->PictureName()).second) << each->PictureName();
        }
    }
}

TEST_F(PupilsTest, EachChildLooksAsItFeels) {
    StudentInfoNew child;
    // Captures the child by reference, so each call sees the mood and health set just before it.
    // The portrait and the figure are checked as one string.
    const auto looks = [&](PupilFace face = PupilFace::AsToday) {
        return StudentPictures::GetStudentPortrait(child, face)->name + " " +
               StudentPictures::GetStudentFigure(child, face)->name;
    };
    for (const auto& each : roster.studentGenerator.portraits) {
        // Clears the mood and illness left by the round before. A new child's mood is low enough
        // for the sad pictures, 50 is calm, and 61 is already glad, which has no suffix.
        child = {};
        child.sex = each.sex;
        child.PortraitNo = each.number;
        const std::string name = child.PictureName(), figure = name + "_Figure";
        EXPECT_EQ(looks(), name + "_Sad " + figure + "_Sad");
        child.Happaniss = 50;
        EXPECT_EQ(looks(), name + "_Calm " + figure + "_Calm");
        child.Happaniss = 61;
        EXPECT_EQ(looks(), name + " " + figure);
        const auto posing = [&](PupilPose pose, PupilFace face) {
            return StudentPictures::GetStudentFigure(child, face, pose)->name;
        };
        // Poses don't all have the same faces. A calm wave falls back to the plain picture, while
        // sitting and holding have calm ones.
        EXPECT_EQ(posing(PupilPose::Wave, PupilFace::Calm), figure + "_Wave");
        EXPECT_EQ(posing(PupilPose::Wave, PupilFace::Sad), figure + "_Wave_Sad");
        EXPECT_EQ(posing(PupilPose::Sit, PupilFace::Calm), figure + "_Sit_Calm");
        EXPECT_EQ(posing(PupilPose::Hold, PupilFace::Calm), figure + "_Hold_Calm");
        // Sleep brings its own pose: the figure sits although no pose was asked for.
        EXPECT_EQ(looks(PupilFace::Asleep), name + "_Asleep " + figure + "_Sit_Asleep");
        EXPECT_EQ(StudentPictures::GetBareFeet(child)->name, figure + "_Feet");
        // Whatever a screen asks for, unless its picture is an older one
        child.medicalRecord.healthStat = StudentHealthStat::不舒服;
        EXPECT_EQ(looks(PupilFace::Glad), name + "_Ill " + figure + "_Ill");
        EXPECT_EQ(looks(PupilFace::Asleep), name + "_IllAsleep " + figure + "_Sit_IllAsleep");
        // Illness outranks the glad face that was asked for. An ill child doesn't wave but stands,
        // it can sit, and for pulling the sad picture has to do.
        EXPECT_EQ(posing(PupilPose::Wave, PupilFace::Glad), figure + "_Ill");
        EXPECT_EQ(posing(PupilPose::Sit, PupilFace::Glad), figure + "_Sit_Ill");
        EXPECT_EQ(posing(PupilPose::Pull, PupilFace::Glad), figure + "_Pull_Sad");
        // A picture of another day doesn't show today's illness.
        EXPECT_EQ(StudentPictures::GetStudentPortrait(child, PupilFace::Glad, PictureDay::Another)->name,
                  name);
    }
}

TEST_F(PupilsTest, FameBringsBetterPupils) {
    // Without chance, every pupil begins at 1.
    const auto ranksAt = [&](int fame) {
        // Fixes the luck of all six pupils before each draw, so that fame alone decides the ranks.
        chance.Script({0.5, 0.5, 0.5, 0.5, 0.5, 0.5});
        std::vector<int> ranks;
        for (const StudentRank rank : StudentGenerator::GetCurrentYearStudentRank(fame))
            ranks.push_back(static_cast<int>(rank));
        return ranks;
    };
    // Fame buys levels on top of 1, spread evenly with the remainder going to the first pupils. At
    // 300 there are eight: one for each and two left over, hence 3, 3, 2, 2, 2, 2. At 1770 there
    // are 23, three for each and five left over. At 5000 everybody has reached 6.
    EXPECT_EQ(ranksAt(0), (std::vector{2, 2, 2, 1, 1, 1}));
    EXPECT_EQ(ranksAt(300), (std::vector{3, 3, 2, 2, 2, 2}));
    EXPECT_EQ(ranksAt(930), (std::vector{4, 4, 4, 3, 3, 3}));
    EXPECT_EQ(ranksAt(1770), (std::vector{5, 5, 5, 5, 5, 4}));
    EXPECT_EQ(ranksAt(5000), (std::vector{6, 6, 6, 6, 6, 6}));
}

TEST_F(PupilsTest, AttributesFollowMoodFavourIllnessAndBuffs) {
    // Values on the edges: exactly 90 is not yet the best mood, while exactly 40 is already sad
    // and exactly 10 already misery.
    const std::pair<double, const char*> moods[] = {{90.5, "兴高采烈：专注+3"},
                                                    {90, "高兴：专注+2"},
                                                    {50, "平静：专注+0"},
                                                    {40, "难过：专注-1"},
                                                    {10, "痛苦：专注-3"}};
    for (const auto& [mood, words] : moods) {
        pupil.Happaniss = mood;
        EXPECT_EQ(pupil.GetHappinessInfulenceStr(), words);
    }
    // The mood is still 10 from the last round of the loop, which gives the -3.
    EXPECT_EQ(pupil.GetAddtionPatiainEfficentStr(), "<color=red>(-3)</color>");
    pupil.Happaniss = 50;
    pupil.PatiainEfficent = 2;
    // Additions come first, and the multipliers are summed before they are applied: (2 + 1) * (1 +
    // 0.5 + 0.5) = 6. Applied one after the other they would give 6.75. Each point is worth 10%,
    // so a gain of 10 becomes 16.
    pupil.AddBuff(BuffOn(StudentProperty::PatiainEfficent, StudentBuffValueType::Add, 1));
    pupil.AddBuff(BuffOn(StudentProperty::PatiainEfficent, StudentBuffValueType::Multiply, 0.5));
    pupil.AddBuff(BuffOn(StudentProperty::PatiainEfficent, StudentBuffValueType::Multiply, 0.5));
    EXPECT_EQ(pupil.GetPatiainEfficent(), 6);
    EXPECT_EQ(pupil.GetPatiainEfficentEffectStr(), "+60%");
    EXPECT_FLOAT_EQ(pupil.GainKownlege(10), 16);

    // Just short of 100 the discipline is 3. The 5 points stop at 100, and only there does the
    // favour add 4.
    pupil.Favorite = 99.9;
    EXPECT_EQ(pupil.GetDiscipline(), 3);
    pupil.TouchFavour(5);
    EXPECT_EQ(pupil.Favorite, 100);
    EXPECT_EQ(pupil.GetAddtionDisciplineStr(), "<color=green>(+4)</color>");

    pupil.diligent = 1;
    // The illness alone is enough to lower diligence; the health state is left as it was.
    pupil.medicalRecord.CurrentIllness = std::make_shared<Illness>();
    EXPECT_EQ(pupil.GetAddtionDiligentStr(), "<color=red>(-1)</color>");
}

TEST_F(PupilsTest, AGainNeverBecomesALoss) {
    // Penalties this large would turn a factor negative, and then a gain would take something
    // away. Each result must stop at zero instead.
    pupil.Distance = 12;
    pupil.moodEfficent = -8;
    pupil.BultEfficent = -3;
    pupil.Wisdon = -20;
    pupil.Bulb = 40;
    EXPECT_GE(pupil.StudentGainProperties(StudentValueType::好感度, 5), 0);
    EXPECT_GE(pupil.StudentGainProperties(StudentValueType::心情, 5), 0);
    EXPECT_GE(pupil.ChangeProperty(StudentProperty::Bulb, 10), 0);
    // At 10% a point, -20 would mean -200% and a negative ability, so it is held at 0.
    EXPECT_EQ(pupil.GetFinalExamAbility(), 0);
    pupil.Wisdon = 5;
    EXPECT_GT(pupil.GetFinalExamAbility(), pupil.GetBulb());
    pupil.Distance = 1;
    EXPECT_FLOAT_EQ(pupil.StudentGainProperties(StudentValueType::好感度, 10), 13);
}

// DayPass only works out the changes of the night and keeps them in the todayEnd fields; the
// knowledge itself waits until the night is booked.
TEST_F(PupilsTest, TheEveningWorksOutWhatTheNightWillBring) {
    player.Fame = 0;
    pupil.Happaniss = 50;
    pupil.Bulb = 99.7;
    pupil.diligent = 2;
    pupil.moodEfficent = 1;
    // Keeps an illness out of the sums below.
    pupil.medicalRecord.illRate = 0;
    pupil.todayGainClassKnowlege = 38;
    pupil.TodayHomeworkEvent = StudentEventRank::Good;
    roster.studentAndCourseData.todayHomeWorkNum = 2;
    // Three buffs with different ends: one day, two days, and an infinite one with no time on it,
    // which lasts only until the next DayPass. Together they make 7, and afterwards just the 2 is
    // left.
    pupil.AddBuff(BuffOn(StudentProperty::Ruler, StudentBuffValueType::Add, 1, 1));
    pupil.AddBuff(BuffOn(StudentProperty::Ruler, StudentBuffValueType::Add, 2, 2));
    NV_StudentBuff untilMorning = BuffOn(StudentProperty::Ruler, StudentBuffValueType::Add, 4);
    untilMorning.existType = ExistType::Infinite;
    untilMorning.BuffTime = 0;
    pupil.AddBuff(untilMorning);

    pupil.DayPass();
    EXPECT_FLOAT_EQ(pupil.todayEndHomeworkBultChange, 1.5 * 0.4 * (38 + 12));
    // The gain from diligence counts whole points of knowledge, so 99.7 enters as 99 and gives
    // 2.97.
    EXPECT_FLOAT_EQ(pupil.todayEndDiligentBultChange, 2 * 0.015 * 99);
    EXPECT_EQ(pupil.todayEndHappinessChange, 1);
    // The day's lessons have gone into the homework sum and are cleared, or they would count again
    // the next evening.
    EXPECT_EQ(pupil.todayGainClassKnowlege, 0);
    EXPECT_EQ(pupil.Bulb, 99.7);
    EXPECT_EQ(pupil.getBuffEfficent(StudentProperty::Ruler, StudentBuffValueType::Add), 2);

    // On this day homework brings nothing, and the two-day buff has run out as well.
    support::SetDate(7);
    pupil.DayPass();
    EXPECT_EQ(pupil.todayEndHomeworkBultChange, 0);
    EXPECT_TRUE(pupil.StudentBuffs.empty());
}

TEST_F(PupilsTest, AnIllnessSinksAndRises) {
    IllnessInfo& cold = IllnessManager::Instance()->IllnessInfoList.at(0);
    ASSERT_EQ(cold.illnessName, IllnessName::感冒);
    // Sets the floor and the cure mark by hand, so that the values below don't depend on the
    // table.
    cold.maxIllValue = -100;
    cold.CureValue = 0;
    Illness illness(0, IllnessName::感冒, -40, -30);
    std::string lastNight;
    // The daily change itself grows by 18 each night: -30, -12, +6, +24, +42. So the illness sinks
    // from -40 to -82 before it turns, and the sixth night adds 60 and takes it past the cure
    // mark.
    for (const int value : {-70, -82, -76, -52, -10}) {
        illness.IllnessDayGone();
        const std::string tonight = illness.HowItLasts();
        // The exchange stores tonight's words and returns last night's, so the child is never
        // described in the same way two nights running.
        EXPECT_NE(std::exchange(lastNight, tonight), tonight);
        EXPECT_EQ(illness.currentIllnessValue, value);
        EXPECT_EQ(illness.illnessChangeStat, IllnessChangeStat::维持);
    }
    illness.IllnessDayGone();
    EXPECT_EQ(illness.illnessChangeStat, IllnessChangeStat::痊愈);
    // Being cured is news for one night only; after that the state says that it has already
    // happened.
    illness.IllnessDayGone();
    EXPECT_EQ(illness.illnessChangeStat, IllnessChangeStat::已痊愈);

    // Exactly on the floor it is serious, and a table that has lost the row ends it.
    illness = Illness(0, IllnessName::感冒, -80, -20);
    // -80 - 20 lands on -100, the floor itself, which already counts as serious.
    illness.IllnessDayGone();
    EXPECT_EQ(illness.illnessLevel, IllnessLevel::重);
    EXPECT_EQ(illness.illnessChangeStat, IllnessChangeStat::加重);
    IllnessManager::Instance()->IllnessInfoList.clear();
    // Catches the log, since the missing row must be reported as an error exactly once.
    engine::log::Capture capture;
    illness.IllnessDayGone();
    EXPECT_EQ(illness.illnessLevel, IllnessLevel::治愈);
    EXPECT_EQ(capture.Count(engine::LogLevel::Error), 1);
}

TEST_F(PupilsTest, WhoeverIsAbsentMeetsNothingElseThatMorning) {
    const auto& pupils = roster.GetCurretnGenerationStudent();
    for (const auto& each : pupils) {
        // The others must neither fall ill by chance nor behave well, so that the number of events
        // is certain.
        each->medicalRecord.illRate = 0;
        each->discipline = -3;
    }
    StudentMedicalRecord& record = pupils[3]->medicalRecord;
    record.CurrentIllness = std::make_shared<Illness>(1, IllnessName::感冒, -65, -30);
    record.CurrentIllness->illnessLevel = IllnessLevel::重;
    record.healthStat = StudentHealthStat::生病;
    // With a rate of 1 a serious illness surely keeps the child at home.
    IllnessManager::Instance()->IllnessInfoList[0].AbsenteeismRateWhenHevaly = 1;
    roster.studentAndCourseData.todayHomeWorkNum = 1;
    Night();
    // These two stop the test early, as the checks below read the first event.
    ASSERT_TRUE(record.todayIsAbsence);
    ASSERT_FALSE(roster.MorningStudentEvents.empty());
    // The absence leads the list. NobodyMissesAnExam relies on this when it skips the first event.
    EXPECT_EQ(roster.MorningStudentEvents[0].MainRole, pupils[3]);
    EXPECT_EQ(roster.MorningStudentEvents[0].studentEvent->studentEventRank, StudentEventRank::Normal);
    EXPECT_EQ(std::ranges::count(roster.MorningStudentEvents, pupils[3], &SingleStudentEvent::MainRole), 1);
    // One event for the absent child and ten for the other five.
    EXPECT_EQ(roster.MorningStudentEvents.size(), 11u);

    // Nobody has lost what nobody had to write.
    roster.studentAndCourseData.todayHomeWorkNum = 0;
    Night();
    for (const SingleStudentEvent& event : roster.MorningStudentEvents)
        EXPECT_EQ(std::ranges::count(roster.HomeWorkEvents, event.studentEvent), 0);
}

TEST_F(PupilsTest, NobodyMissesAnExam) {
    const auto& pupils = roster.GetCurretnGenerationStudent();
    // Makes a child ill enough to stay at home on any ordinary day, given the rate set below.
    const auto stays = [&](StudentInfoNew& child) {
        StudentMedicalRecord& record = child.medicalRecord;
        record.CurrentIllness = std::make_shared<Illness>(1, IllnessName::感冒, -65, -30);
        record.CurrentIllness->illnessLevel = IllnessLevel::重;
        record.healthStat = StudentHealthStat::生病;
    };
    IllnessManager::Instance()->IllnessInfoList[0].AbsenteeismRateWhenHevaly = 1;
    // Day 3 is an ordinary day and day 6 an exam. The same ill child stays away on the first and
    // comes on the second.
    for (const int day : {3, 6}) {
        const bool isExam = day == 6;
        support::SetDate(day - 1);
        // Set anew in each round, because the night before may have left no homework.
        roster.studentAndCourseData.todayHomeWorkNum = 1;
        for (const auto& each : pupils) each->discipline = -3;
        stays(*pupils[3]);
        Night();
        EXPECT_EQ(roster.IsEverybodyHere(), isExam);
        const auto& events = roster.MorningStudentEvents;
        EXPECT_EQ(std::ranges::count(events, pupils[3], &SingleStudentEvent::MainRole), 1);
        // Before an exam nobody speaks of a lesson; with somebody at home, nobody of all six.
        const auto stories = isExam ? events : std::vector(events.begin() + 1, events.end());
        // Without this, a morning with no stories would pass the loop unnoticed.
        EXPECT_GE(stories.size(), 2u);
        for (const SingleStudentEvent& each : stories) {
            EXPECT_TRUE(isExam ? each.studentEvent->AlsoOnExamDay : !each.studentEvent->CountsTheClass)
                << each.studentEvent->Content;
        }
    }
    // The last round was the exam, so everybody is here and the lists are at their fullest. With
    // one child away they shrink, but enough must remain to choose from.
    EXPECT_GE(roster.ForWhoIsHere(roster.InClassEventStoryLine).size(), 30u);
    pupils[0]->medicalRecord.todayIsAbsence = true;
    EXPECT_GE(roster.ForWhoIsHere(roster.InClassEventStoryLine).size(), 10u);
    EXPECT_GE(roster.ForWhoIsHere(roster.GiveHomeWorkEvents).size(), 4u);
    EXPECT_GE(roster.ForWhoIsHere(roster.BeforeClassSelectCourseEvent).size(), 4u);
}

// Plays sixty nights and notes who had which story; no story may ever come to two children.
TEST_F(PupilsTest, AStoryBelongsToItsChild) {
    std::map<std::string, std::set<std::string>> heroes;
    for (int day = 0; day < 60; ++day) {
        // Holidays bring none, and the teacher gives it anew.
        roster.studentAndCourseData.todayHomeWorkNum = 1;
        Night();
        for (const SingleStudentEvent& each : roster.MorningStudentEvents) {
            // Illness events aren't personal and may come to anybody, so they are left out of the
            // count.
            if (std::ranges::count(roster.IllnessEvents, each.studentEvent) > 0) continue;
            heroes[each.studentEvent->EventID].insert(each.MainRole->StudentName);
            // The test has to tell the child that it lived through the story, as nobody plays the
            // morning here.
            each.MainRole->LiveThrough(each.studentEvent->EventID);
            // Who lies in bed has carried nothing and climbed nowhere.
            const bool needsHealth =
                std::ranges::count(each.studentEvent->MainRoleConditions, StudentConditionType::身体健康,
                                   &StudentCondition::studentConditionType) > 0;
            EXPECT_TRUE(each.MainRole->IsWell() || !needsHealth) << each.studentEvent->Content;
        }
    }
    // Makes sure that enough different stories came up for the check below to mean something.
    EXPECT_GT(heroes.size(), 40u);
    for (const auto& [story, children] : heroes) EXPECT_EQ(children.size(), 1u) << story;
    const auto& child = *roster.GetCurretnGenerationStudent().front();
    // The child has stories behind it by now and gets a title, while the lone pupil of the fixture
    // has lived through none.
    EXPECT_TRUE(roster.NameOfAStory(child).starts_with("《"));
    EXPECT_EQ(roster.NameOfAStory(pupil), "");
}

TEST_F(PupilsTest, ASavedClassIsTheSameClass) {
    // A chosen course, nine nights and a running buff give the save something to lose.
    roster.SelectCourse(roster.GetNewCourses(1).at(0));
    roster.studentAndCourseData.todayHomeWorkNum = 1;
    for (int i = 0; i < 9; ++i) Night();
    roster.GetCurretnGenerationStudent()[2]->AddBuff(
        BuffOn(StudentProperty::Diligent, StudentBuffValueType::Add, 0.3, 4));
    // Taken before the game is written, as the state that loading has to bring back.
    const std::vector<SaverEntry> before = roster.Save();
    const std::size_t events = roster.MorningStudentEvents.size();
    SaverManager::Instance()->SaverCurrentGameData();

    roster.Init();
    roster.GameBegginInit();
    // Proves that the reset really changed the class. Otherwise the comparison after loading would
    // pass even if nothing had been read.
    ASSERT_NE(roster.Save()[0].value, before[0].value);
    ASSERT_TRUE(SaverManager::Instance()->CurrentGameIsReadable());
    roster.LoadSaver();
    const std::vector<SaverEntry> after = roster.Save();
    EXPECT_EQ(after[0].value, before[0].value);
    EXPECT_EQ(roster.MorningStudentEvents.size(), events);
    // Compares addresses, not values: after loading, the seed must still be the roster's own field
    // and not a copy that could drift apart from it.
    EXPECT_EQ(&Expand::thisGameSeed(), &roster.studentAndCourseData.thisGameSeed);
}

TEST_F(PupilsTest, AScoldingHelpsForSomeDays) {
    // Starts both effects for two days. While they run together the scolding wins, so 0.3 turns
    // out well.
    pupil.Set侥幸心理日期剩余(2);
    pupil.Set批评影响日期剩余(2);
    const auto happens = [&](double share) {
        // Scripts the one number that decides the outcome, so each call shows where that share
        // falls.
        chance.Script({share});
        return pupil.Get单独事件();
    };
    EXPECT_EQ(happens(0.3), EventType::好);
    pupil.medicalRecord.illRate = 0;
    pupil.DayPass();
    EXPECT_EQ(happens(0.3), EventType::好);
    pupil.DayPass();
    // The second DayPass has ended both effects, and the usual shares apply: 0.1 is bad, 0.3 is
    // ordinary and 0.9 is good.
    EXPECT_EQ(happens(0.1), EventType::坏);
    EXPECT_EQ(happens(0.3), EventType::一般);
    EXPECT_EQ(happens(0.9), EventType::好);
    // Whoever got away with something is more likely to try again.
    pupil.Set侥幸心理日期剩余(1);
    EXPECT_EQ(happens(0.3), EventType::坏);
}

TEST_F(PupilsTest, ChildrenOfTheOldBoardsLearnByTheirMood) {
    StudentInfo child;
    const std::pair<float, const char*> moods[] = {
        {100, "学习能力+20%"}, {75, "无影响"}, {12, "学习能力-40%"}};
    for (const auto& [mood, effect] : moods) {
        child.studentValue.心情 = mood;
        // The mood was written straight into the field, so its state has to be worked out before
        // the effect is asked for.
        child.studentValue.DetermineHappinessStat();
        EXPECT_EQ(child.GetStudentHappinessStatEffectStr(), effect);
    }
    // The mood is still 12 from the loop. It takes 40% and the one point of ability gives 5% back,
    // so 10 becomes 6.5.
    child.studentValue.学习能力 = 1;
    EXPECT_FLOAT_EQ(child.GainKownlege(10), 6.5);
}

TEST_F(PupilsTest, ATopicThatTheChildLikesAlwaysGoesWell) {
    for (int i = 0; i < 50; ++i) {
        // Called again and again on the same pupil, so the sizes also show that old topics are
        // replaced and not added to.
        pupil.GenerateStudentChattingTopic();
        EXPECT_EQ(pupil.ChattingTopicCount.size(), 10u);
        const std::size_t liked = pupil.EffectiveChattingTopicTypeList.size();
        EXPECT_TRUE(liked == 1 || liked == 2);
        // A topic the child likes must go well whatever chance says and whether or not the player
        // knows of it.
        for (const auto& [topic, isKnown] : pupil.EffectiveChattingTopicTypeList)
            EXPECT_EQ(pupil.Get交谈事件好坏(topic), EventType::好);
    }
}

TEST_F(PupilsTest, ATalkThatGoesWellTwiceIsNotTheSameTalk) {
    EXPECT_EQ(AfterSchool::Instance()->ChattingEventList.size(), 10u);
    for (const ChattingEvent& topic : AfterSchool::Instance()->ChattingEventList) {
        for (const EventType outcome : {EventType::好, EventType::一般}) {
            // Asks the same topic twice for the same outcome. The two results must differ, so each
            // topic needs at least two texts for a good talk and two for an ordinary one.
            const ChattingEventContent first = topic.GetChattingContent(outcome);
            const ChattingEventContent second = topic.GetChattingContent(outcome);
            EXPECT_EQ(second.eventType, outcome);
            EXPECT_NE(first.ChattingResult, second.ChattingResult);
        }
    }
}
