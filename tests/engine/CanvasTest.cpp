// What is drawn, looked at pixel by pixel.

#include "engine/Canvas.h"

#include "engine/CanvasGroup.h"
#include "engine/Clip.h"
#include "engine/Fonts.h"
#include "engine/Image.h"
#include "engine/Log.h"
#include "engine/Text.h"

#include <gtest/gtest.h>
#include <SDL.h>
#include <SDL_image.h>

#include <filesystem>
#include <functional>
#include <string>
#include <unistd.h>
#include <vector>

using namespace engine;

namespace {

// Each test builds a scene under the root, takes a picture with Look and then reads single pixels
// with At. The world is new for every test, and the sprite files made on the way are removed at
// its end.
class CanvasTest : public testing::Test {
protected:
    Image& AddImage(SceneObject& parent, Vec2 position, Vec2 size, Color color = {}) {
        SceneObject& object = parent.AddChild("image");
        object.SetAnchoredPosition(position);
        object.SetSizeDelta(size);
        Image& image = object.Add<Image>();
        image.color = color;
        return image;
    }

    // A picture file of our own making; the function gives the colour of each pixel as 0xAARRGGBB.
    SpritePointer MakeSprite(const std::string& name, int width, int height,
                             const std::function<Uint32(int, int)>& colorAt) {
        // Each pixel is one 32-bit number with alpha in the top byte, which is the form colorAt
        // returns.
        const SurfacePointer pixels(
            SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_ARGB8888));
        for (int y = 0; y < height; ++y) {
            // The pitch is counted in bytes and may be more than width * 4, so rows are found
            // through it and not through the width.
            auto* row = static_cast<Uint32*>(pixels->pixels) + y * pixels->pitch / 4;
            for (int x = 0; x < width; ++x) row[x] = colorAt(x, y);
        }
        // The process number keeps test processes that run side by side from overwriting each
        // other's files. Within one test the names must differ.
        const std::string path = testing::TempDir() + "canvas_" + std::to_string(getpid()) + "_" + name;
        IMG_SavePNG(pixels.get(), (path + ".png").c_str());
        files.push_back(path + ".png");
        const Vec2 size{static_cast<float>(width), static_cast<float>(height)};
        // The sprite gets the path without ".png", although the file on disk has it.
        return std::make_shared<Sprite>(Sprite{name, path, size, size});
    }

    void TearDown() override {
        for (const std::string& file : files) std::filesystem::remove(file);
    }

    // At reads the picture taken here, so call this again after every change to the scene.
    void Look() { picture = world.Get<Canvas>().TakePicture(); }

    // The colour at a place of the canvas, as 0xRRGGBB.
    unsigned At(float x, float y) const {
        // Canvas places count from the middle with y upwards, picture rows from the top downwards.
        // On 1920 by 1080, At(-25, 0) reads column 935 of row 540. Nothing checks the range, so
        // the place must lie within the canvas and a picture must have been taken.
        const int column = static_cast<int>(x + CanvasWidth / 2),
                  row = static_cast<int>(CanvasHeight / 2 - y);
        const auto* pixels = static_cast<const Uint32*>(picture->pixels);
        return pixels[row * picture->pitch / 4 + column] & 0xFFFFFF;
    }

    World world;
    SurfacePointer picture;
    std::vector<std::string> files;
};

constexpr Color Red{1, 0, 0, 1}, Green{0, 1, 0, 1}, Blue{0, 0, 1, 1};

} // namespace

