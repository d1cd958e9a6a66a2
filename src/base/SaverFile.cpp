/*
 * Holds the records of one save as key and text, and moves them to and from the player's settings
 * or a file. Saving to the settings adds a checksum and first keeps the last good text under a
 * second name; loading checks the sum and falls back to that second text. The flag isWhole ties
 * the two together: it says whether the text now stored may replace the older one. The file
 * methods share the same records but add no checksum and keep no older copy.
 */
#include "base/SaverFile.h"

#include "base/SaverSystem.h"
#include "engine/Log.h"
#include "engine/Settings.h"

#include <SDL_stdinc.h>

#include <algorithm>

namespace {

using Texts = SaverSystem::Dictionary<std::string>;

// A store is written as a JSON object, where a key has one value, so duplicates are settled here.
Texts ByKey(const std::vector<SaverKeyValuePairs>& pairs) {
    Texts texts;
    for (const auto& [key, data] : pairs) {
        if (texts.Has(key)) engine::log::Error("two records are saved as " + key + "; the later one stays");
        texts[key] = data;
    }
    return texts;
}

// Does not look for keys that are already present; ByKey settles those when the store is saved.
void Append(std::vector<SaverKeyValuePairs>& pairs, const Texts& texts) {
    for (const auto& [key, data] : texts) pairs.push_back({key, data});
}

// One more member, which tells whether the others are as they were saved. The first stores had none.
const std::string ChecksumKey = "Checksum";

// Each call continues from the sum before it, so the order of the records counts and reading must
// keep it. Without the closing zeros, "ab" with "c" would give the same sum as "a" with "bc".
std::string ChecksumOf(const Texts& texts) {
    Uint32 sum = 0;
    for (const auto& [key, data] : texts) {
        // With the zero at its end: else letters could move from one text to the next.
        for (const std::string* text : {&key, &data}) sum = SDL_crc32(sum, text->c_str(), text->size() + 1);
    }
    return std::to_string(sum);
}

void TakeChecksum(Texts& texts) {
    const std::string* found = texts.Find(ChecksumKey);
    // A store without a checksum is accepted unchecked, so that the first stores still load.
    if (!found) return;
    // A copy, because Remove takes away the entry that found points to. It has to go before the
    // sum is taken, which was formed without it.
    const std::string saved = *found;
    texts.Remove(ChecksumKey);
    if (ChecksumOf(texts) != saved) throw std::runtime_error("it is not as it was saved");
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

bool SaverFile::SaveThisFileInPlayerPrefabs() {
    if (IsEmpty()) return ClearFile();
    Texts texts = ByKey(valuePairs);
    // The right side is evaluated first, so the sum covers the records alone and not the entry
    // that is being added.
    texts[ChecksumKey] = ChecksumOf(texts);
    // Has to come before the save overwrites FileName. After a damaged load it is skipped, or the
    // bad text would replace the good older one.
    if (isWhole) engine::World::Current().Get<engine::Settings>().Keep(FileName, SaveBefore());
    const bool saved = SaverSystem::SaveAllObjectInPlayerprefabs(FileName, texts);
    // A failed save leaves the flag as it was, since the text on the disk has not changed; a
    // successful one sets it.
    isWhole |= saved;
    return saved;
}

void SaverFile::LoadThisFileInPlayerprefabs() {
    isWhole = LoadFromPlayerprefabs(FileName);
    // The flag stays false even when this works, so the next save does not touch the older text it
    // was loaded from.
    if (!isWhole) LoadFromPlayerprefabs(SaveBefore());
}

bool SaverFile::TakeSaveBefore() {
    auto& settings = engine::World::Current().Get<engine::Settings>();
    // When isWhole is false, the older text has already been tried or nothing was loaded, so there
    // is nothing further to go back to.
    if (!isWhole || !settings.HasKey(SaveBefore())) return false;
    settings.SetAside(FileName);
    // Loading appends, so the refused records must go first.
    valuePairs.clear();
    isWhole = false;
    return LoadFromPlayerprefabs(SaveBefore());
}

bool SaverFile::LoadFromPlayerprefabs(const std::string& name) {
    auto& settings = engine::World::Current().Get<engine::Settings>();
    if (!settings.HasKey(name)) return false;
    try {
        Texts texts = SaverSystem::LoadAllObjectInPlayerprefabs<std::string>(name);
        TakeChecksum(texts);
        // Counted after the checksum is taken out, so a store that holds nothing else is empty
        // too.
        if (texts.Count() == 0) throw std::runtime_error("it is empty");
        // Comes after all the checks, so a text that fails one adds no records.
        Append(valuePairs, texts);
        return true;
    } catch (const std::runtime_error& error) {
        engine::log::Warning(name + ": " + error.what());
        settings.SetAside(name);
        return false;
    }
}

void SaverFile::SetAside() {
    auto& settings = engine::World::Current().Get<engine::Settings>();
    settings.SetAside(FileName);
    settings.SetAside(SaveBefore());
    valuePairs.clear();
}

bool SaverFile::ClearFile() {
    valuePairs.clear();
    auto& settings = engine::World::Current().Get<engine::Settings>();
    // The older one first: who is interrupted between them still has a game, or none.
    const bool cleared = settings.Remove(SaveBefore());
    // The second Remove stands first in the condition, so it runs even when the first one failed.
    return settings.Remove(FileName) && cleared;
}

bool SaverFile::SaveThisFile() const {
    return SaverSystem::SaveAllObject(File(), ByKey(valuePairs));
}

void SaverFile::LoadThisFile() {
    if (SaverSystem::FileExists(File())) {
        TryLoadSecret();
    } else {
        // The new file is empty and not enciphered; LoadAllObjectSecret takes an empty text as a
        // store without records.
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

// Records already held before the call are written into the file along with those it contained.
void SaverFile::LoadFileByOldPath() {
    if (!SaverSystem::FileExists(File())) return;
    TryLoadSecret();
    SaveThisFile();
}

// Reads plain JSON and writes it back enciphered under the same path, so it suits a file only
// once. If reading throws, the file is left as it was.
void SaverFile::ChangeSaverToSecret() {
    if (!SaverSystem::FileExists(File())) return;
    TryLoadNormal();
    SaveThisFile();
}
