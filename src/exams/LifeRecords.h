#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "engine/Describe.h"

#include <string>
#include <vector>

// The numbers of a game, or of all that were ever played.
struct GameStatisticSaver {
    int TotalDay = 0;
    int TotalMoneyGain = 0;
    int GraduateStudent = 0;
    int 落榜 = 0;
    int 乡镇级中学 = 0;
    int 县级中学 = 0;
    int 市级中学 = 0;
    int 省级中学 = 0;
    int 全国级中学 = 0;
    int 学生最高知识 = 0;
    int 中考最高分 = 0;

    DESCRIBE(GameStatisticSaver, void, TotalDay, TotalMoneyGain, GraduateStudent, 落榜, 乡镇级中学, 县级中学,
             市级中学, 省级中学, 全国级中学, 学生最高知识, 中考最高分)
};

// What a game has come to so far.
struct GameRecord {
    std::string GameId;
    GameStatisticSaver Statistics;
    int BestScore = 0;
    // Those whose wish it has fulfilled.
    std::vector<std::string> Endings;

    DESCRIBE(GameRecord, void, GameId, Statistics, BestScore, Endings)
};

// Remembers all games that were ever played here, also those that were given up. Each is written anew from
// what it has saved, so nothing counts twice however often a game is continued.
class LifeRecords : public MonoSingleton<LifeRecords>, public ISaveAndLoad, public IGameProcess {
public:
    std::vector<GameRecord> Games;

    int GetPriot() const override { return 1; }
    void Init() override;
    void GameBegginInit() override {}
    std::vector<SaverEntry> Save() override;
    void LoadSaver() override;

    // Writes down how the running game stands.
    void Remember();
    GameStatisticSaver Total() const;
    int BestScore() const;
    bool HasReached(const std::string& ending) const;

    DESCRIBE(LifeRecords, void)

private:
    static constexpr const char* SaverKey = "LifeRecords";

    std::string gameId;
};
