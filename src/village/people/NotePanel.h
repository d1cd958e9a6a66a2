#pragma once

#include "base/Names.h"

namespace engine {
class Text;
}
class UIAnimation;

// Today's notes on the notice board, one at a time.
class NotePanel : public Component {
public:
    Ref<engine::Text> Content;
    Ref<engine::Text> Sender;
    // Where the sender waits today, and what there is for it
    Ref<engine::Text> PlaceAndPay;
    // From 0.
    int CurrentNodeCount = 0;
    Ref<SceneObject> NextOneBtn;
    Ref<SceneObject> LastOnBtn;
    Ref<SceneObject> CloseBtn;
    Ref<UIAnimation> Animator;
    Ref<engine::Text> DelegateCountText;

    void ShowTodayNode();
    void UpdateDisplay();
    void NextNote();
    void LastNote();
    void CloseThis() { Object().Destroy(); }

    DESCRIBE(NotePanel, void, Content, Sender, PlaceAndPay, NextOneBtn, LastOnBtn, CloseBtn, Animator,
             DelegateCountText, NextNote, LastNote, CloseThis)
};
