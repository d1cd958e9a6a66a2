/*
 * Sets up the card game, keeps what the class has gathered in it, and turns that state into one
 * record and back. Init loads the catalogues first, because tools, policies and hand levels are
 * looked up in them later. A fresh start and a loaded game both go through GoOnWith, which
 * replaces the state field by field; MakeRecord is its counterpart and feeds Save. The marks and
 * counts of the tools are emptied by handlers that InitDataPool puts on the moments of a lesson,
 * and also by DayPass and NewGame.
 */
#include "cards/CardGameManager.h"

#include "base/Expand.h"
#include "base/ResourceManager.h"
#include "base/SaverManager.h"
#include "calendar/Today.h"
#include "cards/tools/CommanderCardGenerator.h"
#include "pupils/StudentAndCourseManager.h"

#include <algorithm>

COMPONENT(CardGameManager)

namespace {

// Init, Save and LoadSaver share this key; under a changed one, games saved before would not be
// found.
const std::string SaverKey = "CardGameSaver";

// The cast carries over the bare number, so HandType and CardType have to number the hands alike.
// While there is no manager the value comes back as it was.
int ValueWithBuffs(GameConst::HandType type, int value) {
    const Ref<CardGameManager> game = CardGameManager::Instance();
    if (game) game->GetCardTypeBUffsEffect(static_cast<CardType>(type), value);
    return value;
}

// Goes through the catalogue afresh at each call, so a tool unlocked meanwhile is no longer named.
// Unlike ValueWithBuffs, it needs the manager to exist.
std::vector<std::string> LockedTools() {
    std::vector<std::string> names;
    for (const auto& tool : CardGameManager::Instance()->AllCommanders) {
        const std::string& name = tool->CommanderCardName;
        if (!CardGameManager::Instance()->CheckCommanderIsUnlock(name)) names.push_back(name);
    }
    return names;
}

} // namespace

void CardGameManager::Init() {
    SaverManager::Instance()->WillRead<CardGameSaver>(SaverKey);
    GameConst::HandTypeBuffs = ValueWithBuffs;
    StudentAndCourseManager::LockedTools = LockedTools;

    GenerataAllCards();
    InitCardTypeRule();
    loadArtifacts();
    InitCommanders();
    NewGameInit();
    // Has to follow NewGameInit, whose default record overwrites beikeData.
    InitBeikeData();
}

void CardGameManager::InitCardTypeRule() {
    loadCardTypeValues();
    cardTypeBuffs.clear();
}

// InitGameEvents empties exactly these, so a moment left out here would keep its old handlers
// through a restart. The array's size has to grow with the list.
std::array<GameEvents*, 6> CardGameManager::MomentsOfALesson() {
    return {&DropCardsEvents,    &BegginAttacEvents, &AttackAllEndEvents,
            &BattleBegginEvents, &BattleEndEvents,   &UseItemEvets};
}

// The tools and policies that heard of the lessons are forgotten.
void CardGameManager::InitGameEvents() {
    for (GameEvents* moment : MomentsOfALesson()) *moment = {};
    for (AnythingEvents* news :
         {&OnCourseFinish, &OnCookingEvents, &OnGainFish, &OnRemoveCommanders, &OnClassOverEvents})
        *news = {};
}

void CardGameManager::NewGameInit() {
    // The events are emptied before InitDataPool fills them; the other way round, the handlers
    // that clear marks and counts would be lost.
    InitGameEvents();
    InitDataPool();
    table = {};
    playCardArrangeType = PlayCardArrangeType::顺序;
    CurrentCardType.reset();
    for (DealtCards* cards : {&CardsIsToAttack, &cardsHadAttack, &CardsJustDropped}) cards->clear();
    // A record of defaults empties decks, tools, policies and pools. Its list of hand values is
    // empty too, so the table just loaded stays. The stat is named because the record's own
    // default is CountingGrade. InitMyCards comes afterwards, or its deck would be overwritten.
    GoOnWith({.gameStat = GameStat::SelectCard});
    InitMyCards();
}

// Each pair is a column's heading and the field it fills. The current level is not among them: it
// belongs to the game and comes from the record.
void CardGameManager::loadCardTypeValues() {
    cardTypeValues = ResourceManager::Instance()->ReadTable<CardTypeValue>(
        "CardTypeOriginDataJS", {{"牌型", "cardType"},
                                 {"伤害倍率", "damageMutiply"},
                                 {"伤害倍率单次升级", "DamageMutiplyLevelUpValue"},
                                 {"攻击次数增加", "attackTimeAdd"},
                                 {"攻击次数增加单次升级", "AttackTimeAddLevelUpValue"},
                                 {"伤害增加", "damageAddition"},
                                 {"伤害增加单次升级", "damageAdditionLevelUpValue"}});
}

