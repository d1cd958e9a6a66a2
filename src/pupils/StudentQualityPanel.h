#pragma once

#include "base/Names.h"

#include <string>

class PellButton;
class PellText;
class StudentInfoNew;
struct StudentQualityNew;

// One quality of a pupil, to be pressed for its story.
class SingleQuality : public Component {
public:
    std::string QualityName;
    Ref<PellButton> btn;
    Ref<PellText> QualityNameText;
    // Leads from the name to the story while that is read.
    Ref<SceneObject> Pin;
    SpritePointer GoodeQuality;
    SpritePointer BadQuality;

    void SetSingleQuality(const std::string& name, Action press, bool isGood);

    DESCRIBE(SingleQuality, void, btn, QualityNameText, Pin, GoodeQuality, BadQuality)
};

// What makes this child different from all others.
class StudentQualityPanel : public Component {
public:
    TemplatePointer QualityPrefabs;
    Ref<PellText> QualityDescriptText;
    // What the quality does to the values of the child.
    Ref<PellText> QualityEffectText;
    Ref<SceneObject> Content;

    void SetStudentQualityPanel(const StudentInfoNew& student);
    void ClearStudentQualityPanel();
    void ShowQualityDescript(const std::string& text);

    DESCRIBE(StudentQualityPanel, void, QualityPrefabs, QualityDescriptText, QualityEffectText, Content)

private:
    void ShowQuality(SingleQuality& entry, const StudentQualityNew& quality);
};
