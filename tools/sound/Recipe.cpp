/*
 * Reads a recipe line by line into a Recipe and throws a RecipeError at the first mistake.
 * Unindented lines are headings that set a value of the recipe or open a part; indented ones add
 * details to the part opened last. The readers of both take their words from one shared stream,
 * and Read then refuses what they left over. Check runs at the end, when all parts are complete.
 */
#include "Recipe.h"

#include <fstream>
#include <regex>
#include <set>
#include <sstream>

namespace {

// All that a recipe can say to sox. None of these effects reads or writes a file or starts a program,
// and sox takes a word for a file name only before the first effect.
const std::set<std::string> soxEffects = {
    "synth",  "fade",    "bandpass", "band",  "bandreject", "lowpass",   "highpass", "equalizer", "treble",
    "bass",   "bend",    "pitch",    "speed", "tremolo",    "overdrive", "reverb",   "echo",      "echos",
    "chorus", "flanger", "phaser",   "gain",  "vol",        "pad",       "trim",     "repeat",    "reverse"};
// Has to match a whole word: numbers such as 440, 2k or 0.1,0.5, options of one small letter, and
// the listed names.
const std::regex soxArgument("[-+]?[0-9.][-+0-9.,:/k]*|-[a-z]|[qhtlp]|mix|amod|fmod|sine|square|triangle|"
                             "sawtooth|trapezium|exp|pluck|whitenoise|pinknoise|brownnoise");

constexpr Range seconds{0, 600}, decibels{-80, 40};

// Good for one Read, which uses up the stream and moves the recipe out.
class Reader {
public:
    explicit Reader(const std::filesystem::path& file) : stream(file) {
        recipe.file = file;
        if (!stream) throw RecipeError(file, 0, "cannot be read");
    }

    Recipe Read() {
        while (NextLine()) {
            if (text.empty() || text[0] == '#') continue;
            words = std::istringstream(text);
            std::string first;
            if (!(words >> first) || first[0] == '#') continue;
            // Only a space counts as indentation; a line that starts with a tab is read as a
            // heading.
            if (text[0] != ' ')
                ReadHeading(first);
            else if (!recipe.parts.empty())
                ReadDetail(recipe.parts.back(), first);
            else
                Fail("an indented line belongs to a noise or a tune");
            // Each reader takes just the words it knows, so "loop 8 9" leaves the 9 and fails
            // here.
            std::string rest;
            if (words.clear(), words >> rest) Fail("does not expect '" + rest + "'");
        }
        Check();
        return std::move(recipe);
    }

private:
    // Counts before it reads, so the first line is 1 and Fail names the line in hand.
    bool NextLine() {
        ++line;
        return static_cast<bool>(std::getline(stream, text));
    }

    [[noreturn]] void Fail(const std::string& what) const { throw RecipeError(recipe.file, line, what); }

    // Numbers meant as whole ones lose their fraction: "breathe 4.5" gives 4. The least phrase is
    // 3, which keeps the second and the last bar apart, as Breathe marks them differently.
    void ReadHeading(const std::string& word) {
        if (word.starts_with("X:")) return ReadTune();
        if (word == "loop")
            recipe.loop = Number({1, 600});
        else if (word == "length")
            recipe.length = Number({0.01, 600});
        else if (word == "breathe")
            recipe.phrase = static_cast<int>(Number({3, 64}));
        else if (word == "loudness")
            recipe.decibels = Number(decibels);
        else if (word == "through")
            recipe.through = Sox();
        else if (word == "noise" || word == "tune") {
            // Both words open the same empty part; what stands below it decides whether it has
            // layers or a melody.
            recipe.parts.emplace_back().line = line;
            recipe.parts.back().decibels = NumberOr(0, decibels);
        } else
            Fail("unknown word '" + word + "'");
    }

