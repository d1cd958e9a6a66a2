#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "base/PackageChannel.h"

#include <string>
#include <vector>

// The root of all managers, which are components on its children. It starts them, the highest priority
// first, in its first step, and gathers from them what is to be saved.
class ManagerOfManagers : public MonoSingleton<ManagerOfManagers> {
public:
    std::vector<Ref<SceneObject>> Managers;
    PackageChannel packageChannel = PackageChannel::Tallo;

    // Says which kinds of manager are missing or switched off: they would drop out of the next save.
    void CheckAllThere() const;

    void Enabled() override;
    void FirstStep() override;

    // The three passes of the start.
    void InitAllManagers();
    void LoadAllManagers();
    void GameBegginInit();
    // All three once more.
    void InitManagers();
    // The player goes on with a saved game.
    void GameContinueInit();

    std::vector<SaverEntry> GetAllSaverDatas() const;

    template<class Manager>
    std::vector<Manager*> GetObjectByType() const {
        std::vector<Manager*> found;
        for (const Ref<SceneObject>& each : Managers) {
            if (Manager* manager = each ? each->template Get<Manager>() : nullptr) found.push_back(manager);
        }
        return found;
    }

    // "Student:4K0Z81QPXA": for records that need a name nobody else has.
    static std::string GenerateID(const std::string& signal);

private:
    void FindManagers();

    DESCRIBE(ManagerOfManagers, void, packageChannel)
};
