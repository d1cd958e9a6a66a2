/*
 * Lets the teacher pick a paper and use it up. The choice is kept in showGood: Show puts the
 * papers there, DoArrange takes one of them, and SetThisOriginal clears the place.
 */
#include "exams/ExamArrangement.h"

#include "engine/Text.h"
#include "goods/InventoryManager.h"
#include "goods/ShowGood.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"

COMPONENT(ExamArrangement)

void ExamArrangement::SetThisOriginal() {
    showGood->SetShowGoodEmpty();
    GoodName->text = "请选择试卷";
    EffectText->text.clear();
}

void ExamArrangement::ShowOneTypeInventoryPanel() {
    UIPanelManager::Instantce->ShowSelectOneTypeGoodPanel(
        InventoryManager::Instance()->GetOneTypeInventory(ConsumableType::试卷),
        {this, &ExamArrangement::Show}, "选择试卷");
}

void ExamArrangement::Show(std::shared_ptr<Inventory> papers) {
    GoodName->text = papers->GetGoodName();
    EffectText->text = papers->GetGoodDescript();
    showGood->SetShowGood(std::move(papers));
}

void ExamArrangement::DoArrange() {
    // This pointer still holds the papers when the last one is used and showGood has been emptied,
    // so Arranged can be told their name.
    const std::shared_ptr<Inventory> papers = showGood->isEmpty ? nullptr : showGood->thisInventory;
    if (!papers || !InventoryManager::Instance()->LoseGood(papers, 1))
        return UIManager::Instance()->ShowWarning("请选择试卷！");
    showGood->UpdateDisplay();
    if (papers->Amout == 0) SetThisOriginal();
    Arranged(papers->GetGoodName());
}
