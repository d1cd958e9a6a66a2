/*
 * Deals the current pupils out to the cards below this object, in order. With 3 pupils and 5 cards
 * the last two are switched off; pupils beyond the last card are not shown.
 */
#include "pupils/StudentInfobeforeClass.h"

#include "pupils/SingleStudentResultDisplay.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

COMPONENT(StudentInfobeforeClass)

void StudentInfobeforeClass::ShowStudent() {
    const auto& students = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    std::size_t next = 0;
    for (SingleStudentResultDisplay* card : Object().GetAllBelow<SingleStudentResultDisplay>(true)) {
        const bool isUsed = next < students.size();
        card->Object().SetActive(isUsed);
        if (isUsed) card->SetThis(students[next++]);
    }
}
