#pragma once

#include "framework/ISaveAndLoad.h"
#include "framework/MonoSingleton.h"
#include "teachingitems/CoinManager.h"

struct CardGameSaver {
    CoinManager coinManager;

    DESCRIBE(CardGameSaver, void, coinManager)
};

// The lesson as a game of cards, and the inspiration the teacher has for it.
class CardGameManager : public MonoSingleton<CardGameManager>, public ISaveAndLoad, public IGameProcess {
public:
    CoinManager coinManager;

    int GetPriot() const override { return 1; }
    void Init() override;
    void GameBegginInit() override {}
    std::vector<SaverEntry> Save() override;
    void LoadSaver() override;

    // A new class begins with nothing that was gathered for the old one.
    void NewGame() { coinManager.money = 0; }
    void DayPass() {}
    // What a night's sleep makes of the day: a fixed part, and interest on what there is.
    int CaculateInspoDaliyGain() const;

    DESCRIBE(CardGameManager, void)
};
