#pragma once

#include "engine/Callback.h"
#include "engine/World.h"

namespace engine {

// Hears of every click that a button takes, or whatever else is pressed like one, before it does what it is
// there for.
class Clicks : public Service {
public:
    explicit Clicks(World&) {}

    Callback<> onClick;
};

} // namespace engine
