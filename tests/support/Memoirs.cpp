#include "support/Memoirs.h"

#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "exams/Ending.h"
#include "exams/SchoolRecords.h"
#include "exams/TermExam.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "teacher/AchivementManager.h"
#include "teacher/Earnings.h"
#include "teacher/Player.h"
#include "teacher/RepairInfo.h"
#include "village/people/CharacterManager.h"

#include <algorithm>

namespace support {

Memoirs::Farewell Memoirs::Farewell::Now() {
    const Player& player = *Player::Instance();
    Farewell now{player.Fame, player.Money};
    for (const PlayerProperty& skill : player.playerProperties) now.skills += skill.CurrentLevel;
    int friends = 0;
    for (const auto& villager : CharacterManager::Instance()->CharacterList) {
        if (!villager->CharacterFetters) continue;
        now.bonds += static_cast<float>(villager->Relationship);
        ++friends;
    }
    now.bonds /= static_cast<float>(std::max(1, friends));
    return now;
}

void Memoirs::NoteExam() {
    for (const ExamResult& result : SchoolRecords::Instance()->examResults) ranks.push_back(result.examRank);
}

void Memoirs::NotePapers() {
    std::vector<int>& papers = ready.emplace_back();
    for (const int difficulty : {TermExam::Easy, TermExam::Normal, TermExam::Hard}) {
        const int line = TermExam(Today::Instance()->Timer.Year, difficulty).PassLine();
        papers.push_back(static_cast<int>(std::ranges::count_if(
            StudentAndCourseManager::Instance()->GetCurretnGenerationStudent(),
            [line](const auto& pupil) { return pupil->Get考试知识() > static_cast<float>(line); })));
    }
}

void Memoirs::NoteCourses() {
    courses.push_back(StudentAndCourseManager::Instance()->GetCourseCount() - 1);
    visits += static_cast<int>(
        std::ranges::count_if(CardGameManager::Instance()->OneGameDataPool, [](const std::string& mark) {
            return mark.find("HomeVisitIn") != std::string::npos;
        }));
}

void Memoirs::Close() {
    graduates = SchoolRecords::Instance()->studentMiddleExamResultList;
    fame = Player::Instance()->Fame;
    money = Player::Instance()->Money;
    const Earnings& earnings = *Earnings::Instance();
    earned = earnings.FourYearMoney;
    score = FinalScore(graduates, earnings.FourYearFame, earnings.FourYearMoney).total;
    for (const RepairInfo& part : SchoolRepairs::Instance()->repairInfoList) repairs += part.CurrentLevel - 1;
    for (const AchivementRecord& record : AchivementManager::Instance()->AchivementRecordList)
        if (record.AchivementAchived) achivementNames.push_back(record.AchivemtnName);
    for (const ::Ending& each : ::Ending::All())
        if (each.Reached(graduates, earnings.FourYearFame, earnings.FourYearMoney) >= each.Need)
            endings.push_back(each.Name);
}

} // namespace support
