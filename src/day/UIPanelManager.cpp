#include "day/UIPanelManager.h"

#include "day/BlackCover.h"
#include "day/ClassEventManager.h"
#include "day/DayEndPanel.h"
#include "day/EveryearRewardPanel.h"
#include "day/GameManager.h"
#include "day/SettingPanel.h"
#include "day/ShowDayInformPanel.h"
#include "goods/InventoryDisplay.h"
#include "goods/InventoryManager.h"
#include "goods/SelectOneTypeGoodPanel.h"
#include "pupils/NewStudentInfoDetail.h"
#include "pupils/SelectStduentPanel.h"
#include "pupils/ShowStudentAtBegginingPanel.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentInfoPanel.h"
#include "pupils/VisitSutdentPanel.h"
#include "speech/DialogeManeger.h"
#include "speech/InductionBox.h"
#include "teacher/AchivementPanel.h"
#include "teacher/ShowAchivementDisplay.h"
#include "teacher/SkillPanel.h"
#include "ui/OpenScreen.h"
#include "ui/SoundManager.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"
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

#include <ranges>

COMPONENT(UIPanelManager)

void UIPanelManager::Created() {
    if (!Instantce) Instantce = this;
}

void UIPanelManager::DestroyAllPanel() {
    for (SceneObject* screen : Object().Children() | std::views::reverse) {
        if (!screen->IsDestroyed()) screen->DestroyNow();
    }
}

void UIPanelManager::ClosetAndDestroyAllPanel() {
    for (IUIPanelOperater* screen : Object().GetAllBelow<IUIPanelOperater>() | std::views::reverse)
        screen->CloseAndDestroy();
}

void UIPanelManager::ShowTheRestNormalUI() {
    const Ref<GameManager> game = GameManager::Instance();
    if (game->ThisWorldType == GameWorld::ShortTimeWorld) return game->ShortTimeWorldEnd();
    BottemLeft->SetActive(true);
    NormalUI->FadeIn();
    ToprightUI->FadeIn();
    game->SetActionAdsBtn();
}

void UIPanelManager::SetOfficeMorning() {
    ShowTheRestNormalUI();
    BottemLeft->SetActive(false);
}

void UIPanelManager::HideAllUI() {
    NormalUI->FadeOutAndSetFalse();
    ToprightUI->FadeOutAndSetFalse();
}

void UIPanelManager::ShowGlobalMessage(const std::string& Message) {
    UIManager::Instance()->ShowWarning(Message);
}

// The openers, a line each: the template, its layer, and how the screen begins.

void UIPanelManager::ShowInductionPanel(const std::string& Word, PellFramworkEvent<> action) {
    OpenScreen<InductionPanel>(Object()).ShowInduction(Word, std::move(action));
}

void UIPanelManager::ShowStudentTextList(std::vector<std::string> textlist) {
    if (!textShower) textShower = &OpenScreen<TextShower>(*AboveCover);
    textShower->ShowTexts(std::move(textlist));
}

void UIPanelManager::ShowBegginingInduction() {
    OpenScreen<ShowStudentAtBegginingPanel>(Object()).ShowAllInduction();
}

void UIPanelManager::ShowBegginingInduction(const std::string& say) {
    OpenScreen<ShowStudentAtBegginingPanel>(Object()).ShowInduction(say);
}

void UIPanelManager::BegginingInductionEnd() {
    DestroyAllPanel();
    ClassEventManager::Instance()->ShowMissionContent();
}

void UIPanelManager::OpenStudentInfoPanel() {
    auto& list = OpenScreen<StudentInfoPanel>(*AbovePanel);
    list.Start(list.ShowUp());
}

void UIPanelManager::ShowSingleStudentDetail(const StudentInfoNew& student) {
    OpenScreen<SingleStudentDetailDisplay>(*AbovePanel).ShowSingleStudent(student);
}

void UIPanelManager::ShowSelectStudentPanel(
    const std::string& TitleText, PellFramworkEvent<std::shared_ptr<StudentInfo>> studentMethodFeedBack) {
    auto& panel = OpenScreen<SelectStduentPanel>(Object());
    panel.SetSelectStudentPanel(TitleText, std::move(studentMethodFeedBack));
    auto& animation = *panel.Object().Get<UIAnimation>();
    animation.Start(animation.MoveInFixDistance(MoveInDerection::从下, 0.3f, 150));
}

bool UIPanelManager::CanGoElsewhere() {
    // Not from the title, nor under the cover on the way to somewhere else
    if (Instantce->BlackCover->Object().IsActive() || UIManager::Instance()->CheckExistPanel("LoadGamePanel"))
        return false;
    // What follows the talk would come into what is opened now.
    if (DialogeManeger::Instance()->IsFree()) return true;
    Instantce->ShowGlobalMessage("先把话听完。");
    return false;
}

void UIPanelManager::ShowChatWithStudentSelectStudenPanel() {
    ShowSelectStudentPanel("请选择交谈对象", {this, &UIPanelManager::ChatWithStudent});
}

void UIPanelManager::ShowTodayLetter() {
    std::vector<Letter>& unread = LetterBox::Instance()->TodayLettersStack;
    if (unread.empty()) return;
    const Letter letter = std::move(unread.back());
    unread.pop_back();
    OpenScreen<LetterPanel>(Object()).ShowLetter(letter);
}

