#include "calendar/TimeSystem.h"
#include "calendar/Today.h"
#include "gallery/Room.h"

namespace {

const gallery::Room calendar{"日历",
                             {
                                 {"Today::gameConfig",
                                  [](gallery::Stage&) {
                                      const GameConfig& bases = Today::Instance()->gameConfig;
                                      std::string hands;
                                      for (const int count :
                                           {bases.HighCardAttackTimeAdd, bases.PairAttackTimeAdd,
                                            bases.TwoPairAttackTimeAdd, bases.ThreeAttackTimeAdd,
                                            bases.StraightAttackTimeAdd, bases.SameAttackTimeAdd,
                                            bases.FullHouseAttackTimeAdd, bases.FourAttackTimeAdd,
                                            bases.StraightFlushAttackTimeAdd, bases.FiveAttackTimeAddy})
                                          hands += std::to_string(count) + " ";
                                      return hands;
                                  }},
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
                                      term.SemesterDay = TimeSystem().GetASemesterDay();
                                      term.CheckSemesterTime();
                                      return std::to_string(term.SemesterDay);
                                  }},
                             }};

} // namespace
