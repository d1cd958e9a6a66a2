#pragma once

#include "engine/Disk.h"
#include "engine/JsonText.h"
#include "engine/World.h"

#include <memory>
#include <set>
#include <string>
#include <utility>
#include <vector>

namespace engine {

// What the game remembers between two starts, by key: options, and saved games as long texts.
//
// All numbers share one small file, and each text has a file of its own: ticking an option never touches a
// saved game. Every change is on the disk when the call returns. Until it is given a folder, everything
// stays in memory.
class Settings : public Service {
public:
    explicit Settings(World&);

    // Where the desktop wants a game to keep its data; empty when there is no such place.
    static Disk::Path UsersFolder();
    const Disk::Path& Folder() const { return folder; }
    // False when another copy of the game keeps its things there; then all stays in memory.
    bool KeepIn(Disk::Path folder, std::unique_ptr<Disk> disk = std::make_unique<FileDisk>());
    // Whether the folder took something when the game began. Otherwise the player should know.
    bool CanKeep() const { return canKeep; }

    bool HasKey(const std::string& key) const;
    int GetInteger(const std::string& key, int otherwise = 0) const;
    double GetReal(const std::string& key, double otherwise = 0) const;
    std::string GetText(const std::string& key);

    // False when the disk refused; it then still holds the old value.
    bool SetInteger(const std::string& key, int value);
    bool SetReal(const std::string& key, double value);
    bool SetText(const std::string& key, std::string_view text);
    bool Remove(const std::string& key);
    // Keeps a text under a second key as it is now. False when there is none, or the disk cannot do it.
    bool Keep(const std::string& key, const std::string& secondKey);

    // Moves a text that nobody can read out of the way, to a file that nothing will ever overwrite.
    void SetAside(const std::string& key);
    // The texts that were set aside since somebody last asked, for the player to be told once.
    std::vector<std::string> TakeSetAside() { return std::exchange(setAside, {}); }

private:
    Json ReadNumbers();
    bool SetNumber(const std::string& key, Json value);
    std::string Load(const std::string& file);
    bool Store(const std::string& file, std::string_view text);
    bool MoveAside(const std::string& file);

    std::unique_ptr<Disk> disk;
    Disk::Path folder;
    bool canKeep = true;
    Json numbers = Json::object();
    std::vector<std::string> setAside;
    std::set<std::string> stuck; // damaged, and the disk would not let us move them
};

} // namespace engine
