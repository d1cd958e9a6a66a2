/*
 * Draws a dashed, bent arrow between two places of the scene. Lead puts the object at the start
 * and keeps end and bend in canvas units, from which At and SideAt reckon the points of the curve
 * and its normals. Grow raises the drawn share over time; Paint draws the dashes that far, and the
 * head only when the whole way is drawn.
 */
#include "visits/FootPath.h"

#include "engine/Painter.h"
#include "ui/AnimationTools.h"

COMPONENT(FootPath)

namespace {

constexpr float Bend = 0.16f;
constexpr float DashAndGap = 34;
constexpr float DashShare = 0.6f;
constexpr float EdgeWidth = 4;
constexpr float HeadLength = 40;

} // namespace

void FootPath::Lead(Vec2 from, Vec2 to, bool above) {
    Object().SetWorldPosition(from);
    end = (to - from) * engine::SceneUnit;
    const Vec2 side{-end.y, end.x};
    // The sign is chosen so that bend.y isn't negative for above: a way of (100, 0) bends by (0,
    // 16).
    bend = side * ((side.y >= 0) == above ? Bend : -Bend);
}

Vec2 FootPath::At(float share) const {
    // The factor is 0 at both ends and 1 in the middle, where the whole bend counts.
    return end * share + bend * (4 * share * (1 - share));
}

Vec2 FootPath::SideAt(float share) const {
    // The derivative of At, so the direction of the curve at this share.
    const Vec2 way = end + bend * (4 - 8 * share);
    return Vec2{-way.y, way.x} / std::max(way.Length(), 0.001f);
}

Vec2 FootPath::PlaceAt(float share) const {
    return Object().WorldPosition() + At(share) / engine::SceneUnit;
}

Routine FootPath::Grow(float duration) {
    for (Progress drawing(duration); drawing.Next(); co_await NextStep()) drawn = drawing.Share();
}

// The pale edge lies below all dashes, so that the way is seen against trees and roofs.
void FootPath::Paint(engine::Painter& painter) {
    const float length = std::max(end.Length(), 1.0f);
    const int dashes = std::max(1, static_cast<int>(length / DashAndGap + 0.5f));
    for (const bool isEdge : {true, false}) {
        const float half = isEdge ? width / 2 + EdgeWidth : width / 2;
        // With 10 dashes the inner reach is 0.03, so the first dash, around 0.05, runs from 0.02
        // to 0.08.
        const float reach = DashShare / 2 / static_cast<float>(dashes) + (isEdge ? EdgeWidth / length : 0);
        const Color ink = isEdge ? edge : color;
        const auto stroke = [&](Vec2 from, Vec2 to, Vec2 start, Vec2 stop) {
            painter.Fill(engine::Painter::Quad{{from - start, to - stop, to + stop, from + start},
                                               {ink, ink, ink, ink}});
        };
        for (int dash = 0; dash < dashes; ++dash) {
            const float middle = (static_cast<float>(dash) + 0.5f) / static_cast<float>(dashes);
            if (middle > drawn) break;
            const Vec2 from = At(middle - reach), to = At(middle + reach);
            stroke(from, to, SideAt(middle - reach) * half, SideAt(middle + reach) * half);
        }
        if (drawn < 1) continue;
        // back points against the way; the arms stand about 30 degrees to either side of it.
        const Vec2 left = SideAt(1), back{-left.y, left.x};
        for (const Vec2 arm : {back * 0.87f + left * 0.5f, back * 0.87f - left * 0.5f}) {
            const Vec2 side = Vec2{-arm.y, arm.x} * half;
            stroke(end - arm * (half / 2), end + arm * (HeadLength + half - width / 2), side, side);
        }
    }
}
