/*
 * Gives other classes their way into the exam code, and carries exam results and missions into a
 * save and back. Init puts functions into the static slots of those classes and names the saved
 * type. Save and LoadSaver pass one ClassEventSaver through the same key. The results live in
 * SchoolRecords, the missions here. Loading needs the roster first, because each result is tied
 * back to its pupil by StudentID.
 */
#include "day/ClassEventManager.h"

#include "base/SaverManager.h"
#include "classroom/afternoon/AfterSchool.h"
#include "classroom/afternoon/Nv_AfterClass.h"
#include "classroom/afternoon/NV_ClassOverPanel.h"
#include "classroom/CourseReward.h"
#include "day/missions/Mission.h"
#include "day/missions/MissionDisplay.h"
#include "exams/EveOfExam.h"
#include "exams/Standing.h"
#include "exams/TermExam.h"
#include "pupils/NewStudentInfoDetail.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "speech/DialogeManeger.h"

COMPONENT(ClassEventManager)

void ClassEventManager::Init() {
    AfterSchool::Instance()->LoadOutsideActivitySetting();
    AfterSchool::Instance()->LoadChattingEvent();
    MissionInit();
    StudentAndCourseManager::CanKeepPromise = CourseReward::CanKeepPromise;
    DialogeManeger::ClassStanding = Standing::OfTheClass;
    NewStudentInfoDetail::Standing = Standing::Of;
    NV_ClassOverPanel::AfterLesson = Standing::AfterLesson;
    Nv_AfterClass::NewsBeforeTheExam = ::NewsBeforeTheExam;
    Nv_AfterClass::HopeBeforeTheExam = ::HopeBeforeTheExam;
    SaverManager::Instance()->WillRead<ClassEventSaver>(SaverKey);
}

std::vector<SaverEntry> ClassEventManager::Save() {
    const SchoolRecords& records = *SchoolRecords::Instance();
    std::vector<ExamResult> results = records.examResults;
    // Copying the list copies only the pointers to the pupils. So each pupil is copied as well,
    // and the save shares no pupil with the roster. The records keep their own pointers.
    for (ExamResult& each : results) {
        if (each.student) each.student = std::make_shared<StudentInfoNew>(*each.student);
    }
    return {{SaverType::CurrentGame, SaverKey,
             SaverManager::SaveObject(ClassEventSaver{results, records.studentMiddleExamResultList,
                                                      records.studentLastMiddleExamResultList,
                                                      CurrentMissions, NewMissionThisTurn})}};
}

void ClassEventManager::LoadSaver() {
    // A game without this entry leaves records and missions as they are.
    if (!SaverManager::Instance()->CurrentGameHasSaver(SaverKey)) return;
    // This is a copy, so the moves below empty nothing but this local object.
    ClassEventSaver saved = *SaverManager::Instance()->GetCurrentGameSaver<ClassEventSaver>(SaverKey);
    SchoolRecords& records = *SchoolRecords::Instance();
    records.examResults = std::move(saved.examResults);
    records.studentMiddleExamResultList = std::move(saved.studentMiddleExamResultList);
    records.studentLastMiddleExamResultList = std::move(saved.studentLastMiddleExamResultList);
    CurrentMissions = std::move(saved.CurrentMissions);
    NewMissionThisTurn = std::move(saved.NewMissionThisTurn);
    for (const auto& mission : CurrentMissions) {
        // The idea of the day is one of them, and not another one like it.
        if (NewMissionThisTurn && mission->MissonName == NewMissionThisTurn->MissonName)
            NewMissionThisTurn = mission;
        MissionDisplay::Instance->ShowMission(mission);
    }
    // The results speak of the children of the roster, which is there by now. In later classes there may be
    // others of the same name.
    for (ExamResult& result : records.examResults) {
        // Older saves do not name the paper. Only the hardest brought so much diligence then.
        if (result.difficulty == 0 && result.FameReward == (result.examRank == ExamRank::优秀 ? 3 : 2))
            result.difficulty = TermExam::Hard;
        // A match replaces the pupil read from the save by the one of the roster, so that both
        // speak of the same object again. A result without a match keeps the pupil it was saved
        // with.
        for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
            if (result.student && pupil->StudentID == result.student->StudentID) result.student = pupil;
        }
    }
}
