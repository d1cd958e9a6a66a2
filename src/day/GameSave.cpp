// What the game manager saves, and how a saved game becomes the running one.

#include "base/Expand.h"
#include "base/SaverManager.h"
#include "day/GameManager.h"
#include "day/GameSaverNew.h"
#include "engine/NumberText.h"
#include "exams/EnddingSystem.h"
#include "goods/InventoryManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "speech/DialogeManeger.h"
#include "teacher/AchivementManager.h"
#include "teacher/Earnings.h"
#include "teacher/Player.h"
#include "village/field/FarmManager.h"
#include "village/kitchen/FoodBox.h"
#include "village/letters/LetterBox.h"
#include "village/meetings/StudentMeetings.h"
#include "village/mountain/ClimbMountainManager.h"
#include "village/people/CharacterManager.h"

#include <algorithm>

namespace {

// Each member of the record beside what it keeps: one list for both ways.
template<class Pass>
void ForEachSaved(GameManager& game, GameSaverNew& record, Pass pass) {
    // Each pair has the running value first and the record second, and both callers rely on that
    // order. A new member needs one line here to be both saved and loaded. What has to be
    // converted on the way is handled in MakeRecord and LoadSaver instead.
    Player& player = *Player::Instance();
    Today& today = *Today::Instance();
    pass(today.CurrentGameStat, record.saverPoint);
    pass(today.Timer, record.timeSystem);
    pass(SchoolRepairs::Instance()->repairInfoList, record.repairInfoList);
    pass(today.IsFirstTimeToCanteen, record.IsFirstTimeToCanteen);
    pass(today.IsFirstTimeToFarm, record.IsFirstTimeToFarm);
    pass(today.IsFirstTimeToMedicalRoom, record.isFirstTimeToMedicalRoom);
    pass(today.gameConst, record.gameConst);
    pass(player.PlayerName, record.PlayerName);
    pass(player.ActionPoint, record.ActionPoint);
    pass(player.Money, record.Money);
    pass(player.Fame, record.Fame);
    pass(player.buffValue, record.buffValue);
    pass(player.playerProperties, record.playerPropertyList);
    // Saving replaces this copy afterwards with what FoodBox counts. Loading takes the record's
    // list as it is.
    pass(InventoryManager::Instance()->MyInventoryList, record.MyINventoryList);
    pass(FarmManager::Instance()->farmVegetables, record.farmVegetableList);
    pass(FarmManager::Instance()->work, record.fieldWork);
    pass(LetterBox::Instance()->letterCommander, record.letterCommander);
    pass(DialogeManeger::Instance()->NpcThatHadMeet, record.NpcThatHadMeet);
    pass(CharacterManager::Instance()->TodayNoteList, record.TodayNoteList);
    pass(CharacterManager::Instance()->TodayDelegate, record.TodayDelegateList);
    pass(CharacterManager::Instance()->CharacterList, record.characterList);
    pass(ClimbMountainManager::Instance()->TodayExtraAction, record.TodayExtraAction);
    pass(AchivementManager::Instance()->AchivementRecordList, record.AchivementRecordList);
    pass(StudentMeetings::Instance()->TodayMeetEventPlace, record.TodayMeetEventPlace);
    pass(game.GameSettingsList, record.GameSettings);
    pass(game.IsNightPending, record.IsNightPending);
    pass(game.IsGainGiftThisYear, record.IsGainGiftThisYear);
    pass(game.ExamToTell, record.ExamToTell);
    pass(game.EveningToFinish, record.EveningToFinish);
    pass(game.IsClassToMeet, record.IsClassToMeet);
    pass(game.isActionPointAdsAppear, record.isActionPointAdsAppear);
    pass(player.MoneyGainStatistic, record.MoneyGainStatistic);
    pass(Earnings::Instance()->FourYearFame, record.FourYearFame);
    pass(Earnings::Instance()->FourYearMoney, record.FourYearMoney);
}

const std::string DailyInspiration = "每日灵感";
const std::string MovedInspiration = "每日灵感迁移";

// What a bonus such as "每日灵感：2" brings each day.
int InspirationOf(const std::string& bonus) {
    // "每日灵感：2" splits into the name and "2", which gives 2. Another name, a missing second part or
    // an unreadable number gives 0.
    const std::vector<std::string> parts = Expand::SplitStrInfo(bonus);
    return parts.size() > 1 && parts[0] == DailyInspiration ? engine::ReadNumber<int>(parts[1]).value_or(0)
                                                            : 0;
}

} // namespace

