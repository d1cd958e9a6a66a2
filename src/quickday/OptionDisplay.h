#pragma once

#include "older/BoardTalk.h"

class ClassProcess;
struct ContentElement;
struct Options;

// A single answer on a board: what it says, what it costs, and what a tap on it does.
class OptionDisplay : public ClassSelectionOption {
public:
    // For whoever builds on it

    // To the step that the lesson has come to
    void SetOption(const Options& option, Action action, const ClassProcess& lesson);
    // To a question of a quick day
    void SetOption(const Options& option, Action action, const ContentElement& contentElement);
    void SetOption(const std::string& optionName, Action action) { SetThis({optionName}, std::move(action)); }

    DESCRIBE(OptionDisplay, ClassSelectionOption)
};