void CardGameManager::loadArtifacts() {
    allArtifacts = ArtifactGenerator().Artifacts;
}

void CardGameManager::InitCommanders() {
    CommanderCardGenerator generator;
    generator.Genearte();
    AllCommanders = generator.commanderCards;
}

// What empties the pools and counters comes first in its list, so that a tool finds yesterday's marks and
// counts gone.
void CardGameManager::InitDataPool() {
    BegginAttacEvents.AddSingleGameEvent("ClearData", 1, [this] { OneRoundDataPool.clear(); });
    // The album has named its hand for the whole day.
    BattleBegginEvents.AddSingleGameEvent("ClearData", 1, [this] {
        std::erase_if(OneTurnDataPool, [](const std::string& mark) { return !mark.starts_with("纪念相册"); });
    });
    // Counts of a play go when it ends, but its marks stay in OneRoundDataPool until the next play
    // begins, so a game saved in between still holds them.
    AttackAllEndEvents.AddSingleGameEvent("ClearCounts1", 1,
                                          [this] { ClearCounts(CommanderCountClearType::oneRound); });
    BattleBegginEvents.AddSingleGameEvent("ClearCounts2", 1,
                                          [this] { ClearCounts(CommanderCountClearType::oneTurn); });
}

void CardGameManager::ClearCounts(CommanderCountClearType type) {
    for (const auto& tool : MyCommanders) {
        if (tool->countClearType == type) tool->Count = 0;
    }
}

// Here the whole day's pool goes, the album's marks included, which the beginning of a lesson
// spares.
void CardGameManager::DayPass() {
    beikeData.ResetTodayCost();
    OneTurnDataPool.clear();
    ArtifactDayPass();
}

void CardGameManager::NewGame() {
    // The lists are cleared only after the losses, so each tool and policy can still undo what it
    // did. Counting down keeps the index valid even if one takes itself off the list: three tools
    // are visited as 2, 1, 0, and an empty list not at all.
    for (std::size_t i = MyCommanders.size(); i-- > 0;) MyCommanders[i]->OnLoseEvent();
    for (std::size_t i = myArtifact.size(); i-- > 0;) myArtifact[i]->OnLoseEvent();
    MyCommanders.clear();
    myArtifact.clear();
    OneGameDataPool.clear();
    // Only the level goes back; what a level is worth stays as the table gave it.
    for (CardTypeValue& value : cardTypeValues) value.currentLevel = 1;
    for (const auto& tool : AllCommanders) tool->Count = 0;
    coinManager.money = 0;
    table = {};
    DropCards.clear();
    MyCards = CopiesOfAllCards();
    Expand::Shuffle(MyCards);
}

