#include "visits/HomeInside.h"

#include "engine/Image.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "visits/ParentsTalk.h"

COMPONENT(HomeInside)

void HomeInside::Enter(std::size_t room, const StudentInfoNew& pupil) {
    Room->sprite = Rooms.at(room);
    const std::optional<std::string> grade = ParentsTalk::OptionContentConvert("[考试成绩]", pupil);
    Report->SetActive(grade.has_value());
    if (grade) Grade->SetText(*grade);
    ShowChild(pupil);
    Object().Get<UIAnimation>()->FadeIn();
}

void HomeInside::ShowChild(const StudentInfoNew& pupil, int change) {
    StudentPictures::StandAt(*Child, pupil, StudentPictures::FaceAfter(pupil, change), PupilPose::Sit);
}
