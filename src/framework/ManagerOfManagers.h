#pragma once

#include "framework/ISaveAndLoad.h"
#include "framework/MonoSingleton.h"
#include "framework/PackageChannel.h"

#include <string>
#include <vector>

// The root of all managers, which are components on its children. It starts them, the highest priority
// first, in its first step, and gathers from them what is to be saved.
class ManagerOfManagers : public MonoSingleton<ManagerOfManagers> {
public:
    std::vector<Ref<SceneObject>> Managers;
    PackageChannel packageChannel = PackageChannel::Tallo;

    // The game cannot do without these: the start names those that are missing or switched off.
    template<class... Needed>
    void Require() {
        (required.push_back({Needed::TypeName, &IsThere<Needed>}), ...);
    }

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
    struct Requirement {
        std::string_view name;
        bool (*isThere)(const SceneObject& root);
    };
    template<class Needed>
    static bool IsThere(const SceneObject& root) {
        return root.GetBelow<Needed>() != nullptr;
    }
    void FindManagers();

    std::vector<Requirement> required;

    DESCRIBE(ManagerOfManagers, void, packageChannel)
};
