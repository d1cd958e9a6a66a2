#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "day/missions/Mission.h"
#include "exams/SchoolRecords.h"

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

// What happens around the lessons: the day's missions. It reads the tables of the school day and saves the
// results of the exams.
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

    void MissionInit();
    // Yesterday's missions are forgotten, and a new one comes.
    void DayGone();
    void AddMission(std::shared_ptr<Mission> mission);
    std::shared_ptr<Mission> GetMissionByName(const std::string& name) const;
    // Tells about the day's new mission, if there is one.
    void ShowMissionContent();
    void CheckMisson(const std::string& event);
    void MissionComplete(std::shared_ptr<Mission> mission);

    DESCRIBE(ClassEventManager, void)

private:
    static constexpr const char* SaverKey = "ClassEventSaver";

    void Forget(const Mission& mission);
};
