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

    class Builder;
};

class Artifact::Builder {
public:
    Builder& SetCommonInfo(std::string name, std::string description, int days);
    std::shared_ptr<Artifact> Build() const { return artifact; }
    // For whoever builds on it: a policy that does something else than those there are
    Builder& SetEvent(CommanderEffectSaverType saverType, engine::Action gain, engine::Action lose);

private:
    std::shared_ptr<Artifact> artifact = std::make_shared<Artifact>();
};

using Artifacts = std::vector<std::shared_ptr<Artifact>>;

// Makes the policies that there are, once a run.
class ArtifactGenerator {
public:
    ArtifactGenerator();

    ::Artifacts Artifacts;
};
