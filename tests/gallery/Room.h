#pragma once

#include "base/Names.h"
#include "engine/Template.h"
#include "engine/World.h"

#include <functional>
#include <string>
#include <vector>

// The gallery's page for a room of the house: what it can do and the game does not call by itself, a button
// for each. A page is a file beside this one with a Room in it; pages with one caption are shown as one.
namespace gallery {

// Where an operation shows what it does: a pane of 1100 by 880 units, emptied before each press.
class Stage {
public:
    explicit Stage(SceneObject& pane) : Pane(pane) {}

    SceneObject& Pane;

    // A screen of data/screens by its name, and its component of that type.
    SceneObject& Make(const std::string& screen) const;
    template<class T>
    T& Make(const std::string& screen) const {
        return *Make(screen).template GetAllBelow<T>(true).front();
    }
    // Something written for the occasion: "<object style=\"panel\" size=\"300 200\"/>".
    SceneObject& Read(const std::string& text) const;
};

struct Operation {
    // As the code has it: "GameCard::GetAttackTimes"
    std::string Name;
    // What it returns is shown beside its button.
    std::function<std::string(Stage&)> Run;
};

class Room {
public:
    Room(std::string caption, std::vector<Operation> operations);

    std::string Caption;
    std::vector<Operation> Operations;

    static const std::vector<Room>& All() { return Rooms(); }

private:
    static std::vector<Room>& Rooms();
};

} // namespace gallery
