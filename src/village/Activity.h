#pragma once

#include "engine/Describe.h"

#include <string>
#include <string_view>

// What somebody does about an errand. A new errand needs no operation.
#define DEEDS 刘大妈给鱼, 老张给鱼饵, 陶老给肉, 老李委托, 何厂长帮忙, 陈奶奶帮忙, 老农帮忙
#define DEED(unused, deed) void deed();

// What one can do in the village. The table of talks calls these by their names, after their price has been
// paid. Each is a few of the steps in ActivitySteps.h; what is said meanwhile stands in the table of the same
// names.
class Activity {
public:
    // Ends the talk, and nothing else.
    void 算了();

    // Shops, and whoever buys.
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

    // A chat with somebody who knows something, or has something.
    void 学厨艺();
    void 刘大妈聊天();
    void 请教钓鱼();
    void 李二狗问路();
    void 陶老探讨学问();
    void 陈奶奶谈心();
    void 农民交谈();
    void 阿斯顿撒旦();
    void 老农请教种植();
    void 请教登山();
    void 聊会天();
    void 懒虫();
    void 增进感情();

    // A while spent on something else.
    void 和小芳一起玩();
    void 帮忙卸货();
    void 喝茶();
    void 摸石螺();
    void 上山();

    // Bargains. Whoever cannot have what was paid for gets the money back.
    void 李二狗问收获();
    void 何厂长抱怨();
    void 购买二手车();

    // What the notes on the board ask for: goods, or a hand. Their table says what that takes and brings.
    ENGINE_EACH(DEED, , DEEDS)
    // With a part of its own
    void 卖给肥波();
    void 李二狗给口粮();
    void 吴老八帮忙();

    // Takes the goods a request asks for from the first stack that has enough.
    static bool CheckDelegateInventory(const std::string& need);
    // What 李二狗 offers today: "松茸:2". True when he has offered it before.
    static bool CheckThisTurnGenerateGood(std::string& offer);

    using Operation = void (Activity::*)();
    // Nothing when there is none of that name.
    static Operation Find(std::string_view name);

    DESCRIBE(Activity, void, 算了, 买肉, 买菜, 买东西, 印刷厂买东西, 买食谱, 出售蔬菜, 温习, 撸撸, 做饭,
             做饭自己吃, 做饭和孩子们一起吃, 做零食, 学厨艺, 刘大妈聊天, 请教钓鱼, 李二狗问路, 陶老探讨学问,
             陈奶奶谈心, 农民交谈, 阿斯顿撒旦, 老农请教种植, 请教登山, 聊会天, 懒虫, 增进感情, 和小芳一起玩,
             帮忙卸货, 喝茶, 摸石螺, 上山, 李二狗问收获, 何厂长抱怨, 购买二手车, DEEDS, 卖给肥波,
             李二狗给口粮, 吴老八帮忙)
};
