#pragma once

#include "engine/Describe.h"
#include "engine/Sprite.h"

class StudentInfo;
enum class StudentHealthStat;

// The faces each child is drawn with. A screen that knows what just happened asks for one of them; all others
// leave it to the child's health and mood.
ENUMERATION(PupilFace, AsToday, Glad, Calm, Sad, Ill)

// The drawings of the children.
struct StudentPictures {
    static engine::SpritePointer GetStudentPortrait(const StudentInfo& student,
                                                    PupilFace face = PupilFace::AsToday);
    // The same child from head to foot, without a ground.
    static engine::SpritePointer GetStudentFigure(const StudentInfo& student,
                                                  PupilFace face = PupilFace::AsToday);
    // How tall the class stands, next to itself in its first years.
    static float Height();
    static engine::SpritePointer GetHealthIcon(StudentHealthStat stat);
};
