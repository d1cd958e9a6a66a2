#pragma once

#include "cards/GameCard.h"
#include "cards/TeachMode.h"
#include "pupils/ClassStudentProperty.h"
#include "pupils/PupilInClass.h"
#include "pupils/StudentProperty.h"
#include "ui/PellPanel.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Image;
}
class BabroBlackBoard;
class BeforecCassEventPanel;
class ClassAlarm;
class CourseInfo;
class FuxiProcessDisplay;
class NewStudentSitDisplay;
class NewTeachProcessDisplay;
class NV_ClassOverPanel;
class Nv_AfterClass;
class PellText;
class StudentEvent;
enum class GameProcess;
struct NV_StudentBuff;
struct PlayedHand;

ENUMERATION(TeachPanelOpenType, Normal, LoadAfterClassSave, LoadInClassSaver, AfterClass)

struct TeachPanelContext : BaseContext {
    explicit TeachPanelContext(TeachPanelOpenType type, bool isOlder = false)
        : teachPanelOpenType(type), isOlder(isOlder) {}

    TeachPanelOpenType teachPanelOpenType;
    // After a lesson of the time before the cards
    bool isOlder;
};

// The classroom: the pupils come in, the lesson is held, and the rest of the afternoon is planned.
//
// Everything that changes the pupils during a lesson goes through its seats, so that they can show and count
// it.
class TeachPanel : public PellPanel {
public:
    std::vector<Ref<NewStudentSitDisplay>> leftSit;
    std::vector<Ref<NewStudentSitDisplay>> rightSit;
    // Where each seat stands during the lesson, and at all other times
    std::vector<Ref<SceneObject>> LeftTeachingPos;
    std::vector<Ref<SceneObject>> RightTeachingPos;
    std::vector<Ref<SceneObject>> LeftOriginPos;
    std::vector<Ref<SceneObject>> RightOriginPos;
    Ref<BabroBlackBoard> blackBorad;
    // One of them is shown: the way of the course, or that of the revision.
    Ref<NewTeachProcessDisplay> newTeachProcessDisplay;
    Ref<FuxiProcessDisplay> fuxiProcessDisplay;
    Ref<UIAnimation> TeacherTable;
    // Hides the rows of desks while all look at the blackboard.
    Ref<UIAnimation> LessonWall;
    Ref<BeforecCassEventPanel> beforecCassEventPanel;
    Ref<ClassAlarm> classAlarm;
    Ref<NV_ClassOverPanel> classOverPanel;
    Ref<Nv_AfterClass> afterClass;
    Ref<UIAnimation> InClassTipsArea;
    Ref<CourseInfo> courseInfo;
    Ref<PellText> InspoText;
    // A word to everybody in the room, and the look of a gain that stands for a moment
    Ref<PellText> Tips;
    TemplatePointer ShowGainValueText;

    // The occupied seats, the left ones first
    std::vector<Ref<NewStudentSitDisplay>> AvalibleStudentSitDisplays;
    TeachMode teachMode = TeachMode::Course;
    // Plays and discards that today's events gave to the lesson
    int todayAttackTimeAddition = 0;
    int todayDropCardTimeAddition = 0;
    int ClassStepChange = 0;
    // Flags of the course and stages of the revision that were passed today
    int todayGainFlag = 0;
    // The in-class events of this lesson, by the ids of their first steps. None comes twice.
    std::vector<std::string> InClassEventHasShowID;

    void OnEnter(ContextPtr context) override;
    void EachStep() override;

    // From the door to the lesson
    void SitStudentImmediatly();
    // One after another; then comes what the morning holds.
    void TestSitStudent();
    Routine DoSitStudents();
    void ContinueClass();
    void SelectCourse(PellFramworkEvent<> comfirm);
    void BeggingExam();
    void BeggingTeachGame();
    Routine DoBegginTeachGame();
    // All look at the blackboard, and the lesson can be held on it.
    Routine TurnToBlackboard(bool isIntroductionMode);
    // The homework is given.
    void ClassOver();
    // Whoever closes the game from now on comes back to what follows: the next story or the lesson, or, with
    // the cards as they lie, the next play, the reward of a course or the homework.
    void SaveInClass();
    void SaveLesson(GameProcess next);
    // The points of this lesson
    double PointsToday() const;
    const PlayedHand& BestHand() const;
    void ShowAfterClass();

