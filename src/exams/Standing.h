#pragma once

#include <cstddef>
#include <string>
#include <vector>

class StudentInfoNew;

// Where the pupils stand today, in words: beside the papers of the term exam in the first two years, and
// beside the schools of the world in the last.
namespace Standing {

// "没有人", "两个"
std::string InWords(std::ptrdiff_t pupils);

// The next mark in the term exam that somebody is on the way to: one paper after another is passed, and then
// the hardest one done better and better.
struct WayToTheExam {
    // What is brought to paper, and what the mark asks for
    int knowledge;
    int line;
    int missing;
    std::string mark; // "超难卷中等"

    // "离超难卷中等还差148"
    std::string Words() const;
};
// The class on average
WayToTheExam ToTheExam();
// "周墩墩走在最后，离超难卷及格还差328". Whom the average hides: the last child, when it would fail a paper
// that the class on average passes, or is far behind before the class passes any
std::string WhoIsBehind();
// What all those marks ask for this year, the nearest first
std::vector<int> LinesOfTheYear();

// "离超难卷良好还差274", "中考能上县级普通中学"
std::string Of(const StudentInfoNew& pupil);
// "要是今天就中考，两个能去县里，四个留在镇上。冯漪再学120知识，就够县级普通中学了。"
std::string OfTheClass();
// Beside the schools, in any year, and who has the shortest way to a better one
std::string BeforeTheSchools();
std::string WhoIsNearest();
// Beside the papers, and what these ask for
std::string BeforeThePapers();
std::string Papers();
// "考试时智商也算数：丁鹃的知识1644只算1479。" Who knows enough for a paper and fails it all the same
std::string WhoIsWorthLess();
// What each of them would bring today, a line for each
std::string MarksToday();
// What a lesson has changed in it that taught a child so much on average
std::string AfterLesson(int gained);
// "卢天佑今天够上县级普通中学了。" Each child is told of once for each school it becomes good enough for.
std::string NewsOfSchools();
// Each child with the school it would go to, a line for each, as letters are written.
std::string ListOfTheClass();

} // namespace Standing
