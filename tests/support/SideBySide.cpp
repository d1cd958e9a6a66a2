/*
 * Runs numbered pieces of work in forked processes and returns their answers in the order of the
 * numbers, whichever ends first. Each child writes its text to a temporary file opened before the
 * fork, and the parent reads it once wait() reports that child's end.
 */
#include "support/SideBySide.h"

#include <algorithm>
#include <array>
#include <cstdio>
#include <exception>
#include <map>
#include <stdexcept>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

namespace support {

namespace {

[[noreturn]] void Do(const std::function<std::string(std::size_t)>& work, std::size_t piece,
                     std::FILE* paper) {
    int status = 0;
    std::string text;
    try {
        text = work(piece);
    } catch (const std::exception& problem) {
        text = problem.what();
        status = 1;
    }
    std::fwrite(text.data(), 1, text.size(), paper);
    // _exit flushes no streams and runs no exit handlers, so the text has to be flushed by hand.
    std::fflush(nullptr);
    _exit(status);
}

std::string Read(std::FILE* paper) {
    std::string text;
    std::array<char, 4096> part{};
    // Parent and child share one file position, which the child's writing has moved to the end.
    std::rewind(paper);
    while (const std::size_t length = std::fread(part.data(), 1, part.size(), paper))
        text.append(part.data(), length);
    std::fclose(paper);
    return text;
}

} // namespace

std::vector<Answer> SideBySide(std::size_t pieces, const std::function<std::string(std::size_t)>& work) {
    struct Task {
        std::size_t piece;
        std::FILE* paper;
    };
    // hardware_concurrency may return 0, and at least one process must run.
    const std::size_t most = std::max(1u, std::thread::hardware_concurrency() / 2);
    std::vector<Answer> answers(pieces);
    std::map<pid_t, Task> running;
    for (std::size_t next = 0; next < pieces || !running.empty();) {
        if (next < pieces && running.size() < most) {
            // Output still buffered here would be copied into the child and written twice.
            std::fflush(nullptr);
            std::FILE* paper = std::tmpfile();
            const pid_t process = paper ? fork() : -1;
            if (process < 0) throw std::runtime_error("no process can be started");
            if (process == 0) Do(work, next, paper);
            running[process] = {next++, paper};
            continue;
        }
        int status = 0;
        const auto ended = running.find(wait(&status));
        if (ended == running.end()) throw std::runtime_error("a process has gone astray");
        answers[ended->second.piece] = {status, Read(ended->second.paper)};
        running.erase(ended);
    }
    return answers;
}

} // namespace support
