#pragma once

#include "base/Names.h"
#include "exams/School.h"

#include <vector>

namespace engine {
class Image;
class Text;
} // namespace engine
class UIAnimation;

// A graduate's photograph in the record book, with what became of the child.
class ShowSingleGraduateStudent : public Component {
public:
    Ref<engine::Image> Portrait;
    Ref<engine::Text> StudentName;
    Ref<engine::Text> Knowlege;
    Ref<engine::Text> Grade;
    Ref<engine::Text> SchoolName;

    void SetStudent(const StudentMiddleExamResult& graduate);

    DESCRIBE(ShowSingleGraduateStudent, void, Portrait, StudentName, Knowlege, Grade, SchoolName)
};

// The record book of everybody who has left the school, a class on each page.
class GraduateStudentPanel : public Component {
public:
    Ref<UIAnimation> uiAnimation;
    Ref<SceneObject> NoStudent;
    Ref<SceneObject> Content;
    Ref<engine::Text> Title;
    Ref<SceneObject> LeftButton;
    Ref<SceneObject> RightButton;
    std::vector<Ref<ShowSingleGraduateStudent>> showSingleGraduateStudentList;
    // How many reached at least that grade, and no better one of these.
    Ref<engine::Text> Statistic700;
    Ref<engine::Text> Statistic650;
    Ref<engine::Text> Statistic600;
    Ref<engine::Text> Statistic550;
    Ref<engine::Text> Statistic500;
    Ref<engine::Text> Statistic450;
    Ref<engine::Text> Statistic400;
    Ref<engine::Text> TopGrade;
    Ref<engine::Text> PageText;
    int PageNum = 1;
    int MaxPageNum = 0;
    std::vector<StudentMiddleExamResult> studentMiddleExamResult;

    void ShowGraduateStudentPanel(std::vector<StudentMiddleExamResult> graduates);
    void NextPage();
    void LastPage();
    // What all of them together are worth.
    void ShowEndding();
    void Close();

    DESCRIBE(GraduateStudentPanel, void, uiAnimation, NoStudent, Content, Title, LeftButton, RightButton,
             showSingleGraduateStudentList, Statistic700, Statistic650, Statistic600, Statistic550,
             Statistic500, Statistic450, Statistic400, TopGrade, PageText, NextPage, LastPage, ShowEndding,
             Close)

private:
    void ShowStatistic();
    void ShowPage(int page);
};
