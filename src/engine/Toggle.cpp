/*
 * Flips an on/off value on a click and keeps its two marks opposite; the value is stored before
 * the listeners hear of it.
 */
#include "engine/Toggle.h"

#include "engine/Clicks.h"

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
    if (!interactable || !IsInteractable(Object())) return;
    GetWorld().Get<Clicks>().onClick();
    Set(!on);
}

} // namespace engine
