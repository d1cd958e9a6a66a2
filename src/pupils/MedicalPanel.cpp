/*
 * Lets the player choose herbs for an ill pupil and give them as medicine. A herb leaves the
 * inventory as soon as it is chosen and lies in MedicalInventory until TakeBack or ReturnHerbs
 * gives it back or Heal uses it up. updateDisplay redraws the chosen herbs and their effect,
 * updateInventoryPanel the stock. Once isClosing is set, the actions on the herbs do nothing more
 * while the panel fades.
 */
#include "pupils/MedicalPanel.h"

#include "engine/Image.h"
#include "engine/NumberText.h"
#include "goods/InventoryManager.h"
#include "goods/MyInventoryPanel.h"
#include "pupils/events/Sayings.h"
#include "pupils/HealthIcon.h"
#include "pupils/MoodFace.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "speech/DialogeManeger.h"
#include "ui/DisplayBar.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"

COMPONENT(MedicalPanel)

namespace {

constexpr std::size_t MostHerbs = 5;
// Weaker than this does nothing.
constexpr int WeakestEffect = 30;

} // namespace

void MedicalPanel::SetMedicalPanel(std::shared_ptr<StudentInfo> student) {
    currentStudentInfo = std::move(student);
    bg->Start(bg->MoveInFixDistance(MoveInDerection::从下, 0.3f, 150));
    StudentPortraitImg->sprite = StudentPictures::GetStudentPortrait(*currentStudentInfo);
    StudentName->SetText(currentStudentInfo->StudentName);
    KnowlegeText->SetText("知识:" + engine::GeneralText(currentStudentInfo->GetCurrentKnowlege()));
    MoodFace::ShowMood(*HappinessBar, *currentStudentInfo);
    healthIcon->SetHealthIcon(*currentStudentInfo);
    // The pupil must have a CurrentIllness: it is dereferenced here and again in Heal.
    const Illness& illness = *currentStudentInfo->GetMedicalRecourd().CurrentIllness;
    if (illness.illnessLevel != IllnessLevel::治愈)
        illStat->SetText(illness.illnessLevel == IllnessLevel::轻 ? "疾病状态：轻微" : "疾病状态：严重");
    // The sign of the step decides: zero or below counts as getting worse, above zero as getting
    // better.
    illTrend->SetText(illness.illnessInscreaseValue <= 0 ? "疾病趋势：加重" : "疾病趋势：减轻");
    updateInventoryPanel();
    updateDisplay();
    NoMedicentTips->SetActive(
        InventoryManager::Instance()->GetOneTypeInventory(ConsumableType::药材).empty());
}

void MedicalPanel::updateInventoryPanel() {
    goodDetail->SetEmpty();
    inventoryPanel->ShowInventory(InventoryManager::Instance()->GetOneTypeInventory(ConsumableType::药材),
                                  {this, [this](const std::shared_ptr<Inventory>& herb, int) {
                                       goodDetail->ShowSimpleGoodDetail(*herb);
                                   }});
}

void MedicalPanel::updateDisplay() {
    CurrentMedicient->SetText("已选药材:" + std::to_string(MedicalInventory.size()) + "/" +
                              std::to_string(MostHerbs));
    MedicientEffectBar->MoveBar(getMedicalEffect(), 100, "药效");
    for (std::size_t i = 0; i < PotHerbs.size(); ++i) {
        PellButton& herb = *PotHerbs[i];
        herb.Object().SetActive(i < MedicalInventory.size());
        if (i >= MedicalInventory.size()) continue;
        herb.Object().Get<engine::Image>()->sprite =
            InventoryManager::GetGoodImg(MedicalInventory[i].GoodName);
        // The click remembers the position, not the herb. When TakeBack removes one, the later
        // herbs move down, and the position still fits what is drawn there.
        herb.RemoveAndAddOnClickEvent({this, [this, i] { TakeBack(i); }});
    }
}

// Adds up effect times amount; a name without a Consumable counts nothing. Two single herbs of 10
// and 25 give 35, enough for Heal.
int MedicalPanel::getMedicalEffect() const {
    int effect = 0;
    for (const Inventory& herb : MedicalInventory) {
        if (const auto good = InventoryManager::Instance()->GetGood<Consumable>(herb.GoodName))
            effect += good->EffectValue * herb.Amout;
    }
    return effect;
}

