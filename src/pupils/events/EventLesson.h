#pragma once

#include "pupils/ClassStudentProperty.h"
#include "pupils/PupilInClass.h"

#include <algorithm>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

struct NV_StudentBuff;

// A change of a pupil that lasts some days: "听雨:PatiainEfficent:Add:1:3:专注+1，3天".
struct EventBuff {
    std::string BuffName;
    StudentProperty EffectStudentProperty = StudentProperty::Diligent;
    StudentBuffValueType studentBuffValueType = StudentBuffValueType::Add;
    double BuffValue = 0;
    int BuffTime = 0;
    // What the player reads of it.
    std::string text;

    // Nothing when a part is missing or makes no sense.
    static std::optional<EventBuff> Read(const std::string& parameter);
    NV_StudentBuff MakeBuff() const;
};

struct TodaysAddition {
    int steps = 0;
    int plays = 0;
    int discards = 0;
};

// The lesson that events happen in: the teaching screen, while it is open. Without one nobody sits anywhere,
// and events change nothing.
class EventLesson {
public:
    EventLesson() = default;
    virtual ~EventLesson() {
        if (Instance == this) Instance = nullptr;
    }
    EventLesson(const EventLesson&) = delete;
    EventLesson& operator=(const EventLesson&) = delete;

    static inline EventLesson* Instance = nullptr;
    // From now on events happen here.
    void ReceiveEvents() { Instance = this; }

    // Who sits there, in the order of the seats.
    virtual PupilsInClass AvalibleStudentSitDisplays() const = 0;
    // Attention, mood and favour change; a lesson has no other property for one pupil. Returns what the child
    // made of it.
    virtual double SingleStudentPropertyChange(PupilInClass& pupil, ClassStudentProperty property,
                                               double value) = 0;
    // What each of them made of it
    virtual std::vector<double> AllStudentPropertyChange(StudentProperty property, double value) = 0;
    // The same where the story itself tells what has come of it
    virtual std::vector<double> AllStudentPropertyChangeButNoDisplay(StudentProperty property,
                                                                     double value) = 0;
    virtual double StudentPropertyChangeButNoDisplay(const std::string& studentName, StudentProperty property,
                                                     double value) = 0;
    // What a morning adds to the lesson of the day
    virtual void AddToToday(const TodaysAddition& addition) = 0;
    // Every pupil of the class gets one of its own.
    virtual void AllStudentGainBuff(const EventBuff& buff) = 0;
    virtual double GetCurrentCourseKnowlegeReward() const = 0;
    virtual void GainTeachProcess(int value) = 0;
    virtual void DrawCards(int count) = 0;
    // Adds a buff by its name, such as 课堂加速, and says what the player reads of it.
    virtual std::string AddOneClassBuff(const std::string& buff) = 0;
    virtual void AddAttackTimeRest(int count) = 0;
    // How many plays today has besides those one decides on
    virtual int PlaysBesides() const { return 0; }
    int PlaysToday(int decided) const { return std::max(1, decided + PlaysBesides()); }
    virtual void AddDropCardTimeRest(int count) = 0;
    virtual void SetTodayHomeWorkNum(int count) = 0;

    // How far the lesson is, of GetMaxStep.
    int currentStep = 0;
    int GetCurrentStep() const { return currentStep; }
    static constexpr int GetMaxStep() { return 15; }
    void FootStepChangeByEvent(int steps);

    // Whom the last condition picked that looked for somebody; nobody at first.
    std::shared_ptr<PupilInClass> currentSelectStudent;
    std::shared_ptr<PupilInClass>
    SelectStudentOnConditoin(const std::function<bool(const PupilInClass&)>& fits) const;
};
