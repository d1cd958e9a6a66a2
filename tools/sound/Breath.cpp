/*
 * Inserts tempo and loudness marks into the text of an ABC tune. Breathe takes the tempo from the
 * Q: field, BarsOf finds where each bar and its first note begin, and the marks go in at those
 * places. A tune without such a field comes back unchanged.
 */
#include "Breath.h"

#include <cmath>
#include <regex>
#include <vector>

namespace {

// How much faster and slower than written.
constexpr double pushes = 1.02, yields = 0.95;

struct Bar {
    size_t begin, firstNote;
};

// All that stand below the head. One of rests has no first note.
std::vector<Bar> BarsOf(const std::string& abc, size_t head) {
    std::vector<Bar> bars;
    for (size_t line = head, end; line < abc.size(); line = end + 1) {
        end = std::min(abc.find('\n', line), abc.size());
        if (abc[line] == '%') continue;
        for (size_t begin = line, bar; (bar = abc.find('|', begin)) < end; begin = bar + 1) {
            size_t note = begin;
            for (bool isName = false; note < bar; ++note) {
                if (abc[note] == '"') isName = !isName;
                // A plain list of characters, not a pattern. Quoted chord names are passed over
                // because they use the same letters as notes.
                if (!isName && std::string("[^_=ABCDEFGabcdefg").find(abc[note]) != std::string::npos) break;
            }
            bars.push_back({begin, note < bar ? note : std::string::npos});
        }
    }
    return bars;
}

} // namespace

std::string Breathe(std::string abc, int phrase) {
    std::smatch tempo;
    if (!std::regex_search(abc, tempo, std::regex("\nQ:([0-9]+/[0-9]+)=([0-9]+)"))) return abc;
    const std::string beat = "[Q:" + tempo[1].str() + "=";
    const double speed = std::stoi(tempo[2]);
    const std::vector<Bar> bars = BarsOf(abc, abc.find('\n', abc.find("\nK:") + 1) + 1);

    // From the end on, so that the places before stay what they are.
    for (size_t i = bars.size(); i-- > 0;) {
        // Counted from 0, bar 5 in phrases of 4 has place 1 and last 7. At a tempo of 100 such a
        // phrase gets 100, 102, 102 and 95.
        const size_t place = i % phrase, last = i - place + phrase - 1;
        const bool isLast = i == last;
        // An unfinished phrase at the end gets its tempos but no swell.
        const bool swells = last < bars.size() && bars[last].firstNote != std::string::npos &&
                            bars[i - place + 1].firstNote != std::string::npos;
        if (swells && place == 1) abc.insert(bars[i].firstNote, "!crescendo(!");
        if (swells && isLast) abc.insert(bars[i].firstNote, "!diminuendo(!");
        const double pace = place == 0 ? 1 : isLast ? yields : pushes;
        abc.insert(bars[i].begin, beat + std::to_string(std::lround(speed * pace)) + "]");
    }
    return abc;
}
