#pragma once

#include <filesystem>
#include <map>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

// What keeping something for good asks of a disk. Each call tells whether it worked.
class Disk {
public:
    using Path = std::filesystem::path;

    virtual ~Disk() = default;

    // Has the folder for itself for as long as this disk is there. False when another copy of the game has
    // it.
    virtual bool Claim(const Path& folder) = 0;
    virtual bool Exists(const Path& file) const = 0;
    virtual std::optional<std::string> Read(const Path& file) const = 0;
    virtual bool Write(const Path& file, std::string_view text) = 0;
    // Waits until the content of a file, or the names in a folder, have reached the device.
    virtual bool Flush(const Path& path) = 0;
    virtual bool Rename(const Path& from, const Path& to) = 0;
    virtual bool Remove(const Path& file) = 0;
    // Lets a second name stand for what a file holds now, also when the file is replaced later. It stays as
    // it is when there is no such file.
    virtual bool Link(const Path& file, const Path& secondName) = 0;

    // Replaces a file so that it holds the old text or the new one, whole, whatever happens meanwhile.
    bool Replace(const Path& file, std::string_view text);
};

// The files of the computer.
class FileDisk : public Disk {
public:
    FileDisk() = default;
    ~FileDisk() override;
    FileDisk(const FileDisk&) = delete;
    FileDisk& operator=(const FileDisk&) = delete;

    bool Claim(const Path& folder) override;
    bool Exists(const Path& file) const override;
    std::optional<std::string> Read(const Path& file) const override;
    bool Write(const Path& file, std::string_view text) override;
    bool Flush(const Path& path) override;
    bool Rename(const Path& from, const Path& to) override;
    bool Remove(const Path& file) override;
    bool Link(const Path& file, const Path& secondName) override;

private:
    int claimed = -1;
};

// Forgets everything at the end.
class MemoryDisk : public Disk {
public:
    bool Claim(const Path&) override { return true; }
    bool Exists(const Path& file) const override { return files.contains(file); }
    std::optional<std::string> Read(const Path& file) const override;
    bool Write(const Path& file, std::string_view text) override;
    bool Flush(const Path&) override { return true; }
    bool Rename(const Path& from, const Path& to) override;
    bool Remove(const Path& file) override { return files.erase(file) > 0; }
    bool Link(const Path& file, const Path& secondName) override;

private:
    std::map<Path, std::string> files;
};

// For a computer that offers no place to save: it takes nothing, and says so.
class NoDisk : public MemoryDisk {
public:
    bool Write(const Path&, std::string_view) override { return false; }
};

} // namespace engine
