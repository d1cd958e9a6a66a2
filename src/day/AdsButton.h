#pragma once

#include "base/Names.h"

// What a short video pays with.
ENUMERATION(AdsType, 获得体力 = 0, 获得生长值 = 1, 直接获得鱼 = 2)
// Where a place may offer one.
ENUMERATION(AdsAreaType, ActionPointGain = 0)

// Offers some strength for a short video. It sways, so that one sees it.
class AdsButton : public Component {
public:
    AdsType adsType = AdsType::获得体力;
    bool isAutoMoving = false;
    Vec2 OriginPos;
    // Canvas units, and radians a second
    float amplitude = 8;
    float frequency = 8;

    void ClickAdsBtn();
    void EachStep() override;

    DESCRIBE(AdsButton, void, adsType, isAutoMoving, OriginPos, amplitude, frequency, ClickAdsBtn)
};

// A place that has such a button every third day, for whoever comes there first.
class AdsArea : public Component {
public:
    Ref<SceneObject> AdsGo;
    AdsAreaType TypeNum = AdsAreaType::ActionPointGain;

    void Enabled() override;

    DESCRIBE(AdsArea, void, AdsGo, TypeNum)
};
