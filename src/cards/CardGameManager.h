#pragma once

#include "base/GameEvents.h"
#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "cards/Artifact.h"
#include "cards/CardGameSaver.h"
#include "cards/CardTable.h"
#include "cards/CommanderCard.h"
#include "cards/PlaySteps.h"
#include "pupils/StudentProperty.h"

#include <array>
#include <optional>

// The lesson as a game of cards: the teacher's deck, the hands and what they are worth, the tools and
// policies that help, and the inspiration for all of it. It decides; the screens show what it has decided.
//
//     game->UseCard(card); // and up to four more; CurrentCardType is the hand
//     if (std::optional<PlaySteps> steps = game->Attack()) {
//         while (const PlayStep* step = steps->Next()) co_await Show(*step);
//         const auto next = game->EndPlay(finishedCourse);
//     }
class CardGameManager : public MonoSingleton<CardGameManager>, public ISaveAndLoad, public IGameProcess {
public:
    // What follows a play: the reward of a finished course, the next period of the lesson, or its end.
    enum class AfterPlay { CourseReward, NextPeriod, ClassOver };

    int GetPriot() const override { return 1; }
    void Init() override;
    void GameBegginInit() override {}
    std::vector<SaverEntry> Save() override;
    void LoadSaver() override;

    // A new class begins with nothing that was gathered for the old one.
    void NewGame();
    void DayPass();

    // Cards. The first card of the deck is the next one drawn; what was played or discarded lies on the pile.
    GameCards AllCards;
    GameCards MyBasicCards;
    GameCards MyCards;
    GameCards DropCards;
    GameCards IntroductionCards;
    GameCards caidanCards;

    // Nothing, with a word to the player, when there is none left anywhere.
    std::shared_ptr<GameCard> GetGameCard();
    // The pile goes back into the deck.
    void ResetCards();
    void GetCaidanCards();
    static std::shared_ptr<GameCard> CloneCard(const GameCard& card);
    // A copy to offer as a reward.
    std::shared_ptr<GameCard> GetCardInAllCards() const;
    // The very card that others are copied from: to look at only.
    std::shared_ptr<GameCard> GetCardInAllCards(int number, CardColor color) const;
    void AddCardToMyCards(std::shared_ptr<GameCard> card);
    std::shared_ptr<GameCard> FusionCard(std::shared_ptr<GameCard> first, std::shared_ptr<GameCard> second);

    // Hands
    std::vector<CardTypeValue> cardTypeValues;
    std::vector<CardTypeBuff> cardTypeBuffs;

    HandRules GetHandRules() const;
    // What a hand adds to its cards now, its buffs included.
    CardTypeEffect GetCardTypeEffectValue(CardType type);
    CardTypeValue* GetOriginCardTypeEffectValue(CardType type);
    int GetCardTypeBUffsEffect(CardType type, EffectType effectType, int value) const;
    // Multiplied and added to by all of them
    void GetCardTypeBUffsEffect(CardType type, int& value) const;
    void LevelUpCardType(CardType type, int levelUp);

    // A lesson: set up, begun, played until no plays are left.
    CardTable table;
    TeachMode teachMode = TeachMode::Course;
    GameStat gameStat = GameStat::SelectCard;
    GameProcess gameProcess = GameProcess::InPlay;
    int courseCount = 0;
    PlayCardArrangeType playCardArrangeType = PlayCardArrangeType::顺序;
    // The hand that the laid cards form.
    std::optional<CardType> CurrentCardType;
    // The cards of the current play, those of them whose turn has come, and what was discarded last.
    DealtCards CardsIsToAttack;
    DealtCards cardsHadAttack;
    DealtCards CardsJustDropped;

    void ActiveCardGameManager(TeachMode mode, bool isIntroductionMode = false);
    // Today's plays and discards come from what happened before the lesson. Gives the hand.
    DealtCards BegginBattle(int plays, int discards);
    // The tools do what they do at the beginning of a lesson.
    void BegginClass();
    // Fills the hand. Gives what was drawn, in order.
    DealtCards DrawCards();
    // So many more, as far as the hand has room
    void DrawCards(int count);
    void ExistIntroductionMode();

    // What the player does. False, and nothing has changed, when it is refused.
    bool UseCard(const std::shared_ptr<DealtCard>& card);
    bool TakeBackCard(const std::shared_ptr<DealtCard>& card);
    bool DropAllCards();
    // The cards settle as the steps are taken; what they bring is for the caller to add to the course or the
    // review. Afterwards comes EndPlay.
    std::optional<PlaySteps> Attack();
    // The finished course as JSON, if this play has finished it.
    AfterPlay EndPlay(const std::optional<std::string>& finishedCourse);
    AfterPlay NextCourse();

