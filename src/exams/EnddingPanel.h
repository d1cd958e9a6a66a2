#pragma once

#include "base/Names.h"

namespace engine {
class Text;
}
class PellButton;
class UIAnimation;

// On the card of an ending: how far this school has come towards it.
class EndingProgress : public Component {
public:
    Ref<engine::Text> Name;
    Ref<engine::Text> State;

    void Created() override;

    DESCRIBE(EndingProgress, void, Name, State)
};

// The menu of the endings: how far the teacher is from them, and a look at the score of the run so far.
class EnddingPanel : public Component {
public:
    Ref<UIAnimation> Bg;
    Ref<PellButton> LeftBtn;
    Ref<engine::Text> EnddingText;

    void SetEndingPanel();
    void ShowEnding();
    void ShowEndingDemo1();
    void ShowEndingDemo2();
    void ShowEndingDemo3();
    void ShowEndingDemo4();
    void CloseThis();

    DESCRIBE(EnddingPanel, void, Bg, LeftBtn, EnddingText, ShowEnding, ShowEndingDemo1, ShowEndingDemo2,
             ShowEndingDemo3, ShowEndingDemo4, CloseThis)
};
