/*
 * Turns one effect text of a recipe into a change to the game. Read checks the text and fills a
 * DishEffect or returns nothing; Apply then hands the amounts to the manager that owns the value
 * concerned. Apply does no checking of its own, so a DishEffect should come from Read.
 */
#include "village/kitchen/DishEffect.h"

#include "base/Expand.h"
#include "cards/CardGameManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "teacher/Player.h"
#include "ui/ScreenEffects.h"
#include "village/mountain/ClimbMountainManager.h"

// The kind decides how many parts are allowed: three for 专注, which has a duration, and two for the
// rest.
std::optional<DishEffect> DishEffect::Read(const std::string& text) {
    const std::vector<std::string> parts = Expand::SplitStrInfo(text);
    const auto kind = engine::ValueOf<DishEffectKind>(parts.front());
    if (!kind || parts.size() != (*kind == DishEffectKind::专注 ? 3 : 2)) return std::nullopt;
    if (kind == DishEffectKind::学习能力) {
        const auto share = engine::ReadReal(parts[1]);
        // The text gives a percentage, so 2.5 is stored as a share of 0.025.
        return share ? std::optional(DishEffect{.kind = *kind, .share = static_cast<float>(*share) / 100})
                     : std::nullopt;
    }
    const auto amount = engine::ReadNumber<int>(parts[1]);
    // With two parts the last one is the amount again, so "心情：3" gives days = 3; Apply uses days
    // for 专注 alone. "专注：1：2" gives amount 1 and days 2.
    const auto days = engine::ReadNumber<int>(parts.back());
    if (!amount || !days) return std::nullopt;
    return DishEffect{*kind, *amount, *days};
}

void DishEffect::Apply() const {
    const auto pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    switch (kind) {
    case DishEffectKind::登山体力:
        // Added rather than set, so several such effects add up.
        ClimbMountainManager::Instance()->TodayExtraAction += amount;
        break;
    case DishEffectKind::专注:
        for (const auto& pupil : pupils) {
            pupil->AddBuff(NV_StudentBuff::Builder().QuickBuild(StudentProperty::PatiainEfficent,
                                                                StudentBuffValueType::Add, amount, days));
        }
        break;
    case DishEffectKind::心情:
        for (const auto& pupil : pupils) pupil->ChangeProperty(StudentProperty::Happiness, amount);
        break;
    case DishEffectKind::厨艺:
        Player::Instance()->GainPlayerPropertyExperience(PlayerPropertyType::厨, amount, false);
        break;
    case DishEffectKind::教学灵感:
        CardGameManager::Instance()->coinManager.ChangeMoney(amount);
        ScreenEffects::Instance()->ShowDamageNumberAtScreenCenter(amount,
                                                                  ScreenEffects::DamageNumberType::GetCoin);
        break;
    case DishEffectKind::行动力:
        Player::Instance()->ActionPointRecover(amount);
        break;
    case DishEffectKind::学习能力:
        for (const auto& pupil : pupils) pupil->GainStudentStudyEffectionStudy(share);
        break;
    }
}
