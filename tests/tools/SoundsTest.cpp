// The finished sounds, measured as the game's mixer decodes them, and the recipes' mistakes.

#include <gtest/gtest.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <numeric>
#include <vector>

namespace {

constexpr int rate = 44100;

class Sounds : public testing::Test {
protected:
    void SetUp() override {
        // The driver has to be chosen before the device is opened, since SDL looks at the variable
        // when its audio starts. With "dummy" no loudspeaker is needed.
        SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
        ASSERT_EQ(Mix_OpenAudio(rate, AUDIO_F32SYS, 1, 4096), 0) << Mix_GetError();
    }
    void TearDown() override { Mix_CloseAudio(); }

    // SDL_mixer converts a file to the format of the open device, here one channel of floats, so
    // the bytes can be read as floats and alen divided by their size. A file that cannot be loaded
    // gives an empty vector.
    static std::vector<float> Load(const std::filesystem::path& file) {
        Mix_Chunk* chunk = Mix_LoadWAV(file.c_str());
        if (!chunk) return {};
        const float* samples = reinterpret_cast<const float*>(chunk->abuf);
        std::vector<float> sound(samples, samples + chunk->alen / sizeof(float));
        Mix_FreeChunk(chunk);
        return sound;
    }
};

// Starts from zero, so an empty range has a peak of 0.
float Peak(auto begin, auto end) {
    return std::accumulate(begin, end, 0.0f, [](float peak, float x) { return std::max(peak, std::abs(x)); });
}

// How sharply the wave turns at a sample of a sound that goes round. A click is a turn unlike its
// surroundings.
float Turn(const std::vector<float>& sound, size_t i) {
    size_t n = sound.size();
    // The indices wrap round: for a sound of n samples, i = n - 2 takes the last two and the
    // first, i = n - 1 the last and the first two.
    return std::abs(sound[i % n] - 2 * sound[(i + 1) % n] + sound[(i + 2) % n]);
}

} // namespace

TEST_F(Sounds, AreHeardAtOnceAndNeverClip) {
    int count = 0;
    for (const auto& entry : std::filesystem::directory_iterator(SOUNDS_DIR)) {
        SCOPED_TRACE(entry.path().filename().string());
        std::vector<float> sound = Load(entry.path());
        // At least 10 ms, which is 441 samples. This also stops at a file that failed to load, and
        // keeps the range of the first 441 samples below within the sound.
        ASSERT_GT(sound.size(), rate / 100);
        const float peak = Peak(sound.begin(), sound.end());
        EXPECT_GT(peak, 0.05);
        EXPECT_LT(peak, 0.8) << "leaves no room for what is heard at the same time";
        ++count;

        // Under five seconds, or 220500 samples, a sound counts as one that is played once. It
        // only has to begin within its first 10 ms, and the checks of the seam are skipped.
        if (sound.size() < 5 * rate) {
            EXPECT_GT(Peak(sound.begin(), sound.begin() + rate / 100), peak / 100) << "starts late";
            continue;
        }
        // What goes round never leaves the place in silence.
        constexpr size_t rest = 5 * rate;
        // Windows of five seconds, each begun a second after the last. The condition keeps the end
        // of the window inside the sound.
        for (size_t i = 0; i + rest < sound.size(); i += rate)
            ASSERT_GT(Peak(sound.begin() + i, sound.begin() + i + rest), peak / 100)
                << "at " << i / rate << " s";

        float usual = 0;
        // The sharpest turn in the first and the last tenth of a second is the measure. Counting
        // down from size - 3 keeps these turns clear of the seam, so a click there cannot raise
        // its own limit.
        for (size_t i = 0; i < rate / 10; ++i)
            usual = std::max({usual, Turn(sound, i), Turn(sound, sound.size() - 3 - i)});
        EXPECT_LT(Turn(sound, sound.size() - 2), usual * 1.2) << "clicks where it starts again";
        EXPECT_LT(Turn(sound, sound.size() - 1), usual * 1.2) << "clicks where it starts again";
    }
    EXPECT_GT(count, 0);
}

TEST_F(Sounds, TypingIsShorterThanTheTimeBetweenTwoLetters) {
    std::vector<float> tick = Load(SOUNDS_DIR "/打字.ogg");
    EXPECT_GT(tick.size(), 0);
    // 0.05 s are 2205 samples.
    EXPECT_LE(tick.size(), rate * 0.05);
}

TEST(SoundRecipes, NameTheLineOfAMistakeAndStartNothingElse) {
    const struct {
        const char *recipe, *message;
    } cases[] = {
        {"noise\n    0 |touch synth 1\n", ":2: unknown sox word '|touch'"},
        {"noise\n    0 synth 1 sine 440 ladspa x\n", ":2: unknown sox word 'ladspa'"},
        {"noise\n    0 sine 440\n", ":2: unknown sox word 'sine'"},
        {"noise\n    0 synth 1 sine 440 reverb 900\n", ":2: sox failed"},
        {"noise loud\n", ":1: expects a number instead of 'loud'"},
        {"noise\n    0 synth 1 sine 440\n    at 0 soon\n", ":3: expects a number instead of 'soon'"},
        {"noise\n    0 synth 1 sine 440\n    at 1e12\n", ":3: '1e12' is out of range"},
        {"noise\n    0 synth sine 440\n", ":2: does not end"},
        {"loop 9\nnoise\n    0 synth 5 pinknoise\n", ":2: has to last at least a second longer"},
        {"# song\ntune\nX:1\nM:4/4\nK:C\nC@D\n", ":6: Unrecognized character"},
        {"tune\nX:1\nM:2/4\nL:1/4\nK:C\nCD|CDE|CD|\n", ":6: Track 0 Bar 1 has 3 time units"},
        {"# nothing\n", "neither a noise nor a tune"},
    };
    const std::filesystem::path folder = std::filesystem::path(testing::TempDir()) / "recipes";
    std::filesystem::create_directories(folder);
    const std::string recipe = folder / "bad.sound", output = folder / "bad.ogg";
    for (const auto& [text, message] : cases) {
        // The stream is a temporary, closed at the end of the statement, so the recipe is written
        // out before the tool reads it.
        std::ofstream(recipe) << text;
        FILE* tool =
            popen((RENDER_SOUND " '" + recipe + "' " SOUNDFONT " '" + output + "' 2>&1").c_str(), "r");
        std::string said(1000, '\0');
        // Keeps what was really read, at most 1000 bytes, with the error output joined in by 2>&1.
        said.resize(fread(said.data(), 1, said.size(), tool));
        // pclose waits for the tool to end, so the look for an output file afterwards comes when
        // nothing can still be writing it.
        EXPECT_NE(pclose(tool), 0) << text;
        EXPECT_NE(said.find(message), std::string::npos) << text << said;
        EXPECT_FALSE(std::filesystem::exists(output));
    }
    std::filesystem::remove_all(folder);
}
