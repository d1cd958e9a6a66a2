#pragma once

#include "engine/Fonts.h"
#include "engine/Geometry.h"
#include "engine/PictureReader.h"
#include "engine/Sprite.h"
#include "engine/Surface.h"

#include <array>
#include <cstdint>
#include <memory>
#include <unordered_map>
#include <vector>

struct SDL_Renderer;
struct SDL_Texture;

namespace engine {

struct FreeTexture {
    void operator()(SDL_Texture* texture) const;
};
using TexturePointer = std::unique_ptr<SDL_Texture, FreeTexture>;

// A part of a texture; the lower left corner of what it shows is at min.
struct TexturePart {
    SDL_Texture* texture = nullptr;
    Rect part;
};

// Keeps pictures and letters side by side on large textures, so that a whole screen is drawn in a few calls.
// A place's background is as large as the screen and has a texture of its own, for as long as it is in use.
class Textures {
public:
    Textures(SDL_Renderer& renderer, Fonts& fonts);

    Fonts& GetFonts() const { return fonts; }
    // Whether the processor draws, on a computer without OpenGL. SDL then knows only the usual way to lay
    // colours over each other, and reckons wrongly in large triangles.
    bool AreDrawnByHand() const { return drawnByHand; }

    // Begins a picture: what has not been used for long may go.
    void Begin();
    // Makes one of the large textures that will be wanted next, if none is ready: emptying so much memory
    // takes as long as drawing a picture.
    void MakeRoom();

    // A picture that is shown so many times smaller than its file is drawn from a smaller copy of it: else
    // its fine lines would flicker. No texture when the file cannot be read; that has been logged.
    // Nor is there one, for a few pictures, when the file has still to be read and that may come late.
    TexturePart Find(const SpritePointer& sprite, float timesSmaller = 1, bool mayComeLate = false);
    // Begins to read a picture, so that it is there when it is needed: next, or some day.
    void Expect(const SpritePointer& sprite, bool next);
    static bool IsBackground(const Sprite& sprite);
    // A spot that is white all over.
    TexturePart White(SDL_Texture* preferred) const;

    struct Letter {
        TexturePart picture;
        // In pixels, from the pen on the baseline to the upper left corner.
        int left = 0, top = 0, width = 0, height = 0;
        // How large the font was.
        int size = 0;
    };
    // A letter drawn for the size that it has in pixels.
    const Letter& FindLetter(int shape, int size);

private:
    // A row of things of about the same height.
    struct Shelf {
        int y, height, end;
    };
    struct Page {
        TexturePointer texture;
        std::vector<Shelf> shelves;
        int used = 0;
    };
    struct Picture {
        bool loaded = false;
        TexturePart part;
        // Only a background has one.
        TexturePointer ownTexture;
        std::uint64_t lastUse = 0;
    };
    // The file's own size, a half, a quarter and an eighth of it.
    using PictureSizes = std::array<Picture, 4>;

    struct Room {
        int width, height;
        TexturePointer ready;
    };

    TexturePointer TakeRoom(int width, int height);
    void AddPage();
    TexturePart Pack(const SDL_Surface& picture);
    void Load(Picture& picture, const SpritePointer& sprite, int halvings);
    void EmptyPages();
    void DropOldBackgrounds();

    SDL_Renderer& renderer;
    Fonts& fonts;
    int pageSize;
    bool drawnByHand;
    std::uint64_t now = 0;
    // For a page and for a background.
    std::array<Room, 2> rooms;
    std::vector<Page> pages;
    std::unordered_map<SpritePointer, PictureSizes> pictures;
    PictureReader reader;
    std::size_t backgrounds = 0;
    // For each shape the sizes it was drawn in.
    std::vector<std::vector<Letter>> letters;
};

} // namespace engine
