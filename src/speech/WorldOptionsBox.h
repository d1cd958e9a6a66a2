#pragma once

#include "speech/CernterOption.h"
#include "speech/WorldActivity.h"

#include <vector>

namespace engine {
class Image;
}

// One row of the box: what one can do, what it asks for and what it costs.
class WorldOptionDisplay : public Component {
public:
    Ref<SingleCernterOption> row;
    Ref<engine::Text> OptionNeedText;
    WorldSingleOption thisWorldOption;
    // A tap counts now.
    bool BtnIsReady = false;

    void SetWorldOptions(const WorldSingleOption& worldOption, int No);
    void ReadyForClick() { BtnIsReady = true; }
    void LockForClick() { BtnIsReady = false; }
    // Pays, and does it. What cannot be paid leaves the others to choose from.
    void OnPointerClick();

    DESCRIBE(WorldOptionDisplay, void, row, OptionNeedText, OnPointerClick)
};

// What one can do with somebody or something in the village, after the talk.
class WorldOptionsBox : public Component {
public:
    std::vector<Ref<WorldOptionDisplay>> worldOptionDisplaysList;
    Ref<UIAnimation> uiAnimator;
    // Who has spoken before it: stays in sight until the teacher has chosen.
    Ref<engine::Image> Asker;

    void SetAndShowWorldOptions(const std::vector<WorldSingleOption>& worldSingleOptions,
                                SpritePointer asker = nullptr);
    Routine ShowOption();
    Routine HideOption();
    void EachStep() override;
    // Whoever still taps where the last page was turned has not read what came beneath the finger.
    bool IsStillTurningPages() const { return isStillTurningPages; }

    DESCRIBE(WorldOptionsBox, void, worldOptionDisplaysList, uiAnimator, Asker)

private:
    std::uint64_t shownAt = 0;
    std::uint64_t lastTouch = 0;
    Vec2 lastPlace;
    bool isStillTurningPages = false;
};
