/*
 * Puts one place of the village on screen at a time, and keeps its name and the day's finds for
 * the saved game. The ways of changing place that are written out here end in SetCurrentPlace,
 * which destroys the old place, makes the new one from its template, sets title and leave button
 * and lets the place prepare itself. EachStep fits the picture to the window and decides whether
 * it can be swiped; Swipe relies on the limit and the switch set there. Init has to load the
 * templates before a place can be found by name.
 */
#include "village/GameSceanManager.h"

#include "base/ResourceManager.h"
#include "base/SaverManager.h"
#include "base/TransformTool.h"
#include "calendar/Today.h"
#include "engine/Canvas.h"
#include "engine/Image.h"
#include "engine/Template.h"
#include "teacher/Player.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"
#include "village/GameScean.h"
#include "village/letters/LetterBox.h"
#include "village/RandomEventBtn.h"
#include "village/SwipedPlace.h"

#include <algorithm>

COMPONENT(GameSceanManager)

namespace {

const std::string SaverKey = "GameSceanSaver";
// A window of 1900 × 1080 still counts as wide.
constexpr float HighWindow = 16.0f / 9 / 1.7592592f;
// Scene units for one call without a speed.
constexpr float WayOfSwipe = 0.12f;
constexpr float MarginSpeed = 1 / 12.0f;

} // namespace

void GameSceanManager::Init() {
    SaverManager::Instance()->WillRead<GameSceanSaver>(SaverKey);
    SceanPrefabsList = ResourceManager::Instance()->GetResourcesByLabel<GameScean>("GameScean");
    RandomFindList = RandomFind::LoadAll();
    // Begins without finds; LoadSaver replaces both lists when the saved game has an entry for
    // them.
    ClearPlaceRandomInfo();
}

std::vector<SaverEntry> GameSceanManager::Save() {
    const GameSceanSaver saver{currentGameSceanName, randomEventBtnList, randomLabelList};
    return {{SaverType::CurrentGame, SaverKey, SaverManager::SaveObject(saver)}};
}

void GameSceanManager::LoadSaver() {
    const auto saved = SaverManager::Instance()->GetCurrentGameSaver<GameSceanSaver>(SaverKey);
    // Without an entry everything stays as it was. Loading only restores the name of the place;
    // MoveToCurrentScean puts it on screen.
    if (!saved) return;
    currentGameSceanName = saved->currentSceanPosition;
    randomEventBtnList = saved->randomEventBtnList;
    randomLabelList = saved->randomLabelList;
}

TemplatePointer GameSceanManager::GetPlace(const std::string& placeName) const {
    for (const TemplatePointer& place : SceanPrefabsList) {
        // The full name has to match: "教室" and "教室早晨" are two places.
        if (place->Look<GameScean>()->PlaceName == placeName) return place;
    }
    engine::log::Error("there is no place " + placeName);
    return nullptr;
}

void GameSceanManager::MovePlaceImmidiatly(const std::string& placeName) {
    if (const TemplatePointer place = GetPlace(placeName)) SetCurrentPlace(place);
}

void GameSceanManager::DestroyCurrentPlace() {
    TransformTool::DestroyChildrenImidiatly(*GameSceanArea);
    // The object is gone, so the reference must not stay. Until a new place is set, EachStep
    // treats the scene like the classroom and does not let it be swiped.
    CurrentGameScean = nullptr;
}

void GameSceanManager::SetCurrentPlace(const TemplatePointer& place) {
    DestroyCurrentPlace();
    // Undoes the swiping of the previous place before the origin is measured. Otherwise the origin
    // would be off, and Swipe would allow too much on one side and too little on the other.
    GameSceanArea->SetAnchoredPosition({});
    CurrentGameSceanOriginX = GameSceanArea->WorldPosition().x;
    CurrentGameScean = &place->Make<GameScean>(*GameSceanArea);
    currentGameSceanName = CurrentGameScean->PlaceName;
    const std::string displayName = CurrentGameScean->DisplayName();
    PlaceDisplayText->SetText(displayName);
    if (CurrentGameScean->sceanType == GameSceanType::NormalScean) {
        SetLeaveButton("地图", {this, &GameSceanManager::OpenMap});
    } else {
        // The lambda runs at a later click, so it keeps its own copy of whether this is the
        // office. There, RemindOfLetters can hold the player back by returning true.
        SetLeaveButton("去操场", [isOffice = displayName == "办公室"] {
            if (isOffice && LetterBox::Instance()->RemindOfLetters()) return;
            Instance()->MovePlace("操场");
        });
    }
    CurrentGameScean->SetGameScean();
}

