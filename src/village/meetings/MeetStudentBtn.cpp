/*
 * Shows the portrait of a pupil who can be met at one place today and opens the meeting on a
 * click. CheckTodayStat picks the meeting and SetMeetStudentBtn keeps a copy, which ClickThis
 * needs.
 */
#include "village/meetings/MeetStudentBtn.h"

#include "engine/Image.h"
#include "pupils/StudentInfoNew.h"
#include "ui/UIPanelManager.h"
#include "village/meetings/StudentMeetings.h"

#include <algorithm>

COMPONENT(MeetStudentBtn)

void MeetStudentBtn::CheckTodayStat(const std::string& placeName) {
    const StudentMeetings& today = *StudentMeetings::Instance();
    // Hidden first, so that a place already visited, or one without a fitting meeting, shows
    // nothing.
    Object().SetActive(false);
    if (std::ranges::find(today.TodayMeetEventPlace, placeName) != today.TodayMeetEventPlace.end()) return;
    for (const StudentMeetEventAndStudent& meeting : today.TodayMeetEvent) {
        // Who lies ill at home, or waits in the infirmary, is not out here.
        const StudentMedicalRecord& health = meeting.studentInfo->GetMedicalRecourd();
        if (meeting.TargetPlace == placeName && !health.todayIsAbsence &&
            health.healthStat == StudentHealthStat::健康)
            SetMeetStudentBtn(meeting);
    }
}

void MeetStudentBtn::SetMeetStudentBtn(const StudentMeetEventAndStudent& meeting) {
    meetEventAndStudent = meeting;
    portrait->sprite = meeting.studentInfo->GetStudentPortrait();
    Object().SetActive(true);
}

void MeetStudentBtn::ClickThis() {
    UIPanelManager::Instantce->ShowStudentMeetPanel(meetEventAndStudent);
    // Marks the place as visited, so that a later CheckTodayStat leaves the button hidden.
    StudentMeetings::Instance()->Remember(meetEventAndStudent);
    Object().SetActive(false);
}
