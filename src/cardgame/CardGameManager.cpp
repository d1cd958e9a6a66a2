/*
 * Keeps the teacher's coins in the saved data of the current game under one key, and works out
 * from them the inspiration that a new day brings.
 */
#include "cardgame/CardGameManager.h"

#include "framework/SaverManager.h"
#include "gameflow/GameManager.h"

#include <algorithm>

COMPONENT(CardGameManager)

namespace {

const std::string SaverKey = "CardGameSaver";

} // namespace

void CardGameManager::Init() {
    coinManager = {};
    SaverManager::Instance()->WillRead<CardGameSaver>(SaverKey);
}

std::vector<SaverEntry> CardGameManager::Save() {
    return {{SaverType::CurrentGame, SaverKey, SaverManager::SaveObject(CardGameSaver{coinManager})}};
}

void CardGameManager::LoadSaver() {
    // Without a saved entry the coins stay as they are.
    if (!SaverManager::Instance()->CurrentGameHasSaver(SaverKey)) return;
    coinManager = SaverManager::Instance()->GetCurrentGameSaver<CardGameSaver>(SaverKey)->coinManager;
}

int CardGameManager::CaculateInspoDaliyGain() const {
    const GameConst& rules = GameManager::Instance()->gameConst;
    // At a rate of 2, 30 in hand bring 30 / 10 * 2 = 6. The limit holds for this interest alone;
    // the fixed part is added after it.
    const int interest = static_cast<int>(rules.OriginLixiTotal()) * (coinManager.money / 10);
    return std::min(interest, rules.MaxLixiTotal()) + rules.GetOriginBaseInspoDaylyGainTotal();
}
