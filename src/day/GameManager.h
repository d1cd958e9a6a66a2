#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "base/XmlElement.h"
#include "calendar/GameConst.h"
#include "calendar/GlobalMemery.h"
#include "calendar/SaverPoint.h"
#include "calendar/TimeSystem.h"
#include "exams/EnddingSystem.h"
#include "older/TripleGameElementType.h"
#include "teacher/RepairInfo.h"
#include "village/StudentMeetEvent.h"

#include <memory>
#include <optional>
#include <string>
#include <vector>

class DemoBeggin;
class StudentInfo;
enum class StudentClassNagtiveStat;
enum class StudentHealthStat;
struct GameSaverNew;
struct NagtiveStatEffect;
class TalkingIcon;

// The running game: its calendar, what was done today, and the rules as they stand now. It begins a game,
// goes on with a saved one, and ends each day.
class GameManager : public MonoSingleton<GameManager>, public ISaveAndLoad, public IGameProcess {
public:
    TimeSystem Timer;
    GlobalMemery globalMemery;
    GameConst gameConst;
    SaverPoint CurrentGameStat = SaverPoint::Morning;
    std::vector<RepairInfo> repairInfoList;
    // Guides that are still to come; the medical room's is still to come while this is false.
    bool IsFirstTimeToCanteen = true;
    bool IsFirstTimeToMedicalRoom = false;
    bool IsFirstTimeToFarm = true;
    // Lines of the teacher that are said once in a run of the program.
    std::vector<std::string> HasTalkList;
    // The night after the last day is not booked yet, and the school has had what it gets each year.
    bool IsNightPending = false;
    bool IsGainGiftThisYear = true;
    Ref<DemoBeggin> BegginCover;
    // Where pupils spend their free time, and what they may be doing there.
    static constexpr const char* PlaceNameArray[] = {"操场", "集市", "山脚", "湖边", "田野", "印刷厂"};
    std::vector<std::shared_ptr<const StudentMeetEvent>> MeetEventList;
    // Who can be met today, and where somebody has been met already.
    std::vector<StudentMeetEventAndStudent> TodayMeetEvent;
    std::vector<std::string> TodayMeetEventPlace;

    int GetPriot() const override { return 1; }
    void Init() override;
    void NewGameInit();
    void GameBegginInit() override;
    std::vector<SaverEntry> Save() override;
    void LoadSaver() override;

    // The title
    bool CheckAgree() const;
    void PassAgreement() { EnterGame(); }
    void EnterGame();
    bool HasSavedGame() const;
    void NewGameBegging();
    // Whether all of the saved game can be read.
    bool CanContinue() const;
    void ContinueGame();

    // The end of a day, which an unread letter forbids.
    void DayEnd();
    // What the night brings, booked once and saved. Returns the inspiration gained.
    int BookNight();
    // The teacher's thoughts in the morning.
    std::string SelectDayBegginWords() const;

    // A new class comes to school: the first while the cover hides everything, the second when it has gone.
    void NewGameYearSet();
    void NewGameYearBeggin(bool IsEnd);

    // As it was when somebody first asked.
    EnddingSystem& GetEnddingSystem();

    void LoadStudentMeetEvent();
    // Nothing when nobody ever comes there.
    std::shared_ptr<const StudentMeetEvent> GetStudentMeetEvent(const std::string& placeName) const;
    void GenerateTodayMeetEvent();

    void DoTalkingIconActivity(const TalkingIcon& icon);

    // Whether something was done fewer times today.
    bool CheckGlobalTime(GlobalString globalString, int time) const {
        return globalMemery.CheckOneDayCount(globalString, time);
    }
    void AddGlobalTime(GlobalString globalString, int time) {
        globalMemery.OneDayCountAdd(globalString, time);
    }

    // A table; nothing, with a line in the log, when there is none or it cannot be read.
    static std::optional<XmlElement> LoadXml(const std::string& name);
    static SpritePointer GetGoodImg(const std::string& name);
    static SpritePointer GetStudentPortrait(const StudentInfo& student);
    // The same child from head to foot, without a ground.
    static SpritePointer GetStudentFigure(const StudentInfo& student);
    static SpritePointer GetHealthIcon(StudentHealthStat stat);
    // What a way not to listen does; nothing for a pupil who listens.
    static const NagtiveStatEffect* GetNagtiveStatEffectbyName(StudentClassNagtiveStat stat);
    static SpritePointer GetTripleGameElementSprite(TripleGameElementType type);

    // Tables and saved texts join several values with "：". Empty ones after the second are left out.
    static std::string CombineStrInfo(const std::string& first, const std::string& second,
                                      const std::string& third = "", const std::string& fourth = "",
                                      const std::string& fifth = "");
    static std::vector<std::string> SplitStrInfo(const std::string& info);

    DESCRIBE(GameManager, void, BegginCover)

private:
    static constexpr const char* SaverKey = "GameManager";

    std::optional<EnddingSystem> enddingSystem;

    GameSaverNew MakeRecord();
    Routine DoNewGameBegging();
    void EndDaySystemActivity();
    // A new school year: the school gets its goods, and parents ask about this year only.
    void BeginSchoolYear();
    // The place and the interface that a morning begins with.
    void SetMorning();
    void ShowMorning(const std::string& words, Action afterwards);
    void GiveYearlyGift(Action afterwards);
};
