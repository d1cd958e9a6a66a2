#pragma once

#include <string>

class StudentInfoNew;

// Where the pupils stand today, in words: beside the papers of the term exam in the first two years, and
// beside the schools of the world in the last.
namespace Standing {

// How far the class is on its way to the term exam: what its children bring to paper on average, and what the
// next paper asks for that they could not pass yet.
struct WayToTheExam {
    int knowledge;
    int passLine;
    std::string paper; // "简单的"
};
WayToTheExam ToTheExam();

// "中考能上县级普通中学"
std::string Of(const StudentInfoNew& pupil);
// "要是今天就中考，两个能去县里，四个留在镇上。冯漪再学120知识，就够县级普通中学了。"
std::string OfTheClass();
// Beside the schools, in any year, and who has the shortest way to a better one
std::string BeforeTheSchools();
std::string WhoIsNearest();
// Beside the papers, and what these ask for
std::string BeforeThePapers();
std::string Papers();
// What a lesson has changed in it that taught a child so much on average
std::string AfterLesson(int gained);
// "卢天佑今天够上县级普通中学了。" Each child is told of once for each school it becomes good enough for.
std::string NewsOfSchools();
// How many would pass such a paper of the term exam: "五个能及格"
std::string ReadyFor(int difficulty);
// Each child with the school it would go to, a line for each, as letters are written.
std::string ListOfTheClass();

} // namespace Standing
