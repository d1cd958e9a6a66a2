/*
 * Renders one emoji in white with SDL_ttf, writes it as a PNG into memory and returns that as
 * base64, throwing when the font can't be opened, the picture hasn't the expected width or the PNG
 * can't be written.
 */
#include "Emoji.h"

#include <openssl/evp.h>
#include <SDL_image.h>
#include <SDL_ttf.h>

#include <memory>
#include <stdexcept>
#include <vector>

std::string DrawEmoji(const std::filesystem::path& font, const std::string& emoji) {
    // The font holds pictures of one size only; its glyphs are 136 wide.
    constexpr int pointSize = 109, glyphWidth = 136;

    static const int started = TTF_Init();
    std::unique_ptr<TTF_Font, decltype(&TTF_CloseFont)> opened(
        started == 0 ? TTF_OpenFont(font.c_str(), pointSize) : nullptr, TTF_CloseFont);
    if (!opened) throw std::runtime_error("cannot open the emoji font: " + std::string(TTF_GetError()));

    std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> glyph(
        TTF_RenderUTF8_Blended(opened.get(), emoji.c_str(), {255, 255, 255, 255}), SDL_FreeSurface);
    if (!glyph || glyph->w != glyphWidth) {
        throw std::runtime_error("the emoji font has no single picture for " + emoji);
    }

    std::vector<unsigned char> png(size_t(glyph->pitch) * glyph->h + 4096);
    SDL_RWops* out = SDL_RWFromMem(png.data(), int(png.size()));
    if (IMG_SavePNG_RW(glyph.get(), out, 0) != 0) throw std::runtime_error(IMG_GetError());
    auto length = int(SDL_RWtell(out));
    SDL_RWclose(out);

    // Base64 turns every 3 bytes, or what is left of them, into 4 characters: 100 bytes give 136.
    // EVP_EncodeBlock adds a closing zero, which needs the extra place and is cut off by the
    // resize.
    std::string text(4 * ((length + 2) / 3) + 1, '\0');
    text.resize(EVP_EncodeBlock(reinterpret_cast<unsigned char*>(text.data()), png.data(), length));
    return text;
}
