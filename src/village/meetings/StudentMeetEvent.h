#pragma once

#include "engine/Describe.h"
#include "pupils/StudentPictures.h"

#include <memory>
#include <string>
#include <vector>

class StudentInfoNew;

// One of the two things a teacher can do when meeting a pupil.
struct StudentMeetOption {
    std::string OptionName;
    // Something comes of it; otherwise it ends the meeting.
    bool EffectOption = false;
    std::string OptionContent;
    int ActionConsum = 0;
    int MoneyConsum = 0;
    std::string OptionEffect;
};

// What a pupil may be doing at a place after school. Its picture bears its name.
struct StudentMeetEvent {
    std::string MeetEventName;
    std::string MeetEventContent;
    std::string TargetPlaceName;
    std::vector<StudentMeetOption> studentMeetOptions;
    PupilPose pose = PupilPose::Stand;
    PupilFace face = PupilFace::AsToday;
    bool isBarefoot = false;
};

// A meeting as it is saved: a pupil's name and that of the event.
struct SavedMeeting {
    std::string studentName;
    std::string MeetEventName;

    DESCRIBE(SavedMeeting, void, studentName, MeetEventName)
};

// Who can be met where today.
struct StudentMeetEventAndStudent {
    std::shared_ptr<StudentInfoNew> studentInfo;
    std::string TargetPlace;
    std::shared_ptr<const StudentMeetEvent> meetEvent;
};
