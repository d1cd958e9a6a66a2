#include "village/field/FarmOperatePanel.h"

#include "engine/Image.h"
#include "engine/Text.h"
#include "goods/ShowGood.h"
#include "ui/AnimationTools.h"
#include "ui/PellButton.h"
#include "village/field/FarmPanel.h"

COMPONENT(FarmOperatePanel)

namespace {

constexpr float RollTime = 0.6f;
constexpr float HopHeight = 170;
constexpr float Turns = 1.5f;

} // namespace

void FarmOperatePanel::SetFarmOperatePanel(const std::string& text, std::shared_ptr<Inventory> supply,
                                           Action change) {
    const bool isOpen = Object().IsActive();
    Object().SetActive(true);
    Content->text = text;
    ChangeSeedText->SetActive(static_cast<bool>(change));
    Basket->SetActive(false);
    showGood->Object().SetActive(supply != nullptr);
    showGood->Object().Get<PellButton>()->RemoveAndAddOnClickEvent(std::move(change));
    if (supply) showGood->SetShowGood(std::move(supply));
    if (!isOpen) Start(SlideIn());
}

Routine FarmOperatePanel::SlideIn() {
    CloseBtn->interactable = false;
    co_await Animator->MoveInFixDistance(MoveInDerection::从下, 0.5f, 250);
    CloseBtn->interactable = true;
}

void FarmOperatePanel::UpdateSupply() {
    showGood->UpdateDisplay();
}

bool FarmOperatePanel::IsReady() const {
    return CloseBtn->interactable;
}

void FarmOperatePanel::ShowBasket(int amount) {
    Basket->SetActive(true);
    BasketAmount->text = std::to_string(amount);
}

void FarmOperatePanel::Gather(const SpritePointer& vegetable, Vec2 from, int amount) {
    SceneObject& rolling = Object().AddChild("Vegetable");
    rolling.Add<engine::Image>().sprite = vegetable;
    rolling.SetCanvasPosition(from);
    Start(Roll(&rolling, amount));
}

Routine FarmOperatePanel::Roll(Ref<SceneObject> vegetable, int amount) {
    const Vec2 from = vegetable->CanvasPosition();
    for (Progress way(RollTime); way.Next(); co_await NextStep()) {
        const float share = way.Share();
        const Vec2 place = from + (Basket->CanvasPosition() - from) * share;
        vegetable->SetCanvasPosition(place + Vec2{0, HopHeight * 4 * share * (1 - share)});
        vegetable->SetLocalAngle(-360 * Turns * share);
        vegetable->SetLocalScale(engine::Lerp(1, 0.6f, share));
    }
    vegetable->Destroy();
    ShowBasket(amount);
    auto& basket = Basket->GetOrAdd<UIAnimation>();
    Start(basket.JellyEffect(0.3f, 0.15f));
}

void FarmOperatePanel::CloseThis() {
    CloseBtn->interactable = false;
    farmPanel->CloseCurrentOperation();
}
