#pragma once

#include "base/Names.h"

#include <memory>

namespace engine {
class Image;
}
class DisplayBar;
class PellText;
class StudentInfoNew;

// The card of the pupil who sits in the office: what the child knows, how much it likes the teacher, and its
// mood. Those are the things that a talk changes.
class StudentPortrait : public Component {
public:
    Ref<PellText> StudentName;
    Ref<PellText> StudentKnowlege;
    Ref<PellText> RelationshipText;
    Ref<engine::Image> image;
    Ref<DisplayBar> displayBar;
    std::shared_ptr<StudentInfoNew> thisStudent;
    TemplatePointer ShowGainPrefabs;

    void SetStudentPotrait(std::shared_ptr<StudentInfoNew> student);

    // For whoever builds on it: a gain that rises below the mood bar, and one below the knowledge.
    void ShowGainHappiness(int value);
    void ShowGainKnowlege(int value);

    DESCRIBE(StudentPortrait, void, StudentName, StudentKnowlege, RelationshipText, image, displayBar,
             ShowGainPrefabs)

private:
    void ShowGain(SceneObject& place, int value, Color color);
};
