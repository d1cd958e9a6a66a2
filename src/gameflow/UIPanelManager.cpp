/*
 * Opens the game's screens from their templates and starts each with its own first call. Most
 * become children of the director, which is what lets DestroyAllPanel clear them together. The
 * achievement display goes to AbovePanel instead and is kept for later achievements. Created
 * registers the director through which other code reaches all this.
 */
#include "gameflow/UIPanelManager.h"

#include "engine/Template.h"
#include "framework/UIManager.h"
#include "presentation/SoundManager.h"
#include "progress/AchivementPanel.h"
#include "progress/ShowAchivementDisplay.h"
#include "progress/SkillPanel.h"
#include "story/InductionBox.h"

#include <ranges>

COMPONENT(UIPanelManager)

namespace {

template<class Screen>
Screen& Open(const TemplatePointer& screen, SceneObject& layer) {
    // An unset template stops here with the screen's type name, which tells which field to fill in
    // the scene.
    if (!screen) throw std::logic_error("no template is set for " + std::string(Screen::TypeName));
    return screen->Make<Screen>(layer);
}

} // namespace

void UIPanelManager::Created() {
    // A second director does not take the place of one already registered.
    if (!Instantce) Instantce = this;
}

void UIPanelManager::DestroyAllPanel() {
    // The last child goes first, and one already destroyed is skipped.
    for (SceneObject* screen : Object().Children() | std::views::reverse) {
        if (!screen->IsDestroyed()) screen->DestroyNow();
    }
}

void UIPanelManager::ShowGlobalMessage(const std::string& Message) {
    UIManager::Instance()->ShowWarning(Message);
}

// The openers, a line each: the template, its layer, and how the screen begins.

void UIPanelManager::ShowInductionPanel(const std::string& Word, PellFramworkEvent<> action) {
    Open<InductionPanel>(inductionPanel, Object()).ShowInduction(Word, std::move(action));
}

void UIPanelManager::ShowSkillPanel() {
    Open<SkillPanel>(SkillPanelPrefabs, Object()).ShowThis();
}

void UIPanelManager::ShowAchivePanel() {
    SoundManager::Instance()->PlayComfirmSound();
    Open<AchivementPanel>(AchivementPanelPrefabs, Object()).SetAchivementPanel();
}

void UIPanelManager::ShowAchiveSuccece(const Achivement& achivement) {
    // Made for the first achievement and reused while it exists, so that several in a row reach
    // the same display, which can then take them in turn.
    if (!achivementDisplay) {
        achivementDisplay = &Open<ShowAchivementDisplay>(ShowAchivementDispalyPrefabs, *AbovePanel);
    }
    achivementDisplay->ShowThis(achivement);
}
