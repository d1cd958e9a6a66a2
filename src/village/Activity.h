#pragma once

#include "engine/Describe.h"

#include <string_view>

// What one can do in the village. The table of talks calls these by their names.
class Activity {
public:
    void 买肉();
    void 买菜();
    void 买东西();
    void 印刷厂买东西();
    void 买食谱();
    void 出售蔬菜();

    // At school: the lesson plan on the desk, and the cat of the office.
    void 温习();
    void 撸撸();
    // At the stove of the school
    void 做饭();
    void 做饭自己吃();
    void 做饭和孩子们一起吃();
    void 做零食();
    // Feels for snails under the stones of the brook. Now and then a crab feels back.
    void 摸石螺();

    using Operation = void (Activity::*)();
    // Nothing when there is none of that name.
    static Operation Find(std::string_view name);

    DESCRIBE(Activity, void, 买肉, 买菜, 买东西, 印刷厂买东西, 买食谱, 出售蔬菜, 温习, 撸撸, 做饭, 做饭自己吃,
             做饭和孩子们一起吃, 做零食, 摸石螺)
};
