#pragma once

#include "base/Names.h"

#include <vector>

namespace engine {
class Image;
}
class UIAnimation;

// The teacher minds somebody's shop: customers come, want something, pay and go.
class ShopCounter : public Component {
public:
    std::vector<Ref<SceneObject>> Customers;
    // What a customer wants
    Ref<UIAnimation> Wish;
    Ref<engine::Image> Good;
    Ref<UIAnimation> uiAnimator;

    // A touch is enough to see the evening.
    void Mind(Action afterwards);

    DESCRIBE(ShopCounter, void, Customers, Wish, Good, uiAnimator)

private:
    Routine DoMind(Action afterwards);
    Routine Serve(Ref<SceneObject> customer);
    Routine Walk(Ref<SceneObject> customer, float from, float to);
};
