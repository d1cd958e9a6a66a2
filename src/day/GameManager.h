#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "calendar/LastEvening.h"
#include "calendar/Today.h"
#include "day/GameSettings.h"

#include <string>
#include <vector>

class DemoBeggin;
class EnddingSystem;
class OtherSchool;
class StudentInfoNew;
enum class AdsType;
struct GameSaverNew;

// The long game of three school years, the quick day, and the years at the school before the cards.
ENUMERATION(GameWorld, LongTimeWorld, ShortTimeWorld, OlderTimeWorld)
// What the game is played on.
ENUMERATION(PlatType, brisa, tallo, ios)
// How a world is entered from the title.
ENUMERATION(GameBegginType, NewGame, LoadGame)

// The running game: it begins one, goes on with a saved one, and ends each day.
class GameManager : public MonoSingleton<GameManager>, public ISaveAndLoad, public IGameProcess {
public:
    // The night after the last day is not booked yet, and the school has had what it gets each year.
    bool IsNightPending = false;
    bool IsGainGiftThisYear = true;
    // How hard the paper was that is marked, while nobody has heard the marks; otherwise 0.
    int ExamToTell = 0;
    // What is left of the evening on which a class leaves.
    LastEvening EveningToFinish = LastEvening::NotYet;
    // The class is new, and nobody has met it.
    bool IsClassToMeet = false;
    Ref<DemoBeggin> BegginCover;
    // Strength for a short video: open until somebody takes it, and offered anew on some days.
    bool isActionPointAdsAppear = true;
    Ref<SceneObject> ActionPointAdsBtn;
    GameWorld ThisWorldType = GameWorld::LongTimeWorld;
    // What plays the quick day sets these: it begins at the title, and ends with the free time.
    Action ShortTimeWorldBeggin;
    Action ShortTimeWorldEnd;
    static inline GameBegginType CurrenGameBegginType = GameBegginType::NewGame;
    // What keeps the older school sets it.
    Ref<OtherSchool> OlderSchool;
    // The other school, while its world is played; nothing in today's.
    Ref<OtherSchool> School() const;

    static constexpr const char* SaverKey = "GameManager";

    int GetPriot() const override { return 1; }
    void Init() override;
    void NewGameInit();
    void GameBegginInit() override;
    std::vector<SaverEntry> Save() override;
    void LoadSaver() override;

    // Old saved games lack the daily inspiration that achievements and skills have brought. Adds it once.
    void checkSaverTransform();

    // The title
    bool HasSavedGame() const;
    void NewGameBegging();
    // Whether all of the saved game can be read.
    bool CanContinue() const;
    void ContinueGame();
    // The screen of the moment in which the game was saved
    void DoGameContinu();
    // The title has chosen another world.
    void GameInit(GameWorld world);
    // Nothing of this world is saved, and nothing is left of it at the title.
    void ShortGameBeggin();
    // Leaves the world that is played. What follows finds the title there.
    void ReturnToMain(Action afterwards = {});

    // The end of a day, which an unread letter forbids.
    void DayEnd();
    // Everybody's own part of it, without the night cover.
    void EndDaySystemActivity();
    // The place and the interface that a morning begins with, and the teacher's first thought
    void SetMorning();
    void ShowMorning(const std::string& words, Action afterwards);
    // The saved game as it stands now
    GameSaverNew MakeRecord();
    // What the night brings, booked once and saved. Returns the inspiration gained.
    int BookNight();
    // The teacher's thoughts in the morning.
    std::string SelectDayBegginWords() const;
    // On the first morning of a school year: where the class stands, and what is at stake
    std::string WhatTheYearIsAbout() const;

    void ResetAdsInfo();
    void SetActionAdsBtn();
    // The offer of these days has been taken.
    void AdsIsShown(AdsType type);

    // A new class comes to school: the first while the cover hides everything, the second when it has gone.
    void NewGameYearSet();
    void NewGameYearBeggin(bool IsEnd);
    // Unless that has been done.
    void MeetNewClass(bool IsEnd = false);

    // For whoever builds on it

    // As the scene says
    PlatType platType = PlatType::brisa;
    // Saved with the game, and its own affair
    std::vector<GameSettings> GameSettingsList;
    // The other two offers of videos: growth for the field comes anew on some days, a fish on each.
    bool isFastGrowAdsAppear = true;
    bool IsGainFishByAdsToday = true;
    static EnddingSystem* GetEnddingSystem();
    static const std::vector<std::shared_ptr<StudentInfoNew>>& StudentList();
    // Marks beside the saved games, for the long game and for the quick day
    void Set有存档() const;
    void Cancel有存档() const;
    bool Check有存档() const;
    void SetShortGame有存档() const;
    void CancelShortGame有存档() const;
    bool CheckShortGame有存档() const;
    // What nobody has set is on.
    static bool GetGameSetting(const std::vector<GameSettings>& settings, const std::string& name);
    static void ShowMessage(const std::string& message);

    // The day it leads through, which is Today's. Whoever has no game manager at hand asks there.
    TimeSystem& Timer = Today::Instance()->Timer;
    GlobalMemery& globalMemery = Today::Instance()->globalMemery;
    GameConst& gameConst = Today::Instance()->gameConst;
    SaverPoint& CurrentGameStat = Today::Instance()->CurrentGameStat;

    DESCRIBE(GameManager, void, BegginCover, ActionPointAdsBtn, platType)

private:
    Routine DoNewGameBegging();
    Routine DoReturnToMain(Action afterwards);
    void ForgetGame();
    // A new school year: the school gets its goods, and parents ask about this year only.
    void BeginSchoolYear();
    void ClearAllVisitHomeData();
    Routine DoGiveYearlyGift(Action afterwards);

    bool isReturning = false;
};
