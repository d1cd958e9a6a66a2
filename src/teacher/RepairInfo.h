#pragma once

#include "engine/Describe.h"
#include "engine/World.h"

#include <vector>

ENUMERATION(RepairType, 教室, 操场, 菜地)

// A part of the school, and how well it has been repaired.
struct RepairInfo {
    RepairType repairType{};
    int CurrentLevel = 1;
    int MaxLevel = 1;

    // What the next repair costs.
    int Price() const {
        return repairType == RepairType::菜地 ? CurrentLevel * 2000 - 600 : CurrentLevel * 1000 - 500;
    }
    bool IsFinished() const { return CurrentLevel >= MaxLevel; }

    bool operator==(const RepairInfo&) const = default;

    DESCRIBE(RepairInfo, void, repairType, CurrentLevel, MaxLevel)
};

// What the school looks like by now.
class SchoolRepairs : public engine::Service {
public:
    explicit SchoolRepairs(engine::World&) { InitRepairInfo(); }

    static SchoolRepairs* Instance() { return &engine::World::Current().Get<SchoolRepairs>(); }

    std::vector<RepairInfo> repairInfoList;

    void InitRepairInfo() {
        repairInfoList = {{RepairType::操场, 1, 5}, {RepairType::教室, 1, 5}, {RepairType::菜地, 1, 3}};
    }
    // Nothing where a damaged saved game lacks it.
    RepairInfo* Find(RepairType type) {
        for (RepairInfo& each : repairInfoList) {
            if (each.repairType == type) return &each;
        }
        return nullptr;
    }
};
