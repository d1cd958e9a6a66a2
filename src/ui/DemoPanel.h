#pragma once

#include "ui/PellPanel.h"

class PellButton;
class PellImage;
class PellText;

struct DemoContext : BaseContext {
    std::string EnterText;
    std::string ExitText;
};

// Shows in a few lines how panels, typed texts, buttons and animations go together: it greets, waits for its
// button, says goodbye and is gone.
class DemoPanel : public PellPanel {
public:
    Ref<PellImage> view;
    Ref<PellText> text;
    std::shared_ptr<DemoContext> context;
    Ref<PellButton> button;

    void OnEnter(ContextPtr context) override;
    // Nobody calls this by itself: whoever opens the panel says when the greeting begins.
    void OnStart() override;
    void OnExit() override;

    DESCRIBE(DemoPanel, PellPanel, view, text, OnStart)
};

// Two trials of a text: it types what it is about to do, and goes; when it is gone it comes back.
class PellDemo : public Component {
public:
    Ref<PellText> text;

    void Test1();
    void Test5();

    DESCRIBE(PellDemo, void, text, Test1, Test5)
};
