#pragma once

#include "exams/School.h"

#include <optional>
#include <string>
#include <vector>

// What the years at the school are measured by when an ending asks for something.
ENUMERATION(EndingMeasure, 毕业生, 省城学生, 资金, 名声)

// One of the ways in which the story of the school may go on, and what it asks for.
struct Ending {
    std::string Name;
    std::string Requirement;
    EndingMeasure Measure{};
    int Need = 0;
    // Sentences with "；" between them. "[第一届]", "[最高分]" and "[最低分]" are graduates of the run.
    std::string Story;

    static std::vector<Ending> All();
    static std::optional<Ending> Find(const std::string& name);
    // The one for which the teacher has done most, beyond what it asks for.
    static std::optional<Ending> OfTheseYears();
    // The story, with the names of those who are told of.
    std::string StoryOf(const std::vector<StudentMiddleExamResult>& graduates) const;
    // How much of what it asks for has been done.
    int Reached(const std::vector<StudentMiddleExamResult>& graduates, int fame, int money) const;
    // In the running game.
    int Reached() const;
    // The same for the player.
    std::string Progress() const;
};
