#pragma once

#include "base/Names.h"

#include <string>

class PellText;
class UIAnimation;
enum class UpdateType;

// Tells on the title that there is a newer version, and where.
class UpdatePanel : public Component {
public:
    Ref<PellText> Content;
    Ref<SceneObject> NextTime;
    Ref<SceneObject> ToUpdate;
    Ref<UIAnimation> Animator;

    // Nobody is held up by a version that is not to be had.
    void SetUpdatePanel(UpdateType type, const std::string& message, const std::string& address);
    void Update();
    void CloseThis();

    DESCRIBE(UpdatePanel, void, Content, NextTime, ToUpdate, Animator, Update, CloseThis)

private:
    std::string address;
};
