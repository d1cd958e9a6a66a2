#include "speech/AsideStrip.h"

#include "engine/CanvasGroup.h"
#include "engine/Characters.h"
#include "engine/Image.h"
#include "engine/Pointer.h"
#include "speech/DialogeManeger.h"
#include "speech/Speech.h"
#include "ui/text/FitHeight.h"
#include "ui/text/PellText.h"

#include <algorithm>

COMPONENT(AsideStrip)

namespace {

// Seconds. Eyes are elsewhere when it comes, and it may stay while nothing else wants its place.
constexpr float TimeToNotice = 1;
constexpr float TimeToLinger = 2;
constexpr float FadeTime = 0.25f;
// It steps aside for whoever speaks in the box at the bottom.
constexpr Vec2 RoomForSpeech{0, 176};
constexpr float StepsAside = 16;

bool FitsBehind(const std::string& words, const std::string& page) {
    constexpr int most = 64;
    return engine::CountCharacters(words + page) <= most;
}

} // namespace

void AsideStrip::Tell(const std::string& words, const std::string& gains, std::vector<SpritePointer> goods) {
    const std::size_t waiting = coming.size();
    for (const std::string& page : Speech::Pages(words)) {
        if (coming.size() == waiting || !FitsBehind(coming.back().words, page)) coming.emplace_back();
        coming.back().words += page;
    }
    if (gains.empty()) {
        if (words.empty()) coming.pop_back();
        return;
    }
    coming.back().gains = gains;
    coming.back().goods = std::move(goods);
}

void AsideStrip::Forget() {
    coming.clear();
    Body->SetActive(false);
}

void AsideStrip::ShowNext() {
    const Aside aside = std::move(coming.front());
    coming.pop_front();
    Body->SetActive(true);
    Words->SetText(aside.words);
    Gains->SetText(aside.gains);
    FitHeight({Words, Gains});
    for (std::size_t i = 0; i < Goods.size(); ++i) {
        const bool isGained = i < aside.goods.size();
        Goods[i]->Object().Parent()->SetActive(isGained);
        if (isGained) Goods[i]->sprite = aside.goods[i];
    }
    age = 0;
    hasMovedOn = false;
    readingTime = Speech::ReadingTime(aside.words + aside.gains);
    leavesAt = readingTime + TimeToLinger;
}

void AsideStrip::EachStep() {
    const bool isSomebodySpeaking = DialogeManeger::Instance()->IsSomebodySpeaking();
    if (!Body->IsActive()) {
        if (!coming.empty() && !isSomebodySpeaking) ShowNext();
        return;
    }
    age += 1 / 60.0f;
    hasMovedOn = hasMovedOn || (age > TimeToNotice && GetWorld().Get<engine::Pointer>().WentDown());
    if (hasMovedOn || isSomebodySpeaking || !coming.empty()) {
        const float enough = hasMovedOn && !coming.empty() ? TimeToNotice : readingTime;
        leavesAt = std::min(leavesAt, std::max(age, enough));
    }
    group->alpha = std::min(age, leavesAt + FadeTime - age) / FadeTime;
    Body->SetActive(age < leavesAt + FadeTime);
    Body->SetDisplacement(
        MoveTowards(Body->Displacement(), isSomebodySpeaking ? RoomForSpeech : Vec2(), StepsAside));
}
