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
                             }};

} // namespace
