// What the teaching tools are worth, and how far classes come with them, by the rules of the lessons alone.
//
//     balance [CLASSES]

#include "support/ClassPlayer.h"
#include "support/GamePlayer.h"
#include "support/Memoirs.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <map>

using support::ClassPlayer;
using support::Mean;

namespace {

// The lessons of classes that have had the tools from their first day on, and buy nothing else
double LessonWith(const std::vector<std::string>& tools, int classes) {
    std::vector<double> lessons;
    // The seeds start from 1 for each set of tools, so the sets are compared on the same series of
    // games.
    for (int seed = 1; seed <= classes; ++seed) {
        support::GamePlayer game({.seed = static_cast<std::uint64_t>(seed)});
        lessons.push_back(Mean(ClassPlayer().Teach(tools).lessons));
    }
    // A mean of means: each class weighs the same.
    return Mean(lessons);
}

void PrintTools(int classes) {
    std::vector<std::pair<std::string, int>> tools;
    {
        // This game only serves to list the tools. It ends with the block, before LessonWith sets
        // up games of its own, so names and values are copied out.
        support::GamePlayer game;
        for (const auto& tool : CardGameManager::Instance()->AllCommanders)
            tools.emplace_back(tool->CommanderCardName, tool->Value);
    }
    // Four times as many classes, because each gain is divided by this number and an error in it
    // would shift them all.
    const double without = LessonWith({}, 4 * classes);
    std::vector<std::tuple<double, std::string, int>> gains;
    for (const auto& [name, value] : tools)
        gains.emplace_back(LessonWith({name}, classes) / without - 1, name, value);
    std::ranges::sort(gains, std::greater());
    std::printf("\nA lesson without tools brings %.0f points. What each tool adds, and its rarity:\n",
                without);
    for (const auto& [gain, name, value] : gains)
        std::printf("%6.0f%%  %d  %s\n", gain * 100, value, name.c_str());
}

// The first class of a teacher, or a later one, which finds what the courses gave to the teacher.
void PrintClasses(int classes, bool shops, int generation) {
    std::map<std::string, int> owned;
    std::vector<double> courses;
    // The sizes fix how many entries are read from each diary, which has to hold at least 3 exams
    // and 12 lessons.
    std::vector<std::vector<double>> knowledge(3), lessons(12);
    for (int seed = 1; seed <= classes; ++seed) {
        support::GamePlayer game({.seed = static_cast<std::uint64_t>(seed)});
        ClassPlayer player;
        if (shops) player.teacher = support::Teacher::Expert;
        // Earlier classes are taught in the same game and their diaries dropped. For generation 3,
        // two classes go before the one that is measured.
        for (int before = 1; before < generation; ++before) player.Teach();
        const ClassPlayer::Diary diary = player.Teach();
        courses.push_back(static_cast<double>(diary.courses.size()));
        for (std::size_t i = 0; i < knowledge.size(); ++i) knowledge[i].push_back(diary.knowledge[i]);
        for (std::size_t i = 0; i < lessons.size(); ++i) lessons[i].push_back(diary.lessons[i]);
        // Counts what is held at the end of the measured class, summed over all seeds.
        for (const auto& tool : CardGameManager::Instance()->MyCommanders) ++owned[tool->CommanderCardName];
    }
    const auto [fewest, most] = std::ranges::minmax(courses);
    std::printf("\nClass %d of who %s finishes %.1f courses, from %.0f to %.0f", generation,
                shops ? "shops" : "never shops", Mean(courses), fewest, most);
    std::printf("\n  What they teach before each exam:");
    for (const auto& each : knowledge) std::printf(" %.0f", Mean(each));
    std::printf("\n  What the lessons bring:");
    for (const auto& each : lessons) std::printf(" %.0f", Mean(each));
    std::vector<std::pair<int, std::string>> rows;
    for (const auto& [name, count] : owned) rows.emplace_back(count, name);
    std::ranges::sort(rows, std::greater());
    // Keeps the 16 most frequent tools. The minimum matters because resize would otherwise fill a
    // shorter list with empty rows.
    rows.resize(std::min<std::size_t>(16, rows.size()));
    std::printf("\n  Tools at the end:");
    // A tool counted 15 times in 20 classes shows 75%. The division drops fractions.
    for (const auto& [count, name] : rows) std::printf(" %s %d%%", name.c_str(), count * 100 / classes);
    std::printf("\n");
}

} // namespace

int main(int count, char** values) {
    // Has to be at least 1, since PrintClasses takes the minimum and maximum of its results and
    // divides by this number.
    const int classes = count > 1 ? std::atoi(values[1]) : 20;
    for (const bool shops : {false, true}) {
        for (const int generation : {1, 3}) PrintClasses(classes, shops, generation);
    }
    PrintTools(classes);
    return 0;
}
