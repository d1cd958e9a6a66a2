/*
 * Turns a cairo image with 4-byte dots into an 8-bit PNG through libpng's simplified interface,
 * undoing cairo's premultiplied colours on the way.
 */
#include "Png.h"

#include <cstddef>
#include <cstdint>
#include <png.h>
#include <stdexcept>
#include <vector>

void SavePng(cairo_surface_t& picture, const std::string& file) {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = png_uint_32(cairo_image_surface_get_width(&picture));
    image.height = png_uint_32(cairo_image_surface_get_height(&picture));
    image.flags = PNG_IMAGE_FLAG_FAST;
    // The stride is wider than the picture when it is cut out of a larger one.
    const auto stride = std::size_t(cairo_image_surface_get_stride(&picture));
    const std::uint8_t* data = cairo_image_surface_get_data(&picture);

    bool opaque = true;
    for (png_uint_32 y = 0; y < image.height && opaque; ++y) {
        for (png_uint_32 x = 0; x < image.width; ++x) opaque = opaque && data[y * stride + x * 4 + 3] == 255;
    }
    // Alpha is left out when no dot needs it. PNG_IMAGE_SIZE reads the format, so this must be set
    // first.
    image.format = opaque ? PNG_FORMAT_BGR : PNG_FORMAT_BGRA;
    std::vector<std::uint8_t> dots(PNG_IMAGE_SIZE(image));
    std::uint8_t* to = dots.data();
    for (png_uint_32 y = 0; y < image.height; ++y) {
        const std::uint8_t* dot = data + y * stride;
        for (png_uint_32 x = 0; x < image.width; ++x, dot += 4) {
            const int opacity = dot[3];
            // Half the opacity is added to round: a stored 64 at opacity 128 gives (16320 + 64) /
            // 128 = 128. Opacity 0 is taken out first, as it would divide by zero.
            for (int i = 0; i < 3; ++i) {
                *to++ = opacity == 255 ? dot[i]
                        : opacity == 0 ? 0
                                       : std::uint8_t((dot[i] * 255 + opacity / 2) / opacity);
            }
            if (!opaque) *to++ = dot[3];
        }
    }
    if (!png_image_write_to_file(&image, file.c_str(), 0, dots.data(), 0, nullptr)) {
        throw std::runtime_error("cannot write " + file + ": " + image.message);
    }
}
