#pragma once

#include "base/Names.h"
#include "pupils/StudentClassNagtiveStat.h"

namespace engine {
class Image;
}
class PellText;
class UIAnimation;

// The badge over a pupil who does not listen: what the child does instead, and for how much longer. It drifts
// around its place.
class StudentBadBehaviorDisplay : public Component {
public:
    Ref<engine::Image> BadBehavoirIcon;
    Ref<PellText> BadBehavoirRemainTime;
    Ref<UIAnimation> ani;
    // Canvas units a second, and how far it may go
    float moveSpeed = 1;
    float range = 5;

    void Created() override;
    void EachStep() override;
    void UpdateDisplay(StudentClassNagtiveStat stat, int remainingSteps);

    DESCRIBE(StudentBadBehaviorDisplay, void, BadBehavoirIcon, BadBehavoirRemainTime, ani, moveSpeed, range)

private:
    void ChooseTarget();

    Vec2 centerPoint;
    Vec2 targetPosition;
};
