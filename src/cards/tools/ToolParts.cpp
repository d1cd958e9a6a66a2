/*
 * Builds the pieces that a tool is put together from. Conditions look at a card that settles,
 * deeds act on it or on the tool, and the functions further down wrap them into a Part. Making a
 * Part changes nothing yet: its attach writes callbacks or settings into a CommanderCard, and the
 * callbacks do their work later, when their moment comes. The numbers of a deed pass into its Part
 * unchanged, so the order in which deeds are joined is the order in which the text shows them.
 */
#include "cards/tools/ToolParts.h"

#include "base/RandomTool.h"
#include "calendar/Today.h"

#include <algorithm>

namespace tools {

namespace {

bool Contains(const auto& list, const auto& item) {
    return std::ranges::find(list, item) != list.end();
}

// The value goes two ways: into the effect, and into the numbers for the text, so the two cannot
// drift apart.
CardDeed Change(CaculateSymbols symbol, int value) {
    const auto number = static_cast<float>(value);
    return Sure(
        [=](CommanderCard&, DealtCard& card) {
            card.ChangeAttackTemporyAndAni(number, symbol);
            return true;
        },
        {number});
}

CardDeed ChangeTimes(CaculateSymbols symbol, int value) {
    const auto number = static_cast<float>(value);
    return Sure(
        [=](CommanderCard&, DealtCard& card) {
            card.ChangeAttackTimesTemporyAndAni(number, symbol);
            return true;
        },
        {number});
}

// Reads Count when the card settles, not when the tool is built, so whatever was counted earlier
// in the same play is included. With a Count of 0 or less it leaves the card alone and answers
// false. It has no numbers, since the amount is not known beforehand.
CardDeed ChangeByCount(CaculateSymbols symbol) {
    return Sure([=](const CommanderCard& tool, DealtCard& card) {
        if (tool.Count <= 0) return false;
        card.ChangeAttackTemporyAndAni(static_cast<float>(tool.Count), symbol);
        return true;
    });
}

// A moment holds one effect. A second Part for the same moment replaces the effect of the first,
// so deeds that belong together must be joined with Both before they come here.
Part Settling(CommanderCard::Effect CommanderCard::* moment, const Condition& which, const CardDeed& deed) {
    return {[=](CommanderCard& tool) {
                tool.*moment = [=](CommanderCard& tool, DealtCard& card) {
                    // The condition is asked first. For a card that does not fit, the deed is not
                    // run at all, and the answer is false.
                    return which(card) && deed.act(tool, card);
                };
                // Notes which moment is sure, as a member pointer, not a copy of the effect.
                if (deed.isSure) tool.sureEffects.push_back(moment);
            },
            deed.numbers};
}

} // namespace

CardDeed::CardDeed(CommanderCard::Effect act, std::vector<float> numbers)
    : act(std::move(act)), numbers(std::move(numbers)) {}
// Lets a Deed stand where a CardDeed is wanted, by ignoring the card. isSure stays false, because
// such a deed works on the tool itself: CountUp changes its Count.
CardDeed::CardDeed(const Deed& deed)
    : act([act = deed.act](CommanderCard& tool, DealtCard&) { return act(tool); }), numbers(deed.numbers) {}

CardDeed Sure(CommanderCard::Effect act, std::vector<float> numbers) {
    CardDeed deed(std::move(act), std::move(numbers));
    deed.isSure = true;
    return deed;
}

Condition Both(const Condition& first, const Condition& second) {
    return [=](const DealtCard& card) { return first(card) && second(card); };
}
bool Always(const DealtCard&) {
    return true;
}
Condition IsColor(CardColor color) {
    return [=](const DealtCard& card) { return card.Card->CheckCardColor(color); };
}
// The rules are fetched anew for each card, so a change in them counts from the next check on. One
// fitting number is enough; an empty list fits no card.
Condition IsNumber(std::vector<int> numbers) {
    return [=](const DealtCard& card) {
        const HandRules rules = CardGame().GetHandRules();
        return std::ranges::any_of(numbers,
                                   [&](int number) { return card.Card->CheckCardNo(number, rules); });
    };
}
// Compares the bare CardNo and does not ask the rules, so IsExactly({9}) refuses a 6 whatever
// IsNumber({9}) makes of it.
Condition IsExactly(std::vector<int> numbers) {
    return [=](const DealtCard& card) { return Contains(numbers, card.Card->CardNo); };
}
bool FormsHand(const DealtCard& card) {
    return !card.cardTypeEffects.empty();
}
Condition Forms(std::vector<CardType> hands) {
    return [=](const DealtCard& card) {
        return std::ranges::any_of(hands, [&](CardType hand) { return card.CheckHasCardTypeEffect(hand); });
    };
}
// Ignores the card it is given: at a given moment the answer is the same for the whole play.
Condition PlayIs(std::vector<CardType> hands) {
    return [=](const DealtCard&) { return Contains(hands, CardGame().CurrentCardType); };
}
bool IsStrengthened(const DealtCard& card) {
    return card.CheckHasCardBuff();
}
// Compares addresses, so another dealt card with the same Card is not taken for the first. The
// play must not be empty, as front() needs an element; the same holds for back() in IsLast.
bool IsFirst(const DealtCard& card) {
    return CardGame().CardsIsToAttack.front().get() == &card;
}
bool IsLast(const DealtCard& card) {
    return CardGame().CardsIsToAttack.back().get() == &card;
}

// Does two separate things: the buff goes to the underlying Card, while now changes only this
// dealt card. A buff of PointAdd adds to the score, and one of another type adds to the
// multiplier. The buff must not be null.
void Give(DealtCard& card, const CardBuff::Pointer& buff, int now) {
    card.Card->AddBuff(buff);
    card.ChangeAttackTemporyAndAni(static_cast<float>(now), buff->effectType == CardTypeEffectType::PointAdd
                                                                ? CaculateSymbols::Addition
                                                                : CaculateSymbols::MutipleyAddition);
}

CardDeed Score(int more) {
    return Change(CaculateSymbols::Addition, more);
}
CardDeed Multiplier(int more) {
    return Change(CaculateSymbols::MutipleyAddition, more);
}
CardDeed MultiplierTimes(int times) {
    return Change(CaculateSymbols::MutipleyMutiply, times);
}
CardDeed TotalTimes(int times) {
    return Change(CaculateSymbols::FinalMutiply, times);
}
CardDeed Settlements(int more) {
    return ChangeTimes(CaculateSymbols::Addition, more);
}
CardDeed SettlementsTimes(int times) {
    return ChangeTimes(CaculateSymbols::FinalMutiply, times);
}
// The buff is made inside the effect, so each card that settles gets one of its own, and a card
// that settles again gets another. Only more is told in the text, not now.
CardDeed Grow(CardTypeEffectType side, int more, int now) {
    return Sure(
        [=](CommanderCard&, DealtCard& card) {
            Give(card, CardBuff::QuickGeneratorCustomBuff(side, more), now);
            return true;
        },
        {static_cast<float>(more)});
}
CardDeed ScoreByCount() {
    return ChangeByCount(CaculateSymbols::Addition);
}
CardDeed MultiplierByCount() {
    return ChangeByCount(CaculateSymbols::MutipleyAddition);
}
// A Count of 3 with a share of 0.5 gives 1 + 3 * 0.5, a factor of 2.5. Without a count the factor
// would be 1, so it answers false instead of showing a change that does nothing.
CardDeed MultiplierTimesCount(float share) {
    return Sure(
        [=](const CommanderCard& tool, DealtCard& card) {
            if (tool.Count <= 0) return false;
            card.ChangeAttackTemporyAndAni(1 + static_cast<float>(tool.Count) * share,
                                           CaculateSymbols::MutipleyMutiply);
            return true;
        },
        {share});
}
CardDeed Both(const CardDeed& first, const CardDeed& second) {
    std::vector<float> numbers = first.numbers;
    numbers.insert(numbers.end(), second.numbers.begin(), second.numbers.end());
    CardDeed both(
        [=](CommanderCard& tool, DealtCard& card) {
            // The first answer is kept aside so that the second deed runs in either case. Written
            // as first || second, the second would be skipped whenever the first had acted.
            const bool acts = first.act(tool, card);
            return second.act(tool, card) || acts;
        },
        std::move(numbers));
    // One unsure half makes the whole unsure.
    both.isSure = first.isSure && second.isSure;
    return both;
}
// Rolls anew for each card, and only for cards that passed the condition, since Settling asks that
// first. isSure stays false even when the deed inside is sure, and the chance is not among the
// numbers.
CardDeed Perhaps(float chance, const CardDeed& deed) {
    return {[=](CommanderCard& tool, DealtCard& card) {
                return RandomTool::CheckRandom(chance) && deed.act(tool, card);
            },
            deed.numbers};
}

Deed CountUp(int more) {
    return {[=](CommanderCard& tool) {
                tool.Count += more;
                return true;
            },
            {static_cast<float>(more)}};
}
Deed Earn(int inspiration) {
    return {[=](CommanderCard& tool) {
                tool.Earn(inspiration);
                return true;
            },
            {static_cast<float>(inspiration)}};
}

Part OnActive(const Condition& which, const CardDeed& deed) {
    return Settling(&CommanderCard::PassiveEffect_OnActive, which, deed);
}
Part BeforeEach(const Condition& which, const CardDeed& deed) {
    return Settling(&CommanderCard::PassiveEffect_BeforeAttac, which, deed);
}
Part AfterEach(const Condition& which, const CardDeed& deed) {
    return Settling(&CommanderCard::PassiveEffect_AfterAttac, which, deed);
}
Part OnClassBegin(const Deed& deed) {
    return {[=](CommanderCard& tool) {
                // The callback holds the tool by reference, so the tool must stay at its address
                // as long as the callback can be called. With |= the deed runs even if hasNews is
                // already set, and a false answer does not wipe out earlier news.
                tool.OnClassBeggingEvent = [act = deed.act, &tool] { tool.hasNews |= act(tool); };
            },
            deed.numbers};
}
Part At(GameEvents CardGameManager::* moment, const Deed& deed) {
    return {[=](CommanderCard& tool) {
                tool.Join(moment, tool.CommanderCardName,
                          [act = deed.act, &tool] { tool.hasNews |= act(tool); });
            },
            deed.numbers};
}
// Unlike At, this hands the answer of act back to the event and leaves hasNews alone; an act that
// has news to show must set it.
Part WhenTold(AnythingEvents CardGameManager::* news,
              std::function<bool(CommanderCard& tool, const std::string& news)> act,
              std::vector<float> numbers) {
    return {[=](CommanderCard& tool) {
                tool.Join(news, tool.CommanderCardName,
                          [act, &tool](const std::string& what) { return act(tool, what); });
            },
            std::move(numbers)};
}

Part Raise(int GameConst::* rule, int amount) {
    return {[=](CommanderCard& tool) {
                // The same step serves both ways: for an amount of 2, direction 1 adds 2 to the
                // rule and direction -1 takes the same 2 off again.
                tool.Keep([=](int direction) { Today::Instance()->gameConst.*rule += direction * amount; });
            },
            {static_cast<float>(amount)}};
}
Part Counts(CommanderCountClearType until) {
    return {[=](CommanderCard& tool) { tool.countClearType = until; }};
}
Part Tells(std::function<std::string()> ownWords) {
    return {[=](CommanderCard& tool) { tool.GetCountEffectValueDelegate = ownWords; }};
}
// Needs no values of its own, so one constant serves for all tools; the tool to lock comes in as
// the argument.
const Part Locked{[](CommanderCard& tool) { tool.commmanderCardStat = CommmanderCardStat::Lock; }};

} // namespace tools
