#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "calendar/Today.h"
#include "classroom/AfterSchool.h"
#include "day/missions/Mission.h"
#include "exams/SchoolRecords.h"
#include "village/WorldActivities.h"

#include <memory>
#include <string>
#include <vector>

// What is saved of the class events.
struct ClassEventSaver {
    std::vector<ExamResult> examResults;
    std::vector<StudentMiddleExamResult> studentMiddleExamResultList;
    std::vector<StudentMiddleExamResult> studentLastMiddleExamResultList;

    std::vector<std::shared_ptr<Mission>> CurrentMissions;
    std::shared_ptr<Mission> NewMissionThisTurn;

    DESCRIBE(ClassEventSaver, void, examResults, studentMiddleExamResultList, studentLastMiddleExamResultList,
             CurrentMissions, NewMissionThisTurn)
};

// What happens around the lessons: the day's missions. It reads the tables of the school day, saves the
// results of the exams, and knows who has them now.
class ClassEventManager : public MonoSingleton<ClassEventManager>, public ISaveAndLoad, public IGameProcess {
public:
    std::vector<std::shared_ptr<Mission>> AllMissions;
    std::vector<std::shared_ptr<Mission>> CurrentMissions;
    // The idea of this morning, or none.
    std::shared_ptr<Mission> NewMissionThisTurn;

    int GetPriot() const override { return 11; }
    void Init() override;
    void GameBegginInit() override {}
    std::vector<SaverEntry> Save() override;
    void LoadSaver() override;

    void ArrangeTodayStudentMorningEvent() {}

    void MissionInit();
    // Yesterday's missions are forgotten, and a new one comes.
    void DayGone();
    void AddMission(std::shared_ptr<Mission> mission);
    std::shared_ptr<Mission> GetMissionByName(const std::string& name) const;
    // Tells about the day's new mission, if there is one.
    void ShowMissionContent();
    void CheckMisson(const std::string& event);
    void MissionComplete(std::shared_ptr<Mission> mission);

    bool CheckEnding() const { return SchoolRecords::Instance()->CheckEnding(); }
    int GetSpecifiSchoolStudentBySchool(School school) const {
        return SchoolRecords::Instance()->GetSpecifiSchoolStudentBySchool(school);
    }
    std::optional<ActivityDetail> GetActivity(TalkingIconType type, const std::string& who,
                                              const std::string& what) const {
        return WorldActivities::Instance()->GetActivity(type, who, what);
    }
    void DoActivity(const std::string& name) { WorldActivities::DoActivity(name); }
    const OutsideActivity* GetOutsideActivity(const std::string& name) const {
        return AfterSchool::Instance()->GetOutsideActivity(name);
    }
    int Get单次知识获取() const { return AfterSchool::Instance()->Get单次知识获取(); }
    void BroadcastMissionEvent(const std::string& event) { Today::Instance()->BroadcastMissionEvent(event); }

    DESCRIBE(ClassEventManager, void)

private:
    static constexpr const char* SaverKey = "ClassEventSaver";

    void Forget(const Mission& mission);
};
