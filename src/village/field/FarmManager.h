#pragma once

#include "base/MonoSingleton.h"
#include "goods/Inventory.h"
#include "village/field/FarmVegetable.h"
#include "village/field/FieldWork.h"

#include <memory>
#include <vector>

// The school's vegetable field: what grows there, and what the teacher does with it. The game is saved with
// both.
//
//     field->TakeUp(FarmOperationType::播种);
//     const auto outcome = field->DoOperation(plot, seeds); // done, out of seeds, or too tired
//     field->PutDownTool(true);                             // now it is paid
class FarmManager : public MonoSingleton<FarmManager> {
public:
    using Plant = std::shared_ptr<FarmVegetable>;

    // What became of the work on one plot.
    struct Outcome {
        enum Kind { TooTired, RanOut, Done } kind;
        // What was harvested
        std::string vegetable = {};
        int amount = 0;
    };

    // In the order in which they were sown; one a plot.
    std::vector<Plant> farmVegetables;
    FieldWork work;

    // Before a new game
    void Forget();
    void DayGone();
    void NewGameYear();

    Plant PlantOn(int plot) const;
    bool HasRipePlants() const;
    Plant SeedVegetable(const Seed& seed, int plot);

    // A tool is taken up, used on plots on which it is of use, and put down again. Seeds and fertiliser come
    // from a stack.
    void TakeUp(FarmOperationType tool) { work = {.CurrentOperationType = tool}; }
    Outcome DoOperation(int plot, const std::shared_ptr<Inventory>& supply = nullptr);
    // Pays for the work with experience, which it returns.
    int PutDownTool(bool ifDisplay);
    // Clears a plot. False when the teacher is too tired.
    bool WipeOut(int plot);

    DESCRIBE(FarmManager, void)

private:
    int HavestThis(const FarmVegetable& plant);
};
