#pragma once

#include "engine/World.h"

// Whether the endings are open: three classes have left the school. That is settled when a game begins or
// goes on, and when a class has left, so the class that opens them still counts whole.
class EnddingSystem : public engine::Service {
public:
    explicit EnddingSystem(engine::World&) {}

    static EnddingSystem* Instance() { return &engine::World::Current().Get<EnddingSystem>(); }

    bool IsEnddingAchive = false;

    bool IsCheckingEnddingAchive();
};
