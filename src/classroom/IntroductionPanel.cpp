/*
 * Leads through a guide line by line: it hides the line before, moves the light to the next place
 * and waits until the line is read, tapped away or no longer needed. LetDo builds on this and then
 * holds the last line until the player has acted. Both share currentLine, so a new round also puts
 * away the last line of the round before.
 */
#include "classroom/IntroductionPanel.h"

#include "engine/Tweens.h"
#include "speech/Speech.h"
#include "ui/Hurry.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(IntroductionLine)

Routine IntroductionPanel::showContenOneByOne(std::vector<Ref<IntroductionLine>> lines,
                                              std::function<bool()> isDone) {
    // An empty function means there is nothing to do but read. With a task, the cover must be off
    // or the player could not carry it out.
    CardAreaCover->SetActive(!isDone);
    for (std::size_t i = 0; i < lines.size() && !(isDone && isDone()); ++i) {
        if (currentLine) currentLine->Object().SetActive(false);
        currentLine = lines[i];
        PellText& words = *currentLine->Words;
        words.SetText(std::to_string(i + 1) + "、" + words.GetText());
        LightUp(*currentLine->Hole);
        Start(currentLine->Object().Get<UIAnimation>()->FadeIn(0.3f));
        // Waiting runs as a routine of its own so that isDone can be asked at each step and cut it
        // short.
        const Started reading = Start(WaitOrTouch(Speech::ReadingTime(words.GetText())));
        while (reading.IsRunning() && !(isDone && isDone())) co_await NextStep();
    }
}

// Unlike above, isDone has to be given here, since it is called without asking whether there is
// one.
Routine IntroductionPanel::LetDo(std::vector<Ref<IntroductionLine>> lines, std::function<bool()> isDone) {
    co_await showContenOneByOne(lines, isDone);
    currentLine->Words->uiAnimator->BegginContinuousAni(UpdateAnimationType::文字从前到后跳动);
    while (!isDone()) co_await NextStep();
}

void IntroductionPanel::LightUp(const SceneObject& hole) {
    // Both places are taken once at the start. At a share of 0.5 the light is halfway in position
    // and in size.
    const Rect from = currentHole->RectOnCanvas(), to = hole.RectOnCanvas();
    GetWorld().Get<engine::Tweens>().Run(*currentHole, 0.3f, [from, to](SceneObject& light, float share) {
        light.SetCanvasPosition(from.Center() + (to.Center() - from.Center()) * share);
        light.SetSizeDelta(from.Size() + (to.Size() - from.Size()) * share);
    });
}
