#pragma once

#include "cards/Reward.h"
#include "support/LessonPlayer.h"
#include "support/Teacher.h"

namespace support {

// Spends inspiration. Who knows the game compares, and takes whatever makes the next lessons better. Who is
// new to it buys what there is money and room for, and takes the first of what is offered.
class Shopper {
public:
    explicit Shopper(Teacher teacher) : teacher(teacher) {}

    void Shop();
    void Choose(Reward reward);
    // What an ordinary lesson would bring with these tools.
    float ExpectedLesson(const CommanderCards& tools);

private:
    struct Row {
        CommanderCards tools;
        float lesson = 0;
    };

    float Now() { return ExpectedLesson(game.MyCommanders); }
    // For a usual tool, without selling another one
    bool HasRoom() const;
    // With the tool in it, instead of another one when there is no room.
    Row BestRowWith(const std::shared_ptr<CommanderCard>& tool);
    // Sells what has no place in the row. False, and nothing has happened, when the row is hardly better.
    bool MakeRoom(const Row& row);
    bool BuyTool();
    bool BuyReward();
    bool BuyPolicy();
    void ChooseBest(Reward& reward);
    static void ChooseFirst(Reward& reward);

    Teacher teacher;
    CardGameManager& game = *CardGameManager::Instance();
    LessonPlayer player;
};

} // namespace support
