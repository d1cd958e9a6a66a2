/*
 * Furnishes the room for one pupil: Enter picks the room and the family's pictures by the pupil's
 * home, hangs up the grade, seats the child and fades in, while ShowChild alone gives the child
 * another face after a change.
 */
#include "visits/HomeInside.h"

#include "engine/Image.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "visits/Home.h"
#include "visits/ParentsTalk.h"

COMPONENT(HomeInside)

void HomeInside::Enter(const StudentInfoNew& pupil) {
    Room->sprite = Rooms.at(Home::RoomOf(pupil));
    for (std::size_t i = 0; i < Family.size(); ++i)
        Family[i]->sprite = Home::PictureOf(Home::FamilyOf(pupil).at(i), pupil);
    Hands->sprite = StudentPictures::GetWritingHands(pupil);
    const std::optional<std::string> grade = ParentsTalk::OptionContentConvert("[考试成绩]", pupil);
    // Without a grade the report isn't hung up at all.
    Report->SetActive(grade.has_value());
    if (grade) Grade->SetText(*grade);
    ShowChild(pupil);
    Object().Get<UIAnimation>()->FadeIn();
}

void HomeInside::ShowChild(const StudentInfoNew& pupil, int change) {
    StudentPictures::StandAt(*Child, pupil, StudentPictures::FaceAfter(pupil, change), PupilPose::Sit);
}
