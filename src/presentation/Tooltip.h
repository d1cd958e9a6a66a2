#pragma once

#include "framework/Names.h"

#include <vector>

class PellText;

// A note beside something on screen, below it while there is room, otherwise above it. It is as high as its
// texts need; empty ones take no room.
class Tooltip : public Component {
public:
    std::vector<Ref<PellText>> texts;
    float distance = 14;

    void OpenBeside(const SceneObject& subject);
    // The subject has moved.
    void Follow(const SceneObject& subject);

    DESCRIBE(Tooltip, void, texts, distance)
};
