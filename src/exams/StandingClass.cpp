#include "exams/StandingClass.h"

#include "engine/Image.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

COMPONENT(StandingClass)

void StandingClass::Show(PupilFace faces) {
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    for (std::size_t i = 0; i < Pupils.size(); ++i) {
        const bool isTaken = i < pupils.size();
        Pupils[i]->Object().SetActive(isTaken);
        if (isTaken) Pupils[i]->sprite = StudentPictures::GetStudentFigure(*pupils[i], faces);
        Pupils[i]->Object().SetLocalScale(StudentPictures::Height());
    }
}
