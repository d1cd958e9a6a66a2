/*
 * Turns a bonus text into a change of one field. Grant splits the text, looks up the key and lets
 * the type of the field decide what happens to the value: numbers are added, names are appended.
 * CanGrant runs the same path on objects it throws away, so a table can be checked while it is
 * loaded.
 */
#include "teacher/BonusKeys.h"

#include "base/Expand.h"
#include "engine/NumberText.h"

namespace {

// False when the text is no such number.
template<class Number>
bool Raise(Number& total, const std::string& text) {
    const std::optional<Number> amount = engine::ReadNumber<Number>(text);
    if (amount) total += *amount;
    return amount.has_value();
}

} // namespace

bool BonusKeys::Grant(const std::string& bonus, BuffValue& buffs, GameConst& rules) const {
    const std::vector<std::string> parts = Expand::SplitStrInfo(bonus);
    const auto entry = entries.find(parts[0]);
    // Tested before parts[1] is read.
    if (entry == entries.end() || parts.size() < 2) return false;
    const std::string& value = parts[1];

    struct Granter {
        const std::string& value;
        BuffValue& buffs;
        GameConst& rules;

        bool operator()(float BuffValue::* buff) const {
            // Food gets better by a tenth each time, whatever number the table shows.
            return Raise(buffs.*buff, buff == &BuffValue::营养价值 ? "0.1" : value);
        }
        bool operator()(int BuffValue::* buff) const { return Raise(buffs.*buff, value); }
        bool operator()(int GameConst::* rule) const { return Raise(rules.*rule, value); }
        bool operator()(std::vector<std::string> BuffValue::* names) const {
            (buffs.*names).push_back(value);
            return true;
        }
    };
    // Granter needs an overload for each alternative of Target; a new kind of field does not
    // compile without one.
    return std::visit(Granter{value, buffs, rules}, entry->second);
}

bool BonusKeys::CanGrant(const std::string& bonus) const {
    BuffValue buffs;
    GameConst rules;
    return Grant(bonus, buffs, rules);
}
