// What the pupils meet between the evening and the first lesson: the events of each morning, drawn from what
// the writers have written.

#include "calendar/Today.h"
#include "pupils/events/Condition.h"
#include "pupils/events/EvenLineGraph.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>
#include <iterator>

namespace {

using Events = std::vector<std::shared_ptr<StudentEvent>>;

bool IsExamDay() {
    return Today::Instance()->Timer.DaysUntilExam() == 0;
}

// Keeps the order of the pool, so the first of a rank is the first that was loaded.
Events OfRank(const Events& events, StudentEventRank rank) {
    Events found;
    std::ranges::copy_if(events, std::back_inserter(found),
                         [rank](const auto& each) { return each->studentEventRank == rank; });
    return found;
}

// On an exam day an event must be marked for it as well as meet the conditions of its main role.
Events Fitting(const StudentInfoNew& pupil, const Events& events) {
    Events fitting;
    std::ranges::copy_if(events, std::back_inserter(fitting), [&](const auto& each) {
        return (each->AlsoOnExamDay || !IsExamDay()) &&
               StudentCondition::CheckStudentConditions(pupil, each->MainRoleConditions);
    });
    return fitting;
}

// Those that nobody of the class has lived through. Once there are none left, the child's own may come back,
// but never another one's, and not before an exam.
Events StoriesLeftFor(const StudentInfoNew& pupil, const Events& events) {
    Events left, own;
    // Holds what earlier pupils were given this morning. Events must therefore be added one pupil
    // at a time, or two children could come in with the same one.
    const std::vector<SingleStudentEvent>& today = StudentAndCourseManager::Instance()->MorningStudentEvents;
    for (const auto& event : Fitting(pupil, events)) {
        // Somebody else comes in with it this morning.
        if (std::ranges::find(today, event, &SingleStudentEvent::studentEvent) != today.end()) continue;
        const auto lived = [&](const StudentInfoNew& each) {
            return std::ranges::find(each.MyStories, event->EventID) != each.MyStories.end();
        };
        const auto& classmates = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
        // If the pupil has lived through A, a classmate through B and nobody through C, the result
        // is C. Once C is gone it is A, or nothing on an exam day. B goes into neither list.
        if (lived(pupil)) {
            own.push_back(event);
        } else if (std::ranges::none_of(classmates, [&](const auto& each) { return lived(*each); })) {
            left.push_back(event);
        }
    }
    return left.empty() && !IsExamDay() ? own : left;
}

// A bad one comes before all others.
Events FirstDayEventsFor(const StudentInfoNew& pupil, const Events& events, const ToldEvents& told) {
    // Fitting comes first, so a bad event whose conditions fail cannot push the others aside. Of
    // several bad ones the first in the pool is returned alone, which leaves the later draw no
    // choice.
    const Events fitting = told.Fresh(Fitting(pupil, events), &StudentEvent::EventID);
    const Events bad = OfRank(fitting, StudentEventRank::Bad);
    return bad.empty() ? fitting : Events{bad.front()};
}

// Somebody has to say why a seat is empty: rather an old story than none.
Events IllnessEventsFor(const StudentInfoNew& pupil, const Events& events) {
    // On an exam day neither rank nor health matters, and there is no fallback, so the pupil may
    // end up without an event.
    if (IsExamDay()) return StoriesLeftFor(pupil, events);
    const StudentMedicalRecord& record = pupil.medicalRecord;
    // Outside exam days the pupil must have a CurrentIllness, since it is dereferenced even for
    // one who is absent.
    const IllnessLevel level = record.CurrentIllness->illnessLevel;
    // Absence goes before the level: a seriously ill child at home gets a Normal event, one at
    // school a VeryBad one.
    Events fitting = OfRank(events, record.todayIsAbsence       ? StudentEventRank::Normal
                                    : level == IllnessLevel::重 ? StudentEventRank::VeryBad
                                                                : StudentEventRank::Bad);
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    // The pupil's own absence is left out of the question. One other empty seat is enough to drop
    // the events that count the class.
    const bool areOthersHere = std::ranges::none_of(
        pupils, [&](const auto& each) { return each.get() != &pupil && each->medicalRecord.todayIsAbsence; });
    if (!areOthersHere) std::erase_if(fitting, [](const auto& each) { return each->CountsTheClass; });
    // The fallback has passed neither the conditions nor the check for lived stories, so it can
    // bring back any event of the rank that survived the step above.
    const Events left = StoriesLeftFor(pupil, fitting);
    return left.empty() ? fitting : left;
}

std::string Count(const Events& events, const std::string& kind) {
    return "一共有" + std::to_string(events.size()) + "个" + kind + "事件";
}

// Closes the old day and settles who is absent today. The two ranks are drawn into named variables
// because the order in which arguments are evaluated is not fixed, and the first draw belongs to
// lateness. Absence is corrected last, so nothing in the passing of the day can set it again.
void EndDayOf(StudentInfoNew& pupil) {
    const StudentEventRank late = pupil.GetNextDisciplinValueEventRank();
    const StudentEventRank homework = pupil.GetNextDisciplinValueEventRank();
    pupil.AddTodayEvent(late, homework);
    pupil.StudentDayPass();
    // Nobody stays at home who is well again, and nobody misses an exam.
    if (pupil.IsWell() || IsExamDay()) pupil.GetMedicalRecourd().todayIsAbsence = false;
}

} // namespace

