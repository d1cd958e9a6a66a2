// What is drawn, looked at pixel by pixel.

#include "engine/Canvas.h"

#include "engine/CanvasGroup.h"
#include "engine/Clip.h"
#include "engine/Fonts.h"
#include "engine/Image.h"
#include "engine/Resources.h"
#include "engine/Text.h"

#include <gtest/gtest.h>
#include <SDL.h>
#include <SDL_image.h>

#include <filesystem>

using namespace engine;

namespace {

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

    void Look() { picture = world.Get<Canvas>().TakePicture(); }

    // The colour at a place of the canvas, as 0xRRGGBB.
    unsigned At(float x, float y) const {
        const int column = static_cast<int>(x + CanvasWidth / 2),
                  row = static_cast<int>(CanvasHeight / 2 - y);
        const auto* pixels = static_cast<const Uint32*>(picture->pixels);
        return pixels[row * picture->pitch / 4 + column] & 0xFFFFFF;
    }

    World world;
    SurfacePointer picture;
};

constexpr Color Red{1, 0, 0, 1}, Green{0, 1, 0, 1}, Blue{0, 0, 1, 1};

} // namespace

TEST_F(CanvasTest, LaterObjectsCoverEarlierOnesAndGroupsMultiplyTheirOpacity) {
    AddImage(world.Root(), {0, 0}, {1920, 1080});
    AddImage(world.Root(), {0, 0}, {100, 100}, Red);
    Image& over = AddImage(world.Root(), {50, 0}, {100, 100}, Blue);
    Image& faint = AddImage(over.Object(), {100, 0}, {100, 100}, {0, 0, 0, 1});
    over.Object().Add<CanvasGroup>().alpha = 7; // counts as 1
    faint.Object().Add<CanvasGroup>().alpha = 0.5f;
    Image& hidden = AddImage(world.Root(), {300, 0}, {100, 100}, Red);
    hidden.Object().SetActive(false);
    Image& flat = AddImage(world.Root(), {300, 0}, {100, 100}, Red);
    flat.Object().SetLocalScale(0);
    Look();
    EXPECT_EQ(At(-25, 0), 0xFF0000u);
    EXPECT_EQ(At(25, 0), 0x0000FFu);
    EXPECT_EQ(At(150, 0), 0x7F7F7Fu);
    EXPECT_EQ(At(300, 0), 0xFFFFFFu);
    EXPECT_EQ(world.Get<Canvas>().LastWork().drawCalls, 1);
}

TEST_F(CanvasTest, NestedClipsCutWhatLiesBelowThem) {
    Image& outer = AddImage(world.Root(), {0, 0}, {200, 200}, Red);
    outer.Object().Add<Clip>();
    Image& inner = AddImage(outer.Object(), {100, 0}, {200, 100}, Green);
    inner.Object().Add<Clip>();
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
