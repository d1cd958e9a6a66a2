#pragma once

#include "base/Names.h"

#include <deque>
#include <string>
#include <vector>

namespace engine {
class CanvasGroup;
class Image;
} // namespace engine
class PellText;

// A small strip with the teacher's head in the corner: what comes to mind while the day goes on, and what was
// gained. It catches no tap, and nobody waits for it.
class AsideStrip : public Component {
public:
    Ref<SceneObject> Body;
    Ref<engine::CanvasGroup> group;
    Ref<PellText> Words;
    Ref<PellText> Gains;
    std::vector<Ref<engine::Image>> Goods;

    // Pages run on as long as there is room, and the last one has what was gained. It takes the place of the
    // one before, as soon as that was read or the player has moved on.
    void Tell(const std::string& words, const std::string& gains = "", std::vector<SpritePointer> goods = {});
    void Forget();

    void EachStep() override;

    DESCRIBE(AsideStrip, void, Body, group, Words, Gains, Goods)

private:
    struct Aside {
        std::string words;
        std::string gains;
        // Pictures of the goods among the gains
        std::vector<SpritePointer> goods;
    };

    void ShowNext();

    std::deque<Aside> coming;
    // Seconds
    float age = 0;
    float readingTime = 0;
    float leavesAt = 0;
    bool hasMovedOn = false;
};
