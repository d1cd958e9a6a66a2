// A hundred whole games, played at once on all processors: what they ended with, and where they came to
// grief.
//
//     hundred [quick [TEACHER]] [GAMES] [FIRST_SEED] [PROCESSES]
//
// At last it prints what the first classes of each kind knew and felt.
// Quick ones live by the rules alone: enough to see what a changed number does to money, fame and schools.
// A game that fails, crashes or hangs leaves a folder with its last save and a script that plays on from
// there to the same moment; its first line is the command. Words that could not be read leave a picture.

#include "engine/Record.h"
#include "support/Career.h"
#include "support/LongGame.h"

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <iomanip>
#include <iostream>
#include <numeric>
#include <ranges>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

using support::LongGame;
using support::Teacher;

namespace {

// Plays many games in forked child processes, a bounded number at once, and sums up how they went.
// The seed ties everything together: it names a game's folder, starts the game and picks who plays
// it, so the parent can work these out again without hearing from the child. A child leaves its
// result as JSON in that folder and tells by its exit status whether it reached the end. The
// parent waits, reads the result, clears the folder and files the game under its teacher. The
// summaries follow once the last child is gone.
constexpr int Days = 66;
// In seconds. PlayOne hands them to alarm(), whose signal ends a process that does not handle it,
// so a hanging game counts as one that failed with a signal and frees its place.
constexpr unsigned LongestGame = 1800;
// Set in main before the first fork, so the children inherit it. TeacherOf depends on it too:
// parent and child must agree on it to name the same player for a seed.
bool isQuick = false;
// The only one who plays, such as Caring
std::optional<Teacher> chosen;

// Others may play at the same time.
const std::filesystem::path Folder =
    std::filesystem::temp_directory_path() / ("brookside-games-" + std::to_string(getpid()));

// The folder above is named before main begins, with the parent's process id, and the children
// inherit that name. Asking for the id again in a child would lead to another folder, where the
// parent would not look.
std::filesystem::path FolderOf(int seed) {
    return Folder / std::to_string(seed);
}

// Nobody asks any more how a game came that far.
void Forget(int seed) {
    // The pictures stay because PrintFinds names them at the very end, long after this game was
    // cleared away.
    for (const auto& each : std::filesystem::directory_iterator(FolderOf(seed)))
        if (each.path().extension() != ".png") std::filesystem::remove_all(each);
}

// One after the other, and then a child in a hurry, which lives by no rules and so by none of the quick ones.
std::optional<Teacher> TeacherOf(int seed) {
    if (chosen) return chosen;
    const auto teachers = EnumerationValues(Teacher{});
    // A hurried child adds one to the divisor. Were there five teachers, seed 5 would give 5 % 6 =
    // 5, which is past the last teacher and so nobody; in a quick run 5 % 5 = 0 gives the first
    // teacher.
    const std::size_t kind = static_cast<std::size_t>(seed) % (teachers.size() + !isQuick);
    return kind < teachers.size() ? std::optional(teachers[kind].value) : std::nullopt;
}

// In a process of its own. What the game has to say goes to a file.
int PlayOne(int seed) {
    const std::filesystem::path folder = FolderOf(seed);
    std::filesystem::create_directories(folder);
    // Must come before the game starts: PrintErrors later looks in this file for what went wrong.
    if (!std::freopen((folder / "log").c_str(), "w", stderr)) return 1;
    alarm(LongestGame);
    try {
        if (isQuick) {
            // A career fills only the memoirs, which are the base part of an ending; the other
            // fields keep their defaults. TeacherOf can be dereferenced here because a quick run
            // leaves no remainder without a teacher.
            LongGame::Ending ending;
            static_cast<support::Memoirs&>(ending) =
                support::Career(static_cast<std::uint64_t>(seed), *TeacherOf(seed)).Live();
            std::ofstream(folder / "ending") << engine::WriteJson(engine::ToJson(ending));
            return 0;
        }
        LongGame game(static_cast<std::uint64_t>(seed), folder);
        game.teacher = TeacherOf(seed);
        game.isAttentive = true;
        // Most of the strength is spent by then.
        if (game.teacher) game.mostTapsToStroll = 50;
        const LongGame::Ending ending = game.Play(Days);
        // The stream is a temporary, so the file is written and closed at the end of this
        // statement, before the process reports success and the parent reads it.
        std::ofstream(folder / "ending") << engine::WriteJson(engine::ToJson(ending));
        return 0;
    } catch (const std::exception& failure) {
        // Goes to the standard output, since the error stream now ends in the log file.
        std::cout << "\nGame " << seed << ": " << failure.what() << std::endl;
        return 1;
    }
}

// Call it only for a game whose process ended with status 0: PlayOne writes this file as its last
// step, so after a failure it may not be there.
LongGame::Ending ReadEnding(int seed) {
    std::ifstream file(FolderOf(seed) / "ending");
    const std::string text{std::istreambuf_iterator<char>(file), {}};
    return engine::FromJson<LongGame::Ending>(engine::ParseJson(text));
}

// What the game had to say about it.
void PrintErrors(int seed) {
    std::ifstream log(FolderOf(seed) / "log");
    for (std::string line; std::getline(log, line);) {
        // The rest of the log stays in the folder, which is kept when a game fails.
        if (line.starts_with("error:")) std::cout << line << "\n";
    }
}

// One row of the table: a heading and the way to get its number out of a game. A std::function
// holds both plain functions such as MeanGrade and lambdas that remember a class number.
struct Column {
    std::string name;
    std::function<double(const LongGame::Ending&)> value;
};

// Needs at least one graduate, as the sum is divided by their number.
double MeanGrade(const LongGame::Ending& ending) {
    double sum = 0;
    for (const StudentMiddleExamResult& each : ending.graduates) sum += each.Grade;
    return sum / static_cast<double>(ending.graduates.size());
}

// How many of the six knew enough for a paper, in the exams of a school year.
double ReadyFor(const LongGame::Ending& ending, std::size_t year, std::size_t paper) {
    double sum = 0;
    int exams = 0;
    // Exams of the two years alternate, so year 0 takes entries 0, 2, 4 and year 1 takes 1, 3, 5.
    // If ready[1] and ready[3] hold 4 and 5 for a paper, year 1 gives 9 / 2 = 4.5. A year without
    // exams gives 0.
    for (std::size_t i = year; i < ending.ready.size(); i += 2, ++exams) sum += ending.ready[i].at(paper);
    return exams == 0 ? 0 : sum / exams;
}

// Expects at least one ending; Print sees to that. The number formats set here stay on the stream
// for what is printed later.
void PrintTable(const std::vector<LongGame::Ending>& endings) {
    std::vector<Column> columns{
        {"mean grade", MeanGrade},
        {"year 1: easy paper", [](const auto& ending) { return ReadyFor(ending, 0, 0); }},
        {"normal paper", [](const auto& ending) { return ReadyFor(ending, 0, 1); }},
        {"hard paper", [](const auto& ending) { return ReadyFor(ending, 0, 2); }},
        {"year 2: easy paper", [](const auto& ending) { return ReadyFor(ending, 1, 0); }},
        {"normal paper", [](const auto& ending) { return ReadyFor(ending, 1, 1); }},
        {"hard paper", [](const auto& ending) { return ReadyFor(ending, 1, 2); }},
        {"final score", [](const auto& ending) { return ending.score; }},
        {"money earned", [](const auto& ending) { return ending.earned; }},
        {"achievements",
         [](const auto& ending) { return static_cast<double>(ending.achivementNames.size()); }},
        {"ideas done", [](const auto& ending) { return ending.ideas; }},
        {"repairs", [](const auto& ending) { return ending.repairs; }},
        {"homes visited", [](const auto& ending) { return ending.visits; }},
        {"times continued", [](const auto& ending) { return ending.sessions - 1; }},
        {"taps", [](const auto& ending) { return ending.taps; }},
        {"most taps at once", [](const auto& ending) { return ending.mostTaps; }},
        {"hours of play", [](const auto& ending) { return ending.hours; }},
    };
    // The first game decides how many classes get rows, so the others need as many farewells and
    // course counts: the lambdas index them without a check.
    for (std::size_t i = 0; i < endings.front().farewells.size(); ++i) {
        const std::string after = " after class " + std::to_string(i + 1);
        // The class number is captured by value, because the lambda runs after this loop is over.
        columns.push_back({"courses of class " + std::to_string(i + 1),
                           [i](const auto& ending) { return ending.courses[i]; }});
        columns.push_back({"fame" + after, [i](const auto& ending) { return ending.farewells[i].fame; }});
        columns.push_back({"money" + after, [i](const auto& ending) { return ending.farewells[i].money; }});
        columns.push_back({"skills" + after, [i](const auto& ending) { return ending.farewells[i].skills; }});
        columns.push_back({"bonds" + after, [i](const auto& ending) { return ending.farewells[i].bonds; }});
    }
    std::cout << std::fixed << std::setprecision(1) << std::setw(22) << "" << std::setw(10) << "average"
              << std::setw(10) << "lowest" << std::setw(10) << "highest" << "\n";
    for (const Column& column : columns) {
        std::vector<double> values;
        std::ranges::transform(endings, std::back_inserter(values), column.value);
        // Lowest and highest of an empty list would be undefined, another reason why Print turns
        // back when there are no games.
        const auto [lowest, highest] = std::ranges::minmax(values);
        std::cout << std::setw(22) << column.name << std::setw(10) << support::Mean(values) << std::setw(10)
                  << lowest << std::setw(10) << highest << "\n";
    }
}

// How often each value of an enumeration stands in all the games.
template<class Enumeration, class Values>
void PrintCounts(const std::vector<LongGame::Ending>& endings, Values values) {
    std::map<Enumeration, int> counts;
    for (const LongGame::Ending& ending : endings) {
        for (const Enumeration value : values(ending)) ++counts[value];
    }
    // Goes through the enumeration and not through the map, so a value that never occurred still
    // gets a line, with the 0 that the map creates for it.
    for (const auto& [value, name] : EnumerationValues(Enumeration{}))
        std::cout << std::setw(6) << counts[value] << " " << name << "\n";
}

// The member pointer chooses which list of names is counted. Unlike PrintCounts it shows only
// names that occurred, in the order of the map, since there is no list of possible ones.
void PrintNames(const char* heading, const std::vector<LongGame::Ending>& endings,
                std::vector<std::string> LongGame::Ending::* names) {
    std::map<std::string, int> counts;
    for (const LongGame::Ending& ending : endings) {
        for (const std::string& name : ending.*names) ++counts[name];
    }
    std::cout << heading << "\n";
    for (const auto& [name, count] : counts) std::cout << std::setw(6) << count << " " << name << "\n";
}

void Print(const std::vector<LongGame::Ending>& endings) {
    if (endings.empty()) return;
    PrintTable(endings);
    std::cout << "Term exams:\n";
    PrintCounts<ExamRank>(endings, [](const auto& ending) { return ending.ranks; });
    // Graduates stand in one list, six to a class, in the order of the classes. For the second
    // class i is 1: six are dropped and the next six taken, the seventh to the twelfth.
    for (std::size_t i = 0; i < endings.front().farewells.size(); ++i) {
        std::cout << "Where the children of class " << i + 1 << " went:\n";
        PrintCounts<School>(endings, [i](const auto& ending) {
            return ending.graduates | std::views::drop(6 * i) | std::views::take(6) |
                   std::views::transform(&StudentMiddleExamResult::school);
        });
    }
    PrintNames("Ways the story went on:", endings, &LongGame::Ending::endings);
    PrintNames("Achievements:", endings, &LongGame::Ending::achivementNames);
}

std::string NameOf(std::optional<Teacher> teacher) {
    return teacher ? engine::NameOf(*teacher) : "Whoever is in a hurry";
}

// One of ten, the middle one, nine of ten, and the average
void PrintSpread(const std::vector<LongGame::Ending>& endings, const char* heading, auto value) {
    std::vector<double> values;
    std::ranges::transform(endings, std::back_inserter(values), value);
    std::cout << std::setw(26) << heading;
    for (const double share : {0.1, 0.5, 0.9}) std::cout << std::setw(8) << support::Quantile(values, share);
    std::cout << std::setw(8) << support::Mean(values) << "\n";
}

using Kinds = std::map<std::optional<Teacher>, std::vector<LongGame::Ending>>;

// What the exams ask for, and whether the way there is a good one
void PrintFirstClasses(const Kinds& kinds) {
    constexpr std::size_t Exams = 3;
    // FirstHoliday is an index from 0, so 14 is the fifteenth afternoon, the "day 15" of the
    // heading below.
    constexpr std::size_t FirstHoliday = 14, DaysOfAYear = 8;
    std::cout << "\nThe first class: one of ten, the middle, nine of ten, the average\n"
              << std::setprecision(0);
    for (const auto& [teacher, endings] : kinds) {
        // The hurried child has no teacher and is left out here, though its games do appear in the
        // other tables.
        if (!teacher) continue;
        std::cout << NameOf(teacher) << ", " << endings.size() << " games\n";
        const char* const exams[Exams]{"knowledge, exam of year 1", "year 2", "entrance exam"};
        for (std::size_t i = 0; i < Exams; ++i)
            PrintSpread(endings, exams[i], [i](const auto& ending) { return ending.knowledge.at(i); });
        const char* const weakest[]{"weakest, % of it, year 1", "year 2"};
        for (std::size_t i = 0; i < std::size(weakest); ++i)
            PrintSpread(endings, weakest[i], [i](const auto& ending) {
                // As a share of the knowledge at the same exam: 30 against 40 gives 100 * 30 / 40
                // = 75.
                return 100 * ending.weakest.at(i) / ending.knowledge.at(i);
            });
        PrintSpread(endings, "the last class", [](const auto& ending) { return ending.knowledge.back(); });
        for (const int year : {1, 2, 3}) {
            const std::string heading = "mood in year " + std::to_string(year);
            PrintSpread(endings, heading.c_str(), [year](const auto& ending) { return ending.Mood(year); });
        }
        // The three rows bear the same heading; they follow each other in the order of the years.
        for (const int year : {1, 2, 3}) {
            const std::string heading = "days with a course, of 4";
            PrintSpread(endings, heading.c_str(),
                        [year](const auto& ending) { return ending.DaysWithCourse(year); });
        }
        PrintSpread(endings, "most coins in year 1", [](const auto& ending) {
            // Looks at the first nine afternoons, or at fewer if the game had fewer, and takes the
            // one with the most money.
            const auto year = ending.afternoons | std::views::take(DaysOfAYear + 1);
            return double(std::ranges::max(year, {}, &support::Memoirs::Afternoon::money).money);
        });
        PrintSpread(endings, "fame by day 15",
                    [](const auto& ending) { return double(ending.afternoons.at(FirstHoliday).fame); });
    }
}

// Starting from 0.0 keeps the sum a double even when the value is a whole number. There must be at
// least one game; main makes an entry in the map only when it adds a game to it.
double Average(const std::vector<LongGame::Ending>& endings, auto value) {
    const auto values = endings | std::views::transform(value);
    return std::accumulate(values.begin(), values.end(), 0.0) / static_cast<double>(endings.size());
}

// Whether the lessons matter, and the exams
void PrintWhereKnowledgeComesFrom(const Kinds& kinds) {
    std::cout
        << "\nWhat a child of the first class learns in a year: from lessons, homework, self-study, other; "
           "lessons above their night; who passes the easy paper, of six; classes in which somebody fails "
           "the "
           "hardest one\n";
    for (const auto& [teacher, endings] : kinds) {
        std::cout << NameOf(teacher) << "\n";
        for (const int year : {1, 2, 3}) {
            // Prints one cell, the average over this teacher's games, without ending the line.
            const auto print = [&](int width, auto value) {
                std::cout << std::setw(width) << Average(endings, value);
            };
            // The member pointer picks one source of knowledge, so the four cells share their
            // code.
            const auto printSource = [&](double support::Memoirs::Learning::* source) {
                print(8, [=](const auto& ending) { return ending.LearnedIn(year).*source; });
            };
            std::cout << std::setw(10) << year;
            printSource(&support::Memoirs::Learning::lesson);
            printSource(&support::Memoirs::Learning::homework);
            printSource(&support::Memoirs::Learning::selfStudy);
            printSource(&support::Memoirs::Learning::other);
            print(8, [=](const auto& ending) { return 100 * ending.LessonsAboveSleep(year); });
            std::cout << " %";
            // Only the first two years have papers of different difficulty to report, found at
            // index 0 and 1; the third year's line ends here.
            if (year < 3) {
                const auto exam = static_cast<std::size_t>(year - 1);
                std::cout << std::setprecision(1);
                print(8, [=](const auto& ending) { return ending.ready.at(exam).at(0); });
                // Back to whole numbers, which the cells after this one and the next line expect.
                std::cout << std::setprecision(0);
                // Averaging 100 and 0 gives a percentage: if the hardest paper was too much for
                // somebody in three games of four, this prints 75.
                print(8, [=](const auto& ending) { return ending.ready.at(exam).at(2) < 6 ? 100 : 0; });
                std::cout << " %";
            }
            std::cout << "\n";
        }
    }
}

// A button is listed only if every game left it alone; a single press in a single game takes it
// off the list, because its count then stays below the number of games.
void PrintNeverPressed(const std::vector<LongGame::Ending>& endings) {
    std::cout << "\nButtons that nobody pressed by chance:\n";
    std::map<std::string, std::size_t> leftAlone;
    for (const LongGame::Ending& ending : endings) {
        for (const std::string& button : ending.neverPressed) ++leftAlone[button];
    }
    for (const auto& [button, count] : leftAlone) {
        // A screen that is itself a button is part of others.
        const bool isPart = button.find('/') == std::string::npos;
        if (count == endings.size() && !isPart && !button.starts_with("TestArea/"))
            std::cout << "  " << button << "\n";
    }
}

// Each kind once, those of most games first.
void PrintFinds(const std::map<std::string, std::vector<LongGame::Find>>& kinds) {
    std::vector<std::vector<LongGame::Find>> finds;
    for (const auto& [kind, each] : kinds) finds.push_back(each);
    // Sorts by size, largest first. Kinds of equal size come in no particular order.
    std::ranges::sort(finds, std::greater(), [](const auto& each) { return each.size(); });
    std::cout << "\nWords that could not be read" << (finds.empty() ? ": none" : ", and in how many games:")
              << "\n";
    for (const auto& each : finds)
        std::cout << std::setw(6) << each.size() << " " << each.front().Tell() << "\n    day "
                  << each.front().day << ", " << each.front().picture << "\n";
}

} // namespace

