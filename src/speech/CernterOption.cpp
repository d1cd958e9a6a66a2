#include "speech/CernterOption.h"

#include "engine/CanvasGroup.h"
#include "engine/Text.h"
#include "speech/DialogeManeger.h"
#include "teacher/Player.h"
#include "ui/UIAnimation.h"

COMPONENT(SingleCernterOption)
COMPONENT(CernterOption)

namespace {

void ShowCost(SceneObject& mark, int cost) {
    mark.SetActive(cost > 0);
    mark.GetBelow<engine::Text>(true)->text = std::to_string(cost);
}

std::string WhyNot(int action, int money) {
    const Ref<Player> player = Player::Instance();
    if (action > 0 && player->ActionPoint < action) return "体力不足";
    if (money > 0 && player->Money < money) return "现金不足";
    return "";
}

} // namespace

void SingleCernterOption::SetSingleCernterOption(int NO, const std::string& text, int action, int money,
                                                 PellFramworkEvent<> callback) {
    OptionNoText->text = std::to_string(NO);
    OPtionCOntent->text = text;
    ShowCost(*ActionConsumText, action);
    ShowCost(*MoneyConsumText, money);
    reason->text = WhyNot(action, money);
    dead->SetActive(!reason->text.empty());
    look->alpha = dead->IsActiveSelf() ? 0.45f : 1;
    ActionConsum = action;
    MoneyConsum = money;
    OptionAction = std::move(callback);
}

void SingleCernterOption::SelectTHis() {
    if (OptionAction && Pay()) OptionAction();
    const Ref<DialogeManeger> manager = DialogeManeger::Instance();
    if (!manager->isWorking) manager->CloseAll();
}

bool SingleCernterOption::Pay() const {
    return Player::Instance()->TryConsumActionAndMoney(ActionConsum, MoneyConsum);
}

void CernterOption::SetCeterOption(const std::vector<CenterOptionInform>& choices) {
    Object().SetActive(true);
    if (choices.size() > CenterOptionList.size()) {
        engine::log::Error("the menu has no room for " + std::to_string(choices.size()) + " choices");
    }
    for (std::size_t i = 0; i < CenterOptionList.size(); ++i) {
        SingleCernterOption& row = *CenterOptionList[i];
        row.Object().SetActive(i < choices.size());
        if (i >= choices.size()) continue;
        const CenterOptionInform& choice = choices[i];
        row.SetSingleCernterOption(static_cast<int>(i) + 1, choice.content, choice.ActionConsum,
                                   choice.MoneyConsum, choice.action);
    }
    // The last fade may have been cut short when a line closed the menu.
    uiAnimator->SetThis();
    DialogeManeger::Instance()->Start(uiAnimator->FadeIn(0.3f));
}
