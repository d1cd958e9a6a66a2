#pragma once

#include "progress/TapToContinue.h"

#include <vector>

namespace engine {
class Image;
class Text;
} // namespace engine
struct GraduateInfo;

// Before the bus leaves, the class stands in front of the school for its photograph.
class ClassPhoto : public TapToContinue {
public:
    Ref<UIAnimation> Call;
    Ref<UIAnimation> Flash;
    Ref<UIAnimation> Photo;
    std::vector<Ref<engine::Image>> BackRow;
    std::vector<Ref<engine::Image>> FrontRow;
    Ref<engine::Text> Title;
    Ref<UIAnimation> Words;

    // Of the class with that number. It ends when the player has seen enough.
    Routine Take(const std::vector<GraduateInfo>& graduates, int number);

    DESCRIBE(ClassPhoto, TapToContinue, Call, Flash, Photo, BackRow, FrontRow, Title, Words)
};
