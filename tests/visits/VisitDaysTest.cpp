// Teachers go from door to door on a free day: some set out without a plan and guess, others know the way and
// the children. Prints what it brings on average, and fails when it is too much for a day or when knowing the
// children makes no difference.

#include "exams/SchoolRecords.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "support/GamePlayer.h"
#include "teacher/Player.h"
#include "ui/UIManager.h"
#include "village/MapPanel.h"
#include "visits/ParentsTalk.h"
#include "visits/VistiHomeMapPanel.h"
#include "visits/WaitingEffect.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cstdio>

namespace {

constexpr int Classes = 400;
constexpr int Mornings = 4;
constexpr std::size_t MostHomes = 4;
constexpr int PriceOfWay = 5;

using Pupil = std::shared_ptr<StudentInfoNew>;

struct Teacher {
    const char* name;
    int strength;
    float bicycle;
    // Who knows the children gives right answers, and takes the nearest home next.
    bool knowsThem;
    // How many of the class had a talk or a lesson of their own this year.
    int cared;
};

// On average, for a day and then for a home
struct Day {
    double homes = 0;
    double strength = 0;
    double trust = 0;
    double help = 0;
    double mood = 0;
};

class VisitDays : public testing::Test {
protected:
    // The map panel is opened only to copy the positions of the school and the homes. The days are
    // then reckoned from these vectors, without walking through any screens.
    VisitDays() {
        UIManager::Instance()->ShowPanel("VisitHomeMapPanel", std::make_shared<BaseContext>());
        const auto map = UIManager::Instance()->GetExistPanel<VistiHomeMapPanel>("VisitHomeMapPanel");
        school = map->School->WorldPosition();
        for (const auto& home : map->StudentHomeLocationPos) homes.push_back(home->WorldPosition());
    }

    // posNum indexes homes, so the constructor must keep the order of StudentHomeLocationPos.
    Vec2 HomeOf(const Pupil& pupil) const {
        return homes[static_cast<std::size_t>(pupil->GetVisitSetting().posNum)];
    }

    // A class after a year at school.
    std::vector<Pupil> Grow(const Teacher& teacher) const {
        auto& roster = *StudentAndCourseManager::Instance();
        std::vector<Pupil> pupils = roster.studentGenerator.GenerateNewStudents(6);
        // Results of the class before would otherwise pile up through all the rounds.
        SchoolRecords::Instance()->examResults.clear();
        int cared = teacher.cared;
        for (const Pupil& pupil : pupils) {
            StudentHomeVisitSetting& notes = pupil->GetVisitSetting();
            for (int morning = 0; morning < Mornings; ++morning) {
                // Lateness and lazy homework are drawn separately, so one morning can leave both
                // notes, one or none.
                if (pupil->GetNextDisciplinValueEventRank() <= StudentEventRank::Bad)
                    notes.AddContent("问是否迟到过");
                if (pupil->GetNextDisciplinValueEventRank() <= StudentEventRank::Bad)
                    notes.AddContent("问作业偷懒情况");
            }
            if (cared-- > 0) {
                notes.AddContent("问有没有补课过");
                notes.AddContent("问有没有交谈过");
            }
            // Below(5) gives 0 to 4, so the ranks drawn are 1 to 5.
            const auto rank = static_cast<ExamRank>(1 + chance.Below(5));
            SchoolRecords::Instance()->examResults.push_back({pupil, rank});
        }
        return pupils;
    }

    // Takes the option with the most trust among those that can be paid, and lowers strength by
    // its price. With 7 left, an option of 5 for 10 trust beats one of 9 for 20, and 2 remain.
    // Whoever doesn't know the children considers free options only. At equal trust the later
    // option wins; if none fits, nothing is paid and 0 comes back.
    int WaitAtDoor(const Teacher& teacher, int& strength) const {
        const WaitingEvent event = HomeVisits::Instance()->GetWaitingEvent();
        int best = 0, price = 0;
        for (const WaitingOption& option : event.waitingOptions) {
            const int trust = WaitingEffect::Read(option.OptionEffect)->trust;
            if (option.OptionConsum > (teacher.knowsThem ? strength : 0) || trust < best) continue;
            best = trust;
            price = option.OptionConsum;
        }
        strength -= price;
        return best;
    }

