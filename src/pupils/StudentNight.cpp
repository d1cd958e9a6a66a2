/*
 * Hands the stored day-end changes of a pupil to ChangeProperty, one field at a time, and empties
 * each as it goes.
 */
#include "pupils/StudentNight.h"

#include "pupils/StudentInfoNew.h"

#include <utility>

double StudentNight::Apply(StudentInfoNew& student, double StudentInfoNew::* change) {
    const bool isMood = change == &StudentInfoNew::todayEndHappinessChange;
    // The field is already zero when ChangeProperty runs, so a second call passes 0.
    return student.ChangeProperty(isMood ? StudentProperty::Happiness : StudentProperty::Bulb,
                                  std::exchange(student.*change, 0));
}

void StudentNight::ApplyRest(StudentInfoNew& student) {
    for (auto change :
         {&StudentInfoNew::todayEndHomeworkBultChange, &StudentInfoNew::todayEndDiligentBultChange,
          &StudentInfoNew::todayEndHappinessChange})
        Apply(student, change);
}
