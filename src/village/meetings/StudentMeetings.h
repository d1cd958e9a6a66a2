#pragma once

#include "engine/World.h"
#include "village/meetings/StudentMeetEvent.h"

#include <memory>
#include <string>
#include <vector>

// Pupils whom the teacher may meet in the village after school.
class StudentMeetings : public engine::Service {
public:
    explicit StudentMeetings(engine::World&) {}

    static StudentMeetings* Instance() { return &engine::World::Current().Get<StudentMeetings>(); }

    // Where pupils spend their free time, and what they may be doing there.
    static constexpr const char* PlaceNameArray[] = {"操场", "集市", "山脚", "湖边", "田野", "印刷厂"};
    std::vector<std::shared_ptr<const StudentMeetEvent>> MeetEventList;
    // Who can be met today, and where somebody has been met already.
    std::vector<StudentMeetEventAndStudent> TodayMeetEvent;
    std::vector<std::string> TodayMeetEventPlace;

    void LoadStudentMeetEvent();
    // Nothing when nobody ever comes there.
    std::shared_ptr<const StudentMeetEvent> GetStudentMeetEvent(const std::string& placeName) const;
    void GenerateTodayMeetEvent();
    // It has happened: nobody else is met there today, and the same comes again only after all the others.
    void Remember(const StudentMeetEventAndStudent& meeting);
    void Forget();
    std::vector<SavedMeeting> Save() const;
    // The pupils must be there already. Who or what is gone by now is left out.
    void Load(const std::vector<SavedMeeting>& meetings);
};
