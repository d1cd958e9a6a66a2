#pragma once

#include "calendar/GameConst.h"
#include "teacher/BuffValue.h"

#include <initializer_list>
#include <map>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

// What the bonuses of a table raise, by the keys the table uses: "最大体力：5". Skills, achievements and
// treasures have keys of their own.
class BonusKeys {
public:
    using Target = std::variant<float BuffValue::*, int BuffValue::*, std::vector<std::string> BuffValue::*,
                                int GameConst::*>;
    using Entries = std::map<std::string_view, Target>;

    BonusKeys(std::initializer_list<Entries::value_type> entries) : entries(entries) {}

    // False, and nothing changes, when the key is none of these or the value is no such number.
    bool Grant(const std::string& bonus, BuffValue& buffs, GameConst& rules) const;
    bool CanGrant(const std::string& bonus) const;

private:
    Entries entries;
};