// Each loader assigns its whole pool, so loading again replaces the events instead of doubling
// them.
void StudentAndCourseManager::LoadEvents() {
    loadInClassEventStoryLine();
    loadBeforeClassEventStoryLine();
    loadHomeWorkEvents();
    loadAllMorningLateEvent();
    loadBeforeClassSelectCourseEvents();
    loadIllnessEvent();
    loadGiveHomeWorkEvent();
    loadStudentFirstDayEvents();
}

void StudentAndCourseManager::loadInClassEventStoryLine() {
    InClassEventStoryLine = EvenLineGraph::LinesByLabel("_InClassEvent");
}
void StudentAndCourseManager::loadBeforeClassEventStoryLine() {
    BeforeClassEventStoryLine = EvenLineGraph::LinesByLabel("_BeforeClassEvent");
}
void StudentAndCourseManager::loadHomeWorkEvents() {
    HomeWorkEvents = EvenLineGraph::EventsByLabel("_HomeWorkEvent");
    engine::log::Warning(Count(HomeWorkEvents, "家庭作业"));
}
void StudentAndCourseManager::loadAllMorningLateEvent() {
    MorningLateEvents = EvenLineGraph::EventsByLabel("_MorningLateEvent");
    engine::log::Warning(Count(MorningLateEvents, "迟到"));
}
void StudentAndCourseManager::loadBeforeClassSelectCourseEvents() {
    BeforeClassSelectCourseEvent = EvenLineGraph::LinesByName("BeforeClassSelectCourseEvent");
}
void StudentAndCourseManager::loadIllnessEvent() {
    IllnessEvents = EvenLineGraph::EventsByName("IllnessEventEvents_MorningEvent");
}
void StudentAndCourseManager::loadGiveHomeWorkEvent() {
    GiveHomeWorkEvents = EvenLineGraph::EventsByName("GiveHomeWorkEvent");
}
void StudentAndCourseManager::loadStudentFirstDayEvents() {
    studentFirstDayEvents = EvenLineGraph::EventsByName("StudentFirstDayEvents");
}

std::shared_ptr<StudentEvent> StudentAndCourseManager::selectSelectCourseEvent() {
    const std::shared_ptr<StoryLine> line = studentAndCourseData.toldEvents.TellOneOf(
        ForWhoIsHere(BeforeClassSelectCourseEvent), &StoryLine::BegginEventID);
    // No line suits those who are here, so callers have to expect a null event.
    if (!line) return nullptr;
    // What the teacher can choose from changes over the years.
    line->InitStoryLine();
    return line->GetNextStudentMainEvent();
}

// Works on a copy of the list, so removing the absent leaves the class itself as it was.
std::vector<std::shared_ptr<StudentInfoNew>> StudentAndCourseManager::PupilsHere() const {
    std::vector<std::shared_ptr<StudentInfoNew>> here = GetCurretnGenerationStudent();
    std::erase_if(here, [](const auto& each) { return each->medicalRecord.todayIsAbsence; });
    return here;
}

std::shared_ptr<StudentInfoNew> StudentAndCourseManager::SomebodyIll() const {
    const auto& pupils = GetCurretnGenerationStudent();
    // A lower healthStat is worse, so the minimum is the child who is most ill: 生病 at -2 goes
    // before 不舒服 at -1, and the first in the list wins a tie. If even the lowest is well, nobody
    // is ill. The test for an empty class has to stand before the dereference.
    const auto ill = std::ranges::min_element(
        pupils, {}, [](const auto& each) { return each->GetMedicalRecourd().healthStat; });
    return ill == pupils.end() || (*ill)->IsWell() ? nullptr : *ill;
}

