#pragma once

#include "framework/Names.h"

#include <string>

class PellButton;
class PellText;
class StudentInfoNew;

// One quality of a pupil, to be pressed for its story.
class SingleQuality : public Component {
public:
    std::string QualityName;
    Ref<PellButton> btn;
    Ref<PellText> QualityNameText;
    SpritePointer GoodeQuality;
    SpritePointer BadQuality;

    void SetSingleQuality(const std::string& name, Action press, bool isGood);

    DESCRIBE(SingleQuality, void, btn, QualityNameText, GoodeQuality, BadQuality)
};

// What makes this child different from all others.
class StudentQualityPanel : public Component {
public:
    TemplatePointer QualityPrefabs;
    Ref<PellText> QualityDescriptText;
    Ref<SceneObject> Content;

    void SetStudentQualityPanel(const StudentInfoNew& student);
    void ClearStudentQualityPanel();
    void ShowQualityDescript(const std::string& text);

    DESCRIBE(StudentQualityPanel, void, QualityPrefabs, QualityDescriptText, Content)
};
