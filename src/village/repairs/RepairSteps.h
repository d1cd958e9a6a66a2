#pragma once

#include "base/Names.h"
#include "teacher/RepairInfo.h"

#include <vector>

// What the builders have done so far stands in the picture, and what they have replaced is gone.
class RepairSteps : public Component {
public:
    RepairType part{};
    // Seen from the first repair on, from the second, and so on.
    std::vector<Ref<SceneObject>> steps;
    // Gone with the first repair, with the second, and so on.
    std::vector<Ref<SceneObject>> worn;

    void Enabled() override;
    // As it looked after so many repairs. From then on it is a picture of another day.
    void Show(int repairs);

    DESCRIBE(RepairSteps, void, part, steps, worn)

private:
    bool isOfAnotherDay = false;

    void Look(int repairs);
};