void GameSceanManager::SetLeaveButton(const std::string& caption, Action action) {
    LeavePlaceBtn->SetText(caption);
    // Takes the place of the earlier action, or one click would also carry out the way out of a
    // previous place.
    LeavePlaceBtn->RemoveAndAddOnClickEvent(std::move(action));
}

// While the screen still darkens.
bool GameSceanManager::ExpectPlace(const std::string& placeName) const {
    const TemplatePointer place = GetPlace(placeName);
    // The sprite is read from the template before the place is made, so each place template has to
    // carry an engine::Image.
    if (place) GetWorld().Get<engine::Canvas>().Expect(place->Look<engine::Image>()->sprite);
    return place != nullptr;
}

void GameSceanManager::MovePlace(const std::string& placeName) {
    // An unknown name ends here with a line in the log, and no routine starts.
    if (ExpectPlace(placeName)) Start(DoMovePlace(placeName));
}

void GameSceanManager::PlayWay(float volume) {
    SoundManager::Instance()->PlaySound(Player::Instance()->HasBicycle() ? "旅行声" : "走路声", volume);
}

void GameSceanManager::MovePlaceOutside(const std::string& placeName) {
    if (ExpectPlace(placeName)) Start(DoMoveOutsidePlace(placeName));
}

void GameSceanManager::MoveToMorningOffice() {
    MovePlaceImmidiatly("办公室早晨");
    Today::Instance()->CurrentGameStat = SaverPoint::Morning;
    // Has to follow the move, because SetCurrentPlace gives the button its usual caption and
    // action.
    SetLeaveButton("去教室", {this, &GameSceanManager::MoveToMorningClass});
}

void GameSceanManager::MoveToCurrentScean() {
    // Whoever has been nowhere yet begins in the office.
    const bool isSomewhere = !currentGameSceanName.empty() && GetPlace(currentGameSceanName);
    // A saved name that no longer has a place also leads to the office, after GetPlace has logged
    // it.
    MovePlaceImmidiatly(isSomewhere ? currentGameSceanName : "办公室");
}

void GameSceanManager::MoveToMorningClass() {
    if (LetterBox::Instance()->RemindOfLetters()) return;
    ExpectPlace("教室早晨");
    // Travel gets three actions: the sound of the way, the change of place and the start of the
    // school day. The morning is marked as over before BegginSchoolDay is called, so whatever that
    // starts already finds the flag set.
    UIPanelManager::Instantce->Travel([] { PlayWay(0.2f); },
                                      [] {
                                          UIPanelManager::Instantce->HideAllUI();
                                          Instance()->MovePlaceImmidiatly("教室早晨");
                                      },
                                      [] {
                                          Today::Instance()->IsClassMorningEnd = true;
                                          UIPanelManager::Instantce->BegginSchoolDay();
                                      });
}

