#include "engine/Textures.h"

#include "engine/Log.h"
#include "engine/Resources.h"

#include <SDL.h>
#include <SDL_image.h>

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace engine {

namespace {

constexpr int LargestPage = 4096;
// When there are more pages than this, all are emptied and filled with what is still in use.
constexpr std::size_t MostPages = 3;
// From this many pixels on a picture has a texture of its own.
constexpr int BackgroundPixels = 1000 * 700;
constexpr std::size_t MostBackgrounds = 8;
// Around each thing on a page its own border is repeated, so that stretching it does not draw in a neighbour.
constexpr int Border = 1;
constexpr int WhiteSize = 4;

SurfacePointer LoadPicture(const Sprite& sprite) {
    const auto file = Resources::Folder() / (sprite.path + ".png");
    const SurfacePointer loaded(IMG_Load(file.c_str()));
    SurfacePointer picture(loaded ? SDL_ConvertSurfaceFormat(loaded.get(), SDL_PIXELFORMAT_ARGB8888, 0)
                                  : nullptr);
    if (!picture) {
        log::Error("the picture " + sprite.path + " cannot be shown: " + IMG_GetError());
        return nullptr;
    }
    SDL_PremultiplyAlpha(picture->w, picture->h, SDL_PIXELFORMAT_ARGB8888, picture->pixels, picture->pitch,
                         SDL_PIXELFORMAT_ARGB8888, picture->pixels, picture->pitch);
    return picture;
}

TexturePointer MakeTexture(SDL_Renderer& renderer, int width, int height) {
    TexturePointer texture(
        SDL_CreateTexture(&renderer, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STATIC, width, height));
    if (!texture) throw std::runtime_error(std::string("no texture: ") + SDL_GetError());
    // Colours come multiplied by their opacity: soft edges stay clean when they are stretched.
    SDL_SetTextureBlendMode(texture.get(), SDL_ComposeCustomBlendMode(
                                               SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA,
                                               SDL_BLENDOPERATION_ADD, SDL_BLENDFACTOR_ONE,
                                               SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD));
    SDL_SetTextureScaleMode(texture.get(), SDL_ScaleModeLinear);
    return texture;
}

// Part of a texture as shares of it, upside up.
Rect ShareOf(const SDL_Rect& area, int size) {
    const float share = 1.0f / static_cast<float>(size);
    return {Vec2{static_cast<float>(area.x), static_cast<float>(area.y + area.h)} * share,
            Vec2{static_cast<float>(area.x + area.w), static_cast<float>(area.y)} * share};
}

// The picture with its outermost pixels repeated all around.
SurfacePointer WithBorder(const SDL_Surface& picture) {
    SurfacePointer wide(SDL_CreateRGBSurfaceWithFormat(0, picture.w + 2 * Border, picture.h + 2 * Border, 32,
                                                       SDL_PIXELFORMAT_ARGB8888));
    const auto rowOf = [](const SDL_Surface& surface, int y) {
        return reinterpret_cast<Uint32*>(static_cast<char*>(surface.pixels) +
                                         static_cast<std::ptrdiff_t>(y) * surface.pitch);
    };
    for (int y = 0; y < wide->h; ++y) {
        const Uint32* from = rowOf(picture, std::clamp(y - Border, 0, picture.h - 1));
        Uint32* to = rowOf(*wide, y);
        std::copy_n(from, picture.w, to + Border);
        std::fill_n(to, Border, from[0]);
        std::fill_n(to + Border + picture.w, Border, from[picture.w - 1]);
    }
    return wide;
}

} // namespace

void FreeTexture::operator()(SDL_Texture* texture) const {
    SDL_DestroyTexture(texture);
}

Textures::Textures(SDL_Renderer& renderer, Fonts& fonts) : renderer(renderer), fonts(fonts) {
    SDL_RendererInfo info{};
    SDL_GetRendererInfo(&renderer, &info);
    pageSize = info.max_texture_width > 0 ? std::min(LargestPage, info.max_texture_width) : LargestPage;
    AddPage();
}

void Textures::Begin() {
    ++pictures;
    if (pages.size() > MostPages) {
        pages.clear();
        sprites.clear();
        letters.clear();
        AddPage();
    }
    while (backgrounds.size() > MostBackgrounds) {
        const auto oldest =
            std::min_element(backgrounds.begin(), backgrounds.end(), [](const auto& a, const auto& b) {
                return a.second.lastUse < b.second.lastUse;
            });
        if (oldest->second.lastUse + 1 >= pictures) break;
        backgrounds.erase(oldest);
    }
}

void Textures::AddPage() {
    Page& page = pages.emplace_back();
    page.texture = MakeTexture(renderer, pageSize, pageSize);
    // The first thing on each page is white.
    const std::vector<Uint32> white(WhiteSize * WhiteSize, 0xFFFFFFFF);
    const SDL_Rect area{0, 0, WhiteSize, WhiteSize};
    SDL_UpdateTexture(page.texture.get(), &area, white.data(), WhiteSize * sizeof(Uint32));
    page.shelves.push_back({0, WhiteSize, pageSize});
    page.used = WhiteSize;
}

TexturePart Textures::White(SDL_Texture* preferred) const {
    const auto same = std::find_if(pages.begin(), pages.end(),
                                   [&](const Page& page) { return page.texture.get() == preferred; });
    const float middle = 0.5f * WhiteSize / static_cast<float>(pageSize);
    return {same == pages.end() ? pages.front().texture.get() : preferred,
            {{middle, middle}, {middle, middle}}};
}

TexturePart Textures::Pack(const SDL_Surface& picture) {
    const SurfacePointer wide = WithBorder(picture);
    const auto fits = [&](const Shelf& shelf) {
        return shelf.height >= wide->h && shelf.height <= wide->h + wide->h / 4 + 2 &&
               shelf.end + wide->w <= pageSize;
    };
    for (bool grown = false;; grown = true) {
        for (Page& page : pages) {
            auto shelf = std::find_if(page.shelves.begin(), page.shelves.end(), fits);
            if (shelf == page.shelves.end()) {
                if (page.used + wide->h > pageSize) continue;
                page.shelves.push_back({page.used, wide->h, 0});
                page.used += wide->h;
                shelf = std::prev(page.shelves.end());
            }
            const SDL_Rect area{shelf->end, shelf->y, wide->w, wide->h};
            shelf->end += wide->w;
            SDL_UpdateTexture(page.texture.get(), &area, wide->pixels, wide->pitch);
            return {page.texture.get(),
                    ShareOf({area.x + Border, area.y + Border, picture.w, picture.h}, pageSize)};
        }
        if (grown) return {};
        AddPage();
    }
}

TexturePart Textures::MakeBackground(const SpritePointer& sprite, const SDL_Surface& picture) {
    Background& background = backgrounds[sprite];
    background.texture = MakeTexture(renderer, picture.w, picture.h);
    background.lastUse = pictures;
    SDL_UpdateTexture(background.texture.get(), nullptr, picture.pixels, picture.pitch);
    return {background.texture.get(), {{0, 1}, {1, 0}}};
}

TexturePart Textures::Find(const SpritePointer& sprite) {
    if (const auto known = sprites.find(sprite); known != sprites.end()) return known->second;
    if (const auto known = backgrounds.find(sprite); known != backgrounds.end()) {
        known->second.lastUse = pictures;
        return {known->second.texture.get(), {{0, 1}, {1, 0}}};
    }
    const SurfacePointer picture = LoadPicture(*sprite);
    if (picture &&
        (picture->w * picture->h >= BackgroundPixels || std::max(picture->w, picture->h) > pageSize / 2)) {
        return MakeBackground(sprite, *picture);
    }
    return sprites[sprite] = picture ? Pack(*picture) : TexturePart{};
}

const Textures::Letter& Textures::FindLetter(int shape, int size) {
    const auto index = static_cast<std::size_t>(shape);
    if (index >= letters.size()) letters.resize(index + 1);
    std::vector<Letter>& sizes = letters[index];
    for (const Letter& known : sizes) {
        if (known.size == size) return known;
    }
    const Fonts::Shape& wanted = fonts.GetShape(shape);
    const Fonts::Letter drawn = fonts.Draw(wanted.letter, wanted.bold, size);
    Letter& letter = sizes.emplace_back();
    letter.size = size;
    if (drawn.picture) {
        letter.picture = Pack(*drawn.picture);
        letter.left = drawn.left;
        letter.top = drawn.top;
        letter.width = drawn.picture->w;
        letter.height = drawn.picture->h;
    }
    return letter;
}

} // namespace engine
