// A lesson at the table: dealing, laying cards, what the hand is worth, and how a play settles.

#include "base/RandomTool.h"
#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "engine/Bounded.h"
#include "ui/UIManager.h"

#include <algorithm>
#include <cstdint>

namespace {

void Refuse(const char* why) {
    UIManager::Instance()->ShowWarning(why);
}

// What a tool's gift does for each card before it settles.
bool UseEntry(CommanderCardEntry entry, DealtCard& card) {
    // True tells the caller that the tool has done something, which becomes a step the player
    // sees. A Replay that loses its draw returns false and shows nothing.
    switch (entry) {
    case CommanderCardEntry::Rainbow:
        card.ChangeAttackTemporyAndAni(8, CaculateSymbols::Addition);
        return true;
    case CommanderCardEntry::Mutiply:
        card.ChangeAttackTemporyAndAni(6, CaculateSymbols::MutipleyAddition);
        return true;
    case CommanderCardEntry::Replay:
        if (!RandomTool::CheckRandom(0.5f)) return false;
        card.ChangeAttackTimesTemporyAndAni(1, CaculateSymbols::Addition);
        return true;
    case CommanderCardEntry::Viod:
    case CommanderCardEntry::None:
        break;
    }
    return false;
}

} // namespace

HandRules CardGameManager::GetHandRules() const {
    return {.sixIsNine = CheckHasCommander("凸透镜"),
            .fourMakeStraight = CheckHasCommander("扩音器"),
            .fourMakeFlush = CheckHasCommander("变色龙")};
}

// Points into cardTypeValues, so changes through it last, and it must not be kept while that list
// grows or shrinks. Null when the type has no entry.
CardTypeValue* CardGameManager::GetOriginCardTypeEffectValue(CardType type) {
    const auto value = std::ranges::find(cardTypeValues, type, &CardTypeValue::cardType);
    if (value != cardTypeValues.end()) return &*value;
    engine::log::Error("找不到对应的牌型");
    return nullptr;
}

CardTypeEffect CardGameManager::GetCardTypeEffectValue(CardType type) {
    CardTypeEffect effect{.EffectName = engine::NameOf(type)};
    if (const CardTypeValue* value = GetOriginCardTypeEffectValue(type)) {
        effect.damageAddition = GetCardTypeBUffsEffect(type, EffectType::Add, value->GetDamageAddition());
        effect.damageMutiply = GetCardTypeBUffsEffect(type, EffectType::Mutiply, value->GetDamageMutiply());
        effect.attackTimeAdd = value->GetAttackTimeAdd();
    }
    return effect;
}

// Adds up in 64 bits, so that many big buffs cannot overflow before the sum is bounded. A value of
// 20 with Add buffs of 5 and 10 gives 35.
int CardGameManager::GetCardTypeBUffsEffect(CardType type, EffectType effectType, int value) const {
    std::int64_t sum = value;
    for (const CardTypeBuff& buff : cardTypeBuffs) {
        if (buff.cardType == type && buff.effectType == effectType) sum += buff.value;
    }
    return engine::Bounded(sum);
}

// Multiplying comes before adding, and the Mutiply buffs are summed onto 1 first. A value of 10
// with one Mutiply buff of 2 and one Add buff of 5 gives (1 + 2) * 10 + 5 = 35.
void CardGameManager::GetCardTypeBUffsEffect(CardType type, int& value) const {
    const std::int64_t factor = GetCardTypeBUffsEffect(type, EffectType::Mutiply, 1);
    value = GetCardTypeBUffsEffect(type, EffectType::Add, engine::Bounded(factor * value));
}

void CardGameManager::LevelUpCardType(CardType type, int levelUp) {
    if (CardTypeValue* value = GetOriginCardTypeEffectValue(type)) value->currentLevel += levelUp;
}

