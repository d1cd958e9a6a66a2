// Events of a morning picked by hand, for whoever writes a morning of another kind.

#include "base/Expand.h"
#include "pupils/events/StudentEvent.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>
#include <iterator>

namespace {

using Events = std::vector<std::shared_ptr<StudentEvent>>;

// The order of the list decides between several of the same rank. Null when there is none.
std::shared_ptr<StudentEvent> FirstOfRank(const Events& events, StudentEventRank rank) {
    const auto found = std::ranges::find(events, rank, &StudentEvent::studentEventRank);
    return found == events.end() ? nullptr : *found;
}

// Takes the list by value because it erases from it; the manager's own list must stay whole. If no
// event has the rank, GetRandomOne is handed an empty list.
std::shared_ptr<StudentEvent> AnyOfRank(Events events, StudentEventRank rank) {
    std::erase_if(events, [rank](const auto& each) { return each->studentEventRank != rank; });
    return Expand::GetRandomOne(events);
}

} // namespace

// Only events whose conditions for the main role fit this pupil are considered.
std::shared_ptr<StudentEvent>
StudentAndCourseManager::selectFirstDayEvent(const StudentInfoNew& pupil) const {
    Events fitting;
    std::ranges::copy_if(studentFirstDayEvents, std::back_inserter(fitting), [&](const auto& each) {
        return StudentCondition::CheckStudentConditions(pupil, each->MainRoleConditions);
    });
    // A fitting Bad event goes before all others, and the first one in the list at that. Chance
    // decides only when no Bad one fits.
    const auto bad = FirstOfRank(fitting, StudentEventRank::Bad);
    return bad ? bad : Expand::GetRandomOne(fitting);
}

std::shared_ptr<StudentEvent> StudentAndCourseManager::selectLateEvent(StudentEventRank rank) const {
    return AnyOfRank(MorningLateEvents, rank);
}

std::shared_ptr<StudentEvent> StudentAndCourseManager::selectHomeworkEvent(StudentEventRank rank) const {
    return AnyOfRank(HomeWorkEvents, rank);
}

// Kind 1 asks for Bad, 2 for VeryBad, 3 for Normal. The result is never null: a blank event stands
// in when nothing is found.
std::shared_ptr<StudentEvent> StudentAndCourseManager::selectIllnessEvent(int kind) const {
    const StudentEventRank rank = kind == 1   ? StudentEventRank::Bad
                                  : kind == 2 ? StudentEventRank::VeryBad
                                              : StudentEventRank::Normal;
    // The range has to be checked here, because the choice above gives Normal for every other
    // number too; without it kind 7 would be treated like 3.
    const auto event = kind >= 1 && kind <= 3 ? FirstOfRank(IllnessEvents, rank) : nullptr;
    return event ? event : std::make_shared<StudentEvent>();
}
