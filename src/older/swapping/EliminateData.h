#pragma once

#include "older/swapping/TripleGameElement.h"

// What set an elimination off: a swap, pieces that have fallen, a skill, the first look at a new board, or
// something that happened beside it.
ENUMERATION(EliminateType, ByPlayer, ByNature, BySkill, ByOthers, ByVoid)

// The runs through one piece, which go together.
struct EliminateData {
    TripleGameElementType elementType{};
    ::EliminateType eliminateType{};
    ElementPointer triggerElement;
    // The others of its row and of its column
    Elements eliminateHorizontal;
    Elements eliminateVertical;
    // How many times over each run pays
    double RewardMutiplyHorizontal = 1;
    double RewardMutiplyVertical = 1;

    EliminateData(::EliminateType type, ElementPointer trigger);

    // With the trigger; 0 when there is no run.
    int elimanateCountHorizontal() const { return CountOf(eliminateHorizontal); }
    int elimanateCountVertical() const { return CountOf(eliminateVertical); }
    Elements GetAllInvokeElement() const;
    bool Contains(const TripleGameElement& element) const;

private:
    static int CountOf(const Elements& run) { return run.empty() ? 0 : static_cast<int>(run.size()) + 1; }
};
