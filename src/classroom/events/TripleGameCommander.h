#pragma once

#include "base/Names.h"
#include "classroom/events/TripleElementValueBuff.h"
#include "pupils/events/EventLesson.h"

struct Condition;
class TeachPanel;

// Lets the events of a lesson act on the classroom that is open.
class TripleGameCommander : public Component, public EventLesson {
public:
    Ref<TeachPanel> teachPanel;
    // What makes the pieces of the match-three board worth more in this lesson.
    std::vector<TripleElementValueBuff> OneClassBuff;

    void Enabled() override { ReceiveEvents(); }
    void Disabled() override;

    PupilsInClass AvalibleStudentSitDisplays() const override;
    double SingleStudentPropertyChange(PupilInClass& pupil, ClassStudentProperty property,
                                       double value) override;
    std::vector<double> AllStudentPropertyChange(StudentProperty property, double value) override;
    std::vector<double> AllStudentPropertyChangeButNoDisplay(StudentProperty property, double value) override;
    double StudentPropertyChangeButNoDisplay(const std::string& studentName, StudentProperty property,
                                             double value) override;
    void AddToToday(const TodaysAddition& addition) override;
    void AllStudentGainBuff(const EventBuff& buff) override;
    double GetCurrentCourseKnowlegeReward() const override;
    void GainTeachProcess(int value) override;
    void DrawCards(int count) override;
    std::string AddOneClassBuff(const std::string& buff) override;
    void AddAttackTimeRest(int count) override;
    int PlaysBesides() const override;
    void AddDropCardTimeRest(int count) override;
    void SetTodayHomeWorkNum(int count) override;

    DESCRIBE(TripleGameCommander, void, teachPanel)

    // For whoever builds on it
    // The same for the whole class, and for any child in the room, whom it returns
    void AllStudentPropertyChange(ClassStudentProperty property, double value);
    std::shared_ptr<StudentInfoNew> RandomStudentPropertyChange(ClassStudentProperty property, double value);
    // Any property of one child, as one sees it over its seat
    double SingleStudentPropertyChange(const PupilInClass& pupil, StudentProperty property, double value);
    // Any child in the room; nobody when it is empty.
    std::shared_ptr<StudentInfoNew> GetRandomStudent() const;
    // Whether the condition has picked somebody, who is then currentSelectStudent.
    bool SelectStudent(const Condition& condition);
};
