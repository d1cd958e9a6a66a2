#pragma once

#include "engine/Sprite.h"

class StudentInfo;
enum class StudentHealthStat;

// The drawings of the children.
struct StudentPictures {
    static engine::SpritePointer GetStudentPortrait(const StudentInfo& student);
    // The same child from head to foot, without a ground.
    static engine::SpritePointer GetStudentFigure(const StudentInfo& student);
    static engine::SpritePointer GetHealthIcon(StudentHealthStat stat);
};