int main(int count, char** values) {
    // After "quick" and after a teacher's name the arguments move up by one, so the numbers are
    // found at the same places in every form. "quick Caring 20 5" ends as 20 games with the seeds
    // 5 to 24.
    isQuick = count > 1 && std::string_view(values[1]) == "quick";
    if (isQuick) --count, ++values;
    for (const auto& [teacher, name] : EnumerationValues(Teacher{}))
        if (isQuick && count > 1 && values[1] == std::string_view(name)) chosen = teacher;
    // Not inside the loop, which still compares values[1] with the remaining names.
    if (chosen) --count, ++values;
    const auto number = [&](int index, int otherwise) {
        return count > index ? std::atoi(values[index]) : otherwise;
    };
    const int games = number(1, 100), first = number(2, 1);
    const int processes = number(3, static_cast<int>(std::thread::hardware_concurrency()));
    const auto start = std::chrono::steady_clock::now();

    std::map<pid_t, int> running;
    Kinds kinds;
    std::map<std::string, std::vector<LongGame::Find>> finds;
    int failed = 0;
    // Each pass either starts one game or waits for one to end. Once all are started it goes on
    // until no process is left, so that every result is collected.
    for (int next = first; next < first + games || !running.empty();) {
        if (next < first + games && static_cast<int>(running.size()) < processes) {
            const pid_t process = fork();
            // The child must leave here: if it went on it would run the parent's loop and fork
            // games of its own.
            if (process == 0) std::exit(PlayOne(next));
            running[process] = next++;
            continue;
        }
        int status = 0;
        // Games end in any order; the map turns the process id back into the seed.
        const auto ended = running.find(wait(&status));
        const int seed = ended->second;
        running.erase(ended);
        // Before Forget, which removes everything but the pictures. Failed games are asked as
        // well.
        for (const LongGame::Find& find : LongGame::ReadFinds(FolderOf(seed)))
            finds[find.Kind()].push_back(find);
        // Zero means both that no signal ended the process and that PlayOne returned 0.
        if (status == 0) {
            const LongGame::Ending ending = ReadEnding(seed);
            Forget(seed);
            kinds[TeacherOf(seed)].push_back(ending);
            std::cout << "Game " << seed << ": mean grade " << std::lround(MeanGrade(ending)) << ", fame "
                      << ending.fame << ", money " << ending.money << ", score " << ending.score << std::endl;
        } else {
            ++failed;
            std::cout << "Game " << seed << " failed";
            if (WIFSIGNALED(status)) std::cout << " with signal " << WTERMSIG(status);
            std::cout << "; see " << FolderOf(seed).string() << "\n";
            PrintErrors(seed);
            // Nothing may be left in the buffer at the next fork: the child would inherit the text
            // and print it a second time when it exits. The std::endl above does the same for
            // games that went well.
            std::cout << std::flush;
        }
    }
    std::vector<LongGame::Ending> endings;
    // The hurried child comes first, as an empty optional sorts before any teacher.
    for (const auto& [teacher, played] : kinds) {
        std::cout << "\n" << NameOf(teacher) << ":\n";
        Print(played);
        endings.insert(endings.end(), played.begin(), played.end());
    }
    // Relies on the fixed notation that PrintTable has set, and leaves a precision of 0 behind for
    // the table that follows.
    PrintFirstClasses(kinds);
    if (isQuick) PrintWhereKnowledgeComesFrom(kinds);
    PrintNeverPressed(endings);
    if (!isQuick) PrintFinds(finds);
    const std::chrono::duration<double> time = std::chrono::steady_clock::now() - start;
    std::cout << "\n"
              << endings.size() << " games ended well, " << failed << " failed, in "
              << std::lround(time.count()) << " s.\n";
    return failed == 0 ? 0 : 1;
}
