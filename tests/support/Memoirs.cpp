/*
 * Gathers numbers about the classes from the game's own records while somebody plays, and sums
 * them up by year. The notes append to lists or add to sums, so each must be taken once, at its
 * time and in the order of the days. The questions about a year find its days by their place in
 * those lists, eight to a year from the first day on; a day left out would shift all later ones.
 * Close comes last and adds what is known only at the end.
 */
#include "support/Memoirs.h"

#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "exams/Ending.h"
#include "exams/ExamProspect.h"
#include "exams/SchoolRecords.h"
#include "exams/TermExam.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "support/Decisions.h"
#include "teacher/AchivementManager.h"
#include "teacher/Earnings.h"
#include "teacher/Player.h"
#include "teacher/RepairInfo.h"
#include "village/people/CharacterManager.h"

#include <algorithm>
#include <numeric>
#include <ranges>

namespace support {

namespace {

constexpr int DaysOfAYear = 8;
// The day before an exam is for revision.
constexpr int LessonsOfAYear = 4;
// The four lessons and the revision.
constexpr int SchoolDaysOfAYear = 5;

// The last one is still taught.
int FinishedCourses() {
    return StudentAndCourseManager::Instance()->GetCourseCount() - 1;
}

} // namespace

Memoirs::Farewell Memoirs::Farewell::Now() {
    const Player& player = *Player::Instance();
    Farewell now{player.Fame, player.Money};
    for (const PlayerProperty& skill : player.playerProperties) now.skills += skill.CurrentLevel;
    int friends = 0;
    for (const auto& villager : CharacterManager::Instance()->CharacterList) {
        // Villagers without such bonds count neither in the sum nor in the number it is divided
        // by.
        if (!villager->CharacterFetters) continue;
        now.bonds += static_cast<float>(villager->Relationship);
        ++friends;
    }
    // The 1 avoids a division by zero when there is nobody to count.
    now.bonds /= static_cast<float>(std::max(1, friends));
    return now;
}

void Memoirs::NoteExam() {
    for (const ExamResult& result : SchoolRecords::Instance()->examResults) ranks.push_back(result.examRank);
}

// Opens the day with what the class knows already, as a negative number. NoteNight adds what it
// knows then and takes off the lesson: 50 in the morning, 58 at night and 5 from the lesson leave
// 3 for everything else.
void Memoirs::NoteMorning() {
    learning.push_back({.other = -MeanOfClass([](const StudentInfoNew& pupil) { return pupil.Bulb; })});
}

void Memoirs::NoteAfternoon() {
    // Whoever notes no mornings has no day to put the lesson in, and gets the afternoon alone.
    if (!learning.empty())
        learning.back().lesson =
            MeanOfClass([](const StudentInfoNew& pupil) { return double(pupil.todayGainClassKnowlege); });
    afternoons.push_back(
        {MoodOfClass(), FinishedCourses(), Player::Instance()->Fame, Player::Instance()->Money});
}

void Memoirs::NoteNight() {
    // Needs the morning of the same day, which has made this entry.
    Learning& today = learning.back();
    today.other += MeanOfClass([](const StudentInfoNew& pupil) { return pupil.Bulb; }) - today.lesson;
    today.homework = MeanOfClass([](const StudentInfoNew& pupil) {
        // The change is raised by the pupil's own rate: 4 with a rate of 0.5 count as 6.
        return pupil.todayEndHomeworkBultChange * (1 + pupil.GetBultEfficent());
    });
    today.selfStudy = MeanOfClass([](const StudentInfoNew& pupil) {
        return pupil.todayEndDiligentBultChange * (1 + pupil.GetBultEfficent());
    });
}

// Counts the lesson days with more finished courses than the afternoon before; two on one day
// count once. The second year looks at days 8 to 11 and compares day 8 with day 7. The very first
// day is compared with none finished. Too short a list throws.
double Memoirs::DaysWithCourse(int year) const {
    const int first = (year - 1) * DaysOfAYear;
    int days = 0;
    for (int day = first; day < first + LessonsOfAYear; ++day)
        days += afternoons.at(day).courses > (day == 0 ? 0 : afternoons.at(day - 1).courses);
    return days;
}

double Memoirs::Mood(int year) const {
    const int first = (year - 1) * DaysOfAYear;
    double sum = 0;
    for (int day = first; day < first + SchoolDaysOfAYear; ++day) sum += afternoons.at(day).mood;
    return sum / SchoolDaysOfAYear;
}

// A tie is no win for the lesson. With 4 such days of 5 it gives 0.8; without the cast the
// division of whole numbers would give 0.
double Memoirs::LessonsAboveSleep(int year) const {
    const auto lessons =
        learning | std::views::drop((year - 1) * DaysOfAYear) | std::views::take(SchoolDaysOfAYear);
    return static_cast<double>(std::ranges::count_if(
               lessons, [](const Learning& day) { return day.lesson > day.homework + day.selfStudy; })) /
           SchoolDaysOfAYear;
}

Memoirs::Learning Memoirs::LearnedIn(int year) const {
    Learning sum;
    const int first = (year - 1) * DaysOfAYear;
    // The third year has only days 16 to 20, for the class leaves after its last exam.
    for (int day = first; day < first + (year == 3 ? SchoolDaysOfAYear : DaysOfAYear); ++day) {
        sum.lesson += learning.at(day).lesson;
        sum.homework += learning.at(day).homework;
        sum.selfStudy += learning.at(day).selfStudy;
        sum.other += learning.at(day).other;
    }
    return sum;
}

// Takes a copy, since finding the place reorders the values. Of 4 values a share of 0.5 gives
// place 2, the third smallest. The list must not be empty and the share must be below 1, or the
// place would lie behind the end.
double Quantile(std::vector<double> values, double share) {
    const auto place =
        values.begin() + static_cast<std::ptrdiff_t>(share * static_cast<double>(values.size()));
    std::ranges::nth_element(values, place);
    return *place;
}

double Mean(const std::vector<double>& values) {
    // The 0.0 keeps the sum from being cut to whole numbers. An empty list gives no number.
    return std::accumulate(values.begin(), values.end(), 0.0) / static_cast<double>(values.size());
}

void Memoirs::NotePapers() {
    knowledge.push_back(KnowledgeOfClass());
    weakest.push_back(std::ranges::min(
        StudentAndCourseManager::Instance()->GetCurretnGenerationStudent() |
        std::views::transform([](const auto& pupil) { return double{pupil->Get考试知识()}; })));
    std::vector<int>& papers = ready.emplace_back();
    for (const int difficulty : {TermExam::Easy, TermExam::Normal, TermExam::Hard}) {
        const ExamProspect today(difficulty);
        // Whoever doesn't fail knew enough: 6 results with 2 failed give 4.
        papers.push_back(static_cast<int>(std::ssize(today.Results()) - today.Count(ExamRank::不及格)));
    }
}

void Memoirs::NoteCourses() {
    knowledge.push_back(KnowledgeOfClass());
    courses.push_back(FinishedCourses());
    // Adds to the visits of the earlier classes, so it may run only once for each class.
    visits += static_cast<int>(
        std::ranges::count_if(CardGameManager::Instance()->OneGameDataPool, [](const std::string& mark) {
            return mark.find("HomeVisitIn") != std::string::npos;
        }));
}

void Memoirs::Close() {
    graduates = SchoolRecords::Instance()->studentMiddleExamResultList;
    fame = Player::Instance()->Fame;
    money = Player::Instance()->Money;
    const Earnings& earnings = *Earnings::Instance();
    earned = earnings.FourYearMoney;
    score = FinalScore(graduates, earnings.FourYearFame, earnings.FourYearMoney).total;
    // A part that was never repaired has level 1, so level 3 counts as two repairs.
    for (const RepairInfo& part : SchoolRepairs::Instance()->repairInfoList) repairs += part.CurrentLevel - 1;
    for (const AchivementRecord& record : AchivementManager::Instance()->AchivementRecordList)
        if (record.AchivementAchived) achivementNames.push_back(record.AchivemtnName);
    for (const ::Ending& each : ::Ending::All())
        if (each.Reached(graduates, earnings.FourYearFame, earnings.FourYearMoney) >= each.Need)
            endings.push_back(each.Name);
}

} // namespace support
