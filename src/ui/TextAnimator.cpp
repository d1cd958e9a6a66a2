/*
 * Shows a word through one object per character, so that each can be animated alone. Every entry
 * point goes through SetUp, which makes sure there are enough letters, fills and hides them, and
 * returns the ones in use. The caller then switches these on, one per interval or all together,
 * and starts an animation on each. The letter objects are kept and used again for the next word.
 */
#include "ui/TextAnimator.h"

#include "engine/Characters.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"

COMPONENT(TextAnimator)

void TextAnimator::FirstStep() {
    // Somebody may have shown a word already.
    if (!AllTextsContainer.empty()) return;
    Init();
    ClearContent();
}

void TextAnimator::Init() {
    // Collects the letters once; later calls find the list filled. The object needs at least one
    // child, since the first is taken as the pattern.
    if (!AllTextsContainer.empty()) return;
    for (SceneObject* letter : Object().Children()) AllTextsContainer.emplace_back(letter);
    soure = AllTextsContainer.front();
    SourceText = soure->Get<PellText>();
    // This replaces any colour set earlier, so SetColor counts only after the first Init.
    color = SourceText->color;
}

void TextAnimator::ClearContent() {
    for (const Ref<SceneObject>& letter : AllTextsContainer) letter->Get<PellText>()->SetText("");
}

void TextAnimator::AddText() {
    SceneObject& letter = soure->Copy(Object());
    AllTextsContainer.emplace_back(&letter);
}

// The list grows and does not shrink: a word of 3 after one of 5 leaves 2 letters over, which are
// emptied here and get no width in SetUp.
void TextAnimator::GenerateText(int count) {
    Init();
    while (static_cast<int>(AllTextsContainer.size()) < count) AddText();
    ClearContent();
}

std::vector<Ref<UIAnimation>> TextAnimator::SetUp(const std::string& text) {
    const int count = engine::CountCharacters(text);
    GenerateText(count);
    // Every used letter gets a cell as wide as the font size, whatever the character.
    const float width = SourceText->fontSize;
    std::vector<Ref<UIAnimation>> letters;
    std::string_view rest = text;
    for (const Ref<SceneObject>& letter : AllTextsContainer) {
        // Letters that are left over take no room, so that the word stays in the middle.
        const bool used = !rest.empty();
        letter->SetSizeDelta({used ? width : 0, letter->SizeDelta().y});
        if (!used) continue;
        // Taking a character also shortens rest, which is how the loop notices that the remaining
        // letters are left over.
        letter->Get<PellText>()->SetText(std::string(engine::TakeCharacterText(rest)), color);
        letter->SetActive(false);
        letters.emplace_back(&letter->GetOrAdd<UIAnimation>());
    }
    return letters;
}

void TextAnimator::TextOneByOneFadeIn(const std::string& text, float interval, float fadeDuration) {
    Start(DoTextOneByOneFadeIn(text, interval, fadeDuration));
}

void TextAnimator::TextOneByOneMoveIn(const std::string& text, float interval, float moveDuration,
                                      MoveInDerection direction, float distance) {
    Start(DoTextOneByOneMoveIn(text, interval, moveDuration, direction, distance));
}

void TextAnimator::TextOneByOneMoveInAndJerry(const std::string& text, float interval, float moveDuration,
                                              MoveInDerection direction, float distance) {
    Start(DoTextOneByOneMoveInAndJerry(text, interval, moveDuration, direction, distance));
}

// The text is taken by value, because the routine goes on after the caller's string may be gone.
Routine TextAnimator::DoTextOneByOneFadeIn(std::string text, float interval, float fadeDuration) {
    for (const Ref<UIAnimation>& letter : SetUp(text)) {
        letter->Object().SetActive(true);
        // The fade runs beside this loop: with an interval of 0.1 and a duration of 0.3, about
        // three letters are fading at the same time.
        Start(letter->FadeIn(fadeDuration));
        co_await Seconds(interval);
    }
}

Routine TextAnimator::DoTextOneByOneMoveIn(std::string text, float interval, float moveDuration,
                                           MoveInDerection direction, float distance) {
    for (const Ref<UIAnimation>& letter : SetUp(text)) {
        letter->Object().SetActive(true);
        Start(letter->MoveInFixDistance(direction, moveDuration, distance));
        co_await Seconds(interval);
    }
}

Routine TextAnimator::DoTextOneByOneMoveInAndJerry(std::string text, float interval, float moveDuration,
                                                   MoveInDerection direction, float distance) {
    for (const Ref<UIAnimation>& letter : SetUp(text)) {
        letter->Object().SetActive(true);
        if (SoundManager::Instance()) SoundManager::Instance()->PlayAppearSound();
        // The letter or this component may be gone when the move calls back, so the action holds
        // Refs and tests both.
        const Action bounce = [self = Ref<TextAnimator>(this), letter] {
            if (self && letter) self->Start(letter->JellyEffect(0.3f, 0.4f));
        };
        Start(letter->MoveInFixDistance(direction, moveDuration, distance, bounce));
        co_await Seconds(interval);
    }
}

void TextAnimator::TextJerryIn(const std::string& text) {
    for (const Ref<UIAnimation>& letter : SetUp(text)) {
        letter->Object().SetActive(true);
        Start(letter->JellyEffect(0.5f, 0.2f));
    }
}
