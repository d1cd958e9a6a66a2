/*
 * Shows one element of the board: its picture, the number it is worth, a glow, and its movements.
 * The element holds the kind, while the worth is handed in by the caller. Movements are reckoned
 * from home, which the caller sets, so a piece put down goes to where it belongs at that moment.
 */
#include "older/swapping/TripleElementDisplay.h"

#include "base/ResourceManager.h"
#include "engine/Image.h"
#include "engine/NumberText.h"
#include "older/swapping/LessonWorth.h"
#include "ui/AnimationTools.h"
#include "ui/Glide.h"
#include "ui/text/PellText.h"

COMPONENT(TripleElementDisplay)

namespace {

constexpr float LiftedSize = 1.14f;
// From here on a piece glows.
constexpr double ValuableFrom = 1.5;

SpritePointer PictureOf(TripleGameElementType type) {
    if (type != TripleGameElementType::Qusetion) return GetTripleGameElementSprite(type);
    return ResourceManager::Instance()->GetSpriteResourceByName("QusetionImg");
}

std::string WorthText(double worth) {
    return "+" + engine::FixedText(worth, 1);
}

} // namespace

void TripleElementDisplay::InitTripleGameElementDisplay(ElementPointer element, double worth) {
    ThisElement = std::move(element);
    CancelGreenFrame();
    ChangeDisplay(worth);
}

void TripleElementDisplay::ChangeDisplay(double worth) {
    const TripleGameElementType type = GetElementType();
    // A kind without a picture keeps the last one.
    if (const SpritePointer picture = PictureOf(type)) img->sprite = upimg->sprite = picture;
    // Put out first, because UpdateText returns early at a worth of 0 and would leave the glow of
    // the former kind.
    radioLigth->Object().SetActive(false);
    UpdateText(worth);
    // Written again for the same reason: at a worth of 0 the former number would stay. Water shows
    // none.
    RewardText->SetText(type == TripleGameElementType::WaterClass ? "" : WorthText(worth));
}

void TripleElementDisplay::UpdateText(double worth) {
    if (worth == 0) return;
    RewardText->SetText(WorthText(worth));
    const bool isValuable = worth >= ValuableFrom;
    radioLigth->Object().SetActive(isValuable);
    if (!isValuable) return;
    radioLigth->BegginContinuousAni(UpdateAnimationType::旋转);
    // The glow grows with the worth: 1.5 gives an alpha of 0.15, and 10 gives 1.
    radioLigth->Object().Get<engine::Image>()->color.a = static_cast<float>(worth / 10);
}

double TripleElementDisplay::Become(TripleGameElementType type, const LessonWorth& worth) {
    // The new base has to be in the element before its final value is read.
    ThisElement->ChangeElement(type, worth.GetElementBaseReward(type));
    return worth.GetFinalRewardValue(*ThisElement);
}

void TripleElementDisplay::ChangeElement(TripleGameElementType type, const LessonWorth& worth) {
    ChangeDisplay(Become(type, worth));
}

void TripleElementDisplay::ChangeElementWithAni(TripleGameElementType type, const LessonWorth& worth) {
    ChangeDisplayAni(Become(type, worth));
}

// The picture changes between the two turns. ChangeDisplay also writes the number, so it is
// cleared again for the second turn, and the last call brings it back.
Routine TripleElementDisplay::DoChangeDisplayAni(double worth) {
    RewardText->ClearText();
    co_await face->SelfRotateAndScaleOut(0.2f, 2, true, {});
    ChangeDisplay(worth);
    RewardText->ClearText();
    face->Object().SetActive(true);
    co_await face->SelfRotateAndScaleIn(0.2f, 2, false, {});
    ChangeDisplay(worth);
}

void TripleElementDisplay::BegginMove() {
    IsSelectingThis = true;
    Object().SetSiblingIndex(Object().Parent()->ChildCount() - 1);
    // Still at home, but now in the lifted size.
    Carry({});
}

void TripleElementDisplay::Carry(Vec2 offset) {
    way->Jump({.place = home + offset, .size = IsSelectingThis ? LiftedSize : 1});
}

void TripleElementDisplay::ReturnToOrigin() {
    MoveEnd();
    way->To({.place = home});
}

void TripleElementDisplay::Shiver() {
    if (!shiver.IsRunning()) shiver = face->Start(face->Shake(0.3f, 5, 2));
}

Routine TripleElementDisplay::Fall(float seconds) {
    const Vec2 from = Object().LocalPosition();
    // The share of time is squared: after half the time a piece has gone a quarter of the way.
    for (Progress fall(seconds); fall.Next(); co_await NextStep())
        way->Jump({.place = from + (home - from) * (fall.Share() * fall.Share())});
    // It lands heavily.
    AtEnd restore([this] { Object().SetLocalScale(1); });
    for (Progress landing(0.16f); landing.Next(); co_await NextStep()) {
        // Starts 1.14 wide and 0.86 high and evens out to 1.
        const float squash = 0.14f * (1 - landing.Share());
        Object().SetLocalScale({1 + squash, 1 - squash, 1});
    }
}
