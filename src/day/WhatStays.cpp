#include "day/WhatStays.h"

#include "pupils/StudentAndCourseManager.h"
#include "teacher/Player.h"
#include "teacher/RepairInfo.h"
#include "village/people/CharacterManager.h"

#include <algorithm>

namespace {

constexpr int FameForVisits = 200;
constexpr int OldFriend = 50;

std::string Number(int number) {
    return std::to_string(number);
}

std::string Skills() {
    // In the order of the skills
    constexpr std::array names{"教学", "种植", "钓鱼", "厨艺", "登山"};
    std::string skills;
    for (const PlayerProperty& skill : Player::Instance()->playerProperties) {
        const std::string name = names.at(static_cast<std::size_t>(skill.propertyType));
        if (skill.CurrentLevel > 1)
            skills += (skills.empty() ? "" : "、") + name + Number(skill.CurrentLevel) + "级";
    }
    return skills.empty() ? "" : "学会的本事一样没丢：" + skills + "。；";
}

std::string Fame() {
    const int fame = Player::Instance()->Fame;
    if (fame <= FameForVisits) return "";
    return "名声" + Number(fame) + "：村里人认得你了。放假可以去家访，也有更机灵的孩子，是冲着你来的。；";
}

std::string Tools() {
    const auto& ordered = StudentAndCourseManager::Instance()->studentAndCourseData.UnlockCommanders;
    if (ordered.empty()) return "";
    return "托何厂长从城里带回来的教学工具，还会出现在备课案上，比如“" + ordered.back() + "”。；";
}

std::string School() {
    int repairs = 0;
    for (const RepairInfo& part : SchoolRepairs::Instance()->repairInfoList) repairs += part.CurrentLevel - 1;
    return repairs == 0 ? "" : "修过的地方都还好好的，新同学第一天就能用上。；";
}

std::string Friends() {
    const auto& villagers = CharacterManager::Instance()->CharacterList;
    const auto friends = std::ranges::count_if(villagers, [](const auto& villager) {
        return villager->IsFavorite && villager->Relationship >= OldFriend;
    });
    return friends == 0 ? ""
                        : "还有" + Number(static_cast<int>(friends)) + "位老朋友，在村里等着跟你打招呼。；";
}

} // namespace

std::string WhatStays() {
    const std::string pages = Skills() + Fame() + Tools() + School() + Friends();
    return pages.empty() ? "" : "不过，从头开始的是课本，不是你。；" + pages;
}
