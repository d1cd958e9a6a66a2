#pragma once

#include "base/Names.h"

#include <memory>
#include <string>

namespace engine {
class Image;
}
class PellButton;
class PellText;
class StudentInfo;
class VerticalLayoutDisplay;

// What a picker of pupils returns its choice through.
using StudentMethodFeedBack = PellFramworkEvent<std::shared_ptr<StudentInfo>>;

// A pupil who can be picked.
class SingleSelectStudent : public Component {
public:
    Ref<PellText> StudentNameText;
    Ref<PellText> KnowlegeText;
    Ref<PellText> HappinessText;
    Ref<PellText> RelationshipText;
    Ref<SceneObject> SelectCircle;
    Ref<PellButton> btn;
    Ref<engine::Image> Portrait;
    // What a child of the older school is like
    Ref<SceneObject> grid;
    TemplatePointer SingleQualityPrefabs;
    SpritePointer GoodQualitySprite;
    SpritePointer BadQualitySprite;
    std::shared_ptr<StudentInfo> student;

    void SetSingleSelectStudent(std::shared_ptr<StudentInfo> pupil, Action press);

    DESCRIBE(SingleSelectStudent, void, StudentNameText, KnowlegeText, HappinessText, RelationshipText,
             SelectCircle, btn, Portrait, grid, SingleQualityPrefabs, GoodQualitySprite, BadQualitySprite)
};

// Asks for one pupil of the class.
class SelectStduentPanel : public Component {
public:
    Ref<PellText> Title;
    StudentMethodFeedBack feedBack;
    TemplatePointer SingleSelectStudentPrefabs;
    Ref<VerticalLayoutDisplay> layoutDisplay;
    Ref<SingleSelectStudent> CurrentSelect;

    void SetSelectStudentPanel(const std::string& title, StudentMethodFeedBack callback);
    void SelectStudent(SingleSelectStudent& row);
    void Comfirm();
    void Cancel();

    DESCRIBE(SelectStduentPanel, void, Title, SingleSelectStudentPrefabs, layoutDisplay, Comfirm, Cancel)
};
