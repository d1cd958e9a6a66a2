#pragma once

#include "cards/tools/ToolParts.h"
#include "pupils/NV_Course.h"

// What only one tool does, or a few of a family.
namespace tools {

// Which cards
Condition IsNewToday(std::string (*mark)(const DealtCard& card));
std::string FirstColor(const DealtCard& card);
std::string FirstHand(const DealtCard& card);
std::string PinnedCard(const DealtCard& card);
// There are so many of this number in the play.
Condition IsAmong(int least, int number);
bool IsPoorest(const DealtCard& card);
Condition PlayHas(std::size_t cards);
bool PlayHasJoinedCard(const DealtCard& card);
bool IsLastPlay(const DealtCard& card);

// What happens to them, or to others that have not settled yet
CardDeed ToAnyWaiting(CardColor color, const CardDeed& deed);
CardDeed ToLowestWaiting(const CardDeed& deed);
CardDeed ScoreToAllWaiting();
CardDeed ScoreToRightmostInHand();
CardDeed ScoreToHand(int more);
CardDeed ScoreOfBest();
CardDeed ScoreOfAllCounts();
// So much less for each card of the play but one. Nothing for a full play
CardDeed ScoreUnlessFull(int most, int lessForEach);
CardDeed MultiplierForDiscards(int each);
CardDeed MultiplierForInspiration();
std::string FactorForInspiration();
CardDeed SwapScoreAndMultiplier();
CardDeed LearnWord(float chance);
CardDeed MakePupilsLearn(float efficiency);

// What the tool does at other moments
Deed CountPlayOfToday();
std::string HandOfToday();
Deed FindHandOfToday();
Deed LevelUpFirstHand();
Deed CopyOnlyCard();
Deed InheritDiscarded();
Deed MixCounts();

Part EarnForDiscards(int each);
Part SettleFromLowest();
Part AfterCourse(CourseCatogery category, const Deed& deed);
Part AfterCourseOfLevel(int level, const Deed& deed);
Part AfterSale(const Deed& deed);
Part CountFish();
Part EarnFromFish();
Part EarnFromRubbish(int inspiration);
Part EarnFromDishes();

} // namespace tools
