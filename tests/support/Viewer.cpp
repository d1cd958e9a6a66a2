/*
 * Shows tests the screen as a player meets it: which texts are visible, where an object can be
 * pressed, and what the tree of active objects looks like. Visibility is decided by walking from
 * an object up through its parents, since any of them can hide it. Places on the canvas count from
 * the middle with y upwards, while printed and pressed ones count from the top left with y
 * downwards; FromTopLeft and ToTopLeft translate between the two.
 */
#include "support/Viewer.h"

#include "engine/Button.h"
#include "engine/Canvas.h"
#include "engine/CanvasGroup.h"
#include "engine/Clip.h"
#include "engine/ComponentType.h"
#include "engine/Pointer.h"
#include "engine/Text.h"

#include <sstream>

using namespace engine;

namespace support {

namespace {

void Gather(SceneObject& object, std::vector<SeenText>& seen) {
    if (!object.IsActive()) return;
    // Children come before their parent's own text, and the last child first, which sets the order
    // of the list.
    for (int i = object.ChildCount() - 1; i >= 0; --i) Gather(object.Child(i), seen);
    const auto* text = object.Get<Text>();
    if (!text || text->color.a <= 0.05f || !CanBeSeen(object)) return;
    std::string shown = WithoutMarkup(text->text);
    if (shown.find_first_not_of(" \n") != std::string::npos) seen.push_back({std::move(shown), &object});
}

void Print(const SceneObject& object, int level, std::ostream& out) {
    if (!object.IsActive()) return;
    const Rect rect = object.RectOnCanvas();
    out << std::string(static_cast<std::size_t>(level) * 2, ' ') << (object.name.empty() ? "-" : object.name);
    for (const auto& component : object.Components()) {
        const ComponentType* type = TypeOf(*component);
        out << ' ' << (type ? type->name : "?");
    }
    // As `press` takes it.
    const Vec2 corner = ToTopLeft({rect.min.x, rect.max.y});
    out << " [" << static_cast<int>(corner.x) << ' ' << static_cast<int>(corner.y) << ' '
        << static_cast<int>(rect.Size().x) << 'x' << static_cast<int>(rect.Size().y) << "]\n";
    for (int i = 0; i < object.ChildCount(); ++i) Print(object.Child(i), level + 1, out);
}

} // namespace

Rect ScreenOf(World& world) {
    const Canvas& canvas = world.Get<Canvas>();
    // With open margins the visible height follows the window; otherwise it is the canvas height
    // alone.
    const float height = CanvasHeight * (canvas.openMargins > 0 ? canvas.HeightOfWindow() : 1);
    return {{-CanvasWidth / 2, -height / 2}, {CanvasWidth / 2, height / 2}};
}

std::string WithoutMarkup(std::string_view text) {
    std::string plain;
    for (std::size_t i = 0; i < text.size(); ++i) {
        // A '<' with no '>' after it is kept as plain text: "<b>hi</b>" becomes "hi", while "a<b"
        // stays as it is.
        const std::size_t end = text[i] == '<' ? text.find('>', i) : std::string_view::npos;
        if (end != std::string_view::npos) {
            i = end;
        } else {
            plain += text[i];
        }
    }
    return plain;
}

bool CanBeSeen(const SceneObject& object) {
    float alpha = 1;
    // The middle stands for the whole object: one that is half off the screen counts as seen as
    // long as its middle is on it.
    const Vec2 middle = object.RectOnCanvas().Center();
    if (!ScreenOf(object.GetWorld()).Contains(middle)) return false;
    for (const SceneObject* each = &object; each; each = each->Parent()) {
        if (!each->IsActive()) return false;
        // Alphas multiply on the way up, so two groups of 0.2 give 0.04 and hide what is in them.
        if (const auto* group = each->Get<CanvasGroup>()) alpha *= group->alpha;
        if (each->LocalScale().x == 0 || each->LocalScale().y == 0) return false;
        // A clip cuts what lies below it, so the object's own clip is not asked.
        if (each != &object && each->Get<Clip>() && !each->RectOnCanvas().Contains(middle)) return false;
    }
    return alpha > 0.05f;
}

std::vector<SeenText> VisibleTexts(World& world) {
    std::vector<SeenText> seen;
    Gather(world.Root(), seen);
    return seen;
}

std::string Tree(World& world) {
    std::ostringstream out;
    for (int i = 0; i < world.Root().ChildCount(); ++i) Print(world.Root().Child(i), 0, out);
    return std::move(out).str();
}

Vec2 FromTopLeft(Vec2 point) {
    return {point.x - CanvasWidth / 2, CanvasHeight / 2 - point.y};
}
Vec2 ToTopLeft(Vec2 place) {
    return {place.x + CanvasWidth / 2, CanvasHeight / 2 - place.y};
}

std::optional<Vec2> PlaceToPress(const SceneObject& object, const SceneObject& taker) {
    const Pointer& pointer = object.GetWorld().Get<Pointer>();
    const Rect rect = object.RectOnCanvas();
    // Tries the middle first and then other points on the same height, in case something covers
    // it. For a rect from 100 to 300 these are x = 200, 120, 280, 160 and 240.
    for (const float share : {0.5f, 0.1f, 0.9f, 0.3f, 0.7f}) {
        const Vec2 place{rect.min.x + share * rect.Size().x, rect.Center().y};
        const SceneObject* topmost = pointer.TopmostAt(place);
        if (topmost && topmost->IsBelow(taker)) return place;
    }
    return std::nullopt;
}

// The nearest listener on the way up decides. When that is a button that takes no clicks, the
// answer is null, and no parent further up gets a chance.
SceneObject* TakerOfClicks(SceneObject& object) {
    for (SceneObject* each = &object; each; each = each->Parent()) {
        for (const auto& component : each->Components()) {
            const auto* listener = dynamic_cast<const PointerListener*>(component.get());
            if (!listener) continue;
            const auto* button = dynamic_cast<const Button*>(component.get());
            if (!button || button->TakesClicks()) return each;
            return nullptr;
        }
    }
    return nullptr;
}

} // namespace support
