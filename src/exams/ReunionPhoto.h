#pragma once

#include "base/Names.h"
#include "exams/School.h"

#include <vector>

namespace engine {
class Image;
class Text;
} // namespace engine
class UIAnimation;

// Three classes and their teacher in front of the school. Whoever stayed in the village is there first; the
// others come when their school is called.
class ReunionPhoto : public Component {
public:
    // A place for each, in the order in which they left.
    std::vector<Ref<engine::Image>> Places;
    Ref<UIAnimation> Teacher;
    Ref<UIAnimation> Flash;
    Ref<engine::Text> Names;
    Ref<UIAnimation> Payoff;

    void Prepare();
    void Call(School school);
    // Once everybody is there.
    Routine Take();

    DESCRIBE(ReunionPhoto, void, Places, Teacher, Flash, Names, Payoff)
};