TEST_F(CanvasTest, LaterObjectsCoverEarlierOnesAndGroupsMultiplyTheirOpacity) {
    AddImage(world.Root(), {0, 0}, {1920, 1080});
    AddImage(world.Root(), {0, 0}, {100, 100}, Red);
    Image& over = AddImage(world.Root(), {50, 0}, {100, 100}, Blue);
    // A child of the blue square, so its middle is at 50 + 100 = 150. Half-opaque black on the
    // white page gives 0x7F; if the parent's 7 were multiplied in as it stands, the result would
    // be full black.
    Image& faint = AddImage(over.Object(), {100, 0}, {100, 100}, {0, 0, 0, 1});
    over.Object().Add<CanvasGroup>().alpha = 7; // counts as 1
    faint.Object().Add<CanvasGroup>().alpha = 0.5f;
    Image& hidden = AddImage(world.Root(), {300, 0}, {100, 100}, Red);
    hidden.Object().SetActive(false);
    // The inactive square and the one scaled to nothing share the place 300, so the white read
    // there shows that neither was drawn.
    Image& flat = AddImage(world.Root(), {300, 0}, {100, 100}, Red);
    flat.Object().SetLocalScale(0);
    Look();
    EXPECT_EQ(At(-25, 0), 0xFF0000u);
    EXPECT_EQ(At(25, 0), 0x0000FFu);
    EXPECT_EQ(At(150, 0), 0x7F7F7Fu);
    EXPECT_EQ(At(300, 0), 0xFFFFFFu);
    EXPECT_EQ(world.Get<Canvas>().LastWork().drawCalls, 1);
}

TEST_F(CanvasTest, ADyeShowsWhatLiesOnWhat) {
    Image& below = AddImage(world.Root(), {0, 0}, {100, 100}, Red);
    Image& over = AddImage(world.Root(), {50, 0}, {100, 100}, Blue);
    AddImage(world.Root(), {0, 0}, {400, 400}, Green);
    // The function is asked about each graphic: a colour replaces its own, and nullopt leaves it
    // out. The green square on top gets nullopt, so the two below show through, and at 150, where
    // only green lies, the picture stays black.
    picture = world.Get<Canvas>().TakePicture({CanvasWidth, CanvasHeight},
                                              [&](const Graphic& each) -> std::optional<Color> {
                                                  if (&each == &below) return Color{};
                                                  if (&each == &over) return Color{0, 0, 0, 1};
                                                  return std::nullopt;
                                              });
    EXPECT_EQ(At(-25, 0), 0xFFFFFFu);
    EXPECT_EQ(At(25, 0), 0x000000u);
    EXPECT_EQ(At(150, 0), 0x000000u);
    Look();
    EXPECT_EQ(At(25, 0), 0x00FF00u) << "the next picture has its own colours";
}

TEST_F(CanvasTest, NestedClipsCutWhatLiesBelowThem) {
    Image& outer = AddImage(world.Root(), {0, 0}, {200, 200}, Red);
    outer.Object().Add<Clip>();
    Image& inner = AddImage(outer.Object(), {100, 0}, {200, 100}, Green);
    inner.Object().Add<Clip>();
    // Turned by 45 degrees it still covers all of inner, so the edges seen are those of the clips.
    // Outer leaves x from -100 to 100 and inner x from 0 to 200 with y from -50 to 50. So 50, 0 is
    // blue, 50, 60 is red again, and 120, 0 is black.
    Image& deep = AddImage(inner.Object(), {0, 0}, {400, 400}, Blue);
    deep.Object().SetLocalAngle(45);
    AddImage(world.Root(), {150, 0}, {20, 20});
    Look();
    EXPECT_EQ(At(-50, 0), 0xFF0000u);
    EXPECT_EQ(At(50, 0), 0x0000FFu);
    EXPECT_EQ(At(50, 60), 0xFF0000u);
    EXPECT_EQ(At(120, 0), 0x000000u);
    EXPECT_EQ(At(150, 0), 0xFFFFFFu); // the clips have ended
}

