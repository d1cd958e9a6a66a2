/*
 * Picks the best hand out of a list of cards. FindHand asks two finders, one for runs and colors
 * and one for equal numbers, and keeps the hand whose CardType has the smaller number, as the
 * enumeration puts the best first. A found hand names its cards by their index in the list that
 * was passed in, so the indexes mean nothing once that list is reordered. Nothing is kept between
 * calls.
 */
#include "cards/CardType.h"

#include <algorithm>
#include <numeric>

namespace {

bool IsFlush(const std::vector<const GameCard*>& cards, const HandRules& rules) {
    for (const auto& color : EnumerationValues(CardColor{})) {
        // A card may bear several colors, as a fused one can, and then counts toward each of them.
        const auto count = std::ranges::count_if(
            cards, [&](const GameCard* card) { return card->CheckCardColor(color.value); });
        if (count == 5 || (count == 4 && rules.fourMakeFlush)) return true;
    }
    return false;
}

// Cards of one number, each group in the order of the cards.
std::vector<std::vector<std::size_t>> GroupByNumber(const std::vector<const GameCard*>& cards,
                                                    const HandRules& rules) {
    std::vector<std::vector<std::size_t>> groups;
    for (std::size_t i = 0; i < cards.size(); ++i) {
        const auto group = std::ranges::find_if(groups, [&](const std::vector<std::size_t>& each) {
            // Only the first card of a group is compared, under the same rules, and a card joins
            // the first group that accepts it.
            return cards[each.front()]->CheckCardNo(cards[i]->CardNo, rules);
        });
        if (group != groups.end()) {
            group->push_back(i);
        } else {
            groups.push_back({i});
        }
    }
    return groups;
}

std::optional<FoundHand> FindSameNumbers(const std::vector<const GameCard*>& cards, const HandRules& rules) {
    const auto groups = GroupByNumber(cards, rules);
    const auto groupsOf = [&](std::size_t size) {
        return std::ranges::count_if(groups, [=](const auto& group) { return group.size() == size; });
    };
    // Counted before the loop, since a pair's type depends on the other groups. With 7 7 7 2 2
    // there is one pair and one three, so both groups become 葫芦 and their members are joined to
    // all five cards.
    const auto pairs = groupsOf(2), threes = groupsOf(3);

    std::optional<FoundHand> best;
    for (const auto& group : groups) {
        if (group.size() < 2) continue;
        // Stays for groups of four or more; the smaller sizes replace it below.
        CardType type = CardType::四条;
        if (group.size() == 2) {
            type = pairs == 2 ? CardType::两对 : threes == 1 ? CardType::葫芦 : CardType::一对;
        } else if (group.size() == 3) {
            type = pairs == 1 ? CardType::葫芦 : CardType::三条;
        }
        if (!best || type < best->type) {
            // A better type drops the members gathered so far, while an equal one, such as the
            // second of two pairs, adds its own.
            best = FoundHand{type, group};
        } else if (type == best->type) {
            best->members.insert(best->members.end(), group.begin(), group.end());
        }
    }
    return best;
}

std::optional<FoundHand> FindRunsAndColors(const std::vector<const GameCard*>& cards,
                                           const HandRules& rules) {
    const bool straight = HasStraightWithLens(cards, rules.sixIsNine, rules.fourMakeStraight ? 4 : 5);
    const bool flush = IsFlush(cards, rules);
    if (!straight && !flush) return std::nullopt;
    std::vector<std::size_t> all(cards.size());
    std::iota(all.begin(), all.end(), 0);
    // Every card given becomes a member, also one beside the four that suffice under the looser
    // rules.
    return FoundHand{straight && flush ? CardType::同花顺 : flush ? CardType::同花 : CardType::顺子, all};
}

// Each knows some of the hands.
constexpr auto CardTypeRule = {FindRunsAndColors, FindSameNumbers};

} // namespace

std::optional<FoundHand> FindHand(const std::vector<const GameCard*>& cards, const HandRules& rules) {
    std::optional<FoundHand> best;
    for (const auto& find : CardTypeRule) {
        const std::optional<FoundHand> hand = find(cards, rules);
        // The two finders share no type, so there is no tie to settle here.
        if (hand && (!best || hand->type < best->type)) best = hand;
    }
    return best;
}

bool IsStraight(const std::vector<int>& sortedNumbers, int requireNum) {
    // The first card counts as 1 and each step of one adds 1: 3 4 4 5 6 gives 4.
    int length = 1;
    for (std::size_t i = 1; i < sortedNumbers.size(); ++i)
        length += sortedNumbers[i] - sortedNumbers[i - 1] == 1;
    return length >= requireNum;
}

bool HasStraightWithLens(const std::vector<const GameCard*>& cards, bool hasLens, int requiredLength) {
    if (cards.size() < static_cast<std::size_t>(requiredLength)) return false;
    std::vector<int> fixed, either;
    for (const GameCard* card : cards)
        (hasLens && (card->CardNo == 6 || card->CardNo == 9) ? either : fixed).push_back(card->CardNo);
    // Tries each split of the 6s and 9s, as only their number matters and not which card is which.
    // For 5 7 8 9 9, no sixes gives a length of 3, and one six gives 5 6 7 8 9 with a length of 5.
    for (std::size_t sixes = 0; sixes <= either.size(); ++sixes) {
        std::vector<int> numbers = fixed;
        numbers.insert(numbers.end(), sixes, 6);
        numbers.insert(numbers.end(), either.size() - sixes, 9);
        std::ranges::sort(numbers);
        if (IsStraight(numbers, requiredLength)) return true;
    }
    return false;
}
