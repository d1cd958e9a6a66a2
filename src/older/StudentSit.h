#pragma once

#include "base/Names.h"
#include "engine/Pointer.h"
#include "older/cardroom/PupilState.h"
#include "older/Course.h"
#include "pupils/HealthIcon.h"
#include "pupils/LessonResults.h"
#include "pupils/StudentPictures.h"

#include <memory>
#include <optional>

class DisplayBar;
class UIAnimation;

// What a child says over its desk.
class StudentWord : public Component {
public:
    void SayStudentWord(const std::string& words);

    DESCRIBE(StudentWord, void)
};

// A seat in the lessons of old, with any child on it. What the child gains rises from it, one after another.
class StudentSit : public Component, public engine::PointerListener, public SeatedPupil {
public:
    // The child behind its desk, and a plate with all that one knows of it
    Ref<SceneObject> child;
    Ref<engine::Image> StudentPortrait;
    Ref<SceneObject> StudentInfoDisplay;
    Ref<PellText> StudentName;
    Ref<engine::Image> StudentSexIcon;
    SpritePointer BoyIcon;
    SpritePointer GirlIcon;
    Ref<PellText> FavoriteDisplay;
    Ref<PellText> StudentKnowlege;
    Ref<DisplayBar> HappinessBar;
    // "开心", "学习能力+10%"
    Ref<PellText> HappinessStatName;
    Ref<PellText> HappinessDescript;
    Ref<SimpleStudentHealthIcon> healthIcon;
    // While the child sits down, and while something is meant for it
    Ref<SceneObject> GreenCircle;
    // Where there is room for what the child says
    Ref<SceneObject> mouth;
    TemplatePointer ShowTextPrefabs;
    TemplatePointer studentWordPrefabs;
    // Least seconds between two gains that rise
    float timer = 0.6f;

    // What it does now, where a lesson knows that
    std::shared_ptr<StudentStatCommander> statCommander;

    virtual void SitStudent(std::shared_ptr<StudentInfo> student);
    void SitStudentImmidiatly(std::shared_ptr<StudentInfo> student);
    Routine DoSitStudent(std::shared_ptr<StudentInfo> student);
    void InitStudentValue();
    void ClearStudent();
    bool CheckSitStudent() const { return StudentInfoDisplay->IsActiveSelf(); }

    void SetStudentDisplay(std::shared_ptr<StudentInfo> student);
    void UpdateStudentDisplay();
    // Another face than the one the mood gives it
    void ShowFace(PupilFace face);

    // Told over the seat, and counted. All return what the child made of it.
    virtual float GainKownlege(float value);
    // Of one subject: only counted
    virtual float GainKownlege(float value, CourseType course);
    float GainRelationship(float value);
    virtual int HappinessGain(int value);
    int FavoriteDegreeGain(int value);
    void SayWord(const std::string& words);
    // It has lost patience, or got some back.
    void PatienceChange(int value);

    // A tap shows what one knows of the child. While the teacher chooses somebody, it does this instead.
    void SetClickAction(PellFramworkEvent<StudentSit&> action) { ClickAction = std::move(action); }
    void SetSelectStudentMode() { IsSelectStudent = true; }
    void CancleSelectStudentMode() { IsSelectStudent = false; }

    // Rises when its turn has come: the newest first.
    void ShowText(std::string text) { ShowTextAnimationStack.push_back(std::move(text)); }

    void EachStep() override;
    void PointerClicked() override;

    DESCRIBE(StudentSit, void, child, StudentPortrait, StudentInfoDisplay, StudentName, StudentSexIcon,
             BoyIcon, GirlIcon, FavoriteDisplay, StudentKnowlege, HappinessBar, HappinessStatName,
             HappinessDescript, healthIcon, GreenCircle, mouth, ShowTextPrefabs, studentWordPrefabs, timer)

    // For whoever builds on it
    // The child does what its discipline says, or behaves one step better.
    Routine StudentTurn();
    Routine BehaveBetter();
    Routine ChangeStatAnamate();
    void ChangeStudentStat(StatName name);
    bool NewNewStudentStatChange();
    int GetNowStatType() const { return static_cast<int>(statCommander->GetNowStatType()); }
    virtual void DisciplineChange(int value);

protected:
    // What one learns in a subject, if it is one of the three
    static std::optional<KnowlegeType> KindOf(CourseType course);
    // What it does now, as one sees it
    virtual void UpdateStatDisplay();

private:
    void Tell(const std::string& label, float change);

    PellFramworkEvent<StudentSit&> ClickAction;
    bool IsSelectStudent = false;
    std::vector<std::string> ShowTextAnimationStack;
    bool IsWaitting = false;
    float time = 0;
};
