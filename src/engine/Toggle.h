#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"
#include "engine/Describe.h"
#include "engine/Pointer.h"
#include "engine/SceneObject.h"

namespace engine {

// An on/off switch: a click turns it, and its mark is seen while it is on.
class Toggle : public Component, public PointerListener {
public:
    bool interactable = true;
    Ref<SceneObject> onMark;
    Ref<SceneObject> offMark;
    Callback<bool> onChange;

    // Tells the listeners when the value is a new one.
    void Set(bool value);
    void SetQuietly(bool value);

    void Created() override { SetQuietly(on); }
    void PointerClicked() override;

    DESCRIBE(Toggle, void, interactable, on, onMark, offMark)

private:
    bool on = false;
};

} // namespace engine