void UIPanelManager::ShowStudentMeetPanel(const StudentMeetEventAndStudent& meeting) {
    OpenScreen<StudentMeetPanel>(Object()).ShowStudentMeetPanel(meeting.studentInfo, *meeting.meetEvent);
}

void UIPanelManager::ShowDayInformPanel(const std::string& Word, PellFramworkEvent<> action) {
    auto& banner = OpenScreen<::ShowDayInformPanel>(Object());
    banner.Start(banner.ShowDayInform(Word, std::move(action)));
}

Routine UIPanelManager::ShowDayInformPanel() {
    const Ref<::ShowDayInformPanel> banner = &OpenScreen<::ShowDayInformPanel>(Object());
    const Started shown = banner->Start(banner->ShowDayInform());
    while (shown.IsRunning()) co_await NextStep();
}

void UIPanelManager::ShowSettingPanel() {
    SoundManager::Instance()->PlayComfirmSound();
    OpenScreen<SettingPanel>(Object()).ShowSettingPanel();
}

void UIPanelManager::ShowMapPanel() {
    OpenScreen<MapPanel>(Object()).SetMapPanel();
}

void UIPanelManager::ShowRepairPanel() {
    DestroyAllPanel();
    OpenScreen<RepairSchoolPanel>(Object()).ShowRepairPanel();
}

void UIPanelManager::ShowNotePanel() {
    OpenScreen<NotePanel>(Object()).ShowTodayNode();
}

void UIPanelManager::ShowDayEndPanel() {
    OpenScreen<DayEndPanel>(Object()).ShowThis();
}

void UIPanelManager::ShowGainEveryearGood(bool isFirstTime, Action afterwards) {
    InventoryManager::Instance()->GainGood("作业本", 3);
    InventoryManager::Instance()->GainGood("活动器材", 4);
    SoundManager::Instance()->PlayComfirmSound();
    OpenScreen<EveryearRewardPanel>(*UIManager::Instance()->getAbovePanelRoot())
        .ShowThisPanel(isFirstTime, std::move(afterwards));
}

void UIPanelManager::ShowSkillPanel() {
    OpenScreen<SkillPanel>(Object()).ShowThis();
}

void UIPanelManager::ShowMyInventoryPanel() {
    OpenScreen<SkillPanel>(Object()).ShowThisInventory();
}

void UIPanelManager::ShowInventoryDisplay(const std::string& title,
                                          const std::vector<InventoryLabelType>& Types,
                                          OperateInventoryAction operateInventoryAction,
                                          const std::string& OptionName) {
    OpenGoods().SetInventoryDisplay(title, Types, std::move(operateInventoryAction), OptionName);
}

void UIPanelManager::ShowInventoryDisplay(const std::string& title,
                                          const std::vector<std::shared_ptr<const Good>>& goods) {
    OpenGoods().SetInventoryDisplay(title, goods,
                                    {InventoryManager::Instance().Get(), &InventoryManager::BuyGood}, "购买");
}

void UIPanelManager::ShowSellGoodPanel(const std::string& title, const Inventory::List& Inventorys) {
    OpenGoods().SetInventoryDisplay(
        title, Inventorys, {InventoryManager::Instance().Get(), &InventoryManager::SellGood}, "出售");
}

InventoryDisplay& UIPanelManager::OpenGoods() {
    auto& display = OpenScreen<InventoryDisplay>(Object());
    display.Start(
        display.Object().GetOrAdd<UIAnimation>().MoveInFixDistance(MoveInDerection::从右, 0.2f, 200));
    return display;
}

void UIPanelManager::ShowSelectOneTypeGoodPanel(const Inventory::List& inventories,
                                                SelectGoodPanelDelegate Event, const std::string& Title,
                                                Action CloseEvent) {
    OpenScreen<SelectOneTypeGoodPanel>(*AbovePanel)
        .SetThisPanel(inventories, std::move(Event), Title, std::move(CloseEvent));
}

void UIPanelManager::ShowCookingPanel(CookingMode mode) {
    OpenScreen<CanteenPanelDisplay>(Object()).ShowCanteenDisplay(mode);
}

void UIPanelManager::ShowMakePornPanel() {
    SoundManager::Instance()->PlayComfirmSound();
    OpenScreen<MakePopCornPanel>(Object()).ShowThis();
}

void UIPanelManager::ShowLeardRecipePanel(const std::string& RecipeName) {
    if (const Recipe* recipe = RecipeSystem::Instance()->GetRecipe(RecipeName))
        OpenScreen<ShowLearnRecipePanel>(Object()).ShowThis(*recipe);
}

void UIPanelManager::ShowRecipeEffect(const std::vector<Recipe>& recipes) {
    if (recipes.empty()) return;
    for (const Recipe& recipe : recipes) RecipeSystem::Instance()->DoRecipeEffect(recipe.RecipeEffect);
    OpenScreen<ShowRecipeEffectPanel>(Object()).ShowThis(recipes);
}

void UIPanelManager::ShowAchivePanel() {
    SoundManager::Instance()->PlayComfirmSound();
    OpenScreen<AchivementPanel>(Object()).SetAchivementPanel();
}

void UIPanelManager::ShowAchiveSuccece(const Achivement& achivement) {
    if (!achivementDisplay) {
        achivementDisplay = &OpenScreen<ShowAchivementDisplay>(*AbovePanel);
    }
    achivementDisplay->ShowThis(achivement);
}
