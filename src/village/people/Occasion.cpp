/*
 * Answers whether a named occasion holds today, by looking the name up in one table of small tests
 * that ask the calendar or the player anew each time.
 */
#include "village/people/Occasion.h"

#include "calendar/Today.h"
#include "teacher/Player.h"

#include <map>

namespace {

constexpr int WellKnown = 200, Famous = 600;

const TimeSystem& Calendar() {
    return Today::Instance()->Timer;
}
bool IsSchoolDayBeforeExam() {
    const int left = Calendar().DaysUntilExam();
    return left == 1 || left == 2;
}

// The tests are stored uncalled, so building the table at program start doesn't touch the
// singletons.
const std::map<std::string_view, bool (*)()> Occasions{
    {"开学", [] { return Calendar().Day == 1; }},
    {"考前", IsSchoolDayBeforeExam},
    {"考试", [] { return Calendar().DaysUntilExam() == 0; }},
    {"假期", [] { return Calendar().CheckIsVacationDay(); }},
    {"毕业班", [] { return Calendar().IsLastYear(); }},
    {"送走过学生", [] { return Calendar().AbsuluteYear > Calendar().Year; }},
    {"有名", [] { return Player::Instance()->Fame >= WellKnown; }},
    {"很有名", [] { return Player::Instance()->Fame >= Famous; }},
    {"有车", [] { return Player::Instance()->HasBicycle(); }},
};

} // namespace

bool Occasion::Exists(std::string_view name) {
    return Occasions.contains(name);
}

bool Occasion::IsToday(std::string_view name) {
    const auto found = Occasions.find(name);
    // An unknown name simply isn't today; the test runs only once the name has been found.
    return found != Occasions.end() && found->second();
}
