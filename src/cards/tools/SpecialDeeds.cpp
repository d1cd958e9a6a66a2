/*
 * Supplies the conditions, deeds and parts for tools that need more than the common building
 * blocks. Each function returns a small object around a lambda, often with the numbers for the
 * text, and the roster combines these into rows. Conditions look at a card, deeds change a card, a
 * tool or the game, and parts made with WhenTold wait for news and pick out what concerns them
 * from its text. They share the running game behind CardGame() and the marks of the day, through
 * which a tool remembers that it has already worked today.
 */
#include "cards/tools/SpecialDeeds.h"

#include "base/Expand.h"
#include "base/RandomTool.h"
#include "cards/tools/CommanderCardGenerator.h"
#include "engine/NumberText.h"
#include "engine/Record.h"
#include "goods/CaughtFish.h"
#include "goods/FoodRateEnum.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "ui/ScreenEffects.h"
#include "ui/UIManager.h"

#include <algorithm>

namespace tools {

namespace {

// Each 5 points of inspiration add 0.1 to the factor. MultiplierForInspiration also hands both
// numbers to the text, so it follows a change made here.
constexpr float InspirationForAShare = 5;
constexpr float Share = 0.1f;
// Begins the mark that holds the hand of the day. HandOfToday searches for it by its words, so no
// other mark may contain them.
const std::string Album = "纪念相册";

bool IsFirstToday(const std::string& mark) {
    return CommanderCardGenerator::CheckOneTurnDataPoolDontContains(mark);
}

void Announce(const std::string& news) {
    UIManager::Instance()->ShowNews(news);
}

// Where no tools are seen
void EarnSomewhere(const std::string& news, int inspiration) {
    Announce(news);
    CardGame().coinManager.ChangeMoney(inspiration);
    ScreenEffects::Instance()->ShowDamageNumberAtScreenCenter(inspiration,
                                                              ScreenEffects::DamageNumberType::GetCoin);
}

CardBuff::Pointer ForThisLesson(int score) {
    return CardBuff::QuickGeneratorTemBuff(CardTypeEffectType::PointAdd, score);
}

// The last card of the hand is the rightmost one. With an empty hand it gives nothing and says so,
// which the deeds pass on as their own result.
bool GiveToRightmostInHand(int score) {
    const DealtCards& hand = CardGame().table.hand;
    if (hand.empty()) return false;
    Give(*hand.back(), ForThisLesson(score), score);
    return true;
}

float FactorFor(int inspiration) {
    // Divides as floating point, so shares count in part: 7 points give 7 / 5 * 0.1 + 1 = 1.14,
    // and none give 1.
    return static_cast<float>(inspiration) / InspirationForAShare * Share + 1;
}
float FactorNow() {
    return FactorFor(CardGame().coinManager.money);
}

// Common ground of the tools that wait for a finished course. The news is JSON and may also tell
// of other things than courses, so the category is checked before the caller's own question. The
// lambda keeps copies of both arguments, as it runs long after this call has returned.
Part After(std::function<bool(const CourseTemData& course)> which, const Deed& deed) {
    return WhenTold(
        &CardGameManager::OnCourseFinish,
        [=](CommanderCard& tool, const std::string& news) {
            const auto course = engine::FromJson<CourseTemData>(engine::ParseJson(news));
            if (course.anythingDelegateCatogery != AnythingDelegateCatogery::Course || !which(course))
                return false;
            // Sets hasNews to the result of the deed and returns that same result. News about
            // other courses leaves hasNews as it was.
            return tool.hasNews = deed.act(tool);
        },
        deed.numbers);
}

// "Fish：鲫鱼：1.25" gives how hard the fish fought.
std::optional<FishDifficulty> CaughtNow(const std::string& news) {
    const std::vector<std::string> parts = Expand::SplitStrInfo(news);
    // Relies on the split giving at least one part. Other news, such as "Rubish", ends here. The
    // difficulty is looked up by the second part, the kind of fish; the third isn't used.
    if (parts[0] != "Fish" || parts.size() < 2) return std::nullopt;
    return CaughtFish::GetFishDifficulty(parts[1]);
}

} // namespace

// The mark function names what should happen once a day and returns nothing for a card that
// doesn't matter; that is tested first, so no mark is left for it. A yes uses up the mark, so this
// belongs behind any other condition. The mark depends on the card alone, so two tools with the
// same function would share it.
Condition IsNewToday(std::string (*mark)(const DealtCard& card)) {
    return [=](const DealtCard& card) {
        const std::string today = mark(card);
        return !today.empty() && IsFirstToday(today);
    };
}
std::string FirstColor(const DealtCard& card) {
    // A card of several colors counts only for its first one. Each card needs at least one color.
    return "色卡" + engine::NameOf(card.Card->CardColor.front());
}
std::string FirstHand(const DealtCard& card) {
    // Cards outside the hand are sorted out first, which also keeps front() from being called when
    // there is no effect.
    return FormsHand(card) ? card.cardTypeEffects.front().EffectName : "";
}
// The card has to have the number itself, and it is counted along with the others. With IsAmong(3,
// 6) a play of 6, 6, 6, 2 lets the three sixes pass but not the 2.
Condition IsAmong(int least, int number) {
    return [=, isNumber = IsNumber({number})](const DealtCard& card) {
        return isNumber(card) && std::ranges::count_if(CardGame().CardsIsToAttack, [&](const auto& each) {
                                     return isNumber(*each);
                                 }) >= least;
    };
}
bool IsPoorest(const DealtCard& card) {
    const auto score = [](const auto& each) { return each->attack.finalBaseValue; };
    // Compares by identity, so among equal scores only the first card in the play passes. It is
    // worked out anew each time: of 8, 12 and 20 the 8 is poorest, but once it has risen to 16 it
    // is the turn of the 12. The play must not be empty.
    return std::ranges::min_element(CardGame().CardsIsToAttack, {}, score)->get() == &card;
}
Condition PlayHas(std::size_t cards) {
    return [=](const DealtCard&) { return CardGame().CardsIsToAttack.size() == cards; };
}
bool PlayHasJoinedCard(const DealtCard&) {
    return std::ranges::any_of(CardGame().CardsIsToAttack,
                               [](const auto& card) { return card->Card->CardColor.size() > 1; });
}
std::string PinnedCard(const DealtCard& card) {
    // The same mark for each card, so it works once a day. Only the last card leaves it; the cards
    // before it don't use it up.
    return IsLast(card) ? "图钉出牌" : "";
}
bool IsLastPlay(const DealtCard&) {
    // Holds when no plays remain, so the play being settled must already have been taken off.
    return CardGame().table.AttackTimeRest <= 0;
}

CardDeed ToAnyWaiting(CardColor color, const CardDeed& deed) {
    return {[=](CommanderCard& tool, DealtCard&) {
                DealtCards cards = CardGame().GetUnAttackedCards();
                // The list is a local copy, so removing the other colors from it leaves the game
                // untouched.
                std::erase_if(cards, [=](const auto& card) { return !card->Card->CheckCardColor(color); });
                const auto card = Expand::GetRandomOne(cards);
                // Without a matching card the pick is empty and the deed doesn't run. The numbers
                // of the inner deed are passed on below, or the # in the text would stay.
                return card && deed.act(tool, *card);
            },
            deed.numbers};
}
CardDeed ToLowestWaiting(const CardDeed& deed) {
    return Sure(
        [=](CommanderCard& tool, DealtCard&) {
            const DealtCards cards = CardGame().GetUnAttackedCards();
            const auto lowest =
                std::ranges::min_element(cards, {}, [](const auto& card) { return card->Card->CardNo; });
            // Of several cards with the lowest number the first one gains. The check against the
            // end comes first, as there may be no cards left waiting.
            return lowest != cards.end() && deed.act(tool, **lowest);
        },
        deed.numbers);
}
CardDeed ScoreToAllWaiting() {
    return Sure([](CommanderCard&, const DealtCard& card) {
        const DealtCards cards = CardGame().GetUnAttackedCards();
        for (const auto& each : cards)
            each->ChangeAttackTemporyAndAni(card.attack.finalBaseValue, CaculateSymbols::Addition);
        return !cards.empty();
    });
}
CardDeed ScoreToRightmostInHand() {
    return {[](CommanderCard&, const DealtCard& card) { return GiveToRightmostInHand(card.Score()); }};
}
CardDeed ScoreToHand(int more) {
    return {[=](CommanderCard&, DealtCard&) {
                for (const auto& card : CardGame().table.hand) Give(*card, ForThisLesson(more), more);
                return !CardGame().table.hand.empty();
            },
            {static_cast<float>(more)}};
}
// Looks at the whole play, the card itself included. With scores 10, 25 and 12 the 12 becomes 37;
// if the card is itself the best with 30, it gets to 60. Starting at 0 means that nothing is ever
// taken away.
CardDeed ScoreOfBest() {
    return Sure([](CommanderCard&, DealtCard& card) {
        float best = 0;
        for (const auto& each : CardGame().CardsIsToAttack)
            best = std::max(best, each->attack.finalBaseValue);
        card.ChangeAttackTemporyAndAni(best, CaculateSymbols::Addition);
        return true;
    });
}
CardDeed ScoreOfAllCounts() {
    return Sure([](CommanderCard&, DealtCard& card) {
        int counts = 0;
        // Adds up all owned tools, including the one at work.
        for (const auto& tool : CardGame().MyCommanders) counts += tool->Count;
        if (counts > 0) card.ChangeAttackTemporyAndAni(static_cast<float>(counts), CaculateSymbols::Addition);
        return counts > 0;
    });
}
// The first card costs nothing and each further one lowers the gain. With 40 and 8, one card gets
// 40 and each of three cards gets 40 - 8 * 2 = 24. A play that fills all slots gets nothing.
CardDeed ScoreUnlessFull(int most, int lessForEach) {
    return Sure(
        [=](CommanderCard&, DealtCard& card) {
            const std::size_t cards = CardGame().CardsIsToAttack.size();
            if (cards >= CardTable::PlaySlots) return false;
            card.ChangeAttackTemporyAndAni(
                static_cast<float>(most - lessForEach * (static_cast<int>(cards) - 1)),
                CaculateSymbols::Addition);
            return true;
        },
        {static_cast<float>(most), static_cast<float>(lessForEach)});
}
// Two for each discard and three discards left make +6 on the multiplier. With none left it
// reports that nothing was done.
CardDeed MultiplierForDiscards(int each) {
    return Sure(
        [=](CommanderCard&, DealtCard& card) {
            const int discards = CardGame().table.DropCardTimeRest;
            if (discards <= 0) return false;
            card.ChangeAttackTemporyAndAni(static_cast<float>(each * discards),
                                           CaculateSymbols::MutipleyAddition);
            return true;
        },
        {static_cast<float>(each)});
}
CardDeed MultiplierForInspiration() {
    return Sure(
        [](CommanderCard&, DealtCard& card) {
            // Without inspiration the factor would be 1 or less, so the card is left alone.
            if (CardGame().coinManager.money <= 0) return false;
            card.ChangeAttackTemporyAndAni(FactorNow(), CaculateSymbols::MutipleyMutiply);
            return true;
        },
        {InspirationForAShare, Share});
}
std::string FactorForInspiration() {
    const BeikeData& desk = CardGame().beikeData;
    // While this very tool is on offer and not yet hired, the text counts its price as already
    // spent. With 30 points and a price of 12 it shows the factor for 18, which is 1.36. A price
    // above what is left counts as 0 points, so the factor is 1.
    const bool isToPay = desk.CommanderCardName == "璀璨水晶" && !desk.CommanderIsHire;
    if (!isToPay) return engine::GeneralText(FactorNow()) + "倍";
    // Its price will be gone by then.
    const int left = std::max(0, CardGame().coinManager.money - desk.ManagerCost);
    return engine::GeneralText(FactorFor(left)) + "倍（已扣掉它的价钱）";
}
CardDeed SwapScoreAndMultiplier() {
    return Sure([](CommanderCard&, DealtCard& card) {
        // Has to be taken before either change, as the first one already alters the score. With
        // score 10 and multiplier 4 the difference is 6: the score drops by 6 to 4 and the
        // multiplier rises by 6 to 10.
        const float difference = card.attack.finalBaseValue - card.attack.finalBaseValueMutiply;
        card.ChangeAttackTemporyAndAni(-difference, CaculateSymbols::Addition, "调换！");
        card.ChangeAttackTemporyAndAni(difference, CaculateSymbols::MutipleyAddition, "调换！", false);
        return true;
    });
}
CardDeed LearnWord(float chance) {
    return {[=](CommanderCard&, DealtCard& card) {
                // A new word is drawn only if the chance comes up, and the result also depends on
                // whether the card takes it.
                return RandomTool::CheckRandom(chance) && card.AddBuff(CardBuff::RandomOne());
            },
            {chance * 100}};
}
// Reports no number, so it takes no # in the text. 小红花 puts CountUp(1) beside an efficiency of
// 0.01, so that one point of its count stands for one percent; the two have to be changed
// together.
CardDeed MakePupilsLearn(float efficiency) {
    return {[=](CommanderCard&, DealtCard&) {
        for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent())
            pupil->AddBuff(CommanderCardGenerator::QuickBuildOneDayBuff(
                StudentProperty::BultEfficent, StudentBuffValueType::Add, efficiency));
        return true;
    }};
}

