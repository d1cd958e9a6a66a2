/*
 * Tries two checks of the calendar, each on a TimeSystem made for that press: a day is set by
 * hand, the check runs, and the state it leaves behind is shown.
 */
#include "calendar/TimeSystem.h"
#include "gallery/Room.h"

namespace {

const gallery::Room calendar{"日历",
                             {
                                 {"TimeSystem::CheckFestival",
                                  [](gallery::Stage&) {
                                      TimeSystem holiday;
                                      holiday.Day = 6;
                                      holiday.CheckFestival();
                                      return holiday.GetDisplayDayStr();
                                  }},
                                 {"TimeSystem::CheckSemesterTime",
                                  [](gallery::Stage&) {
                                      TimeSystem term;
                                      // Taken from a default TimeSystem and not written as a
                                      // number, so the check still starts from this value if
                                      // GetASemesterDay changes.
                                      term.SemesterDay = TimeSystem().GetASemesterDay();
                                      term.CheckSemesterTime();
                                      return std::to_string(term.SemesterDay);
                                  }},
                             }};

} // namespace
