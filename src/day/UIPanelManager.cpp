/*
 * Opens and closes the screens that lie over the day and decides when another may be opened. Most
 * openers here create a screen through OpenScreen under this object and hand it the text and what
 * follows. CanGoElsewhere is the gate for callers that want to start something new. The methods
 * for the normal UI show or hide its parts together, and BegginingInductionEnd leads from the
 * introduction into the first missions.
 */
#include "ui/UIPanelManager.h"

#include "base/SaverManager.h"
#include "day/BlackCover.h"
#include "day/ClassEventManager.h"
#include "day/DayEndPanel.h"
#include "day/EveryearRewardPanel.h"
#include "day/GameManager.h"
#include "day/SettingPanel.h"
#include "day/ShowDayInformPanel.h"
#include "exams/Hopes.h"
#include "goods/InventoryManager.h"
#include "pupils/VisitSutdentPanel.h"
#include "speech/DialogeManeger.h"
#include "speech/InductionBox.h"
#include "teacher/ShowAchivementDisplay.h"
#include "ui/FadeInSlowly.h"
#include "ui/OpenScreen.h"
#include "ui/SoundManager.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

#include <ranges>

COMPONENT(UIPanelManager)

void UIPanelManager::Created() {
    // The first one created stays the shared instance; a later one does not replace it.
    if (!Instantce) Instantce = this;
}

void UIPanelManager::DestroyAllPanel() {
    for (SceneObject* screen : Object().Children() | std::views::reverse) {
        // Skips a screen that is already destroyed but still among the children.
        if (!screen->IsDestroyed()) screen->DestroyNow();
    }
}

void UIPanelManager::ClosetAndDestroyAllPanel() {
    for (IUIPanelOperater* screen : Object().GetAllBelow<IUIPanelOperater>() | std::views::reverse)
        screen->CloseAndDestroy();
}

void UIPanelManager::ShowTheRestNormalUI() {
    const Ref<GameManager> game = GameManager::Instance();
    // The short world has no normal UI to return to; it ends here before anything is shown.
    if (game->ThisWorldType == GameWorld::ShortTimeWorld) return game->ShortTimeWorldEnd();
    BottemLeft->SetActive(true);
    FadeInSlowly(*NormalUI);
    ToprightUI->FadeIn();
    game->SetActionAdsBtn();
}

void UIPanelManager::SetOfficeMorning() {
    // Must come first, because it switches on the corner that is hidden right after.
    ShowTheRestNormalUI();
    BottemLeft->SetActive(false);
    GameManager::Instance()->ActionPointAdsBtn->SetActive(false);
}

void UIPanelManager::HideAllUI() {
    NormalUI->FadeOutAndSetFalse();
    ToprightUI->FadeOutAndSetFalse();
}

void UIPanelManager::ShowGlobalMessage(const std::string& Message) {
    UIManager::Instance()->ShowWarning(Message);
}

// The openers, a line each: the template, its layer, and how the screen begins. Rooms open their own.

void UIPanelManager::ShowInductionPanel(const std::string& Word, PellFramworkEvent<> action) {
    OpenScreen<InductionPanel>(Object()).ShowInduction(Word, std::move(action));
}

void UIPanelManager::ShowStudentTextList(std::vector<std::string> textlist) {
    // Opened on first use and then kept, so later texts go to the same screen.
    if (!textShower) textShower = &OpenScreen<TextShower>(*AboveCover);
    textShower->ShowTexts(std::move(textlist));
}

void UIPanelManager::BegginingInductionEnd() {
    DestroyAllPanel();
    // Cleared before saving, so that the save already holds the class as met.
    GameManager::Instance()->IsClassToMeet = false;
    SaverManager::Instance()->SaverCurrentGameData();
    const Action goOn = [] { ClassEventManager::Instance()->ShowMissionContent(); };
    const std::string hopes = HopesForTheClass();
    // The missions follow in either case: at once without hopes, otherwise after they have been
    // spoken.
    if (hopes.empty()) return goOn();
    SayMyself(hopes, goOn);
}

bool UIPanelManager::CanGoElsewhere() {
    // Not from the title, nor under the cover on the way to somewhere else
    if (Instantce->BlackCover->Object().IsActive() || UIManager::Instance()->CheckExistPanel("LoadGamePanel"))
        return false;
    // What follows the talk would come into what is opened now.
    if (DialogeManeger::Instance()->IsFree()) return true;
    // Only an unfinished talk is explained to the player; under the cover or at the title the
    // refusal is silent.
    UIManager::Instance()->ShowWarning("先把话听完。");
    return false;
}

void UIPanelManager::ShowChatWithStudentSelectStudenPanel() {
    ShowSelectStudentPanel("请选择交谈对象", {this, &UIPanelManager::ChatWithStudent});
}

void UIPanelManager::ShowDayInformPanel(const std::string& Word, PellFramworkEvent<> action) {
    // The leading :: names the panel class, which this method's own name would otherwise hide.
    auto& banner = OpenScreen<::ShowDayInformPanel>(Object());
    banner.Start(banner.ShowDayInform(Word, std::move(action)));
}

Routine UIPanelManager::ShowDayInformPanel() {
    const Ref<::ShowDayInformPanel> banner = &OpenScreen<::ShowDayInformPanel>(Object());
    // The overload above returns at once and reports through its callback; this one lets a routine
    // wait, looking once each step whether the banner has finished.
    const Started shown = banner->Start(banner->ShowDayInform());
    while (shown.IsRunning()) co_await NextStep();
}

void UIPanelManager::ShowSettingPanel() {
    SoundManager::Instance()->PlayComfirmSound();
    OpenScreen<SettingPanel>(Object()).ShowSettingPanel();
}

void UIPanelManager::ShowDayEndPanel() {
    OpenScreen<DayEndPanel>(Object()).ShowThis();
}

void UIPanelManager::ShowGainEveryearGood(bool isFirstTime, Action afterwards) {
    // The goods are given before the panel opens, so they do not depend on how it is closed.
    InventoryManager::Instance()->GainGood("作业本", 3);
    InventoryManager::Instance()->GainGood("活动器材", 4);
    SoundManager::Instance()->PlayComfirmSound();
    OpenScreen<EveryearRewardPanel>(*UIManager::Instance()->getAbovePanelRoot())
        .ShowThisPanel(isFirstTime, std::move(afterwards));
}
