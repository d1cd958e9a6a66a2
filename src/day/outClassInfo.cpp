#include "day/outClassInfo.h"

#include "calendar/Today.h"
#include "exams/TermExam.h"
#include "teacher/Player.h"
#include "ui/text/PellText.h"

COMPONENT(outClassInfo)

namespace {

std::string WhatIsToCome(const TimeSystem& calendar) {
    if (calendar.CheckIsVacationDay()) return "距离开学还有" + std::to_string(9 - calendar.Day) + "天";
    return (calendar.Year == 3 ? "距离中考还有" : "距离期考还有") +
           std::to_string(calendar.GetASemesterDay() - calendar.Day) + "天";
}

} // namespace

// The night turns the calendar while this stands on the screen.
void outClassInfo::EachStep() {
    const TimeSystem& calendar = Today::Instance()->Timer;
    Title->SetText("第" + std::to_string(calendar.Year) + "学年");
    testDay->SetText(WhatIsToCome(calendar));
    const bool hasPassLine = calendar.Year >= 1 && calendar.Year <= 2;
    bultNeedGo->SetActive(hasPassLine);
    if (hasPassLine) bultNeed->SetText(std::to_string(TermExam(calendar.Year, TermExam::Easy).PassLine()));
    actionPointText->SetText(std::to_string(Player::Instance()->ActionPoint));
}
