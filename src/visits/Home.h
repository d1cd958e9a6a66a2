#pragma once

#include <cstddef>
#include <string>

class StudentInfo;

// The homes of the valley. In each of them the teacher finds two of the child's family.
namespace Home {

// Which of the pictures, outside and inside, is that of this child's home.
std::size_t Of(const StudentInfo& pupil);
// Words about this child and its family; whoever isn't at home is spoken of as somebody who is.
std::string About(const StudentInfo& pupil, const std::string& words);

} // namespace Home
