// What the pupils meet between the evening and the first lesson: the events of each morning, drawn from what
// the writers have written.

#include "framework/Expand.h"
#include "gameflow/GameManager.h"
#include "story/EvenLineGraph.h"
#include "students/StudentAndCourseManager.h"
#include "students/StudentInfoNew.h"

#include <algorithm>
#include <iterator>

namespace {

using Events = std::vector<std::shared_ptr<StudentEvent>>;

// Keeps the order of the list, on which callers that take the front rely. The result may be empty.
Events OfRank(const Events& events, StudentEventRank rank) {
    Events found;
    std::ranges::copy_if(events, std::back_inserter(found),
                         [rank](const auto& each) { return each->studentEventRank == rank; });
    return found;
}

std::shared_ptr<StudentEvent> OneOfRank(const Events& events, StudentEventRank rank) {
    return Expand::GetRandomOne(OfRank(events, rank));
}

// A bad one comes before all others.
std::shared_ptr<StudentEvent> FirstDayEventFor(const StudentInfoNew& pupil, const Events& events) {
    // Only events whose MainRoleConditions this pupil meets take part. If two bad ones and three
    // others fit, the first bad one in list order is taken and nothing is drawn; if no bad one
    // fits, chance decides among all that do.
    Events fitting;
    std::ranges::copy_if(events, std::back_inserter(fitting), [&](const auto& each) {
        return StudentCondition::CheckStudentConditions(pupil, each->MainRoleConditions);
    });
    const Events bad = OfRank(fitting, StudentEventRank::Bad);
    return bad.empty() ? Expand::GetRandomOne(fitting) : bad.front();
}

// CurrentIllness is read before anything else, so it must be set for every pupil handed in, absent
// ones included.
std::shared_ptr<StudentEvent> IllnessEventFor(const StudentMedicalRecord& record, const Events& events) {
    const IllnessLevel level = record.CurrentIllness->illnessLevel;
    // Absence outranks severity: a pupil who is away gets a Normal event even when the illness is
    // 重. One who is present gets VeryBad for 重 and Bad for any other level. The first event of
    // that rank is taken, without chance.
    const Events fitting = OfRank(events, record.todayIsAbsence       ? StudentEventRank::Normal
                                          : level == IllnessLevel::重 ? StudentEventRank::VeryBad
                                                                      : StudentEventRank::Bad);
    return fitting.empty() ? nullptr : fitting.front();
}

} // namespace

// Fills the pools from which mornings are drawn and from which a saved morning is restored, so
// they must be loaded before either is done.
void StudentAndCourseManager::LoadEvents() {
    InClassEventStoryLine = EvenLineGraph::LinesByLabel("_InClassEvent");
    HomeWorkEvents = EvenLineGraph::EventsByLabel("_HomeWorkEvent");
    MorningLateEvents = EvenLineGraph::EventsByLabel("_MorningLateEvent");
    const auto lines = EvenLineGraph::LinesByName("BeforeClassSelectCourseEvent");
    BeforeClassSelectCourseEvent = lines.empty() ? nullptr : lines.front();
    IllnessEvents = EvenLineGraph::EventsByName("IllnessEventEvents_MorningEvent");
    GiveHomeWorkEvents = EvenLineGraph::EventsByName("GiveHomeWorkEvent");
    studentFirstDayEvents = EvenLineGraph::EventsByName("StudentFirstDayEvents");
}

// Builds the morning's list anew. On a new class's first day there are only first day events. On
// other days the whole class first gets its ranks and its DayPass, and then three rounds follow:
// illness, lateness, homework. The list is therefore ordered by kind and not by pupil.
void StudentAndCourseManager::GenerateMorningStudentEvents() {
    MorningStudentEvents.clear();
    const auto& pupils = GetCurretnGenerationStudent();
    const auto add = [](std::vector<SingleStudentEvent>& list, std::shared_ptr<StudentEvent> event,
                        const std::shared_ptr<StudentInfoNew>& pupil) {
        // A pupil for whom no event was found is left out here, so later code can rely on
        // studentEvent being set.
        if (event) list.push_back({std::move(event), pupil, nullptr});
    };
    if (GameManager::Instance()->Timer.CheckIsNewStudentDay()) {
        for (const auto& pupil : pupils)
            add(MorningStudentEvents, FirstDayEventFor(*pupil, studentFirstDayEvents), pupil);
    } else {
        for (const auto& pupil : pupils) {
            // Asked once for lateness and once for homework, so the two ranks can differ.
            const StudentEventRank late = pupil->GetNextDisciplinValueEventRank();
            const StudentEventRank homework = pupil->GetNextDisciplinValueEventRank();
            pupil->AddTodayEvent(late, homework);
            pupil->DayPass();
        }
        // The rounds below start only after every pupil's DayPass, so they all read the state of
        // the new day.
        const auto isThere = [](const auto& pupil) { return !pupil->medicalRecord.todayIsAbsence; };
        for (const auto& pupil : pupils) {
            const StudentMedicalRecord& record = pupil->medicalRecord;
            // Either is enough: an absent pupil gets an event here even if 健康. One who is ill but
            // present also takes part in both rounds below and can have up to three events, while
            // an absent one has at most this one.
            if (record.todayIsAbsence || record.healthStat != StudentHealthStat::健康)
                add(MorningStudentEvents, IllnessEventFor(record, IllnessEvents), pupil);
        }
        for (const auto& pupil : pupils) {
            if (isThere(pupil))
                add(MorningStudentEvents, OneOfRank(MorningLateEvents, pupil->TodayLateEvent), pupil);
        }
        for (const auto& pupil : pupils) {
            if (isThere(pupil))
                add(MorningStudentEvents, OneOfRank(HomeWorkEvents, pupil->TodayHomeworkEvent), pupil);
        }
    }
    // The saved copy holds only the event's ID and the pupil's name, in the same order.
    // LoadMorningStudentEventSaver turns the pairs back into events and pupils.
    studentAndCourseData.MorningStudentEvents.clear();
    for (const SingleStudentEvent& each : MorningStudentEvents)
        studentAndCourseData.MorningStudentEvents.push_back(
            {each.studentEvent->EventID, each.MainRole->StudentName});
}

void StudentAndCourseManager::LoadMorningStudentEventSaver(
    const std::vector<SingleStudentEventSaver>& events) {
    MorningStudentEvents.clear();
    for (const SingleStudentEventSaver& saved : events) {
        const std::shared_ptr<StudentInfoNew> pupil = GetStudentByName(saved.MainRoleName);
        // A name that is no longer found costs only its own entry; the others are still restored.
        if (!pupil) continue;
        // A saved pair does not tell which round it came from, so all four pools are searched.
        // Every match is added, which is why an ID must be unique across them.
        for (const Events* pool :
             {&IllnessEvents, &MorningLateEvents, &HomeWorkEvents, &studentFirstDayEvents}) {
            for (const auto& event : *pool) {
                if (event->EventID == saved.studentEventID)
                    MorningStudentEvents.push_back({event, pupil, {}});
            }
        }
    }
}
