#pragma once

#include "village/field/FieldWork.h"

#include <string>
#include <vector>

// What the teacher thinks about the tools of the field.
struct FieldWords {
    // When it is taken up for the first time
    std::string tip;
    std::string instruction;
    // When the work is done, one of them
    std::vector<std::string> closing;

    static const FieldWords& About(FarmOperationType tool);
    // One of the sentences for whoever has worked so much.
    static std::string Closing(const FieldWork& done);
};