TEST_F(CanvasTest, ARoundClipCutsSmoothly) {
    Image& track = AddImage(world.Root(), {0, 0}, {200, 40}, Blue);
    // The radius is half the height, so both ends are half circles. The clip cuts the white child
    // but not the track's own image, which is why the corners show blue.
    track.Object().Add<Clip>().radius = 20;
    AddImage(track.Object(), {0, 0}, {400, 400});
    Look();
    const auto isMixed = [&](float x, float y) { return At(x, y) != 0x0000FF && At(x, y) != 0xFFFFFF; };
    EXPECT_EQ(At(0, 0), 0xFFFFFFu);
    EXPECT_EQ(At(-99, 19), 0x0000FFu);
    EXPECT_EQ(At(99, -19), 0x0000FFu);
    // On each line the ends fade over a pixel or two, and nowhere else is a seam.
    for (float y = -18.5f; y < 19; ++y) {
        int mixed = 0;
        for (float x = -99.5f; x < 100; ++x) mixed += isMixed(x, y);
        EXPECT_GE(mixed, 2) << y;
        EXPECT_LE(mixed, 14) << y;
        for (float x = -80; x < 80; ++x) EXPECT_EQ(At(x, y), 0xFFFFFFu) << x << ' ' << y;
    }
}

TEST_F(CanvasTest, BordersKeepTheirSizeWhenAPictureIsStretched) {
    // Red corners of 10 units, green edges, a blue middle.
    const SpritePointer frame = MakeSprite("frame", 30, 30, [](int x, int y) {
        const bool side = x < 10 || x >= 20, end = y < 10 || y >= 20;
        return side && end ? 0xFFFF0000 : side || end ? 0xFF00FF00 : 0xFF0000FF;
    });
    Image& image = AddImage(world.Root(), {0, 0}, {200, 100});
    image.sprite = frame;
    // The corners stay 10 wide, so at -85, 15 units in from the left, the top edge is already
    // green. Stretched evenly, a third of 200 would be corner and the same place red.
    image.borders = {10, 10, 10, 10};
    Image& whole = AddImage(world.Root(), {0, 300}, {200, 100});
    whole.sprite = frame;
    // The square picture keeps its shape and becomes 100 by 100 in the middle of the 200 by 100
    // frame. So 45 is still on its corner, and 55 is beside it on the black ground.
    whole.keepShape = true;
    Look();
    EXPECT_EQ(At(-95, 45), 0xFF0000u);
    EXPECT_EQ(At(95, -45), 0xFF0000u);
    EXPECT_EQ(At(-85, 45), 0x00FF00u);
    EXPECT_EQ(At(95, 0), 0x00FF00u);
    EXPECT_EQ(At(-85, 35), 0x0000FFu);
    EXPECT_EQ(At(0, 300), 0x0000FFu);
    EXPECT_EQ(At(45, 345), 0xFF0000u);
    EXPECT_EQ(At(55, 345), 0x000000u);
}

TEST_F(CanvasTest, ASoftEdgeStaysCleanWhenStretched) {
    AddImage(world.Root(), {0, 0}, {400, 400});
    Image& image = AddImage(world.Root(), {0, 0}, {200, 200});
    // White, then nothing: what is not there is black in the file.
    image.sprite = MakeSprite("edge", 2, 2, [](int x, int) { return x == 0 ? 0xFFFFFFFF : 0x00000000; });
    Look();
    for (float x = -99; x < 100; x += 7) EXPECT_EQ(At(x, 0), 0xFFFFFFu) << x;
}

TEST_F(CanvasTest, ATurnedPictureHasSmoothEdges) {
    Image& image = AddImage(world.Root(), {0, 0}, {100, 100});
    image.Object().SetLocalAngle(20);
    Look();
    EXPECT_EQ(At(0, 0), 0xFFFFFFu);
    // Along its upper edge black turns into white over a grey.
    for (float x = -30; x < 30; ++x) {
        int greys = 0;
        for (float y = 30; y < 80; ++y) greys += At(x, y) != 0 && At(x, y) != 0xFFFFFF;
        EXPECT_TRUE(greys == 1 || greys == 2) << x;
    }
}

