// How the director opens the screens of the village.

#include "pupils/StudentInfoNew.h"
#include "ui/OpenScreen.h"
#include "ui/SoundManager.h"
#include "ui/UIPanelManager.h"
#include "village/kitchen/CanteenPanelDisplay.h"
#include "village/kitchen/MakePopCornPanel.h"
#include "village/kitchen/RecipeSystem.h"
#include "village/kitchen/ShowLearnRecipePanel.h"
#include "village/kitchen/ShowRecipeEffectPanel.h"
#include "village/letters/LetterBox.h"
#include "village/letters/LetterPanel.h"
#include "village/MapPanel.h"
#include "village/meetings/StudentMeetPanel.h"
#include "village/people/NotePanel.h"
#include "village/repairs/RepairSchoolPanel.h"

// Shows one letter a call, the last in the stack, and nothing when none is left. Further letters
// need further calls.
void UIPanelManager::ShowTodayLetter() {
    std::vector<Letter>& unread = LetterBox::Instance()->TodayLettersStack;
    if (unread.empty()) return;
    // Moved out before the pop, which destroys the element. The letter is off the stack before its
    // screen opens, so it cannot come up twice.
    const Letter letter = std::move(unread.back());
    unread.pop_back();
    OpenScreen<LetterPanel>(Object()).ShowLetter(letter);
}

void UIPanelManager::ShowStudentMeetPanel(const StudentMeetEventAndStudent& meeting) {
    // The event is dereferenced here, so the caller must have set meetEvent.
    OpenScreen<StudentMeetPanel>(Object()).ShowStudentMeetPanel(meeting.studentInfo, *meeting.meetEvent);
}

void UIPanelManager::ShowMapPanel() {
    OpenScreen<MapPanel>(Object()).SetMapPanel();
}

void UIPanelManager::ShowRepairPanel() {
    // The clearing comes first, so that it meets only the older panels and not the one opened
    // next.
    DestroyAllPanel();
    OpenScreen<RepairSchoolPanel>(Object()).ShowRepairPanel();
}

void UIPanelManager::ShowNotePanel() {
    OpenScreen<NotePanel>(Object()).ShowTodayNode();
}

void UIPanelManager::ShowCookingPanel(CookingMode mode) {
    OpenScreen<CanteenPanelDisplay>(Object()).ShowCanteenDisplay(mode);
}

void UIPanelManager::ShowMakePornPanel() {
    // The click belongs to this opening, so callers need not play one.
    SoundManager::Instance()->PlayComfirmSound();
    OpenScreen<MakePopCornPanel>(Object()).ShowThis();
}

void UIPanelManager::ShowLeardRecipePanel(const std::string& RecipeName) {
    // A name without a recipe opens no screen.
    if (const Recipe* recipe = RecipeSystem::Instance()->GetRecipe(RecipeName))
        OpenScreen<ShowLearnRecipePanel>(Object()).ShowThis(*recipe);
}

void UIPanelManager::ShowRecipeEffect(const std::vector<Recipe>& recipes) {
    if (recipes.empty()) return;
    // The effects are applied here, once for each entry, before the screen opens. A recipe that
    // stands in the list twice is applied twice.
    for (const Recipe& recipe : recipes) RecipeSystem::Instance()->DoRecipeEffect(recipe.RecipeEffect);
    OpenScreen<ShowRecipeEffectPanel>(Object()).ShowThis(recipes);
}
