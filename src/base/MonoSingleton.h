#pragma once

#include "base/Names.h"

#include <mutex>
#include <string>

// A component of which the game has one, reached from anywhere: every manager is one.
template<class T>
class MonoSingleton : public Component {
public:
    // The instance; nothing once the game is quitting. A missing one is made, which only tests should need.
    static Ref<T> Instance() {
        if (bAppQuitting || !World::Exists() || World::Current().IsClosing()) return instance = nullptr;
        const std::lock_guard lock(locker);
        if (instance) return instance;
        const std::vector<T*> found = World::Current().Root().GetAllBelow<T>();
        if (found.size() > 1) engine::log::Error("不应该存在多个单例！");
        if (!found.empty()) return instance = found.front();
        const std::string name = "(singleton)" + std::string(T::TypeName);
        engine::log::Warning("made on demand: " + name);
        return instance = &World::Current().Root().AddChild(name).Add<T>();
    }

    // Set when the player leaves the game: from then on nobody is reached any more.
    static inline bool bAppQuitting = false;

    void Created() override { bAppQuitting = false; }

private:
    static inline Ref<T> instance;
    // A manager may ask for itself while it is being made.
    static inline std::recursive_mutex locker;
};
