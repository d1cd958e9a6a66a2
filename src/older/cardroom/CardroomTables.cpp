/*
 * Fills the card and state tables from XML and reads numbers out of the cards' own texts. Both
 * loaders empty their list first, so a table that cannot be loaded leaves it empty. Effects are
 * kept as text and taken apart only when Discipline or Says is asked.
 */
#include "base/Expand.h"
#include "base/XmlElement.h"
#include "engine/Log.h"
#include "older/cardroom/Card.h"

#include <algorithm>

namespace {

std::vector<Remark> ReadRemarks(const std::vector<XmlElement>& rows) {
    std::vector<Remark> remarks;
    for (const XmlElement& row : rows)
        remarks.push_back({row.Get<Sex>("Sex"), row.Has("Stat") ? row.Get("Stat") : "", row.Text()});
    return remarks;
}

} // namespace

void CardroomTables::LoadCards() {
    AllCards.clear();
    const auto table = XmlElement::LoadXml("CardsSetting");
    if (!table) return;
    table->ForEach("Card", [this](const XmlElement& row) {
        Card card{.CardName = row.Get("CardName"),
                  .CardDescription = row.Get("CardDiscript"),
                  .CardEffectText = row.Get("CardEffectText"),
                  .CardEffect = row.Get("CardEffect"),
                  .CardCondition = row.Get("CardCondition"),
                  .CardPicture = row.Get("CardPicture"),
                  .TagetColor = row.Get<StatColor>("TargetColor"),
                  .Cost = row.Get<int>("CardCost")};
        for (const XmlElement& words : row.All("Content")) card.CardWords.push_back(words.Text());
        card.StudentWords = ReadRemarks(row.All("StudentWord"));
        // The list may move its cards as it grows, so pointers to them are good only after
        // loading, and until the next one.
        AllCards.push_back(std::move(card));
    });
}

void CardroomTables::LoadStat() {
    StatList.clear();
    const auto table = XmlElement::LoadXml("StudentStatSetting");
    if (!table) return;
    table->ForEach("StudentStat", [this](const XmlElement& group) {
        StudentStat common{.statType = group.Get<StatType>("Level")};
        common.ClassBeggin = ReadRemarks(group.All("ClassBeggin"));
        for (const XmlElement& words : group.All("Words")) {
            const std::vector<Remark> remarks = ReadRemarks(words.All("StudentWord"));
            // Any type other than LevelUp counts as going down.
            auto& list = words.Get("Type") == "LevelUp" ? common.LevelUp : common.LevelDowm;
            list.insert(list.end(), remarks.begin(), remarks.end());
        }
        group.ForEach("Stat", [&](const XmlElement& row) {
            // Each state starts as a copy of what its group shares, so the remarks must be read
            // before these rows. The reference holds only until the next row is added.
            StudentStat& stat = StatList.emplace_back(common);
            stat.StatName = row.Get<StatName>("StatName");
            stat.Descript = row.Get("Descript");
            stat.statColor = row.Get<StatColor>("StatColor");
        });
    });
}

int Card::Discipline() const {
    for (const std::string& item : Expand::Split(CardEffect, "，")) {
        const std::vector<std::string> parts = Expand::SplitStrInfo(item);
        // The first 纪律 with a value decides; an unreadable number gives 0, as does a card without
        // any.
        if (parts.size() == 2 && parts[0] == "纪律") return engine::ReadNumber<int>(parts[1]).value_or(0);
    }
    return 0;
}

int Card::Says(const std::string& word) const {
    const std::size_t found = CardEffectText.find(word);
    const std::string behind = found == std::string::npos ? "" : CardEffectText.substr(found + word.size());
    // The number must stand directly behind the word: for 抽 in "抽2张" the rest is "2张", cut to "2".
    // A missing word leaves nothing to read, which is logged and gives 0.
    const auto number = engine::ReadNumber<int>(behind.substr(0, behind.find_first_not_of("+-0123456789")));
    if (!number) engine::log::Error("the card " + CardName + " does not tell how much \"" + word + "\" is");
    return number.value_or(0);
}

const Card* CardroomTables::Find(const std::string& name) const {
    const auto card = std::ranges::find(AllCards, name, &Card::CardName);
    // Points into AllCards, so it is lost when the cards are loaded again.
    return card == AllCards.end() ? nullptr : &*card;
}