void CardGameManager::Promise(PromisedReward reward) {
    // Drawn when the promise is made, not when it is redeemed, and in place of any seed the caller
    // has set.
    reward.seed = Expand::NextStaticGenerator().Below(1'000'000'000);
    promisedRewards.push_back(std::move(reward));
}

// The first promise of this type, or null. The pointer leads into the vector, so it must not be
// used after Promise or KeepPromise has changed it.
PromisedReward* CardGameManager::FindPromise(RewardPanelType type) {
    const auto promise = std::ranges::find(promisedRewards, type, &PromisedReward::rewardPanelType);
    return promise == promisedRewards.end() ? nullptr : &*promise;
}

// Takes away one promise only, the same that FindPromise gives, so two of one type are redeemed
// one after the other. Without a match nothing happens.
void CardGameManager::KeepPromise(RewardPanelType type) {
    const auto promise = std::ranges::find(promisedRewards, type, &PromisedReward::rewardPanelType);
    if (promise != promisedRewards.end()) promisedRewards.erase(promise);
}

// Interest is paid on full tens: with 57 inspiration and a rate of 2 it is 5 * 2 = 10. The rate
// loses its fraction before it is multiplied. The cap holds for the interest alone, not for the
// two other gains.
int CardGameManager::CaculateInspoDaliyGain() const {
    const GameConst& rules = Today::Instance()->gameConst;
    const int interest = static_cast<int>(rules.OriginLixiTotal()) * (coinManager.money / 10);
    return StudentAndCourseManager::Instance()->studentAndCourseData.InspoDailyGain +
           std::min(interest, rules.MaxLixiTotal()) + rules.GetOriginBaseInspoDaylyGainTotal();
}

// An equal result is no new best, and neither is the first of a year, while bestHand still belongs
// to an earlier one.
bool CardGameManager::IsBestOfYear(double points) const {
    return bestHand.year == Today::Instance()->Timer.AbsuluteYear && points > bestHand.points;
}

// A new year replaces the old best even with fewer points: after 80 last year, 60 is kept now, but
// a later 50 is not.
void CardGameManager::RememberBest(double points) {
    const int year = Today::Instance()->Timer.AbsuluteYear;
    if (bestHand.year != year || points > bestHand.points) bestHand = {year, points};
}

// The live deck is left alone; only the copy grows. With 40 cards in the deck, 8 in the hand and 2
// laid, the record holds 50. In the introduction the table adds none, as its cards are not the
// teacher's.
CardGameSaver CardGameManager::MakeRecord() const {
    CardGameSaver record{.MyBasicCards = MyBasicCards,
                         .MyCards = MyCards,
                         .DropCards = DropCards,
                         .teachMode = teachMode,
                         .MyCommanders = {},
                         .gameStat = gameStat,
                         .coinManager = coinManager,
                         .cardTypeBuffs = cardTypeBuffs,
                         .gameProcess = gameProcess,
                         .cardTypeValues = cardTypeValues,
                         .OneRoundDataPool = OneRoundDataPool,
                         .OneTurnDataPool = OneTurnDataPool,
                         .OneGameDataPool = OneGameDataPool,
                         .ArtifactCount = ArtifactNum,
                         .myArtifacts = {},
                         .courseCount = courseCount,
                         .beikeData = beikeData,
                         .promisedRewards = promisedRewards,
                         .lesson = lesson,
                         .bestHand = bestHand};
    // What lies on the table is saved with the deck, which is whole whether the lesson goes on or not.
    std::ranges::copy(table.GetAllCard(), std::back_inserter(record.MyCards));
    for (const auto& tool : MyCommanders)
        record.MyCommanders.push_back({tool->CommanderCardName, tool->Count, tool->CommanderEntry});
    for (const auto& policy : myArtifact)
        record.myArtifacts.push_back({policy->ArtifactName, policy->CurrentExistDay});
    return record;
}

std::vector<SaverEntry> CardGameManager::Save() {
    return {{SaverType::CurrentGame, SaverKey, SaverManager::SaveObject(MakeRecord())}};
}

void CardGameManager::LoadSaver() {
    if (!SaverManager::Instance()->CurrentGameHasSaver(SaverKey)) return;
    CardGameSaver record = MakeRecord();
    // An older saved game has counted the rules of its day.
    record.beikeData.refreshRule = record.beikeData.timesRule = std::nullopt;
    // The present state, less those two rules, goes along as the record to start from.
    GoOnWith(*SaverManager::Instance()->GetCurrentGameSaver<CardGameSaver>(SaverKey, std::move(record)));
}

void CardGameManager::GoOnWith(const CardGameSaver& record) {
    MyBasicCards = record.MyBasicCards;
    MyCards = record.MyCards;
    DropCards = record.DropCards;
    teachMode = record.teachMode;
    MyCommanders.clear();
    for (const CommanderDataSaver& saved : record.MyCommanders) {
        const auto tool = GetCommanderCardByNameInAllCommander(saved.commanderName);
        // A tool that the catalogue no longer knows is left out, and the rest of the game still
        // loads.
        if (!tool) {
            engine::log::Warning("no such teaching tool: " + saved.commanderName);
            continue;
        }
        tool->CommanderEntry = saved.Entry;
        tool->Count = saved.count;
        AddCommanderImmediatly(tool);
    }
    gameStat = record.gameStat;
    coinManager = record.coinManager;
    // Set after the tools have joined, so the saved buffs replace whatever joining did to them.
    // The same goes for the coins above and the pools below.
    cardTypeBuffs = record.cardTypeBuffs;
    gameProcess = record.gameProcess;
    // Only the levels are the game's own; what a level is worth stands in the table.
    for (const CardTypeValue& saved : record.cardTypeValues) {
        // A hand that the table no longer has is passed over.
        if (CardTypeValue* value = GetOriginCardTypeEffectValue(saved.cardType))
            value->currentLevel = saved.currentLevel;
    }
    OneRoundDataPool = record.OneRoundDataPool;
    OneTurnDataPool = record.OneTurnDataPool;
    OneGameDataPool = record.OneGameDataPool;
    ArtifactNum = record.ArtifactCount;
    myArtifact.clear();
    for (const ArtifactDataSaver& saved : record.myArtifacts)
        LoadArtifact(saved.ArtifactName, saved.RestTime);
    courseCount = record.courseCount;
    beikeData = record.beikeData;
    promisedRewards = record.promisedRewards;
    lesson = record.lesson;
    bestHand = record.bestHand;
}
