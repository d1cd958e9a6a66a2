/*
 * Keeps numbers in one JSON object in memory, which is written out whole after each change, and
 * reads and writes texts straight through the disk. Load and Store are the two ways to a file's
 * content, and both lean on MoveAside, so that a file that could not be read is renamed before
 * anything is written in its place. A file that refuses to be renamed is remembered as stuck, and
 * Store leaves it alone until the move succeeds.
 */
#include "engine/Settings.h"

#include "engine/Bounded.h"
#include "engine/Log.h"

#include <SDL_filesystem.h>
#include <SDL_stdinc.h>

namespace engine {

namespace {

constexpr const char* NumbersFile = "options.json";

std::string FileOf(const std::string& key) {
    return key + ".txt";
}

} // namespace

Settings::Settings(World&) : disk(std::make_unique<MemoryDisk>()) {}

Disk::Path Settings::UsersFolder() {
    // SDL hands over memory that SDL_free must give back. The path ends in a separator, which
    // parent_path takes off.
    const std::unique_ptr<char, decltype(&SDL_free)> path(SDL_GetPrefPath(nullptr, "brookside"), &SDL_free);
    return path ? Disk::Path(path.get()).parent_path() : Disk::Path();
}

bool Settings::KeepIn(Disk::Path newFolder, std::unique_ptr<Disk> newDisk) {
    if (newFolder.empty()) newDisk = std::make_unique<NoDisk>();
    disk.reset(); // which gives up the folder it had
    const bool isOurs = newDisk->Claim(newFolder);
    disk = isOurs ? std::move(newDisk) : std::make_unique<MemoryDisk>();
    folder = std::move(newFolder);
    // Numbers set before this call give way to those of the new place, so KeepIn belongs before
    // the first change. Writing them straight back tests whether the folder takes anything.
    numbers = ReadNumbers();
    canKeep = Store(NumbersFile, WriteJson(numbers));
    return isOurs;
}

Json Settings::ReadNumbers() {
    const std::string text = Load(NumbersFile);
    if (text.empty()) return Json::object();
    try {
        Json read = ParseJson(text);
        if (read.is_object()) return read;
    } catch (const JsonError&) {
        // Handled like any other text that holds no options.
    }
    MoveAside(NumbersFile);
    return Json::object();
}

bool Settings::HasKey(const std::string& key) const {
    return numbers.contains(key) || disk->Exists(folder / FileOf(key));
}

int Settings::GetInteger(const std::string& key, int otherwise) const {
    const auto found = numbers.find(key);
    // A real number under the key counts as missing here, while GetReal takes integers as well.
    if (found == numbers.end() || !found->is_number_integer()) return otherwise;
    return Bounded(found->get<std::int64_t>());
}

double Settings::GetReal(const std::string& key, double otherwise) const {
    const auto found = numbers.find(key);
    return found != numbers.end() && found->is_number() ? found->get<double>() : otherwise;
}

std::string Settings::GetText(const std::string& key) {
    return Load(FileOf(key));
}

bool Settings::SetInteger(const std::string& key, int value) {
    return SetNumber(key, value);
}
bool Settings::SetReal(const std::string& key, double value) {
    return SetNumber(key, value);
}

bool Settings::SetNumber(const std::string& key, Json value) {
    // The option holds for this run even if the disk is full.
    numbers[key] = std::move(value);
    return Store(NumbersFile, WriteJson(numbers));
}

bool Settings::SetText(const std::string& key, std::string_view text) {
    return Store(FileOf(key), text);
}

bool Settings::Remove(const std::string& key) {
    bool removed = true;
    if (numbers.erase(key) > 0) removed = Store(NumbersFile, WriteJson(numbers));
    const Disk::Path file = folder / FileOf(key);
    // Ending the chain on the earlier result keeps a failed save of the numbers from being
    // forgotten, and still lets the file be removed. A key that holds nothing gives true.
    if (disk->Exists(file)) removed = disk->Remove(file) && disk->Flush(folder) && removed;
    return removed;
}

bool Settings::Keep(const std::string& key, const std::string& secondKey) {
    return disk->Link(folder / FileOf(key), folder / FileOf(secondKey));
}

void Settings::SetAside(const std::string& key) {
    MoveAside(FileOf(key));
}

std::string Settings::Load(const std::string& file) {
    if (const std::optional<std::string> text = disk->Read(folder / file)) return *text;
    // There, but not readable: the next save must not take its place.
    if (disk->Exists(folder / file)) MoveAside(file);
    return "";
}

bool Settings::Store(const std::string& file, std::string_view text) {
    // A stuck file gets another try at moving first. If that fails, Replace is not reached and the
    // damaged content stays.
    const bool stored = (!stuck.contains(file) || MoveAside(file)) && disk->Replace(folder / file, text);
    if (!stored) log::Warning("could not save " + (folder / file).string());
    return stored;
}

bool Settings::MoveAside(const std::string& file) {
    if (!disk->Exists(folder / file)) return true;
    const Disk::Path name(file);
    std::string kept;
    int number = 0;
    do {
        // For "game.txt" this gives "game.damaged1.txt", or "game.damaged2.txt" if the first is
        // taken.
        kept = name.stem().string() + ".damaged" + std::to_string(++number) + name.extension().string();
    } while (disk->Exists(folder / kept));
    if (!disk->Rename(folder / file, folder / kept)) {
        stuck.insert(file);
        return false;
    }
    disk->Flush(folder);
    stuck.erase(file);
    // Options begin anew without a word.
    if (file != NumbersFile) setAside.push_back((folder / kept).string());
    log::Warning((folder / file).string() + " cannot be read; it is kept as " + kept);
    return true;
}

} // namespace engine
