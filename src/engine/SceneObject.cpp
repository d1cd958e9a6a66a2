/*
 * Keeps the tree of scene objects: who owns whom, which components hear which handler, and where
 * everything lies on the canvas. A blueprint is a tree that has not joined the world; adopting it
 * under a joined parent runs Created through the whole tree, then Enabled where it is active.
 * Destruction goes the other way, with Disabled, Destroyed and then Forget, after which the memory
 * moves to the world's graveyard. Handlers may change the tree at any point, so walks use
 * snapshots and check IsGone. Positions and sizes are worked out from the parents on request.
 */
#include "engine/SceneObject.h"

#include "engine/Log.h"
#include "engine/World.h"

#include <algorithm>

namespace engine {

World& Component::GetWorld() const {
    return object->GetWorld();
}
Started Component::Start(Routine routine) {
    return GetWorld().GetRoutines().Start(*this, std::move(routine));
}
void Component::StopRoutines() {
    GetWorld().GetRoutines().StopStartedOn(*this);
}
// An exception ends only this handler: it is logged with the component, and the walk over the
// others goes on.
void Component::CallHandler(void (Component::*handler)()) {
    try {
        (this->*handler)();
    } catch (...) {
        LogEscaped(this);
    }
}

SceneObject::SceneObject(World& world, std::string name) : name(std::move(name)), world(world) {}
SceneObject::~SceneObject() = default;

// A copy, so that handlers called during a walk can add, move or destroy children without breaking
// the loop.
std::vector<SceneObject*> SceneObject::Children() const {
    std::vector<SceneObject*> snapshot;
    snapshot.reserve(children.size());
    for (const auto& child : children) snapshot.push_back(child.get());
    return snapshot;
}

std::vector<Component*> SceneObject::ComponentsNow() const {
    std::vector<Component*> snapshot;
    snapshot.reserve(components.size());
    for (const auto& component : components) snapshot.push_back(component.get());
    return snapshot;
}

SceneObject* SceneObject::Find(std::string_view path) const {
    const std::size_t slash = path.find('/');
    const std::string_view first = path.substr(0, slash);
    for (const auto& child : children) {
        if (child->name == first) {
            // The first child of that name decides. For "Body/Arm" with two children called Body,
            // only the first is searched for Arm.
            return slash == std::string_view::npos ? child.get() : child->Find(path.substr(slash + 1));
        }
    }
    return nullptr;
}

SceneObject& SceneObject::AddChild(std::string childName) {
    return Adopt(Blueprint(world, std::move(childName)));
}

std::unique_ptr<SceneObject> SceneObject::Blueprint(World& world, std::string name) {
    return std::make_unique<SceneObject>(world, std::move(name));
}

SceneObject& SceneObject::Adopt(std::unique_ptr<SceneObject> blueprint) {
    SceneObject& child = *blueprint;
    child.parent = this;
    children.push_back(std::move(blueprint));
    // Under a blueprint nothing is called yet; that waits until the whole tree joins. Create must
    // come before UpdateActive, which counts an object as active only once it has joined.
    if (joined) {
        child.Create();
        child.UpdateActive();
        QueueLayout();
    }
    return child;
}

void SceneObject::SetParent(SceneObject& newParent, bool keepPlaceOnScreen) {
    // IsBelow also holds for the object itself, so that is refused as well, and so is moving a
    // root.
    if (newParent.IsBelow(*this) || !parent) {
        log::Error("an object cannot move below itself: " + Path());
        return;
    }
    // Measured before Detach, while the old parents still count.
    const Matrix before = keepPlaceOnScreen ? ToCanvas() : Matrix{};
    const float angle = keepPlaceOnScreen ? WorldAngles().z : 0;
    SceneObject& oldParent = *parent;
    std::unique_ptr<SceneObject> self = Detach();
    parent = &newParent;
    newParent.children.push_back(std::move(self));
    if (!joined && newParent.joined) Create();
    UpdateActive();
    oldParent.QueueLayout();
    newParent.QueueLayout();
    if (keepPlaceOnScreen) {
        const Matrix outer = newParent.ToCanvas();
        // The lengths of the matrix axes are the stretch. One of 2 on the canvas, below a parent
        // stretched by 4, needs a scale of 0.5.
        const Vec2 stretchBefore{Vec2{before.a, before.b}.Length(), Vec2{before.c, before.d}.Length()};
        const Vec2 stretchOuter{Vec2{outer.a, outer.b}.Length(), Vec2{outer.c, outer.d}.Length()};
        // A parent flattened to zero cannot be divided by; the old scale stays.
        if (stretchOuter.x > 0 && stretchOuter.y > 0) {
            scale.x = stretchBefore.x / stretchOuter.x;
            scale.y = stretchBefore.y / stretchOuter.y;
        }
        SetWorldAngles({0, 0, angle});
        SetCanvasPosition({before.x, before.y});
    }
}

int SceneObject::SiblingIndex() const {
    if (!parent) return 0;
    const auto& siblings = parent->children;
    const auto self =
        std::find_if(siblings.begin(), siblings.end(), [&](const auto& each) { return each.get() == this; });
    return static_cast<int>(self - siblings.begin());
}

void SceneObject::SetSiblingIndex(int index) {
    if (!parent) return;
    auto& siblings = parent->children;
    const auto from = siblings.begin() + SiblingIndex();
    const auto to = siblings.begin() + std::clamp(index, 0, static_cast<int>(siblings.size()) - 1);
    // The objects in between move up by one. Of A B C D, moving B to 3 gives A C D B; moving D to
    // 1 gives A D B C.
    if (from < to) {
        std::rotate(from, from + 1, to + 1);
    } else {
        std::rotate(to, from, from + 1);
    }
    parent->QueueLayout();
}

bool SceneObject::IsBelow(const SceneObject& other) const {
    for (const SceneObject* each = this; each; each = each->parent) {
        if (each == &other) return true;
    }
    return false;
}

void SceneObject::SetActive(bool on) {
    if (activeSelf == on) return;
    activeSelf = on;
    UpdateActive();
    if (parent) parent->QueueLayout();
}

void SceneObject::Destroy() {
    // Only noted here; the object stays whole and findable for now.
    if (!IsGone()) world.toDestroy.emplace_back(this);
}

void SceneObject::DestroyNow() {
    if (IsGone() || !parent) return;
    // Switched off first, so that active components hear Disabled before Destroyed and the
    // routines started on them end.
    activeSelf = false;
    UpdateActive();
    // A handler may have destroyed the object itself.
    if (IsGone()) return;
    SceneObject& oldParent = *parent;
    std::unique_ptr<SceneObject> self = Detach();
    TellDestroyed();
    oldParent.QueueLayout();
    // Kept rather than freed, since the caller may be one of the object's own methods or handlers.
    world.graveyard.push_back(std::move(self));
}

// Needs a parent. The caller gets the ownership and must store it, or the object dies with the
// returned pointer.
std::unique_ptr<SceneObject> SceneObject::Detach() {
    auto& siblings = parent->children;
    const auto place = siblings.begin() + SiblingIndex();
    std::unique_ptr<SceneObject> self = std::move(*place);
    siblings.erase(place);
    parent = nullptr;
    return self;
}

void SceneObject::TellDestroyed() {
    // Children go first, so their Destroyed handlers still find the components above them alive.
    for (SceneObject* child : Children()) {
        if (!child->IsGone()) child->TellDestroyed();
    }
    for (Component* component : ComponentsNow()) {
        if (component->IsGone()) continue;
        if (joined) component->CallHandler(&Component::Destroyed);
        // Must come before Forget: routines are matched by handle, and Forget empties it.
        world.routines.StopTiedTo(*component);
        component->Forget();
    }
    Forget();
}

void SceneObject::Remove(Component& component) {
    if (component.IsGone() || component.object != this) return;
    world.routines.StopStartedOn(component);
    if (active) component.CallHandler(&Component::Disabled);
    if (joined) component.CallHandler(&Component::Destroyed);
    world.routines.StopTiedTo(component);
    component.Forget();
    // Looked up only now, because the handlers above may have changed the list.
    const auto place = std::find_if(components.begin(), components.end(),
                                    [&](const auto& each) { return each.get() == &component; });
    world.componentGraveyard.push_back(std::move(*place));
    components.erase(place);
}

void SceneObject::Attach(std::unique_ptr<Component> component, bool stepping) {
    component->object = this;
    component->stepping = stepping;
    components.push_back(std::move(component));
    if (!joined) return;
    // Held before Join, because a Created handler may attach another component and back() would
    // then be that one.
    Component& added = *components.back();
    Join(added);
    // Created may have removed the component or switched the object off.
    if (active && !added.IsGone()) {
        world.firstSteps.emplace_back(&added);
        added.CallHandler(&Component::Enabled);
    }
}

void SceneObject::Join(Component& component) {
    if (component.stepping) world.steppers.emplace_back(&component);
    component.CallHandler(&Component::Created);
}

void SceneObject::Create() {
    // Set before any handler runs, so that what a handler attaches or adopts here joins at once.
    joined = true;
    // Handlers may add components and children: those join on their own.
    for (std::size_t i = 0, count = components.size(); i < count && i < components.size(); ++i)
        Join(*components[i]);
    for (SceneObject* child : Children()) {
        // Children that a handler has just added have joined already.
        if (!child->IsGone() && !child->joined) child->Create();
    }
    // QueueLayout refuses objects that have not joined, so a layout function set on a blueprint is
    // queued only here.
    if (layOut) QueueLayout();
}

void SceneObject::UpdateActive() {
    // Active means joined, switched on, and below an active parent. A child that is itself
    // switched off stays off when its parent comes on.
    const bool now = joined && activeSelf && (!parent || parent->active);
    if (now == active) return;
    active = now;
    if (!active && startedRoutines > 0) world.routines.StopStartedOn(*this);

    for (Component* component : ComponentsNow()) {
        // If a handler has switched the object back, the nested call has told the components
        // already, and the rest of this round is dropped.
        if (component->IsGone() || active != now) continue;
        if (now && !component->hadFirstStep) world.firstSteps.emplace_back(component);
        component->CallHandler(now ? &Component::Enabled : &Component::Disabled);
    }
    for (SceneObject* child : Children()) {
        if (!child->IsGone()) child->UpdateActive();
    }
    if (active && layOut) QueueLayout();
}

std::unique_ptr<SceneObject> SceneObject::CopyAsBlueprint() const {
    std::unique_ptr<SceneObject> copy = Blueprint(world, name);
    copy->placement = placement;
    copy->scale = scale;
    copy->angles = angles;
    copy->depth = depth;
    copy->activeSelf = activeSelf;
    for (const auto& component : components) {
        // Components that give no look are left out of the copy.
        if (std::unique_ptr<Component> look = component->CopyLook()) {
            copy->Attach(std::move(look), component->stepping);
        }
    }
    for (const auto& child : children) copy->Adopt(child->CopyAsBlueprint());
    return copy;
}

SceneObject& SceneObject::Copy(SceneObject& newParent) const {
    world.EnsureLayout();
    // The copy is complete before it is adopted, so its Created handlers already find all copied
    // children.
    return newParent.Adopt(CopyAsBlueprint());
}

void SceneObject::SetLayOut(LayOut function) {
    layOut = function;
    // With a null function this queues nothing.
    QueueLayout();
}

void SceneObject::QueueLayout() {
    // The flag keeps an object from standing in the list twice, however many changes come in.
    if (!layOut || layoutQueued || !joined) return;
    layoutQueued = true;
    world.layouts.emplace_back(this);
}

void SceneObject::LayoutChanged() {
    QueueLayout();
    // The parent may arrange its children by their size, so it is queued too.
    if (parent) parent->QueueLayout();
}

void SceneObject::SetPlacement(const Placement& newPlacement) {
    if (placement == newPlacement) return;
    placement = newPlacement;
    LayoutChanged();
}

void SceneObject::SetAnchors(Vec2 min, Vec2 max) {
    placement.anchorMin = min;
    placement.anchorMax = max;
    LayoutChanged();
}

void SceneObject::SetPivot(Vec2 pivot) {
    placement.pivot = pivot;
    LayoutChanged();
}

void SceneObject::SetAnchoredPosition(Vec2 position) {
    // The position plays no part in Size(), and no layout is queued for it.
    placement.position = position;
}

void SceneObject::SetSizeDelta(Vec2 size) {
    if (placement.size == size) return;
    placement.size = size;
    LayoutChanged();
}

Vec2 SceneObject::OffsetMin() const {
    // Position 10, size 100 and pivot 0.5 give offsets of -40 and 60.
    return placement.position - placement.size * placement.pivot;
}
Vec2 SceneObject::OffsetMax() const {
    return placement.position + placement.size * (Vec2{1, 1} - placement.pivot);
}

void SceneObject::SetOffsets(Vec2 min, Vec2 max) {
    const Vec2 size = max - min;
    // Undoes the offsets: -40 and 60 with pivot 0.5 give size 100 and position 10. Written before
    // SetSizeDelta, which returns early for an unchanged size.
    placement.position = min + size * placement.pivot;
    SetSizeDelta(size);
}

Vec2 SceneObject::Size() const {
    world.EnsureLayout();
    const Vec2 share = placement.anchorMax - placement.anchorMin;
    // Anchors that coincide make the size absolute. Otherwise it is added to a share of the
    // parent: anchors 0 and 1 in a parent of 800 with size -20 give 780.
    return share == Vec2{} || !parent ? placement.size : parent->Size() * share + placement.size;
}

Rect SceneObject::LocalRect() const {
    const Vec2 size = Size();
    // The pivot is the origin: 100 wide with pivot 0.25 reaches from -25 to 75.
    const Vec2 corner = -(size * placement.pivot);
    return {corner, corner + size};
}

// The point that the position is counted from, seen from the parent's pivot.
Vec2 SceneObject::AnchorPoint() const {
    if (!parent) return {};
    const Rect around = parent->LocalRect();
    // Anchors 0.5 and 1 with pivot 0.5 give 0.75; in a parent reaching from -100 to 100 that is
    // the point 50.
    const Vec2 anchor{Lerp(placement.anchorMin.x, placement.anchorMax.x, placement.pivot.x),
                      Lerp(placement.anchorMin.y, placement.anchorMax.y, placement.pivot.y)};
    return around.min + around.Size() * anchor;
}

Vec2 SceneObject::LocalPosition() const {
    world.EnsureLayout();
    return AnchorPoint() + placement.position + displacement;
}

void SceneObject::SetLocalPosition(Vec2 position) {
    world.EnsureLayout();
    // Takes off what LocalPosition adds, so reading gives the same point back; the displacement
    // itself stays.
    placement.position = position - AnchorPoint() - displacement;
}

Matrix SceneObject::ToParent() const {
    return Matrix::Place(LocalPosition(), angles, scale);
}

Matrix SceneObject::ToCanvas() const {
    // The object's own matrix applies first, then those of its parents outwards.
    return parent ? parent->ToCanvas() * ToParent() : ToParent();
}

Rect SceneObject::RectOnCanvas() const {
    const Matrix place = ToCanvas();
    const Rect own = LocalRect();
    // A turned rectangle can have any corner outermost, so all four are measured.
    const Vec2 corners[] = {place.Apply(own.min), place.Apply(own.max), place.Apply({own.min.x, own.max.y}),
                            place.Apply({own.max.x, own.min.y})};
    Rect around{corners[0], corners[0]};
    for (Vec2 corner : corners) {
        around.min = {std::min(around.min.x, corner.x), std::min(around.min.y, corner.y)};
        around.max = {std::max(around.max.x, corner.x), std::max(around.max.y, corner.y)};
    }
    return around;
}

Vec2 SceneObject::CanvasPosition() const {
    // The pivot is the local zero point, so this is where the pivot lies.
    return ToCanvas().Apply({});
}

void SceneObject::SetCanvasPosition(Vec2 position) {
    SetLocalPosition(parent ? parent->ToCanvas().Inverse().Apply(position) : position);
}

Vec3 SceneObject::WorldAngles() const {
    // Angles are plainly added and not wrapped: 350 and 20 give 370.
    return parent ? parent->WorldAngles() + angles : angles;
}
void SceneObject::SetWorldAngles(Vec3 newAngles) {
    angles = parent ? newAngles - parent->WorldAngles() : newAngles;
}

std::string SceneObject::Path() const {
    // The root is left out, so a Button in Menu below the root reads "Menu/Button", which Find on
    // the root understands.
    return parent && parent->parent ? parent->Path() + "/" + name : name;
}

} // namespace engine
