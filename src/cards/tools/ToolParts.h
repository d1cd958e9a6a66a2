#pragma once

#include "calendar/GameConst.h"
#include "cards/CardGameManager.h"

#include <functional>
#include <vector>

// What the rows of the teaching tools are made of: a moment, the cards it is about, and what happens then.
//
//     OnActive(IsColor(CardColor::Red), Multiplier(6))
namespace tools {

// What a tool does, and the numbers that its text tells of it. Answers whether there was something to do.
struct Deed {
    std::function<bool(CommanderCard& tool)> act;
    std::vector<float> numbers = {};
};

// The same with the card that settles.
struct CardDeed {
    CommanderCard::Effect act;
    std::vector<float> numbers = {};
    // It does the same whatever chance says, and changes nothing but the cards of the play.
    bool isSure = false;

    CardDeed(CommanderCard::Effect act, std::vector<float> numbers = {});
    CardDeed(const Deed& deed);
};
CardDeed Sure(CommanderCard::Effect act, std::vector<float> numbers = {});

using Condition = std::function<bool(const DealtCard& card)>;

// One thing about a tool. Its numbers stand in the tool's text where there is a #, in their order.
struct Part {
    std::function<void(CommanderCard& tool)> attach;
    std::vector<float> numbers = {};
};

// Which cards
Condition Both(const Condition& first, const Condition& second);
bool Always(const DealtCard& card);
Condition IsColor(CardColor color);
// Seen through the lens, when the teacher has one: it takes a 6 for a 9.
Condition IsNumber(std::vector<int> numbers);
Condition IsExactly(std::vector<int> numbers);
bool FormsHand(const DealtCard& card);
Condition Forms(std::vector<CardType> hands);
Condition PlayIs(std::vector<CardType> hands);
// Bears a word that the teacher has given it.
bool IsStrengthened(const DealtCard& card);
bool IsFirst(const DealtCard& card);
bool IsLast(const DealtCard& card);

// What happens to them
void Give(DealtCard& card, const CardBuff::Pointer& buff, int now);
CardDeed Score(int more);
CardDeed Multiplier(int more);
CardDeed MultiplierTimes(int times);
// Score and multiplier at once
CardDeed TotalTimes(int times);
CardDeed Settlements(int more);
CardDeed SettlementsTimes(int times);
// For good, and so much in this play already
CardDeed Grow(CardTypeEffectType side, int more, int now);
// As much as the tool has counted
CardDeed ScoreByCount();
CardDeed MultiplierByCount();
// A share more for each that the tool has counted
CardDeed MultiplierTimesCount(float share);
CardDeed Both(const CardDeed& first, const CardDeed& second);
CardDeed Perhaps(float chance, const CardDeed& deed);

// What the tool does with itself
Deed CountUp(int more);
Deed Earn(int inspiration);

// When
Part OnActive(const Condition& which, const CardDeed& deed);
Part BeforeEach(const Condition& which, const CardDeed& deed);
Part AfterEach(const Condition& which, const CardDeed& deed);
Part OnClassBegin(const Deed& deed);
Part At(GameEvents CardGameManager::* moment, const Deed& deed);
Part WhenTold(AnythingEvents CardGameManager::* news,
              std::function<bool(CommanderCard& tool, const std::string& news)> act,
              std::vector<float> numbers = {});

// Whatever else there is to a tool
Part Raise(int GameConst::* rule, int amount);
Part Counts(CommanderCountClearType until);
Part Tells(std::function<std::string()> ownWords);
extern const Part Locked;

} // namespace tools
