#include "base/SaverFile.h"

#include "base/SaverSystem.h"
#include "engine/Log.h"
#include "engine/Settings.h"

#include <algorithm>

namespace {

using Texts = SaverSystem::Dictionary<std::string>;

Texts ByKey(const std::vector<SaverKeyValuePairs>& pairs) {
    Texts texts;
    for (const auto& [key, data] : pairs) {
        if (texts.Has(key)) engine::log::Error("two records are saved as " + key + "; the later one stays");
        texts[key] = data;
    }
    return texts;
}

void Append(std::vector<SaverKeyValuePairs>& pairs, const Texts& texts) {
    for (const auto& [key, data] : texts) pairs.push_back({key, data});
}

} // namespace

SaverFile::SaverFile(std::string name, std::string folder)
    : FileName(std::move(name)), path(std::move(folder)) {}

bool SaverFile::CheckHasKey(const std::string& key) const {
    return std::ranges::any_of(valuePairs, [&](const auto& pair) { return pair.key == key; });
}

std::optional<std::string> SaverFile::GetSaverData(const std::string& key) const {
    const auto found = std::ranges::find(valuePairs, key, &SaverKeyValuePairs::key);
    if (found != valuePairs.end()) return found->data;
    engine::log::Warning("找不到key:" + key);
    return std::nullopt;
}

bool SaverFile::SaveThisFileInPlayerPrefabs() const {
    return SaverSystem::SaveAllObjectInPlayerprefabs(FileName, ByKey(valuePairs));
}

void SaverFile::LoadThisFileInPlayerprefabs() {
    try {
        Append(valuePairs, SaverSystem::LoadAllObjectInPlayerprefabs<std::string>(FileName));
    } catch (const std::runtime_error& error) {
        engine::log::Warning(FileName + ": " + error.what());
        engine::World::Current().Get<engine::Settings>().SetAside(FileName);
    }
}

bool SaverFile::ClearFile() {
    valuePairs.clear();
    return SaveThisFileInPlayerPrefabs();
}

bool SaverFile::SaveThisFile() const {
    return SaverSystem::SaveAllObject(File(), ByKey(valuePairs));
}

void SaverFile::LoadThisFile() {
    if (SaverSystem::FileExists(File())) {
        TryLoadSecret();
    } else {
        SaverSystem::WriteFile(File(), "");
    }
}

void SaverFile::LoadSecretSaver() {
    if (SaverSystem::FileExists(File())) TryLoadSecret();
}

void SaverFile::TryLoadSecret() {
    Append(valuePairs, SaverSystem::LoadAllObjectSecret<std::string>(File()));
}

void SaverFile::TryLoadNormal() {
    Append(valuePairs, SaverSystem::LoadAllObject<std::string>(File()));
}

void SaverFile::LoadFileByOldPath() {
    if (!SaverSystem::FileExists(File())) return;
    TryLoadSecret();
    SaveThisFile();
}

void SaverFile::ChangeSaverToSecret() {
    if (!SaverSystem::FileExists(File())) return;
    TryLoadNormal();
    SaveThisFile();
}
