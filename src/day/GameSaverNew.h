#pragma once

#include "calendar/GameConst.h"
#include "calendar/GlobalMemery.h"
#include "calendar/GlobalString.h"
#include "calendar/LastEvening.h"
#include "calendar/SaverPoint.h"
#include "calendar/TimeSystem.h"
#include "day/GameSettings.h"
#include "goods/Inventory.h"
#include "teacher/Achivement.h"
#include "teacher/BuffValue.h"
#include "teacher/PlayerProperty.h"
#include "teacher/RepairInfo.h"
#include "village/field/FarmVegetable.h"
#include "village/field/FieldWork.h"
#include "village/letters/LetterCommander.h"
#include "village/meetings/StudentMeetEvent.h"
#include "village/people/Character.h"
#include "village/people/CharacterDelegate.h"
#include "village/people/Node.h"

#include <memory>
#include <string>
#include <vector>

// The saved game: its own state, and that of the managers that save nothing themselves.
struct GameSaverNew {
    SaverPoint saverPoint{};
    TimeSystem timeSystem;
    std::vector<RepairInfo> repairInfoList;
    bool IsFirstTimeToCanteen = false;
    bool IsFirstTimeToFarm = false;
    bool isFirstTimeToMedicalRoom = false;
    std::vector<::GameSettings> GameSettings;
    // Nobody is met twice a day, so nobody is left from the day before.
    std::vector<SavedMeeting> studentMeetEventAndStudents;
    GameConst gameConst;
    GlobalMemerySaver globalMemerySaver;
    std::string PlayerName;
    int ActionPoint = 0;
    int Money = 0;
    int Fame = 0;
    BuffValue buffValue;
    std::vector<PlayerProperty> playerPropertyList;
    std::vector<std::shared_ptr<Inventory>> MyINventoryList;
    LetterCommander letterCommander;
    // The next one to read comes first.
    std::vector<Letter> TodayLetterList;
    std::vector<Node> TodayNoteList;
    std::vector<std::string> NpcThatHadMeet;
    std::vector<std::shared_ptr<FarmVegetable>> farmVegetableList;
    // Begun and not yet paid
    FieldWork fieldWork;
    std::vector<CharacterDelegate> TodayDelegateList;
    std::vector<std::shared_ptr<Character>> characterList;
    // What dishes and talks gave for today's climb
    int TodayExtraAction = 0;
    std::vector<AchivementRecord> AchivementRecordList;
    // What is still to come, however often the game is closed meanwhile.
    bool IsNightPending = false;
    bool IsGainGiftThisYear = false;
    int ExamToTell = 0;
    LastEvening EveningToFinish = LastEvening::NotYet;
    bool IsClassToMeet = false;
    // Not taken yet
    bool isActionPointAdsAppear = true;
    // What the final score counts
    int FourYearFame = 0;
    int FourYearMoney = 0;
    int MoneyGainStatistic = 0;
    // Who can be met today, and where somebody has been met already
    std::vector<SavedMeeting> TodayMeetEvent;
    std::vector<std::string> TodayMeetEventPlace;

    DESCRIBE(GameSaverNew, void, saverPoint, timeSystem, repairInfoList, IsFirstTimeToCanteen,
             IsFirstTimeToFarm, isFirstTimeToMedicalRoom, GameSettings, studentMeetEventAndStudents,
             gameConst, globalMemerySaver, PlayerName, ActionPoint, Money, Fame, buffValue,
             playerPropertyList, MyINventoryList, letterCommander, TodayLetterList, TodayNoteList,
             NpcThatHadMeet, farmVegetableList, TodayDelegateList, characterList, AchivementRecordList,
             fieldWork, TodayExtraAction, IsNightPending, IsGainGiftThisYear, ExamToTell, IsClassToMeet,
             isActionPointAdsAppear, FourYearFame, FourYearMoney, MoneyGainStatistic, TodayMeetEvent,
             TodayMeetEventPlace, EveningToFinish)
};
