#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"

#include <memory>
#include <string>
#include <vector>

// Where an option may lead, and how likely.
struct ClimbEventBranch {
    std::string PossibleBranch;
    int RateValue = 0;
};

struct ClimbEventOption {
    std::string OptionName;
    std::string DisplayName;
    // Strength for climbing
    int OptionConsum = 0;
    std::vector<ClimbEventBranch> climbEventBranches;
};

// Something on the way up.
struct ClimbMountainEvent {
    // Whether it may happen again on the same climb
    bool EventRepeatable = false;
    // "无" keeps the picture there is.
    std::string Image;
    std::string EventName;
    // The same option is the same record wherever it is offered.
    std::vector<std::shared_ptr<const ClimbEventOption>> options;
    std::string EventContent;
    // How far it is, before the teacher's strength of foot
    float Distance = 0;
    // "无", "获取山货", or "物品：竹笋X2，体力：10，爬山经验：5"
    std::string EventEffect;
};

ENUMERATION(ClimbMountainStat, 山底 = 1, 山腰, 临近山顶, 山顶)

// The mountain behind the village: everything that can happen there, and how well the teacher is prepared.
class ClimbMountainManager : public MonoSingleton<ClimbMountainManager>, public ISaveAndLoad {
public:
    // Strength that something gave for today's climb only.
    int TodayExtraAction = 0;
    // In metres
    int MaxAltitude = 1000;
    // The strength that a metre down takes
    float GoDownMountainConsumRate = 0.05f;
    int FootStrength = 10;
    std::vector<ClimbMountainEvent> AllClimbMountainEvent;
    std::vector<std::shared_ptr<const ClimbEventOption>> AllClimbEventOptionList;

    int GetPriot() const override { return 14; }
    void Init() override;
    void LoadClimbMountainEvent();

    // Nothing, with a line in the log, for a name that the table lacks.
    std::shared_ptr<const ClimbEventOption> getClimbEventOptionByName(const std::string& name) const;
    const ClimbMountainEvent* GetClimbEventByName(const std::string& name) const;
    SpritePointer GetClimbMountainImg(const std::string& name) const;

    DESCRIBE(ClimbMountainManager, void, MaxAltitude, GoDownMountainConsumRate, FootStrength)

private:
    void checkAllClimbEvent() const;
    bool checkEventExist(const std::string& name) const;
};
