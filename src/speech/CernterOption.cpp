/*
 * Fills the rows of the menu from a list of choices and carries out the one that is selected. Each
 * row keeps a copy of its choice and shows its price, and it turns pale as soon as there is a
 * reason against it. Selecting a row pays through TryConsum, runs the action and then closes the
 * menus through DialogeManeger.
 */
#include "speech/CernterOption.h"

#include "engine/CanvasGroup.h"
#include "engine/Text.h"
#include "speech/DialogeManeger.h"
#include "ui/UIAnimation.h"

COMPONENT(SingleCernterOption)
COMPONENT(CernterOption)

namespace {

void ShowCost(SceneObject& mark, int cost) {
    mark.SetActive(cost > 0);
    mark.GetBelow<engine::Text>(true)->text = "-" + std::to_string(cost);
}

} // namespace

void SingleCernterOption::SetSingleCernterOption(int NO, const CenterOptionInform& wanted) {
    choice = wanted;
    OptionNoText->text = std::to_string(NO);
    OPtionCOntent->text = choice.content;
    ShowCost(*ActionConsumText, choice.ActionConsum);
    ShowCost(*MoneyConsumText, choice.MoneyConsum);
    // A price that cannot be met goes before the obstacle, which shows only when nothing is
    // missing. Any reason empties GainText, so the gain then stands in brackets behind what is
    // missing, and not at all behind an obstacle.
    reason->text = WhatIsMissing(choice.ActionConsum, choice.MoneyConsum);
    // What it is worth saving up for
    if (!reason->text.empty() && !choice.Gain.empty()) reason->text += "（" + choice.Gain + "）";
    if (reason->text.empty()) reason->text = choice.Obstacle;
    GainText->text = reason->text.empty() ? choice.Gain : "";
    dead->SetActive(!reason->text.empty());
    look->alpha = dead->IsActiveSelf() ? 0.45f : 1;
}

void SingleCernterOption::SelectTHis() {
    // The price is taken before the action runs, and a choice without an action costs nothing.
    if (choice.action && TryDoWorldActivity()) choice.action();
    const Ref<DialogeManeger> manager = DialogeManeger::Instance();
    // An action that began a new line has had the menus closed by Begin already. In other cases
    // they close here, also when the price could not be paid.
    if (!manager->isWorking) manager->CloseAll();
}

bool SingleCernterOption::TryDoWorldActivity() const {
    return TryConsum(choice.ActionConsum, choice.MoneyConsum);
}

void CernterOption::SetCeterOption(const std::vector<CenterOptionInform>& choices) {
    Object().SetActive(true);
    if (choices.size() > CenterOptionList.size()) {
        engine::log::Error("the menu has no room for " + std::to_string(choices.size()) + " choices");
    }
    // The rows are used again for each menu, so those beyond the last choice must be switched off.
    // Choices beyond the last row are not shown.
    for (std::size_t i = 0; i < CenterOptionList.size(); ++i) {
        SingleCernterOption& row = *CenterOptionList[i];
        row.Object().SetActive(i < choices.size());
        if (i >= choices.size()) continue;
        row.SetSingleCernterOption(static_cast<int>(i) + 1, choices[i]);
    }
    // The last fade may have been cut short when a line closed the menu.
    uiAnimator->SetThis();
    DialogeManeger::Instance()->Start(uiAnimator->FadeIn(0.3f));
}
