/*
 * Joins the store format in the header's templates to the places where the text lies: the settings
 * of the current world, or files on the disk. Failed file reads throw, while writes report by
 * their return value. Settings and key are fetched at each use, and nothing is cached between
 * calls.
 */
#include "base/SaverSystem.h"

#include "base/AESHelper.h"
#include "engine/Log.h"
#include "engine/Settings.h"

#include <stdexcept>

namespace {

engine::Settings& Store() {
    return engine::World::Current().Get<engine::Settings>();
}

} // namespace

bool SaverSystem::WriteSetting(const std::string& name, std::string_view text) {
    return Store().SetText(name, text);
}

std::string SaverSystem::ReadSetting(const std::string& name) {
    // A missing setting reads as an empty text, which ValuesOf turns into no records instead of an
    // error.
    if (!Store().HasKey(name)) return "";
    std::string text = Store().GetText(name);
    engine::log::Warning("saver:" + text);
    return text;
}

// AES-128 needs a key of 16 bytes. The size is counted in bytes, so in UTF-8 a letter outside
// ASCII takes up more than one.
std::string SaverSystem::FileKey() {
    std::string key = Store().GetText("SaveFileKey");
    if (key.size() != 16) throw std::runtime_error("the setting \"SaveFileKey\" must hold 16 letters");
    return key;
}

bool SaverSystem::FileExists(const std::string& path) {
    return engine::FileDisk().Exists(path);
}

std::string SaverSystem::ReadText(const std::string& path) {
    std::optional<std::string> text = engine::FileDisk().Read(path);
    // Only a failed read throws; a file that exists but is empty returns an empty text.
    if (!text) throw std::runtime_error("cannot read " + path);
    return *std::move(text);
}

engine::Json SaverSystem::ReadJsonData(const std::string& path) {
    const std::string text = ReadText(path);
    // An empty text is not valid JSON, so it is replaced by an empty object that callers can
    // search or add to.
    return text.empty() ? engine::Json::object() : engine::ParseJson(text);
}

// Reads and parses the whole file on each call, and throws if it is missing.
bool SaverSystem::HasKey(const std::string& path, const std::string& key) {
    return ReadJsonData(path).contains(key);
}

bool SaverSystem::WriteFile(const std::string& path, std::string_view text) {
    return engine::FileDisk().Replace(path, text);
}

// The cipher name here and in AESDecrypt must stay the same, or files already written can no
// longer be read.
std::string SaverSystem::AESEncrypt(const std::string& text, const std::string& key) {
    return AESHelper::Encrypt("AES-128-ECB", text, key, "");
}
std::string SaverSystem::AESDecrypt(const std::string& text, const std::string& key) {
    return AESHelper::Decrypt("AES-128-ECB", text, key, "");
}
