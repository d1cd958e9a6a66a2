#pragma once

#include "classroom/table/ScoreDisplay.h"

#include <vector>

namespace engine {
class Image;
}
class KnowlegeFlag;
class PellButton;
class PellText;
class Stars;
class TextAnimator;
struct NV_Course;

// The course on the blackboard: its name, the way to its end with four flags on it, and what happens there.
class NewTeachProcessDisplay : public ScoreDisplay {
public:
    Ref<engine::Image> CourseIcon;
    Ref<PellText> CourseNo;
    Ref<PellText> CourseName;
    Ref<Stars> stars;
    // How many points the next flag still asks for
    Ref<PellText> NextFlag;
    std::vector<Ref<KnowlegeFlag>> KnowlegeRewardFlags;
    // What the course will bring, to be read all the way
    Ref<PellText> Promise;

    // The end of a course: a word over the board, and the reward with a line under it
    Ref<::TextAnimator> TextAnimator;
    Ref<PellText> RewardStrText;
    Ref<SceneObject> CoinGain;
    Ref<SceneObject> Line;
    Ref<PellButton> NewCourse;
    // What becomes of points that the course did not need
    Ref<PellText> Beyond;
    // Chalk stars all over the board, and the one that brings the reward to where it belongs
    Ref<SceneObject> ChalkStars;
    Ref<engine::Image> Prize;

    void ShowCurrentTeachCourse();
    void GainTeachProcess(double value);
    // Every flag that has been passed gives what it holds. Runs until the last one has.
    Routine GainAllKnwolege();
    // How many flags were passed and have not given yet
    std::ptrdiff_t FlagsToPay() const;
    bool CheckCourseFinish() const;
    void ShowFinishCourseReward();
    void SelectNewCourse();

    DESCRIBE(NewTeachProcessDisplay, ScoreDisplay, CourseIcon, CourseNo, CourseName, stars, NextFlag,
             KnowlegeRewardFlags, Promise, TextAnimator, RewardStrText, CoinGain, Line, NewCourse, Beyond,
             ChalkStars, Prize, SelectNewCourse)

private:
    void ShowReward(const NV_Course& course);
    void CaculateKnowlegeFlagAtBegginning();
    void CaculateKnowlegeFlag();
    void ShowProgress();
    Routine DoShowFinishCourseReward();
    // Gives what the course has promised, and then offers the next one.
    void doEffect(const NV_Course& course);
    void ShowPointsBeyond();
    void OfferNewCourse();
    static std::string WhatIsNext();
    Routine Celebrate();
    void LetRewardFly(const NV_Course& course);
};
