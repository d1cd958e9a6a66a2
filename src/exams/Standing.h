#pragma once

#include <string>

class StudentInfoNew;

// Where the pupils stand today, in words: beside the papers of the term exam in the first two years, and
// beside the schools of the world in the last.
namespace Standing {

// "中考能上县级普通中学"
std::string Of(const StudentInfoNew& pupil);
// "要是今天就中考，两个能去县里，四个留在镇上。冯漪再学120知识，就够县级普通中学了。"
std::string OfTheClass();
// How many would pass such a paper of the term exam: "五个能及格"
std::string ReadyFor(int difficulty);
// Each child with the school it would go to, a line for each, as letters are written.
std::string ListOfTheClass();

} // namespace Standing
