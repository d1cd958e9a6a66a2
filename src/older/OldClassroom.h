#pragma once

#include "base/Names.h"
#include "pupils/StudentProperty.h"

#include <functional>
#include <string>
#include <vector>

class NewStudentSitDisplay;

// The room in which the lessons of old are held. Whatever a lesson gives comes to one child after another.
class OldClassroom : public Component {
public:
    std::vector<Ref<NewStudentSitDisplay>> SitList;
    // Those on which a child sits
    std::vector<Ref<NewStudentSitDisplay>> NoEmptySit;

    void SitStudentImmidiatly();
    // They come in one after another.
    Routine DoShowStudentSit();

    void 获得知识(int value) { Give(StudentProperty::Bulb, value); }
    void 获得心情(int value) { Give(StudentProperty::Happiness, value); }
    void 获得好感度(int value) { Give(StudentProperty::Favorite, value); }
    // Only to that child, or to all the others
    void 同学获得心情(int value, const std::string& name);
    void 其余同学获得心情(int value, const std::string& name);
    void 同学好感度(int value, const std::string& name);
    // To all of them at once
    void 同学幸福感(int value);

    // All that the class has learnt in this lesson.
    double KnowlegeGain() const;

    DESCRIBE(OldClassroom, void, SitList)

private:
    using Who = std::function<bool(const std::string& name)>;

    void Give(StudentProperty property, int value, Who who = {});
    Routine DoGive(StudentProperty property, int value, Who who);
};
