#pragma once

#include "base/Names.h"
#include "teacher/RepairInfo.h"

#include <vector>

namespace engine {
class Image;
class Text;
} // namespace engine
class PaleUntilChosen;

// A part of the school with its stars, and the builders' price for the next one.
class RepairDisplay : public Component {
public:
    RepairType CurrentRepairType{};
    std::vector<Ref<engine::Image>> Stars;
    SpritePointer ActiveStar;
    Ref<engine::Text> MoneyConsumText;
    Ref<SceneObject> Coin;
    Ref<PaleUntilChosen> RepairButton;

    void SetRepairDisplay();
    void SetThis(const RepairInfo& info);
    void RepairThis();

    DESCRIBE(RepairDisplay, void, CurrentRepairType, Stars, ActiveStar, MoneyConsumText, Coin, RepairButton,
             RepairThis)

private:
    void SetCurrentLevelMoneyConsum(const RepairInfo& info);
};

// What can be done up about the school.
class RepairSchoolPanel : public Component {
public:
    std::vector<Ref<RepairDisplay>> repairDisplayList;

    void ShowRepairPanel();
    void CloseThis();

    DESCRIBE(RepairSchoolPanel, void, repairDisplayList, CloseThis)
};
