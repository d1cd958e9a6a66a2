#pragma once

#include "base/Names.h"

#include <memory>
#include <string>

class UIAnimation;

// What the opener of a panel hands over to it. Each panel has its own record.
struct BaseContext {
    virtual ~BaseContext() = default;
};

using ContextPtr = std::shared_ptr<BaseContext>;

// A screen that is opened by name, and closes itself or is closed by name.
class PellPanel : public Component {
public:
    // A touch closes the panel only from half a second after it appeared.
    bool isReadyToExist = false;
    Ref<UIAnimation> uiAnimator;
    // The name it is opened and found by.
    std::string panelName;
    // Whether a touch on the panel's own ground closes it.
    bool IsClickExit = false;
    Action OnEnterEvent;
    Action OnStartEvent;
    Action OnExitEvent;

    void Enabled() override;
    virtual void ClickExit(SceneObject* touched);
    virtual void OnEnter(ContextPtr context);
    virtual void OnStart();
    virtual void OnExit();
    void Disabled() override;

    // Gone at once, without animation.
    void DestroySelf();

    DESCRIBE(PellPanel, void, panelName, IsClickExit, OnEnterEvent, OnStartEvent, OnExitEvent, DestroySelf)
};
