#pragma once

#include "cards/CardGameManager.h"
#include "support/GamePlayer.h"

#include <gtest/gtest.h>

#include <tuple>

// Plays single hands of cards that a test has laid out.
class Lesson : public testing::Test {
protected:
    support::GamePlayer play;
    CardGameManager& game = *CardGameManager::Instance();

    // Whatever the table says, a pair adds 3 points and 1 to the multiplier here, and better hands add more.
    void UseSimpleHands() {
        const std::pair<int, int> worth[]{{15, 5}, {12, 4}, {10, 3}, {8, 2}, {8, 2}, {6, 2}, {4, 1}, {3, 1}};
        for (CardTypeValue& value : game.cardTypeValues)
            std::tie(value.damageAddition, value.damageMutiply) =
                worth[static_cast<std::size_t>(value.cardType)];
    }

    static std::shared_ptr<GameCard> Card(int number, int attack, const CardBuff::Pointer& buff = nullptr) {
        auto card = std::make_shared<GameCard>(number, "讲解", attack, CardColor::Red);
        if (buff) card->AddBuff(buff);
        return card;
    }

    void Lay(const GameCards& cards) {
        game.table.hand.clear();
        game.table.laid.clear();
        game.gameStat = GameStat::SelectCard;
        for (const auto& card : cards) {
            game.table.AddToHand(std::make_shared<DealtCard>(card));
            game.UseCard(game.table.hand.front());
        }
    }

    // A play of these cards, as the player reads it.
    std::string Settle(const GameCards& cards) {
        Lay(cards);
        std::string text;
        auto steps = game.Attack();
        while (const PlayStep* step = steps->Next()) {
            using Moment = PlayStep::Moment;
            const std::string points = std::to_string(static_cast<int>(step->points));
            if (step->moment == Moment::CardSettles)
                text += std::to_string(step->card->Card->CardNo) + ":" + points + " ";
            if (step->moment == Moment::BuffActs) text += step->buff + points + " ";
            if (step->moment == Moment::ToolActs) text += step->tool->CommanderCardName + " ";
            if (step->moment == Moment::CardIsGone) text += "gone ";
        }
        return text;
    }
};
