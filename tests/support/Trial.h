#pragma once

#include "cards/CardGameManager.h"
#include "engine/Random.h"
#include "pupils/StudentInfoNew.h"

namespace support {

// A play that never happened: it tells what the cards would bring, with everything the tools do for them.
class Trial {
public:
    Trial();
    ~Trial();
    Trial(const Trial&) = delete;
    Trial& operator=(const Trial&) = delete;

    // The others stay in the hand.
    float Play(const DealtCards& cards, const DealtCards& others);

private:
    CardGameManager& game = *CardGameManager::Instance();
    engine::Random& chance = engine::World::Current().Get<engine::Random>();

    // Everything as it was
    CardTable table = game.table;
    DealtCards playing = game.CardsIsToAttack;
    DealtCards played = game.cardsHadAttack;
    GameStat stat = game.gameStat;
    std::optional<CardType> hand = game.CurrentCardType;
    CoinManager coins = game.coinManager;
    std::vector<std::string> roundMarks = game.OneRoundDataPool;
    std::vector<std::string> dayMarks = game.OneTurnDataPool;
    engine::Generator luck = chance.State();
    std::vector<CommanderCard> tools;
    std::vector<std::pair<std::shared_ptr<StudentInfoNew>, std::vector<NV_StudentBuff>>> pupils;
};

} // namespace support
