#pragma once

#include "cards/CommanderCard.h"

#include <vector>

// A teaching policy: for some days the teacher does things in a certain way.
struct Artifact {
    std::string ArtifactName;
    std::string ArtifactDiscript;
    int ExistDay = 0;
    CommanderEffectSaverType effectSaverType = CommanderEffectSaverType::NeedLoad;
    engine::Action OnGainEvent;
    engine::Action OnLoseEvent;
    int CurrentExistDay = 0;

    // A new life begins.
    void InitThis() { CurrentExistDay = ExistDay; }
};

using Artifacts = std::vector<std::shared_ptr<Artifact>>;

// Makes the policies that there are, once a run.
class ArtifactGenerator {
public:
    ArtifactGenerator();

    ::Artifacts Artifacts;
};
