#pragma once

#include "base/Names.h"

#include <stdexcept>
#include <string>
#include <vector>

// Which store a record goes to: the running game's, or the one that is kept across games.
ENUMERATION(SaverType, CurrentGame = 0, All_LifeGame = 1)

// One record of a manager as it is saved: made by SaverManager::SaveObject.
struct SaverEntry {
    SaverType type;
    std::string key;
    std::string value;
};

// A manager that takes part in start-up and saving. Higher priorities come first.
//
//     void GameSceanManager::Init() { SaverManager::Instance()->WillRead<GameSceanSaver>(SaverKey); }
//     std::vector<SaverEntry> GameSceanManager::Save() {
//         const GameSceanSaver saver{currentGameSceanName, randomEventBtnList, randomLabelList};
//         return {{SaverType::CurrentGame, SaverKey, SaverManager::SaveObject(saver)}};
//     }
//     void GameSceanManager::LoadSaver() {
//         const auto saved = SaverManager::Instance()->GetCurrentGameSaver<GameSceanSaver>(SaverKey);
//         if (saved) currentGameSceanName = saved->currentSceanPosition; // and so on
//     }
class ISaveAndLoad {
public:
    virtual ~ISaveAndLoad() = default;
    virtual int GetPriot() const = 0;
    virtual std::vector<SaverEntry> Save() { return {}; }
    virtual void Load() {}
    virtual void Init() {}

    // The order of the managers: below 0 when this one comes first.
    template<class Other>
    int CompareTo(const Other* other) const {
        const auto* manager = dynamic_cast<const ISaveAndLoad*>(other);
        if (!manager) throw std::invalid_argument("比较异常");
        const int own = GetPriot(), others = manager->GetPriot();
        return (others > own) - (others < own);
    }
};

// A manager that takes part in a game: it begins a new one when the program starts, and goes on with a saved
// one when the player chooses to.
class IGameProcess {
public:
    virtual ~IGameProcess() = default;
    virtual void GameBegginInit() = 0;
    virtual void LoadSaver() = 0;
};
