#include "Picture.h"

#include <cstdio>
#include <fstream>
#include <iostream>
#include <spawn.h>
#include <stdexcept>
#include <sys/wait.h>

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
    if (count != 5) {
        std::cerr << "usage: drawart SOURCE.svg PICTURE.png DEPENDENCIES.d EMOJI-FONT.ttf\n";
        return 2;
    }
    try {
        std::filesystem::path png = arguments[2];
        Picture picture(arguments[1], arguments[4]);
        Draw(picture.Svg(), png);
        WriteDependencies(arguments[3], png, picture.Files());
    } catch (const std::exception& error) {
        std::cerr << error.what() << '\n';
        return 1;
    }
}
