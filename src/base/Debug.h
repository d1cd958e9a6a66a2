#pragma once

#include <string_view>

// The game's chatter about itself, which nobody listens to. Warnings and errors go to engine::log.
struct Debug {
    static void Log(std::string_view) {}
};
