#pragma once

#include "base/Names.h"

#include <string>

namespace engine {
class Image;
class Text;
} // namespace engine
class UIAnimation;

// What hung on the hook: a fish with its weight, or what others have thrown into the lake.
class ShowFishPanel : public Component {
public:
    // All but the veil
    Ref<UIAnimation> animator;
    Ref<engine::Text> Title;
    Ref<engine::Image> FishImg;
    Ref<engine::Text> FishNameText;
    Ref<engine::Text> FishWeightText;
    Ref<engine::Text> fishNutrition;
    SpritePointer Rubish;
    Ref<SceneObject> Light;
    Ref<SceneObject> ContinueBtn;
    // Offers the fish that got away for a short video.
    Ref<SceneObject> ShowAdsBtn;

    // Until the player goes on. The teacher's last words follow by themselves.
    Routine ShowResult(bool isFish);
    void Continue();
    void ShowGainFishAds();

    DESCRIBE(ShowFishPanel, void, animator, Title, FishImg, FishNameText, FishWeightText, fishNutrition,
             Rubish, Light, ContinueBtn, ShowAdsBtn, Continue, ShowGainFishAds)

private:
    Routine Appear();
    Routine ShowFish();
    Routine ShowRubbish();
    // The one that got away swims back.
    Routine GainFishByAds();

    bool isContinue = false;
    bool isAdGain = false;
    std::string lastWords;
};
