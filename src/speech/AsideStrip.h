#pragma once

#include "base/Names.h"

#include <deque>
#include <optional>
#include <string>
#include <vector>

namespace engine {
class CanvasGroup;
class Image;
} // namespace engine
class AsidePlace;
class PellText;

// A small strip with the teacher's head: what comes to mind while the day goes on, and what was gained. It
// catches no tap, nobody waits for it, and it appears only where the screen on top has an AsidePlace for it.
class AsideStrip : public Component {
public:
    Ref<SceneObject> Body;
    Ref<engine::CanvasGroup> group;
    Ref<SceneObject> Paper;
    // Holds the words and the gains.
    Ref<SceneObject> Told;
    Ref<PellText> Words;
    Ref<PellText> Gains;
    std::vector<Ref<engine::Image>> Goods;

    // Pages run on as long as there is room, and the last one has what was gained. It takes the place of the
    // one before, as soon as that was read or the player has moved on.
    void Tell(const std::string& words, const std::string& gains = "", std::vector<SpritePointer> goods = {});
    void Forget();
    // A thought about what is to be seen now has not been read yet.
    bool IsTelling() const;

    void EachStep() override;

    DESCRIBE(AsideStrip, void, Body, group, Paper, Told, Words, Gains, Goods)

private:
    struct Aside {
        std::string words;
        std::string gains;
        // Pictures of the goods among the gains
        std::vector<SpritePointer> goods;
        // What it is about, once the game has come to rest there
        std::optional<Ref<SceneObject>> subject = {};
        // Seconds in sight and behind a window
        float age = 0;
        float hidden = 0;
    };

    void LookAround();
    void ShowNext();
    void FitInto(Vec2 room);

    std::deque<Aside> coming;
    Aside shown;
    // Where it has appeared, and where it could be seen now
    Ref<AsidePlace> place;
    Ref<AsidePlace> free;
    // Seconds
    float readingTime = 0;
    float leavesAt = 0;
    bool hasMovedOn = false;
};