void CardGameManager::ActiveCardGameManager(TeachMode mode, bool isIntroductionMode) {
    // Must come before the table is replaced below, or the cards still lying on it would be lost
    // to the deck.
    ReturnTableToDeck();
    ResetCards();
    teachMode = mode;
    table = {};
    table.InitCardSlot(isIntroductionMode ? 5 : Today::Instance()->gameConst.CardSlotsTotal(),
                       isIntroductionMode);
    table.arrangeType = playCardArrangeType;
    CurrentCardType.reset();
    courseCount = 1;
    Today::Instance()->CurrentGameStat = SaverPoint::InClass;
    for (const auto& tool : MyCommanders) tool->ForgetNews();
    BattleBegginEvents.Invoke();
}

// A lesson ends with its last play, so it has at least one.
DealtCards CardGameManager::BegginBattle(int plays, int discards) {
    const GameConst& rules = Today::Instance()->gameConst;
    // Adds to what the table already holds instead of setting it, so plays granted since
    // ActiveCardGameManager made the table still count. With 0 there, -2 from the caller and 1
    // from the rules, the sum of -1 is raised to 1.
    table.AttackTimeRest = std::max(1, table.AttackTimeRest + plays + rules.AttackTimeTotal());
    table.DropCardTimeRest = std::max(0, table.DropCardTimeRest + discards + rules.DropCardTimeTotal());
    gameStat = GameStat::SelectCard;
    return DrawCards();
}

void CardGameManager::BegginClass() {
    // Walks through a copy of the list, so a tool's event may add or remove tools without breaking
    // the loop.
    for (const auto& tool : CommanderCards(MyCommanders)) tool->OnClassBeggingEvent();
}

// The cards that were laid out for the guide are none of the teacher's own.
void CardGameManager::ExchangeIntroductionCards() {
    for (const DealtCards* row : {&table.hand, &table.laid}) {
        for (const auto& dealt : *row) {
            // The teacher's card of the same number and colours takes the place of the guide's,
            // and leaves the deck so that it is not in two places. Where none matches, the guide's
            // card stays on the table.
            const auto own = std::ranges::find_if(MyCards, [&](const auto& card) {
                return card->CardNo == dealt->Card->CardNo && card->CardColor == dealt->Card->CardColor;
            });
            if (own == MyCards.end()) continue;
            dealt->Card = *own;
            MyCards.erase(own);
        }
    }
}

void CardGameManager::ExistIntroductionMode() {
    if (table.isIntroductionMode) ExchangeIntroductionCards();
    // Its cards run out for whoever plays more of them than the guide says.
    const bool lacksCards = table.GetEmptyCardSlotNum() > 0;
    table.InitCardSlot(Today::Instance()->gameConst.CardSlotsTotal(), false);
    if (lacksCards && gameStat == GameStat::SelectCard) DrawCards();
}

// A hand that may hold more since the last one gets what it lacks.
DealtCards CardGameManager::DrawCards() {
    if (!table.isIntroductionMode) table.handSize = Today::Instance()->gameConst.CardSlotsTotal();
    return DrawAndSortCard(table.GetEmptyCardSlotNum());
}

// Laid cards that settle will not come back, so the hand may take their places.
void CardGameManager::DrawCards(int count) {
    // Only the hand is counted: with a size of 8 and 6 cards in hand, 2 are free, however many are
    // laid. Asking for 3 then warns and still draws 2.
    const int free = table.handSize - static_cast<int>(table.hand.size());
    if (count > free) Refuse("卡槽已满！");
    DrawAndSortCard(std::min(count, free));
}

// Stops early when no card is left to draw, so the result may be shorter than count. A count of
// zero or less draws nothing.
DealtCards CardGameManager::DrawAndSortCard(int count) {
    DealtCards drawn;
    for (; count > 0; --count) {
        const auto card = DealCard();
        if (!card) break;
        table.AddToHand(card);
        drawn.push_back(card);
    }
    return drawn;
}

std::shared_ptr<GameCard> CardGameManager::DrawACard() {
    return table.isIntroductionMode ? GetIntroducionGameCard() : GetGameCard();
}

std::shared_ptr<GameCard> CardGameManager::GetIntroducionGameCard() {
    if (IntroductionCards.empty()) return nullptr;
    std::shared_ptr<GameCard> card = IntroductionCards.front();
    IntroductionCards.erase(IntroductionCards.begin());
    return card;
}

