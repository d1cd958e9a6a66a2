#include "ui/Tooltip.h"

#include "ui/text/FitHeight.h"
#include "ui/text/PellText.h"

#include <algorithm>

COMPONENT(Tooltip)

void Tooltip::OpenBeside(const SceneObject& subject) {
    FitHeight(texts);
    Object().SetActive(true);
    Follow(subject);
}

void Tooltip::Follow(const SceneObject& subject) {
    const Rect place = subject.RectOnCanvas();
    const Vec2 size = Object().RectOnCanvas().Size();
    const float highest = engine::CanvasHeight / (opensUp ? 4 : -4);
    const float side = place.Center().y > highest ? -1.0f : 1.0f;
    const float mostRight = (engine::CanvasWidth - size.x) / 2 - distance;
    Object().SetCanvasPosition({std::clamp(place.Center().x, -mostRight, mostRight),
                                place.Center().y + side * ((place.Size().y + size.y) / 2 + distance)});
}
