#pragma once

#include "cards/TeachingAid.h"

#include <memory>
#include <vector>

// A teaching policy: for some days the teacher does things in a certain way.
struct Artifact : TeachingAid {
    std::string ArtifactName;
    std::string ArtifactDiscript;
    int ExistDay = 0;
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
