#pragma once

#include "base/Names.h"

#include <vector>

class PellText;

// A note beside something on screen, where there is room for it. It is as high as its texts need; empty ones
// take no room.
class Tooltip : public Component {
public:
    std::vector<Ref<PellText>> texts;
    float distance = 14;
    // Also over things in the middle of the screen
    bool opensUp = false;

    void OpenBeside(const SceneObject& subject);
    // The subject has moved.
    void Follow(const SceneObject& subject);

    DESCRIBE(Tooltip, void, texts, distance, opensUp)
};
