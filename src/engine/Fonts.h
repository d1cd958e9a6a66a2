#pragma once

#include "engine/Surface.h"
#include "engine/World.h"

#include <cstdint>
#include <memory>
#include <unordered_map>
#include <vector>

namespace engine {

// The game's typeface. A letter stands in a cell as high as the font size, whose middle is the optical
// middle of a Chinese character, of a capital and of a digit alike.
class Fonts : public Service {
public:
    // The baseline lies so far above the cell's lower edge, as a share of the font size.
    static constexpr float Baseline = 0.15f;

    explicit Fonts(World& world);
    ~Fonts() override;

    // How far the next letter stands from this one, as a share of the font size.
    float Advance(char32_t letter, bool bold);

    // A letter at a font size, by number: what the glyphs of a text carry.
    struct Shape {
        char32_t letter;
        bool bold;
        float size;
        float width;
    };
    int FindShape(char32_t letter, bool bold, float size);
    const Shape& GetShape(int number) const { return shapes[static_cast<std::size_t>(number)]; }

    // A letter's picture, white and premultiplied, and where its upper left corner lies: pixels to the right
    // of the pen and above the baseline. No picture for a space.
    struct Letter {
        SurfacePointer picture;
        int left = 0;
        int top = 0;
    };
    Letter Draw(char32_t letter, bool bold, int pixels);

private:
    struct Face;

    Face& GetFace(bool bold);

    std::unique_ptr<Face> faces[2];
    std::vector<Shape> shapes;
    std::unordered_map<std::uint64_t, int> shapeNumbers;
};

} // namespace engine
