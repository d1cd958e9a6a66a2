#include "day/outClassInfo.h"

#include "calendar/Today.h"
#include "exams/Standing.h"
#include "exams/TermExam.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "teacher/Player.h"
#include "ui/DisplayBar.h"
#include "ui/text/PellText.h"
#include "visits/FameForVisits.h"

#include <algorithm>

COMPONENT(outClassInfo)
COMPONENT(ClassStandingNote)

namespace {

std::string WhatIsToCome(const TimeSystem& calendar) {
    if (calendar.CheckIsVacationDay())
        return "距离开学还有" + std::to_string(calendar.DaysUntilSchool()) + "天";
    const int days = calendar.DaysUntilExam();
    if (days == 0) return Today::Instance()->CurrentGameStat == SaverPoint::FreeAcion ? "考完了" : "今天考试";
    return (calendar.Year == 3 ? "距离中考还有" : "距离期考还有") + std::to_string(days) + "天";
}

// What a pupil knows on average.
int KnowledgeOfTheClass() {
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    float sum = 0;
    for (const auto& pupil : pupils) sum += pupil->Get考试知识();
    return pupils.empty() ? 0 : static_cast<int>(sum / static_cast<float>(pupils.size()));
}

} // namespace

// The night turns the calendar while this stands on the screen.
void outClassInfo::EachStep() {
    const TimeSystem& calendar = Today::Instance()->Timer;
    Title->SetText("第" + std::to_string(calendar.Year) + "学年");
    testDay->SetText(WhatIsToCome(calendar));
    // In the holidays there is nothing to reach, and after them the line is another one.
    const bool hasPassLine = calendar.Year >= 1 && calendar.Year <= 2 && !calendar.CheckIsVacationDay();
    bultNeedGo->SetActive(hasPassLine);
    Outlook->Object().Parent()->SetActive(!hasPassLine);
    const bool isWelcome = Player::Instance()->Fame > FameForVisits;
    Outlook->SetText(!calendar.CheckIsVacationDay() ? "点一点，看全班能上哪所学校"
                     : isWelcome                    ? "正好去家访、上山、修学校"
                                                    : "正好上山、钓鱼、修学校");
    if (hasPassLine) ShowWay(KnowledgeOfTheClass(), TermExam(calendar.Year, TermExam::Easy).PassLine());
    actionPointText->SetText(std::to_string(Player::Instance()->ActionPoint));
}

bool ClassStandingNote::showDiscript() {
    const bool hasPassLine = Lamp->IsActive();
    Meaning->SetTextWithImg(hasPassLine ? "[BulbImg]是全班平均的考试知识，斜线后面是期考简单卷的及格线。"
                                        : "");
    Now->SetText(Standing::OfTheClass());
    return true;
}

void outClassInfo::ShowWay(int knowledge, int passLine) {
    bultNeed->SetText(std::to_string(knowledge) + "/" + std::to_string(passLine));
    way->MoveBar(std::min(knowledge, passLine), passLine);
}
