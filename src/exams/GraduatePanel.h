#pragma once

#include "exams/GraduateInfo.h"
#include "exams/TapToContinue.h"

#include <vector>

class ClassPhoto;
class GraduateShowGradePanel;
class GraduateSingleStduentDisplay;
class LeavingBus;
class UIAnimation;

// The last evening of a class. The pupils come home from the exam, each hears its school, and they leave.
class GraduatePanel : public TapToContinue {
public:
    std::vector<GraduateInfo> StudentGraduateInfoList;
    std::vector<Ref<UIAnimation>> BegginingTextList;
    // The paper that these are written on
    Ref<UIAnimation> Story;
    Ref<UIAnimation> Pupils;
    Ref<GraduateShowGradePanel> graduateshoGradePanel;
    Ref<GraduateSingleStduentDisplay> graduateSingleStduentDisplay;
    // To the next class
    Ref<UIAnimation> Btn;
    Ref<UIAnimation> BlackCover;
    Ref<UIAnimation> NewYearText;
    Ref<SceneObject> skipBtn;
    Ref<ClassPhoto> classPhoto;
    Ref<LeavingBus> leavingBus;
    Ref<UIAnimation> Goodbye;
    // The bus drives away without a single child.
    Ref<UIAnimation> NobodyLeft;
    // Three classes have left.
    Ref<UIAnimation> EndingText;

    void GraduateBeggin();
    void Skip();
    void GenerateGradeuateScore();
    void ShowTotalStudentGrade();
    // Whoever has closed the game meanwhile still sees them off.
    void GoOnWithFarewell();
    void NewYear();

    DESCRIBE(GraduatePanel, TapToContinue, BegginingTextList, Story, Pupils, graduateshoGradePanel,
             graduateSingleStduentDisplay, Btn, BlackCover, NewYearText, skipBtn, classPhoto, leavingBus,
             Goodbye, NobodyLeft, EndingText, Skip, NewYear)

private:
    Routine DoGraduateBeggin();
    std::vector<std::size_t> WhoLeavesTheVillage() const;
    Routine DoNewYear();
    void ShowGuide();
    void ShowStudents();

    bool isLeaving = false;
};
