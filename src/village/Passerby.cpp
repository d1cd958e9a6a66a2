/*
 * Answers a tap with the row of PasserbySetting that bears this name: its sound, if it has one,
 * and words that Sayings::Say makes from its Line entries. Without the table, or without such a
 * row, the tap does nothing.
 */
#include "village/Passerby.h"

#include "base/XmlElement.h"
#include "pupils/events/Sayings.h"
#include "speech/DialogeManeger.h"
#include "ui/SoundManager.h"

COMPONENT(Passerby)

void Passerby::Greet() {
    const std::optional<XmlElement> table = XmlElement::LoadXml("PasserbySetting");
    if (!table) return;
    table->ForEach("Passerby", [this](const XmlElement& row) {
        // Leaves only the callback for this row, not Greet.
        if (row.Get("Name") != Name) return;
        std::vector<std::string> lines;
        for (const XmlElement& line : row.Children("Line")) lines.push_back(line.Text());
        if (const std::string sound = row.Get("Sound"); !sound.empty())
            SoundManager::Instance()->PlaySound(sound, 0.5f);
        // What an animal does, the teacher notices; people speak for themselves.
        const bool speaks = row.Get<bool>("Speaks");
        // A row that does not speak is told as the teacher's own words, under "我" instead of the
        // name.
        DialogeManeger::Instance()->ShowDialogue(speaks ? WordType::NPCWord : WordType::Myword,
                                                 Sayings::Say(lines), speaks ? Name : "我");
    });
}
