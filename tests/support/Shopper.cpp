/*
 * Spends coins on tools, rewards and policies, and picks from an opened reward, either by
 * comparing or by taking the first thing. Comparing rests on one number: the estimated value of a
 * lesson with a given row of tools, found by playing sample hands. For that the live game briefly
 * owns the candidate row and then gets its own back. BestRowWith proposes a row, MakeRoom sells
 * whatever is not in it, and only after that is the tool bought or chosen.
 */
#include "support/Shopper.h"

#include "calendar/Today.h"
#include "cards/Preparation.h"
#include "engine/Random.h"

#include <algorithm>

namespace support {

namespace {

// Below that a tool is not worth its price.
constexpr float WorthIt = 1.03f;
constexpr int HandsToTry = 10;
constexpr float UsualPlays = 4;
constexpr float WorthOfADiscard = 0.05f;
// So much is kept for tools before anything else is bought.
constexpr int Savings = 12;

// Tools are told when they are lost and gained, so the old row must hear of it before it is
// replaced and the new one afterwards. Now() passes the game's own list as the new row, which
// works because assigning a vector to itself changes nothing.
void Own(CardGameManager& game, const CommanderCards& tools) {
    for (const auto& tool : game.MyCommanders) tool->OnLoseEvent();
    game.MyCommanders = tools;
    for (const auto& tool : tools) tool->OnGainEvent();
}

} // namespace

void Shopper::Shop() {
    if (teacher == Teacher::Careless) return;
    // After each purchase the search starts again with tools, so a reward is tried only when no
    // tool was bought, and a policy only when neither was.
    while (BuyTool() || BuyReward() || BuyPolicy()) {
    }
}

float Shopper::ExpectedLesson(const CommanderCards& tools) {
    const CommanderCards mine = game.MyCommanders;
    Own(game, tools);
    const GameConst& rules = Today::Instance()->gameConst;
    GameCards deck = game.MyCards;
    deck.insert(deck.end(), game.DropCards.begin(), game.DropCards.end());
    // The same hands each time
    std::ranges::sort(deck, {}, [](const auto& card) { return std::pair(card->CardNo, card->CardColor); });
    // A fixed seed deals the same hands on every call while deck and hand size stay the same, so
    // two rows differ by their tools and not by luck.
    engine::Generator chance(7);
    float points = 0;
    for (int i = 0; i < HandsToTry; ++i) {
        CardTable table;
        for (int card = 0; card < rules.CardSlotsTotal(); ++card) {
            // Draws without repetition: each slot swaps in a card from the part of the deck not
            // yet dealt. The deck must hold at least as many cards as there are slots.
            std::swap(deck[card], deck[card + chance.Below(static_cast<int>(deck.size()) - card)]);
            table.AddToHand(std::make_shared<DealtCard>(deck[card]));
        }
        points += player.BestPlay(table.hand);
    }
    Own(game, mine);
    // The average play times the number of plays, plus 5% for each discard. An average of 50 with
    // AttackTimeTotal 1 and DropCardTimeTotal 2 gives 50 * 5 * 1.1 = 275.
    return points / HandsToTry * (UsualPlays + static_cast<float>(rules.AttackTimeTotal())) *
           (1 + WorthOfADiscard * static_cast<float>(rules.DropCardTimeTotal()));
}

bool Shopper::HasRoom() const {
    return game.CaculateCurrentCommander() < Today::Instance()->gameConst.MaxCommanderCapacityTotal();
}

// When the tool does not fit, each owned tool is left out in turn and the best of these rows wins.
// The new tool is never the one left out, so the caller still has to compare the result with
// Now().
Shopper::Row Shopper::BestRowWith(const std::shared_ptr<CommanderCard>& tool) {
    Row best;
    const auto consider = [&](CommanderCards tools) {
        const float lesson = ExpectedLesson(tools);
        if (lesson > best.lesson) best = {std::move(tools), lesson};
    };
    CommanderCards tools = game.MyCommanders;
    tools.push_back(tool);
    if (!game.CheckCommanderIsFull(*tool)) {
        consider(tools);
        return best;
    }
    for (const auto& other : game.MyCommanders) {
        CommanderCards fewer = tools;
        std::erase(fewer, other);
        consider(std::move(fewer));
    }
    return best;
}

bool Shopper::MakeRoom(const Row& row) {
    // With 200 now, a row of 205 is refused and one of 210 accepted. This is tested before the
    // first sale, so a refusal leaves the row untouched.
    if (row.lesson < Now() * WorthIt) return false;
    // Walks over a copy, because RemoveCommander changes the game's own list.
    for (const auto& tool : CommanderCards(game.MyCommanders)) {
        if (std::ranges::find(row.tools, tool) != row.tools.end()) continue;
        game.coinManager.ChangeMoney(tool->Value);
        game.RemoveCommander(tool);
    }
    return true;
}

bool Shopper::BuyTool() {
    const auto tool = Preparation::OfferedTool();
    // The price is checked before MakeRoom, which sells at once: otherwise tools could be gone for
    // one that cannot be paid.
    if (!tool || !game.coinManager.CanAfford(game.beikeData.ManagerCost)) return false;
    const bool hasRoom = Compares(teacher) ? MakeRoom(BestRowWith(tool)) : !game.CheckCommanderIsFull(*tool);
    return hasRoom && Preparation::BuyItem();
}

bool Shopper::BuyReward() {
    using enum BeikeAction;
    for (const BeikeAction action : {RandomGainTeachItem, UpgradeCardType, Train, Copy, Send}) {
        const bool isTool = action == RandomGainTeachItem;
        // Who compares must have 12 coins left after anything but a tool: a price of 4 needs 16.
        const int savings = Compares(teacher) && !isTool ? Savings : 0;
        if (!Preparation::IsOffered(action) || (isTool && !Compares(teacher) && !HasRoom()) ||
            !game.coinManager.CanAfford(Preparation::PriceOf(action) + savings))
            continue;
        const auto reward = Preparation::Order(action);
        if (!reward) continue;
        Choose({reward->rewardPanelType, reward->CardNum});
        return true;
    }
    return false;
}

// It lasts a few days only, so who knows the game saves for something better.
bool Shopper::BuyPolicy() {
    return !Compares(teacher) && Preparation::OfferedPolicy() && game.HasRoomForArtifact() &&
           game.coinManager.CanAfford(game.beikeData.ArtifactCost) && Preparation::BuyArtifact();
}

void Shopper::Choose(Reward reward) {
    if (Compares(teacher))
        ChooseBest(reward);
    else if (teacher != Teacher::Careless)
        ChooseFirst(reward);
    // A reward can still be open here, for instance when no tool improves the row enough or the
    // player is careless.
    if (!reward.IsOver()) reward.Leave();
}

void Shopper::ChooseFirst(Reward& reward) {
    if (!reward.tools.empty())
        reward.Choose(reward.tools.front());
    else if (!reward.hands.empty())
        reward.Choose(reward.hands.front());
    else if (!reward.cards.empty())
        reward.Choose(reward.cards.front());
}

void Shopper::ChooseBest(Reward& reward) {
    const auto attack = [](const auto& card) { return card->attack.finalBaseValue; };
    if (!reward.tools.empty()) {
        std::vector<Row> rows;
        for (const auto& tool : reward.tools) rows.push_back(BestRowWith(tool));
        const auto best = std::ranges::max_element(rows, {}, &Row::lesson);
        // Rows and tools share their order, so the position of the best row is also that of its
        // tool.
        if (MakeRoom(*best)) reward.Choose(reward.tools[best - rows.begin()]);
    } else if (!reward.hands.empty()) {
        reward.Choose(*std::ranges::max_element(reward.hands, {}, [&](CardType hand) {
            // Raises the hand by one level, measures, and lowers it again. The projection may run
            // more than once for a hand, so it has to leave the levels as it found them.
            game.LevelUpCardType(hand, 1);
            const float lesson = Now();
            game.LevelUpCardType(hand, -1);
            return lesson;
        }));
    } else if (!reward.cards.empty()) {
        reward.Choose(reward.GetDeed() == Reward::Deed::Remove
                          ? *std::ranges::min_element(reward.cards, {}, attack)
                          : *std::ranges::max_element(reward.cards, {}, attack));
    }
}

} // namespace support
