/*
 * Starts the managers below this object in the order of their priority, and collects their records
 * for saving. A start runs three passes over all of them, Init, Load and GameBegginInit, so that
 * each pass is complete before the next begins. Continuing a saved game is a separate pass that
 * calls LoadSaver instead. The order is worked out anew for each pass from what is in the scene at
 * that time.
 */
#include "base/ManagerOfManagers.h"

#include "engine/Random.h"

#include <algorithm>
#include <iterator>
#include <typeinfo>

COMPONENT(ManagerOfManagers)

namespace {

// The highest priority first; equal ones as they stand in the scene.
template<class Interface>
std::vector<Interface*> InOrder(const SceneObject& root) {
    std::vector<Interface*> managers;
    for (Interface* each : root.GetAllBelow<Interface>()) {
        const auto* manager = dynamic_cast<const ISaveAndLoad*>(each);
        if (!manager) throw std::invalid_argument("比较异常");
        // Goes in before the first one that it outranks, and so behind its equals: priorities 5,
        // 98, 5 become 98, first 5, second 5.
        const auto place = std::ranges::find_if(
            managers, [&](const Interface* other) { return manager->CompareTo(other) < 0; });
        managers.insert(place, each);
    }
    return managers;
}

} // namespace

void ManagerOfManagers::Enabled() {
    // A scene that is loaded again brings a second root.
    if (Instance() != this) Object().DestroyNow();
}

void ManagerOfManagers::FirstStep() {
    InitManagers();
}

void ManagerOfManagers::CheckAllThere() const {
    const std::vector<ISaveAndLoad*> managers = Object().GetAllBelow<ISaveAndLoad>();
    for (const engine::ComponentType* kind : engine::AllComponentTypes()) {
        // Only a specimen can tell whether its kind is a manager.
        const std::unique_ptr<Component> specimen = kind->make();
        // The exact type has to match, so a manager of a derived class does not stand in for its
        // base.
        const auto isOfThisKind = [&](ISaveAndLoad* manager) { return typeid(*manager) == *kind->type; };
        if (dynamic_cast<ISaveAndLoad*>(specimen.get()) && std::ranges::none_of(managers, isOfThisKind))
            engine::log::Error(std::string(kind->name) + " is missing or switched off");
    }
}

void ManagerOfManagers::InitManagers() {
    InitAllManagers();
    LoadAllManagers();
    GameBegginInit();
}

void ManagerOfManagers::FindManagers() {
    // Emptied first, because Init and Load both come through here and the children would otherwise
    // be listed twice.
    Managers.clear();
    for (SceneObject* child : Object().Children()) Managers.emplace_back(child);
}

void ManagerOfManagers::InitAllManagers() {
    FindManagers();
    for (ISaveAndLoad* manager : InOrder<ISaveAndLoad>(Object())) manager->Init();
}

void ManagerOfManagers::LoadAllManagers() {
    FindManagers();
    for (ISaveAndLoad* manager : InOrder<ISaveAndLoad>(Object())) manager->Load();
}

void ManagerOfManagers::GameBegginInit() {
    engine::log::Warning("GameBeggingIniting");
    for (IGameProcess* manager : InOrder<IGameProcess>(Object())) manager->GameBegginInit();
}

void ManagerOfManagers::GameContinueInit() {
    engine::log::Warning("GameContinueIniting");
    for (IGameProcess* manager : InOrder<IGameProcess>(Object())) manager->LoadSaver();
}

std::vector<SaverEntry> ManagerOfManagers::GetAllSaverDatas() const {
    std::vector<SaverEntry> all;
    for (ISaveAndLoad* manager : InOrder<ISaveAndLoad>(Object())) {
        std::ranges::move(manager->Save(), std::back_inserter(all));
    }
    return all;
}

std::string ManagerOfManagers::GenerateID(const std::string& signal) {
    std::string id = signal + ":";
    // The 36 characters stand at 0 to 35, so Range has to leave out its upper end. Nothing
    // compares the result with earlier names; that it differs rests on 36 to the power of 10
    // possibilities.
    for (int i = 0; i < 10; ++i)
        id += "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ"[World::Current().Get<engine::Random>().Range(0, 36)];
    return id;
}
