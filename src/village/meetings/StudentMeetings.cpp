/*
 * Decides which pupils can be met where today, and keeps that choice for saving and loading.
 * LoadStudentMeetEvent has to run first, because both GenerateTodayMeetEvent and Load look events
 * up in MeetEventList. Meetings share the event objects of that list, while a save holds names
 * alone. Remember records a visited place for the day and reports the event to the pupils' saved
 * data, which later draws consult.
 */
#include "village/meetings/StudentMeetings.h"

#include "base/Expand.h"
#include "base/RandomTool.h"
#include "base/XmlElement.h"
#include "calendar/Today.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>

namespace {

constexpr float ChanceToBeMet = 0.4f;

StudentMeetOption ReadOption(const XmlElement& option) {
    // The order follows the fields of StudentMeetOption; the table's OptionConsum becomes
    // ActionConsum.
    return {option.Get("OptionName"),        option.Get<bool>("EffectOption"), option.Get("OptionContent"),
            option.Get<int>("OptionConsum"), option.Get<int>("MoneyConsum"),   option.Get("OptionEffect")};
}

} // namespace

void StudentMeetings::LoadStudentMeetEvent() {
    // Cleared before reading, so loading twice does not double the events, and a missing table
    // leaves none.
    MeetEventList.clear();
    const std::optional<XmlElement> table = XmlElement::LoadXml("StudentMeetEventSetting");
    if (!table) return;
    table->ForEach("StudentMeetEvent", [this](const XmlElement& row) {
        StudentMeetEvent event{
            row.Get("MeetEventName"), row.Get("MeetEventContent"), row.Get("TargetPlaceName"), {}};
        for (const XmlElement& option : row.All("StudentMeetOption"))
            event.studentMeetOptions.push_back(ReadOption(option));
        // Pose and Face are optional in a row; without them the defaults of StudentMeetEvent
        // stand.
        if (row.Has("Pose")) event.pose = row.Get<PupilPose>("Pose");
        if (row.Has("Face")) event.face = row.Get<PupilFace>("Face");
        event.isBarefoot = row.Has("Barefoot") && row.Get<bool>("Barefoot");
        MeetEventList.push_back(std::make_shared<const StudentMeetEvent>(std::move(event)));
    });
}

std::shared_ptr<const StudentMeetEvent>
StudentMeetings::GetStudentMeetEvent(const std::string& placeName) const {
    std::vector<std::shared_ptr<const StudentMeetEvent>> events;
    std::ranges::copy_if(MeetEventList, std::back_inserter(events),
                         [&](const auto& event) { return event->TargetPlaceName == placeName; });
    const ToldEvents& told = StudentAndCourseManager::Instance()->studentAndCourseData.toldEvents;
    return Expand::GetRandomOne(told.Fresh(events, &StudentMeetEvent::MeetEventName));
}

void StudentMeetings::Remember(const StudentMeetEventAndStudent& meeting) {
    // The meeting itself stays in TodayMeetEvent, so Save still writes it; the place in this list
    // is what keeps the button away.
    TodayMeetEventPlace.push_back(meeting.TargetPlace);
    StudentAndCourseManager::Instance()->studentAndCourseData.toldEvents.Tell(
        meeting.meetEvent->MeetEventName);
}

void StudentMeetings::Forget() {
    TodayMeetEvent.clear();
    TodayMeetEventPlace.clear();
}

void StudentMeetings::GenerateTodayMeetEvent() {
    Forget();
    std::vector<std::string> places(std::begin(PlaceNameArray), std::end(PlaceNameArray));
    if (Today::Instance()->Timer.CheckIsVacationDay()) std::erase(places, "操场");
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
        // The draw is made per pupil, so ten pupils give about four meetings as long as places
        // last. Those early in the list have the first pick.
        if (!RandomTool::CheckRandom(ChanceToBeMet)) continue;
        if (places.empty()) break;
        const std::string place = Expand::GetRandomOne(places);
        // A place is used up by the first pupil sent there, even if no event is found for it. So
        // nobody shares a place, and a day has at most six meetings, or five on a vacation day.
        std::erase(places, place);
        if (const auto event = GetStudentMeetEvent(place)) TodayMeetEvent.push_back({pupil, place, event});
    }
}

std::vector<SavedMeeting> StudentMeetings::Save() const {
    std::vector<SavedMeeting> meetings;
    for (const auto& meeting : TodayMeetEvent)
        meetings.push_back({meeting.studentInfo->StudentName, meeting.meetEvent->MeetEventName});
    return meetings;
}

void StudentMeetings::Load(const std::vector<SavedMeeting>& meetings) {
    TodayMeetEvent.clear();
    for (const SavedMeeting& saved : meetings) {
        const auto pupil = StudentAndCourseManager::Instance()->GetStudentByName(saved.studentName);
        // Events are matched by name, the first one winning, and the place comes from the event as
        // it is now, since the save does not hold it.
        const auto event = std::ranges::find_if(
            MeetEventList, [&](const auto& each) { return each->MeetEventName == saved.MeetEventName; });
        if (pupil && event != MeetEventList.end())
            TodayMeetEvent.push_back({pupil, (*event)->TargetPlaceName, *event});
    }
}
