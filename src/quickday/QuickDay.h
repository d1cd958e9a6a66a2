#pragma once

#include "base/MonoSingleton.h"
#include "quickday/ShortGameClassEvent.h"

#include <memory>

class StudentInfo;

// A single day at school, for an evening without time for a whole year. It is a world of its own: its class
// is gone afterwards, and nothing of it is kept.
class QuickDay : public MonoSingleton<QuickDay> {
public:
    std::vector<ShortGameClassEvent> shortGameClassEventList;
    std::vector<ClassSelectionInfo> classSelectionInfoList;
    std::vector<ShortGameCourse> ShortGameCourseList;
    ShortGameClassCatogery CurrentShortGameClassCatogery{};
    CurrentDayHomeWork currentDayHomeWork{};
    // The class of this day
    std::vector<std::shared_ptr<StudentInfo>> StudentList;
    // How each of them came to school
    struct Morning {
        float knowledge = 0;
        float mood = 0;
        float favour = 0;
    };
    std::vector<Morning> mornings;
    int lessonsOfDay = 2;

    void FirstStep() override;
    // Opens the choice of subject and lessons.
    void Begin();
    // The teacher has chosen: the class comes in. The first and the last lesson are always held, and so many
    // between them.
    void InitShortGameClassPanel(ShortGameClassCatogery shortGameClassCatogery, int courseNo);
    // The lessons are over; the afternoon is still to come.
    void ShortGameCLassOver();
    // The children have gone home.
    void End();
    int KnowledgeOfHomework() const { return currentDayHomeWork == CurrentDayHomeWork::很多作业 ? 14 : 6; }

    // A question on today's subject; nothing when there is none.
    const ShortGameClassEvent* GetCurrentClassEvent();
    std::vector<ClassSelectionInfo> ThreeStrategies() const;

    DESCRIBE(QuickDay, void)

private:
    static void ShowShortGameSelectCourse();
    void InnitShortGameMode();
    void LoadShortGameClassEvent();
    void LoadClassSelectionInfo();
    void LoadShortGameCourse();
    // The old blackboard knows only half of the subjects.
    void OfferMoreSubjects() const;
};
