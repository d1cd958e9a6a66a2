#pragma once

#include "village/meetings/StudentMeetEvent.h"
#include "village/SelectIcon.h"

#include <string>

namespace engine {
class Image;
}

// A child of the class is here: its face floats over the place until the teacher turns to it.
class MeetStudentBtn : public SelectIcon {
public:
    Ref<engine::Image> portrait;

    MeetStudentBtn() { floattingSpeed = 0.003f; }

    // Shows whom today has brought to this place, if anybody.
    void CheckTodayStat(const std::string& placeName);
    void SetMeetStudentBtn(const StudentMeetEventAndStudent& meeting);
    void ClickThis();

    DESCRIBE(MeetStudentBtn, SelectIcon, portrait, ClickThis)

private:
    StudentMeetEventAndStudent meetEventAndStudent;
};
