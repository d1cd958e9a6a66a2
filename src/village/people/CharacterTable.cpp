// Reads the villagers from their table. Whatever would send one to nowhere, or promise a gift that nobody can
// give, is named with its line.

#include "base/Expand.h"
#include "base/XmlElement.h"
#include "goods/InventoryManager.h"
#include "village/GameSceanManager.h"
#include "village/people/CharacterManager.h"
#include "village/people/Errands.h"

#include <algorithm>

namespace {

using People = std::vector<std::shared_ptr<Character>>;

// The effect must split into exactly two parts, kind and name, as in "收藏品：竹钓竿", and one good must
// match both. The list of goods has to be filled before the villagers are read.
void CheckGift(const std::string& effect) {
    const std::vector<std::string> gift = Expand::SplitStrInfo(effect);
    const auto& goods = InventoryManager::Instance()->GoodList;
    const bool exists = gift.size() == 2 && std::ranges::any_of(goods, [&](const auto& good) {
                            return good->GoodName == gift[1] && engine::NameOf(good->goodType) == gift[0];
                        });
    if (!exists) throw XmlError("gives \"" + effect + "\", which is no treasure and no recipe");
}

Fetters ReadBonds(const XmlElement& row) {
    Fetters bonds;
    row.ForEach("Fetter", [&](const XmlElement& each) {
        Fetter bond{each.Get<int>("Level"), each.Get<int>("RelationShip"), each.Get<int>("FameNeed"),
                    each.Get("Dialouge"), each.Get("Effect")};
        // Fetters::Next looks for CurrentLevel + 1, so a gap would end the friendship there. With
        // two bonds read, the third row must say Level 3.
        if (bond.Level != static_cast<int>(bonds.FetterList.size()) + 1)
            throw XmlError("is not the next level");
        CheckGift(bond.Effect);
        bonds.FetterList.push_back(std::move(bond));
    });
    // Otherwise the two would wait for a step that never comes.
    if (bonds.FetterList.empty() || bonds.FetterList.back().Relationship != 100)
        throw XmlError("has no last bond at 100");
    return bonds;
}

CharacterStat ReadState(const XmlElement& row) {
    CharacterStat state{row.Get("StatName"), row.Get("PlaceName"), row.Get("StatMode")};
    if (!GameSceanManager::Instance()->GetPlace(state.PlaceName)) throw XmlError("is nowhere");
    // Only a request is looked up: "Delegate：老张要鱼饵" needs an errand called 老张要鱼饵. The chance of a
    // Random state isn't checked here.
    if (state.Key() == "Delegate" && !Errands::Named(state.Value()))
        throw XmlError("asks for \"" + state.Value() + "\", which nobody asks for");
    return state;
}

People ReadPeople() {
    People people;
    const std::optional<XmlElement> table = XmlElement::LoadXml("CharacterSetting");
    // Without the table nobody lives in the village, and nothing is thrown.
    if (!table) return people;
    table->ForEach("Character", [&](const XmlElement& row) {
        Character villager{.IsFavorite = row.Get<bool>("isFavorite"),
                           .characterName = row.Get("Name"),
                           .characterSex = row.Get<CharacterSex>("Sex")};
        // Others get no Fetters at all, which is how GainRelationship, Save and LoadCharacter tell
        // them apart.
        if (villager.IsFavorite) villager.CharacterFetters = ReadBonds(row);
        row.ForEach("Stat", [&](const XmlElement& each) {
            villager.CharacterMainPlace.CharacterStatList.push_back(ReadState(each));
        });
        if (villager.CharacterMainPlace.CharacterStatList.empty()) throw XmlError("never goes out");
        people.push_back(std::make_shared<Character>(std::move(villager)));
    });
    return people;
}

} // namespace

void CharacterManager::LoadCharacter() {
    // Replaces everybody with fresh villagers: Relationship and level at 0, and no state for the
    // day. Saved values have to be put back afterwards.
    CharacterList = ReadPeople();
}

void CharacterManager::UpdateCharacter() {
    for (const auto& villager : ReadPeople()) {
        // The name alone decides. Known villagers stay as they are, even where their row has
        // changed, and a renamed row comes in as somebody new.
        if (!CheckCharacterExist(villager->characterName)) CharacterList.push_back(villager);
    }
}
