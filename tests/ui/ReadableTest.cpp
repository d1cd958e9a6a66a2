// What a screen writes can be read: by its size, and by its colour on the papers and boards of the house.

#include "engine/Resources.h"
#include "engine/Template.h"
#include "support/GamePlayer.h"

#include <gtest/gtest.h>

#include <cmath>
#include <fstream>
#include <regex>
#include <sstream>

using namespace engine;

namespace {

constexpr float SmallestLetters = 22;
constexpr float LeastContrast = 4.5f;
// The strip of helpers is for whoever works on the game.
constexpr const char* Helpers = "TestArea";

// Undoes the sRGB curve of one channel, 0 to 1, since brightness can be weighted and added only as
// linear light. Very dark channels lie on the straight part of the curve.
float Light(float channel) {
    return channel <= 0.04045f ? channel / 12.92f : std::pow((channel + 0.055f) / 1.055f, 2.4f);
}
float Light(Color color) {
    return 0.2126f * Light(color.r) + 0.7152f * Light(color.g) + 0.0722f * Light(color.b);
}

// The contrast ratio of WCAG, from 1 for equal colours to 21 for black on white: 1.05 / 0.05. Half
// transparent words are first mixed with their ground, because that mixture is what the eye gets.
float Contrast(Color words, Color ground) {
    const float a = words.a;
    const Color seen{Lerp(ground.r, words.r, a), Lerp(ground.g, words.g, a), Lerp(ground.b, words.b, a), 1};
    // Sorting first makes light words on a dark ground count the same as the reverse.
    const auto [darker, lighter] = std::minmax({Light(seen), Light(ground)});
    return (lighter + 0.05f) / (darker + 0.05f);
}

} // namespace

TEST(Readable, NothingIsWrittenSmallerThanThat) {
    World world;
    const std::regex size("fontSize=\"([0-9.]+)\"");
    for (const ResourceEntry& entry : world.Get<Resources>().Index()) {
        if (entry.kind != ResourceEntry::Kind::Template || entry.name == Helpers) continue;
        std::ifstream file(Resources::Folder() / (entry.path + ".screen"));
        for (std::string line; std::getline(file, line);) {
            // One line may hold several sizes, so the search goes on to the end of the line.
            for (std::sregex_iterator found(line.begin(), line.end(), size), end; found != end; ++found)
                EXPECT_GE(std::stof((*found)[1]), SmallestLetters) << entry.name << ": " << line;
        }
    }
}

TEST(Readable, ColoursOfWordsStandOutFromTheirGround) {
    support::GamePlayer play;
    const Templates& theme = play.GetWorld().Get<Templates>();
    // Words are tested just with the grounds listed beside them: honey has to stand out on paper,
    // but is not asked to on darkPaper.
    const struct {
        const char* ground;
        std::vector<const char*> words;
    } cases[] = {
        {"paper", {"ink", "softInk", "darkLeaf", "honey", "rust", "red", "green", "blue"}},
        {"darkPaper", {"ink", "softInk", "darkLeaf", "rust", "red", "green", "blue"}},
        {"board", {"chalk", "softChalk", "lamp"}},
        {"lamp", {"ink"}},
        {"plum", {"white"}},
    };
    for (const auto& [ground, words] : cases) {
        for (const char* word : words)
            EXPECT_GE(Contrast(*theme.FindColor(word), *theme.FindColor(ground)), LeastContrast)
                << word << " on " << ground;
    }
}