// The first call of the day draws a hand and keeps it as a mark, and later calls read the name
// back from there. That way the text of the tool and its counting agree all day, whichever asks
// first.
std::string HandOfToday() {
    const std::string mark = CommanderCardGenerator::GetOneTurnData(Album);
    if (!mark.empty()) return Expand::SplitStrInfo(mark).back();
    const auto hand = static_cast<CardType>(
        World::Current().Get<engine::Random>().Range(0, static_cast<int>(CardType::一对)));
    CardGame().AddOneTurnData(Expand::CombineStrInfo(Album, engine::NameOf(hand)));
    return engine::NameOf(hand);
}
// Fixes the hand when class begins. It always reports false, although the draw is kept.
Deed FindHandOfToday() {
    return {[](CommanderCard&) {
        HandOfToday();
        return false;
    }};
}
Deed CountPlayOfToday() {
    return {[](CommanderCard& tool) {
                const std::optional<CardType> hand = CardGame().CurrentCardType;
                // The 1 reported below just fills the text, so it has to be changed along with
                // this step.
                if (hand && engine::NameOf(*hand) == HandOfToday()) ++tool.Count;
                return false;
            },
            {1}};
}
Deed LevelUpFirstHand() {
    return {[](const CommanderCard& tool) {
        const std::optional<CardType> hand = CardGame().CurrentCardType;
        if (!IsFirstToday(tool.CommanderCardName) || !hand) return false;
        CardGame().LevelUpCardType(*hand, 1);
        Announce(engine::NameOf(*hand) + "牌型已升级！");
        return true;
    }};
}
Deed CopyOnlyCard() {
    return {[](const CommanderCard& tool) {
        const DealtCards& cards = CardGame().CardsIsToAttack;
        // The mark is left before the cards are counted, so the first play of the day uses it up
        // even when it has several cards. A single card played later that day isn't copied.
        if (!IsFirstToday(tool.CommanderCardName) || cards.size() != 1) return false;
        // Puts a clone on the discard pile, so that the copy and the original are separate cards.
        CardGame().DropCards.push_back(CardGameManager::CloneCard(*cards.front()->Card));
        CardGame().CardCopied(*cards.front());
        Announce("发动效果！" + tool.CommanderCardName + "！");
        return true;
    }};
}
Deed InheritDiscarded() {
    return {[](CommanderCard&) {
        const DealtCards& cards = CardGame().CardsJustDropped;
        // Works only for a discard of exactly one card, and only if there is still a card in the
        // hand to receive its score.
        return cards.size() == 1 && GiveToRightmostInHand(cards.front()->Score());
    }};
}
Deed MixCounts() {
    return {[](const CommanderCard& tool) {
        // Copies the list but not the tools in it: removing entries leaves the owned tools alone,
        // while the new counts written at the end reach them. Tools without a count are taken out,
        // so they neither give nor receive any. The sum stays the same; 3, 0 and 5 may become 2, 4
        // and 2.
        CommanderCards counting = CardGame().MyCommanders;
        std::erase_if(counting, [](const auto& each) {
            return each->countClearType == CommanderCountClearType::NoCount;
        });
        std::vector<int> counts;
        for (const auto& each : counting) counts.push_back(each->Count);
        counts = CommanderCardGenerator::RedistributeWithSameSum(counts);
        for (std::size_t i = 0; i < counts.size(); ++i) counting[i]->Count = counts[i];
        Announce("发动效果！" + tool.CommanderCardName + "！");
        return true;
    }};
}

