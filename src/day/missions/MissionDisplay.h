#pragma once

#include "base/Names.h"

#include <memory>
#include <vector>

struct Mission;
class PellText;
class UIAnimation;

// One idea of the day: what it is, how far it is, and what it brings.
class SingleMissionDisplay : public Component {
public:
    Ref<UIAnimation> animator;
    Ref<PellText> MissionInfo;
    Ref<PellText> LimitTime;
    Ref<PellText> Counttext;
    Ref<PellText> MissionEffect;
    std::shared_ptr<const Mission> currentMission;

    void SetSingleMissionDisplay(std::shared_ptr<const Mission> mission);
    void EachStep() override;
    void DestroyMissionDisplay();

    DESCRIBE(SingleMissionDisplay, void, animator, MissionInfo, LimitTime, Counttext, MissionEffect)
};

// The ideas that are still to be done today, in the corner of the village.
class MissionDisplay : public Component {
public:
    static inline Ref<MissionDisplay> Instance;

    TemplatePointer SingleMissionDisplayPrefab;
    std::vector<Ref<SingleMissionDisplay>> SingleMissionDisplays;
    Ref<SceneObject> content;

    void Created() override { Instance = this; }
    void ShowMission(std::shared_ptr<const Mission> mission);
    void RemoveMission(const Mission& mission);

    DESCRIBE(MissionDisplay, void, SingleMissionDisplayPrefab, content)
};
