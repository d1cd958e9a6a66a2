#include "Picture.h"

#include <SDL_image.h>

#include <cstdio>
#include <fstream>
#include <iostream>
#include <spawn.h>
#include <stdexcept>
#include <sys/wait.h>
#include <vector>

extern char** environ;

namespace {

// Hands the drawing to rsvg-convert, which draws it at the size it states.
void Draw(const std::string& svg, const std::filesystem::path& png) {
    std::unique_ptr<FILE, decltype(&fclose)> input(std::tmpfile(), fclose);
    if (!input || std::fwrite(svg.data(), 1, svg.size(), input.get()) != svg.size()) {
        throw std::runtime_error("cannot write a temporary file");
    }
    std::rewind(input.get());

    posix_spawn_file_actions_t files;
    posix_spawn_file_actions_init(&files);
    posix_spawn_file_actions_adddup2(&files, fileno(input.get()), 0);
    std::string command = "rsvg-convert", option = "--output", path = png.string();
    char* arguments[] = {command.data(), option.data(), path.data(), nullptr};
    pid_t process;
    int failed = posix_spawnp(&process, command.c_str(), &files, nullptr, arguments, environ);
    posix_spawn_file_actions_destroy(&files);

    int status = 0;
    if (failed || waitpid(process, &status, 0) != process || status != 0) {
        std::filesystem::remove(png);
        throw std::runtime_error("rsvg-convert could not draw " + path);
    }
}

// Several pictures of one size lie side by side in the drawing, which is in the first file so far.
void Cut(const std::vector<std::filesystem::path>& pictures) {
    using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;
    const Surface loaded(IMG_Load(pictures[0].c_str()), SDL_FreeSurface);
    const Surface row(loaded ? SDL_ConvertSurfaceFormat(loaded.get(), SDL_PIXELFORMAT_RGBA32, 0) : nullptr,
                      SDL_FreeSurface);
    const int count = int(pictures.size());
    if (!row || row->w % count != 0) {
        throw std::runtime_error("cannot cut " + pictures[0].string() + " into " + std::to_string(count));
    }
    const int width = row->w / count;
    for (int i = 0; i < count; ++i) {
        auto* pixels = static_cast<Uint32*>(row->pixels) + i * width;
        const Surface part(
            SDL_CreateRGBSurfaceWithFormatFrom(pixels, width, row->h, 32, row->pitch, SDL_PIXELFORMAT_RGBA32),
            SDL_FreeSurface);
        if (!part || IMG_SavePNG(part.get(), pictures[i].c_str()) != 0) {
            throw std::runtime_error("cannot write " + pictures[i].string());
        }
    }
}

// Tells the build which files the picture was made of.
void WriteDependencies(const std::filesystem::path& file, const std::filesystem::path& png,
                       const std::set<std::filesystem::path>& sources) {
    auto escaped = [](const std::filesystem::path& path) {
        std::string text;
        for (char c : path.string()) {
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
    if (!out.flush()) throw std::runtime_error("cannot write " + file.string());
}

} // namespace

int main(int count, char** arguments) {
    if (count < 4) {
        std::cerr << "usage: drawart SOURCE.svg DEPENDENCIES.d PICTURE.png...\n";
        return 2;
    }
    try {
        const std::vector<std::filesystem::path> pictures(arguments + 3, arguments + count);
        Picture drawing(arguments[1]);
        Draw(drawing.Svg(), pictures[0]);
        if (pictures.size() > 1) Cut(pictures);
        WriteDependencies(arguments[2], pictures[0], drawing.Files());
    } catch (const std::exception& error) {
        std::cerr << error.what() << '\n';
        return 1;
    }
}
