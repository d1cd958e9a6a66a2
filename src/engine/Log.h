#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace engine {

enum class LogLevel { Warning, Error };

struct LogLine {
    LogLevel level;
    std::string text;
};

// What the game has to say about itself. Lines go to standard error, and to whoever listens:
// a test run that sees an error line fails.
namespace log {

void Warning(std::string_view text);
void Error(std::string_view text);

// While it lives, it collects all lines and keeps them off standard error.
class Capture {
public:
    Capture();
    ~Capture();
    Capture(const Capture&) = delete;
    Capture& operator=(const Capture&) = delete;

    const std::vector<LogLine>& Lines() const { return lines; }
    int Count(LogLevel level) const;
    bool Contains(std::string_view text) const;
    void Clear() { lines.clear(); }

private:
    friend void Write(LogLevel level, std::string_view text);

    std::vector<LogLine> lines;
    Capture* outer;
};

// How many error lines there were since the program began, captured ones left out.
int ErrorCount();

} // namespace log
} // namespace engine
