#include "engine/Toggle.h"

namespace engine {

void Toggle::Set(bool value) {
    if (value == on) return;
    SetQuietly(value);
    onChange(value);
}

void Toggle::SetQuietly(bool value) {
    on = value;
    if (onMark) onMark->SetActive(on);
    if (offMark) offMark->SetActive(!on);
}

void Toggle::PointerClicked() {
    if (interactable && IsInteractable(Object())) Set(!on);
}

} // namespace engine
