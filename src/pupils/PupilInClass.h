#pragma once

#include "base/Names.h"
#include "pupils/LessonGains.h"
#include "pupils/StudentClassNagtiveStat.h"
#include "pupils/StudentProperty.h"

#include <memory>
#include <string>
#include <vector>

class StudentInfoNew;

// A child in the lesson: how well it listens, and what the lesson does to it. Whoever changes the child
// meanwhile does it here, where it is counted. Mostly a seat shows it.
class PupilInClass {
public:
    explicit PupilInClass(std::shared_ptr<StudentInfoNew> pupil);

    std::shared_ptr<StudentInfoNew> thisStudent;
    LessonGains gains;
    StudentClassNagtiveStat CurrentStudyStat = StudentClassNagtiveStat::正常;
    // How many steps of the lesson the child will not listen
    int ExistStep = 0;
    // Attention, 0 to 100; and what gathers, up to 100, while there is too little of it
    double NoticeValue = 0;
    double NagtiveStatValue = 0;
    // Hears of what GainValue has changed.
    PellFramworkEvent<StudentProperty, double> OnGain;

    // As the child is when a lesson begins
    void Attend();

    // All return what the child made of it. Book is for whoever tells of it later.
    double GainValue(StudentProperty property, double value);
    double Book(StudentProperty property, double value);
    // The same the way the child's character takes it.
    double GainHappiness(double value);
    double GainFavorite(double value);
    // A pupil who does not listen is beyond reach.
    double ChangeNoticeValue(double value);

    // The lesson goes a step on: who has paid too little attention finds something else to do for a while.
    void NextStep();
    bool Listens() const { return CurrentStudyStat == StudentClassNagtiveStat::正常; }
    // What the attention adds to learning, −0.5 to 0.25; and what the child makes of a lesson that goes in
    // steps: a dozing one learns little.
    double GetNotiveValueInfuence() const;
    double LearningShare() const;
    // The same in words: "专心:+15%学习效率"
    std::string LearningInWords() const;

private:
    void StopListening();
};

using PupilsInClass = std::vector<std::shared_ptr<PupilInClass>>;
