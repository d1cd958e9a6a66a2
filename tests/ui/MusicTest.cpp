// Which music is heard: what the screens name, and what somebody plays in between.

#include "engine/Audio.h"
#include "engine/Button.h"
#include "engine/Resources.h"
#include "engine/Toggle.h"
#include "ui/ButtonSound.h"
#include "ui/ScreenMusic.h"
#include "ui/SoundManager.h"

#include <gtest/gtest.h>
#include <SDL.h>

#include <fstream>
#include <regex>
#include <sstream>
#include <unistd.h>

namespace {

class Music : public testing::Test {
protected:
    // Both sources are set before a test plays anything, music and effects each on an object of
    // its own.
    Music() {
        sounds.bg_music = &world.Root().AddChild("music").Add<engine::AudioSource>();
        sounds.Sound_Source = &world.Root().AddChild("sounds").Add<engine::AudioSource>();
    }

    // The screen is switched off while its pieces are filled in, so that it is switched on with
    // the full list and not with an empty one. The Ref lets a test destroy the screen later.
    Ref<SceneObject> Show(std::vector<std::string> pieces) {
        SceneObject& screen = world.Root().AddChild("screen");
        screen.SetActive(false);
        screen.Add<ScreenMusic>().pieces = std::move(pieces);
        screen.SetActive(true);
        return &screen;
    }
    // Moves the world on by that many seconds of steps, without waiting in real time, and names
    // the clip that plays then, or "" if none does. Some tests call it just to let time pass.
    std::string HeardAfter(float seconds) {
        world.Steps(static_cast<int>(engine::StepsOf(seconds)));
        return sounds.bg_music->IsPlaying() ? sounds.bg_music->clip : "";
    }

    // Declared before sounds, whose initialiser already adds to this world.
    engine::World world;
    SoundManager& sounds = world.Root().AddChild("manager").Add<SoundManager>();
};

} // namespace

TEST_F(Music, FadesOutAndStaysAwayUntilSomethingElseIsShown) {
    Show({"桌面"});
    EXPECT_EQ(HeardAfter(2), "Sounds/桌面");
    sounds.FadeOutMusic();
    EXPECT_EQ(HeardAfter(0.5f), "Sounds/桌面");
    // The screen is still there, yet its music does not come back by itself; it takes another
    // screen to start one.
    EXPECT_EQ(HeardAfter(3), "");
    Show({"田野"});
    EXPECT_EQ(HeardAfter(2), "Sounds/田野");
}

TEST_F(Music, FollowsTheScreens) {
    const Ref<SceneObject> place = Show({"田野"});
    EXPECT_EQ(HeardAfter(2), "Sounds/田野");
    EXPECT_FLOAT_EQ(sounds.bg_music->Volume(), 0.8f);

    const Ref<SceneObject> lesson = Show({"上课"});
    EXPECT_EQ(HeardAfter(0.5f), "Sounds/田野") << "fades out first";
    EXPECT_EQ(HeardAfter(2), "Sounds/上课");
    // A screen that names no pieces asks for silence, and covers the music of the screens below
    // it.
    const Ref<SceneObject> cover = Show({});
    EXPECT_EQ(HeardAfter(2), "");
    cover->Destroy();
    EXPECT_EQ(HeardAfter(2), "Sounds/上课");
    // This screen lies below the lesson, so its going changes nothing that is heard.
    place->Destroy();
    EXPECT_EQ(HeardAfter(2), "Sounds/上课");
    lesson->Destroy();
    EXPECT_EQ(HeardAfter(2), "");
}

TEST_F(Music, GoesOnFromPlaceToPlaceAndAfterAnInterruption) {
    const Ref<SceneObject> office = Show({"放学后"});
    HeardAfter(2);
    int started = 0;
    // Added after the first piece has begun, so it counts later starts alone. Zero means that the
    // piece went on and was not started anew.
    world.Get<engine::Audio>().onPlay.Add([&](const std::string&, float) { ++started; });
    office->Destroy();
    // The piece that is playing comes second in the list. It is kept all the same, and the first
    // one is not begun.
    Show({"操场", "放学后"});
    EXPECT_EQ(HeardAfter(2), "Sounds/放学后");
    EXPECT_EQ(started, 0);

    sounds.MusicBegginAndFadeOutAndDestroy("做菜声", 0.7f, 1);
    EXPECT_EQ(HeardAfter(1.5f), "Sounds/做菜声");
    EXPECT_EQ(HeardAfter(2), "Sounds/放学后");
}

TEST_F(Music, GoesOnWhereItWasLeft) {
    SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
    ASSERT_TRUE(world.Get<engine::Audio>().Open());
    engine::AudioSource& music = *sounds.bg_music;
    music.clip = "Sounds/田野";
    music.Play(20);
    // Waits in real time, as the device plays on by the clock and not by the steps of the world.
    // From second 20 the position must have moved, with room up to 25 for a slow machine.
    SDL_Delay(200);
    const double left = music.Position();
    EXPECT_GT(left, 20);
    EXPECT_LT(left, 25);
    sounds.StopMusic();
    sounds.MusicBeggin("上课", 1);
    sounds.MusicBeggin("田野", 1);
    HeardAfter(2);
    // Another piece came in between, but 田野 continues from about where it stopped. Begun anew, it
    // would stand far below second 20.
    EXPECT_GT(music.Position(), left - 0.01);
    for (int effects = 0; effects < 12; ++effects) sounds.PlayCardEffectSound(effects);
}

