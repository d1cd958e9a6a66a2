// A quick day: the clock of its lessons, what is asked, and that nothing of it is left afterwards.

#include "quickday/QuickDay.h"

#include "base/ManagerOfManagers.h"
#include "base/SaverManager.h"
#include "day/GameManager.h"
#include "engine/Settings.h"
#include "older/ClassOverPanel.h"
#include "quickday/ClassProcessScript.h"
#include "quickday/QuickDayResult.h"
#include "quickday/ShortGameClassPanel.h"
#include "support/AutoPlayer.h"
#include "support/GamePlayer.h"
#include "ui/text/PellText.h"

#include <gtest/gtest.h>

#include <fstream>
#include <iterator>
#include <set>

namespace {

// Everything but the options, which anybody may change at any time.
std::map<std::string, std::string> SavesIn(const std::filesystem::path& folder) {
    std::map<std::string, std::string> files;
    for (const auto& file : std::filesystem::directory_iterator(folder)) {
        std::ifstream in(file.path(), std::ios::binary);
        // Whole contents are kept, byte by byte, so that a change inside a file shows as well as a
        // new or missing one.
        files[file.path().filename()] = {std::istreambuf_iterator<char>(in), {}};
    }
    files.erase("options.json");
    return files;
}

} // namespace

TEST(ClassProcessScript, PausesForItsQuestionsAndEndsAfterAMinute) {
    support::GamePlayer play;
    // The questions come every 15, 12 or 20 ticks. The one that would fall on 60 is left out,
    // because the lesson is over then.
    const std::pair<ClassSelectionType, std::vector<int>> strategies[] = {
        {ClassSelectionType::赶进度, {15, 30, 45}},
        {ClassSelectionType::找平衡, {12, 24, 36, 48}},
        {ClassSelectionType::攻克难点, {20, 40}}};
    for (const auto& [strategy, questions] : strategies) {
        ClassProcessScript lesson;
        lesson.ClassProcessStart(ClassEventRate::Of(strategy), 60);
        std::vector<int> paused;
        int events = 0;
        while (lesson.processStat != ClassProcessStat::Stop) {
            events += static_cast<int>(lesson.Tick().size());
            if (lesson.processStat != ClassProcessStat::Pause) continue;
            paused.push_back(lesson.currentProcess);
            EXPECT_TRUE(lesson.Tick().empty()) << "it waits for the answer";
            // A paused lesson does not go on by itself; without this call the loop would never
            // end.
            lesson.SpecialEventEnd();
        }
        EXPECT_EQ(lesson.currentProcess, 60);
        EXPECT_EQ(paused, questions);
        // Eleven is how many multiples of five lie below 60. The number is the same for the three
        // strategies, so pauses cost no events.
        EXPECT_EQ(events, 11);
    }
}

TEST(QuickDay, HasLessonsThatGoByTheSecond) {
    support::GamePlayer play({.title = true});
    for (const char* choice : {"只上一天", "数学", "两节课", "打铃上课"}) play.Tap(choice);
    play.Until("第一堂课开始啦");
    // The panel can be looked up once the lesson has been announced; before that there may be
    // nothing to find.
    const auto& panel = *play.GetWorld().Find<ShortGameClassPanel>();
    play.Tap("#First");
    play.Wait(3);
    play.Press({960, 200});
    // Waits until a line has text and gives the time of the world at that moment. Ask for the
    // lines in order, or the later wait returns at once with a time that says nothing.
    const auto comes = [&](std::size_t line) {
        play.WaitFor([&] { return !panel.SimpleEventDisplayText[line]->GetText().empty(); }, 10,
                     "nothing happens");
        return play.GetWorld().Now();
    };
    const std::uint64_t first = comes(0);
    // The time is counted in steps of the world's own clock, so the five seconds can be demanded
    // exactly.
    EXPECT_EQ(comes(1) - first, engine::StepsOf(5));
}

