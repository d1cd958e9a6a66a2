#pragma once

#include "base/Names.h"
#include "teacher/Achivement.h"

#include <vector>

namespace engine {
class Image;
class Text;
} // namespace engine
class UIAnimation;

// One achievement in the book. What is not reached yet keeps its reward to itself, and a hidden one
// everything.
class SingleAchivement : public Component {
public:
    Ref<engine::Text> AchivementName;
    Ref<engine::Text> AchivementDiscript;
    Ref<engine::Text> AchivementReward;
    // "12/30", where there is something to count
    Ref<engine::Text> Progress;
    Ref<engine::Image> AchivementImg;
    SpritePointer NoAchiveImg;
    Color RewardColor;
    Color UnknownColor;
    // The shadow of a medal that is still to be won
    Color ShadowColor;

    void SetSingleAchivement(const Achivement& achivement);

    DESCRIBE(SingleAchivement, void, AchivementName, AchivementDiscript, AchivementReward, Progress,
             AchivementImg, NoAchiveImg, RewardColor, UnknownColor, ShadowColor)
};

// The achievements of one area.
class AchivementSlot : public Component {
public:
    AchivementType achivementType{};
    std::vector<Ref<SingleAchivement>> Rows;

    void SetThisAchivement();

    DESCRIBE(AchivementSlot, void, achivementType, Rows)
};

// The book of all achievements.
class AchivementPanel : public Component {
public:
    Ref<UIAnimation> uianimator;

    void SetAchivementPanel();
    void SetAllAchivementSlot();
    void CancleThis();

    DESCRIBE(AchivementPanel, void, uianimator, CancleThis)
};
