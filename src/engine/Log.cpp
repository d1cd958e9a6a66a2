/*
 * Sends each line to the innermost living Capture or, when there is none, to standard error.
 * Captures form a chain through their outer pointers, so they must end in the reverse order of
 * their creation.
 */
#include "engine/Log.h"

#include <algorithm>
#include <cstdio>

namespace engine::log {

namespace {

Capture* current = nullptr;
int errors = 0;

} // namespace

void Write(LogLevel level, std::string_view text) {
    if (current) {
        current->lines.push_back({level, std::string(text)});
        return;
    }
    // Captured lines have returned above, so an error that somebody collects doesn't raise the
    // count.
    if (level == LogLevel::Error) ++errors;
    const char* name = level == LogLevel::Error ? "error" : "warning";
    // Some lines hold a whole saved game.
    const bool isLong = text.size() > 500;
    if (isLong) text = text.substr(0, 500);
    // The precision is needed because a view need not end in a zero byte.
    std::fprintf(stderr, "%s: %.*s%s\n", name, static_cast<int>(text.size()), text.data(),
                 isLong ? "..." : "");
}

void Warning(std::string_view text) {
    Write(LogLevel::Warning, text);
}
void Error(std::string_view text) {
    Write(LogLevel::Error, text);
}

Capture::Capture() : outer(current) {
    current = this;
}
Capture::~Capture() {
    current = outer;
}

int Capture::Count(LogLevel level) const {
    return static_cast<int>(
        std::count_if(lines.begin(), lines.end(), [&](const LogLine& line) { return line.level == level; }));
}

bool Capture::Contains(std::string_view text) const {
    return std::any_of(lines.begin(), lines.end(),
                       [&](const LogLine& line) { return line.text.find(text) != std::string::npos; });
}

int ErrorCount() {
    return errors;
}

} // namespace engine::log
