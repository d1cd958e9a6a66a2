#include "services/Reports.h"

#include "engine/Log.h"
#include "engine/Settings.h"
#include "services/VersionCheck.h"

#include <csignal>
#include <fcntl.h>
#include <unistd.h>

namespace {

// Whoever breaks down can't ask for memory any more: all is ready before.
std::string crashFile;
std::string crashText;

void WriteCrash(int signal) {
    const int file = open(crashFile.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
    if (file < 0) return;
    const char number[] = {static_cast<char>('0' + signal / 10), static_cast<char>('0' + signal % 10), '\n'};
    // Nobody is left to be told that the disk is full.
    [[maybe_unused]] const bool isWritten =
        write(file, crashText.data(), crashText.size()) >= 0 && write(file, number, sizeof number) >= 0;
    close(file);
}

} // namespace

void StartCounter::Start(const std::string&, const std::string& channelLabel) {
    auto& settings = engine::World::Current().Get<engine::Settings>();
    const std::string key = "Starts:" + channelLabel;
    settings.SetInteger(key, settings.GetInteger(key) + 1);
}

void CrashFile::Start(const std::string& appId) {
    crashFile = file.string();
    if (isDebug) engine::log::Warning("crashes are told in " + crashFile);
    crashText = "game " + appId + ", version " + GameVersion() + ", ended by signal ";
    struct sigaction action{};
    action.sa_handler = &WriteCrash;
    // Once only: the fault comes again at once, and then ends the program as ever.
    action.sa_flags = static_cast<int>(SA_RESETHAND);
    for (const int signal : {SIGSEGV, SIGBUS, SIGFPE, SIGILL, SIGABRT}) sigaction(signal, &action, nullptr);
}
