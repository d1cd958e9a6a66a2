#include "base/Expand.h"
#include "Mistakes.h"
#include "village/meetings/MeetEffect.h"
#include "village/meetings/StudentMeetings.h"

namespace {

void CheckWords(const std::string& words, const XmlElement& row, Mistakes& mistakes) {
    const std::string plain = Expand::Replace(Expand::Replace(words, "[同学]", ""), "[他]", "");
    mistakes.Check(!words.empty() && plain.find('[') == std::string::npos, row,
                   "nobody can read this: " + words);
}

// Costs something and changes something.
void CheckDeed(const XmlElement& option, const Names& goods, Mistakes& mistakes) {
    CheckWords(option.Get("OptionContent"), option, mistakes);
    mistakes.Check(option.Get<int>("OptionConsum") + option.Get<int>("MoneyConsum") > 0, option, "is free");
    for (const std::string& text : Expand::Split(option.Get("OptionEffect"), "，")) {
        const std::optional<MeetEffect> effect = MeetEffect::Read(text);
        mistakes.Check(effect && effect->amount > 0, option, "no such effect: " + text);
        if (effect && !effect->good.empty())
            mistakes.Check(goods.contains(effect->good), option, "there is no good " + effect->good);
    }
}

} // namespace

void CheckMeetings(const XmlElement& table, const Names& goods, const Names& pictures, Mistakes& mistakes) {
    Names names, places;
    for (const XmlElement& row : table.All("StudentMeetEvent")) {
        const std::string name = row.Get("MeetEventName");
        mistakes.Check(names.insert(name).second, row, "the name is taken");
        mistakes.Check(pictures.contains(name), row, "there is no picture " + name);
        CheckWords(row.Get("MeetEventContent"), row, mistakes);
        places.insert(row.Get("TargetPlaceName"));
        const std::vector<XmlElement> options = row.Children("StudentMeetOption");
        mistakes.Check(options.size() == 2, row, "needs two options");
        for (const XmlElement& option : options) CheckWords(option.Get("OptionName"), option, mistakes);
        if (options.size() != 2) continue;
        mistakes.Check(options[0].Get<bool>("EffectOption"), options[0], "the first option does something");
        mistakes.Check(!options[1].Get<bool>("EffectOption"), options[1],
                       "the second option ends the meeting");
        CheckDeed(options[0], goods, mistakes);
    }
    const auto& known = StudentMeetings::PlaceNameArray;
    mistakes.Check(places == Names(std::begin(known), std::end(known)), table,
                   "each place where pupils go needs a meeting, and no other");
}
