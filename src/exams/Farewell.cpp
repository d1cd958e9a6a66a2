#include "exams/Farewell.h"

#include "base/XmlElement.h"
#include "engine/Random.h"

#include <algorithm>

namespace {

struct Words {
    School from;
    School to;
    std::string text;
};

std::vector<Words> LoadWords() {
    std::vector<Words> all;
    const std::optional<XmlElement> table = XmlElement::LoadXml("GraduateWordsSetting");
    if (!table) return all;
    table->ForEach("Destination", [&](const XmlElement& row) {
        const auto from = row.Get<School>("From"), to = row.Get<School>("To");
        for (const XmlElement& words : row.Children("Words")) all.push_back({from, to, words.Text()});
    });
    return all;
}

} // namespace

std::vector<std::string> FarewellWords(const std::vector<School>& schools) {
    std::vector<Words> all = LoadWords();
    engine::Generator chance = engine::World::Current().Get<engine::Decoration>().Branch();
    std::vector<std::string> chosen;
    for (const School school : schools) {
        const auto fitting = std::ranges::partition(
            all, [&](const Words& words) { return school < words.from || school > words.to; });
        if (fitting.empty()) {
            chosen.emplace_back();
            continue;
        }
        const auto words = fitting.begin() + chance.Below(static_cast<int>(fitting.size()));
        chosen.push_back(words->text);
        all.erase(words);
    }
    return chosen;
}
