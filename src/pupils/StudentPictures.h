#pragma once

#include "engine/Describe.h"
#include "engine/Sprite.h"

namespace engine {
class Image;
}
class StudentInfo;
enum class StudentHealthStat;

// The faces each child is drawn with. A screen that knows what just happened asks for one of them; all others
// leave it to the child's health and mood.
ENUMERATION(PupilFace, AsToday, Glad, Calm, Sad, Ill)

// What a child does with its arms. Pulling, it stretches them to the right; who is ill keeps them down.
ENUMERATION(PupilPose, Stand, Pull, Wave)

// The drawings of the children.
struct StudentPictures {
    static engine::SpritePointer GetStudentPortrait(const StudentInfo& student,
                                                    PupilFace face = PupilFace::AsToday);
    // The same child from head to foot, without a ground.
    static engine::SpritePointer GetStudentFigure(const StudentInfo& student,
                                                  PupilFace face = PupilFace::AsToday,
                                                  PupilPose pose = PupilPose::Stand);
    // Its hands as they lie on a desk and write.
    static engine::SpritePointer GetWritingHands(const StudentInfo& student);
    // Puts the child there, as tall as it is now.
    static void StandAt(engine::Image& place, const StudentInfo& student, PupilFace face = PupilFace::AsToday,
                        PupilPose pose = PupilPose::Stand);
    // After something that made it glad, or sad. Who is ill goes on looking ill.
    static PupilFace FaceAfter(const StudentInfo& student, double change);
    // How tall the class stands, next to itself in its first years.
    static float Height();
    // How high it holds what it pulls at, next to the height of its picture.
    static float PullingHands();
    static engine::SpritePointer GetHealthIcon(StudentHealthStat stat);
};
