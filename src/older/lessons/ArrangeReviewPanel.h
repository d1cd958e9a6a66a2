#pragma once

#include "base/Names.h"
#include "older/Course.h"
#include "older/lessons/ClassProcess.h"

#include <memory>
#include <optional>

class ExamArrangement;
struct Inventory;
class PellButton;
class PellText;
class UIAnimation;

// How many papers the class has to write, and what that takes.
class ReviewOption : public Component {
public:
    Ref<PellText> OptionNameText;
    Ref<PellText> ActionConsumDisplay;
    Ref<SceneObject> SelectCicleImg;
    Ref<SceneObject> NoPaperTips;

    void SetReviewOption(const std::string& name, int strength, bool hasPapers, Action press);
    void ActiveThis();
    void CancleThis();

    DESCRIBE(ReviewOption, void, OptionNameText, ActionConsumDisplay, SelectCicleImg, NoPaperTips)
};

// What the revision will be, once the teacher has made up its mind about the way.
class ArrangmentBox : public Component {
public:
    std::vector<Ref<ReviewOption>> reviewOptions;
    Ref<ReviewOption> CurrentSelectReviewOption;
    Ref<PellText> CurrentReviewArrangementText;
    Ref<PellText> CurrentSelectTimeText;
    SelectCourseType CurrentSelectCouseType = SelectCourseType::复习;
    std::shared_ptr<Inventory> CurrentSelectPaper;
    int ReviewCourseNo = 0;
    int CurrentActionComsum = 0;
    // Raised with the lesson that the class will have
    PellFramworkEvent<ClassProcess> Arranged;

    void SelectCourse(SelectCourseType type, std::shared_ptr<Inventory> papers);
    void SelectReviewOption(ReviewOption& option);
    void DoArrangement();

    DESCRIBE(ArrangmentBox, void, reviewOptions, CurrentReviewArrangementText, CurrentSelectTimeText,
             DoArrangement)

private:
    bool PayForTest();
};

// A revision in class: the teacher explains exercises, or the children write exam papers.
class ArrangeReviewPanel : public Component {
public:
    Ref<UIAnimation> animator;
    Ref<ArrangmentBox> arrangmentBox;
    Ref<ExamArrangement> examArrangement;
    Ref<SceneObject> Tips;
    // What was arranged; nothing when the teacher has thought better of it.
    std::optional<ClassProcess> lesson;

    // Ends when it is closed.
    Routine ShowArrangeReviewPanel();
    void Arrangexitijiangjie();
    void ArrangeXiaoceyan();
    void CloseThis();

    DESCRIBE(ArrangeReviewPanel, void, animator, arrangmentBox, examArrangement, Tips, Arrangexitijiangjie,
             ArrangeXiaoceyan, CloseThis)

private:
    void ShowBox(SelectCourseType type, std::shared_ptr<Inventory> papers);

    bool isOpen = false;
};
