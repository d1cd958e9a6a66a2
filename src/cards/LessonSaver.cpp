// A lesson that is left between two plays, and goes on where it was.

#include "cards/LessonSaver.h"

#include "cards/CardGameManager.h"
#include "engine/Random.h"

#include <algorithm>

namespace {

constexpr int MostOfAnything = 1000;

DealtCardSaver Saved(const std::shared_ptr<DealtCard>& dealt) {
    // What the hand adds to it is found anew.
    DealtCard card = *dealt;
    // Works on a copy, so the card on the table keeps its effects while the lesson goes on.
    card.ClearAllEffects();
    return {card.attack, card.attackTimes, card.IsAttachToClassEvent};
}

std::vector<DealtCardSaver> Saved(const DealtCards& row) {
    std::vector<DealtCardSaver> saved;
    std::ranges::transform(row, std::back_inserter(saved), [](const auto& dealt) { return Saved(dealt); });
    return saved;
}

} // namespace

// Each of the four counts must lie between 0 and 1000, both included.
bool LessonSaver::IsPossible() const {
    return std::ranges::all_of(
        std::initializer_list<int>{handSize, AttackTimeRest, DropCardTimeRest, todayGainFlag},
        [](int count) { return count >= 0 && count <= MostOfAnything; });
}

// Writes down only what the deals are worth. GoOnWithTable expects the cards themselves at the end
// of the deck, the hand first and then the laid ones.
void CardGameManager::KeepTable() {
    lesson.hand = Saved(table.hand);
    lesson.laid = Saved(table.laid);
    lesson.handSize = table.handSize;
    lesson.AttackTimeRest = table.AttackTimeRest;
    lesson.DropCardTimeRest = table.DropCardTimeRest;
}

void CardGameManager::GoOnWithTable() {
    table = {};
    table.InitCardSlot(lesson.handSize, false);
    table.arrangeType = playCardArrangeType;
    table.AttackTimeRest = lesson.AttackTimeRest;
    table.DropCardTimeRest = lesson.DropCardTimeRest;
    // With 40 cards in the deck, 5 in the hand and 2 laid, this starts at index 33. The deck must
    // hold at least as many cards as the two rows.
    auto next = MyCards.end() - std::ssize(lesson.hand) - std::ssize(lesson.laid);
    const auto first = next;
    for (auto [row, saved] : {std::pair(&table.hand, &lesson.hand), std::pair(&table.laid, &lesson.laid)}) {
        for (const DealtCardSaver& each : *saved) {
            const auto& card = row->emplace_back(std::make_shared<DealtCard>(*next++));
            card->attack = each.attack;
            card->attackTimes = each.attackTimes;
            card->IsAttachToClassEvent = each.IsAttachToClassEvent;
        }
    }
    // The cards are on the table now and would otherwise be in the deck as well.
    MyCards.erase(first, MyCards.end());
    ReCheckCardType();
}