TEST_F(CanvasTest, FineLinesBlendWhenAPictureIsShownSmall) {
    Image& image = AddImage(world.Root(), {0, 0}, {20, 20});
    // Shown at a quarter of its size, each canvas pixel stands for 4 by 4 picture pixels, 8 white
    // and 8 black, which average to 0x80. Picking single pixels would give pure black or white.
    image.sprite =
        MakeSprite("checks", 80, 80, [](int x, int y) { return (x + y) % 2 ? 0xFFFFFFFF : 0xFF000000; });
    Look();
    for (float x = -9.5f; x < 10; ++x) EXPECT_EQ(At(x, 0), 0x808080u) << x;
}

TEST_F(CanvasTest, OnlyWhatStillFadesInMayWaitForItsFile) {
    Canvas& canvas = world.Get<Canvas>();
    Image& image = AddImage(world.Root(), {0, 0}, {100, 100});
    CanvasGroup& group = image.Object().Add<CanvasGroup>();
    const auto red = [](int, int) { return 0xFFFF0000; };
    // At this low opacity Draw may leave the image out until its file is loaded, so the first call
    // draws nothing. Each step below uses a sprite with a new name, so no earlier load can help
    // it.
    group.alpha = 0.2f;
    image.sprite = MakeSprite("pale", 90, 40, red);
    canvas.Draw();
    EXPECT_EQ(canvas.LastWork().drawCalls, 0);
    // Waits at least a millisecond between tries, 5000 at most, so a picture that never arrives
    // fails the check below instead of hanging the test.
    for (int i = 0; i < 5000 && canvas.LastWork().drawCalls == 0; ++i) {
        SDL_Delay(1);
        canvas.Draw();
    }
    EXPECT_EQ(canvas.LastWork().drawCalls, 1);

    image.sprite = MakeSprite("kept", 90, 40, red);
    Look();
    EXPECT_NE(At(0, 0), 0u) << "a picture that is kept lacks nothing";
    // Fully opaque, the image may not be missing even for one frame, so the very first Draw has to
    // show it.
    group.alpha = 1;
    image.sprite = MakeSprite("bright", 90, 40, red);
    canvas.Draw();
    EXPECT_EQ(canvas.LastWork().drawCalls, 1);
}

TEST_F(CanvasTest, AFullScreenTakesFewDrawCalls) {
    const auto plain = [](int, int) { return 0xFF808080; };
    AddImage(world.Root(), {0, 0}, {1920, 1080}).sprite = MakeSprite("place", 1920, 1080, plain);
    const SpritePointer sprites[] = {MakeSprite("a", 90, 40, plain), MakeSprite("b", 300, 200, plain)};
    for (int i = 0; i < 100; ++i) {
        // The squares are 80 wide but only 10 apart, so neighbours overlap and cannot be sorted by
        // sprite without changing the picture. Every third one has no sprite, and the texts vary
        // in weight and in size from 20 to 26, yet two calls must do.
        Image& image = AddImage(world.Root(), {i * 10.0f - 500, 0}, {80, 80});
        if (i % 3 < 2) image.sprite = sprites[i % 3];
        Text& text = image.Object().Add<Text>();
        text.text = "第" + std::to_string(i) + "张";
        text.bold = i % 2;
        text.fontSize = 20.0f + i % 7;
    }
    Look();
    EXPECT_EQ(world.Get<Canvas>().LastWork().drawCalls, 2);
}

TEST_F(CanvasTest, AMissingPictureIsLoggedOnceAndLeavesTheRest) {
    AddImage(world.Root(), {0, 0}, {100, 100}, Red);
    AddImage(world.Root(), {0, 0}, {100, 100}).sprite =
        std::make_shared<Sprite>(Sprite{"gone", "ArtsResources/gone", {10, 10}, {10, 10}});
    log::Capture capture;
    // The second look meets the same missing file again and must not log it a second time. The red
    // square below has to stay visible in both.
    Look();
    Look();
    EXPECT_EQ(At(0, 0), 0xFF0000u);
    EXPECT_EQ(capture.Count(LogLevel::Error), 1);
    EXPECT_TRUE(capture.Contains("ArtsResources/gone"));
}
