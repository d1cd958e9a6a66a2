#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "classroom/events/TripleElementValueBuff.h"
#include "older/ClassTarget.h"
#include "older/Course.h"
#include "older/lessons/StudentMorningEvent.h"
#include "older/OlderCourses.h"
#include "older/pupils/OlderStudentGenerator.h"
#include "pupils/NV_Course.h"

#include <vector>

class TeachPanel;
struct ClassOverInfo;
struct TestStudentValue;

// What courses have changed in the lessons of the match-three board.
struct StudentAndCourseTemoryData {
    std::vector<NV_Course> AllCourses;
    int CurrentSeasonAddtionClassStep = 0;
    int AllTimeAdditionClassStep = 0;
    int CurrentSeasonOriginCardsAddition = 0;
    int AllTimeOriginCardsAddition = 0;
    double CurrentSeasonTeachProcessAddtion = 0;
    double AllTimeTeachProcessAddtion = 0;
    std::vector<TripleElementValueBuff> tripleElementValueBuffs;
    // What a run of three, four and five pieces pays.
    double TripleMutiply = 1;
    double FourMutiply = 1.5;
    double FiveMutiply = 2;

    DESCRIBE(StudentAndCourseTemoryData, void, AllCourses, CurrentSeasonAddtionClassStep,
             AllTimeAdditionClassStep, CurrentSeasonOriginCardsAddition, AllTimeOriginCardsAddition,
             CurrentSeasonTeachProcessAddtion, AllTimeTeachProcessAddtion, tripleElementValueBuffs,
             TripleMutiply, FourMutiply, FiveMutiply)
};

// The lessons of the time before the cards: what they are made of, and what is saved of them.
class OlderLessons : public MonoSingleton<OlderLessons>, public ISaveAndLoad, public IGameProcess {
public:
    // The steps of a lesson on the old blackboard, what it is about, and the stages of each subject
    std::vector<SingleClassEvent> 开始之前List;
    std::vector<SingleClassEvent> 课堂介绍List;
    std::vector<SingleClassEvent> 课堂内容List;
    std::vector<SingleClassEvent> 随机事件List;
    std::vector<SingleClassEvent> 课堂结束List;
    std::vector<SingleClassEvent> 布置作业List;
    std::vector<ClassTarget> AllClassTargetList;
    std::vector<AncientPoems> PoemsList;
    std::vector<Course> CourseList;
    StudentMorningEvents Mornings;
    OlderCourses Courses;
    OlderStudentGenerator studentGenerator;
    StudentAndCourseTemoryData TemporyData;

    int GetPriot() const override { return 11; }
    void Init() override;
    void GameBegginInit() override {}
    std::vector<SaverEntry> Save() override;
    void LoadSaver() override;

    // Before any lesson of old: whether there is a class to teach now; the player is told why not. Nobody has
    // got homework for tonight yet. Who also holds the exam may begin on its day.
    static bool CanBegginClass(bool holdsExam = false);
    // A lesson behind the cover: the class gets what each lesson of this stage brings, and then the
    // afternoon.
    void TestClassProcess(const Course& course);
    static std::vector<TestStudentValue> DoCourseReward(const Course& course);
    static void ShowTestClassOverPanel(const std::vector<TestStudentValue>& results);
    static void ShowReviewOverPanel(const std::vector<ClassOverInfo>& results);
    // The afternoon after one, with a last change to the classroom before it is seen.
    void CLassOver(PellFramworkEvent<TeachPanel&> change = {});

    const AncientPoems& RandomSelectPoems() const;
    // The first stage of that subject and level. Nothing, with a line in the log, when there is none.
    const Course* GetCourse(int level, CourseType type) const;
    // Nothing after the last one.
    const Course* GetTheNextLevelCourse(const Course& course) const;

    void LoadPoems();
    void LoadClassContent();
    void LoadCourse();
    void LoadClassTarget();

    // For whoever builds on it: a stage of any subject, and one by its name.
    const Course* GetCourse(int level) const;
    const Course* GetCourse(const std::string& name, CourseType type) const;

    DESCRIBE(OlderLessons, void)

private:
    // All tables, and no course begun
    void InitClassManager();
    Routine DoCLassOver(PellFramworkEvent<TeachPanel&> change);
    static NV_Course::BoardEffect FindBoardEffect(const std::string& key);

    static constexpr const char* SaverKey = "TemporyData";
    static constexpr const char* CoursesKey = "OlderCourses";

    template<class Fits>
    const Course* FindCourse(Fits fits) const;
};
