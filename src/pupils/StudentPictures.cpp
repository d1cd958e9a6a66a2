#include "pupils/StudentPictures.h"

#include "base/ResourceManager.h"
#include "calendar/Today.h"
#include "engine/Image.h"
#include "engine/Resources.h"
#include "pupils/StudentInfo.h"

namespace {

PupilFace FaceToday(const StudentInfo& student) {
    const float mood = student.GetCurrentHappiness();
    return mood > 60 ? PupilFace::Glad : mood > 40 ? PupilFace::Calm : PupilFace::Sad;
}

SpritePointer Load(std::string picture, const StudentInfo& student, PupilFace face, PupilPose pose,
                   PictureDay day) {
    if (face == PupilFace::AsToday) face = FaceToday(student);
    if (day == PictureDay::Today && !student.IsWell()) face = PupilFace::Ill;
    if (face == PupilFace::Ill && pose == PupilPose::Wave) pose = PupilPose::Stand;
    if (pose != PupilPose::Stand) picture += "_" + std::string(engine::NameOf(pose));
    // These are drawn with two faces alone.
    if (pose == PupilPose::Pull || pose == PupilPose::Wave)
        face = face == PupilFace::Sad || face == PupilFace::Ill ? PupilFace::Sad : PupilFace::Glad;
    if (face != PupilFace::Glad) picture += "_" + std::string(engine::NameOf(face));
    return World::Current().Get<engine::Resources>().LoadSprite("ArtsResources/" + picture);
}

// In its last year a class has longer legs.
bool HaveGrown() {
    return Today::Instance()->Timer.IsLastYear();
}

} // namespace

SpritePointer StudentPictures::GetStudentPortrait(const StudentInfo& student, PupilFace face,
                                                  PictureDay day) {
    return Load("StudentFace/" + student.PictureName(), student, face, PupilPose::Stand, day);
}

SpritePointer StudentPictures::GetStudentFigure(const StudentInfo& student, PupilFace face, PupilPose pose,
                                                PictureDay day) {
    return Load("StudentFigure/" + student.PictureName() + (HaveGrown() ? "_Grown" : "_Figure"), student,
                face, pose, day);
}

SpritePointer StudentPictures::GetWritingHands(const StudentInfo& student) {
    return World::Current().Get<engine::Resources>().LoadSprite("ArtsResources/StudentFigure/" +
                                                                student.PictureName() + "_Hands");
}

void StudentPictures::StandAt(engine::Image& place, const StudentInfo& student, PupilFace face,
                              PupilPose pose, PictureDay day) {
    place.sprite = GetStudentFigure(student, face, pose, day);
    place.Object().SetLocalScale(Height());
}

void StudentPictures::FitWorn(engine::SceneObject& worn, bool isOnHead) {
    constexpr float GrownHead = 0.8f;
    constexpr float Lift = 0.087f;
    const bool isSmaller = isOnHead && HaveGrown();
    worn.SetLocalScale(isSmaller ? GrownHead : 1);
    worn.SetAnchoredPosition({0, isSmaller ? Lift * worn.SizeDelta().y : 0});
}

SpritePointer StudentPictures::GetGrandmother(const StudentInfo& student) {
    return World::Current().Get<engine::Resources>().LoadSprite("ArtsResources/StudentFamily/" +
                                                                student.PictureName() + "_Grandmother");
}

PupilFace StudentPictures::FaceAfter(const StudentInfo& student, double change) {
    if (student.GetMedicalRecourd().healthStat != StudentHealthStat::健康) return PupilFace::Ill;
    return change > 0 ? PupilFace::Glad : change < 0 ? PupilFace::Sad : PupilFace::AsToday;
}

float StudentPictures::Height() {
    return HaveGrown() ? 1.12f : 1;
}

float StudentPictures::PullingHands() {
    return HaveGrown() ? 0.41f : 0.33f;
}

SpritePointer StudentPictures::GetHealthIcon(StudentHealthStat stat) {
    return ResourceManager::Instance()->GetSpriteResourceByName(
        stat == StudentHealthStat::生病     ? "VeryBadHealth"
        : stat == StudentHealthStat::不舒服 ? "BadHealth"
                                            : "healthy");
}