    // The day in class as it is saved, with the table between two plays; and the way back to it.
    LessonSaver lesson;
    // Whether no hand of this school year has brought as much. The first lesson has none to compare with.
    bool IsBestOfYear(double points) const;
    void RememberBest(double points);
    void KeepTable();
    void GoOnWithTable();

    // Judges the laid cards anew.
    void ReCheckCardType();
    DealtCards GetUnAttackedCards() const;
    // What these cards would bring together when chance and the tools that depend on it do nothing for them.
    double GetSurePoints(const DealtCards& cards);

    // What happens at certain moments because of tools and policies.
    GameEvents DropCardsEvents;
    GameEvents BegginAttacEvents;
    GameEvents AttackAllEndEvents;
    GameEvents BattleBegginEvents;
    GameEvents BattleEndEvents;
    AnythingEvents OnCourseFinish;
    // "Cooking：" and how good the dish is
    AnythingEvents OnCookingEvents;
    // "Fish：" and the fish, or "Rubish"
    AnythingEvents OnGainFish;
    AnythingEvents OnRemoveCommanders;
    AnythingEvents OnClassOverEvents;

    // A copy of a played card has come onto the pile.
    PellFramworkEvent<const DealtCard&> CardCopied;
    // Gains of all pupils go through the classroom while there is one, which shows them.
    PellFramworkEvent<StudentProperty, double> PupilsGain;

    // What has happened already: in this play, today, for this class.
    std::vector<std::string> OneRoundDataPool;
    std::vector<std::string> OneTurnDataPool;
    std::vector<std::string> OneGameDataPool;

    bool HasOneTurnData(const std::string& data) const {
        return std::ranges::find(OneTurnDataPool, data) != OneTurnDataPool.end();
    }
    void AddOneTurnData(std::string data) { OneTurnDataPool.push_back(std::move(data)); }
    void AddOneGameData(std::string data) { OneGameDataPool.push_back(std::move(data)); }

    // Teaching tools
    CommanderCards AllCommanders;
    CommanderCards MyCommanders;

    std::shared_ptr<CommanderCard> GetCommanderCardByNameInAllCommander(const std::string& name) const;
    std::shared_ptr<CommanderCard> GetCommanderCardByName(const std::string& name) const;
    bool CheckHasCommander(const std::string& name) const { return GetCommanderCardByName(name) != nullptr; }
    bool CheckCommanderIsUnlock(const std::string& name) const;
    bool CheckAllCommanderIsUnlock() const;
    int CaculateCurrentCommander() const;
    bool CheckCommanderIsFull(const CommanderCard& tool) const;
    // Those that may be offered: neither owned, nor locked, nor on offer today anyway
    CommanderCards GetToolsToHave() const;
    // So many different ones of them, or none at all.
    CommanderCards GetCommanderCard(int count);
    static CommanderCardEntry getRandomCardEntry();
    bool AddCommander(const std::shared_ptr<CommanderCard>& tool);
    // From a saved game: there is always room.
    void AddCommanderImmediatly(const std::shared_ptr<CommanderCard>& tool);
    void RemoveCommander(std::shared_ptr<CommanderCard> tool);

    // Teaching policies
    Artifacts allArtifacts;
    Artifacts myArtifact;
    int ArtifactNum = 2;

    std::shared_ptr<Artifact> GetArtifactByName(const std::string& name) const;
    std::shared_ptr<Artifact> GetArtifactThatDontHave() const;
    bool GainArtifact(const std::shared_ptr<Artifact>& policy);
    // Tells the player when there is none.
    bool HasRoomForArtifact() const;
    void LoadArtifact(const std::string& name, int daysLeft);
    void ArtifactDayPass();

    // Inspiration, and what preparing lessons costs today
    CoinManager coinManager;
    BeikeData beikeData;
    // Bought or earned, and still to be chosen
    std::vector<PromisedReward> promisedRewards;
    BestHand bestHand;

    void Promise(PromisedReward reward);
    PromisedReward* FindPromise(RewardPanelType type);
    void KeepPromise(RewardPanelType type);

    // What a night's sleep makes of the day: a fixed part, and interest on what there is.
    int CaculateInspoDaliyGain() const;

    // For whoever builds on it

