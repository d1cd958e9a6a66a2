#pragma once

#include "engine/Geometry.h"
#include "engine/Sprite.h"
#include "engine/Surface.h"
#include "engine/World.h"

#include <filesystem>
#include <functional>
#include <memory>
#include <optional>

struct SDL_Window;

namespace engine {

class Graphic;

// What the player sees. Draws all active objects, parents before children and siblings in their order.
// Needs no screen: until somebody looks, nothing of it exists but this object.
class Canvas : public Service {
public:
    explicit Canvas(World& world);
    ~Canvas() override;

    // Draws into this window from now on. Without one, into an invisible one as large as the canvas.
    void UseWindow(SDL_Window* window);
    // This will be seen next: reads its file meanwhile, so that nothing has to wait for it.
    void Expect(const SpritePointer& sprite);
    // All pictures of a screen that may be opened some day. Backgrounds take much room until then.
    void ExpectSomeDay(const SceneObject& screen, bool withBackgrounds);
    // Gets ready for pictures that nobody has seen yet, a little at a time.
    void MakeRoom();
    // Draws a picture and shows it.
    void Draw();
    // Gathers what a picture of that size shows, and draws nothing yet.
    void Collect(Vec2 pixels, bool oneOfMany = false);
    // The whole canvas at its own size as a PNG file, whatever the window's size, or what a window of another
    // size would show; false when that fails.
    bool SavePicture(const std::filesystem::path& file, Vec2 pixels = {CanvasWidth, CanvasHeight});
    // The same in memory.
    SurfacePointer TakePicture(Vec2 pixels = {CanvasWidth, CanvasHeight});
    // A colour for each graphic in place of its own; whatever gets none is left out.
    using Dye = std::function<std::optional<Color>(const Graphic&)>;
    // Shows what lies on what: in black a graphic is its own shadow, and white words stand out from it.
    SurfacePointer TakePicture(Vec2 pixels, const Dye& colors);

    // Where the canvas lies in a window of that size: pixels from the upper left corner.
    static Matrix Fit(Vec2 pixels);

    // The window has that size now.
    void Resize(Vec2 pixels) { window = pixels; }
    Vec2 Window() const { return window; }
    // How many times higher than the canvas the window is: 1 for 16:9, and for whatever is wider.
    float HeightOfWindow() const;
    // What such a window shows above and below the canvas: black at 0, and at 1 whatever reaches out there.
    float openMargins = 0;

    // How much work the last picture was.
    struct Work {
        int drawCalls = 0;
        int objects = 0;
    };
    const Work& LastWork() const { return work; }

private:
    struct Device;

    Device& GetDevice();
    void Paint(Vec2 pixels, bool oneOfMany);
    void CloseMargins(const Matrix& fit, Vec2 pixels);
    void Visit(const SceneObject& object, const Matrix& outer, float opacity);

    World& world;
    std::unique_ptr<Device> device;
    // While such a picture is taken
    const Dye* dye = nullptr;
    Work work;
    Vec2 window{CanvasWidth, CanvasHeight};
};

} // namespace engine
