/*
 * Checks two tables of events, waiting ones and visits, and hands each broken rule to the caller's
 * Mistakes together with the row or option at fault. Both checks walk from a row to its children
 * and send the texts a player reads through the same word check. Effects are parsed by
 * WaitingEffect and ParentsTalk, so an effect those cannot read is reported here. A failed check
 * doesn't end the walk, and one run can report many rows.
 */
#include "base/Expand.h"
#include "Mistakes.h"
#include "speech/OneSentenceEventStr.h"
#include "visits/ParentsTalk.h"
#include "visits/WaitingEffect.h"

#include <algorithm>

namespace {

// Only the exact mark [同学] may stand in brackets: it is taken out first, and a bracket still left
// counts as a mistake. "[同学]好" leaves "好" and passes, while "[x]好" fails, as does an empty text.
void CheckWords(const std::string& words, const XmlElement& row, Mistakes& mistakes) {
    mistakes.Check(!words.empty() && Expand::Replace(words, "[同学]", "").find('[') == std::string::npos, row,
                   "nobody can read this: " + words);
}

} // namespace

void CheckWaiting(const XmlElement& table, const Names& goods, Mistakes& mistakes) {
    for (const XmlElement& row : table.All("WaitingEvent")) {
        CheckWords(row.Get("Content"), row, mistakes);
        const std::vector<XmlElement> options = row.Children("WaitingOption");
        const bool isBad = row.Get<EventType>("EventType") == EventType::坏;
        mistakes.Check(options.size() == (isBad ? 2 : 0), row, "a bad one has two options, the others none");
        const auto isFree = [](const XmlElement& option) { return option.Get<int>("OptionConsum") == 0; };
        // any_of is false for an empty list, so rows without options have to be let through first.
        mistakes.Check(options.empty() || std::ranges::any_of(options, isFree), row,
                       "a tired teacher needs an option that is free");
        for (const XmlElement& option : options) {
            CheckWords(option.Get("Content"), option, mistakes);
            CheckWords(option.Get("OptionEffectContent"), option, mistakes);
            const auto effect = WaitingEffect::Read(option.Get("OptionEffect"));
            mistakes.Check(effect.has_value(), option, "no such effect: " + option.Get("OptionEffect"));
            // The effect may be empty after the failed check above, so it is tested again before
            // its gift is read.
            if (effect && effect->gift && effect->gift->IsGood())
                mistakes.Check(goods.contains(effect->gift->name), option,
                               "there is no good " + effect->gift->name);
        }
    }
}

void CheckVisits(const XmlElement& table, Mistakes& mistakes) {
    for (const XmlElement& row : table.All("VisitEvent")) {
        CheckWords(row.Get("Content"), row, mistakes);
        const std::vector<XmlElement> replies = row.Children("VisitEventResponse");
        mistakes.Check(replies.size() == 2 || replies.size() == 3, row, "needs two or three answers");
        const auto isTrue = [](const XmlElement& reply) { return reply.Get<bool>("OptionEffect"); };
        mistakes.Check(std::ranges::count_if(replies, isTrue) == 1, row, "exactly one answer is true");
        // What happened differs from child to child, so that either answer can be right.
        const bool isEither = ParentsTalk::AsksWhatHappened(row.Get("VisitEventType"));
        for (const XmlElement& reply : replies) {
            const std::string words = reply.Get("OptionContent");
            // A placeholder is exempt from the word checks, but its responses and effect are still
            // checked below.
            if (!ParentsTalk::IsPlaceholder(words)) {
                CheckWords(words, reply, mistakes);
                // Stricter than CheckWords, which lets [同学] pass: here any opening bracket is a
                // mistake.
                mistakes.Check(words.find('[') == std::string::npos, reply, "an answer is said as it stands");
            }
            // Usually a true answer needs only ResponseRight and a false one only ResponseFalse.
            // When either can be right, each reply needs both.
            if (isEither || isTrue(reply)) CheckWords(reply.Get("ResponseRight"), reply, mistakes);
            if (isEither || !isTrue(reply)) CheckWords(reply.Get("ResponseFalse"), reply, mistakes);
            const auto mood = ParentsTalk::MoodChange(reply.Get("Effect"));
            // The limit holds in both directions: 5 and -5 pass, 6 and -6 are reported.
            mistakes.Check(mood && std::abs(*mood) <= 5, reply, "no such effect: " + reply.Get("Effect"));
        }
    }
}
