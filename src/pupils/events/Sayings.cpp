/*
 * Chooses a sentence for an occasion and remembers in the saved data that it was told. The shorter
 * ways in gather their sentences and end in the Say with two lists, which alone chooses and
 * records. Sentences of an occasion come from the settings table, those of a caller are mixed in
 * with them.
 */
#include "pupils/events/Sayings.h"

#include "base/XmlElement.h"
#include "engine/Random.h"
#include "pupils/StudentAndCourseManager.h"

#include <cstdint>

namespace {

// Saved games remember sentences by number, because they are long and many.
std::string NumberOf(const std::string& sentence) {
    std::uint32_t number = 2166136261u;
    // The number depends on every byte and on their order. If a sentence or this calculation
    // changes, the number saved for it no longer matches. The unsigned product wraps around, which
    // is well defined.
    for (const char each : sentence) number = (number ^ static_cast<unsigned char>(each)) * 16777619u;
    return std::to_string(number);
}

} // namespace

std::vector<std::string> Sayings::For(const std::string& occasion) {
    std::vector<std::string> all;
    const std::optional<XmlElement> table = XmlElement::LoadXml("SayingsSetting");
    if (!table) return all;
    for (const XmlElement& row : table->Children("Occasion")) {
        // Rows with the same name add up, in the order of the table.
        if (row.Get("Name") != occasion) continue;
        for (const XmlElement& each : row.Children("Saying")) all.push_back(each.Text());
    }
    return all;
}

std::string Sayings::Say(std::vector<std::string> some, const std::string& occasion) {
    const std::vector<std::string> own = For(occasion);
    if (own.empty()) return Say(some);
    // The occasion's first sentence stands alone as the opening, so it is left out here; the
    // others join those of the caller and wait behind it.
    some.insert(some.end(), own.begin() + 1, own.end());
    return Say(std::vector{own.front()}, some);
}

std::string Sayings::SayFor(const std::string& occasion) {
    return Say(std::vector<std::string>(), occasion);
}

std::string Sayings::SayOneOf(const std::string& sentences) {
    return Say(Expand::Split(sentences, "；"));
}

std::string Sayings::Say(const std::vector<std::string>& first, const std::vector<std::string>& others) {
    ToldEvents& told = StudentAndCourseManager::Instance()->studentAndCourseData.toldEvents;
    // As long as this finds something in the first list, the second is not looked at.
    std::vector<std::string> all = told.New(first, NumberOf);
    if (all.empty()) {
        all = first;
        all.insert(all.end(), others.begin(), others.end());
        all = told.Fresh(all, NumberOf);
    }
    // Without any sentence there is nothing to draw from, and nothing is recorded.
    if (all.empty()) return "";
    // Only heard, never a rule of the game
    const int count = static_cast<int>(all.size());
    const std::string chosen = all[engine::World::Current().Get<engine::Decoration>().Range(0, count)];
    told.Tell(NumberOf(chosen));
    return chosen;
}
