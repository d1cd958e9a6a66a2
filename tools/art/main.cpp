/*
 * Draws SVG sources into PNG files in one run and records what they were made of. For each source,
 * main resolves its links into one SVG text; Draw renders that with librsvg, reworks the pixels
 * for some folders and cuts them into the pictures. The files read are gathered on the way, and
 * the dependency file is written last, once the pictures are done.
 */
#include "Gouache.h"
#include "Picture.h"
#include "Png.h"

#include <cmath>
#include <fstream>
#include <iostream>
#include <librsvg/rsvg.h>
#include <stdexcept>
#include <vector>

namespace {

using Path = std::filesystem::path;

// The caller owns the handle through the pointer; the path serves only the message.
std::unique_ptr<RsvgHandle, decltype(&g_object_unref)> Read(const std::string& svg, const Path& png) {
    GError* error = nullptr;
    auto* drawing =
        rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(svg.data()), svg.size(), &error);
    if (!drawing) throw std::runtime_error("cannot draw " + png.string() + ": " + error->message);
    return {drawing, g_object_unref};
}

// Draws at the size that the drawing states. Several pictures of one size lie side by side in it.
void Draw(const std::string& svg, const std::vector<Path>& pictures) {
    const auto drawing = Read(svg, pictures[0]);
    double width = 0, height = 0;
    rsvg_handle_get_intrinsic_size_in_pixels(drawing.get(), &width, &height);
    const int count = int(pictures.size()), wide = int(std::ceil(width)), high = int(std::ceil(height));
    // The pictures share the width evenly: 300 dots for 3 pictures give 100 each, and 301 are
    // refused.
    if (wide % count != 0) {
        throw std::runtime_error("cannot cut " + pictures[0].string() + " into " + std::to_string(count));
    }

    const std::unique_ptr<cairo_surface_t, decltype(&cairo_surface_destroy)> row(
        cairo_image_surface_create(CAIRO_FORMAT_ARGB32, wide, high), cairo_surface_destroy);
    const std::unique_ptr<cairo_t, decltype(&cairo_destroy)> pen(cairo_create(row.get()), cairo_destroy);
    const RsvgRectangle all{0, 0, double(wide), double(high)};
    GError* error = nullptr;
    if (!rsvg_handle_render_document(drawing.get(), pen.get(), &all, &error)) {
        throw std::runtime_error("cannot draw " + pictures[0].string() + ": " + error->message);
    }
    // Cairo may still hold back drawing, so it is flushed before the pixels are touched directly.
    cairo_surface_flush(row.get());
    static const std::set<std::string> Painted{"Places", "Homes", "Endings"};
    // The folder of the first picture decides for the whole row, which is reworked before it is
    // cut.
    const std::string folder = pictures[0].parent_path().filename();
    if (folder == "Chalk") DrawInChalk(*row);
    if (Painted.contains(folder)) PaintByHand(*row);
    for (int i = 0; i < count; ++i) {
        // A part borrows the pixels of the row, 4 bytes to a dot, and keeps its stride, so the row
        // must outlive it.
        const std::unique_ptr<cairo_surface_t, decltype(&cairo_surface_destroy)> part(
            cairo_image_surface_create_for_data(
                cairo_image_surface_get_data(row.get()) + i * (wide / count) * 4, CAIRO_FORMAT_ARGB32,
                wide / count, high, cairo_image_surface_get_stride(row.get())),
            cairo_surface_destroy);
        SavePng(*part, pictures[i]);
    }
}

// Tells the build which files the pictures were made of.
void WriteDependencies(const Path& file, const Path& png, const std::set<Path>& sources) {
    auto escaped = [](const Path& path) {
        std::string text;
        for (char c : path.string()) {
            // Make reads a bare space as the end of a name, # as a comment and $ as a variable.
            if (c == ' ' || c == '#') text += '\\';
            if (c == '$') text += '$';
            text += c;
        }
        return text;
    };
    std::ofstream out(file);
    out << escaped(png) << ':';
    for (const auto& source : sources) out << " \\\n  " << escaped(source);
    out << '\n';
    // Flushing here brings out a failed open or a full disk while it can still be reported.
    if (!out.flush()) throw std::runtime_error("cannot write " + file.string());
}

} // namespace

// Starting a program takes longer than drawing a picture, so it draws many.
int main(int count, char** arguments) {
    if (count < 4) {
        std::cerr << "usage: drawart DEPENDENCIES.d (SOURCE.svg PICTURE.png...)...\n";
        return 2;
    }
    std::vector<Path> pictures;
    try {
        std::set<Path> files;
        // The arguments up to the next .svg are the pictures of the source before them.
        for (int i = 2; i < count;) {
            const Path source = arguments[i++];
            // Cleared for each source, so that a failure removes the pictures of the current one
            // and leaves those finished before.
            pictures.clear();
            while (i < count && Path(arguments[i]).extension() != ".svg") pictures.push_back(arguments[i++]);
            Picture drawing(source);
            Draw(drawing.Svg(), pictures);
            files.merge(drawing.Files());
        }
        // The first picture of the run stands as the target for all the sources.
        WriteDependencies(arguments[1], arguments[3], files);
    } catch (const std::exception& error) {
        for (const Path& unfinished : pictures) std::filesystem::remove(unfinished);
        std::cerr << error.what() << '\n';
        return 1;
    }
}
