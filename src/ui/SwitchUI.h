#pragma once

#include "base/Names.h"

#include <vector>

// Turns pages: the current one slides out to the left, the next one comes in from the right.
class SwitchUI : public Component {
public:
    Ref<SceneObject> BG;
    Ref<SceneObject> RightPos;
    Ref<SceneObject> CenterPos;
    Ref<SceneObject> LeftPos;
    Ref<SceneObject> currentDisplay;

    void EachStep() override;

    void InitSwichAni(SceneObject& shown, const std::vector<Ref<SceneObject>>& others);
    void SwichAni(SceneObject& next, PellFramworkEvent<> atEnd = {});

    DESCRIBE(SwitchUI, void, BG, RightPos, CenterPos, LeftPos)
};
