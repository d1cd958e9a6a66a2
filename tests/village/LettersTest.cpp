// The post: who writes when, and how a letter is read, answered and kept.

#include "base/ResourceManager.h"
#include "calendar/Today.h"
#include "day/GameManager.h"
#include "engine/Template.h"
#include "exams/SchoolRecords.h"
#include "exams/Standing.h"
#include "exams/TermExam.h"
#include "goods/InventoryManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "support/Calendar.h"
#include "support/Cupboard.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"
#include "ui/UIPanelManager.h"
#include "village/GameSceanManager.h"
#include "village/letters/LetterBox.h"
#include "village/letters/LetterSheet.h"
#include "village/letters/ReplyOptions.h"

#include <gtest/gtest.h>

#include <set>

namespace {

using Names = std::vector<std::string>;

// These tests cover the post on two levels. Some set the calendar and call the LetterCommander
// straight through Morning, others play the game from its title with BeginGame and Open. Both meet
// in the one LetterBox, whose TodayLettersStack holds what has arrived and whose OutsideLetter is
// still on its way. Morning empties that stack, so each call shows one day's post alone. A test
// that wants its own letter on the windowsill after BeginGame has to clear away the first day's
// letter before.
class Letters : public testing::Test {
protected:
    // What lies on the windowsill that morning, by how it begins. It is taken away.
    Names Morning(int absoluteDay, int year = 1, int day = 2) {
        // Only the date is set and no night is played, so a test can jump to whatever day it
        // needs, also backwards.
        TimeSystem& calendar = Today::Instance()->Timer;
        calendar.AbsoluteDay = absoluteDay;
        calendar.Year = year;
        calendar.Day = day;
        Box().letterCommander.ArrangeTodayLetter();
        Names letters;
        // The exchange leaves an empty stack behind; otherwise the letters of this morning would
        // be counted again on the next one.
        for (const Letter& letter : std::exchange(Box().TodayLettersStack, {}))
            letters.push_back(letter.Content);
        return letters;
    }
    // The first letter has to be in the box before the office is entered, since Open looks for the
    // envelope there.
    void BeginGame() {
        play.Tap("新的开始");
        play.WaitFor([] { return !Box().TodayLettersStack.empty(); }, 10, "no letter on the first day");
        GameSceanManager::Instance()->MovePlaceImmidiatly("办公室");
    }
    // Taps whatever leads further until the tap that was wanted has been made. The goal stands
    // first in the list, and the name that ReadAndTap returns tells whether it was reached.
    void Open(const std::string& end) {
        while (play.ReadAndTap({end, "#Envelope", "信件", "继续", "关闭"}) != end) play.Wait(0.2f);
    }
    static LetterBox& Box() { return *LetterBox::Instance(); }

    // Starts at the title, because BeginGame taps its way in from there.
    support::GamePlayer play{{.title = true}};
};

} // namespace

TEST_F(Letters, TheFoundationReadsTheResults) {
    using Graduates = std::vector<StudentMiddleExamResult>;
    // One graduate carries the whole sum as its school number, so the limits can be hit exactly:
    // 40 is still 差, 41 and 60 are 中等, 61 is 好.
    const auto graduates = [](int sum) { return Graduates{{.school = static_cast<School>(sum)}}; };
    const std::pair<int, const char*> schools[] = {{24, "差"},   {40, "差"}, {41, "中等"},
                                                   {60, "中等"}, {61, "好"}, {200, "好"}};
    for (const auto& [sum, news] : schools)
        EXPECT_EQ(LetterCommander::NewsOfGraduates(graduates(sum)), std::string("新游戏第一天") + news)
            << sum;

    // The rows fit an average: 3, 3, 4 gives 3.3 and is 好, a plain 3 and a plain 2 are 一般, and 2,
    // 2, 1 gives 1.7 and is 差. No results at all count as 好.
    const std::pair<std::vector<int>, const char*> exams[] = {
        {{}, "好"},          {{5, 5, 5, 5, 5, 5}, "好"}, {{3, 3, 4}, "好"}, {{3, 3, 3}, "一般"},
        {{2, 2, 2}, "一般"}, {{2, 2, 1}, "差"},          {{1, 1}, "差"}};
    for (const auto& [ranks, news] : exams) {
        std::vector<ExamResult> results;
        for (const int rank : ranks) results.push_back({.examRank = static_cast<ExamRank>(rank)});
        EXPECT_EQ(LetterCommander::NewsOfExams(results), std::string("新学年第一天") + news) << ranks.size();
    }
}

TEST_F(Letters, EachSchoolYearBeginsWithOtherNews) {
    std::set<std::string> letters;
    // The first day of the second year is tried with three absolute days. Each must bring exactly
    // one letter, and the set refuses a text that was there before.
    for (const int day : {9, 17, 31}) {
        const Names news = Morning(day, 2, 1);
        ASSERT_EQ(news.size(), 1u);
        EXPECT_TRUE(letters.insert(news[0]).second) << news[0];
    }
    // From here on only the number of letters counts; their text may be one of those above.
    EXPECT_EQ(Morning(39, 2, 1).size(), 1u);
    EXPECT_EQ(Morning(23, 1, 1).size(), 1u);
}

