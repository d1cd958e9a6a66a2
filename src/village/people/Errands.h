#pragma once

#include "calendar/GlobalString.h"
#include "engine/World.h"
#include "goods/Gift.h"

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

struct Inventory;

// What a villager asks for: a note on the board, and what comes of it. A row of a table.
struct Errand {
    // One of these is needed, and may be worth something of its own.
    struct Need {
        Gift good;
        std::vector<Gift> gain;
    };

    std::string name;
    std::string villager;
    // What somebody does about it. The thanks stand under the same name.
    std::string deed;
    GlobalString counter{};
    std::string report;
    std::string note;
    std::string pay;
    // Heard while one lends a hand
    std::string sound;
    std::vector<Need> needs;
    // The reward is gained before the goods are gone. What is gained last is told first.
    bool isPaidFirst = false;
};

// All errands there are.
class Errands : public engine::Service {
public:
    explicit Errands(engine::World&) { Load(); }

    // Nothing when there is none of that name.
    static const Errand* Named(std::string_view name);
    static const Errand* DoneBy(std::string_view deed);
    // The first stack that has as many as a request needs, or none.
    static std::shared_ptr<Inventory> FindGoodsFor(const std::string& need);

    // Hands over what was asked for, or lends a hand. What the thanks don't bring depends on the good.
    static void Do(std::string_view deed, const std::function<void(const Gift& brought)>& reward = {});
    // The day counts it, and the ideas of the day hear of it.
    static void Report(const Errand& errand);

private:
    void Load();

    std::vector<Errand> errands;
};
