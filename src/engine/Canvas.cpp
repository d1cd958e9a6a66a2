/*
 * Turns the tree of objects into a picture by way of SDL. The device, with its renderer, textures
 * and painter, is made when it is first needed, for the window given or for a hidden one. Collect
 * brings the layout up to date and walks the tree, handing each visible graphic to the painter;
 * Paint then clears the target and lets the painter draw what was gathered. Draw shows the result
 * in the window, while TakePicture sends it to a texture and reads the pixels back.
 */
#include "engine/Canvas.h"

#include "engine/CanvasGroup.h"
#include "engine/Clip.h"
#include "engine/Fonts.h"
#include "engine/Graphic.h"
#include "engine/Image.h"
#include "engine/Log.h"
#include "engine/Painter.h"
#include "engine/Routine.h"
#include "engine/Textures.h"

#include <SDL.h>
#include <SDL_image.h>

#include <algorithm>
#include <cmath>
#include <stdexcept>
#include <string>

namespace engine {

namespace {

// Undoes both steps of MakeInvisibleWindow. SDL counts how often a subsystem was started, so video
// goes on for whoever else started it.
struct CloseWindow {
    void operator()(SDL_Window* window) const {
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }
};
using WindowPointer = std::unique_ptr<SDL_Window, CloseWindow>;

struct FreeRenderer {
    void operator()(SDL_Renderer* renderer) const { SDL_DestroyRenderer(renderer); }
};
using RendererPointer = std::unique_ptr<SDL_Renderer, FreeRenderer>;

[[noreturn]] void Fail(const std::string& what) {
    throw std::runtime_error(what + ": " + SDL_GetError());
}

// A window that nobody sees, also on a machine without a screen.
WindowPointer MakeInvisibleWindow() {
    // SDL reads this hint when video starts. If it runs already, the window is a hidden one of the
    // driver in use.
    if (!SDL_WasInit(SDL_INIT_VIDEO)) SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) Fail("nothing can be drawn");
    WindowPointer window(SDL_CreateWindow("", 0, 0, static_cast<int>(CanvasWidth),
                                          static_cast<int>(CanvasHeight), SDL_WINDOW_HIDDEN));
    if (!window) Fail("nothing can be drawn");
    return window;
}

RendererPointer MakeRenderer(SDL_Window* window) {
    // Both hints must be set before the renderer is created, for that is when SDL reads them.
    SDL_SetHint(SDL_HINT_RENDER_DRIVER, "opengl");
    SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
    RendererPointer renderer(SDL_CreateRenderer(window, -1, SDL_RENDERER_PRESENTVSYNC));
    if (!renderer) Fail("no renderer");
    return renderer;
}

} // namespace

// What drawing needs of the machine.
struct Canvas::Device {
    Device(SDL_Window* visible, Fonts& fonts)
        : ownWindow(visible ? nullptr : MakeInvisibleWindow()),
          renderer(MakeRenderer(visible ? visible : ownWindow.get())), textures(*renderer, fonts),
          painter(textures) {}

    // The order of these members matters: the renderer needs the window, and the textures and
    // painter need the renderer. They are destroyed in reverse, so the window goes last.
    WindowPointer ownWindow;
    RendererPointer renderer;
    Textures textures;
    Painter painter;
};

Canvas::Canvas(World& world) : world(world) {}
Canvas::~Canvas() = default;

// The old device goes before the new one is made, since a window can have only one renderer.
// Without a window nothing is made until GetDevice is called.
void Canvas::UseWindow(SDL_Window* window) {
    device.reset();
    if (window) device = std::make_unique<Device>(window, world.Get<Fonts>());
}

Canvas::Device& Canvas::GetDevice() {
    if (!device) device = std::make_unique<Device>(nullptr, world.Get<Fonts>());
    return *device;
}

// Does not make a device: before there is one, the expectation is dropped.
void Canvas::Expect(const SpritePointer& sprite) {
    if (device && sprite) device->textures.Expect(sprite, true);
}

