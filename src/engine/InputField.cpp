/*
 * Sends typed text to one field at a time. The Keyboard's listener is the sole record of who is
 * writing: a click sets it, Leave clears it, and input is dropped while that field's object is
 * inactive. EachStep brings the outcome into Words.
 */
#include "engine/InputField.h"

#include "engine/Characters.h"
#include "engine/SceneObject.h"
#include "engine/Text.h"

namespace engine {

namespace {

// Steps for which the place of the next letter is marked, and then is not.
constexpr std::uint64_t Blink = 30;

} // namespace

bool Keyboard::IsHeard() const {
    return listener && listener->Object().IsActive();
}

void Keyboard::Type(std::string_view text) {
    if (IsHeard()) listener->Write(text);
}
void Keyboard::Erase() {
    if (IsHeard()) listener->Erase();
}
void Keyboard::Enter() {
    if (IsHeard()) listener->Enter();
}

void InputField::Created() {
    GetWorld().Get<Pointer>().onTouch.Add(this, [this](SceneObject* touched) {
        if (!touched || (touched != &Object() && !touched->IsBelow(Object()))) Leave();
    });
}

bool InputField::IsWriting() const {
    return GetWorld().Get<Keyboard>().listener == this;
}

void InputField::PointerClicked() {
    GetWorld().Get<Keyboard>().listener = this;
}

void InputField::Leave() {
    // Another field may be the listener by now, and must not be silenced.
    if (IsWriting()) GetWorld().Get<Keyboard>().listener = nullptr;
}

void InputField::Write(std::string_view more) {
    text = FirstCharacters(text + std::string(more), longest);
}

void InputField::Erase() {
    text = WithoutLastCharacters(text, 1);
}

void InputField::Enter() {
    // Leaves first, so that onEnter can make another field the listener without losing it again.
    Leave();
    onEnter();
}

void InputField::EachStep() {
    if (!Words) return;
    // Steps 0 to 29 show the mark, 30 to 59 do not.
    const bool isMarked = IsWriting() && GetWorld().Now() / Blink % 2 == 0;
    Words->text = text.empty() && !IsWriting() ? hint : text + (isMarked ? "|" : "");
}

} // namespace engine
