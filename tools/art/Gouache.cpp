/*
 * Makes flat cairo pictures look handmade, changing their pixels in place. PaintByHand multiplies
 * the colours by a paper grain and darkens them along edges, while DrawInChalk thins colour and
 * alpha alike. Both rest on Cloud, which blends the fixed noise of Dot, so a given spot gets the
 * same grain in each run. Pixels are read as four bytes with alpha last, and cairo is told at the
 * end that they have changed.
 */
#include "Gouache.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <map>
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
    // Unsigned numbers wrap round on overflow, which the mixing relies on. The lowest 16 bits end
    // up between -1 and 1.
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

// Steps that the eye doesn't see, and squares of two dots with one grain: both halve the files.
constexpr float Step = 0.01f;
constexpr int Grain = 2;

// How bright the hand and the paper make each square. Pictures of one size share it.
const std::vector<float>& Paper(int wide, int high) {
    static std::map<std::pair<int, int>, std::vector<float>> papers;
    // References into a std::map stay valid when other sizes are added. An empty entry means that
    // this size is new.
    auto& paper = papers[{wide, high}];
    if (!paper.empty()) return paper;
    for (int y = 0; y < high; y += Grain) {
        for (int x = 0; x < wide; x += Grain) {
            const float fx = float(x), fy = float(y);
            // Brushes go a little slantwise.
            const float wash =
                0.6f * Cloud(fx / 190 + fy / 700, fy / 90, 1) + 0.4f * Cloud(fx / 46 + fy / 160, fy / 19, 2);
            const float fibres = std::round(2 * Cloud(fx / 3.2f, fy / 2.2f, 3)) / 2;
            // With a wash of 0.8 and fibres of 0.5 the square gets 1 + 0.04 + 0.015 = 1.055.
            paper.push_back(1 + std::round(Wash * wash / Step) * Step + Fibres * fibres);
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
    // The brightness is copied first, so that edges are measured against neighbours that haven't
    // been painted yet.
    std::vector<float> light;
    light.reserve(std::size_t(wide) * std::size_t(high));
    for (int y = 0; y < high; ++y) {
        const std::uint8_t* dot = data + y * stride;
        for (int x = 0; x < wide; ++x, dot += 4)
            light.push_back(0.11f * dot[0] + 0.59f * dot[1] + 0.3f * dot[2]);
    }
    for (int y = 0; y < high; ++y) {
        // Rows of squares, rounded up: at a width of 5 each has 3, so y = 3 starts at entry 3.
        const float* grain = &paper[std::size_t(y / Grain * ((wide + Grain - 1) / Grain))];
        const float* row = &light[std::size_t(y * wide)];
        const float* above = &light[std::size_t(std::max(y - EdgeWidth, 0) * wide)];
        const float* below = &light[std::size_t(std::min(y + EdgeWidth, high - 1) * wide)];
        std::uint8_t* dot = data + y * stride;
        for (int x = 0; x < wide; ++x, dot += 4) {
            if (dot[3] == 0) continue;
            const float around = (row[std::max(x - EdgeWidth, 0)] + row[std::min(x + EdgeWidth, wide - 1)] +
                                  above[x] + below[x]) /
                                 4;
            // A dot that differs from its surroundings by 51 gets 0.275 * 51 / 255 = 0.055, cut to
            // 0.05.
            const float edge = std::floor(Edge * std::abs(row[x] - around) / 255 / Step) * Step;
            const float paint = grain[x / Grain] - edge;
            for (int i = 0; i < 3; ++i) {
                // Colours are premultiplied in cairo and must not exceed alpha.
                dot[i] = std::uint8_t(std::clamp(float(dot[i] | 1) * paint, 0.0f, float(dot[3])));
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
            // Scaling alpha too keeps the premultiplied colours valid and lets the background show
            // through.
            for (int i = 0; i < 4; ++i) dot[i] = std::uint8_t(float(dot[i]) * chalk);
        }
    }
    cairo_surface_mark_dirty(&picture);
}