    void ReadDetail(Part& part, const std::string& word) {
        if (word == "at") {
            // Takes one moment or more. Skipping blanks before the test for the end keeps trailing
            // spaces from asking for another number. A second "at" line adds to the first.
            do part.at.push_back(Number(seconds));
            while (words >> std::ws && !words.eof());
        } else if (word == "every") {
            part.every = Number({0.1, 600});
        } else if (word == "scatter") {
            Scattering& scattering = part.scatterings.emplace_back();
            scattering.count = static_cast<int>(Number({1, 10000}));
            scattering.within.from = Number(seconds);
            scattering.within.to = Number(seconds);
        } else if (word == "vary") {
            part.varySemitones = Number({0, 24});
            part.varyDecibels = NumberOr(0, decibels);
        } else if (word == "pan") {
            part.pan.from = Number({-1, 1});
            // A single number puts both ends at the same place.
            part.pan.to = NumberOr(part.pan.from, {-1, 1});
        } else if (word == "through") {
            part.through = Sox();
        } else {
            // Any other word has to be the loudness of a layer: "-6 synth 2 sine 440" gives -6
            // decibels and four sox words. The braces evaluate from left to right, and Sox takes
            // all the rest of the line.
            Layer layer{line, ToNumber(word, decibels), Sox()};
            part.layers.push_back(layer);
        }
    }

    // A tune ends at the first empty line, as everywhere in ABC notation.
    void ReadTune() {
        if (recipe.parts.empty() || !recipe.parts.back().tune.empty() || !recipe.parts.back().layers.empty())
            Fail("a melody stands below the word 'tune'");
        Part& part = recipe.parts.back();
        part.tuneLine = line;
        // The X: line itself belongs to the tune. Lines with "#" are kept as well, and a line of
        // blanks does not end it.
        do part.tune += text + "\n";
        while (NextLine() && !text.empty());
        // Drops what is left of the X: line, such as the 1 of "X: 1", or Read would complain of
        // it.
        words = {};
    }

    // The first word must be an effect, later ones may be arguments too. The result is never
    // empty, which Instruments::Play relies on when it searches from the second word.
    SoxWords Sox() {
        SoxWords sox;
        for (std::string word; words >> word; sox.push_back(word))
            if (!IsSoxEffect(word) && (sox.empty() || !std::regex_match(word, soxArgument)))
                Fail("unknown sox word '" + word + "'");
        if (sox.empty()) Fail("expects a sox effect");
        return sox;
    }

    double ToNumber(const std::string& word, Range allowed) const {
        std::istringstream number(word);
        double value;
        // The number has to fill the word, so "3s" is refused. Both limits of the range are
        // allowed.
        if (!(number >> value) || !number.eof()) Fail("expects a number instead of '" + word + "'");
        if (!(value >= allowed.from && value <= allowed.to)) Fail("'" + word + "' is out of range");
        return value;
    }

    // Only a missing word gives the default; a word that is no number still fails.
    double NumberOr(double otherwise, Range allowed) {
        std::string word;
        return words >> word ? ToNumber(word, allowed) : otherwise;
    }

    double Number(Range allowed) {
        std::string word;
        if (!(words >> word)) Fail("expects one more number");
        return ToNumber(word, allowed);
    }

    void Check() {
        if (recipe.parts.empty()) Fail("has neither a noise nor a tune");
        // The two are equal when a part has neither layers nor a melody, or has both, as when a
        // layer follows a tune.
        for (const Part& part : recipe.parts)
            if (part.tune.empty() == part.layers.empty())
                throw RecipeError(recipe.file, part.line, "expects either sox lines or a melody");
    }

    std::ifstream stream;
    Recipe recipe;
    std::string text;
    std::istringstream words;
    int line = 0;
};

} // namespace

bool IsSoxEffect(const std::string& word) {
    return soxEffects.contains(word);
}

Recipe ReadRecipe(const std::filesystem::path& file) {
    return Reader(file).Read();
}
