/*
 * Carries out the disk operations twice, on real files through POSIX and std::filesystem calls and
 * in a map in memory. Replace is built on the virtual steps Write, Flush and Rename, so it works
 * the same on either. Failures come back as false or as no value; file system errors are collected
 * in error codes instead of being thrown.
 */
#include "engine/Disk.h"

#include <array>
#include <cerrno>
#include <fcntl.h>
#include <fstream>
#include <sys/file.h>
#include <system_error>
#include <unistd.h>

namespace engine {

bool Disk::Replace(const Path& file, std::string_view text) {
    Path beside = file;
    beside += ".new";
    // Whatever lies there may be no file that can be written.
    Remove(beside);
    // The content must reach the device before the rename makes it visible under the real name, or
    // a power cut could leave that name on a half-written file. Flushing the folder then makes the
    // new name last. If only this last step fails, the result is false although the new text is
    // already in place.
    if (Write(beside, text) && Flush(beside) && Rename(beside, file)) return Flush(file.parent_path());
    Remove(beside);
    return false;
}

FileDisk::~FileDisk() {
    if (claimed >= 0) close(claimed);
}

bool FileDisk::Claim(const Path& folder) {
    std::error_code error;
    std::filesystem::create_directories(folder, error);
    // The lock belongs to this open descriptor, so it stays open until the destructor closes it
    // and thereby gives up the claim.
    claimed = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    // Some file systems know no claims; there the game is played as if it was alone.
    return flock(claimed, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;
}

bool FileDisk::Exists(const Path& file) const {
    std::error_code error;
    // Looks at the name itself without following links, so a link that leads nowhere exists too.
    return std::filesystem::exists(std::filesystem::symlink_status(file, error));
}

std::optional<std::string> FileDisk::Read(const Path& file) const {
    std::error_code error;
    // From a pipe or a device one could read for ever.
    if (!std::filesystem::is_regular_file(file, error)) return std::nullopt;
    std::ifstream stream(file, std::ios::binary);
    std::string text;
    std::array<char, 1 << 16> part;
    // The last read comes up short and ends the loop, but its bytes still count: 70000 bytes
    // arrive as 65536 and then 4464. An empty file gives an empty text, not a missing one.
    do {
        stream.read(part.data(), part.size());
        text.append(part.data(), static_cast<std::size_t>(stream.gcount()));
    } while (stream);
    if (!stream.is_open() || stream.bad()) return std::nullopt;
    return text;
}

bool FileDisk::Write(const Path& file, std::string_view text) {
    std::error_code error;
    const Path folder = file.parent_path();
    if (std::filesystem::create_directories(folder, error)) Flush(folder.parent_path());
    std::ofstream stream(file, std::ios::binary | std::ios::trunc);
    stream << text;
    // Closing writes out what is still buffered, so a full disk may show only now; the state must
    // be asked afterwards.
    stream.close();
    return stream.good();
}

bool FileDisk::Flush(const Path& path) {
    const int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
    if (file < 0) return false;
    // Some file systems keep their folders safe by themselves and know no flushing of them.
    const bool flushed = fsync(file) == 0 || errno == EINVAL;
    close(file);
    return flushed;
}

bool FileDisk::Rename(const Path& from, const Path& to) {
    std::error_code error;
    std::filesystem::rename(from, to, error);
    return !error;
}

bool FileDisk::Remove(const Path& file) {
    std::error_code error;
    return std::filesystem::remove(file, error);
}

bool FileDisk::Link(const Path& file, const Path& secondName) {
    if (!Exists(file)) return false;
    std::error_code error;
    // A hard link cannot be made over an existing name. Replace later puts another file under the
    // first name, so the second keeps the old content; a plain Write to either name would change
    // both.
    std::filesystem::remove(secondName, error);
    std::filesystem::create_hard_link(file, secondName, error);
    return !error;
}

std::optional<std::string> MemoryDisk::Read(const Path& file) const {
    const auto found = files.find(file);
    return found == files.end() ? std::nullopt : std::optional(found->second);
}

bool MemoryDisk::Write(const Path& file, std::string_view text) {
    files[file] = text;
    return true;
}

bool MemoryDisk::Rename(const Path& from, const Path& to) {
    // Taking the entry out first keeps the text even when both names are the same.
    auto moved = files.extract(from);
    if (!moved) return false;
    files[to] = std::move(moved.mapped());
    return true;
}

bool MemoryDisk::Link(const Path& file, const Path& secondName) {
    const auto found = files.find(file);
    // Stores a copy, through the virtual Write, so a disk that refuses writing refuses this as
    // well.
    return found != files.end() && Write(secondName, found->second);
}

} // namespace engine
