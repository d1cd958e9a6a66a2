#pragma once

#include "classroom/table/ScoreDisplay.h"

#include <cstdint>

class KnowlegeFlag;
class PellText;

// The revision before an exam on the blackboard: stage after stage, each with a flag at its end.
class FuxiProcessDisplay : public ScoreDisplay {
public:
    Ref<PellText> fuxiStatText;
    Ref<PellText> targetScore;
    Ref<KnowlegeFlag> knowlegeFlag;
    // On the first stage: what becomes of the course meanwhile
    Ref<PellText> Reminder;

    // What has been reached of the present stage
    float currentScore = 0;

    void InitFuxiProcessDisplay();
    // The same revision as it was left
    void ContinueFuxi();
    void AddScore(float score);
    // Whether everything that was reached has also been given to the class.
    bool CheckGainScoreOver() const;
    // What has been reached of the stage stays with the class.
    void FuxiOver();

    DESCRIBE(FuxiProcessDisplay, ScoreDisplay, fuxiStatText, targetScore, knowlegeFlag, Reminder)

private:
    void ShowStage();
    void OnTeachprocessFull();

    std::uint64_t nextStage = 0;
};
