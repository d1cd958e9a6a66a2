/*
 * Puts together the text on what a teacher keeps when a new class begins. Small helpers look at
 * skills, fame, tools, repairs and friends, and return an empty string where there is nothing to
 * tell. WhatStays joins what is left into at most two pages, first the teacher's own, then what
 * others hold. Nothing is stored or changed here.
 */
#include "day/WhatStays.h"

#include "exams/SchoolRecords.h"
#include "pupils/StudentAndCourseManager.h"
#include "teacher/FameForVisits.h"
#include "teacher/Player.h"
#include "teacher/RepairInfo.h"
#include "village/people/CharacterManager.h"

#include <algorithm>

namespace {

constexpr int OldFriend = 50;

// The third class is not told in the words of the second.
std::string Say(const char* first, const char* later) {
    // With 0 or 1 classes gone the first wording is used, from 2 on the later one.
    return SchoolRecords::Instance()->ClassesGone() > 1 ? later : first;
}

std::string Number(int number) {
    return std::to_string(number);
}

std::string Skills() {
    std::string skills;
    for (const PlayerProperty& skill : Player::Instance()->playerProperties) {
        // Level 1 is not worth telling. Levels 3, 1 and 2 give two entries with "、" between them,
        // the middle skill being left out.
        if (skill.CurrentLevel > 1)
            skills += (skills.empty() ? "" : "、") + skill.Name() + Number(skill.CurrentLevel) + "级";
    }
    return skills.empty() ? "" : Say("学会的本事一样没丢：", "手上的本事又熟了一层：") + skills + "。";
}

std::string Fame() {
    const int fame = Player::Instance()->Fame;
    if (fame <= FameForVisits) return "";
    return "名声" + Number(fame) +
           Say("：村里人认得你了。放假可以去家访，也有更机灵的孩子，是冲着你来的。",
               "：山那边也有人打听这所学校。这一届的孩子，又机灵了一点。");
}

std::string Tools() {
    const auto& ordered = StudentAndCourseManager::Instance()->studentAndCourseData.UnlockCommanders;
    if (ordered.empty()) return "";
    return Say("托何厂长从城里带回来的教学工具，还会出现在备课案上，比如“",
               "何厂长带回来的家当越攒越多，都等着上备课案，最新的是“") +
           ordered.back() + "”。";
}

std::string Repairs() {
    int repairs = 0;
    // Level 1 adds nothing, so levels 1, 3 and 2 make 0 + 2 + 1 = 3. Only whether the sum is 0
    // matters below.
    for (const RepairInfo& part : SchoolRepairs::Instance()->repairInfoList) repairs += part.CurrentLevel - 1;
    return repairs == 0 ? ""
                        : Say("修过的地方都还好好的，新同学第一天就能用上。",
                              "屋子修到今天，新同学还以为学校本来就长这样。");
}

std::string Friends() {
    const auto& villagers = CharacterManager::Instance()->CharacterList;
    const auto friends = std::ranges::count_if(villagers, [](const auto& villager) {
        // A favourite at 50 counts, one at 49 does not.
        return villager->IsFavorite && villager->Relationship >= OldFriend;
    });
    return friends == 0 ? ""
                        : "还有" + Number(static_cast<int>(friends)) +
                              Say("位老朋友，在村里等着跟你打招呼。", "位老朋友，比你还先问起新来的孩子。");
}

} // namespace

std::string WhatStays() {
    const std::string self = Skills() + Fame(), others = Tools() + Repairs() + Friends();
    if (self.empty() && others.empty()) return "";
    const std::string first =
        Say("不过，从头开始的是课本，不是你。", "从头开始，你已经是第三回了，路都认得。");
    // The "；" in the middle stands only between two filled halves. With one half empty the text is
    // a single page, closed by the last "；".
    return first + self + (self.empty() || others.empty() ? "" : "；") + others + "；";
}
