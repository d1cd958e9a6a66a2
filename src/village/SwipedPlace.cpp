/*
 * Turns a drag into steps of the view by comparing each x with the last one, which
 * GameSceanManager keeps.
 */
#include "village/SwipedPlace.h"

#include "village/GameSceanManager.h"

#include <utility>

void SwipedPlace::PointerPressed(engine::Vec2 at) {
    // Without this, a new drag would be measured from where the last one ended.
    GameSceanManager::Instance()->lastTouchPos = at.x;
}

void SwipedPlace::PointerDragged(engine::Vec2 at) {
    GameSceanManager& places = *GameSceanManager::Instance();
    const float before = std::exchange(places.lastTouchPos, at.x);
    // A drag straight up or down leaves x unchanged and moves nothing.
    if (at.x != before) places.MoveCurrentScean(at.x > before ? MoveDirection::Right : MoveDirection::Left);
}