GameSaverNew GameManager::MakeRecord() {
    GameSaverNew record;
    // This plain copy has to come first, because the lines below overwrite or add to what it
    // leaves.
    ForEachSaved(*this, record, [](const auto& live, auto& saved) { saved = live; });
    record.MyINventoryList = FoodBox::OwnedWithPot();
    record.globalMemerySaver = globalMemery.getGlbalMemerySaver();
    const std::vector<Letter>& letters = LetterBox::Instance()->TodayLettersStack;
    // The stack is stored in reverse and LoadSaver reverses it again: A, B, C is saved as C, B, A
    // and comes back as A, B, C. Change both places or neither.
    record.TodayLetterList.assign(letters.rbegin(), letters.rend());
    record.TodayMeetEvent = StudentMeetings::Instance()->Save();
    return record;
}

std::vector<SaverEntry> GameManager::Save() {
    return {{SaverType::CurrentGame, SaverKey, SaverManager::SaveObject(MakeRecord())}};
}

void GameManager::LoadSaver() {
    const Ref<SaverManager> saver = SaverManager::Instance();
    // Without a saved record the running state stays untouched.
    if (!saver->CurrentGameHasSaver(SaverKey)) return;
    // What an older record lacks stays as the start made it.
    GameSaverNew record = *saver->GetCurrentGameSaver(SaverKey, MakeRecord());
    // The same list in the other direction. What follows builds on these values, so it has to stay
    // below.
    ForEachSaved(*this, record, [](auto& live, const auto& saved) { live = saved; });
    // Runs after the saved character list has been put in place.
    CharacterManager::Instance()->UpdateCharacter();
    globalMemery.LoadGlobalMemerySaver(record.globalMemerySaver);
    LetterBox::Instance()->TodayLettersStack.assign(record.TodayLetterList.rbegin(),
                                                    record.TodayLetterList.rend());
    StudentMeetings::Instance()->Load(record.TodayMeetEvent);
    // Comes last, when all the other parts of the record have been restored.
    EnddingSystem::Instance()->IsCheckingEnddingAchive();
}

void GameManager::checkSaverTransform() {
    std::vector<std::string>& done = StudentAndCourseManager::Instance()->studentAndCourseData.GiftStrList;
    // The marker is kept among the gift names of the student data. Once it is there, nothing is
    // added again, however often this is called.
    if (std::ranges::find(done, MovedInspiration) != done.end()) return;
    done.push_back(MovedInspiration);
    // A reference, so each bonus goes straight into the game's constants, which are saved with the
    // game. It also lets the log show the total before and after.
    int& total = gameConst.OriginBaseInspoDailyGainAddition;
    const auto tell = [&](const char* when, const char* what) {
        engine::log::Warning(when + std::string("lixitotal:") + std::to_string(gameConst.lixiAddition));
        engine::log::Warning(when + std::string(what) + std::to_string(total));
    };
    tell("当前", "originInspoAddition:");
    const AchivementManager& achivements = *AchivementManager::Instance();
    for (const AchivementRecord& record : achivements.AchivementRecordList) {
        // The record holds only a name and whether it was achieved. The reward stands in the list
        // of achievements, and a name not found there adds nothing.
        const Achivement* known = achivements.GetAchivement(record.AchivemtnName);
        if (known && record.AchivementAchived) total += InspirationOf(known->AchivementReward);
    }
    for (const PlayerProperty& skill : Player::Instance()->playerProperties) {
        for (const PlayerPropertyLevelInfo& level : skill.playerPropertyLevelInfoList) {
            // Strictly below the current level: a skill at level 3 adds the bonuses listed for
            // levels 1 and 2, but not the one for 3. If those are 1 and 2, the total grows by 3.
            if (level.Level < skill.CurrentLevel) total += InspirationOf(level.EffectStr);
        }
    }
    tell("调整后", "originInspoTotal:");
}
