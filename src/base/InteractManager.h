#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"

// Tells everybody who listens what a new touch fell on.
class InteractManager : public MonoSingleton<InteractManager>, public ISaveAndLoad {
public:
    // Receives the topmost interface object under every touch that begins.
    static inline Callback<SceneObject*> TouchUIObjEvents;

    int GetPriot() const override { return 98; }

    void Created() override;

    DESCRIBE(InteractManager, void)
};
