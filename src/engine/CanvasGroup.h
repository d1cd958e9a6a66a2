#pragma once

#include "engine/Component.h"
#include "engine/Describe.h"

namespace engine {

// How visible an object is together with all that lies below it, and whether its buttons work.
// A group that is not interactable still catches the pointer.
class CanvasGroup final : public Component {
public:
    // Multiplies down the tree; kept within 0 to 1 where it is drawn.
    float alpha = 1;
    bool interactable = true;

    std::unique_ptr<Component> CopyLook() const override { return CopyOf(*this); }

    DESCRIBE(CanvasGroup, void, alpha, interactable)
};

} // namespace engine
