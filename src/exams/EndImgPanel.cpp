/*
 * Shows one ending and writes its story sentence by sentence. ShowThis fills in the panel and
 * starts Tell, while EachStep watches for a touch. They meet in isHurried, which Tell reads at
 * each sentence and during the pauses.
 */
#include "exams/EndImgPanel.h"

#include "base/ResourceManager.h"
#include "engine/Image.h"
#include "engine/Pointer.h"
#include "engine/Template.h"
#include "engine/Text.h"
#include "exams/Ending.h"
#include "exams/SchoolRecords.h"
#include "speech/Speech.h"
#include "ui/SoundManager.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"

COMPONENT(EndImgPanel)

void EndImgPanel::ShowThis(const Ending& ending) {
    Picture->sprite = ResourceManager::Instance()->GetSpriteResourceByName(ending.Name + "_ending");
    Title->text = ending.Name;
    RequirementText->text = ending.Requirement;
    EffectText->text = ending.Progress();
    ReturnBtn->Object().SetActive(false);
    TextBox->SetActive(false);
    Object().SetActive(true);
    isHurried = false;
    Start(Tell(ending.StoryOf(SchoolRecords::Instance()->studentMiddleExamResultList)));
}

void EndImgPanel::EachStep() {
    // One touch lasts until the next ShowThis.
    isHurried = isHurried || GetWorld().Get<engine::Pointer>().WentDown();
}

// The story is taken by value, as it must outlive the call in ShowThis while the coroutine waits.
Routine EndImgPanel::Tell(std::string story) {
    co_await Content->FadeIn(1);
    TextBox->SetActive(true);
    for (const std::string& sentence : Speech::Pages(story)) {
        SoundManager::Instance()->PlayTapSound();
        TextManager& line = LinePrefabs->Make<TextManager>(*TextBox);
        // Not awaited, so the line fades in while its letters are being written.
        Start(line.Object().Get<UIAnimation>()->FadeIn(isHurried ? 0.1f : 0.5f));
        if (isHurried) {
            line.SetTextImmediatly(sentence);
        } else {
            co_await line.DoText(sentence, WriteCharacterSpeed);
        }
        // The pause is counted in single steps, so that a touch can end it at the next one.
        for (std::uint64_t left = engine::StepsOf(TextInterval); left > 0 && !isHurried; --left)
            co_await NextStep();
    }
    co_await ReturnBtn->FadeIn(0.5f);
}
