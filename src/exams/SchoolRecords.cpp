#include "exams/SchoolRecords.h"

#include "pupils/StudentInfoNew.h"

StudentMiddleExamResult SchoolRecords::Graduate(const StudentInfoNew& pupil) {
    const int grade = EntranceExamGrade(pupil.GetFinalExamAbility());
    const StudentMiddleExamResult record{pupil.StudentName, pupil.PictureName(),
                                         static_cast<float>(pupil.GetBulb()), grade, SchoolForGrade(grade)};
    studentMiddleExamResultList.push_back(record);
    studentLastMiddleExamResultList.push_back(record);
    return record;
}
