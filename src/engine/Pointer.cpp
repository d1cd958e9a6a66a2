/*
 * Turns the window's queued reports into presses, drags, clicks, wheel turns and hover changes,
 * once per Input phase. A place on the canvas is resolved by walking the scene tree front to back
 * for the object hit, then climbing its parents to the nearest listener. Begin chooses the
 * listeners of a touch, and Drag and End address those same ones until End or KeepTouch clears
 * them. They are held as references and cast anew for each call, so one that yields no listener is
 * passed over.
 */
#include "engine/Pointer.h"

#include "engine/CanvasGroup.h"
#include "engine/Clip.h"
#include "engine/Graphic.h"
#include "engine/Silhouette.h"

#include <limits>

namespace engine {

namespace {

// So far the pointer may wander during a press that is still a click, in canvas units.
constexpr float ClickTolerance = 24;

// Those that catch the pointer, front to back, until there are as many as wanted.
void Gather(SceneObject& object, const Matrix& outer, Vec2 position, std::size_t wanted,
            std::vector<SceneObject*>& hit) {
    // An inactive object hides everything below it too.
    if (!object.IsActive()) return;
    const Matrix place = outer * object.ToParent();
    // An object scaled to nothing, say 0 across, has determinant 0 and no inverse, so the
    // determinant is tested first.
    const bool inside =
        place.Determinant() != 0 && object.LocalRect().Contains(place.Inverse().Apply(position));
    // Children may reach beyond their parent's rectangle and still be hit there; only a Clip cuts
    // them off.
    if (!inside && object.Get<Clip>()) return;
    // The last child is the front one, and children come before the object that holds them.
    for (int i = object.ChildCount() - 1; i >= 0 && hit.size() < wanted; --i)
        Gather(object.Child(i), place, position, wanted, hit);
    if (!inside || hit.size() >= wanted) return;
    // This rules out the object alone: its children are already gathered.
    if (auto* shape = object.Get<Silhouette>(); shape && !shape->Covers(place.Inverse().Apply(position)))
        return;
    for (const auto& component : object.Components()) {
        const auto* graphic = dynamic_cast<const Graphic*>(component.get());
        if (!graphic || !graphic->catchesPointer) continue;
        hit.push_back(&object);
        return;
    }
}

// The nearest component from the object upwards that the test accepts.
template<class Accepts>
Component* Nearest(SceneObject* from, Accepts accepts) {
    // Starts at the object itself; nothing under the pointer gives no component.
    for (SceneObject* object = from; object; object = object->Parent()) {
        for (const auto& component : object->Components()) {
            if (accepts(*component)) return component.get();
        }
    }
    return nullptr;
}

PointerListener* AsListener(const Ref<Component>& component) {
    return dynamic_cast<PointerListener*>(component.Get());
}

bool IsListener(const Component& component) {
    return dynamic_cast<const PointerListener*>(&component) != nullptr;
}

void Tell(const Ref<Component>& whom, const std::function<void(PointerListener&)>& what) {
    PointerListener* listener = AsListener(whom);
    if (!listener) return;
    // What one listener throws is logged here, so the other calls of the same step and the
    // clearing in End still happen.
    try {
        what(*listener);
    } catch (...) {
        LogEscaped(whom.Get());
    }
}

} // namespace

Pointer::Pointer(World& world) : world(world) {
    world.OnPhase(Phase::Input, [this] { RunStep(); });
}

// Position() changes when the next step takes the report, not here.
void Pointer::Move(Vec2 to) {
    reports.push_back({Report::Moved, to});
}
void Pointer::Press() {
    reports.push_back({Report::Pressed});
}
void Pointer::Release() {
    reports.push_back({Report::Released});
}
void Pointer::Scroll(float notches) {
    reports.push_back({Report::Scrolled, {}, notches});
}

std::vector<SceneObject*> Pointer::ObjectsAt(Vec2 at) const {
    std::vector<SceneObject*> hit;
    Gather(world.Root(), {}, at, std::numeric_limits<std::size_t>::max(), hit);
    return hit;
}

SceneObject* Pointer::TopmostAt(Vec2 at) const {
    std::vector<SceneObject*> hit;
    // A limit of 1 ends the walk at the first hit.
    Gather(world.Root(), {}, at, 1, hit);
    return hit.empty() ? nullptr : hit.front();
}

// Press and Release queued together: the first step runs Begin and returns, leaving the release in
// the queue; the next takes it and runs End.
void Pointer::RunStep() {
    wentDown = false;
    bool moved = false;
    // At most one press or release a step, so that everybody sees each of them.
    while (!reports.empty()) {
        const Report report = reports.front();
        reports.pop_front();
        if (report.kind == Report::Moved) {
            // Several moves become one Drag to the last place. Going away and coming back within a
            // step still counts as moved.
            moved = moved || position != report.position;
            position = report.position;
            continue;
        }
        if (report.kind == Report::Scrolled) {
            Turn(report.notches);
            continue;
        }
        // A press while held, or a release while not, is dropped and the loop goes on.
        if (report.kind == Report::Pressed && !held) {
            Begin();
            return;
        }
        if (report.kind == Report::Released && held) {
            // The last stretch must be dragged before End, which decides by it whether this was a
            // click.
            if (moved) Drag();
            End();
            return;
        }
    }
    if (held) {
        if (moved) Drag();
    } else if (moved || world.Now() % 6 == 0) {
        // Things also move under a pointer that rests.
        UpdateHover(TopmostAt(position));
    }
}

void Pointer::Turn(float notches) {
    for (SceneObject* object = TopmostAt(position); object; object = object->Parent()) {
        for (const auto& component : object->Components()) {
            auto* listener = dynamic_cast<PointerListener*>(component.get());
            if (listener && listener->PointerScrolled(notches)) return;
        }
    }
}

void Pointer::Begin() {
    held = true;
    wentDown = true;
    dragged = false;
    pressedAt = position;
    SceneObject* topmost = TopmostAt(position);
    UpdateHover(topmost);
    // For a button in a scrolling list these two differ: the button gets the press, the list the
    // drags.
    pressedListener = Nearest(topmost, [](const Component& each) { return IsListener(each); });
    dragListener = Nearest(topmost, [](const Component& each) {
        const auto* listener = dynamic_cast<const PointerListener*>(&each);
        return listener && listener->TakesDrags();
    });
    // Comes after both listeners are chosen, so that KeepTouch, called from here, has them to
    // clear; the calls below then reach nobody.
    onTouch(topmost);
    Tell(pressedListener, [&](PointerListener& listener) { listener.PointerPressed(position); });
    // One component in both roles must hear of the press once, not twice.
    if (!(dragListener == pressedListener)) {
        Tell(dragListener, [&](PointerListener& listener) { listener.PointerPressed(position); });
    }
}

// The touch stays held, so its moves and release are still used up, but without listeners.
void Pointer::KeepTouch() {
    wentDown = false;
    pressedListener = nullptr;
    dragListener = nullptr;
}

void Pointer::Drag() {
    // Measured straight from the press: (20, 10) away is about 22.4 and still a click, (20, 15) is
    // 25 and a drag. Once set it stays, even if the pointer returns. Without a drag listener a
    // press never becomes a drag.
    if (dragListener && (position - pressedAt).Length() > ClickTolerance) dragged = true;
    const Ref<Component>& whom = dragListener ? dragListener : pressedListener;
    Tell(whom, [&](PointerListener& listener) { listener.PointerDragged(position); });
}

void Pointer::End() {
    held = false;
    SceneObject* topmost = TopmostAt(position);
    Tell(pressedListener, [&](PointerListener& listener) { listener.PointerReleased(position); });
    if (!(dragListener == pressedListener)) {
        Tell(dragListener, [&](PointerListener& listener) { listener.PointerReleased(position); });
    }
    // A click: down and up on the same listener, and not the end of a drag.
    const Ref<Component> under = Nearest(topmost, [](const Component& each) { return IsListener(each); });
    // With no listener pressed and none under the pointer the two would be equal, hence the first
    // test.
    if (pressedListener && under == pressedListener && !dragged) {
        Tell(pressedListener, [](PointerListener& listener) { listener.PointerClicked(); });
    }
    pressedListener = nullptr;
    dragListener = nullptr;
    // Looked up again, as the listeners told above may have changed the scene.
    UpdateHover(TopmostAt(position));
}

void Pointer::UpdateHover(SceneObject* topmost) {
    const Ref<Component> now = Nearest(topmost, [](const Component& each) { return IsListener(each); });
    // Listeners are compared, not objects: moving between two parts of one button tells nobody.
    if (now == hovered) return;
    const Ref<Component> before = std::exchange(hovered, now);
    Tell(before, [](PointerListener& listener) { listener.PointerLeft(); });
    Tell(now, [](PointerListener& listener) { listener.PointerEntered(); });
}

// One group switched off anywhere above is enough; an inner one that is on does not undo it.
bool IsInteractable(const SceneObject& object) {
    for (const SceneObject* each = &object; each; each = each->Parent()) {
        const auto* group = each->Get<CanvasGroup>();
        if (group && !group->interactable) return false;
    }
    return true;
}

} // namespace engine
