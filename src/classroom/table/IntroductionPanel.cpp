#include "classroom/table/IntroductionPanel.h"

#include "engine/Pointer.h"
#include "engine/Tweens.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(IntroductionLine)

Routine IntroductionPanel::showContenOneByOne(std::vector<Ref<IntroductionLine>> lines) {
    const engine::Pointer& pointer = GetWorld().Get<engine::Pointer>();
    for (std::size_t i = 0; i < lines.size(); ++i) {
        CardAreaCover->SetActive(true);
        if (currentLine) currentLine->Object().SetActive(false);
        currentLine = lines[i];
        PellText& words = *currentLine->Words;
        words.SetText(std::to_string(i + 1) + "、" + words.GetText());
        LightUp(*currentLine->Hole);
        co_await currentLine->Object().Get<UIAnimation>()->FadeIn(0.3f);
        if (currentLine->Click) {
            co_await Seconds(0.2f);
            while (!pointer.IsHeld()) co_await NextStep();
        } else {
            words.uiAnimator->BegginContinuousAni(UpdateAnimationType::文字从前到后跳动);
            CardAreaCover->SetActive(false);
        }
    }
}

void IntroductionPanel::LightUp(const SceneObject& hole) {
    const Rect from = currentHole->RectOnCanvas(), to = hole.RectOnCanvas();
    GetWorld().Get<engine::Tweens>().Run(*currentHole, 0.3f, [from, to](SceneObject& light, float share) {
        light.SetCanvasPosition(from.Center() + (to.Center() - from.Center()) * share);
        light.SetSizeDelta(from.Size() + (to.Size() - from.Size()) * share);
    });
}
