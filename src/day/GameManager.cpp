#include "day/GameManager.h"

#include "base/SaverManager.h"
#include "day/DemoBeggin.h"
#include "day/GameSaverNew.h"
#include "village/StudentMeetings.h"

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
    today.IsFirstTimeToMedicalRoom = false;
    today.IsFirstTimeToFarm = true;
    repairInfoList = {{RepairType::操场, 1, 5}, {RepairType::教室, 1, 5}, {RepairType::菜地, 1, 3}};
    IsNightPending = false;
    IsGainGiftThisYear = true;
    StudentMeetings::Instance()->Forget();
    StudentMeetings::Instance()->LoadStudentMeetEvent();
}
