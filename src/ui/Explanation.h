#pragma once

#include "base/Names.h"
#include "engine/Pointer.h"

#include <string>

class Tooltip;

// Something small without words of its own: a note tells what it means while the pointer is on it.
class Explanation : public Component, public engine::PointerListener {
public:
    std::string words;
    TemplatePointer note;

    void PointerEntered() override;
    void PointerLeft() override { Close(); }
    void Disabled() override { Close(); }

    DESCRIBE(Explanation, void, words, note)

private:
    void Close();

    Ref<Tooltip> shown;
};