// Listens at the loudspeaker itself.
TEST_F(Music, IsNeverCutOffHoweverMuchIsHeardAtOnce) {
    const std::filesystem::path file =
        std::filesystem::path(testing::TempDir()) / ("heard" + std::to_string(getpid()));
    while (SDL_WasInit(SDL_INIT_AUDIO)) SDL_QuitSubSystem(SDL_INIT_AUDIO);
    // SDL's disk driver writes the mixed samples to a file instead of playing them. Both variables
    // must be set before Open, and the audio subsystem has been shut down above, since one that is
    // already running would keep its old driver.
    SDL_setenv("SDL_AUDIODRIVER", "disk", 1);
    SDL_setenv("SDL_DISKAUDIOFILE", file.c_str(), 1);
    ASSERT_TRUE(world.Get<engine::Audio>().Open());
    // So many that it is too much also where a busy machine lets them begin one after another.
    for (const char* each : {"上课铃", "课程完成", "获得知识2", "钓上鱼了", "欢呼", "同学收获知识"}) {
        // Six sounds in three tones each make eighteen at once.
        for (const int tone : {0, 1, 2}) sounds.PlayHigher(each, 1, tone);
    }
    float loudest = 0;
    // Looks every 100 ms, for at most five seconds, and ends early once the mix is loud enough.
    // Each round reads the file again from its beginning, and reading stops where no whole sample
    // is left.
    for (int waits = 0; waits < 50 && loudest < 0.8f; ++waits) {
        SDL_Delay(100);
        std::ifstream raw(file, std::ios::binary);
        for (float sample; raw.read(reinterpret_cast<char*>(&sample), sizeof(sample));)
            loudest = std::max(loudest, std::abs(sample));
    }
    std::filesystem::remove(file);
    EXPECT_GT(loudest, 0.8) << "nothing was left to be bent";
    EXPECT_LT(loudest, 1);
    // A quiet sample passes through unchanged; the sign is kept too.
    EXPECT_FLOAT_EQ(engine::Audio::Bend(-0.7f), -0.7f);
}

TEST_F(Music, EachTapIsHeardOnce) {
    world.Root().AddChild("taps").Add<ButtonSound>();
    std::vector<std::string> heard;
    world.Get<engine::Audio>().onPlay.Add([&](const std::string& path, float) { heard.push_back(path); });
    auto& button = world.Root().AddChild("button").Add<engine::Button>();
    HeardAfter(0.1f);
    button.Click();
    HeardAfter(0.2f);
    // The whole list is compared, so a second sound for the same tap would fail here as well.
    EXPECT_EQ(heard, std::vector<std::string>{"Sounds/按钮2"}) << "nothing else was heard of it";

    heard.clear();
    world.Root().AddChild("switch").Add<engine::Toggle>().PointerClicked();
    HeardAfter(0.2f);
    EXPECT_EQ(heard, std::vector<std::string>{"Sounds/按钮2"});

    heard.clear();
    // Five cards dealt by one tap are heard as one sound, and it takes the place of the usual
    // sound of the tap.
    button.onClick.Add([&] {
        for (int card = 0; card < 5; ++card) sounds.PlayCardSound();
    });
    button.Click();
    HeardAfter(0.2f);
    EXPECT_EQ(heard, std::vector<std::string>{"Sounds/发牌"});

    heard.clear();
    button.interactable = false;
    button.Click();
    HeardAfter(0.2f);
    EXPECT_TRUE(heard.empty());
}

TEST(ScreenMusic, NamesOnlySoundsThatExist) {
    engine::World world;
    // An empty list of pieces matches too, but gives no piece to look for and does not count.
    const std::regex named("<ScreenMusic pieces=\"([^\"]*)\"");
    int count = 0;
    for (const engine::ResourceEntry& entry : world.Get<engine::Resources>().Index()) {
        if (entry.kind != engine::ResourceEntry::Kind::Template) continue;
        std::ostringstream text;
        text << std::ifstream(engine::Resources::Folder() / (entry.path + ".screen")).rdbuf();
        // Needs a name of its own: the matches point into this string, so it has to outlive the
        // loop.
        const std::string screen = text.str();
        for (std::sregex_iterator match(screen.begin(), screen.end(), named), end; match != end; ++match) {
            std::istringstream pieces((*match)[1]);
            for (std::string piece; pieces >> piece; ++count) {
                EXPECT_TRUE(
                    std::filesystem::exists(engine::Resources::Folder() / "Sounds" / (piece + ".ogg")))
                    << entry.name << ": " << piece;
            }
        }
    }
    // Without this, an expression that matches nothing would let the test pass with no sound
    // looked up.
    EXPECT_GT(count, 0);
}

TEST(Tables, NameOnlySoundsThatExist) {
    // The space in front keeps out attributes whose names merely end in Sound, and the plus skips
    // empty values.
    const std::regex named(" Sound=\"([^\"]+)\"");
    int count = 0;
    for (const auto& table :
         std::filesystem::directory_iterator(engine::Resources::Folder() / "XmlSetting")) {
        std::ostringstream text;
        text << std::ifstream(table.path()).rdbuf();
        const std::string rows = text.str();
        for (std::sregex_iterator match(rows.begin(), rows.end(), named), end; match != end;
             ++match, ++count) {
            const std::string sound = (*match)[1].str() + ".ogg";
            EXPECT_TRUE(std::filesystem::exists(engine::Resources::Folder() / "Sounds" / sound))
                << table.path().filename() << ": " << sound;
        }
    }
    EXPECT_GT(count, 0);
}
