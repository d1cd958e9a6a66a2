#pragma once

#include "base/Names.h"

#include <string>

class TextManager;
class UIAnimation;

// Explains something new to the player, page by page. Each page waits for a tap.
class InductionBox : public Component {
public:
    Ref<TextManager> ShowText;
    Ref<UIAnimation> UIanimator;
    // The mark that invites a tap.
    Ref<UIAnimation> ClickContinue;
    // A tap now turns the page, and one has come.
    bool isReadyToClick = false;
    bool IsClick = false;

    // One text at a time. The action follows the last page.
    void ShowInduction(const std::string& text, PellFramworkEvent<> action);
    bool IsShown() const;

    void EachStep() override;

    DESCRIBE(InductionBox, void, ShowText, UIanimator, ClickContinue)

protected:
    Routine DoShowInduction(std::string text, PellFramworkEvent<> action);
    Routine WaitForTap();
    virtual void Over() {}
};

// The same as a screen of its own, which is gone afterwards.
class InductionPanel final : public InductionBox {
public:
    void DestroyThis() { Object().Destroy(); }

    DESCRIBE(InductionPanel, InductionBox, DestroyThis)

protected:
    void Over() override { DestroyThis(); }
};
