#pragma once

#include "base/Names.h"

#include <string>
#include <vector>

namespace engine {
class CanvasGroup;
class Image;
class Text;
} // namespace engine

// A number that leaps out of the place where something was gained or lost, and is gone after a moment.
// How it looks and moves is up to the template of its style.
class FloatingNumber : public Component {
public:
    // The number itself and what lies behind it, such as its shadow.
    std::vector<Ref<engine::Text>> words;
    // The paper it stands on is so much wider than the number; 0 when it has none.
    float margin = 0;
    // Where it has drifted when it ends, and how high it leaps on the way, in canvas units.
    Vec2 way{0, 90};
    float leap = 0;
    // How often it swings to the side, and how far.
    float swings = 0;
    float swingWidth = 18;
    // How large it appears before it settles.
    float appearScale = 1.5f;
    // Seconds it lives; it fades in the last part of them.
    float duration = 1.2f;
    // The next of its kind from the same place takes its turn: they never pile up.
    bool takesTurns = false;
    // The paper it may be dyed on
    Ref<engine::Image> paper;
    // The picture beside it, and what that is for a loss
    Ref<engine::Image> mark;
    SpritePointer markOfLoss;

    // Lets one rise over the middle of the parent, or at a distance from it.
    static FloatingNumber& Show(const engine::TemplatePointer& style, const std::string& text,
                                SceneObject& parent, Vec2 offset = {}, float scale = 1);

    // Takes the colours of the label whose number changes.
    void DyeLike(const SceneObject& number);

    void Created() override;
    void FirstStep() override { Start(Float()); }
    // What it rises from was put away; it shall not hang there when that comes back.
    void Disabled() override { Object().Destroy(); }

    DESCRIBE(FloatingNumber, void, words, margin, way, leap, swings, swingWidth, appearScale, duration,
             takesTurns, paper, mark, markOfLoss)

private:
    Routine Float();

    Ref<engine::CanvasGroup> group;
    float scale = 1;
};
