#pragma once

#include "base/Names.h"

class DisplayBar;
class PellImage;
class PellText;

// A difficulty that the class works against, as a figure beside the cards. No lesson has one yet.
class EnemyZone : public Component {
public:
    Ref<PellImage> EnemyImage;
    // Its upper edge shows where a blow comes from.
    Ref<SceneObject> UnderAttackEffect;
    // Who it is, how much of it is left, and what it does: written by whoever sets it up.
    Ref<PellText> EnmeyName;
    Ref<DisplayBar> HealthBar;
    Ref<PellText> CurrentTurn;
    Ref<PellText> EntryText;
    // The plays and discards there are to get over it
    Ref<PellText> attTimeRestText;
    Ref<PellText> dropCardTimeRestText;
    int AttackTimeRest = 0;
    int DropCardTimeRest = 0;
    // What a blow has done rises here.
    Ref<SceneObject> damagePos;
    TemplatePointer damagePrefabs;

    void UpdataDisplay();
    void AddDamageText(int damage);
    void ShowAttackEffect(Vec2 direction);

    // For whoever builds on it
    void SetEnemy(int attackTime, int dropCardTime);
    void UnderAttack(float damage, Vec2 direction);
    void EnmeyDie();

    DESCRIBE(EnemyZone, void, EnemyImage, UnderAttackEffect, EnmeyName, HealthBar, CurrentTurn, EntryText,
             attTimeRestText, dropCardTimeRestText, damagePos, damagePrefabs)
};
