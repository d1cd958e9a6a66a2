#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "pupils/StudentAndCourseSaverData.h"
#include "pupils/StudentGenerator.h"

#include <memory>
#include <optional>
#include <string>
#include <vector>

class StoryLine;
class StudentEvent;
enum class StudentEventRank;

// The roster: the class that is taught now, the courses it has and can have, and what the pupils meet on
// their way to school.
class StudentAndCourseManager : public MonoSingleton<StudentAndCourseManager>,
                                public ISaveAndLoad,
                                public IGameProcess {
public:
    StudentAndCourseSaverData studentAndCourseData;
    std::vector<NV_Course> AllCourses;
    StudentGenerator studentGenerator;

    // Everything that can happen around a lesson, as the writers have written it.
    std::vector<std::shared_ptr<StoryLine>> InClassEventStoryLine;
    std::vector<std::shared_ptr<StoryLine>> BeforeClassEventStoryLine;
    std::vector<std::shared_ptr<StudentEvent>> HomeWorkEvents;
    std::vector<std::shared_ptr<StudentEvent>> MorningLateEvents;
    // They all ask how much to teach today, each in its own words.
    std::vector<std::shared_ptr<StoryLine>> BeforeClassSelectCourseEvent;
    std::vector<std::shared_ptr<StudentEvent>> IllnessEvents;
    std::vector<std::shared_ptr<StudentEvent>> GiveHomeWorkEvents;
    std::vector<std::shared_ptr<StudentEvent>> studentFirstDayEvents;
    // What the coming morning holds, in the order in which it is shown.
    std::vector<SingleStudentEvent> MorningStudentEvents;
    // The first of them is over.
    void EndMorningEvent();
    // What a morning event is about, in a few words: "昨晚的作业".
    std::string OccasionOf(const StudentEvent& event) const;
    // What the school calls it later: "《鞋被溪水借走了》".
    static std::string TitleOf(const StudentEvent& event);
    // One of the stories that the child has lived through, as the school calls it.
    // Empty while there are none. Or one that this child knows nothing of.
    std::string NameOfAStory(const StudentInfoNew& pupil, bool isOwn = true) const;

    int GetPriot() const override { return 50; }
    void Init() override;
    void GameBegginInit() override;
    std::vector<SaverEntry> Save() override;
    void LoadSaver() override;

    const std::vector<std::shared_ptr<StudentInfoNew>>& GetCurretnGenerationStudent() const {
        return studentAndCourseData.currentGenerationStudent;
    }
    // Those who have come to school today.
    std::vector<std::shared_ptr<StudentInfoNew>> PupilsHere() const;
    bool IsEverybodyHere() const { return PupilsHere().size() == GetCurretnGenerationStudent().size(); }
    // The one of the class whose illness is the worst, or nobody.
    std::shared_ptr<StudentInfoNew> SomebodyIll() const;
    // The events that can be told today: while somebody is at home, none that speaks of all six.
    template<class Event>
    std::vector<std::shared_ptr<Event>> ForWhoIsHere(std::vector<std::shared_ptr<Event>> events) const {
        if (!IsEverybodyHere()) std::erase_if(events, [](const auto& each) { return each->CountsTheClass; });
        return events;
    }
    // The pupil, or nothing.
    std::shared_ptr<StudentInfoNew> GetStudentByName(const std::string& studentName) const;
    // A new class comes to school.
    void generateNewGenerationStudent();
    std::shared_ptr<StudentEvent> selectSelectCourseEvent();
    // What comes up in the middle of a lesson, and is shown from now on.
    std::vector<std::shared_ptr<StudentEvent>> SelectInClassEvent(int num, std::vector<std::string>& shown);
    // The evening, when the calendar already shows the next day.
    void DayPass();

    // What the classroom and the card game know: whether a course can bring what it promises, and the tools
    // that nobody can have yet.
    static inline bool (*CanKeepPromise)(const NV_Course& course);
    static inline std::vector<std::string> (*LockedTools)();

    // Courses the class has not had yet, each once.
    std::vector<NV_Course> GetNewCourses(int count) const;
    // What the class can choose from next. There is always something.
    std::vector<NV_Course> GetOfferedCourses() const;
    void SelectCourse(const NV_Course& course);
    bool NeedToSelectNewCourse() const { return !studentAndCourseData.CurrentTeachingCourse; }
    int GetCourseCount() const { return studentAndCourseData.CurrentCourseCount; }
    // The sheets for tonight
    int TodayHomeworkNum() const { return studentAndCourseData.todayHomeWorkNum; }
    std::optional<NV_Course> GetCourseByName(const std::string& name) const;
    // The score that finishes a course: of any, and of the one that is taught now.
    int GetCurrentCourseBasicMaxPoint() const;
    int GetCurrentCourseFinalMaxPoint() const;
    int GetCurrentCourseKnowlegeReward() const;

    // What so many sheets of homework will bring this night, on average.
    int KnowledgeFromHomework(int sheets) const;

    // Revision before an exam goes from stage to stage.
    void BeggingThisSeasonFuxi();
    // The late stages ask for more than an int can hold.
    long long GetCurrentFuxiStatMaxPoint() const;

    // For whoever builds on it: the catalogue, what a course brings in inspiration, the names of what a
    // lesson changes, and how much the writers have written.
    const std::vector<NV_Course>& GetCourses() const { return AllCourses; }
    int GetCurrentCourseSInpsoReward() const { return studentAndCourseData.BaseCourseInspoGain; }
    static std::vector<std::string> GetStudentPropertyArray();
    std::string CountEvents() const;
    // An event of that kind, whoever has lived through it before, and nothing where there is none. Of the
    // first days a bad one that fits the child comes before all others. An illness is light, serious, or
    // keeps the child at home: 1, 2 or 3.
    std::shared_ptr<StudentEvent> selectFirstDayEvent(const StudentInfoNew& pupil) const;
    std::shared_ptr<StudentEvent> selectLateEvent(StudentEventRank rank) const;
    std::shared_ptr<StudentEvent> selectHomeworkEvent(StudentEventRank rank) const;
    std::shared_ptr<StudentEvent> selectIllnessEvent(int kind) const;

    DESCRIBE(StudentAndCourseManager, void)

private:
    void loadAllCourses();
    void LoadEvents();
    void loadInClassEventStoryLine();
    void loadBeforeClassEventStoryLine();
    void loadHomeWorkEvents();
    void loadAllMorningLateEvent();
    void loadBeforeClassSelectCourseEvents();
    void loadIllnessEvent();
    void loadGiveHomeWorkEvent();
    void loadStudentFirstDayEvents();
    // A tool that was ordered in the village can be had from now on.
    void ReceiveOrderedTeachItem();
    void GenerateMorningStudentEvents();
    void NoteMorningEvents();
    // Illnesses first, then who comes late, then the homework.
    void AddEventsOfSchoolDay(ToldEvents& told);
    void NoteForParents(StudentInfoNew& pupil) const;
    // One of them, if there are any.
    void AddMorningEvent(const std::vector<std::shared_ptr<StudentEvent>>& events,
                         const std::shared_ptr<StudentInfoNew>& pupil, ToldEvents& told);
    void LoadMorningStudentEventSaver(const std::vector<SingleStudentEventSaver>& events);
};
