/*
 * Turns sprites and letters into parts of textures, small ones packed together on shared pages and
 * large pictures each in a texture of its own. Find and FindLetter load or draw what is asked for
 * the first time and remember where it went. Begin counts the pictures drawn and throws out what
 * has become too much. It can free textures, so parts handed out earlier must be asked for again
 * after it.
 */
#include "engine/Textures.h"

#include "engine/Log.h"

#include <SDL.h>
#include <SDL_image.h>

#include <algorithm>
#include <stdexcept>

namespace engine {

namespace {

// A new page comes in the middle of the game, and clearing a larger one would be seen.
constexpr int LargestPage = 2048;
// When there are more pages than this, all are emptied and filled with what is still in use.
constexpr std::size_t MostPages = 12;
// From this many pixels on a picture has a texture of its own.
constexpr int BackgroundPixels = 1000 * 700;
// Not a hard limit: above it Begin drops only those that the last picture did not use.
constexpr std::size_t MostBackgrounds = 8;
// Around each thing on a page its own border is repeated, so that stretching it does not draw in a neighbour.
constexpr int Border = 1;
constexpr int WhiteSize = 4;

// Counts the area, not the sides: 1024 by 768 is 786432 pixels and passes, 1000 by 699 does not.
bool IsBackground(int width, int height) {
    return width * height >= BackgroundPixels;
}

// Each pixel is the mean of four.
SurfacePointer HalfOf(const SDL_Surface& picture) {
    // Sides are rounded down but stay at least 1. A width of 5 gives 2 and leaves out the last
    // column; a width of 1 uses its one column twice.
    SurfacePointer half = MakeSurface(std::max(1, picture.w / 2), std::max(1, picture.h / 2));
    for (int y = 0; y < half->h; ++y) {
        const Uint32* upper = RowOf(picture, 2 * y);
        const Uint32* lower = RowOf(picture, std::min(2 * y + 1, picture.h - 1));
        Uint32* to = RowOf(*half, y);
        for (int x = 0; x < half->w; ++x) {
            const int left = 2 * x, right = std::min(left + 1, picture.w - 1);
            for (int shift = 0; shift < 32; shift += 8) {
                const auto channel = [&](Uint32 pixel) { return pixel >> shift & 0xFF; };
                const Uint32 sum = channel(upper[left]) + channel(upper[right]) + channel(lower[left]) +
                                   channel(lower[right]);
                // Adding 2 rounds to the nearest: a sum of 766 gives 192, not 191. The channels
                // are gathered with "or", so the new surface must start out all zero.
                to[x] |= (sum + 2) / 4 << shift;
            }
        }
    }
    return half;
}

TexturePointer MakeTexture(SDL_Renderer& renderer, int width, int height) {
    TexturePointer texture(
        SDL_CreateTexture(&renderer, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STATIC, width, height));
    if (!texture) throw std::runtime_error(std::string("no texture: ") + SDL_GetError());
    // Colours come multiplied by their opacity: soft edges stay clean when they are stretched.
    const SDL_BlendMode clean = SDL_ComposeCustomBlendMode(
        SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD, SDL_BLENDFACTOR_ONE,
        SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD);
    // The usual way leaves soft edges a little dark.
    if (SDL_SetTextureBlendMode(texture.get(), clean) != 0)
        SDL_SetTextureBlendMode(texture.get(), SDL_BLENDMODE_BLEND);
    // Linear scaling mixes in neighbouring pixels, which is why WithBorder surrounds whatever goes
    // on a page.
    SDL_SetTextureScaleMode(texture.get(), SDL_ScaleModeLinear);
    return texture;
}

// Part of a texture as shares of it, upside up.
Rect ShareOf(const SDL_Rect& area, int width, int height) {
    const Vec2 share{1.0f / static_cast<float>(width), 1.0f / static_cast<float>(height)};
    // The lower edge comes first, as rows are counted downwards here: the area 0, 0, 4, 4 of an 8
    // by 8 texture becomes (0, 0.5) and (0.5, 0).
    return {share * Vec2{static_cast<float>(area.x), static_cast<float>(area.y + area.h)},
            share * Vec2{static_cast<float>(area.x + area.w), static_cast<float>(area.y)}};
}

// The picture with its outermost pixels repeated all around.
SurfacePointer WithBorder(const SDL_Surface& picture) {
    SurfacePointer wide = MakeSurface(picture.w + 2 * Border, picture.h + 2 * Border);
    for (int y = 0; y < wide->h; ++y) {
        // Clamping the row repeats the first and last rows, and as each row is widened too, the
        // corners are filled as well. A 3 by 2 picture becomes 5 by 4.
        const Uint32* from = RowOf(picture, std::clamp(y - Border, 0, picture.h - 1));
        Uint32* to = RowOf(*wide, y);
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
    drawnByHand = info.flags & SDL_RENDERER_SOFTWARE;
    pageSize = info.max_texture_width > 0 ? std::min(LargestPage, info.max_texture_width) : LargestPage;
    // Sizes worth having ready: a page and a full canvas. They must be set before AddPage, which
    // asks for a room; as none is ready yet, the first page is made on the spot.
    rooms = {{{pageSize, pageSize, nullptr},
              {static_cast<int>(CanvasWidth), static_cast<int>(CanvasHeight), nullptr}}};
    AddPage();
    // Before other threads need it.
    IMG_Init(IMG_INIT_PNG);
}

void Textures::Begin() {
    ++now;
    if (pages.size() > MostPages) EmptyPages();
    if (backgrounds > MostBackgrounds) DropOldBackgrounds();
}

// Makes at most one texture per call, so that the cost is spread, and nothing when both rooms are
// ready.
void Textures::MakeRoom() {
    const auto taken = std::ranges::find_if(rooms, [](const Room& room) { return !room.ready; });
    if (taken != rooms.end()) taken->ready = MakeTexture(renderer, taken->width, taken->height);
}

// The size must match exactly. Moving the texture out leaves the room empty, so a later MakeRoom
// fills it again.
TexturePointer Textures::TakeRoom(int width, int height) {
    for (Room& room : rooms) {
        if (room.ready && room.width == width && room.height == height) return std::move(room.ready);
    }
    return MakeTexture(renderer, width, height);
}

void Textures::EmptyPages() {
    for (auto& [sprite, sizes] : pictures) {
        for (Picture& picture : sizes) {
            // Resetting also clears the loaded mark, so the next Find loads the picture again.
            // Pictures with their own texture do not depend on the pages and stay.
            if (!picture.ownTexture) picture = {};
        }
    }
    letters.clear();
    pages.clear();
    // White falls back on the first page, so there must be at least one.
    AddPage();
}

// Keeps those of the last picture, however many they are.
void Textures::DropOldBackgrounds() {
    for (auto& [sprite, sizes] : pictures) {
        for (Picture& picture : sizes) {
            // Begin has already counted on: when now is 10, a picture last used at 9 stays and one
            // last used at 8 goes.
            if (!picture.ownTexture || picture.lastUse + 1 >= now) continue;
            picture = {};
            --backgrounds;
        }
    }
}

void Textures::AddPage() {
    Page& page = pages.emplace_back();
    page.texture = TakeRoom(pageSize, pageSize);
    // The first thing on each page is white.
    const std::vector<Uint32> white(WhiteSize * WhiteSize, 0xFFFFFFFF);
    const SDL_Rect area{0, 0, WhiteSize, WhiteSize};
    SDL_UpdateTexture(page.texture.get(), &area, white.data(), WhiteSize * sizeof(Uint32));
    // Its end is set to the page's full width, so nothing is ever packed beside the white.
    page.shelves.push_back({0, WhiteSize, pageSize});
    page.used = WhiteSize;
}

// Staying on the preferred texture spares a change of texture; one that is not a page gives the
// first page instead. The point lies 2 pixels into the 4 by 4 square, so linear scaling meets only
// white.
TexturePart Textures::White(SDL_Texture* preferred) const {
    const auto same = std::find_if(pages.begin(), pages.end(),
                                   [&](const Page& page) { return page.texture.get() == preferred; });
    const float middle = 0.5f * WhiteSize / static_cast<float>(pageSize);
    return {same == pages.end() ? pages.front().texture.get() : preferred,
            {{middle, middle}, {middle, middle}}};
}

// Pages are filled in shelves, rows that grow to the right. A shelf may be a little too high, but
// not wastefully so: something 20 high with its border takes shelves of 20 to 27. A page without a
// fitting shelf opens a new one if there is height left, before later pages are tried. When no
// page has room, one is added and the search runs once more; if that fails too, the part is empty.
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
                    ShareOf({area.x + Border, area.y + Border, picture.w, picture.h}, pageSize, pageSize)};
        }
        if (grown) return {};
        AddPage();
    }
}

