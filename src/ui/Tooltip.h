#pragma once

#include "base/Names.h"

#include <vector>

class PellText;

// A note beside something on screen, where there is room for it, and where that moves. It is as high as its
// texts need; empty ones take no room.
class Tooltip : public Component {
public:
    std::vector<Ref<PellText>> texts;
    float distance = 14;
    // Also over things in the middle of the screen
    bool opensUp = false;

    void OpenBeside(SceneObject& subject);
    // A note that is a part of its subject is lifted over everything else, and put back when it is closed.
    void OpenInFront(SceneObject& subject);
    void Close();

    void EachStep() override;

    DESCRIBE(Tooltip, void, texts, distance, opensUp)

private:
    Ref<SceneObject> beside;
    // Where it belongs while it is closed, and what holds it in front
    Ref<SceneObject> home;
    Ref<SceneObject> lifted;
};
