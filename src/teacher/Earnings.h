#pragma once

#include "engine/World.h"

// All that was gained until the endings opened. The final score counts it.
class Earnings : public engine::Service {
public:
    explicit Earnings(engine::World&) {}

    static Earnings* Instance() { return &engine::World::Current().Get<Earnings>(); }

    int FourYearFame = 0;
    int FourYearMoney = 0;
    bool AreCounted = true;

    void CountFame(int gain) {
        if (AreCounted) FourYearFame += gain;
    }
    void CountMoney(int gain) {
        if (AreCounted) FourYearMoney += gain;
    }
};
