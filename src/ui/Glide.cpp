/*
 * To sets a goal, and each step covers the share speed of what is left of place, angle and size,
 * so the motion slows by itself near the end. Jump goes there at once, and also ends each glide.
 */
#include "ui/Glide.h"

#include <algorithm>
#include <cmath>

COMPONENT(Glide)

namespace {

constexpr float MostLean = 12;
constexpr float LeanByWay = 0.12f;

} // namespace

void Glide::Created() {
    seat = shown = {.place = Object().LocalPosition()};
}

void Glide::To(const Seat& newSeat) {
    // Whoever has a new parent may be somewhere else, though its seat reads the same.
    if (newSeat == seat && (!isThere || Object().LocalPosition() == seat.place)) return;
    seat = newSeat;
    isThere = false;
}

void Glide::Jump(const Seat& newSeat) {
    seat = newSeat;
    lean = 0;
    isThere = true;
    Show(seat);
}

bool Glide::IsWithin(float distance) const {
    return isThere || (seat.place - Object().LocalPosition()).Length() < distance;
}

void Glide::EachStep() {
    if (isThere) return;
    // Measured from where the object really is, not from shown, so it goes on from there if
    // something else has moved it.
    const Vec2 way = seat.place - Object().LocalPosition();
    // Leans against the way: 50 units to the right aim at -6 degrees, and from 100 on at -12.
    lean = std::lerp(lean, std::clamp(-way.x * LeanByWay, -MostLean, MostLean), speed);
    shown.angle = std::lerp(shown.angle, seat.angle, speed);
    shown.size = std::lerp(shown.size, seat.size, speed);
    // Shares of a rest never quite use it up, so small rests count as arrived and Jump sets the
    // exact seat.
    isThere = way.Length() < 0.2f && std::abs(lean) < 0.1f && std::abs(shown.angle - seat.angle) < 0.1f &&
              std::abs(shown.size - seat.size) < 0.002f;
    if (isThere) return Jump(seat);
    Show({Object().LocalPosition() + way * speed, shown.angle, shown.size});
}

void Glide::Show(const Seat& now) {
    shown = now;
    Object().SetLocalPosition(now.place);
    Object().SetLocalAngle(now.angle + lean);
    Object().SetLocalScale(now.size);
}