// Builds the morning anew: on the day new pupils arrive they get first-day events, on other days
// the old day is closed and the school day's events are drawn. Both ways end by writing the list
// to the saved data.
void StudentAndCourseManager::GenerateMorningStudentEvents() {
    // StoriesLeftFor takes this list for today's, so events left from yesterday would block their
    // own return.
    MorningStudentEvents.clear();
    // A copy: on a morning without lessons, nobody hears of them.
    ToldEvents told = studentAndCourseData.toldEvents;
    if (Today::Instance()->Timer.CheckIsNewStudentDay()) {
        for (const auto& pupil : GetCurretnGenerationStudent())
            AddMorningEvent(FirstDayEventsFor(*pupil, studentFirstDayEvents, told), pupil, told);
    } else {
        // Every pupil's day ends before the first event is drawn, because an illness event depends
        // on whether others are absent too.
        for (const auto& pupil : GetCurretnGenerationStudent()) EndDayOf(*pupil);
        AddEventsOfSchoolDay(told);
    }
    NoteMorningEvents();
}

// The front of the list is the event just finished. The saved list is rewritten with what is still
// to come, so a loaded game goes on from there; an empty list is left alone.
void StudentAndCourseManager::EndMorningEvent() {
    if (MorningStudentEvents.empty()) return;
    MorningStudentEvents.erase(MorningStudentEvents.begin());
    NoteMorningEvents();
}

// Rebuilds the saved list in the same order, with the event's ID and the pupil's name in place of
// pointers. LoadMorningStudentEventSaver looks both up again.
void StudentAndCourseManager::NoteMorningEvents() {
    studentAndCourseData.MorningStudentEvents.clear();
    for (const SingleStudentEvent& each : MorningStudentEvents)
        studentAndCourseData.MorningStudentEvents.push_back(
            {each.studentEvent->EventID, each.MainRole->StudentName});
}

// Fills the morning in rounds: illness first, then lateness, then homework. A child who is unwell
// but present can appear in all three, an absent one just in the first.
void StudentAndCourseManager::AddEventsOfSchoolDay(ToldEvents& told) {
    const std::vector<std::shared_ptr<StudentInfoNew>> present = PupilsHere();
    for (const auto& pupil : GetCurretnGenerationStudent()) {
        const StudentMedicalRecord& record = pupil->medicalRecord;
        if (record.todayIsAbsence || record.healthStat != StudentHealthStat::健康)
            AddMorningEvent(IllnessEventsFor(*pupil, IllnessEvents), pupil, told);
    }
    // Stands before the homework check below, so lateness is noted for the parents also when there
    // was no homework.
    for (const auto& pupil : present) NoteForParents(*pupil);
    for (const auto& pupil : present)
        AddMorningEvent(
            StoriesLeftFor(*pupil, OfRank(ForWhoIsHere(MorningLateEvents), pupil->TodayLateEvent)), pupil,
            told);
    if (TodayHomeworkNum() <= 0) return;
    for (const auto& pupil : present)
        AddMorningEvent(
            StoriesLeftFor(*pupil, OfRank(ForWhoIsHere(HomeWorkEvents), pupil->TodayHomeworkEvent)), pupil,
            told);
}

// The parents will ask.
void StudentAndCourseManager::NoteForParents(StudentInfoNew& pupil) const {
    // Nothing is noted on a vacation day. Otherwise lateness and homework are judged apart, so a
    // pupil can get both questions.
    if (Today::Instance()->Timer.CheckIsVacationDay()) return;
    const auto isBad = [](StudentEventRank rank) {
        return rank == StudentEventRank::Bad || rank == StudentEventRank::VeryBad;
    };
    if (isBad(pupil.TodayLateEvent)) pupil.GetVisitSetting().AddContent("问是否迟到过");
    if (TodayHomeworkNum() > 0 && isBad(pupil.TodayHomeworkEvent))
        pupil.GetVisitSetting().AddContent("问作业偷懒情况");
}

void StudentAndCourseManager::AddMorningEvent(const Events& events,
                                              const std::shared_ptr<StudentInfoNew>& pupil,
                                              ToldEvents& told) {
    // An empty choice adds nothing, so the pupil has no event from this round. The draw goes
    // through the caller's told, which all pupils of the morning share.
    if (const auto event = told.TellOneOf(events, &StudentEvent::EventID))
        MorningStudentEvents.push_back({event, pupil});
}

