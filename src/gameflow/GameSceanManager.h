#pragma once

#include "framework/ISaveAndLoad.h"
#include "framework/MonoSingleton.h"

#include <string>

class PellButton;
class PellText;

struct GameSceanSaver {
    std::string currentSceanPosition;

    DESCRIBE(GameSceanSaver, void, currentSceanPosition)
};

// The places of the village, one of which is on screen, and the ways between them.
class GameSceanManager : public MonoSingleton<GameSceanManager>, public ISaveAndLoad, public IGameProcess {
public:
    Ref<SceneObject> GameSceanArea;
    Ref<PellButton> LeavePlaceBtn;
    Ref<PellText> PlaceDisplayText;

    int GetPriot() const override { return 70; }
    void Init() override;
    void GameBegginInit() override {}
    std::vector<SaverEntry> Save() override;
    void LoadSaver() override;

    // Puts another place on screen, without a cover.
    void MovePlaceImmidiatly(const std::string& placeName);
    void MoveToMorningOffice();
    // Where the saved game was.
    void MoveToCurrentScean() { MovePlaceImmidiatly(currentGameSceanName); }
    // From the office to the lesson.
    void MoveToMorningClass();
    // The night takes what could be found.
    void ClearPlaceRandomInfo() {}

    DESCRIBE(GameSceanManager, void, GameSceanArea, LeavePlaceBtn, PlaceDisplayText)

private:
    std::string currentGameSceanName;
};