TEST_F(Letters, TheFoundationNoticesTheHardestPaper) {
    std::vector<ExamResult>& marks = SchoolRecords::Instance()->examResults;
    const auto mentionsIt = [&](int paper, float knowledge) {
        // Five marks come from 5000 and the sixth from the knowledge in question, so a single
        // paper decides: 1601 earns the postscript and 1600 loses it for everybody. Assigning also
        // drops the marks of the call before.
        marks.assign(5, TermExam(1, paper).Mark(nullptr, 5000));
        marks.push_back(TermExam(1, paper).Mark(nullptr, knowledge));
        return Morning(9, 2, 1).at(0).find("；又及：") != std::string::npos;
    };
    EXPECT_TRUE(mentionsIt(TermExam::Hard, 1601));
    EXPECT_FALSE(mentionsIt(TermExam::Hard, 1600));
    EXPECT_FALSE(mentionsIt(TermExam::Normal, 5000));
    // These are the marks of the SchoolRecords themselves and not a copy, so they are taken out
    // again.
    marks.clear();
}

// What the letter says of the children is how they are on the morning that it lies there.
TEST_F(Letters, TheCountyKnowsWhatTheLastNightHasBrought) {
    BeginGame();
    // Without this the letter of the first day would be the front one below.
    Box().TodayLettersStack.clear();
    support::SetDate(1, 3);
    GameManager::Instance()->EndDaySystemActivity();
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    // The change falls between the end of the day and the night's booking. A letter written from
    // the earlier state would hold another list than the one the class gives now.
    for (const auto& pupil : pupils) pupil->Bulb = 30000;
    GameManager::Instance()->BookNight();
    ASSERT_FALSE(Box().TodayLettersStack.empty());
    const std::string& letter = Box().TodayLettersStack.front().Content;
    EXPECT_NE(letter.find(Standing::ListOfTheClass()), std::string::npos) << letter;
}

TEST_F(Letters, AnAnswerWaitsForAnOrdinaryDay) {
    // There is room for one answer on its way: the second takes the place of the first, and only
    // 后写的 is expected later.
    Box().letterCommander.GenerateReplyLetter({.Content = "先写的"});
    Box().letterCommander.GenerateReplyLetter({.Content = "后写的"});
    EXPECT_EQ(Morning(22, 3, 6), Names{});
    // This rules out that the answer comes alone on the first day of a year; the next line shows
    // that it was kept for later.
    EXPECT_NE(Morning(23, 1, 1), Names{"后写的"});
    EXPECT_EQ(Morning(24, 3, 2).back(), "后写的") << "the county's question keeps no letter waiting";
    EXPECT_FALSE(Box().letterCommander.HasLetterOuside());
}

TEST_F(Letters, AGraduateWritesOnceTheNewClassHasCome) {
    auto& graduates = SchoolRecords::Instance()->studentMiddleExamResultList;
    std::set<std::string> letters;
    for (const School school :
         {School::落榜, School::县级普通中学, School::县级普通中学, School::世界级中学}) {
        // All six bear the same name, so the writer is known whichever of them is chosen. 县级普通中学
        // has two rounds, which must bring two different letters.
        graduates.insert(graduates.end(), 6, {.studentName = "李响", .school = school});
        EXPECT_EQ(Morning(23, 1, 1).size(), 1u);
        ASSERT_TRUE(Box().letterCommander.HasLetterOuside());
        EXPECT_EQ(Box().letterCommander.OutsideLetter->Writer, "李响");
        // The day before brought one letter and left the graduate's outside; the ordinary day
        // after it delivers that one alone.
        const Names letter = Morning(24);
        ASSERT_EQ(letter.size(), 1u);
        EXPECT_TRUE(letters.insert(letter[0]).second) << letter[0];
    }
}

