#pragma once

#include "base/Names.h"

#include <vector>

namespace engine {
class Image;
class Text;
} // namespace engine
class GraduatePanel;
class UIAnimation;
struct GraduateInfo;

// A graduate's line on the board of the whole class.
class GraduateShowAllStudentGrade : public Component {
public:
    Ref<engine::Image> Portrait;
    Ref<engine::Text> StudentName;
    Ref<engine::Text> Grade;
    Ref<engine::Text> SchoolName;
    Ref<engine::Text> Money;
    Ref<engine::Text> Fame;

    void SetThis(const GraduateInfo& graduate);

    DESCRIBE(GraduateShowAllStudentGrade, void, Portrait, StudentName, Grade, SchoolName, Money, Fame)
};

// The board that shows the whole class once more, and what it has brought its teacher.
class GraduateShowGradePanel : public Component {
public:
    Ref<GraduatePanel> graduatePanel;
    Ref<SceneObject> Title;
    Ref<SceneObject> Box;
    Ref<SceneObject> Heading;
    std::vector<Ref<GraduateShowAllStudentGrade>> Rows;
    Ref<SceneObject> TotalTitle;
    Ref<UIAnimation> TotalMoney;
    Ref<UIAnimation> TotalFame;
    Ref<engine::Text> TotalMoneyText;
    Ref<engine::Text> TotalFameText;

    void ShowGradePanel();

    DESCRIBE(GraduateShowGradePanel, void, graduatePanel, Title, Box, Heading, Rows, TotalTitle, TotalMoney,
             TotalFame, TotalMoneyText, TotalFameText)

private:
    Routine DoShowGradePanel();
};