std::shared_ptr<DealtCard> CardGameManager::DealCard() {
    std::shared_ptr<GameCard> card = DrawACard();
    if (!card) return nullptr;
    const auto dealt = std::make_shared<DealtCard>(std::move(card));
    RandomAttachEvent(*dealt);
    return dealt;
}

// On the first day no card brings an event. Later, three or more notes in the pool rule it out
// before chance is even asked.
void CardGameManager::RandomAttachEvent(DealtCard& card) {
    if (Today::Instance()->Timer.GetCurrentDayTimeProcess() == TimeProcess::第一年第一天) return;
    // Whatever tools have noted in this lesson counts, too: where they do much, less comes up.
    if (OneTurnDataPool.size() > 2 || !RandomTool::CheckRandom(0.06f)) return;
    AddOneTurnData("课堂事件卡已经生成");
    card.IsAttachToClassEvent = true;
}

bool CardGameManager::UseCard(const std::shared_ptr<DealtCard>& card) {
    if (gameStat != GameStat::SelectCard) return false;
    if (table.CheckCardSlotIsFull()) {
        Refuse("卡牌区域已满！");
        return false;
    }
    if (!table.Lay(card)) return false;
    ReCheckCardType();
    return true;
}

bool CardGameManager::TakeBackCard(const std::shared_ptr<DealtCard>& card) {
    if (gameStat != GameStat::SelectCard || !table.TakeBack(card)) return false;
    ReCheckCardType();
    return true;
}

// Clearing comes first, because every change on the table finds the hand anew and its effect would
// otherwise pile up on the cards.
void CardGameManager::ReCheckCardType() {
    for (const auto& card : table.laid) card->ClearAllEffects();
    CheckCardRule();
}

void CardGameManager::CheckCardRule() {
    std::vector<const GameCard*> cards;
    for (const auto& card : table.laid) cards.push_back(card->Card.get());
    const std::optional<FoundHand> hand = FindHand(cards, GetHandRules());
    CurrentCardType = hand ? std::optional(hand->type) : std::nullopt;
    if (!hand) return;
    const CardTypeEffect effect = GetCardTypeEffectValue(hand->type);
    // The members are indexes into the list given to FindHand, which was filled in the order of
    // table.laid. Laid cards outside the hand get nothing from it.
    for (const std::size_t member : hand->members) table.laid[member]->AddEffect(effect);
}

bool CardGameManager::DropAllCards() {
    if (gameStat != GameStat::SelectCard) return false;
    if (table.CheckCardSlotIsEmpty()) {
        Refuse("请先挑选卡牌");
        return false;
    }
    if (table.DropCardTimeRest <= 0) {
        Refuse("已无弃牌次数！");
        return false;
    }
    --table.DropCardTimeRest;
    // Kept before the row is emptied, so that whoever listens to DropCardsEvents can still see
    // which cards went.
    CardsJustDropped = table.laid;
    PutLaidCardsOnPile();
    DropCardsEvents.Invoke();
    DrawCards();
    return true;
}

void CardGameManager::PutLaidCardsOnPile() {
    for (const auto& card : table.laid) {
        if (!table.isIntroductionMode) DropCards.push_back(card->OriginCard());
    }
    table.laid.clear();
    CurrentCardType.reset();
}

void CardGameManager::ReturnTableToDeck() {
    std::ranges::copy(table.GetAllCard(), std::back_inserter(MyCards));
    table.hand.clear();
    table.laid.clear();
    CurrentCardType.reset();
}

// What a tool gave to cards for one lesson ends with it, wherever they lie.
void CardGameManager::EndLesson() {
    // Comes first so that the loop over deck and pile also reaches the cards that were in the hand
    // or laid.
    ReturnTableToDeck();
    for (const GameCards* cards : {&MyCards, &DropCards}) {
        for (const auto& card : *cards) card->ClearOneBattleBuff();
    }
}

