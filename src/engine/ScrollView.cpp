/*
 * Moves a content object inside a window by a single number, the offset, which runs from 0 at the
 * beginning to the overhang at the end. Wheel, drags and the run-on after a flick all go through
 * MoveBy, which limits the offset and places the content. Each step glides on, takes up changes
 * made from outside, and last fits the bar to the result.
 */
#include "engine/ScrollView.h"

#include <algorithm>
#include <cmath>

namespace engine {

namespace {

constexpr float NotchDistance = 110;
constexpr float Glide = 0.92f;
// A pointer that has not moved for so many steps rests: when it lets go, nothing runs on.
constexpr std::uint64_t Rest = 5;

} // namespace

float ScrollView::Overhang() const {
    if (!content) return 0;
    const Vec2 over = content->Size() - Object().Size();
    return std::max(0.0f, sideways ? over.x : over.y);
}

// The content hangs from the upper left corner; its offset moves it up, or to the left.
void ScrollView::MoveBy(float distance) {
    if (!content) return;
    offset = std::clamp(offset + distance, 0.0f, Overhang());
    Placement placement = content->GetPlacement();
    (sideways ? placement.position.x : placement.position.y) = sideways ? -offset : offset;
    content->SetAnchoredPosition(placement.position);
}

void ScrollView::EachStep() {
    // A flick of 50 units a step loses 8 percent each step and runs on for about 620 units, if the
    // overhang allows; half a unit or less counts as standing still.
    if (!held && std::abs(speed) > 0.5f) {
        MoveBy(speed);
        speed *= Glide;
    } else if (offset > 0 && offset > Overhang()) {
        // The content became shorter.
        MoveBy(0);
    }
    if (content && offset > 0) {
        // Somebody put the content back to its beginning.
        const Vec2 position = content->AnchoredPosition();
        // MoveBy writes the offset itself as the position, so a 0 beside a larger offset was set
        // by somebody else.
        if ((sideways ? position.x : position.y) == 0) offset = 0;
    }
    ShowBar();
}

void ScrollView::ShowBar() const {
    if (!bar) return;
    const float over = Overhang();
    SceneObject& rail = *bar->Parent();
    rail.SetActive(over > 0);
    if (over <= 0) return;
    const float room = sideways ? rail.Size().x : rail.Size().y;
    const float whole = over + (sideways ? Object().Size().x : Object().Size().y);
    // With 400 of 1000 units in view and a rail of 400, the bar is 160 long; at an offset of 300
    // out of 600 it starts at 240 * 300 / 600 = 120.
    const float length = std::max(40.0f, room * (1 - over / whole));
    const float start = (room - length) * offset / over;
    const Vec2 size = bar->SizeDelta();
    if (sideways) {
        bar->SetSizeDelta({length, size.y});
        bar->SetAnchoredPosition({start + length * bar->GetPlacement().pivot.x, bar->AnchoredPosition().y});
    } else {
        bar->SetSizeDelta({size.x, length});
        bar->SetAnchoredPosition(
            {bar->AnchoredPosition().x, -start - length * (1 - bar->GetPlacement().pivot.y)});
    }
}

void ScrollView::PointerPressed(Vec2 position) {
    held = true;
    speed = 0;
    lastPointer = sideways ? position.x : position.y;
}

void ScrollView::PointerDragged(Vec2 position) {
    const float now = sideways ? position.x : position.y;
    // A pull upwards or to the left gives a positive distance, which leads further into the
    // content.
    const float distance = sideways ? lastPointer - now : now - lastPointer;
    lastPointer = now;
    lastDrag = GetWorld().Now();
    speed = distance;
    MoveBy(distance);
}

void ScrollView::PointerReleased(Vec2) {
    held = false;
    if (GetWorld().Now() - lastDrag > Rest) speed = 0;
}

bool ScrollView::PointerScrolled(float notches) {
    if (Overhang() <= 0) return false;
    speed = 0;
    MoveBy(-notches * NotchDistance);
    return true;
}

} // namespace engine
