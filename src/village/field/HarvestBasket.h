#pragma once

#include "base/Names.h"

#include <vector>

namespace engine {
class Image;
class Text;
} // namespace engine

// Stands at the edge of the field, and shows what was harvested on this visit.
class HarvestBasket : public Component {
public:
    // What looks over the rim, the last ones
    std::vector<Ref<engine::Image>> Vegetables;
    Ref<engine::Text> Amount;

    // Hops from its plot into the basket.
    void Gather(const SpritePointer& vegetable, Vec2 from, int amount);

    DESCRIBE(HarvestBasket, void, Vegetables, Amount)

private:
    Routine Roll(Ref<SceneObject> rolling, SpritePointer vegetable, int amount);

    int gathered = 0;
    std::size_t next = 0;
};
