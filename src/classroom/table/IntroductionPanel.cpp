/*
 * Leads the player through numbered lines, one visible at a time, while a light glides to the
 * place each speaks of. The current line outlives the routine that showed it, because LetDo goes
 * on with it; so LetDo needs lines to have been shown before.
 */
#include "classroom/table/IntroductionPanel.h"

#include "engine/Pointer.h"
#include "engine/Tweens.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(IntroductionLine)

Routine IntroductionPanel::showContenOneByOne(std::vector<Ref<IntroductionLine>> lines, bool asks) {
    CardAreaCover->SetActive(true);
    for (std::size_t i = 0; i < lines.size(); ++i) {
        if (currentLine) currentLine->Object().SetActive(false);
        currentLine = lines[i];
        PellText& words = *currentLine->Words;
        words.SetText(std::to_string(i + 1) + "、" + words.GetText());
        LightUp(*currentLine->Hole);
        Start(currentLine->Object().Get<UIAnimation>()->FadeIn(0.3f));
        // A pointer that is still held counts as a tap, so this pause keeps one long press from
        // rushing through the lines.
        co_await Seconds(0.5f);
        // With three lines and a request, the first two wait for a tap and the third ends after
        // its pause.
        const bool isRequest = asks && i + 1 == lines.size();
        while (!isRequest && !GetWorld().Get<engine::Pointer>().IsHeld()) co_await NextStep();
        currentLine->Click->SetActive(false);
    }
}

Routine IntroductionPanel::LetDo(std::function<bool()> isDone) {
    CardAreaCover->SetActive(false);
    currentLine->Words->uiAnimator->BegginContinuousAni(UpdateAnimationType::文字从前到后跳动);
    while (!isDone()) co_await NextStep();
}

void IntroductionPanel::LightUp(const SceneObject& hole) {
    // Both places are taken down now and copied, so the glide starts from where the light is at
    // this moment, even halfway to another hole.
    const Rect from = currentHole->RectOnCanvas(), to = hole.RectOnCanvas();
    GetWorld().Get<engine::Tweens>().Run(*currentHole, 0.3f, [from, to](SceneObject& light, float share) {
        light.SetCanvasPosition(from.Center() + (to.Center() - from.Center()) * share);
        light.SetSizeDelta(from.Size() + (to.Size() - from.Size()) * share);
    });
}
