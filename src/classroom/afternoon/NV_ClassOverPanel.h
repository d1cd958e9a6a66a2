#pragma once

#include "base/Names.h"

#include <functional>
#include <vector>

namespace engine {
class Image;
}
class NewStudentSitDisplay;
class PellButton;
class PellText;
class TeachPanel;
class TextAnimator;
class UIAnimation;

// What the day in class has brought one pupil.
class SingleStudentClassResult : public Component {
public:
    Ref<engine::Image> StudentPortrait;
    Ref<PellText> StudentName;
    Ref<PellText> StudentHappinessAndFavoriteGain;
    Ref<PellText> bulbGain;
    Ref<PellText> totalKnowlege;

    void SetStudentClassResult(const NewStudentSitDisplay& seat);

    DESCRIBE(SingleStudentClassResult, void, StudentPortrait, StudentName, StudentHappinessAndFavoriteGain,
             bulbGain, totalKnowlege)
};

// The end of class: what every pupil has gained, one after another, and what the teacher has learnt from it.
class NV_ClassOverPanel : public Component {
public:
    Ref<UIAnimation> BG;
    Ref<TextAnimator> LeftTitle;
    Ref<TextAnimator> RightTitle;
    std::vector<Ref<SingleStudentClassResult>> singleStudentClassResults;
    Ref<PellText> CourseProcessGain;
    Ref<PellText> ExperienceGain;
    Ref<PellText> BestHand;
    Ref<PellText> WayToTheExam;
    Ref<PellButton> ContinueBtn;
    Ref<TeachPanel> teachPanel;

    // What the teacher learns from this day in class
    int Experience() const;
    // What the class is closer to now that each child knows so much more on average, in words
    static inline std::function<std::string(int gained)> AfterLesson;

    void ShowClassOverPanel();
    Routine DoShowClassOverPanel();
    void Close();

    DESCRIBE(NV_ClassOverPanel, void, BG, LeftTitle, RightTitle, singleStudentClassResults, CourseProcessGain,
             ExperienceGain, BestHand, WayToTheExam, ContinueBtn, teachPanel, Close)

private:
    void ShowExperience();
    void ShowBestHand();
    void ShowWayToTheExam();
};
