#pragma once

#include "exams/TapToContinue.h"

namespace engine {
class Text;
}

// Before the bus leaves, the class stands in front of the school for its photograph.
class ClassPhoto : public TapToContinue {
public:
    Ref<UIAnimation> Call;
    Ref<UIAnimation> Flash;
    Ref<UIAnimation> Photo;
    Ref<engine::Text> Title;
    Ref<engine::Text> Names;
    Ref<UIAnimation> Words;

    // Of the class with that number. It ends when the player has seen enough.
    Routine Take(int number);

    DESCRIBE(ClassPhoto, TapToContinue, Call, Flash, Photo, Title, Names, Words)
};