void GameSceanManager::EachStep() {
    engine::Canvas& canvas = GetWorld().Get<engine::Canvas>();
    // Where children sit, the picture stays as it is: they would float beside their chairs.
    const std::string place = CurrentGameScean ? CurrentGameScean->DisplayName() : "教室";
    // HighWindow is about 1.01, so a window has to be noticeably higher than 16:9 to count; by the
    // same formula a 4:3 window comes to 1.33. The display name makes the classroom's morning
    // version an exception as well.
    const bool isSwiped = place != "教室" && place != "办公室对话" && canvas.HeightOfWindow() > HighWindow;
    ShowMoveGameSceanText->SetActive(isSwiped);
    const float size = isSwiped ? canvas.HeightOfWindow() : 1;
    GameSceanArea->SetLocalScale(size);
    // A picture scaled by size sticks out by (size - 1) / 2 of the canvas width on each side. Only
    // 0.8 of that may be swiped, which keeps the edge of the picture out of sight. A size of 1.25
    // allows 0.8 × 0.25 / 2 = 0.1 of the canvas width, converted to scene units.
    moveDetal = 0.8f * (size - 1) * engine::CanvasWidth / 2 / engine::SceneUnit;
    // Runs in each step, so SwipedPlace is added only if it is not there yet. When swiping ends,
    // the picture also goes back to the middle, since it no longer has anything to spare at the
    // sides.
    if (auto* finger = GameSceanArea->Get<SwipedPlace>(); isSwiped && !finger) {
        GameSceanArea->Add<SwipedPlace>();
    } else if (!isSwiped && finger) {
        GameSceanArea->Remove(*finger);
        GameSceanArea->SetAnchoredPosition({});
    }
    // Whatever covers the village has the shape of the canvas.
    const Ref<UIPanelManager> director = UIPanelManager::Instantce;
    const bool isOpen =
        isSwiped && director->NormalUI->Object().IsActive() && director->IsVillageBehindWindows();
    // Opens or closes in twelve steps, and turns round from where it is when the condition changes
    // halfway.
    canvas.openMargins = std::clamp(canvas.openMargins + (isOpen ? MarginSpeed : -MarginSpeed), 0.0f, 1.0f);
    // At size 1.25 and half open, this adds 0.25 × 0.5 = 0.125 of the canvas height.
    Corners->SetSizeDelta({0, (size - 1) * engine::CanvasHeight * canvas.openMargins});
}

void GameSceanManager::MoveCurrentScean(MoveDirection finger) {
    Swipe(finger, WayOfSwipe);
}

void GameSceanManager::MoveCurrentScean(MoveDirection finger, float speed) {
    // The speed is per second, so it is brought down to the length of one step.
    Swipe(finger, speed * engine::StepTime);
}

void GameSceanManager::Swipe(MoveDirection finger, float distance) {
    // The invitation doubles as the switch: EachStep shows it only while the picture can be
    // swiped.
    if (!ShowMoveGameSceanText->IsActiveSelf()) return;
    // The picture moves against the finger; Up and Down give 0 and leave it where it is.
    const float way = finger == MoveDirection::Right ? -1.0f : finger == MoveDirection::Left ? 1.0f : 0.0f;
    const float moved = GameSceanArea->WorldPosition().x - CurrentGameSceanOriginX;
    // Measures how far the picture already is in the wanted direction, so the way back stays open
    // at the limit. The check comes before the step, which may therefore end slightly beyond: with
    // a limit of 1, a picture at 0.95 still moves by 0.12 to 1.07, and then stops.
    if (way * moved < moveDetal)
        GameSceanArea->SetWorldPosition(GameSceanArea->WorldPosition() + Vec2{way * distance, 0});
}

void GameSceanManager::OpenMap() {
    UIPanelManager::Instantce->ShowMapPanel();
}

void GameSceanManager::ClearPlaceRandomInfo() {
    randomEventBtnList.clear();
    randomLabelList.clear();
}

// The pointer leads into RandomFindList and holds only as long as that list is not changed.
const RandomFind* GameSceanManager::GetRandomFind(const std::string& name) const {
    const auto found = std::ranges::find(RandomFindList, name, &RandomFind::Name);
    return found == RandomFindList.end() ? nullptr : &*found;
}

// Gives access to the stored entry itself, so changes to it are saved with the game. The pointer
// must not be kept across ClearPlaceRandomInfo or an addition to the list.
RandomEventInfo* GameSceanManager::GetRandomEvenInfo(const RandomEventBtn& button) {
    const auto found = std::ranges::find(randomEventBtnList, button.EventName, &RandomEventInfo::EventName);
    return found == randomEventBtnList.end() ? nullptr : &*found;
}

// Tells whether the label has an entry at all, whichever way it was decided; GetRandomLabelInfo
// tells whether it appears. A label that was decided against gives true here and false there.
bool GameSceanManager::ContainRandomLabelInfo(const std::string& labelName) const {
    return std::ranges::find(randomLabelList, labelName, &RandomLabelInfo::labelName) !=
           randomLabelList.end();
}

bool GameSceanManager::GetRandomLabelInfo(const std::string& labelName) const {
    const auto found = std::ranges::find(randomLabelList, labelName, &RandomLabelInfo::labelName);
    return found != randomLabelList.end() && found->IsAppear;
}
