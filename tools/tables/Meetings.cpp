/*
 * Checks the meetings with pupils, each of which offers a paid option first and a free one second.
 * CheckMeetings looks at names, pictures and words, then has CheckEnding read what each option
 * brings and compares the two lists. The places are gathered on the way and compared with the
 * known ones at the end, when all rows have been seen.
 */
#include "base/Expand.h"
#include "Mistakes.h"
#include "village/meetings/MeetEffect.h"
#include "village/meetings/StudentMeetings.h"

#include <algorithm>

namespace {

// Takes out the two placeholders allowed here and reports a bracket that is left: "[同学]笑了" becomes
// "笑了" and passes.
void CheckWords(const std::string& words, const XmlElement& row, Mistakes& mistakes) {
    const std::string plain = Expand::Replace(Expand::Replace(words, "[同学]", ""), "[他]", "");
    mistakes.Check(!words.empty() && plain.find('[') == std::string::npos, row,
                   "nobody can read this: " + words);
}

int PriceOf(const XmlElement& option) {
    return option.Get<int>("OptionConsum") + option.Get<int>("MoneyConsum");
}

// How it ends, and what it brings.
std::vector<MeetEffect> CheckEnding(const XmlElement& option, const Names& goods, Mistakes& mistakes) {
    CheckWords(option.Get("OptionContent"), option, mistakes);
    mistakes.Check(option.Get<bool>("EffectOption"), option, "ends without a word");
    std::vector<MeetEffect> effects;
    const std::string texts = option.Get("OptionEffect");
    // To bring nothing is no mistake here. The caller decides: it asks for an effect from the paid
    // option, while the free one may go without.
    if (texts.empty()) return effects;
    for (const std::string& text : Expand::Split(texts, "，")) {
        const std::optional<MeetEffect> effect = MeetEffect::Read(text);
        mistakes.Check(effect && effect->amount > 0, option, "no such effect: " + text);
        // An effect that cannot be read is left out of the list, but one with an amount of 0 is
        // reported and still kept.
        if (!effect) continue;
        if (!effect->good.empty())
            mistakes.Check(goods.contains(effect->good), option, "there is no good " + effect->good);
        effects.push_back(*effect);
    }
    return effects;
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
        // What follows takes the options by index and needs exactly two.
        if (options.size() != 2) continue;
        mistakes.Check(PriceOf(options[0]) > 0, options[0], "is free");
        mistakes.Check(PriceOf(options[1]) == 0, options[1], "the second option is free");
        const std::vector<MeetEffect> paid = CheckEnding(options[0], goods, mistakes);
        mistakes.Check(!paid.empty(), options[0], "costs something for nothing");
        for (const MeetEffect& free : CheckEnding(options[1], goods, mistakes)) {
            // Within a kind, paying has to bring strictly more: 5 against 5 is reported, 5 against
            // 4 passes. A kind that the paid option does not bring is not compared.
            mistakes.Check(std::ranges::none_of(paid,
                                                [&](const MeetEffect& each) {
                                                    return each.kind == free.kind &&
                                                           each.amount <= free.amount;
                                                }),
                           options[1], "what is free brings less");
        }
    }
    const auto& known = StudentMeetings::PlaceNameArray;
    // Compares both ways, so a known place without a meeting and a meeting at an unknown place
    // both show. Several meetings may share a place, as a set holds it once.
    mistakes.Check(places == Names(std::begin(known), std::end(known)), table,
                   "each place where pupils go needs a meeting, and no other");
}
