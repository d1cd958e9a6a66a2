/*
 * Turns experience into levels and grants the bonus that goes with each. GainExperiencce adds up
 * and calls UpGrade when the current level's need is met. UpGrade takes the cost, grants the
 * effect and only then raises the level, because cost and effect are both read from the row of the
 * level being left.
 */
#include "teacher/PlayerProperty.h"

#include "calendar/Today.h"
#include "teacher/BonusKeys.h"
#include "teacher/Player.h"
#include "ui/UIManager.h"

#include <algorithm>
#include <array>

const BonusKeys& PlayerProperty::Effects() {
    // The last four keys raise game rules, the others bonuses of the teacher.
    static const BonusKeys effects{
        {"上课体力消耗", &BuffValue::上课体力消耗减少},
        {"开启功能", &BuffValue::开启功能记录},
        {"教学进度获取", &BuffValue::教学进度获取},
        {"教学知识获取", &BuffValue::教学知识获取},
        {"最大体力", &BuffValue::最大体力},
        {"浇水消耗", &BuffValue::浇水消耗},
        {"种子获取量", &BuffValue::种子获取量},
        {"营养价值", &BuffValue::营养价值},
        {"作物自然生长量", &BuffValue::作物自然生长量},
        {"钓鱼值", &BuffValue::钓鱼值},
        {"登山脚力", &BuffValue::脚力提高},
        {"登山体力", &BuffValue::登山体力提高},
        {"弃牌次数", &GameConst::DropCardTimeAddition},
        {"刷新备课案消耗", &GameConst::RefleshStroeCostAddition},
        {"教学工具容量", &GameConst::MaxCommanderCapacityAddition},
        {"每日灵感", &GameConst::OriginBaseInspoDailyGainAddition},
    };
    return effects;
}

void PlayerProperty::GainExperiencce(int value) {
    CurrentExperience += value;
    // One call raises one level at most. With a need of 100, a gain of 30 on top of 90 raises the
    // level and keeps 20 for the next.
    if (CurrentExperience >= GetCurrentLevelInfo().NextLevelExperience) UpGrade();
}

void PlayerProperty::UpGrade() {
    // At the top, experience goes on growing, but nothing is taken or granted.
    if (IsFullyGrown()) return;
    // Fetched before the level changes, since the lookup would then find the next row.
    const std::string gain = GetCurrentLevelInfo().EffectDescriptStr;
    CurrentExperience -= GetCurrentLevelInfo().NextLevelExperience;
    DoUpGradeEffect();
    ++CurrentLevel;
    UIManager::Instance()->ShowNews(Name() + "等级已升级，目前为等级" + std::to_string(CurrentLevel) +
                                    (gain.empty() ? "" : "。\n" + gain));
}

std::string PlayerProperty::Name() const {
    // In the order of PlayerPropertyType; at() throws for a value beyond the list.
    constexpr std::array names{"教学", "种植", "钓鱼", "厨艺", "登山"};
    return names.at(static_cast<std::size_t>(propertyType));
}

void PlayerProperty::DoUpGradeEffect() const {
    Effects().Grant(GetCurrentLevelInfo().EffectStr, Player::Instance()->buffValue,
                    Today::Instance()->gameConst);
}

const PlayerPropertyLevelInfo& PlayerProperty::GetCurrentLevelInfo() const {
    const auto row =
        std::ranges::find(playerPropertyLevelInfoList, CurrentLevel, &PlayerPropertyLevelInfo::Level);
    // A level without a row of its own uses the first one.
    return row != playerPropertyLevelInfoList.end() ? *row : playerPropertyLevelInfoList.at(0);
}

bool PlayerProperty::IsFullyGrown() const {
    // The limits stand here for each skill and are not taken from the rows of the table.
    switch (propertyType) {
    case PlayerPropertyType::教:
        return CurrentLevel >= 7;
    case PlayerPropertyType::厨:
        return CurrentLevel >= 5;
    default:
        return CurrentLevel >= 6;
    }
}
