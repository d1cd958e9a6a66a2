#pragma once

#include "base/Names.h"

class PellImage;

// A difficulty that the class works against, as a figure beside the cards. No lesson has one yet.
class EnemyZone : public Component {
public:
    Ref<PellImage> EnemyImage;
    // Its upper edge shows where a blow comes from.
    Ref<SceneObject> UnderAttackEffect;

    void ShowAttackEffect(Vec2 direction);
    void EnmeyDie();

    DESCRIBE(EnemyZone, void, EnemyImage, UnderAttackEffect)
};
