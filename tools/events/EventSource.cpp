/*
 * Reads events from a text whose structure lies in its indentation. ReadEvents cuts the lines into
 * events at each "#", and ReadEvent nests them and sorts them into text, conditions and choices;
 * below a choice, ReadOutcome and ReadBranches call each other as deep as the branches go. The
 * lines are views into the source string, which must not change until the events, which hold
 * copies, are made. A Mistake ends the reading of one event, and the next is tried.
 */
#include "EventSource.h"

#include "EventWords.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <set>
#include <utility>

namespace {

// The \r is among them so that files with Windows line ends read the same.
constexpr std::string_view blanks = " \t\r";

std::string_view Trimmed(std::string_view text) {
    const std::size_t begin = text.find_first_not_of(blanks);
    return begin == std::string_view::npos ? std::string_view()
                                           : text.substr(begin, text.find_last_not_of(blanks) + 1 - begin);
}

// A line with what is indented below it.
struct Line {
    int number = 0;
    int indent = -1;
    std::string_view text;
    std::vector<Line> below;

    // What follows a mark, "-", or a word that stands apart: "如果 ", not "如果说".
    std::optional<std::string_view> After(std::string_view word) const {
        if (!text.starts_with(word)) return std::nullopt;
        const std::string_view rest = text.substr(word.size());
        // A mark of one byte needs no blank after it, so "-go" is a choice. A Chinese letter takes
        // three bytes in UTF-8 and so counts as a word, which needs a blank or the end of the
        // line.
        const bool isApart =
            word.size() == 1 || rest.empty() || blanks.find(rest.front()) != std::string_view::npos;
        return isApart ? std::optional(Trimmed(rest)) : std::nullopt;
    }
};

std::vector<Line> ReadLines(std::string_view source) {
    std::vector<Line> lines;
    for (int number = 1; !source.empty(); ++number) {
        const std::size_t end = std::min(source.find('\n'), source.size());
        const std::string_view whole = source.substr(0, end);
        source.remove_prefix(std::min(end + 1, source.size()));
        const std::string_view text = Trimmed(whole);
        // Skipped lines still count, so the numbers in mistakes fit the file.
        if (text.empty() || text.starts_with("//")) continue;
        int indent = 0;
        // The text is a view into the whole line, so the distance between their starts is the
        // indentation. A tab is worth 4 wherever it stands.
        for (const char* each = whole.data(); each != text.data(); ++each) indent += *each == '\t' ? 4 : 1;
        lines.push_back({number, indent, text, {}});
    }
    return lines;
}

// Takes the lines that are indented further than their parent.
std::vector<Line> Nest(std::vector<Line>::iterator& next, std::vector<Line>::iterator end, int parent) {
    std::vector<Line> nested;
    while (next != end && next->indent > parent) {
        // A line deeper than the one before has already gone below it in the inner call, so only a
        // shallower one can differ here: with indents 0, 4, 2 the 2 is refused.
        if (!nested.empty() && next->indent != nested.front().indent)
            throw Mistake(next->number, "this line is indented differently from the ones it belongs to");
        // All levels share the iterator, so a line taken by an inner call is not seen again here.
        Line line = std::move(*next++);
        line.below = Nest(next, end, line.indent);
        nested.push_back(std::move(line));
    }
    return nested;
}

void AddText(std::string& text, const Line& line) {
    if (!line.below.empty())
        throw Mistake(line.below.front().number, "nothing is indented below a line of text");
    if (LooksLikeEffect(std::string(line.text)))
        throw Mistake(line.number, "this is an effect: put \"* \" before it, or the player reads it");
    if (!text.empty()) text += '\n';
    text += line.text;
}

int ReadNumber(std::string_view text, int line) {
    int number = 0;
    // Blanks and a plus sign are not accepted, and reading stops at the first letter that does not
    // fit, so "12a" is caught by comparing the end. A minus passes; the callers check the range.
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc() || end != text.data() + text.size())
        throw Mistake(line, "\"" + std::string(text) + "\" is no whole number");
    return number;
}