void Canvas::ExpectSomeDay(const SceneObject& screen, bool withBackgrounds) {
    if (!device) return;
    for (const Image* image : screen.GetAllBelow<Image>(true)) {
        if (image->sprite && (withBackgrounds || !Textures::IsBackground(*image->sprite)))
            device->textures.Expect(image->sprite, false);
    }
}

void Canvas::MakeRoom() {
    if (device) device->textures.MakeRoom();
}

Matrix Canvas::Fit(Vec2 pixels) {
    // In a window twice as wide as the canvas and three times as high, snug is 2 and full is 3.
    // The scale is 2, which leaves bars above and below.
    const auto [snug, full] = std::minmax({pixels.x / CanvasWidth, pixels.y / CanvasHeight});
    // On a screen that is nearly 16:9, such as 1366 × 768, a bar of one pixel would look like a fault.
    const float scale = (full - snug) * CanvasWidth < 2 ? full : snug;
    // The canvas has its origin in the middle and y pointing up, pixels count from the upper left
    // corner downwards: hence the negative scale and the shift by half the window.
    return {scale, 0, 0, -scale, pixels.x / 2, pixels.y / 2};
}

float Canvas::HeightOfWindow() const {
    // For a window twice as wide and three times as high as the canvas, 3 / 2 gives 1.5. The lower
    // bound catches the slightly smaller value that comes of Fit choosing the larger scale.
    return std::max(1.0f, window.y / CanvasHeight / Fit(window).a);
}

void Canvas::Draw() {
    SDL_Renderer* renderer = GetDevice().renderer.get();
    int width = 0, height = 0;
    // Asked anew for each picture, and in pixels, which on a dense screen are more than the
    // window's own units.
    SDL_GetRendererOutputSize(renderer, &width, &height);
    Resize({static_cast<float>(width), static_cast<float>(height)});
    Paint(window, true);
    SDL_RenderPresent(renderer);
}

SurfacePointer Canvas::TakePicture(Vec2 pixels) {
    SDL_Renderer* renderer = GetDevice().renderer.get();
    const int width = static_cast<int>(pixels.x), height = static_cast<int>(pixels.y);
    const TexturePointer target(
        SDL_CreateTexture(renderer, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_TARGET, width, height));
    SurfacePointer picture = MakeSurface(width, height);
    if (!target || SDL_SetRenderTarget(renderer, target.get()) != 0) Fail("no picture was taken");
    Paint(pixels, false);
    // Reads from the current target, so this must come before the target is put back. The result
    // is kept until then, so that a failure to read does not leave the renderer pointed at the
    // texture.
    const int failed =
        SDL_RenderReadPixels(renderer, nullptr, SDL_PIXELFORMAT_ARGB8888, picture->pixels, picture->pitch);
    SDL_SetRenderTarget(renderer, nullptr);
    if (failed) Fail("no picture was taken");
    return picture;
}

SurfacePointer Canvas::TakePicture(Vec2 pixels, const Dye& colors) {
    const AtEnd asBefore([this] { dye = nullptr; });
    // Lent by the caller for this one picture. While it is set, Visit asks it for a colour before
    // painting a graphic.
    dye = &colors;
    return TakePicture(pixels);
}

bool Canvas::SavePicture(const std::filesystem::path& file, Vec2 pixels) {
    const SurfacePointer picture = TakePicture(pixels);
    // Only a failed write ends in false; when no picture can be taken, TakePicture throws.
    if (IMG_SavePNG(picture.get(), file.c_str()) == 0) return true;
    log::Error("the picture was not saved: " + std::string(IMG_GetError()));
    return false;
}

