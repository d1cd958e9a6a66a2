#pragma once

#include "cards/Reward.h"
#include "support/LessonPlayer.h"

namespace support {

// Spends inspiration as a careful teacher does: on whatever makes the next lessons better.
class Shopper {
public:
    void Shop();
    // Takes the best of what a reward offers.
    void Choose(Reward reward);
    // What an ordinary lesson would bring with these tools.
    float ExpectedLesson(const CommanderCards& tools);

private:
    struct Row {
        CommanderCards tools;
        float lesson = 0;
    };

    float Now() { return ExpectedLesson(game.MyCommanders); }
    // With the tool in it, instead of another one when there is no room.
    Row BestRowWith(const std::shared_ptr<CommanderCard>& tool);
    // Sells what has no place in the row. False, and nothing has happened, when the row is hardly better.
    bool MakeRoom(const Row& row);
    bool BuyTool();
    bool BuyReward();

    CardGameManager& game = *CardGameManager::Instance();
    LessonPlayer player;
};

} // namespace support
