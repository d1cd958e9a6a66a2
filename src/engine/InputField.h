#pragma once

#include "engine/Callback.h"
#include "engine/Component.h"
#include "engine/Describe.h"
#include "engine/Pointer.h"

#include <string>
#include <string_view>

namespace engine {

class InputField;
class Text;

// What the player types. It goes to the field that was touched last, and to nobody without one.
class Keyboard : public Service {
public:
    explicit Keyboard(World&) {}

    Ref<InputField> listener;

    // Characters, however many keys each of them takes.
    void Type(std::string_view text);
    void Erase();
    void Enter();

private:
    bool IsHeard() const;
};

// A line that the player writes. A touch begins it, a touch elsewhere or the enter key ends it.
class InputField : public Component, public PointerListener {
public:
    std::string text;
    // What stands there while it is empty
    std::string hint;
    Ref<Text> Words;
    // Characters
    int longest = 20;
    Action onEnter;

    bool IsWriting() const;
    void Write(std::string_view more);
    void Erase();
    void Enter();

    void Created() override;
    void EachStep() override;
    void PointerClicked() override;

    DESCRIBE(InputField, void, text, hint, Words, longest, onEnter)

private:
    void Leave();
};

} // namespace engine