    // What a tap on a pupil does
    void AddSelectStudentSitEvent(PellFramworkEvent<NewStudentSitDisplay*> handler);
    void SetSelectStudentShowStudentInfo();
    void ShowStudentInfo(NewStudentSitDisplay* seat);

    // Who sits in the room
    PupilsInClass Pupils() const;
    // Changes of all pupils in the room, or of one
    void AllStudentPropertyChange(ClassStudentProperty property, double value);
    // What each of them made of it
    std::vector<double> AllStudentPropertyChange(StudentProperty property, double value);
    // A picture flies to each of them and brings it.
    void StudentGainProperties(StudentProperty property, double value, const engine::Image& picture);
    std::vector<double> AllStudentPropertyChangeButNoDisplay(StudentProperty property, double value);
    // In a lesson that goes in steps, each step costs attention, and changes what they do.
    void AllStudentLoseNotice(float value);
    void AllStudentNextstep();
    double SingleStudentPropertyChange(NewStudentSitDisplay& seat, ClassStudentProperty property,
                                       double value);
    double StudentPropertyChangeButNoDisplay(const std::string& studentName, StudentProperty property,
                                             double value);
    // Also those of the class who are not here
    void AllStudentGainBuff(const NV_StudentBuff& buff);

    // The class gets on with its course.
    void GainTeachProcess(int value);
    void ShowClassAlarm(const std::string& text);
    // What each hand of cards is worth now
    void ShowCardType();
    // Events that fit the lesson as it is now. Fewer than asked for when there are no more.
    std::vector<std::shared_ptr<StudentEvent>> SelectInClassEvent(int num);

    // For whoever builds on it

    // The plan for the afternoon, once more
    void LoadAfterClass();
    void ShowTips(const std::string& words);
    void ClearTips();
    void ShowGainValue(const std::string& words, SceneObject& parent);
    double StudentPropertyChange(const std::string& studentName, StudentProperty property, double value);
    double SingleStudentPropertyChange(NewStudentSitDisplay& seat, StudentProperty property, double value);
    // Inspiration for the teacher
    void GetCoin(int amount);
    // A full hand and the bell, without a play before
    void NextCourse();
    // To try parts of a lesson by themselves
    void TestBeggingTeach() { BeggingTeachGame(); }
    void TestSelectCourse() { SelectCourse({}); }
    void TestDrawCard();
    void TestGenerateCard();
    GameCards gameCards;

    DESCRIBE(TeachPanel, PellPanel, leftSit, rightSit, LeftTeachingPos, RightTeachingPos, LeftOriginPos,
             RightOriginPos, blackBorad, newTeachProcessDisplay, fuxiProcessDisplay, TeacherTable, LessonWall,
             beforecCassEventPanel, classAlarm, classOverPanel, afterClass, InClassTipsArea, courseInfo,
             InspoText, Tips, ShowGainValueText, ShowCardType)

private:
    bool IsSomethingInFront() const;

    std::uint64_t lastInFront = 0;

    void SeatClass();
    // The class sits there, and the lesson is over.
    void SetAfterClass();
    // What the teacher decides before the cards are dealt
    void prepareBattle();
    void MoveSeats(bool atDesks);
    // With these words on the bell; without any it is silent.
    Routine TurnToBlackboard(std::string bell, Action prepare);
    void SaveAfternoon();
    void GoOnInClass();
    void GoOnWithLesson();
    Routine DoGoOnWithLesson();
    void BegginWithNewCourse();
    void BegginReview(const std::string& words, const std::string& guide, const std::string& guideKey);
    Routine DoClassOver();
};
