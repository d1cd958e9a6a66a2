#pragma once

#include <optional>
#include <stdexcept>
#include <string>
#include <vector>

// The events of one file as their writer thinks of them: a small scene, the choices below it, and what comes
// of each. data/events/README.md shows the form.

// Something the writer has to mend, and the line it stands in.
struct Mistake : std::runtime_error {
    Mistake(int line, const std::string& what) : std::runtime_error(what), line(line) {}
    int line;
};

// Words that the graph has to understand: a condition or an effect.
struct Phrase {
    int line = 0;
    std::string text;
};

struct Branch;

// What the player reads and gets in the end, or else the ways on which this depends.
struct Outcome {
    int line = 0;
    std::string text;
    std::vector<Phrase> effects;
    std::vector<Branch> branches;
};

// "如果" with its condition and the "否则" after it, or one of several "随机" with its weight.
struct Branch {
    Phrase condition;
    int weight = 0;
    Outcome outcome;
};

struct Choice {
    int line = 0;
    std::string text;
    int strength = 0;
    std::optional<Phrase> onlyWhen;
    Outcome outcome;
};

struct Event {
    int line = 0;
    std::string title;
    std::string rank; // 很好, 好, 一般, 坏 or 很坏; empty when the title says none
    std::string text;
    std::vector<Phrase> onlyWhen; // what the lesson must be like
    std::vector<Phrase> onlyFor;  // what the pupil must be like
    std::vector<Choice> choices;
    bool alsoOnExamDay = false;
};

// Reads a whole file. After a mistake it goes on with the next event, so that a writer hears of all at once.
std::vector<Event> ReadEvents(std::string source, std::vector<Mistake>& mistakes);
