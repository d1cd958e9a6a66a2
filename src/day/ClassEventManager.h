#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "classroom/ChattingEvent.h"
#include "classroom/OutsideActivity.h"
#include "exams/ExamResult.h"
#include "exams/School.h"
#include "older/ClassTarget.h"
#include "older/Course.h"
#include "speech/WorldActivity.h"

#include <string>
#include <vector>

// What is saved of the class events.
struct ClassEventSaver {
    std::vector<ExamResult> examResults;
    std::vector<StudentMiddleExamResult> studentMiddleExamResultList;
    std::vector<StudentMiddleExamResult> studentLastMiddleExamResultList;

    DESCRIBE(ClassEventSaver, void, examResults, studentMiddleExamResultList, studentLastMiddleExamResultList)
};

// What happens around the lessons: the pupils' mornings, the games after school, the day's
// missions, and the results of all exams.
class ClassEventManager : public MonoSingleton<ClassEventManager>, public ISaveAndLoad, public IGameProcess {
public:
    std::vector<OutsideActivity> OutsideActivityList;
    std::vector<ChattingEvent> ChattingEventList;
    std::vector<WorldActivity> WorldActivityList;
    // The lessons on the old blackboard: their steps, what they are about, and the stages of each subject
    std::vector<SingleClassEvent> 开始之前List;
    std::vector<SingleClassEvent> 课堂介绍List;
    std::vector<SingleClassEvent> 课堂内容List;
    std::vector<SingleClassEvent> 随机事件List;
    std::vector<SingleClassEvent> 课堂结束List;
    std::vector<SingleClassEvent> 布置作业List;
    std::vector<ClassTarget> AllClassTargetList;
    std::vector<AncientPoems> PoemsList;
    std::vector<Course> CourseList;
    // Hears of everything that may fulfil a mission: "到达:湖边".
    PellFramworkEvent<const std::string&> MissionEvent;
    // The last term exam, in the order of the roster.
    std::vector<ExamResult> examResults;
    // Everybody who has left the school in this run, class by class.
    std::vector<StudentMiddleExamResult> studentMiddleExamResultList;
    std::vector<StudentMiddleExamResult> studentLastMiddleExamResultList;
    // All that was gained until the endings opened.
    int FourYearFame = 0;
    int FourYearMoney = 0;

    int GetPriot() const override { return 11; }
    void Init() override;
    void GameBegginInit() override {}
    std::vector<SaverEntry> Save() override;
    void LoadSaver() override;

    // Three classes have left the school.
    bool CheckEnding() const { return studentMiddleExamResultList.size() > 17; }
    // How many of them went to that school.
    int GetSpecifiSchoolStudentBySchool(School school) const {
        return FinalScore::CountGraduates(studentMiddleExamResultList, school);
    }

    void LoadPoems();
    void LoadClassContent();
    void LoadCourse();
    void LoadClassTarget();
    void LoadOutsideActivitySetting();
    void LoadChattingEvent();
    void LoadWorldActivitiesSetting();
    // What is talked about at an icon of the village now; nothing, with a line in the log, when the table
    // lacks it.
    const ActivityDetail* GetActivity(TalkingIconType iconType, const std::string& Name,
                                      const std::string& ActivityName) const;
    // Does what a talk led to.
    void DoActivity(const std::string& ActivityName);
    // What one piece of knowledge is worth, in a talk as in a lesson of the old kind.
    int Get单次知识获取() const;
    // The last one of that name, or nothing.
    const OutsideActivity* GetOutsideActivity(const std::string& name) const;
    void ArrangeTodayStudentMorningEvent() {}
    void DayGone() {}
    // Tells about the day's new mission, if there is one.
    void ShowMissionContent() {}
    void BroadcastMissionEvent(const std::string& event) { MissionEvent(event); }

    DESCRIBE(ClassEventManager, void)

private:
    static constexpr const char* SaverKey = "ClassEventSaver";
};