void Canvas::Collect(Vec2 pixels, bool oneOfMany) {
    // Must come before the walk, which reads the places of the objects.
    world.EnsureLayout();
    work = {};
    Device& target = GetDevice();
    const Matrix fit = Fit(pixels);
    target.textures.Begin();
    target.painter.Begin(fit.a, oneOfMany);
    Visit(world.Root(), fit, 1);
    // Gathered last, so that the black lies over whatever reaches out of the canvas.
    if (openMargins > 0) CloseMargins(fit, pixels);
}

// As far as they are not open.
void Canvas::CloseMargins(const Matrix& fit, Vec2 pixels) {
    // Half the window's height in canvas units. With openMargins at 0.25 the strips between the
    // canvas and that edge are covered with black of opacity 0.75.
    const float reach = pixels.y / 2 / fit.a, width = CanvasWidth / 2, height = CanvasHeight / 2;
    const Color black = Color{0, 0, 0, 1}.WithAlpha(1 - openMargins);
    if (reach <= height || black.a <= 0) return;
    device->painter.Enter(fit, 1);
    device->painter.Fill({{-width, height}, {width, reach}}, black);
    device->painter.Fill({{-width, -reach}, {width, -height}}, black);
}

void Canvas::Paint(Vec2 pixels, bool oneOfMany) {
    // Also makes the device if there is none, which the next line relies on.
    Collect(pixels, oneOfMany);
    SDL_Renderer* renderer = device->renderer.get();
    SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
    SDL_RenderSetClipRect(renderer, nullptr);
    SDL_RenderClear(renderer);
    // Nothing is drawn on the bars beside the canvas, unless those above and below it are open.
    const Matrix fit = Fit(pixels);
    const int width = static_cast<int>(std::lround(CanvasWidth * fit.a));
    const int height =
        openMargins > 0 ? static_cast<int>(pixels.y) : static_cast<int>(std::lround(CanvasHeight * fit.a));
    // Centred: 800 pixels shown in a window 1000 wide begin at 100.
    const SDL_Rect shown{(static_cast<int>(pixels.x) - width) / 2, (static_cast<int>(pixels.y) - height) / 2,
                         width, height};
    SDL_RenderSetClipRect(renderer, &shown);
    work.drawCalls = device->painter.Finish(*renderer);
}

void Canvas::Visit(const SceneObject& object, const Matrix& outer, float opacity) {
    // Leaving here skips everything below the object too, as do the two returns that follow.
    if (!object.IsActive()) return;
    const Matrix place = outer * object.ToParent();
    // Seen from the side, or scaled to nothing.
    if (place.Determinant() == 0) return;
    // A group at 0.5 inside another at 0.5 leaves 0.25.
    if (const auto* group = object.Get<CanvasGroup>()) opacity *= std::clamp(group->alpha, 0.0f, 1.0f);
    // Written this way round so that an alpha that is no number also ends here.
    if (!(opacity > 0)) return;

    ++work.objects;
    Painter& painter = device->painter;
    for (const auto& component : object.Components()) {
        auto* graphic = dynamic_cast<Graphic*>(component.get());
        if (!graphic) continue;
        // No dye means that the graphic keeps its own colour; a dye without an answer leaves it
        // out, but its children are still visited.
        const std::optional<Color> color = dye ? (*dye)(*graphic) : std::nullopt;
        if (dye && !color) continue;
        painter.Enter(place, opacity, color);
        try {
            graphic->Paint(painter);
        } catch (...) {
            // One graphic that fails does not cost the rest of the picture.
            LogEscaped(graphic);
        }
    }
    // The object's own clip is added after its graphics are painted, so it cuts only what lies
    // below. Going back to the old count afterwards frees the siblings from it, while clips from
    // further up stay.
    const std::size_t clips = painter.clipper.Count();
    if (const auto* clip = object.Get<Clip>()) painter.clipper.Add(object.LocalRect(), clip->radius, place);
    for (int i = 0; i < object.ChildCount(); ++i) Visit(object.Child(i), place, opacity);
    painter.clipper.KeepFirst(clips);
}

} // namespace engine