    // Adds to day instead of returning a result, because ASSERT_NE can only stand in a function
    // that returns void.
    void Talk(const Teacher& teacher, const Pupil& pupil, int trust, Day& day) const {
        const double mood = pupil->Happaniss;
        ParentsTalk talk(pupil, trust);
        while (const VisitEvent* question = talk.NextQuestion()) {
            const auto& replies = question->ResponseList;
            // For a question about something that happened, yes is right only if Grow left a note
            // of it. For other questions the reply marked true is right.
            const bool yes = !ParentsTalk::AsksWhatHappened(question->VisitEventType) ||
                             pupil->GetVisitSetting().GetHomeVisitBool(question->VisitEventType);
            const auto right = std::ranges::find(replies, yes, &VisitEventResponse::OptionEffect);
            ASSERT_NE(right, replies.end());
            talk.CheckResponse(teacher.knowsThem ? *right
                                                 : replies[chance.Below(static_cast<int>(replies.size()))]);
        }
        day.trust += talk.TrustValue;
        day.help += talk.TrustLevel();
        day.mood += pupil->Happaniss - mood;
    }

    Day Live(const Teacher& teacher) const {
        Player::Instance()->buffValue.地图移动消耗 = teacher.bicycle;
        Day day;
        for (int i = 0; i < Classes; ++i) {
            std::vector<Pupil> pupils = Grow(teacher);
            int strength = teacher.strength;
            Vec2 here = school;
            for (std::size_t seen = 0; seen < MostHomes; ++seen) {
                // Captures here by reference, so after each visit the ways are priced from the
                // last home and no longer from the school.
                const auto price = [&](const Pupil& pupil) {
                    return PriceOfWay * MapPanel::CaculateDistanceAndConsum(here, HomeOf(pupil)) +
                           pupil->GetVisitSetting().AdditionConsum();
                };
                const auto next =
                    teacher.knowsThem ? std::ranges::min_element(pupils, {}, price) : pupils.begin();
                // For a teacher who picks the cheapest home this means that none can be paid. The
                // one who takes pupils in their order stops here even if a later one lives nearer.
                if (price(*next) > strength) break;
                strength -= price(*next);
                here = HomeOf(*next);
                const int trust = WaitAtDoor(teacher, strength);
                Talk(teacher, *next, trust, day);
                // Only now, since next points into the vector and is still used for the way and
                // the talk.
                pupils.erase(next);
                day.homes += 1;
            }
            day.strength += teacher.strength - strength;
        }
        // Must come before the next loop, while homes is still the sum. With 1200 homes in 400
        // classes, a help of 2400 becomes 2 for each home, and only then homes becomes 3 for each
        // day.
        for (double* sum : {&day.trust, &day.help, &day.mood}) *sum /= day.homes;
        for (double* sum : {&day.homes, &day.strength}) *sum /= Classes;
        return day;
    }

    support::GamePlayer play;
    // A fixed seed repeats the same draws in each run. The teachers share the generator, so
    // changing their order or number shifts the figures of those who come later. It is mutable
    // because Grow and Talk are const.
    mutable engine::Generator chance{5};
    Vec2 school;
    std::vector<Vec2> homes;
};

} // namespace

TEST_F(VisitDays, PayForWhoKnowsTheChildren) {
    std::printf("             homes  strength   trust  help  mood\n");
    const auto live = [this](const Teacher& teacher) {
        const Day day = Live(teacher);
        std::printf("  %s  %5.1f %9.0f %7.0f %5.1f %5.1f\n", teacher.name, day.homes, day.strength, day.trust,
                    day.help, day.mood);
        return day;
    };
    const Day beginner = live({"beginner ", 100, 0, false, 2});
    const Day friendly = live({"friendly ", 100, 0, true, 4});
    const Day practised = live({"practised", 160, 0.6f, true, 6});
    EXPECT_GT(beginner.homes, 1.5);
    EXPECT_GT(friendly.help, beginner.help + 0.5);
    // Four homes are the most a day allows, so hardly a day may end early.
    EXPECT_GT(practised.homes, 3.9);
    // Of 160, more than 30 must be left on average.
    EXPECT_LT(practised.strength, 130);
}
