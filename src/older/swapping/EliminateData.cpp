/*
 * Builds one elimination around the piece that sets it off, and gathers or searches its pieces:
 * row, column and trigger together.
 */
#include "older/swapping/EliminateData.h"

#include <algorithm>

// The kind is read before the trigger is moved away, because elementType is declared ahead of
// triggerElement.
EliminateData::EliminateData(::EliminateType type, ElementPointer trigger)
    : elementType(trigger->TripleGameElementType), eliminateType(type), triggerElement(std::move(trigger)) {}

Elements EliminateData::GetAllInvokeElement() const {
    Elements all = eliminateHorizontal;
    all.insert(all.end(), eliminateVertical.begin(), eliminateVertical.end());
    all.push_back(triggerElement);
    return all;
}

bool EliminateData::Contains(const TripleGameElement& element) const {
    return std::ranges::any_of(GetAllInvokeElement(),
                               [&](const ElementPointer& each) { return each.get() == &element; });
}
