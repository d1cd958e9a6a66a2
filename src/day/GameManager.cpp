/*
 * Puts the day, the school and the field back to the start of a new game. Init first names the
 * record type to be read, then runs the same reset.
 */
#include "day/GameManager.h"

#include "base/SaverManager.h"
#include "day/DemoBeggin.h"
#include "day/GameSaverNew.h"
#include "village/field/FarmManager.h"
#include "village/meetings/StudentMeetings.h"

COMPONENT(GameManager)

void GameManager::Init() {
    SaverManager::Instance()->WillRead<GameSaverNew>(SaverKey);
    NewGameInit();
}

void GameManager::NewGameInit() {
    Today& today = *Today::Instance();
    today.CurrentGameStat = SaverPoint::Morning;
    today.Timer = {};
    today.globalMemery = {};
    today.gameConst = {};
    today.IsFirstTimeToCanteen = true;
    // False stands for a room not yet visited, the other way round from its two neighbours.
    today.IsFirstTimeToMedicalRoom = false;
    today.IsFirstTimeToFarm = true;
    SchoolRepairs::Instance()->InitRepairInfo();
    FarmManager::Instance()->Forget();
    isActionPointAdsAppear = isFastGrowAdsAppear = IsGainFishByAdsToday = true;
    GameSettingsList.clear();
    IsNightPending = false;
    IsGainGiftThisYear = true;
    StudentMeetings::Instance()->Forget();
    StudentMeetings::Instance()->LoadStudentMeetEvent();
}
