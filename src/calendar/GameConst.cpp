#include "calendar/GameConst.h"

#include <type_traits>

bool GameConst::IsPossible() const {
    bool possible = true;
    engine::VisitMembers<GameConst>([&]<auto member>(std::string_view) {
        if constexpr (std::is_same_v<decltype(member), int GameConst::*>)
            possible &= this->*member > -1'000'000 && this->*member < 1'000'000;
    });
    // Whatever makes room for things on a screen grows by a few.
    for (const int addition : {CardSlotsAddition, ItemSlotsAddition, SelectCardAddition,
                               SelectCourseNumAddition, MaxCommanderCapacityAddition})
        possible &= addition > -100 && addition < 100;
    return possible;
}
