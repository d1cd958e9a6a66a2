#pragma once

#include "pupils/events/EventLesson.h"
#include "support/GamePlayer.h"

#include <functional>
#include <memory>

class StoryEventElement;
class StoryOption;
class StudentEvent;
class StudentInfoNew;

namespace support {

// Lives through the events of a school day by the rules alone. Where no answer is asked for, any will do, or
// the one that is best for the children.
class EventPlayer : public EventLesson {
public:
    explicit EventPlayer(const PupilsInClass& pupils) : pupils(pupils) { ReceiveEvents(); }

    bool isKind = false;
    // What the morning has added to the lesson of the day
    TodaysAddition today;

    // What the pupils bring with them
    void LiveThroughMorning();
    void PlanLesson(int plays);
    // Something comes up in the middle of it.
    void LiveThroughInterruption();
    void GiveHomework(int sheets);

    PupilsInClass AvalibleStudentSitDisplays() const override { return pupils; }
    double SingleStudentPropertyChange(PupilInClass& pupil, ClassStudentProperty property,
                                       double value) override;
    std::vector<double> AllStudentPropertyChange(StudentProperty property, double value) override;
    std::vector<double> AllStudentPropertyChangeButNoDisplay(StudentProperty property,
                                                             double value) override {
        return AllStudentPropertyChange(property, value);
    }
    double StudentPropertyChangeButNoDisplay(const std::string& studentName, StudentProperty property,
                                             double value) override;
    void AddToToday(const TodaysAddition& addition) override;
    void AllStudentGainBuff(const EventBuff& buff) override;
    double GetCurrentCourseKnowlegeReward() const override;
    void AddAttackTimeRest(int count) override;
    void AddDropCardTimeRest(int count) override;
    void SetTodayHomeWorkNum(int count) override;
    // No story that it lives through does any of these.
    void GainTeachProcess(int) override { throw PlayFailure("a story brings the course on"); }
    void DrawCards(int) override { throw PlayFailure("a story deals cards"); }
    std::string AddOneClassBuff(const std::string& buff) override {
        throw PlayFailure("a story gives " + buff);
    }

private:
    using Wish = std::function<bool(const StoryOption&)>;

    void LiveThrough(const std::shared_ptr<StudentEvent>& event, const std::shared_ptr<StudentInfoNew>& pupil,
                     const Wish& wish = {});
    void GoOn(std::shared_ptr<StoryEventElement> step, const std::shared_ptr<StudentInfoNew>& pupil);

    const PupilsInClass& pupils;
    std::vector<std::string> shown;
};

} // namespace support
