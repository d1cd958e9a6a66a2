#pragma once

#include "base/Names.h"

#include <string>

// A text that the next classes read in other words, so that no farewell is the one before.
class ClassByClass : public Component {
public:
    std::string Second;
    std::string Third;

    void Created() override;

    DESCRIBE(ClassByClass, void, Second, Third)
};
