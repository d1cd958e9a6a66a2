#pragma once

#include "engine/Describe.h"
#include "engine/Sprite.h"

#include <string>

namespace engine {
class Image;
class SceneObject;
} // namespace engine
class StudentInfo;
enum class StudentHealthStat;

// The faces each child is drawn with. A screen that knows what just happened asks for one of them; all others
// leave it to the child's mood. Who is ill looks ill all the same, also asleep.
ENUMERATION(PupilFace, AsToday, Glad, Calm, Sad, Ill, Asleep)

// Pulling, a child stretches its arms to the right, which looks hard for who is ill. Waving is too much then.
// It sits on a stool of its own, also to sleep, and holds what is drawn over it.
ENUMERATION(PupilPose, Stand, Pull, Wave, Sit, Hold)

// Where on a child its story draws something: on the head, in its arms, or anywhere else.
enum class WornOn { Head, Arms, Body };

// Whether a picture was taken today. In an older one nobody looks ill.
ENUMERATION(PictureDay, Today, Another)

// The drawings of the children.
struct StudentPictures {
    static engine::SpritePointer GetStudentPortrait(const StudentInfo& student,
                                                    PupilFace face = PupilFace::AsToday,
                                                    PictureDay day = PictureDay::Today);
    // The same child from head to foot, without a ground.
    static engine::SpritePointer GetStudentFigure(const StudentInfo& student,
                                                  PupilFace face = PupilFace::AsToday,
                                                  PupilPose pose = PupilPose::Stand,
                                                  PictureDay day = PictureDay::Today);
    // Over the shoes of a standing child that has none on.
    static engine::SpritePointer GetBareFeet(const StudentInfo& student);
    // Its hands as they lie on a desk and write.
    static engine::SpritePointer GetWritingHands(const StudentInfo& student);
    // Puts the child there, as tall as it is now.
    static void StandAt(engine::Image& place, const StudentInfo& student, PupilFace face = PupilFace::AsToday,
                        PupilPose pose = PupilPose::Stand, PictureDay day = PictureDay::Today);
    // What lies over a child from head to foot is drawn for a small one that stands. Once it has grown, its
    // head is smaller and its arms are higher; sitting down lowers the head.
    static void FitWorn(engine::SceneObject& worn, WornOn place, PupilPose pose);
    static engine::SpritePointer GetGrandmother(const StudentInfo& student);
    // After something that made it glad, or sad. Who is ill goes on looking ill.
    static PupilFace FaceAfter(const StudentInfo& student, double change);
    // Eyes closed, where the words say so of the child.
    static PupilFace FaceIn(const std::string& words, PupilFace otherwise);
    // How tall the class stands, next to itself in its first years.
    static float Height();
    // How high it holds what it pulls at, next to the height of its picture.
    static float PullingHands();
    static engine::SpritePointer GetHealthIcon(StudentHealthStat stat);

    // For whoever builds on it: a graduate's, by the name that its record keeps: "Girl3".
    static engine::SpritePointer GetStudentPortrait(const std::string& picture);
};
