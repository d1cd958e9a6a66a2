#pragma once

#include "engine/Component.h"
#include "engine/Describe.h"
#include "engine/Pointer.h"
#include "engine/SceneObject.h"

#include <cstdint>

namespace engine {

// A window onto a longer or wider content, moved by dragging and with the wheel. A flick runs on a little.
class ScrollView : public Component, public PointerListener {
public:
    Ref<SceneObject> content;
    bool sideways = false;
    // Slides in its rail, which is hidden while everything fits.
    Ref<SceneObject> bar;

    void EachStep() override;
    void PointerPressed(Vec2 position) override;
    void PointerDragged(Vec2 position) override;
    void PointerReleased(Vec2 position) override;
    bool TakesDrags() const override { return Overhang() > 0; }
    bool PointerScrolled(float notches) override;

    DESCRIBE(ScrollView, void, content, sideways, bar)

private:
    // How much of the content does not fit.
    float Overhang() const;
    void MoveBy(float distance);
    void ShowBar() const;

    float offset = 0;
    float speed = 0;
    float lastPointer = 0;
    std::uint64_t lastDrag = 0;
    bool held = false;
};

} // namespace engine
