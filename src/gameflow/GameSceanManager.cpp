/*
 * Shows one place at a time by rebuilding the picture area from the sprite named after it, and
 * keeps that name for the save. MovePlaceImmidiatly does the switch and sets up the leave button;
 * the morning methods build on it and lead from the office to the classroom. LoadSaver restores
 * only the name, so the place appears once MoveToCurrentScean is called. The click handlers reach
 * the manager through Instance() when they run.
 */
#include "gameflow/GameSceanManager.h"

#include "engine/Audio.h"
#include "engine/Image.h"
#include "framework/PellButton.h"
#include "framework/ResourceManager.h"
#include "framework/SaverManager.h"
#include "framework/text/PellText.h"
#include "framework/TransformTool.h"
#include "framework/UIManager.h"
#include "gameflow/GameManager.h"
#include "gameflow/UIPanelManager.h"
#include "presentation/SoundManager.h"
#include "presentation/UIAnimation.h"
#include "story/DialogeManeger.h"

COMPONENT(GameSceanManager)

namespace {

const std::string SaverKey = "GameSceanSaver";
constexpr std::string_view Morning = "早晨";

// Takes the first "早晨" out, so "办公室早晨" is shown as "办公室", while the full name still selects the
// sprite and goes into the save.
std::string DisplayName(std::string placeName) {
    if (const std::size_t at = placeName.find(Morning); at != std::string::npos)
        placeName.erase(at, Morning.size());
    return placeName;
}

} // namespace

void GameSceanManager::Init() {
    SaverManager::Instance()->WillRead<GameSceanSaver>(SaverKey);
}

std::vector<SaverEntry> GameSceanManager::Save() {
    return {
        {SaverType::CurrentGame, SaverKey, SaverManager::SaveObject(GameSceanSaver{currentGameSceanName})}};
}

void GameSceanManager::LoadSaver() {
    // With no saved record the name stays what it was.
    if (const auto saved = SaverManager::Instance()->GetCurrentGameSaver<GameSceanSaver>(SaverKey))
        currentGameSceanName = saved->currentSceanPosition;
}

void GameSceanManager::MovePlaceImmidiatly(const std::string& placeName) {
    SpritePointer picture;
    // The sprite is looked up before anything changes, so an unknown name leaves the old place,
    // its button and the saved name intact.
    if (!ResourceManager::Instance()->TryGetSpriteResourceByName(placeName + "_place", picture)) {
        engine::log::Error("there is no place " + placeName);
        return;
    }
    currentGameSceanName = placeName;
    TransformTool::DestroyChildrenImidiatly(*GameSceanArea);
    SceneObject& place = GameSceanArea->AddChild(placeName);
    // Anchors in opposite corners and empty offsets stretch the picture over the whole area.
    place.SetAnchors({0, 0}, {1, 1});
    place.SetOffsets({}, {});
    engine::Image& image = place.Add<engine::Image>();
    image.sprite = picture;
    image.catchesPointer = true;
    PlaceDisplayText->SetText(DisplayName(placeName));
    // The button leads from 操场 to 办公室, and from any other place to 操场.
    const std::string next = placeName == "操场" ? "办公室" : "操场";
    LeavePlaceBtn->SetText("去" + next);
    LeavePlaceBtn->RemoveAndAddOnClickEvent([next] {
        UIPanelManager::Instantce->LongTimeActivity({}, [next] { Instance()->MovePlaceImmidiatly(next); },
                                                    {});
    });
    const Ref<SoundManager> sound = SoundManager::Instance();
    // Music that is already playing goes on through a change of place.
    if (!sound->bg_music->IsPlaying()) sound->MusicBeggin("蝉鸣1", 0.8f);
}

void GameSceanManager::MoveToMorningOffice() {
    MovePlaceImmidiatly("办公室早晨");
    GameManager::Instance()->CurrentGameStat = SaverPoint::Morning;
    // This must follow the move, which has just made the button lead to 操场; text and click are
    // both replaced here.
    LeavePlaceBtn->SetText("去教室");
    LeavePlaceBtn->RemoveAndAddOnClickEvent({this, &GameSceanManager::MoveToMorningClass});
}

void GameSceanManager::MoveToMorningClass() {
    // An unread letter keeps the player in the office: a line of dialogue is shown and nothing
    // moves, so the button can be tried again after reading.
    if (!DialogeManeger::Instance()->TodayLettersStack.empty()) {
        DialogeManeger::Instance()->ShowDialogue(WordType::Myword, "窗台上还有一封未读的信件。先读读信吧。",
                                                 "我");
        return;
    }
    UIPanelManager::Instantce->Travel([] { SoundManager::Instance()->PlaySound("走路声", 0.2f); },
                                      [] { Instance()->MovePlaceImmidiatly("教室早晨"); },
                                      [] {
                                          UIManager::Instance()->ShowPanel("Teach_Panel");
                                          UIPanelManager::Instantce->HideAllUI();
                                      });
}