// Cuts off what stands in brackets at the end of a line, when that is what is looked for.
template<class Test>
std::string_view TakeBrackets(std::string_view& text, Test isIt) {
    // The title "雨天（坏）" becomes "雨天" and gives "坏". Brackets with other words stay part of the
    // text, and the result is then empty.
    for (const auto& [open, close] : {std::pair("（", "）"), std::pair("(", ")")}) {
        const std::size_t begin = text.rfind(open);
        if (!text.ends_with(close) || begin == std::string_view::npos) continue;
        const std::size_t inside = begin + std::string_view(open).size();
        const std::string_view found =
            Trimmed(text.substr(inside, text.size() - std::string_view(close).size() - inside));
        if (!isIt(found)) continue;
        text = Trimmed(text.substr(0, begin));
        return found;
    }
    return {};
}

Outcome ReadOutcome(const Line& parent, std::size_t from = 0);

Branch ReadBranch(const Line& line, std::string_view condition, int weight) {
    return {{line.number, std::string(condition)}, weight, ReadOutcome(line)};
}

// Takes the whole fork and leaves next at the first line that does not belong to it.
void ReadBranches(const std::vector<Line>& lines, std::size_t& next, std::vector<Branch>& branches) {
    const Line& first = lines[next];
    if (const auto condition = first.After("如果")) {
        // Weight 0 marks a fork by condition, and EventNodes tells the two kinds apart by it. The
        // 否则 has to follow at once and gets an empty condition.
        branches.push_back(ReadBranch(first, *condition, 0));
        if (++next == lines.size() || lines[next].text != "否则")
            throw Mistake(first.number, "after 如果 and what happens then stands 否则");
        branches.push_back(ReadBranch(lines[next++], "", 0));
        return;
    }
    for (; next < lines.size(); ++next) {
        const auto weight = lines[next].After("随机");
        if (!weight) return;
        // A bare 随机 weighs 1. A written 0 is refused below, as it would pass for a condition.
        const int number = weight->empty() ? 1 : ReadNumber(*weight, lines[next].number);
        if (number < 1 || number > 100) throw Mistake(lines[next].number, "a weight is 1 to 100");
        branches.push_back(ReadBranch(lines[next], "", number));
    }
}

Outcome ReadOutcome(const Line& parent, std::size_t from) {
    const std::vector<Line>& lines = parent.below;
    Outcome outcome{parent.number, {}, {}, {}};
    // The loop head has no step because ReadBranches moves next itself. A line left over after a
    // fork is refused by the first check.
    for (std::size_t next = from; next < lines.size();) {
        const Line& line = lines[next];
        if (!outcome.branches.empty()) throw Mistake(line.number, "nothing can follow what branches");
        if (line.After("如果") || line.After("随机")) {
            if (!outcome.text.empty() || !outcome.effects.empty())
                throw Mistake(line.number,
                              "what stands before a branch is never shown: write it into each branch");
            ReadBranches(lines, next, outcome.branches);
            continue;
        }
        if (line.text == "否则") throw Mistake(line.number, "there is no 如果 before this 否则");
        if (line.After("-")) throw Mistake(line.number, "a choice has no further choices below it");
        if (const auto effect = line.After("*")) {
            outcome.effects.push_back({line.number, std::string(*effect)});
        } else if (!outcome.effects.empty()) {
            throw Mistake(line.number, "text comes before the effects");
        } else {
            AddText(outcome.text, line);
        }
        ++next;
    }
    // Effects alone are not enough: a way has to end in text for the player. Branches are read by
    // this function too, so the rule holds at each depth.
    if (outcome.text.empty() && outcome.branches.empty())
        throw Mistake(parent.number, "nothing is told of what happens then: write it below, indented");
    return outcome;
}

