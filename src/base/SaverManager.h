#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "base/SaverFile.h"
#include "engine/Record.h"

#include <functional>
#include <map>
#include <optional>
#include <string>
#include <utility>

// Keeps the saved game. At each save it replaces the whole store by what the managers give; in between they
// read what the last save, or the last run of the program, left.
//
// The save before stays beside the last one and takes over when that is damaged; an empty file is, too: a
// power cut leaves it. What cannot be read is kept aside, never overwritten.
class SaverManager : public MonoSingleton<SaverManager>, public ISaveAndLoad {
public:
    SaverFile CurrentGameSaveFile{"", ""};
    SaverFile All_LifeSaverFile{"", ""};
    // A save did not reach the disk, which still holds the one before: the player should know. It is told
    // once, and again only after a save has worked.
    Action SaveFailed;

    int GetPriot() const override { return 100; }
    void Init() override;

    bool SaverCurrentGameData();
    bool SaveAll_LifeGameData();
    // Makes room for a new game. The old one is kept in a file that nothing overwrites.
    void SetCurrentGameAside();
    // Empties the stores for good: until the program starts again, nothing is saved any more. What another
    // world's game is no part of stays.
    void DeleteAllAndStop();

    // While something is played that leaves no trace, both stores stay as they are.
    bool isResting = false;
    // Another world has a running game of its own, in another file, and the common store rests. It may put
    // what the managers give into its own form. All this ends when the managers start anew.
    using Form = std::function<void(std::vector<SaverKeyValuePairs>&)>;
    void KeepIn(const std::string& name, Form form);

    // What a manager returns from Save for one of its records.
    template<class Record>
    static std::string SaveObject(const Record& record) {
        return engine::WriteJson(engine::ToJson(record));
    }

    bool CurrentGameHasSaver(const std::string& key) const { return CurrentGameSaveFile.CheckHasKey(key); }
    bool All_LifeHasSaver(const std::string& key) const { return All_LifeSaverFile.CheckHasKey(key); }

    // Throws when the saved text does not fit the record; CurrentGameIsReadable tells beforehand. Members
    // that the text lacks keep what the given record has.
    template<class Record>
    std::optional<Record> GetCurrentGameSaver(const std::string& key, Record record = {}) const {
        return Read<Record>(CurrentGameSaveFile, key, std::move(record));
    }
    template<class Record>
    std::optional<Record> GetAlltimeGameSaver(const std::string& key) const {
        return All_LifeHasSaver(key) ? Read<Record>(All_LifeSaverFile, key) : std::nullopt;
    }

    // Half a game must never be continued: the next save would put it in place of the whole one. So each
    // manager says in its Init what its LoadSaver will read, and the game asks before it goes on whether all
    // of it is there and can be read.
    template<class Record>
    void WillRead(const std::string& key) {
        trials[key] = [this, key] { GetCurrentGameSaver<Record>(key); };
    }
    bool CurrentGameIsReadable() const;
    // A save that is refused gives way to the one before it, as a damaged one does. False when that is no
    // better.
    bool GoBackToSaveBefore();

private:
    template<class Record>
    static std::optional<Record> Read(const SaverFile& file, const std::string& key, Record record = {}) {
        const std::optional<std::string> text = file.GetSaverData(key);
        if (!text) return std::nullopt;
        return engine::FromJson<Record>(engine::ParseJson(*text), key, std::move(record));
    }
    bool Replace(SaverType type, SaverFile& file);

    std::map<std::string, std::function<void()>> trials;
    Form otherForm;
    bool stopped = false;
    bool isDiskFull = false;

    DESCRIBE(SaverManager, void)
};
