/*
 * Makes lines from a template and paints each as a quad in its object's own units. Draw puts the
 * object at the start and keeps the rest as way; Paint shortens that by drawn, which Grow raises
 * to 1. An arrow is a shaft with two short lines as its children, which Grow hides until the shaft
 * has reached its end.
 */
#include "ui/DrawnLine.h"

#include "engine/Painter.h"
#include "engine/Template.h"
#include "ui/AnimationTools.h"

#include <numbers>

COMPONENT(DrawnLine)

namespace {

constexpr float HeadLength = 0.5f;
constexpr float HeadAngle = std::numbers::pi_v<float> / 6;

Vec2 DirectionOf(Vec2 way) {
    const float length = way.Length();
    // Too short a way has no direction; the zero vector avoids the division and leaves Paint a
    // quad without width.
    return length > 1e-5f ? way / length : Vec2{};
}

Vec2 Turned(Vec2 way, float angle) {
    return {way.x * std::cos(angle) - way.y * std::sin(angle),
            way.x * std::sin(angle) + way.y * std::cos(angle)};
}

} // namespace

DrawnLine& DrawnLine::Draw(const engine::TemplatePointer& look, Vec2 start, Vec2 end, Color color,
                           SceneObject& parent) {
    auto& line = look->Make<DrawnLine>(parent);
    line.Object().arranged = false;
    line.Object().SetWorldPosition(start);
    // The end goes from scene units to canvas units and then into the object's own. The object
    // must already stand at the start, since its transform is used here.
    line.way = line.Object().ToCanvas().Inverse().Apply(end * engine::SceneUnit);
    line.color = color;
    return line;
}

DrawnLine& DrawnLine::DrawArrow(const engine::TemplatePointer& look, Vec2 start, Vec2 end, Color color,
                                SceneObject& parent) {
    DrawnLine& shaft = Draw(look, start, end, color, parent);
    // Leads from the tip back along the shaft, (-0.5, 0) for an arrow to the right; the loop turns
    // it by 30 degrees to either side.
    const Vec2 back = DirectionOf(end - start) * -HeadLength;
    for (float angle : {HeadAngle, -HeadAngle})
        Draw(look, end, end + Turned(back, angle), color, shaft.Object());
    return shaft;
}

Vec2 DrawnLine::EndPoint() const {
    return Object().ToCanvas().Apply(way) / engine::SceneUnit;
}

Routine DrawnLine::Grow(float duration) {
    for (SceneObject* head : Object().Children()) head->SetActive(false);
    for (Progress drawing(duration); drawing.Next(); co_await NextStep()) drawn = drawing.Share();
    for (SceneObject* head : Object().Children()) head->SetActive(true);
}

Routine DrawnLine::FadeAndDestroyLine(float duration) {
    for (Progress fading(duration); fading.Next(); co_await NextStep()) color.a = 1 - fading.Share();
    Object().Destroy();
}

void DrawnLine::Paint(engine::Painter& painter) {
    // Half the width at a right angle to the way, so that the line lies evenly around it: a width
    // of 8 gives 4 on each side.
    const Vec2 side = Turned(DirectionOf(way), std::numbers::pi_v<float> / 2) * (width / 2);
    const Vec2 end = way * drawn;
    engine::Painter::Quad quad{{-side, end - side, end + side, side}, {color, color, color, color}};
    stroke ? painter.Draw(stroke, quad) : painter.Fill(quad);
}
