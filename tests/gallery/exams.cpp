/*
 * Registers a single demonstration, which asks the SchoolRecords singleton for its students of one
 * kind of school and needs no stage to do so.
 */
#include "exams/SchoolRecords.h"
#include "gallery/Shown.h"

namespace {

const gallery::Room exams("考试", {
                                      {"SchoolRecords::GetSpecifiSchoolStudentBySchool", gallery::Of([] {
                                           return SchoolRecords::Instance()->GetSpecifiSchoolStudentBySchool(
                                               School::县级重点中学);
                                       })},
                                  });

} // namespace
