#pragma once

#include <optional>
#include <string>
#include <vector>

// One record in a save store: the text of its JSON, under its manager's key.
struct SaverKeyValuePairs {
    std::string key;
    std::string data;
};

// A save store: the records of one save, in the order in which the managers gave them.
class SaverFile {
public:
    SaverFile(std::string name, std::string folder);

    std::string FileName;
    std::string path;
    std::vector<SaverKeyValuePairs> valuePairs;

    bool CheckHasKey(const std::string& key) const;
    std::optional<std::string> GetSaverData(const std::string& key) const;
    bool IsEmpty() const { return valuePairs.empty(); }

    // In the player's settings, beside the save before it. False when the disk refuses; it then still holds
    // the last save.
    bool SaveThisFileInPlayerPrefabs();
    // A text that is damaged, or that holds nothing, is kept aside, and the save before it takes its place.
    void LoadThisFileInPlayerprefabs();
    // The same for a text that is whole and still of no use. False when there is none before it; then it
    // stays.
    bool TakeSaveBefore();
    // Leaves nothing on the disk: an empty text would be what a power cut leaves of a game.
    bool ClearFile();
    // Makes room for a new game. What was here is kept in files that nothing overwrites.
    void SetAside();

    // In a file of its own, enciphered unless it says otherwise. Loading adds to what is here already.
    bool SaveThisFile() const;
    bool SaveThisFileInOldPath() const { return SaveThisFile(); }
    void LoadThisFile();
    void LoadSecretSaver();
    void TryLoadSecret();
    void TryLoadNormal();
    void LoadFileByOldPath();
    void ChangeSaverToSecret();
    // Where a telephone keeps the game's own files; empty everywhere else.
    static std::string getAndroidInerPath() { return {}; }

private:
    std::string File() const { return path + "/" + FileName; }
    std::string SaveBefore() const { return FileName + ".before"; }
    // False when there is no text under that name, or a damaged one.
    bool LoadFromPlayerprefabs(const std::string& name);

    // What lies on the disk was read or written by this store. Only then may it become the save before.
    bool isWhole = false;
};