Part EarnForDiscards(int each) {
    return WhenTold(&CardGameManager::OnClassOverEvents,
                    [=](const CommanderCard& tool, const std::string& news) {
                        if (news != "ClassOver") return false;
                        const int gain = each * CardGame().table.DropCardTimeRest;
                        EarnSomewhere(
                            tool.CommanderCardName + "生效！获得" + std::to_string(gain) + "教学灵感", gain);
                        return true;
                    },
                    {static_cast<float>(each)});
}
Part SettleFromLowest() {
    // Both events are assigned, so another part of the same tool that sets them would replace
    // these. Losing the tool sets 顺序 and doesn't bring back whatever order held before.
    return {[](CommanderCard& tool) {
        tool.OnGainEvent = [] { CardGame().playCardArrangeType = PlayCardArrangeType::倒序; };
        tool.OnLoseEvent = [] { CardGame().playCardArrangeType = PlayCardArrangeType::顺序; };
    }};
}
Part AfterCourse(CourseCatogery category, const Deed& deed) {
    return After([=](const CourseTemData& course) { return course.courseCatogery == category; }, deed);
}
Part AfterCourseOfLevel(int level, const Deed& deed) {
    return After([=](const CourseTemData& course) { return course.CourseLevel == level; }, deed);
}
Part AfterSale(const Deed& deed) {
    return WhenTold(
        &CardGameManager::OnRemoveCommanders,
        [=](CommanderCard& tool, const std::string& news) {
            if (Expand::SplitStrInfo(news).front() != "RemoveCommander") return false;
            // The news always says +1, so the deed passed in should count up by one.
            Announce(tool.CommanderCardName + "计数+1");
            return deed.act(tool);
        },
        deed.numbers);
}
Part CountFish() {
    return WhenTold(&CardGameManager::OnGainFish, [](CommanderCard& tool, const std::string& news) {
        const std::optional<FishDifficulty> fish = CaughtNow(news);
        if (!fish) return false;
        // Harder fish count more, but each catch gives at least 1: a difficulty with the value 4
        // adds 3, and those with 2 or less add 1.
        const int more = std::max(1, static_cast<int>(*fish) - 1);
        Announce(tool.CommanderCardName + "生效:计数+" + std::to_string(more) + "!");
        tool.Count += more;
        return true;
    });
}
Part EarnFromFish() {
    return WhenTold(&CardGameManager::OnGainFish, [](const CommanderCard& tool, const std::string& news) {
        const std::optional<FishDifficulty> fish = CaughtNow(news);
        // The mark joins the tool's name and the difficulty, so each difficulty pays once a day,
        // by its own numeric value. Easy ones pay nothing.
        if (fish && IsFirstToday(tool.CommanderCardName + engine::NameOf(*fish)) &&
            *fish != FishDifficulty::Easy)
            EarnSomewhere(tool.CommanderCardName + "生效！", static_cast<int>(*fish));
        return false;
    });
}
Part EarnFromRubbish(int inspiration) {
    return WhenTold(&CardGameManager::OnGainFish,
                    [=](const CommanderCard& tool, const std::string& news) {
                        // The text of the news is tested first, so catching a fish doesn't use up
                        // the day's mark. The spelling has to stay the same as that of the sender.
                        if (news != "Rubish" || !IsFirstToday(tool.CommanderCardName)) return false;
                        EarnSomewhere(tool.CommanderCardName + "生效！", inspiration);
                        return true;
                    },
                    {static_cast<float>(inspiration)});
}
Part EarnFromDishes() {
    return WhenTold(&CardGameManager::OnCookingEvents, [](const CommanderCard& tool,
                                                          const std::string& news) {
        const std::vector<std::string> parts = Expand::SplitStrInfo(news);
        // The rating is the last part of the news. If its name isn't known there is no value and
        // nothing is paid. One is added to the rating, so that one with the value 0 still earns 1.
        const auto rate = parts[0] == "Cooking" ? engine::ValueOf<FoodRateEnum>(parts.back()) : std::nullopt;
        if (rate) EarnSomewhere(tool.CommanderCardName + "生效！", static_cast<int>(*rate) + 1);
        return false;
    });
}

} // namespace tools
