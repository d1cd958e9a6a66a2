#pragma once

#include "ui/PellPanel.h"

struct Mission;
class PellText;

struct MissionCompleteContext : BaseContext {
    MissionCompleteContext(std::shared_ptr<const ::Mission> mission, bool isComplete)
        : Mission(std::move(mission)), IsComplete(isComplete) {}

    std::shared_ptr<const ::Mission> Mission;
    bool IsComplete;
};

// Says for a moment that the teacher has a new idea, or has done what it was about.
class MissionCompletePanel : public PellPanel {
public:
    Ref<PellText> Title;
    Ref<PellText> MissionInfoText;
    Ref<PellText> MissionEffectText;
    Ref<UIAnimation> animator;
    // The bulb that lights up, and its glow
    Ref<UIAnimation> bult;
    Ref<UIAnimation> light;

    void OnEnter(ContextPtr context) override;

    DESCRIBE(MissionCompletePanel, PellPanel, Title, MissionInfoText, MissionEffectText, animator, bult,
             light)

private:
    Routine Show(bool isComplete);
};
