#pragma once

#include "engine/SceneObject.h"
#include "engine/World.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace support {

// A text that a person could read now, and the object that shows it.
struct SeenText {
    std::string text;
    engine::SceneObject* object;
};

// Everything that can be read on screen, front to back: active, not faded out, not clipped away, not empty.
// Markup is left out.
std::vector<SeenText> VisibleTexts(engine::World& world);

std::string WithoutMarkup(std::string_view text);

// All active objects with their components and places, one a line.
std::string Tree(engine::World& world);

// Places on the canvas as a person counts them: from the top left, downwards. And back.
engine::Vec2 FromTopLeft(engine::Vec2 point);
engine::Vec2 ToTopLeft(engine::Vec2 place);

// The object whose click a press on this one becomes, if one would take it now.
engine::SceneObject* TakerOfClicks(engine::SceneObject& object);

// Where a press on the object reaches this one, which is the same or takes its clicks: in the middle, or
// beside whatever lies over it, as in a full hand of cards.
std::optional<engine::Vec2> PlaceToPress(const engine::SceneObject& object, const engine::SceneObject& taker);

// All that the window shows, in canvas units. A place fills a high window, everything else leaves its margins
// black.
engine::Rect ScreenOf(engine::World& world);

// The whole object can be seen: no group around it is transparent, and its middle is on the screen.
bool CanBeSeen(const engine::SceneObject& object);

} // namespace support
