#pragma once

#include "engine/Disk.h"

#include <string>

// Hears how the game is used, as far as whoever gives it out wants to know.
class Statistics {
public:
    virtual ~Statistics() = default;
    virtual void Start(const std::string& appKey, const std::string& channelLabel) = 0;
};

// Keeps what is known when the game breaks down.
class CrashReports {
public:
    virtual ~CrashReports() = default;
    // Whether it says in the log what it does
    virtual void SetDebug(bool on) = 0;
    virtual void Start(const std::string& appId) = 0;
};

// Counts the starts among the player's own options, and tells nobody.
class StartCounter : public Statistics {
public:
    void Start(const std::string& appKey, const std::string& channelLabel) override;
};

// Writes crash.txt beside the saved games.
class CrashFile : public CrashReports {
public:
    explicit CrashFile(const engine::Disk::Path& folder) : file(folder / "crash.txt") {}

    void SetDebug(bool on) override { isDebug = on; }
    void Start(const std::string& appId) override;

private:
    engine::Disk::Path file;
    bool isDebug = false;
};
