/*
 * Reads the table of village sayings once, when the service is made, and answers from it by name
 * afterwards. Load fills the map and the other methods only look things up, so OneOf and Give can
 * be called in either order. An unknown name gives no gains and no closeness, but OneOf logs it
 * and still returns a speech.
 */
#include "village/ActivityWords.h"

#include "base/XmlElement.h"
#include "engine/Log.h"
#include "pupils/events/Sayings.h"
#include "village/ActivitySteps.h"

void ActivityWords::Load() {
    const std::optional<XmlElement> table = XmlElement::LoadXml("ActivityWords");
    // Without a table the map stays empty, and each name is treated as unknown.
    if (!table) return;
    table->ForEach("Words", [&](const XmlElement& row) {
        Words read{.wordType = row.Get<WordType>("WordType"), .speaker = row.Get("Speaker")};
        for (const XmlElement& line : row.All("Line")) read.lines.push_back(line.Text());
        // OneOf takes the first line without checking, so an entry without lines must not get into
        // the map.
        if (read.lines.empty()) throw XmlError("says nothing");
        if (row.Has("Gain")) read.gains = Gift::ReadAll(row.Get("Gain"));
        if (row.Has("Closeness")) read.closeness = row.Get<int>("Closeness");
        // emplace keeps the earlier entry when the name is taken, so a repeated name is reported
        // instead of being dropped silently.
        if (!words.emplace(row.Get("Name"), std::move(read)).second) throw XmlError("stands there twice");
    });
}

Speech ActivityWords::OneOf(const std::string& name) const {
    const auto found = words.find(name);
    if (found == words.end()) {
        engine::log::Error("nobody knows what to say: " + name);
        return {.npcName = "我"};
    }
    const Words& said = found->second;
    // What has always been said there comes first.
    const std::vector<std::string> others(said.lines.begin() + 1, said.lines.end());
    // With lines A, B and C, Say gets {A} as its first list and {B, C} as its second; with a
    // single line the second is empty.
    return {.wordType = said.wordType,
            .word = Sayings::Say({said.lines.front()}, others),
            .npcName = said.speaker};
}

const std::vector<Gift>& ActivityWords::GainsWith(const std::string& name) const {
    // Static, because a reference to it is returned and has to outlive the call.
    static const std::vector<Gift> nothing;
    const auto found = words.find(name);
    return found == words.end() ? nothing : found->second.gains;
}

void ActivityWords::Give(const std::string& name) const {
    for (const Gift& gift : GainsWith(name)) gift.Give();
    const auto found = words.find(name);
    // Closeness is 0 unless the table sets it, and then the speaker need not be a villager that
    // Befriend can find.
    if (found != words.end() && found->second.closeness > 0)
        ActivitySteps::Befriend(found->second.speaker, found->second.closeness);
}
