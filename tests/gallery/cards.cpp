// What the card game offers without a screen.

#include "base/Expand.h"
#include "cards/CardGameManager.h"
#include "cards/tools/CommanderCardGenerator.h"
#include "cards/tools/ToolParts.h"
#include "gallery/Room.h"
#include "pupils/NV_Course.h"

namespace {

// Each card is its name and number followed by a space. An empty pointer becomes a dash, so a
// missing card still takes its place in the row.
std::string Names(const GameCards& cards) {
    std::string names;
    for (const auto& card : cards)
        names += (card ? card->CardName + std::to_string(card->CardNo) : "-") + " ";
    return names;
}
// Goes through the dealt card to the card it holds without a check at either step, so neither
// pointer may be null here, unlike in Names.
std::string Numbers(const DealtCards& row) {
    std::string numbers;
    for (const auto& card : row) numbers += std::to_string(card->Card->CardNo) + " ";
    return numbers;
}

// Each call makes a new card, so what one operation adds to it does not reach the next. It carries
// the illusion buff from the start, which is what the operations on buffs and attack times are
// shown with.
GameCard Strengthened() {
    GameCard card(9, "课堂练习", 9, CardColor::Red);
    card.AddBuff(CardBuff::Illusion());
    return card;
}

// The operations work on two kinds of state. Cards, builders and desks made inside a lambda end
// with the press, while changes made through CardGame() stay in the shared game. So the hand, the
// cards and the commanders shown further down depend on what was pressed before. GameBegging
// stands ahead of the operations that show the hand or count MyCards, and moving it changes what
// they have to work with when the buttons are pressed from top to bottom.
const gallery::Room cards(
    "卡牌",
    {
        {"GameCard::GetAttackTimes",
         [](gallery::Stage&) { return std::to_string(Strengthened().GetAttackTimes()); }},
        {"GameCard::BuffIsFull",
         [](gallery::Stage&) { return Strengthened().BuffIsFull() ? "有词条" : "没有词条"; }},
        {"GameCard::AddCommanderBuff",
         [](gallery::Stage&) {
             // The same card as in GetAttackTimes above, with an AdditionAttack of 2 on top, so
             // the two numbers can be compared to see what the commander's buff adds.
             GameCard card = Strengthened();
             card.AddCommanderBuff(CardBuff::QuickGeneratorCustomBuff(CardTypeEffectType::AdditionAttack, 2));
             return "结算" + std::to_string(card.GetAttackTimes()) + "次";
         }},
        {"CardTypeValue::CardTypeValue",
         [](gallery::Stage&) {
             return "倍数+" + std::to_string(CardTypeValue(CardType::同花, 5, 0, 2, 0).damageMutiply);
         }},
        {"CardGameManager::ClearCurrentTurnCardTypeValueAddition",
         [](gallery::Stage&) {
             // The pointer is dereferenced without a check, so the game must have a value for 一对.
             // The addition of 7 is written through the reference and the first number read before
             // the clearing; the second is read through the same reference, so a difference
             // between them is the work of the clearing.
             CardTypeValue& pair = *CardGame().GetOriginCardTypeEffectValue(CardType::一对);
             pair.currentTurnDamageMutiplyAddition = 7;
             const int before = pair.GetDamageMutiply();
             CardGame().ClearCurrentTurnCardTypeValueAddition();
             return std::to_string(before) + " → " + std::to_string(pair.GetDamageMutiply());
         }},
        {"CardGameManager::ClearTemGameEvent",
         [](gallery::Stage&) {
             // The listener counts in a local variable by reference, so its entry must not stay in
             // the game's list after the press. Invoke is called once before the clearing and once
             // after: the count is 1 if the second call no longer reaches the listener and 2 if it
             // does.
             int heard = 0;
             CardGame().UseItemEvets.Add(
                 {"一时", 1, [&heard] { ++heard; }, CardBuffExistType::CurrentBattle});
             CardGame().UseItemEvets.Invoke();
             CardGame().ClearTemGameEvent();
             CardGame().UseItemEvets.Invoke();
             return "听见" + std::to_string(heard) + "次";
         }},
        {"GetCombinations",
         [](gallery::Stage&) {
             // Two out of three values, whatever their order, make three pairs: 6 with 9, 6 with
             // 10 and 9 with 10.
             std::string pairs;
             for (const auto& pair : GetCombinations(std::vector{6, 9, 10}, 2))
                 pairs += std::to_string(pair[0]) + "和" + std::to_string(pair[1]) + " ";
             return pairs;
         }},
        {"CardGameManager::AddOneRoundData",
         [](gallery::Stage&) {
             // Emptied first, so that the last entry can only be the one this press adds; what the
             // game had gathered in the pool is lost with it. back() needs an entry, so
             // AddOneRoundData has to have added one.
             CardGame().OneRoundDataPool.clear();
             CardGame().AddOneRoundData("试过了");
             return CardGame().OneRoundDataPool.back();
         }},
        {"CommanderCardGenerator::CheckOneRoundDataPoolDontContains",
         [](gallery::Stage&) {
             // The same text is asked for twice on an emptied pool, and the answers are shown as
             // digits, 1 for true and 0 for false. 10 means that the first call also entered the
             // text, so the second one found it. The first answer is kept in a variable because
             // the order in which the operands of + are evaluated is not fixed.
             CardGame().OneRoundDataPool.clear();
             const bool first = CommanderCardGenerator::CheckOneRoundDataPoolDontContains("图钉");
             return std::to_string(first) +
                    std::to_string(CommanderCardGenerator::CheckOneRoundDataPoolDontContains("图钉"));
         }},
        {"CommanderCardGenerator::GetCommanderCardCount",
         [](gallery::Stage&) {
             return std::to_string(CommanderCardGenerator::GetCommanderCardCount("哑铃"));
         }},
        {"CommanderCardGenerator::MutiplyBaseAttack",
         [](gallery::Stage&) {
             // Both arguments have a fraction, so the texts show what each function makes of it.
             return "分数+" + CommanderCardGenerator::MutiplyBaseAttack(0.5f) + " 倍数+" +
                    CommanderCardGenerator::MutiplyBaseMutiply(1.4f);
         }},
        {"CommanderCard::Builder",
         [](gallery::Stage&) {
             const auto stick =
                 CommanderCard::Builder()
                     .SetCommonInfo("教鞭", "点到的一张卡牌（分数+8）", Rarity::Rare,
                                    CommanderCardEffectType::Active)
                     .SetSelectTargetRule(1, [](const auto& cards) { return cards.size() == 1; })
                     .SetSelectTargetActiveEffect(tools::Score(8).act)
                     .SetNoneTargetActiveEffect([](auto&) { return false; })
                     .Build();
             // The dealt card wraps a new card of its own, so the effect does not touch the cards
             // of the game.
             DealtCards cards{std::make_shared<DealtCard>(std::make_shared<GameCard>(Strengthened()))};
             const int before = cards[0]->Score();
             // The effect without a target is tried first. It returns false here, so the rule is
             // asked next; one card meets size() == 1, and only then does the effect run on it.
             // The score before is read ahead of this, because the effect changes the dealt card
             // in place.
             if (!stick->NoneTargetActiveEffect(*stick) && stick->SelectTargetRule(cards))
                 stick->SelectTargetActiveEffect(*stick, *cards[0]);
             return std::to_string(before) + " → " + std::to_string(cards[0]->Score());
         }},
        {"CommanderCard::Builder::SetOnGainEvent",
         [](gallery::Stage&) {
             std::string heard;
             const auto bell = CommanderCard::Builder()
                                   .SetCommonInfo("手铃", "叮。", Rarity::Epic)
                                   .SetLock()
                                   .SetCourtEffectDelegate([] { return "叮"; })
                                   .SetPassiveEffect_OnActive(tools::Score(1).act)
                                   .SetPassiveEffect_BeforeAttac(tools::Score(1).act)
                                   .SetPassiveEffect_AfterAttac(tools::Score(1).act)
                                   .SetOnClassBegginEvent([&heard] { heard += "上课"; })
                                   .SetOnGainEvent(
                                       CommanderEffectSaverType::NeedLoad, [&heard] { heard += "拿起"; },
                                       [&heard] { heard += "放下"; })
                                   .Build();
             // Runs the hooks in the order of a tool's life: gained, class begins, lost. With each
             // callback run once the text reads 拿起上课放下. The passive effects and the court text are
             // set on the builder but not called by this operation.
             bell->OnGainEvent();
             bell->OnClassBeggingEvent();
             bell->OnLoseEvent();
             return heard;
         }},
        {"Artifact::Builder::SetEvent",
         [](gallery::Stage&) {
             // Starts at 0 and becomes 6 in the first callback, so a 6 after the name shows that
             // OnGainEvent reached it. The second callback, which sets it back to 0, is not called
             // here.
             int windows = 0;
             const auto policy = Artifact::Builder()
                                     .SetCommonInfo("开窗上课", "教室里有风。", 2)
                                     .SetEvent(
                                         CommanderEffectSaverType::NeedLoad, [&windows] { windows = 6; },
                                         [&windows] { windows = 0; })
                                     .Build();
             policy->OnGainEvent();
             return policy->ArtifactName + std::to_string(windows);
         }},
        {"CommanderCardGenerator::CountRoster",
         [](gallery::Stage&) {
             // A generator made for this press, filled by Genearte before the roster is counted;
             // the number shown is the size of its own list.
             CommanderCardGenerator generator;
             generator.Genearte();
             generator.CountRoster();
             return std::to_string(generator.commanderCards.size());
         }},
        {"CardGameManager::GameBegging",
         [](gallery::Stage&) {
             CardGame().GameBegging();
             return Numbers(CardGame().table.hand);
         }},
        {"CardGameManager::GetGameCards",
         [](gallery::Stage&) {
             const GameCards drawn = CardGame().GetGameCards(3);
             // The cards drawn are handed back to the game one by one, so they remain in play
             // after the press and do not end with the local list.
             for (const auto& card : drawn) CardGame().AddCardToMyCards(card);
             return Names(drawn);
         }},
        {"CardGameManager::CloneNewGameCard",
         [](gallery::Stage&) { return Names({CardGame().CloneNewGameCard("讲解", CardColor::Green)}); }},
        {"CardGameManager::DropMyCardAndReset",
         [](gallery::Stage&) {
             CardGame().DropMyCardAndReset();
             return std::to_string(CardGame().MyCards.size()) + "张在牌库";
         }},
        {"CardGameManager::ReSortAllCardPos",
         [](gallery::Stage&) {
             // Gives the last card of the hand a new number first, so that the sorting has a
             // change to deal with. An empty hand skips this, since back() must not be called on
             // an empty container. The number is changed on the card itself and remains after the
             // press.
             if (!CardGame().table.hand.empty()) CardGame().table.hand.back()->Card->CardNo = 13;
             CardGame().ReSortAllCardPos();
             return Numbers(CardGame().table.hand);
         }},
        {"CardGameManager::DoAllCommanderEffect",
         [](gallery::Stage&) {
             CardGame().DoAllCommanderEffect();
             // Counts the commanders the game holds, not the effects that ran, so 0 simply means
             // that there are none.
             return std::to_string(CardGame().MyCommanders.size()) + "个教学工具";
         }},
        {"BeikeData::ChangeCommander",
         [](gallery::Stage&) {
             // A copy, so the game's own desk keeps its commander and cost. AllCommanders must not
             // be empty, as front() is used without a check.
             BeikeData desk = CardGame().beikeData;
             desk.ChangeCommander(*CardGame().AllCommanders.front());
             return desk.CommanderCardName + " " + std::to_string(desk.ManagerCost);
         }},
        {"BeikeData::checkOff",
         [](gallery::Stage&) {
             BeikeData desk = CardGame().beikeData;
             desk.priceOff = 1;
             desk.checkOff();
             // The first price comes from the game's own data and the second from the changed
             // copy, so the arrow shows what checkOff made of a priceOff of 1.
             return std::to_string(CardGame().beikeData.HireCost) + " → " + std::to_string(desk.HireCost);
         }},
        {"NV_Course::GetCoin",
         [](gallery::Stage&) { return std::to_string(NV_Course{.CourseLevel = 2}.GetCoin()); }},
    });

} // namespace