void MedicalPanel::AddMedical() {
    if (isClosing) return;
    const auto& cell = inventoryPanel->CurrentSelectGood;
    const std::shared_ptr<Inventory> herb = cell ? cell->ThisInventory : nullptr;
    if (!herb || herb->Amout <= 0) return UIManager::Instance()->ShowWarning("请先选择药材！");
    if (MedicalInventory.size() >= MostHerbs)
        return UIManager::Instance()->ShowWarning("不能选更多的药材啦！");
    // The stock is reduced first and the herb is added only if that worked, so a piece is never in
    // both lists. The shared pointer taken above keeps the name readable afterwards.
    if (!InventoryManager::Instance()->LoseGood(herb, 1)) return;
    addToMeidcient({.GoodName = herb->GoodName, .Amout = 1});
    updateInventory2();
}

void MedicalPanel::addToMeidcient(const Inventory& herb) {
    MedicalInventory.push_back(herb);
    updateDisplay();
}

void MedicalPanel::TakeBack(std::size_t herb) {
    if (isClosing || herb >= MedicalInventory.size()) return;
    // One piece goes back, just as AddMedical puts in one at a time.
    InventoryManager::Instance()->GainGood(MedicalInventory[herb].GoodName, 1);
    MedicalInventory.erase(MedicalInventory.begin() + static_cast<std::ptrdiff_t>(herb));
    updateDisplay();
    updateInventoryPanel();
}

void MedicalPanel::updateInventory2() {
    // When the present list cannot simply be refreshed, it is built anew and the detail emptied.
    // Only otherwise is the selected cell used to show the detail again.
    if (!inventoryPanel->UpdateCurrentInventory()) return updateInventoryPanel();
    goodDetail->ShowSimpleGoodDetail(*inventoryPanel->CurrentSelectGood->ThisInventory);
}

void MedicalPanel::Heal() {
    if (isClosing) return;
    Illness& illness = *currentStudentInfo->GetMedicalRecourd().CurrentIllness;
    // The pupil already has medicine, so the chosen herbs go back through CloseAll instead of
    // being used.
    if (illness.isGetMedical) return CloseAll();
    const int effect = getMedicalEffect();
    // An effect of exactly 30 is still too weak, 31 is enough. The herbs stay chosen, so the
    // player can add to them.
    if (effect <= WeakestEffect) {
        DialogeManeger::Instance()->ShowDialogue(
            WordType::Myword,
            "这些药加起来的药效太弱了，看看库存里还有没有其他草药。；（药效要大于30才能使用）", "我");
        return;
    }
    illness.CureThis(effect);
    // The herbs are used up now; left in the list, they would be given back by the next
    // ReturnHerbs.
    MedicalInventory.clear();
    DialogeManeger::Instance()->RewardStackAdd(currentStudentInfo->StudentName + "喝下了一碗药，药效" +
                                               std::to_string(effect));
    UIPanelManager::Instantce->LongTimeActivity(
        [panel = Ref<MedicalPanel>(this)] {
            SoundManager::Instance()->MusicBegginAndFadeOutAndDestroy("做菜声", 0.7f, 1);
            UIPanelManager::Instantce->UpdateVisitStudentPanel();
            panel->CloseThis();
        },
        {},
        [] {
            SayWhatIGained("药开好了，希望这位同学能够早点痊愈啊。" + Sayings::SayFor("喝了药") +
                           "；"
                           "（这位同学获得了草药，接下来几天将根据处方的疗效来缩短疾病治愈时间。）");
        });
}

void MedicalPanel::ReturnHerbs() {
    // Nothing goes back while the game is being closed.
    const Ref<InventoryManager> cupboard = InventoryManager::Instance();
    if (!cupboard) return;
    for (const Inventory& herb : MedicalInventory) cupboard->GainGood(herb.GoodName, herb.Amout);
    // Emptied after the return, so a second call gives nothing twice.
    MedicalInventory.clear();
}

void MedicalPanel::ReSetMedicient() {
    ReturnHerbs();
    updateDisplay();
    updateInventoryPanel();
}

void MedicalPanel::CloseAll() {
    if (isClosing) return;
    ReSetMedicient();
    CloseThis();
}

void MedicalPanel::CloseThis() {
    // Set before the fade starts, because the panel is there for another half second and could
    // still be pressed.
    isClosing = true;
    Start(DoCloseThis());
}

Routine MedicalPanel::DoCloseThis() {
    co_await bg->FadeOutAndSetFalse(0.5f);
    // The object goes only after the fade has ended, since the routine works on its bg until then.
    Object().Destroy();
}

void MedicalPanel::Tips() {
    UIPanelManager::Instantce->ShowInductionPanel(
        "学生的疾病如果不治疗，通常会加重并且会持续很长时间。；可以在此界面选择药材来治愈学生，药材可以在户外"
        "的场景或者上山收集。；药效值的大小决定了学生痊愈的速度，药效值越大，学生越有可能更快痊愈。");
}
