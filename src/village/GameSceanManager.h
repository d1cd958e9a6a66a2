#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "village/GameSceanSaver.h"
#include "village/RandomFind.h"

#include <string>
#include <vector>

class GameScean;
class PellButton;
class PellText;
class RandomEventBtn;

ENUMERATION(MoveDirection, Left, Up, Right, Down)

// The places of the village, one of which is on screen, and the ways between them. What can be found there is
// decided once a day.
class GameSceanManager : public MonoSingleton<GameSceanManager>, public ISaveAndLoad, public IGameProcess {
public:
    // A new place is a screen file whose name contains "GameScean".
    std::vector<TemplatePointer> SceanPrefabsList;
    Ref<SceneObject> GameSceanArea;
    Ref<GameScean> CurrentGameScean;
    Ref<PellButton> LeavePlaceBtn;
    Ref<PellText> PlaceDisplayText;
    // In a window narrower than 16:9 a place fills the height, is wider than the window, and is swiped from
    // side to side. This invites to it, and while it is there it works.
    Ref<SceneObject> ShowMoveGameSceanText;
    // Grow with a place that fills a high window.
    Ref<SceneObject> Corners;
    // How far the picture can be swiped to either side, in scene units.
    float moveDetal = 0;
    float CurrentGameSceanOriginX = 0;
    float lastTouchPos = 0;
    std::vector<RandomFind> RandomFindList;
    std::vector<RandomEventInfo> randomEventBtnList;
    std::vector<RandomLabelInfo> randomLabelList;

    int GetPriot() const override { return 70; }
    void Init() override;
    void GameBegginInit() override {}
    std::vector<SaverEntry> Save() override;
    void LoadSaver() override;

    // The place of that name; nothing, with a line in the log, when there is none.
    TemplatePointer GetPlace(const std::string& placeName) const;
    // Puts another place on screen, without a cover. Nothing changes when there is no such place.
    void MovePlaceImmidiatly(const std::string& placeName);
    // Through a door.
    void MovePlace(const std::string& placeName);
    // Across the village. The game is saved there.
    void MovePlaceOutside(const std::string& placeName);
    // The sound of it, on foot or by bicycle.
    static void PlayWay(float volume);
    void MoveToMorningOffice();
    // Where the saved game was.
    void MoveToCurrentScean();
    // From the office to the lesson.
    void MoveToMorningClass();
    void OpenMap();
    // A step of a swipe: the picture moves against the finger, so far or at a speed in scene units a second.
    void MoveCurrentScean(MoveDirection finger);
    void MoveCurrentScean(MoveDirection finger, float speed);
    void EachStep() override;

    // The night takes what could be found.
    void ClearPlaceRandomInfo();
    const RandomFind* GetRandomFind(const std::string& name) const;
    // What the day has put there; nothing before somebody has come by.
    RandomEventInfo* GetRandomEvenInfo(const RandomEventBtn& button);
    bool ContainRandomLabelInfo(const std::string& labelName) const;
    bool GetRandomLabelInfo(const std::string& labelName) const;

    // For whoever builds on it
    void DestroyCurrentPlace();
    bool ContainRandomEvenInfo(const RandomEventBtn& button) { return GetRandomEvenInfo(button) != nullptr; }

    DESCRIBE(GameSceanManager, void, GameSceanArea, LeavePlaceBtn, PlaceDisplayText, ShowMoveGameSceanText,
             Corners)

private:
    void SetCurrentPlace(const TemplatePointer& place);
    void SetLeaveButton(const std::string& caption, Action action);
    // False when there is no such place.
    bool ExpectPlace(const std::string& placeName) const;
    void Swipe(MoveDirection finger, float distance);
    Routine DoMovePlace(std::string placeName);
    Routine DoMoveOutsidePlace(std::string placeName);

    std::string currentGameSceanName;
};
