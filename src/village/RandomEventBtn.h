#pragma once

#include "village/SelectIcon.h"

#include <string>
#include <vector>

namespace engine {
class Image;
}
struct RandomFind;

// A spot of the village where something may lie: wild strawberries, an earthworm, a fine view. What it is,
// and whether it is there at all, is decided once a day.
class RandomEventBtn : public SelectIcon {
public:
    // All that may be found here, and how often anything is, from 0 to 1.
    std::vector<std::string> RandomEventContent;
    float AppearRate = 0;
    // Two spots of one name have the same thing, and it can be taken once.
    std::string EventName;
    std::string todayRandomEvent;
    // Shows the goods that lie here.
    Ref<engine::Image> picture;

    RandomEventBtn() { floattingSpeed = 0.003f; }

    void CheckTodayStat();
    void DeterminTodayEvent();
    // Offers what lies here.
    void ClickThis();

    DESCRIBE(RandomEventBtn, SelectIcon, RandomEventContent, AppearRate, EventName, picture, ClickThis)

private:
    void Take(const RandomFind& find);
};
