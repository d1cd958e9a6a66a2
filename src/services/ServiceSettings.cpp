/*
 * Reads services.json into settings, and falls back to the defaults when the folder is empty, the
 * file gives no text, or parsing throws a std::runtime_error.
 */
#include "services/ServiceSettings.h"

#include "engine/Log.h"
#include "engine/Record.h"

ServiceSettings ServiceSettings::Read(const engine::Disk::Path& folder) {
    if (folder.empty()) return {};
    const engine::Disk::Path file = folder / "services.json";
    const std::optional<std::string> text = engine::FileDisk().Read(file);
    if (!text) return {};
    try {
        return engine::FromJson<ServiceSettings>(engine::ParseJson(*text));
    } catch (const std::runtime_error& error) {
        engine::log::Warning(file.string() + " is left out: " + error.what());
        return {};
    }
}
