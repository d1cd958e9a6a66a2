#include "pupils/StudentPictures.h"

#include "base/ResourceManager.h"
#include "engine/Resources.h"
#include "pupils/StudentInfo.h"

SpritePointer StudentPictures::GetStudentPortrait(const StudentInfo& student) {
    return World::Current().Get<engine::Resources>().LoadSprite("ArtsResources/StudentFace/" +
                                                                student.PictureName());
}

SpritePointer StudentPictures::GetStudentFigure(const StudentInfo& student) {
    return World::Current().Get<engine::Resources>().LoadSprite("ArtsResources/StudentFigure/" +
                                                                student.PictureName() + "_Figure");
}

SpritePointer StudentPictures::GetHealthIcon(StudentHealthStat stat) {
    return ResourceManager::Instance()->GetSpriteResourceByName(
        stat == StudentHealthStat::生病     ? "VeryBadHealth"
        : stat == StudentHealthStat::不舒服 ? "BadHealth"
                                            : "healthy");
}
