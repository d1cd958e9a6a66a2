#pragma once

#include <string>

class StudentInfoNew;

// The afternoon before an exam, when an extra lesson can still help: who lacks how much for a line after this
// night, and what there is to be done about it. Empty on any other day.
std::string NewsBeforeTheExam();
// "丁鹃再学大约40知识，就过超难卷"; empty when such a lesson decides nothing for the child.
std::string HopeBeforeTheExam(const StudentInfoNew& pupil);
