/*
 * Shows where the class stands in the school year. In each step outClassInfo reads calendar,
 * teacher and Standing afresh and shows one of two groups: the way to the pass line, or a line of
 * outlook. ClassStandingNote explains the same when tapped, and goes by its lamp to know whether
 * there is a pass line.
 */
#include "day/outClassInfo.h"

#include "calendar/GlobalString.h"
#include "calendar/Today.h"
#include "day/missions/MissionCompletePanel.h"
#include "goods/InventoryManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "teacher/FameForVisits.h"
#include "teacher/Player.h"
#include "teacher/RepairInfo.h"
#include "ui/DisplayBar.h"
#include "ui/text/PellText.h"
#include "village/Obstacles.h"

#include <algorithm>

COMPONENT(outClassInfo)
COMPONENT(ClassStandingNote)

namespace {

// On exam day itself the days left are 0 both before and after the papers. The free time that
// follows tells the two apart.
bool IsExamOver() {
    const Today& today = *Today::Instance();
    return today.Timer.CheckIsVacationDay() ||
           (today.Timer.DaysUntilExam() == 0 && today.CurrentGameStat == SaverPoint::FreeAcion);
}

std::string WhatIsToCome(const TimeSystem& calendar) {
    // Asked first, so during the holidays the days until school are counted, not those until the
    // next exam.
    if (calendar.CheckIsVacationDay())
        return "距离开学还有" + std::to_string(calendar.DaysUntilSchool()) + "天";
    const int days = calendar.DaysUntilExam();
    if (days == 0) return IsExamOver() ? "考完了" : "今天考试";
    return (calendar.IsLastYear() ? "距离中考还有" : "距离期考还有") + std::to_string(days) + "天";
}

// Only what can be done today
std::string WhatTheHolidaysAreFor() {
    const Player& teacher = *Player::Instance();
    const auto isInReach = [&](const RepairInfo& part) {
        // Money that just covers the price is enough.
        return !part.IsFinished() && part.Price() <= teacher.Money;
    };
    const bool hasBait = !InventoryManager::Instance()->GetOneTypeInventory(ConsumableType::鱼饵).empty();
    // The entries in the middle end with "、", so each way out has to add a last one. Bait and a
    // repair within reach give "正好钓鱼、修学校"; with nothing to do and no money it is "正好歇一歇".
    std::string words = "正好";
    if (teacher.Fame > FameForVisits && Today::Instance()->CheckGlobalTime(GlobalString::家访过了, 1))
        words += "家访、";
    // An empty answer means that nothing stands in the way.
    if (ObstacleTo("上山").empty()) words += "上山、";
    if (hasBait) words += "钓鱼、";
    if (std::ranges::any_of(SchoolRepairs::Instance()->repairInfoList, isInReach)) return words + "修学校";
    const auto waitsForHerbs = [](const auto& pupil) { return pupil->GetMedicalRecourd().NeedsTreatment(); };
    if (std::ranges::any_of(StudentAndCourseManager::Instance()->GetCurretnGenerationStudent(),
                            waitsForHerbs))
        return words + "去医务室";
    return words + (teacher.Money > 0 ? "去集市转转" : "歇一歇");
}

} // namespace

// The night turns the calendar while this stands on the screen.
void outClassInfo::EachStep() {
    const TimeSystem& calendar = Today::Instance()->Timer;
    Title->SetText("第" + std::to_string(calendar.Year) + "学年");
    testDay->SetText(WhatIsToCome(calendar));
    // After the exam there is nothing to reach, and after the holidays the line is another one.
    const bool hasPassLine = calendar.Year >= 1 && !calendar.IsLastYear() && !IsExamOver();
    bultNeedGo->SetActive(hasPassLine);
    // The parent is switched, so all that surrounds the text goes with it. One of the two groups
    // is shown, never both.
    Outlook->Object().Parent()->SetActive(!hasPassLine);
    Outlook->SetText(IsExamOver() ? WhatTheHolidaysAreFor() : "点一点，看全班能上哪所学校");
    // The way is worked out only when there is a line to reach.
    if (hasPassLine) ShowWay(Standing::ToTheExam());
    actionPointText->SetText(std::to_string(Player::Instance()->ActionPoint));
}

bool ClassStandingNote::showDiscript() {
    // False keeps the note shut while news about an idea is on the screen.
    if (GetWorld().Find<MissionCompletePanel>()) return false;
    const bool hasPassLine = Lamp->IsActive();
    std::string meaning;
    if (hasPassLine) {
        const Standing::WayToTheExam exam = Standing::ToTheExam();
        // The next mark is named only while something is missing to reach it.
        meaning = "[BulbImg]全班平均，算上智商。" + (exam.missing > 0 ? "下一步是" + exam.mark : "");
    }
    Meaning->SetTextWithImg(meaning);
    Now->SetText(hasPassLine ? Standing::MarksToday() : "");
    Schools->SetText(Standing::BeforeTheSchools() + Standing::WhoIsNearest());
    return true;
}

void outClassInfo::ShowWay(const Standing::WayToTheExam& now) {
    bultNeed->SetText(std::to_string(now.knowledge) + "/" + std::to_string(now.line) + "，" + now.Words());
    const std::vector<int> lines = Standing::LinesOfTheYear();
    // A class beyond the last mark fills the bar and no more. LinesOfTheYear must hold at least
    // one line, as its last one is the full length.
    way->MoveBar(std::min(now.knowledge, lines.back()), lines.back());
    // Width of one point of knowledge. A bar 300 wide with a last line of 100 gives 3, so the
    // notch for 60 sits at 180.
    const float unit = way->Object().Size().x / static_cast<float>(lines.back());
    // Stops at the shorter list, so surplus notches stay where they are and surplus lines get
    // none.
    for (std::size_t i = 0; i < std::min(Notches.size(), lines.size()); ++i)
        Notches[i]->SetAnchoredPosition({unit * static_cast<float>(lines[i]), 0});
}