TEST(ClassOver, IsGradedByWhatTheClassHasLearnt) {
    // A grade begins at its limit: 149.9 is still an E, and 150 is a D. There is no upper end, as
    // 5000 is an A like 600.
    const std::pair<double, ClassOverAchivment> grades[] = {
        {0, ClassOverAchivment::E},   {149.9, ClassOverAchivment::E}, {150, ClassOverAchivment::D},
        {450, ClassOverAchivment::B}, {600, ClassOverAchivment::A},   {5000, ClassOverAchivment::A}};
    for (const auto& [knowledge, grade] : grades)
        EXPECT_EQ(ClassOverPanel::JudgeClassOverAchivment(knowledge), grade) << knowledge;
}

TEST(QuickDay, IsRatedByWhatALessonTaughtAndHowTheClassGoesHome) {
    // Knowledge and mood are rated together, and mood may be negative. More of one does not decide
    // alone: 270 with a mood of 30 gets three stars, 350 with 20 gets four.
    const std::tuple<double, double, int> days[] = {
        {0, -40, 1}, {150, 0, 2}, {270, 30, 3}, {350, 20, 4}, {900, 90, 5}};
    for (const auto& [knowledge, mood, stars] : days) EXPECT_EQ(QuickDayResult::Rate(knowledge, mood), stars);
}

TEST(QuickDay, MayAskEverythingOnItsSubject) {
    support::GamePlayer play;
    QuickDay& day = *QuickDay::Instance();
    for (const auto& [subject, name] : EnumerationValues(ShortGameClassCatogery{})) {
        day.CurrentShortGameClassCatogery = subject;
        std::set<std::string> asked;
        // If the draws are even, one of 40 questions is missed a thousand times with a chance of
        // about (39/40)^1000, some 1 in 10^11, so a missing question is no accident.
        for (int i = 0; i < 1000; ++i) {
            const ShortGameClassEvent* question = day.GetCurrentClassEvent();
            ASSERT_TRUE(question);
            const ContentElement& content = question->CurrentContentElement;
            // Two answers that read alike could not be told apart by the player.
            EXPECT_NE(content.NameOf(question->options[0]), content.NameOf(question->options[1]));
            asked.insert(question->Question());
        }
        // The comparison relies on the order of the enumeration: subjects up to 英语课 have 40
        // questions, those after it 25. A subject put in between would move this limit.
        EXPECT_EQ(asked.size(), subject <= ShortGameClassCatogery::英语课 ? 40u : 25u) << name;
    }
}

// Thirty evenings beside a long game that waits to be continued.
TEST(QuickDay, LeavesNoTrace) {
    support::GamePlayer play({.seed = 3, .title = true});
    play.Tap("新的开始");
    // The long game must be on disk before the restart; otherwise there would be nothing to
    // compare with.
    play.WaitFor([] { return GameManager::Instance()->HasSavedGame(); }, 10, "the new game is not saved");
    play.Wait(5);
    play.Restart();
    const std::filesystem::path folder = play.GetWorld().Get<engine::Settings>().Folder();
    const auto before = SavesIn(folder);
    support::AutoPlayer somebody(play, 3);
    // These two buttons lead out of choosing a course or into another round, and somebody who taps
    // them could keep an evening from coming to its end.
    somebody.avoided = {"ShortGameSelectCoursePanel/Body/Close", "Normal/Again"};
    somebody.waysOn = {"打铃上课", "自由活动", "两节课", "语文", "数学", "英语", "物理", "化学", "思想道德"};
    for (int evening = 0; evening < 30; ++evening) {
        SCOPED_TRACE(evening);
        play.Tap("只上一天");
        const auto isOver = [] { return GameManager::Instance()->ThisWorldType == GameWorld::LongTimeWorld; };
        // Evenings 4, 9, 14 and so on are broken off. The limit grows with the evening, from 80
        // taps to 580, so the restart strikes at different depths of the day.
        if (evening % 5 == 4) {
            // Somebody is called to dinner.
            for (int taps = 0; taps < 20 * evening && !isOver(); ++taps) somebody.TapSomething();
            play.Restart();
        } else {
            somebody.PlayUntil(isOver, 3600, "the quick day does not end");
        }
        play.WaitFor([&] { return play.CanTap("只上一天"); }, 20, "the title does not come back");
    }
    // EXPECT_TRUE on the comparison keeps the contents of the saves out of the message when it
    // fails.
    EXPECT_TRUE(SavesIn(folder) == before);
    // Equal files are not the whole promise: the long game must also still open after thirty
    // evenings.
    play.Continue();
}