bool Textures::IsBackground(const Sprite& sprite) {
    return engine::IsBackground(static_cast<int>(sprite.pixels.x), static_cast<int>(sprite.pixels.y));
}

void Textures::Expect(const SpritePointer& sprite, bool next) {
    // One loaded size is enough to skip this, even if another size will be wanted.
    if (std::ranges::none_of(pictures[sprite], &Picture::loaded)) reader.Expect(sprite, next);
}

void Textures::Load(Picture& picture, const SpritePointer& sprite, int halvings) {
    // Set before anything can fail, so a picture that cannot be read is reported once and not
    // tried again at each Find, until EmptyPages resets it.
    picture.loaded = true;
    SurfacePointer pixels = reader.Take(sprite);
    if (!pixels) return log::Error("the picture " + sprite->path + " cannot be shown");
    for (int i = 0; i < halvings; ++i) pixels = HalfOf(*pixels);
    // Judged after halving, so a large picture drawn small can still go on a page. With a page of
    // 2048 the longest side is 2042: with its border 2044, which just fits under the white strip
    // of 4.
    if (!engine::IsBackground(pixels->w, pixels->h) &&
        std::max(pixels->w, pixels->h) <= pageSize - WhiteSize - 2 * Border) {
        picture.part = Pack(*pixels);
        return;
    }
    // The processor may read a little past the edge.
    const int border = drawnByHand ? Border : 0;
    if (border > 0) pixels = WithBorder(*pixels);
    picture.ownTexture = TakeRoom(pixels->w, pixels->h);
    SDL_UpdateTexture(picture.ownTexture.get(), nullptr, pixels->pixels, pixels->pitch);
    const SDL_Rect area{border, border, pixels->w - 2 * border, pixels->h - 2 * border};
    picture.part = {picture.ownTexture.get(), ShareOf(area, pixels->w, pixels->h)};
    // Counts every picture with its own texture, also long narrow ones that merely do not fit a
    // page; DropOldBackgrounds counts them down again.
    ++backgrounds;
}

TexturePart Textures::Find(const SpritePointer& sprite, float timesSmaller, bool mayComeLate) {
    PictureSizes& sizes = pictures[sprite];
    int halvings = 0;
    // Halves only while the result is no smaller than what is drawn: 5 times smaller goes to 2.5,
    // then 1.25, so two halvings. The number of kept sizes limits it.
    for (; timesSmaller >= 2 && halvings + 1 < static_cast<int>(sizes.size()); timesSmaller /= 2) ++halvings;
    Picture& picture = sizes[static_cast<std::size_t>(halvings)];
    // The empty part means "not yet": nothing is marked as loaded, so the caller can simply ask
    // again later.
    if (!picture.loaded && mayComeLate && reader.Lacks(sprite)) {
        reader.Expect(sprite, true);
        return {};
    }
    if (!picture.loaded) Load(picture, sprite, halvings);
    picture.lastUse = now;
    return picture.part;
}

// The shape must not be negative, as it is used as an index. The reference points into a growing
// vector, so use it before asking for another size of the same shape.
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
    // A letter without a picture is remembered all the same, so it is not drawn again each time.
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
