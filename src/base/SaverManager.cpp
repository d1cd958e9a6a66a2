/*
 * Collects the records of all managers and writes those of one type to the store for that type,
 * either the current game or the one that outlasts it. Each save rebuilds the list from nothing,
 * so a record that is no longer given disappears. Before a game is continued, the registered
 * trials read its records once to see whether they fit, and a refused save can be exchanged for
 * the older one.
 */
#include "base/SaverManager.h"

#include "base/ManagerOfManagers.h"
#include "engine/Settings.h"

COMPONENT(SaverManager)

void SaverManager::Init() {
    const std::string folder = GetWorld().Get<engine::Settings>().Folder();
    // Must happen before other managers call WillRead in their Init, or their trials would be
    // lost. The stopped flag is left alone, so starting anew does not bring saving back.
    trials.clear();
    otherForm = {};
    CurrentGameSaveFile = {"CurrentGameSaver", folder};
    All_LifeSaverFile = {"All_LifeSaver", folder};
    CurrentGameSaveFile.LoadThisFileInPlayerprefabs();
    All_LifeSaverFile.LoadThisFileInPlayerprefabs();
}

// The form must hold a function: Replace and DeleteAllAndStop test it to know that the common
// store has to rest.
void SaverManager::KeepIn(const std::string& name, Form form) {
    CurrentGameSaveFile = {name, GetWorld().Get<engine::Settings>().Folder()};
    CurrentGameSaveFile.LoadThisFileInPlayerprefabs();
    otherForm = std::move(form);
}

bool SaverManager::SaverCurrentGameData() {
    return Replace(SaverType::CurrentGame, CurrentGameSaveFile);
}
bool SaverManager::SaveAll_LifeGameData() {
    return Replace(SaverType::All_LifeGame, All_LifeSaverFile);
}

void SaverManager::SetCurrentGameAside() {
    CurrentGameSaveFile.SetAside();
}

void SaverManager::DeleteAllAndStop() {
    CurrentGameSaveFile.ClearFile();
    if (!otherForm) All_LifeSaverFile.ClearFile();
    stopped = true;
}

bool SaverManager::Replace(SaverType type, SaverFile& file) {
    // A save that is switched off counts as a success, so it does not raise SaveFailed.
    if (stopped || isResting || (otherForm && type == SaverType::All_LifeGame)) return true;
    std::vector<SaverKeyValuePairs> pairs;
    for (SaverEntry& entry : ManagerOfManagers::Instance()->GetAllSaverDatas()) {
        if (entry.type == type) pairs.push_back({std::move(entry.key), std::move(entry.value)});
    }
    if (otherForm) otherForm(pairs);
    file.valuePairs = std::move(pairs);
    const bool saved = file.SaveThisFileInPlayerPrefabs();
    // exchange stores the new state and returns the old one. The first failure finds false and
    // calls SaveFailed, a second finds true and stays silent, and a success resets it. Both stores
    // share this flag.
    if (!std::exchange(isDiskFull, !saved) && !saved) SaveFailed();
    return saved;
}

bool SaverManager::GoBackToSaveBefore() {
    return CurrentGameSaveFile.TakeSaveBefore() && CurrentGameIsReadable();
}

bool SaverManager::CurrentGameIsReadable() const {
    // The loop goes on after a failure, so the log names every record that is at fault.
    bool readable = true;
    for (const auto& [key, read] : trials) {
        try {
            // Needed because read() does not throw for a missing key; it would just get an empty
            // optional.
            if (!CurrentGameHasSaver(key)) throw std::runtime_error(key + " is missing");
            read();
        } catch (const std::runtime_error& error) {
            engine::log::Warning("the saved game cannot be continued: " + std::string(error.what()));
            readable = false;
        }
    }
    return readable;
}
