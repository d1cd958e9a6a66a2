// Whether a letter comes this morning. The foundation looks at the exams before it writes; a graduate writes
// from wherever the exam has led.

#include "base/Expand.h"
#include "base/RandomTool.h"
#include "calendar/Today.h"
#include "exams/SchoolRecords.h"
#include "exams/TermExam.h"
#include "pupils/events/Sayings.h"
#include "village/letters/LetterCommander.h"

#include <numeric>

namespace {

constexpr float ChanceOfLetter = 0.15f;

// Once in the last year the county asks where everybody is going.
bool AsksForSchools(const TimeSystem& calendar) {
    return calendar.IsLastYear() && calendar.Day == 2;
}

} // namespace

void LetterCommander::ArrangeTodayLetter() {
    const SchoolRecords& school = *SchoolRecords::Instance();
    switch (Today::Instance()->Timer.GetCurrentDayTimeProcess()) {
    case TimeProcess::第一年第一天:
        return SendLetterByName(Foundation, "游戏第一天");
    case TimeProcess::新游戏第一天:
        // The foundation writes at once, while a graduate's letter is only laid aside in
        // OutsideLetter for the next ordinary day. One already waiting is kept, and with no
        // graduates none is drawn.
        SendLetter(ChooseNews(Foundation, NewsOfGraduates(school.studentMiddleExamResultList)));
        if (!OutsideLetter && !school.studentMiddleExamResultList.empty())
            OutsideLetter = LetterFrom(Expand::GetRandomOne(school.LastClass()));
        return;
    case TimeProcess::新学年第一天:
        return SendLetter(LetterAfterExam(school.examResults));
    case TimeProcess::中考日:
        return;
    default:
        if (AsksForSchools(Today::Instance()->Timer)) SendLetter(ChooseNews(Foundation, "毕业班去向表"));
        if (OutsideLetter) {
            // A waiting letter goes before the random one, and the exchange empties OutsideLetter
            // so that it is sent once. Only without one is the 15 percent chance tried. The
            // county's question is separate, so that day can bring two letters.
            SendLetter(*std::exchange(OutsideLetter, std::nullopt));
        } else if (RandomTool::CheckRandom(ChanceOfLetter)) {
            SendTodayLetter();
        }
    }
}

Letter LetterCommander::LetterAfterExam(const std::vector<ExamResult>& results) {
    Letter letter = ChooseNews(Foundation, NewsOfExams(results));
    if (TermExam::IsFeat(results)) letter.Content += "；" + Sayings::SayFor("来信·都过了超难卷");
    return letter;
}

Letter LetterCommander::LetterFrom(const StudentMiddleExamResult& graduate) {
    // The comparison relies on the order of the School values: up to 县级重点中学 means the county town,
    // anything above it farther away.
    Letter letter = ChooseNews(Graduate, graduate.school == School::落榜           ? "毕业生在村里"
                                         : graduate.school <= School::县级重点中学 ? "毕业生在县城"
                                                                                   : "毕业生在远方");
    letter.Writer = graduate.studentName;
    return letter;
}

std::string LetterCommander::NewsOfGraduates(const std::vector<StudentMiddleExamResult>& graduates) {
    const int schools =
        std::accumulate(graduates.begin(), graduates.end(), 0, [](int sum, const auto& graduate) {
            return sum + static_cast<int>(graduate.school);
        });
    // A plain sum of School values, not an average, so the size of the class counts. 61 gives the
    // good news, 60 the middling, 40 the poor, as does an empty list.
    return schools > 60 ? "新游戏第一天好" : schools > 40 ? "新游戏第一天中等" : "新游戏第一天差";
}

std::string LetterCommander::NewsOfExams(const std::vector<ExamResult>& results) {
    const int ranks =
        std::accumulate(results.begin(), results.end(), 0, [](int sum, const ExamResult& result) {
            return sum + static_cast<int>(result.examRank);
        });
    // How many times the average rank goes into the best one.
    const float share = ranks == 0 ? 0 : 5 * static_cast<float>(results.size()) / static_cast<float>(ranks);
    // A smaller share is better. Four results with ranks adding up to 20 give 5 * 4 / 20 = 1,
    // good; a sum of 12 gives about 1.67, middling; a sum of 6 gives about 3.3, poor. A sum of 0,
    // as with no results, skips the division and counts as good.
    return share <= 1.5f ? "新学年第一天好" : share <= 2.5f ? "新学年第一天一般" : "新学年第一天差";
}