std::optional<PlaySteps> CardGameManager::Attack() {
    if (gameStat != GameStat::SelectCard) return std::nullopt;
    if (table.AttackTimeRest <= 0) {
        Refuse("已经没有次数！");
        return std::nullopt;
    }
    if (table.CheckCardSlotIsEmpty()) {
        Refuse("请先挑选卡牌");
        return std::nullopt;
    }
    // From here on laying, taking back, dropping and another Attack are refused, until NextCourse
    // lets the player select again. A refused Attack has changed nothing.
    gameStat = GameStat::CountingGrade;
    BegginAttacEvents.Invoke();
    // Copied after the events, so that what they do to the laid cards is part of the play.
    CardsIsToAttack = table.laid;
    cardsHadAttack.clear();
    --table.AttackTimeRest;
    return SettleCards();
}

PlaySteps CardGameManager::SettleCards() {
    // This runs only as steps are asked for, so the list of the play could change in between; the
    // loop needs one of its own.
    const DealtCards cards = CardsIsToAttack;
    for (const auto& card : cards) {
        // Noted before it settles, so that GetUnAttackedCards leaves out the card itself when its
        // "伏笔" helps the others.
        cardsHadAttack.push_back(card);
        co_yield SingleCardAttack(card);
        if (card->IsAttachToClassEvent) co_yield {PlayStep::Moment::EventComes, card};
    }
}

// The card is passed by value, because the coroutine goes on long after the call and has to keep
// it alive.
PlaySteps CardGameManager::SingleCardAttack(std::shared_ptr<DealtCard> card) {
    using enum PlayStep::Moment;
    // Whatever acts on the card may let it settle more often.
    const auto settlesAfter = [&](int times) { return card->finalAttackTimes() > static_cast<float>(times); };
    // The first settlement always happens. Each further one needs the card still in play and
    // finalAttackTimes above the number done: with 2, the test 2 > 1 allows a second and 2 > 2
    // ends it. It is asked anew each round, so times gained on the way count.
    for (int time = 1; time == 1 || (IsInPlay(card) && settlesAfter(time - 1)); ++time) {
        co_yield {CardComes, card};
        co_yield time == 1 ? DoAllOnActiveEffect(card) : DoAllBeforeAttactEffect(card);
        // The points are read only now, after the tools have acted, so that their gifts are in
        // them.
        co_yield {.moment = CardSettles, .card = card, .points = card->finalAttack(), .time = time};
        co_yield DoCardBuffAction(card, settlesAfter(time));
        co_yield DoAllAfterAttactEffect(card);
    }
}

PlaySteps CardGameManager::DoAllOnActiveEffect(std::shared_ptr<DealtCard> card) {
    // A tool may be sold or gained between two steps. The copy keeps the loop valid, and Owns
    // passes over those that have gone.
    const CommanderCards tools = MyCommanders;
    for (const auto& tool : tools) {
        const PlayStep acts{.moment = PlayStep::Moment::ToolActs, .card = card, .tool = tool};
        const bool isSure = tool->CommanderEntry != CommanderCardEntry::Replay;
        // UseEntry changes the card, so it stands last, behind the checks. While foreseeing,
        // Replay is left out because its outcome hangs on chance.
        if (Owns(tool) && (isSure || !isForeseeing) && UseEntry(tool->CommanderEntry, *card)) co_yield acts;
        if (tool->type == CommanderCardEffectType::Active) continue;
        if (Acts(tool, &CommanderCard::PassiveEffect_OnActive, *card)) co_yield acts;
        if (Acts(tool, &CommanderCard::PassiveEffect_BeforeAttac, *card)) co_yield acts;
    }
}

PlaySteps CardGameManager::DoAllEffects(std::shared_ptr<DealtCard> card, ToolEffect effect) {
    const CommanderCards tools = MyCommanders;
    for (const auto& tool : tools) {
        if (Acts(tool, effect, *card))
            co_yield {.moment = PlayStep::Moment::ToolActs, .card = card, .tool = tool};
    }
}

