/*
 * Turns reward texts into names with amounts, tells them to the player and hands them out. Read
 * parses one text and swaps older names for current ones, so that later lookups in TeachersOwn
 * find them. ReadAll also checks each name against that map and the goods list, which therefore
 * has to be filled beforehand. A name in TeachersOwn goes to the function stored with it; any
 * other counts as a good and goes to the inventory.
 */
#include "goods/Gift.h"

#include "base/Expand.h"
#include "base/XmlElement.h"
#include "engine/NumberText.h"
#include "goods/InventoryManager.h"
#include "teacher/Player.h"

#include <algorithm>
#include <map>

namespace {

// The skill is a template argument so that each instance fits the plain function pointer the map
// holds.
template<PlayerPropertyType skill>
void Train(int experience, bool isTold) {
    Player::Instance()->GainPlayerPropertyExperience(skill, experience, isTold);
}

// What is no good but belongs to the teacher, and how it is gained
const std::map<std::string, void (*)(int amount, bool isTold), std::less<>> TeachersOwn{
    {"资金",
     [](int amount, bool isTold) {
         isTold ? Player::Instance()->GainMoneyAndDisplay(amount)
                : Player::Instance()->GainMoneyAndSound(amount);
     }},
    {"名声",
     [](int amount, bool isTold) {
         isTold ? Player::Instance()->GainFameAndDisplay(amount) : Player::Instance()->GainFame(amount);
     }},
    {"体力",
     [](int amount, bool isTold) {
         isTold ? Player::Instance()->ActionPointRecoverAndDisplay(amount)
                : Player::Instance()->ActionPointRecover(amount);
     }},
    {"教学经验", Train<PlayerPropertyType::教>},
    {"种植经验", Train<PlayerPropertyType::农>},
    {"钓鱼经验", Train<PlayerPropertyType::渔>},
    {"厨艺", Train<PlayerPropertyType::厨>},
    {"登山经验", Train<PlayerPropertyType::登>},
};
// The same in older tables
const std::map<std::string, std::string, std::less<>> OtherNames{
    {"名气", "名声"}, {"行动力", "体力"}, {"种田经验", "种植经验"}, {"爬山经验", "登山经验"}};

// Needed because IsGood only means "not the teacher's own": a misspelt name would pass as a good.
bool IsThere(const std::string& name) {
    const auto& goods = InventoryManager::Instance()->GoodList;
    return TeachersOwn.contains(name) ||
           std::ranges::any_of(goods, [&](const auto& good) { return good->GoodName == name; });
}

} // namespace

std::optional<Gift> Gift::Read(std::string_view text) {
    constexpr std::string_view kind = "物品：";
    if (text.starts_with(kind)) text.remove_prefix(kind.size());
    // The number starts after the last character that is no digit. If all are digits, npos + 1
    // wraps to 0, which leaves the name empty, and the text is refused below.
    const std::size_t number = text.find_last_not_of("0123456789") + 1;
    const auto amount = engine::ReadNumber<int>(text.substr(number));
    if (!amount) return std::nullopt;
    std::string_view name = text.substr(0, number);
    // The sign comes off before the mark, as it stands nearer the number: "名声：+5" leaves "名声：+",
    // then "名声：", then "名声".
    const bool isLess = name.ends_with('-');
    if (isLess || name.ends_with('+')) name.remove_suffix(1);
    for (const std::string_view mark : {"X", "，", "：", ":"}) {
        // At most one mark is removed, and a text without any, such as "名声+5", is fine.
        if (!name.ends_with(mark)) continue;
        name.remove_suffix(mark.size());
        break;
    }
    const auto other = OtherNames.find(name);
    Gift gift{other == OtherNames.end() ? std::string(name) : other->second, isLess ? -*amount : *amount};
    // A name ending in a dot comes from a decimal: "体力1.5" would otherwise be 5 of "体力1.". A good
    // needs at least one, while the teacher's own may also shrink, as in "名声-5".
    if (gift.name.empty() || gift.name.ends_with('.') || (gift.IsGood() && gift.amount <= 0))
        return std::nullopt;
    return gift;
}

std::vector<Gift> Gift::ReadAll(std::string_view texts) {
    std::vector<Gift> gifts;
    for (const std::string& text : Expand::Split(texts, "，")) {
        const std::optional<Gift> gift = Read(text);
        // One bad entry throws the whole list away, so no reward is handed over in part.
        if (!gift || !IsThere(gift->name)) throw XmlError("promises what nobody can give:  \"" + text);
        gifts.push_back(*gift);
    }
    return gifts;
}

std::string Gift::Tell(const std::vector<Gift>& gifts) {
    std::string told;
    for (const Gift& gift : gifts) {
        // A negative amount gets no mark, since its number already brings the minus: "名声-5". The
        // result can be read by ReadAll again.
        const char* mark = gift.IsGood() ? "X" : gift.amount < 0 ? "" : "+";
        told += (told.empty() ? "" : "，") + gift.name + mark + std::to_string(gift.amount);
    }
    return told;
}

bool Gift::IsGood() const {
    return !TeachersOwn.contains(name);
}

void Gift::Give(bool isTold) const {
    // The lookup cannot fail, as IsGood has just found the name in this map.
    if (!IsGood()) return TeachersOwn.at(name)(amount, isTold);
    const Ref<InventoryManager> goods = InventoryManager::Instance();
    isTold ? goods->GainGoodAndDisplay(name, amount) : goods->GainGood(name, amount);
}
