#pragma once

#include "base/Names.h"

#include <string>

namespace engine {
class Image;
class Text;
} // namespace engine

// What hung on the hook: a fish with its weight, or what others have thrown into the lake.
class ShowFishPanel : public Component {
public:
    Ref<engine::Text> Title;
    Ref<engine::Image> FishImg;
    Ref<engine::Text> FishNameText;
    Ref<engine::Text> FishWeightText;
    Ref<engine::Text> fishNutrition;
    SpritePointer Rubish;
    Ref<SceneObject> Light;
    Ref<SceneObject> ContinueBtn;

    // Until the player goes on. The teacher's last words follow by themselves.
    Routine ShowResult(bool isFish);
    void Continue();

    DESCRIBE(ShowFishPanel, void, Title, FishImg, FishNameText, FishWeightText, fishNutrition, Rubish, Light,
             ContinueBtn, Continue)

private:
    Routine ShowFish();
    Routine ShowRubbish();

    bool isContinue = false;
    std::string lastWords;
};
