// What the running game offers to whoever builds on it.

#include "day/GameManager.h"
#include "engine/Settings.h"
#include "exams/EnddingSystem.h"
#include "pupils/StudentAndCourseManager.h"
#include "ui/UIPanelManager.h"

#include <algorithm>

namespace {

// The marks live in the settings and not in the saved game, so they can be read without loading
// it. Each kind of game has its own key.
const std::string LongGame = "有存档1";
const std::string QuickDay = "ShortGame有存档1";

engine::Settings& Marks() {
    return World::Current().Get<engine::Settings>();
}

} // namespace

EnddingSystem* GameManager::GetEnddingSystem() {
    return EnddingSystem::Instance();
}
const std::vector<std::shared_ptr<StudentInfoNew>>& GameManager::StudentList() {
    return StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
}

void GameManager::Set有存档() const {
    Marks().SetInteger(LongGame, 1);
}
void GameManager::Cancel有存档() const {
    // The mark is set to 0 and not removed. Check accepts 1 alone, so 0 counts as no saved game.
    Marks().SetInteger(LongGame, 0);
}
bool GameManager::Check有存档() const {
    return Marks().GetInteger(LongGame) == 1;
}
void GameManager::SetShortGame有存档() const {
    Marks().SetInteger(QuickDay, 1);
}
void GameManager::CancelShortGame有存档() const {
    Marks().SetInteger(QuickDay, 0);
}
bool GameManager::CheckShortGame有存档() const {
    return Marks().GetInteger(QuickDay) == 1;
}

bool GameManager::GetGameSetting(const std::vector<GameSettings>& settings, const std::string& name) {
    const auto found = std::ranges::find(settings, name, &GameSettings::SettingName);
    // A name missing from the list counts as on, so an empty list leaves everything on. If a name
    // stands there twice, the first entry decides.
    return found == settings.end() || found->SettingBool;
}

void GameManager::ShowMessage(const std::string& message) {
    UIPanelManager::Instantce->ShowGlobalMessage(message);
}
