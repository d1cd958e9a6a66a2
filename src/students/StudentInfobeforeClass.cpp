/*
 * Deals the present class out to the cards beneath this object, in order, and hides the cards left
 * over.
 */
#include "students/StudentInfobeforeClass.h"

#include "students/SingleStudentResultDisplay.h"
#include "students/StudentAndCourseManager.h"
#include "students/StudentInfoNew.h"

COMPONENT(StudentInfobeforeClass)

void StudentInfobeforeClass::ShowStudent() {
    const auto& students = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    std::size_t next = 0;
    for (SingleStudentResultDisplay* card : Object().GetAllBelow<SingleStudentResultDisplay>(true)) {
        // With 6 pupils and 8 cards the last two are switched off; pupils beyond the last card are
        // not shown.
        const bool isUsed = next < students.size();
        card->Object().SetActive(isUsed);
        if (isUsed) card->SetThis(std::static_pointer_cast<StudentInfo>(students[next++]));
    }
}
