#pragma once

#include "base/Names.h"

#include <string>

// Somebody or something alive in a place that only passes by: a dog, a hen, a child with a kite. A tap is
// answered.
class Passerby : public Component {
public:
    // A row of the table.
    std::string Name;

    void Greet();

    DESCRIBE(Passerby, void, Name, Greet)
};
