#pragma once

#include "base/Names.h"

namespace engine {
class Image;
}
class PellText;
class StudentInfo;

// A heart that shows how a pupil is.
class SimpleStudentHealthIcon : public Component {
public:
    Ref<engine::Image> Img;
    SpritePointer GoodStatImg;
    SpritePointer NormalStatImg;
    SpritePointer BadStatImg;

    void SetSimpleStudentHealthIcon(const StudentInfo& student);

    DESCRIBE(SimpleStudentHealthIcon, void, Img, GoodStatImg, NormalStatImg, BadStatImg)
};

// The same with the name of the illness and what it does to the child.
class HealthIcon : public SimpleStudentHealthIcon {
public:
    Ref<PellText> HealthStatText;
    Ref<PellText> HealthEffectText;
    Color HealthyColor;
    Color IllColor;

    void SetHealthIcon(const StudentInfo& student);

    DESCRIBE(HealthIcon, SimpleStudentHealthIcon, HealthStatText, HealthEffectText, HealthyColor, IllColor)
};
