#pragma once

#include "exams/School.h"
#include "pupils/StudentPictures.h"

#include <memory>
#include <string>

class StudentInfo;

// What the entrance exam was for one pupil, and what the teacher gets for it.
struct GraduateInfo {
    std::shared_ptr<StudentInfo> student;
    int Grade = 0;
    School SchoolName = School::落榜;
    int Money = 0;
    int Fame = 0;
    // What the child says when it leaves.
    std::string Farewell;

    PupilFace Face() const { return SchoolName == School::落榜 ? PupilFace::Sad : PupilFace::Glad; }
};