Choice ReadChoice(const Line& line, std::string_view text) {
    Choice choice{line.number, {}, 0, {}, {}};
    constexpr std::string_view strength = "体力";
    const auto isCost = [&](std::string_view words) { return words.starts_with(strength); };
    // "帮忙（体力2）" becomes "帮忙" with strength 2. Without such brackets the cost stays 0.
    if (const std::string_view cost = TakeBrackets(text, isCost); !cost.empty())
        choice.strength = ReadNumber(Trimmed(cost.substr(strength.size())), line.number);
    if (choice.strength < 0) throw Mistake(line.number, "a choice never gives strength");
    choice.text = text;
    if (text.empty()) throw Mistake(line.number, "the choice says nothing");
    // A 只在 counts only as the first line below the choice; ReadOutcome then starts behind it.
    const auto condition = line.below.empty() ? std::nullopt : line.below.front().After("只在");
    if (condition) choice.onlyWhen = Phrase{line.below.front().number, std::string(*condition)};
    choice.outcome = ReadOutcome(line, condition ? 1 : 0);
    return choice;
}

Event ReadEvent(std::vector<Line>::iterator begin, std::vector<Line>::iterator end) {
    // The title and the lines of the event stand at one indent, so they come out side by side,
    // title first. ReadEvents has already checked for its "#", which the next line relies on.
    const std::vector<Line> lines = Nest(begin, end, -1);
    std::string_view title = *lines.front().After("#");
    const std::string_view rank = TakeBrackets(title, [](std::string_view words) {
        constexpr std::array<std::string_view, 5> ranks{"很好", "好", "一般", "坏", "很坏"};
        return std::ranges::find(ranks, words) != ranks.end();
    });
    Event event{lines.front().number, std::string(title), std::string(rank), {}, {}, {}, {}, {}};
    if (title.empty()) throw Mistake(event.line, "the event has no title");
    for (std::size_t i = 1; i < lines.size(); ++i) {
        const Line& line = lines[i];
        // Text and conditions may mix freely up to the first choice; after it only further choices
        // may follow.
        if (const auto choice = line.After("-")) {
            event.choices.push_back(ReadChoice(line, *choice));
        } else if (!event.choices.empty()) {
            throw Mistake(line.number,
                          "this stands below the choices: indent it under the one it belongs to");
        } else if (const auto lesson = line.After("只在")) {
            event.onlyWhen.push_back({line.number, std::string(*lesson)});
        } else if (const auto pupil = line.After("只给")) {
            event.onlyFor.push_back({line.number, std::string(*pupil)});
        } else if (line.text == "考试日也行") {
            event.alsoOnExamDay = true;
        } else if (line.After("*")) {
            throw Mistake(line.number, "effects stand below a choice, indented");
        } else {
            AddText(event.text, line);
        }
    }
    if (event.text.empty()) throw Mistake(event.line, "the event tells nothing");
    if (event.choices.empty())
        throw Mistake(event.line, "the event has no choice: the player could not go on");
    return event;
}

} // namespace

std::vector<Event> ReadEvents(std::string source, std::vector<Mistake>& mistakes) {
    // Who writes Chinese also indents with its wide spaces.
    constexpr std::string_view wide = "　";
    // Done before the lines are read, as replacing would leave their views pointing at the wrong
    // bytes. No line break is touched, so the line numbers stay right.
    for (std::size_t at = 0; (at = source.find(wide, at)) != std::string::npos;)
        source.replace(at, wide.size(), "  ");

    std::vector<Line> lines = ReadLines(source);
    std::vector<Event> events;
    std::set<std::string> titles;
    for (auto begin = lines.begin(); begin != lines.end();) {
        // A "#" begins a new event at whatever indentation it stands.
        const auto end = std::find_if(begin + 1, lines.end(),
                                      [](const Line& line) { return line.After("#").has_value(); });
        try {
            if (!begin->After("#")) throw Mistake(begin->number, "an event begins with \"# \" and its title");
            events.push_back(ReadEvent(begin, end));
            // MakeGraph builds the ids from the title, so two events with the same one would share
            // them. The second is already in the list and stays there.
            if (!titles.insert(events.back().title).second)
                throw Mistake(events.back().line, "another event of this file has the same title");
        } catch (const Mistake& mistake) {
            mistakes.push_back(mistake);
        }
        begin = end;
    }
    if (lines.empty()) mistakes.emplace_back(1, "the file has no event");
    return events;
}
