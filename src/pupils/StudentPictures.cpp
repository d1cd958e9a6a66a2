/*
 * Builds the resource path of a drawing from the pupil's picture name, pose and face, and loads
 * the sprite under it. Portraits and figures of a StudentInfo go through Load, which settles
 * illness, pose and face before it appends their names; feet, hands and grandmothers have fixed
 * endings. HaveGrown chooses between small and grown figures, and the sizes and offsets follow the
 * same switch, so picture and scale change together.
 */
#include "pupils/StudentPictures.h"

#include "base/ResourceManager.h"
#include "calendar/Today.h"
#include "engine/Image.h"
#include "engine/Resources.h"
#include "pupils/StudentInfo.h"

#include <algorithm>

namespace {

PupilFace FaceToday(const StudentInfo& student) {
    const float mood = student.GetCurrentHappiness();
    // Both bounds are strict: a mood of 60 is still Calm, and one of 40 is already Sad.
    return mood > 60 ? PupilFace::Glad : mood > 40 ? PupilFace::Calm : PupilFace::Sad;
}

SpritePointer Load(std::string picture, const StudentInfo& student, PupilFace face, PupilPose pose,
                   PictureDay day) {
    if (face == PupilFace::AsToday) face = FaceToday(student);
    // A caller who asks for the ill face gets it in a picture of any day; the pupil's own health
    // counts only today.
    const bool isIll = face == PupilFace::Ill || (day == PictureDay::Today && !student.IsWell());
    const bool isAsleep = face == PupilFace::Asleep;
    // A sleeper keeps its face here. Its illness comes back below, as the "_Ill" in front of the
    // face.
    if (isIll && !isAsleep) face = PupilFace::Ill;
    // This has to happen before the pose goes into the name, or the path would ask for an ill
    // child that waves or holds.
    if (isIll && (pose == PupilPose::Wave || pose == PupilPose::Hold)) pose = PupilPose::Stand;
    if (pose != PupilPose::Stand) picture += "_" + std::string(engine::NameOf(pose));
    // These are drawn with two faces alone.
    if (pose == PupilPose::Pull || pose == PupilPose::Wave)
        face = face == PupilFace::Sad || face == PupilFace::Ill ? PupilFace::Sad : PupilFace::Glad;
    // Glad is the drawing without a face in its name. A child that sleeps while ill ends in
    // "_Sit_IllAsleep", one that pulls while ill in "_Pull_Sad".
    if (face != PupilFace::Glad)
        picture += (isAsleep && isIll ? "_Ill" : "_") + std::string(engine::NameOf(face));
    return World::Current().Get<engine::Resources>().LoadSprite("ArtsResources/" + picture);
}

// In its last year a class has longer legs.
bool HaveGrown() {
    return Today::Instance()->Timer.IsLastYear();
}

std::string FigureOf(const StudentInfo& student) {
    return "StudentFigure/" + student.PictureName() + (HaveGrown() ? "_Grown" : "_Figure");
}

} // namespace

SpritePointer StudentPictures::GetStudentPortrait(const StudentInfo& student, PupilFace face,
                                                  PictureDay day) {
    return Load("StudentFace/" + student.PictureName(), student, face, PupilPose::Stand, day);
}

SpritePointer StudentPictures::GetStudentFigure(const StudentInfo& student, PupilFace face, PupilPose pose,
                                                PictureDay day) {
    // A sleeper sits whatever pose was asked for. That also keeps Asleep away from Pull and Wave,
    // where Load would turn it into Glad.
    return Load(FigureOf(student), student, face, face == PupilFace::Asleep ? PupilPose::Sit : pose, day);
}

SpritePointer StudentPictures::GetBareFeet(const StudentInfo& student) {
    // The feet follow the figure's growth: "_Figure_Feet" at first, "_Grown_Feet" in the last
    // year.
    return World::Current().Get<engine::Resources>().LoadSprite("ArtsResources/" + FigureOf(student) +
                                                                "_Feet");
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

void StudentPictures::FitWorn(engine::SceneObject& worn, WornOn place, PupilPose pose) {
    // In heights of the picture
    constexpr float HigherHead = 0.087f, HigherArms = 0.078f, GrownHead = 0.8f;
    constexpr float Seated = 0.031f, GrownSeated = 0.085f;
    const bool isOnHead = place == WornOn::Head, hasGrown = HaveGrown();
    // On the head of a grown child that sits, the lift is 0.087 - 0.085 = 0.002; on a small one
    // that sits it is -0.031. What is worn on the body stays at 0.
    float lift = hasGrown && isOnHead ? HigherHead : hasGrown && place == WornOn::Arms ? HigherArms : 0;
    if (isOnHead && pose == PupilPose::Sit) lift -= hasGrown ? GrownSeated : Seated;
    worn.SetLocalScale(hasGrown && isOnHead ? GrownHead : 1);
    // The lift is a share of the object's own height, so its size must be set before this is
    // called.
    worn.SetAnchoredPosition({0, lift * worn.SizeDelta().y});
}

SpritePointer StudentPictures::GetGrandmother(const StudentInfo& student) {
    return World::Current().Get<engine::Resources>().LoadSprite("ArtsResources/StudentFamily/" +
                                                                student.PictureName() + "_Grandmother");
}

PupilFace StudentPictures::FaceAfter(const StudentInfo& student, double change) {
    if (student.GetMedicalRecourd().healthStat != StudentHealthStat::健康) return PupilFace::Ill;
    // A change of exactly 0 gives AsToday, which leaves the face to the mood.
    return change > 0 ? PupilFace::Glad : change < 0 ? PupilFace::Sad : PupilFace::AsToday;
}

PupilFace StudentPictures::FaceIn(const std::string& words, PupilFace otherwise) {
    constexpr const char* Closed[] = {"睡着了", "睡踏实了", "闭着"};
    const auto isTold = [&](const char* how) { return words.find(how) != std::string::npos; };
    // One of the phrases anywhere in the text is enough; without one the caller's own face comes
    // back.
    return std::ranges::any_of(Closed, isTold) ? PupilFace::Asleep : otherwise;
}

float StudentPictures::Height() {
    return HaveGrown() ? 1.12f : 1;
}

float StudentPictures::PullingHands() {
    return HaveGrown() ? 0.41f : 0.33f;
}

SpritePointer StudentPictures::GetHealthIcon(StudentHealthStat stat) {
    // Any state besides the two named here gets the healthy icon.
    return ResourceManager::Instance()->GetSpriteResourceByName(
        stat == StudentHealthStat::生病     ? "VeryBadHealth"
        : stat == StudentHealthStat::不舒服 ? "BadHealth"
                                            : "healthy");
}

SpritePointer StudentPictures::GetStudentPortrait(const std::string& picture) {
    // Goes past Load, so neither mood nor health is asked: without a face in its name this is the
    // Glad portrait.
    return World::Current().Get<engine::Resources>().LoadSprite("ArtsResources/StudentFace/" + picture);
}