// A tool may be sold while the cards settle.
bool CardGameManager::Acts(const std::shared_ptr<CommanderCard>& tool, ToolEffect effect,
                           DealtCard& card) const {
    // While foreseeing, only effects that the tool lists as sure may act.
    const bool mayAct =
        !isForeseeing || std::ranges::find(tool->sureEffects, effect) != tool->sureEffects.end();
    // The tool may have no function for this moment, which is checked before the call. The result
    // tells whether it did something worth showing.
    return mayAct && Owns(tool) && (*tool).*effect && ((*tool).*effect)(*tool, card);
}

bool CardGameManager::Owns(const std::shared_ptr<CommanderCard>& tool) const {
    return std::ranges::find(MyCommanders, tool) != MyCommanders.end();
}

PlaySteps CardGameManager::DoCardBuffAction(std::shared_ptr<DealtCard> card, bool settlesAgain) {
    using enum PlayStep::Moment;
    const GameCard& words = *card->Card;
    if (words.CheckHasBuff("伏笔")) {
        // Only cards of this play that have not begun to settle gain the points. A card that
        // settles twice gives them twice, 20 in all.
        for (const auto& other : GetUnAttackedCards())
            other->ChangeAttackTemporyAndAni(10, CaculateSymbols::Addition);
        co_yield {.moment = BuffActs, .card = card, .buff = "伏笔", .points = 10};
    }
    if (words.CheckHasBuff("灵感")) {
        // Foreseeing must not pay out real money, though the step is still told.
        if (!isForeseeing) coinManager.ChangeMoney(2);
        co_yield {.moment = BuffActs, .card = card, .buff = "灵感", .points = 2};
    }
    if (words.CheckHasBuff("通透") && !settlesAgain) {
        // Off the table, the card is no longer found by PutLaidCardsOnPile or ReturnTableToDeck,
        // so it reaches neither pile nor deck. Before its last settlement this would cut the
        // remaining ones short, as IsInPlay would fail.
        std::erase(table.laid, card);
        co_yield {.moment = CardIsGone, .card = card, .buff = "通透"};
    }
    if (words.CheckHasBuff("温故知新")) {
        // Put on the card and not on its deal, so it outlasts the lesson. Every settlement adds
        // another buff: two of them leave 12 points.
        card->Card->AddBuff(CardBuff::QuickGeneratorCustomBuff(CardTypeEffectType::PointAdd, 6));
        co_yield {.moment = BuffActs, .card = card, .buff = "温故知新", .points = 6};
    }
}

// What it was worth stays part of the play when it is gone.
bool CardGameManager::IsInPlay(const std::shared_ptr<DealtCard>& card) const {
    return std::ranges::find(table.laid, card) != table.laid.end();
}

DealtCards CardGameManager::GetUnAttackedCards() const {
    DealtCards cards;
    for (const auto& card : CardsIsToAttack) {
        if (std::ranges::find(cardsHadAttack, card) == cardsHadAttack.end()) cards.push_back(card);
    }
    return cards;
}

// With a finished course outside Fuxi this returns before NextCourse, and the game stays in
// CountingGrade. The caller has to call NextCourse once the reward is done.
CardGameManager::AfterPlay CardGameManager::EndPlay(const std::optional<std::string>& finishedCourse) {
    AttackAllEndEvents.Invoke();
    if (teachMode == TeachMode::Fuxi || !finishedCourse) return NextCourse();
    OnCourseFinish.Invoke(*finishedCourse);
    return AfterPlay::CourseReward;
}

CardGameManager::AfterPlay CardGameManager::NextCourse() {
    // Attack has already taken this play off, so 0 means that the last one is over.
    if (table.AttackTimeRest > 0) {
        ++courseCount;
        // The row is emptied before DrawCards, which deals as many cards as there are empty slots.
        PutLaidCardsOnPile();
        gameStat = GameStat::SelectCard;
        DrawCards();
        return AfterPlay::NextPeriod;
    }
    // Both events run while the cards still lie on the table with their gifts for the lesson;
    // EndLesson then takes these away.
    BattleEndEvents.Invoke();
    OnClassOverEvents.Invoke("ClassOver");
    EndLesson();
    return AfterPlay::ClassOver;
}