    // The teacher has used something in class. No lesson tells it yet.
    GameEvents UseItemEvets;
    // What has happened in this play already
    void AddOneRoundData(std::string data) { OneRoundDataPool.push_back(std::move(data)); }
    // Tools and policies that joined a moment for a time leave it.
    void ClearTemGameEvent();
    // What hands were worth more for one turn, they lose.
    void ClearCurrentTurnCardTypeValueAddition();
    // What each owned tool did when it was gained, it does again.
    void DoAllCommanderEffect();
    // So many from the deck; where it has run out, nothing.
    GameCards GetGameCards(int num);
    // One of the cards there are, to change as one likes
    std::shared_ptr<GameCard> CloneNewGameCard(const std::string& name, CardColor color) const;
    // A new deck, from which the table is dealt at once
    void GameBegging();
    // The whole hand goes back into the deck, and another one comes.
    void DropMyCardAndReset();
    // Both rows in order again, after cards on them have changed their numbers
    void ReSortAllCardPos();
    // The play area, while there is one, ends whatever the player was choosing.
    PellFramworkEvent<> HideAttackBtn;
    // Another card that looks the same, to the right of it. The caller moves and destroys it.
    static SceneObject& CopyOneCardDisplay(const SceneObject& card);
    // Corners of the screen: of the teacher's own cards, where others go, and where others come from
    static Vec2 GetMyCardPos();
    static Vec2 GetOtherCardDropPos();
    static Vec2 GetOtherCardGenerationPos();
    // Whatever shows a card flies to its corner and is gone. The deck has changed before.
    void GainOneCardToMyCards(std::shared_ptr<GameCard> card, SceneObject& view);
    void RemoveOneCardFromMyCards(const std::shared_ptr<GameCard>& card, SceneObject& view);
    static void ReturToMyDest(SceneObject& view);
    // The same for a card that was in the deck all the time
    static void ReturnOneCardToMyCards(SceneObject& view) { ReturToMyDest(view); }

    DESCRIBE(CardGameManager, void)

private:
    using ToolEffect = CommanderCard::Effect CommanderCard::*;

    std::array<GameEvents*, 6> MomentsOfALesson();
    void GenerataAllCards();
    // What the hands are worth, which nothing has changed yet
    void InitCardTypeRule();
    void loadCardTypeValues();
    void loadArtifacts();
    void InitCommanders();
    void InitBeikeData() { beikeData.InitThis(); }
    void InitMyCards();
    GameCards CopiesOfAllCards() const;
    void InitGameEvents();
    void InitDataPool();
    void NewGameInit();
    CardGameSaver MakeRecord() const;
    void GoOnWith(const CardGameSaver& record);

    // Each card comes to its place among the others.
    DealtCards DrawAndSortCard(int count);
    std::shared_ptr<DealtCard> DealCard();
    std::shared_ptr<GameCard> DrawACard();
    // Nothing when they are used up.
    std::shared_ptr<GameCard> GetIntroducionGameCard();
    void RandomAttachEvent(DealtCard& card);
    void ExchangeIntroductionCards();
    void PutLaidCardsOnPile();
    void ReturnTableToDeck();
    void EndLesson();

    void CheckCardRule();
    PlaySteps SettleCards();
    PlaySteps SingleCardAttack(std::shared_ptr<DealtCard> card);
    PlaySteps DoAllOnActiveEffect(std::shared_ptr<DealtCard> card);
    PlaySteps DoAllBeforeAttactEffect(std::shared_ptr<DealtCard> card) {
        return DoAllEffects(std::move(card), &CommanderCard::PassiveEffect_BeforeAttac);
    }
    PlaySteps DoAllAfterAttactEffect(std::shared_ptr<DealtCard> card) {
        return DoAllEffects(std::move(card), &CommanderCard::PassiveEffect_AfterAttac);
    }
    PlaySteps DoAllEffects(std::shared_ptr<DealtCard> card, ToolEffect effect);
    bool Acts(const std::shared_ptr<CommanderCard>& tool, ToolEffect effect, DealtCard& card) const;
    bool Owns(const std::shared_ptr<CommanderCard>& tool) const;
    PlaySteps DoCardBuffAction(std::shared_ptr<DealtCard> card, bool settlesAgain);
    bool IsInPlay(const std::shared_ptr<DealtCard>& card) const;
    void ClearCounts(CommanderCountClearType type);

    // Cards settle that never were on the table: only what is certain happens.
    bool isForeseeing = false;
};

inline CardGameManager& CardGame() {
    return *CardGameManager::Instance();
}
