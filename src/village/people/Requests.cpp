// What the villagers write on the notice board.

#include "base/Expand.h"
#include "goods/MeasureWord.h"
#include "village/people/CharacterManager.h"

// In the text "{货}" is the good and "{数}" how many: "3个".
struct CharacterManager::Note {
    std::string villager;
    std::string request;
    std::vector<std::string> needs;
    std::string text;
    std::string pay;
};

void CharacterManager::Ask(const Note& note) {
    const std::string need = note.needs.empty() ? "" : Expand::GetRandomOne(note.needs);
    const std::vector<std::string> parts = Expand::SplitStrInfo(need);
    const std::string good = parts[0], count = parts.size() > 1 ? parts[1] + MeasureWord(good) : "";
    TodayNoteList.push_back(
        {note.villager, Expand::Replace(Expand::Replace(note.text, "{货}", good), "{数}", count), note.pay});
    TodayDelegate.push_back({note.villager, note.request, need,
                             need.empty() ? "<color=red>份</color>" : "$" + count + good + "$"});
}

void CharacterManager::刘大妈要鱼() {
    Ask({"刘大妈",
         "刘大妈要鱼",
         {"鲈鱼：1", "禾花鱼：1", "禾花鱼：1", "鲫鱼：1", "鲫鱼：1"},
         "今天咱那孙女想吃<color=red>{货}</color>了，哪位父老乡亲家里有<color=red>{货}{数}</color>的，"
         "记得来湖边找咱啊，不会亏待你的！",
         "自家的柿子，鱼越好越多"});
}

void CharacterManager::老张要鱼饵() {
    Ask({"老张",
         "老张要鱼饵",
         {"蚯蚓：3"},
         "俺今天准备去湖边钓一整天的鱼，怕准备的鱼饵不够，哪位大哥大姐家里有多余的鱼饵的，欢迎来湖边找俺！",
         "80块钱"});
}

void CharacterManager::老李委托() {
    Ask({"老李",
         "老李委托",
         {"紫苏：5"},
         "俺们家的紫苏用完啦，最近在路上都没发现紫苏，真是奇了怪了！！谁家有紫苏的，给俺匀点呗。",
         "石螺5个"});
}

void CharacterManager::吴老八委托() {
    Ask({"吴老八",
         "吴老八委托",
         {},
         "都怪咱平时不好好看店，今天咱们老八杂货铺看不过来了，哪个有空的父老乡亲来给俺帮忙看个店啊。",
         "60块钱"});
}

void CharacterManager::李二狗要口粮() {
    Ask({"李二狗",
         "李二狗要口粮",
         {"柿子：3", "野草莓：3"},
         "今天上山口粮带少了，哪位能给二狗我捎来<color=red>{货}{数}</color>！我就在山脚等着，"
         "来<color=red>山脚</color>找我",
         "山上的收获2份"});
}

void CharacterManager::陶老要肉() {
    Ask({"陶老",
         "陶老要肉",
         {"牛肉：1", "猪肉：1", "鸡肉：2"},
         "吃素多日，忽然发现已不知肉味，奈何家中不养鸡不养鸭，哪位好心人能给我带来"
         "<color=red>{货}{数}</color>，也让我老人家吃顿荤菜。我在<color=red>山脚</color>等着",
         "一个好名声"});
}

void CharacterManager::何厂长要帮忙() {
    Ask({"何厂长",
         "何厂长要帮忙",
         {},
         "哎呀！今天厂里突然来了一个大订单，奈何我昨天一冲动给工人们放了个假，今天人手严重不足啊，"
         "村子里有空的人快来帮帮我吧！有报酬，不白干！我在<color=red>印刷厂</color>等你！",
         "140块钱"});
}

void CharacterManager::陈奶奶要帮忙() {
    Ask({"陈奶奶",
         "陈奶奶要帮忙",
         {},
         "唉，人老了跟不上时代咯。最近我孙子他越来越不愿意和我玩了。不知道有没有人愿意来帮老人家带一下孙子，"
         "半天也行啊，唉。就在<color=red>田野</color>这里。",
         "腊肉1块"});
}

void CharacterManager::老农要帮忙() {
    Ask({"老农",
         "老农要帮忙",
         {},
         "今日丰收，咱一个人忙不过来，有无兄弟姐妹下地里来帮个忙。收成分你一些！"
         "别忘了咱在<color=red>田野</color>这里。",
         "白菜4棵"});
}

void CharacterManager::肥波委托() {
    Ask({"肥波",
         "肥波委托",
         {"白菜：8", "白菜：8", "土豆：6", "土豆：6", "玉米：4"},
         "江湖救急，江湖救急，俺家里的饲料不够用啦，哪个家里有<color=red>{货}{数}</color>的，"
         "快来<color=red>集市</color>找俺啊，高价收！",
         "比集市上卖得高"});
}

CharacterManager::Request CharacterManager::FindRequest(std::string_view name) {
    Request found = nullptr;
    engine::VisitMembers<CharacterManager>([&]<auto operation>(std::string_view each) {
        if (each == name) found = operation;
    });
    return found;
}
