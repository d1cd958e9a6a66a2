/*
 * Reads the endings from the table "EnddingSetting" and measures the run against them. Find and
 * OfTheseYears both go through All, which builds a new list at each call, so they may move an
 * ending out of it. Reached without arguments hands graduates, fame and money of the running game
 * to the other Reached; Progress and OfTheseYears build on that.
 */
#include "exams/Ending.h"

#include "base/Expand.h"
#include "base/XmlElement.h"
#include "exams/SchoolRecords.h"
#include "teacher/Earnings.h"

#include <algorithm>

std::vector<Ending> Ending::All() {
    std::vector<Ending> endings;
    const std::optional<XmlElement> table = XmlElement::LoadXml("EnddingSetting");
    if (!table) return endings;
    table->ForEach("Endding", [&](const XmlElement& row) {
        endings.push_back({row.Get("Name"), row.Get("Requirement"), row.Get<EndingMeasure>("Measure"),
                           row.Get<int>("Need"), row.Get("Story")});
    });
    return endings;
}

std::optional<Ending> Ending::Find(const std::string& name) {
    for (Ending& ending : All()) {
        if (ending.Name == name) return std::move(ending);
    }
    return std::nullopt;
}

std::optional<Ending> Ending::OfTheseYears() {
    std::optional<Ending> most;
    float greatest = 0;
    for (Ending& ending : All()) {
        const float share = static_cast<float>(ending.Reached()) / static_cast<float>(ending.Need);
        // With a need of 10, 15 reached is a share of 1.5 and beats one of 1.2; below 1 the ending
        // is not earned. Of equal shares the later row wins.
        if (share < 1 || share < greatest) continue;
        greatest = share;
        most = std::move(ending);
    }
    return most;
}

std::string Ending::StoryOf(const std::vector<StudentMiddleExamResult>& graduates) const {
    // Among equal grades, worst is the first and best the last. Without graduates both are the
    // end, and each place in the story gets "一个学生".
    const auto [worst, best] = std::ranges::minmax_element(graduates, {}, &StudentMiddleExamResult::Grade);
    std::string story = Story;
    for (const auto& [place, graduate] : {std::pair("[第一届]", graduates.begin()),
                                          std::pair("[最高分]", best), std::pair("[最低分]", worst)}) {
        story = Expand::Replace(std::move(story), place,
                                graduate == graduates.end() ? "一个学生" : graduate->studentName);
    }
    return story;
}

int Ending::Reached(const std::vector<StudentMiddleExamResult>& graduates, int fame, int money) const {
    switch (Measure) {
    case EndingMeasure::毕业生:
        return static_cast<int>(graduates.size());
    case EndingMeasure::省城学生:
        return static_cast<int>(std::ranges::count_if(graduates, [](const StudentMiddleExamResult& each) {
            // Compares by value, so the order of the schools in School decides who counts.
            return each.school >= School::省级普通中学;
        }));
    case EndingMeasure::资金:
        return money;
    case EndingMeasure::名声:
        return fame;
    }
    return 0;
}

int Ending::Reached() const {
    const Earnings& earned = *Earnings::Instance();
    return Reached(SchoolRecords::Instance()->studentMiddleExamResultList, earned.FourYearFame,
                   earned.FourYearMoney);
}

std::string Ending::Progress() const {
    const int reached = Reached();
    // A value below zero is shown as 0: -5 of 20 reads "0/20".
    return reached >= Need ? "你做到了" : std::to_string(std::max(0, reached)) + "/" + std::to_string(Need);
}
