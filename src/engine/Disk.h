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

    virtual bool Exists(const Path& file) const = 0;
    virtual std::optional<std::string> Read(const Path& file) const = 0;
    virtual bool Write(const Path& file, std::string_view text) = 0;
    // Waits until the content of a file, or the names in a folder, have reached the device.
    virtual bool Flush(const Path& path) = 0;
    virtual bool Rename(const Path& from, const Path& to) = 0;
    virtual bool Remove(const Path& file) = 0;

    // Replaces a file so that it holds the old text or the new one, whole, whatever happens meanwhile.
    bool Replace(const Path& file, std::string_view text);
};

// The files of the computer.
class FileDisk : public Disk {
public:
    bool Exists(const Path& file) const override;
    std::optional<std::string> Read(const Path& file) const override;
    bool Write(const Path& file, std::string_view text) override;
    bool Flush(const Path& path) override;
    bool Rename(const Path& from, const Path& to) override;
    bool Remove(const Path& file) override;
};

// Forgets everything at the end: for tests, and for a computer that offers no place to save.
class MemoryDisk : public Disk {
public:
    bool Exists(const Path& file) const override { return files.contains(file); }
    std::optional<std::string> Read(const Path& file) const override;
    bool Write(const Path& file, std::string_view text) override;
    bool Flush(const Path&) override { return true; }
    bool Rename(const Path& from, const Path& to) override;
    bool Remove(const Path& file) override { return files.erase(file) > 0; }

private:
    std::map<Path, std::string> files;
};

} // namespace engine
