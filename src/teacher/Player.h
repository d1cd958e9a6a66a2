#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "teacher/BuffValue.h"
#include "teacher/PlayerProperty.h"

#include <string>
#include <string_view>
#include <vector>

// The teacher: strength for the day, money, fame, and the skills and bonuses that grow over the years.
// Whatever costs something asks here. A refusal is shown to the player, and nothing is taken.
class Player : public MonoSingleton<Player>, public ISaveAndLoad {
public:
    std::string PlayerName;
    int ActionPoint = 0;
    int Money = 0;
    // All money ever gained in this run.
    int MoneyGainStatistic = 0;
    int Fame = 0;
    std::vector<PlayerProperty> playerProperties;
    BuffValue buffValue;

    int GetPriot() const override { return 2; }
    void Init() override;

    // The teacher of a new game.
    void SetPlayer();
    void LoadPlayerPropertise();

    void ActionPointRecoverAll();
    void ActionPointRecover(int value) { ActionPoint += value; }
    void ActionPointRecoverAndDisplay(int value);
    // Takes what is there, and never refuses.
    void ConsumAction(int action);
    bool TryConsumAction(int action);
    bool TryConsumMoney(int money);
    // Both or nothing.
    bool TryConsumActionAndMoney(int action, int money);
    // What such a price would fail for, in words; nothing when it can be paid.
    std::string WhatIsMissing(int action, int money) const;

    void GainMoneyAndSound(int n);
    void GainMoneyAndDisplay(int n);
    void GainFame(int value);
    void GainFameAndDisplay(int value);
    void GainPlayerPropertyExperience(PlayerPropertyType type, int value, bool ifDisplay);

    // The skill, or nothing.
    PlayerProperty* GetPlayerProperty(PlayerPropertyType type);
    // Whether a skill, a repair or a treasure has opened this: "施肥", "高级鱼饵".
    bool HasUnlocked(std::string_view feature) const;
    bool HasBicycle() const { return buffValue.地图移动消耗 > 0; }
    // "（小有名气）"
    std::string GetFameDiscript() const;

    // The setting that names the teacher, and the name as long as there is none.
    static constexpr const char* NameSetting = "PlayerName";
    static constexpr const char* FirstName = "林老师";
    // A name stands in the middle of lines: it must not look like the marks that make up a text.
    static bool CanBeName(std::string_view name);

    DESCRIBE(Player, void)

private:
    void GainMoney(int n, bool display);
};
