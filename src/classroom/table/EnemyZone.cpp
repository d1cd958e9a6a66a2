/*
 * Shows an opponent's remaining plays and discards, and the blows it takes. The two counts are
 * only stored and written out here: a blow shows its effect and its number, but changes neither
 * the counts nor the health bar.
 */
#include "classroom/table/EnemyZone.h"

#include "ui/DisplayBar.h"
#include "ui/FloatingNumber.h"
#include "ui/PellButton.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

#include <cmath>
#include <numbers>

COMPONENT(EnemyZone)

void EnemyZone::SetEnemy(int attackTime, int dropCardTime) {
    AttackTimeRest = attackTime;
    DropCardTimeRest = dropCardTime;
    UpdataDisplay();
}

void EnemyZone::UpdataDisplay() {
    attTimeRestText->SetText("出牌X" + std::to_string(AttackTimeRest));
    dropCardTimeRestText->SetText("弃牌X" + std::to_string(DropCardTimeRest));
}

void EnemyZone::UnderAttack(float damage, Vec2 direction) {
    ShowAttackEffect(direction);
    // The fraction is cut off, not rounded: 12.9 is shown as -12.
    AddDamageText(static_cast<int>(damage));
}

void EnemyZone::AddDamageText(int damage) {
    FloatingNumber::Show(damagePrefabs, "-" + std::to_string(damage), *damagePos);
}

void EnemyZone::ShowAttackEffect(Vec2 direction) {
    constexpr float shortest = 0.00001f;
    const bool hasDirection = direction.Length() >= shortest;
    // Upwards is 0 degrees and the angle grows to the left: (0, 1) gives 0, (-1, 0) gives 90, (1,
    // 0) gives -90. A blow of almost no length counts as one from above.
    const float angle =
        hasDirection ? std::atan2(-direction.x, direction.y) * 180 / std::numbers::pi_v<float> : 0;
    UnderAttackEffect->SetLocalAngle(angle);
    // It begins anew whenever it is switched on.
    UnderAttackEffect->SetActive(false);
    UnderAttackEffect->SetActive(true);
}

void EnemyZone::EnmeyDie() {
    EnemyImage->Start(EnemyImage->uiAnimator->FadeOutAndSetFalse(0.3f));
}