TEST_F(Letters, StoriesAreToldInTheirOrderAndNothingTwice) {
    // Counts the letters that have to come. Story letters with the orders 1, 2, 2 count as two,
    // and a chance letter counts when its order is 0. Those with a higher order may be missed and
    // are added further down if they came.
    std::size_t written = 0;
    for (const Writer& writer : Box().Writers) {
        // A step that can be told in two ways is told once.
        std::set<int> steps;
        for (const MainLetter& letter : writer.LetterList)
            written += letter.letterType == LetterType::主线
                           ? steps.insert(letter.Order).second
                           : letter.letterType == LetterType::随机 && letter.Order == 0;
    }
    // Enough fame that no story has to wait for it.
    Player::Instance()->Fame = 10000;
    std::map<std::string, int> days;
    // Year and day keep their defaults, so only the absolute day moves and each morning is an
    // ordinary one.
    for (int day = 2; day < 2000; ++day) {
        for (const std::string& letter : Morning(day))
            EXPECT_TRUE(days.emplace(letter, day).second) << letter;
    }
    for (const Writer& writer : Box().Writers) {
        // The days of the story's letters; before the first one nobody knows the writer.
        std::vector<int> story{0};
        for (const MainLetter& letter : writer.LetterList) {
            // Asking with contains matters: the index operator would add the missing letter and
            // spoil the final count.
            if (letter.letterType != LetterType::主线 || !days.contains(letter.Content)) continue;
            EXPECT_GT(days[letter.Content], story.back()) << letter.letterName;
            story.push_back(days[letter.Content]);
        }
        for (const MainLetter& letter : writer.LetterList) {
            if (letter.letterType != LetterType::随机) continue;
            const bool isPassing = letter.Order > 0;
            written += isPassing && days.contains(letter.Content);
            if (isPassing && !days.contains(letter.Content)) continue;
            // A letter of order 0 that never came is read as day 0 here, and so fails once the
            // story has begun.
            if (story.size() > 1) EXPECT_GT(days[letter.Content], story[1]) << letter.letterName;
            // Such a letter belongs before a certain step: with order 2 it must come before
            // story[2], the second story letter told, as story[0] is only a placeholder.
            if (isPassing)
                EXPECT_LT(days[letter.Content], story[static_cast<std::size_t>(letter.Order)])
                    << letter.letterName;
        }
    }
    // Neither a letter too few nor one that nobody counted.
    EXPECT_EQ(days.size(), written);
}

TEST_F(Letters, StoriesWaitForTheirTime) {
    Today::Instance()->Timer.AbsoluteDay = 12;
    Player::Instance()->Fame = 299;
    EXPECT_TRUE(LetterCommander::CheckLetterCondition("无"));
    // The limit itself is enough, for the date as for the fame; one more is refused. An unknown
    // condition is false and leaves a line in the log.
    EXPECT_TRUE(LetterCommander::CheckLetterCondition("日期：12"));
    EXPECT_FALSE(LetterCommander::CheckLetterCondition("日期：13"));
    EXPECT_TRUE(LetterCommander::CheckLetterCondition("名气：299"));
    EXPECT_FALSE(LetterCommander::CheckLetterCondition("名气：300"));
    engine::log::Capture log;
    EXPECT_FALSE(LetterCommander::CheckLetterCondition("天气：12"));
    EXPECT_TRUE(log.Contains("无此词条！"));
}

TEST_F(Letters, AGiftIsTakenOnce) {
    BeginGame();
    Open("收好这封信");
    // Somebody who taps once more while the sheet slides away.
    for (int i = 0; i < 10; ++i) play.Press({960, 1010});
    play.Wait(3);
    EXPECT_EQ(support::Owned("柿子"), 2);
    EXPECT_FALSE(play.Sees("好多好东西")) << "two persimmons";
    // The save must hold both the gift and the emptied box, or continuing would hand out the
    // persimmons again.
    play.Restart();
    play.Continue();
    EXPECT_EQ(support::Owned("柿子"), 2);
    EXPECT_TRUE(Box().TodayLettersStack.empty());
}

TEST_F(Letters, ATouchHurriesTheBrush) {
    BeginGame();
    Open("#Envelope");
    play.Wait(2);
    play.Press({960, 500});
    play.Wait(2);
    EXPECT_TRUE(play.CanTap("收好这封信"));
}

TEST_F(Letters, WhatIsAnsweredComesBackAfterAPause) {
    BeginGame();
    Box().TodayLettersStack.clear();
    LetterCommander::SendLetterByName("阿北", "三个月的赌");
    // A copy, because the letter is answered and the game restarted before the text is compared.
    const ReplyOption option = Box().TodayLettersStack[0].reply->ReplyOptions[1];
    Open("写回信");
    Open(option.OptionName);
    Open("寄出去");
    play.Until("呼～回信写好啦，希望对方能尽快收到。");
    play.Restart();
    play.Continue();
    EXPECT_EQ(Morning(2), Names{option.letter.Content});
}

TEST_F(Letters, AnEmptyWindowsillOpensNothing) {
    Box().TodayLettersStack.clear();
    UIPanelManager::Instantce->ShowTodayLetter();
    EXPECT_TRUE(UIPanelManager::Instantce->Object().Children().empty());
}

TEST_F(Letters, FitTheirPaper) {
    const auto panel = ResourceManager::Instance()->GetTemplateByName("LetterPanel")->MakeBlueprint();
    // The null pointer is never followed. It only tells the lambda which sheet to look for.
    const auto columns = [&]<class Sheet>(Sheet*) {
        // Two of the texts in the list are not columns of the letter itself, hence the 2.
        return std::ssize(panel->GetBelow<Sheet>(true)->VerticalTextList) - 2;
    };
    EXPECT_EQ(columns(static_cast<ReciveLetterDisplay*>(nullptr)), LetterPaper::Columns);
    EXPECT_EQ(columns(static_cast<ReturnLetterDisplay*>(nullptr)), LetterPaper::AnswerColumns);
    EXPECT_EQ(std::ssize(panel->GetBelow<ReplyOptions>(true)->ReplyOptionDisplay), LetterPaper::Answers);
}
