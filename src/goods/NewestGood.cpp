/*
 * Keeps the name as a service of the current world, not as a global.
 */
#include "goods/NewestGood.h"

#include "engine/World.h"

namespace {

struct Newest : engine::Service {
    explicit Newest(engine::World&) {}
    std::string name;
};

} // namespace

std::string& NewestGood() {
    return engine::World::Current().Get<Newest>().name;
}