std::string StudentAndCourseManager::OccasionOf(const StudentEvent& event) const {
    const std::pair<const Events*, const char*> occasions[] = {{&studentFirstDayEvents, "第一天进教室"},
                                                               {&MorningLateEvents, "早上到校"},
                                                               {&HomeWorkEvents, "昨晚的作业"},
                                                               {&IllnessEvents, "身体怎么样"}};
    // Compares IDs rather than pointers, and the first pool that has the ID decides. An event from
    // elsewhere gets an empty text.
    for (const auto& [events, words] : occasions) {
        if (std::ranges::find(*events, event.EventID, &StudentEvent::EventID) != events->end()) return words;
    }
    return "";
}

std::string StudentAndCourseManager::NameOfAStory(const StudentInfoNew& pupil, bool isOwn) const {
    std::vector<std::string> names;
    for (const Events* events : {&studentFirstDayEvents, &MorningLateEvents, &HomeWorkEvents}) {
        for (const auto& event : *events) {
            const bool hasLived = std::ranges::find(pupil.MyStories, event->EventID) != pupil.MyStories.end();
            // With isOwn set, the stories the pupil has lived through remain, otherwise those it
            // has not. Illness events are in neither choice, as their pool is not searched.
            if (hasLived != isOwn) continue;
            names.push_back(TitleOf(*event));
        }
    }
    return Expand::GetRandomOne(names);
}

// Only an event that begins a line has a title, namely the name of that line; others give an empty
// string. A name without the opening bracket gets both: 早晨 becomes 《早晨》, while 《早晨》 stays as it
// is.
std::string StudentAndCourseManager::TitleOf(const StudentEvent& event) {
    for (const auto& line : event.story->StoryLines()) {
        const std::string& name = line->StoryLineName;
        if (line->BegginEventID == event.EventID) return name.starts_with("《") ? name : "《" + name + "》";
    }
    return "";
}

std::vector<std::shared_ptr<StudentEvent>>
StudentAndCourseManager::SelectInClassEvent(int num, std::vector<std::string>& shown) {
    std::vector<std::shared_ptr<StoryLine>> left = ForWhoIsHere(InClassEventStoryLine);
    // The caller keeps shown between calls: lines in it are passed over here, and each line drawn
    // below is added to it.
    std::erase_if(left, [&shown](const auto& line) {
        return std::ranges::find(shown, line->BegginEventID) != shown.end();
    });
    std::vector<std::shared_ptr<StoryLine>> fitting;
    std::ranges::copy_if(left, std::back_inserter(fitting),
                         [](const auto& line) { return Condition::CheckConditions(line->conditions); });

    // A reference, unlike the copy in GenerateMorningStudentEvents, so what is drawn here stays in
    // the saved data.
    ToldEvents& told = studentAndCourseData.toldEvents;
    std::vector<std::shared_ptr<StudentEvent>> events;
    for (; num > 0 && !left.empty(); --num) {
        if (fitting.empty()) engine::log::Warning("没有符合条件的教学事件");
        // Lines that meet their conditions go first. When none is left, the draw falls back on
        // lines whose conditions were not asked for, rather than leave the lesson short.
        const std::shared_ptr<StoryLine> line =
            told.TellOneOf(fitting.empty() ? left : fitting, &StoryLine::BegginEventID);
        std::erase(fitting, line);
        shown.push_back(line->BegginEventID);
        // The line is set up before its event is asked for, as in selectSelectCourseEvent.
        line->InitStoryLine();
        events.push_back(line->GetNextStudentMainEvent());
    }
    return events;
}

std::string StudentAndCourseManager::CountEvents() const {
    return Count(HomeWorkEvents, "家庭作业") + "\n" + Count(MorningLateEvents, "迟到");
}

// Turns saved names and IDs back into pointers, in the saved order. The pools and the pupils must
// be loaded before, since an entry whose pupil or event is not found is dropped without a word.
// The saved data itself is not rewritten here.
void StudentAndCourseManager::LoadMorningStudentEventSaver(
    const std::vector<SingleStudentEventSaver>& events) {
    MorningStudentEvents.clear();
    for (const SingleStudentEventSaver& saved : events) {
        const std::shared_ptr<StudentInfoNew> pupil = GetStudentByName(saved.MainRoleName);
        if (!pupil) continue;
        for (const Events* pool :
             {&IllnessEvents, &MorningLateEvents, &HomeWorkEvents, &studentFirstDayEvents}) {
            for (const auto& event : *pool) {
                if (event->EventID == saved.studentEventID) MorningStudentEvents.push_back({event, pupil});
            }
        }
    }
}
