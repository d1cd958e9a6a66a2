// A chat with somebody of the village: one learns something, becomes a better friend, or is surprised.

#include "engine/NumberText.h"
#include "engine/Random.h"
#include "goods/InventoryManager.h"
#include "goods/KnownGoods.h"
#include "speech/DialogeManeger.h"
#include "teacher/Player.h"
#include "ui/SoundManager.h"
#include "village/Activity.h"
#include "village/ActivitySteps.h"
#include "village/mountain/ClimbMountainManager.h"
#include "village/people/CharacterManager.h"

using namespace ActivitySteps;

void Activity::学厨艺() {
    CountToday(GlobalString::和吴老八学厨艺);
    Tell("学厨艺");
}

void Activity::刘大妈聊天() {
    CountToday(GlobalString::和刘大妈聊天);
    // A visit counts for the day whether or not it brings persimmons.
    Tell(OnceIn(4) ? "刘大妈送柿子" : "刘大妈聊天");
}

void Activity::请教钓鱼() {
    // Drawn once and kept, since the fish and the words must agree.
    const bool hasBite = OnceIn(5);
    if (hasBite) {
        // Turned into text once, so that the bag and the message show the same weight, as in
        // "鲫鱼：1.05" and 1.05.
        const std::string weight =
            engine::FixedText(World::Current().Get<engine::Random>().Range(0.9f, 1.3f), 2);
        InventoryManager::Instance()->GainFish("鲫鱼：" + weight);
        DialogeManeger::Instance()->RewardStackAdd("获得一条鲫鱼，重" + weight + "公斤");
    }
    CountToday(GlobalString::和老张探讨钓鱼);
    Tell(hasBite ? "老张送鱼" : "请教钓鱼");
}

void Activity::李二狗问路() {
    if (!IsAllowedToday(GlobalString::获得李二狗BUFF)) return Tell("已有李二狗的BUFF");
    // The counter goes up only when the bonus is given, so an ordinary answer leaves the chance
    // open for the next question today.
    if (!OnceIn(3)) return Tell("李二狗问路");
    ClimbMountainManager::Instance()->TodayExtraAction += 15;
    CountToday(GlobalString::获得李二狗BUFF);
    Tell("李二狗给BUFF");
}

void Activity::陶老探讨学问() {
    CountToday(GlobalString::和隐士探讨学问);
    if (OnceIn(4)) {
        // Each step is started by the one before: the invitation, a pause, the gains, the closing
        // words, and last of all the thought. Returning here keeps the ordinary talk from being
        // told as well.
        return Tell("陶老请喝茶", [] {
            Pause({}, [] {
                Befriend("陶老", 5);
                Player::Instance()->ActionPointRecoverAndDisplay(20);
                Tell("和陶老喝过茶", [] { CharacterManager::Instance()->SayThoughtAfterTalk(); });
            });
        });
    }
    Tell("陶老探讨学问");
}

void Activity::陈奶奶谈心() {
    CountToday(GlobalString::和陈奶奶聊天);
    Tell(OnceIn(4) ? "陈奶奶很高兴" : "陈奶奶谈心");
}

void Activity::农民交谈() {
    CountToday(GlobalString::和路人农民交谈);
    Tell(OnceIn(4) ? "农民送肥料" : "农民交谈");
}

void Activity::阿斯顿撒旦() {
    // The same chat under another name, with the same counter and the same chance of a gift.
    农民交谈();
}

void Activity::老农请教种植() {
    CountToday(GlobalString::农伯伯请教种植);
    if (OnceIn(4)) {
        return Tell("老农看见田鸡", [] { Pause({}, [] { Tell("抓到田鸡"); }); });
    }
    Tell("老农请教种植");
}

void Activity::请教登山() {
    CountToday(GlobalString::和老李请教登山);
    if (OnceIn(6)) {
        return Tell("老李看见螃蟹", [] { Pause({}, [] { Tell("抓到螃蟹"); }); });
    }
    Tell("请教登山");
}

void Activity::聊会天() {
    Player::Instance()->ActionPointRecover(30);
    // The number is written out by hand and must match the 30 recovered above.
    DialogeManeger::Instance()->RewardStackAdd("你听了小甜的歌，感觉被治愈了。体力+30");
    CountToday(GlobalString::和小芳聊会天);
    Tell("聊会天");
}

void Activity::懒虫() {
    Tell("懒虫");
}

void Activity::增进感情() {
    const auto villager = CharacterManager::Instance()->CurrentChattingCha;
    if (!villager || !villager->CharacterFetters) return;
    Fetters& bonds = *villager->CharacterFetters;
    // Fame alone decides here. Whether the two are close enough is what IsRelationshipUpdate
    // answers, and this method doesn't ask it.
    if (bonds.IsFettersUpgrade()) return bonds.FettersUpgrade();
    SayMyself("呃，我也不知道为啥，反正需要名声大于" + std::to_string(bonds.GetNextFetterFameNeed()) +
              "才能做这件事。");
}

void Activity::和小芳一起玩() {
    CountToday(GlobalString::和小芳玩);
    Tell("小芳答应", [] {
        // The laugh goes with the pause, and the gift is drawn only in what follows it.
        Pause([] { SoundManager::Instance()->PlaySound("小女孩笑", 0.5f); },
              [] { Tell(OnceIn(4) ? "小芳的礼物" : "和小芳一起玩"); });
    });
}
