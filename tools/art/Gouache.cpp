#include "Gouache.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <map>
#include <png.h>
#include <stdexcept>
#include <utility>
#include <vector>

namespace {

// How much of a colour changes at most
constexpr float Wash = 0.045f;
constexpr float Fibres = 0.03f;
constexpr float Edge = 0.275f;
constexpr int EdgeWidth = 3;

// The same everywhere, so that pictures that lie on one another fit together.
float Dot(int x, int y, std::uint32_t seed) {
    std::uint32_t n = std::uint32_t(x) * 374761393u + std::uint32_t(y) * 668265263u + seed * 2246822519u;
    n = (n ^ (n >> 13)) * 1274126177u;
    return float((n ^ (n >> 16)) & 0xffff) / 32767.5f - 1;
}

float Cloud(float x, float y, std::uint32_t seed) {
    const int left = int(std::floor(x)), top = int(std::floor(y));
    const auto ease = [](float t) { return t * t * (3 - 2 * t); };
    const float u = ease(x - float(left)), v = ease(y - float(top));
    const float above = std::lerp(Dot(left, top, seed), Dot(left + 1, top, seed), u);
    return std::lerp(above, std::lerp(Dot(left, top + 1, seed), Dot(left + 1, top + 1, seed), u), v);
}

// How bright the hand and the paper make each dot. Pictures of one size share it.
const std::vector<float>& Paper(int wide, int high) {
    static std::map<std::pair<int, int>, std::vector<float>> papers;
    auto& paper = papers[{wide, high}];
    if (!paper.empty()) return paper;
    paper.reserve(std::size_t(wide) * std::size_t(high));
    for (int y = 0; y < high; ++y) {
        for (int x = 0; x < wide; ++x) {
            const float fx = float(x), fy = float(y);
            // Brushes go a little slantwise.
            const float wash =
                0.6f * Cloud(fx / 190 + fy / 700, fy / 90, 1) + 0.4f * Cloud(fx / 46 + fy / 160, fy / 19, 2);
            // In few steps, which keeps the files small.
            const float fibres = std::round(2 * Cloud(fx / 3.2f, fy / 2.2f, 3)) / 2;
            paper.push_back(1 + std::round(Wash * wash * 100) / 100 + Fibres * fibres);
        }
    }
    return paper;
}

} // namespace

void PaintByHand(cairo_surface_t& picture) {
    const int wide = cairo_image_surface_get_width(&picture), high = cairo_image_surface_get_height(&picture);
    const int stride = cairo_image_surface_get_stride(&picture);
    std::uint8_t* data = cairo_image_surface_get_data(&picture);
    const std::vector<float>& paper = Paper(wide, high);
    std::vector<float> light;
    light.reserve(paper.size());
    for (int y = 0; y < high; ++y) {
        const std::uint8_t* dot = data + y * stride;
        for (int x = 0; x < wide; ++x, dot += 4)
            light.push_back(0.11f * dot[0] + 0.59f * dot[1] + 0.3f * dot[2]);
    }
    for (int y = 0; y < high; ++y) {
        const float* row = &light[std::size_t(y * wide)];
        const float* above = &light[std::size_t(std::max(y - EdgeWidth, 0) * wide)];
        const float* below = &light[std::size_t(std::min(y + EdgeWidth, high - 1) * wide)];
        std::uint8_t* dot = data + y * stride;
        for (int x = 0; x < wide; ++x, dot += 4) {
            if (dot[3] == 0) continue;
            const float around = (row[std::max(x - EdgeWidth, 0)] + row[std::min(x + EdgeWidth, wide - 1)] +
                                  above[x] + below[x]) /
                                 4;
            const float paint = paper[std::size_t(y * wide + x)] - Edge * std::abs(row[x] - around) / 255;
            for (int i = 0; i < 3; ++i) {
                dot[i] = std::uint8_t(std::clamp(float(dot[i]) * paint, 0.0f, float(dot[3])));
            }
        }
    }
    cairo_surface_mark_dirty(&picture);
}

void DrawInChalk(cairo_surface_t& picture) {
    const int wide = cairo_image_surface_get_width(&picture), high = cairo_image_surface_get_height(&picture);
    for (int y = 0; y < high; ++y) {
        std::uint8_t* dot =
            cairo_image_surface_get_data(&picture) + y * cairo_image_surface_get_stride(&picture);
        for (int x = 0; x < wide; ++x, dot += 4) {
            const float chalk =
                std::clamp(0.9f + 0.7f * Cloud(float(x) / 1.5f, float(y) / 1.5f, 4), 0.4f, 1.0f);
            for (int i = 0; i < 4; ++i) dot[i] = std::uint8_t(float(dot[i]) * chalk);
        }
    }
    cairo_surface_mark_dirty(&picture);
}

void SavePainted(cairo_surface_t& picture, const std::string& file) {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = png_uint_32(cairo_image_surface_get_width(&picture));
    image.height = png_uint_32(cairo_image_surface_get_height(&picture));
    image.format = PNG_FORMAT_BGRA;
    // Looking for rows that are alike takes long, and grain has none.
    image.flags = PNG_IMAGE_FLAG_FAST;
    std::vector<std::uint8_t> dots;
    dots.reserve(PNG_IMAGE_SIZE(image));
    for (png_uint_32 y = 0; y < image.height; ++y) {
        const std::uint8_t* dot = cairo_image_surface_get_data(&picture) +
                                  y * std::size_t(cairo_image_surface_get_stride(&picture));
        for (png_uint_32 x = 0; x < image.width; ++x, dot += 4) {
            const int opacity = std::max<int>(dot[3], 1);
            for (int i = 0; i < 3; ++i) dots.push_back(std::uint8_t((dot[i] * 255 + opacity / 2) / opacity));
            dots.push_back(dot[3]);
        }
    }
    if (!png_image_write_to_file(&image, file.c_str(), 0, dots.data(), 0, nullptr)) {
        throw std::runtime_error("cannot write " + file + ": " + image.message);
    }
}
