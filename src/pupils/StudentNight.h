#pragma once

class StudentInfoNew;

// What a day did to a pupil is worked out at its end and comes true during the night, once.
namespace StudentNight {

// One of the day-end changes. It is used up by that. Returns what the child made of it.
double Apply(StudentInfoNew& student, double StudentInfoNew::* change);
// Whatever nobody has watched.
void ApplyRest(StudentInfoNew& student);

} // namespace StudentNight
