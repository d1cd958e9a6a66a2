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

    // For whoever builds on it: each offers its find, whatever lies here today.
    void 发现野草莓() { Offer("发现野草莓"); }
    void 发现蚯蚓() { Offer("发现蚯蚓"); }
    void 发现木材() { Offer("发现木材"); }
    void 发现枇杷() { Offer("发现枇杷"); }
    void 发现柿子() { Offer("发现柿子"); }
    void 发现枸杞() { Offer("发现枸杞"); }
    void 发现蘑菇() { Offer("发现蘑菇"); }
    void 发现竹笋() { Offer("发现竹笋"); }
    void 发现紫苏() { Offer("发现紫苏"); }
    void 发现田鸡() { Offer("发现田鸡"); }
    void 发现泥鳅() { Offer("发现泥鳅"); }
    void 发现含羞草() { Offer("发现含羞草"); }
    void 发现金银花() { Offer("发现金银花"); }
    void 美丽风景() { Offer("美丽风景"); }

    DESCRIBE(RandomEventBtn, SelectIcon, RandomEventContent, AppearRate, EventName, picture, ClickThis)

private:
    void Offer(const std::string& name);
    void Take(const RandomFind& find);
};
