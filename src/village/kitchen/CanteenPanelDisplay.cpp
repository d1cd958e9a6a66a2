/*
 * Slides the two parts of the kitchen in when it opens and fades them out when it closes. The
 * ingredients go back before the fade starts.
 */
#include "village/kitchen/CanteenPanelDisplay.h"

#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

COMPONENT(CanteenPanelDisplay)

namespace {

constexpr float FadeTime = 0.3f;

} // namespace

void CanteenPanelDisplay::ShowCanteenDisplay(CookingMode mode) {
    Box->ReSetFoodBox(mode);
    SoundManager::Instance()->PlaySound("出现声", 0.5f);
    Start(FoodBox->MoveInFixDistance(MoveInDerection::从下, 0.2f, 200));
    Start(Inventory->MoveInFixDistance(MoveInDerection::从右, 0.2f, 200));
}

void CanteenPanelDisplay::CloseAndDestroy() {
    Box->ReturnAllCookingMetial();
    Start(FoodBox->FadeOut(FadeTime));
    Start(Inventory->FadeOut(FadeTime));
    // Waits as long as the fades take; destroying the object at once would cut them short.
    UIManager::Instance()->Wait(FadeTime, {this, [this] { Object().Destroy(); }});
}
