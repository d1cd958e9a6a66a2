#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"

#include <string>
#include <vector>

namespace engine {
class FrameAnimator;
}

// Shows short effects at a place of the scene. An effect that has played waits, hidden, for its next time.
class SpecailEffectManager : public MonoSingleton<SpecailEffectManager>, public ISaveAndLoad {
public:
    Ref<SceneObject> SpecailEffectArea;
    std::vector<TemplatePointer> SpecialEffectPrefabs;
    std::vector<Ref<engine::FrameAnimator>> SpeacailEffectPool;

    int GetPriot() const override { return 1; }
    void Init() override;
    void loadAllSpecialEffect();

    // The name is what stands before the first "_" of the template's name; the place is in scene units.
    void ShowSpecialEffect(const std::string& name, float x, float y);
    void showEnd(engine::FrameAnimator& effect);

    DESCRIBE(SpecailEffectManager, void, SpecailEffectArea,
             (ShowSpecialEffect, const std::string&, float, float))
};
