#include "village/ActivityWords.h"

#include "base/Expand.h"
#include "base/XmlElement.h"
#include "engine/Log.h"

void ActivityWords::Load() {
    const std::optional<XmlElement> table = XmlElement::LoadXml("ActivityWords");
    if (!table) return;
    table->ForEach("Words", [&](const XmlElement& row) {
        Words read{row.Get<WordType>("WordType"), row.Get("Speaker"), {}};
        for (const XmlElement& line : row.All("Line")) read.lines.push_back(line.Text());
        if (read.lines.empty()) throw XmlError("says nothing");
        if (!words.emplace(row.Get("Name"), std::move(read)).second) throw XmlError("stands there twice");
    });
}

Speech ActivityWords::OneOf(const std::string& name) const {
    const auto found = words.find(name);
    if (found == words.end()) {
        engine::log::Error("nobody knows what to say: " + name);
        return {.npcName = "我"};
    }
    const auto& [wordType, speaker, lines] = found->second;
    return {.wordType = wordType, .word = Expand::GetRandomOne(lines), .npcName = speaker};
}
