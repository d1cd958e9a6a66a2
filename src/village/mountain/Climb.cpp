/*
 * Carries one climb from the first step to the way down. NextEvent draws the name of an event,
 * DoEvent walks its distance and may replace it with the arrival at a new stage, and
 * DoClimbMountainEffect or FindMountainThing bring in goods. The altitude links these steps: it
 * sets the stage, the band of goods and the strength needed for the descent. Strength comes from
 * two stores, the climb's own ExtraActionPoint, which is used first, and the player's action
 * points. GoDownMountain settles both and takes away part of the goods when they fall short.
 */
#include "village/mountain/Climb.h"

#include "base/Expand.h"
#include "base/RandomTool.h"
#include "engine/NumberText.h"
#include "goods/Gift.h"
#include "teacher/AchivementManager.h"
#include "teacher/Player.h"

#include <algorithm>
#include <utility>

namespace {

using Names = std::vector<std::string>;

constexpr int MostReserve = 500;
// The highest index into the two tables of goods below, so each table needs one row more than
// this, six in all.
constexpr int HighestBand = 5;
constexpr float MostLoss = 0.15f;
constexpr float LeastLoss = 0.1f;
const std::string BestMushroom = "松茸";

// By the height: what lies on the way, and what one finds who looks for it.
const Names OnTheWay[] = {
    {"蘑菇", "紫苏", "木耳", "野草莓", "辣椒", "含羞草"},
    {"蘑菇", "木耳", "木耳", "蘑菇", "辣椒", "含羞草"},
    {"竹笋", "野葡萄", "蘑菇", "木耳", "紫苏", "辣椒", "曼陀罗"},
    {"竹笋", "野葡萄", "蘑菇", "木耳", "曼陀罗"},
    {"蜂蜜", "野葡萄", "竹笋", "野葡萄", "竹笋", "野生菌", "蘑菇", "木耳"},
    {"松茸", "灵芝", "蜂蜜", "野葡萄", "竹笋", "野葡萄", "竹笋", "野生菌"},
};
// A name listed twice in a row has two chances in the draw, which is how the tables weight their
// goods.
const Names InTheBushes[] = {
    {"蘑菇", "紫苏", "木耳", "野草莓", "含羞草"},
    {"竹笋", "野葡萄", "蘑菇", "木耳", "木耳", "蘑菇", "含羞草"},
    {"竹笋", "野葡萄", "蘑菇", "木耳", "曼陀罗"},
    {"竹笋", "野葡萄", "蜂蜜", "竹笋", "野葡萄", "曼陀罗"},
    {"松茸", "灵芝", "蜂蜜", "野葡萄", "竹笋", "野葡萄", "竹笋", "野葡萄", "竹笋"},
    {"松茸", "灵芝", "蜂蜜", "野葡萄", "竹笋", "野生菌"},
};

enum class Worth { Treasure, Honey, Rare, Mushroom, Common };

// Sorts a good by how its find is announced; a name not listed here counts as common.
Worth WorthOf(const std::string& good) {
    const auto isOneOf = [&](std::initializer_list<const char*> names) {
        return std::ranges::find(names, good) != names.end();
    };
    if (isOneOf({"松茸", "灵芝"})) return Worth::Treasure;
    if (good == "蜂蜜") return Worth::Honey;
    if (isOneOf({"野葡萄", "竹笋", "野生菌"})) return Worth::Rare;
    return isOneOf({"蘑菇", "木耳"}) ? Worth::Mushroom : Worth::Common;
}

const char* WordsOnTheWay(Worth worth) {
    switch (worth) {
    case Worth::Treasure:
        return "你踏破铁鞋无觅处，竟然找到了难得一见的珍品！";
    case Worth::Honey:
        return "好巧不巧，你寻到了一些蜂蜜，今天看来没白来！";
    case Worth::Rare:
        return "在路上找到了一些比较稀有的东西。";
    case Worth::Mushroom:
        return "你在路上找到了一些东西，不算有太大的发现。";
    case Worth::Common:
        break;
    }
    return "你在路上找到了一些常见的东西，看来还是得往上再走一点。";
}

const char* WordsInTheBushes(Worth worth) {
    switch (worth) {
    case Worth::Treasure:
        return "你在附近找了找山货，此处山势高，人迹罕至，你踏破铁鞋无觅处，竟然找到了难得一见的珍品！";
    case Worth::Honey:
        return "你在附近找了找山货，好巧不巧，在悬崖峭壁处，寻到了一些蜂蜜，今天看来没白来！";
    case Worth::Rare:
        return "你在附近找了找山货，确实找到了一些比较珍贵的东西，也算小小的丰收了。";
    case Worth::Mushroom:
        return "你在附近找了找山货，确实找到了一些好东西，但是不算有太大的发现。";
    case Worth::Common:
        break;
    }
    return "你在附近找了找山货，找到的都是一些常见的东西，看来还是得往上再走一点。";
}

// Gives the index into WaysDown, from 0 for no loss to 4. The limits belong to the worse grade: -9
// gives 1, -10 gives 2, -15 gives 3 and -20 gives 4.
int GradeOf(int margin) {
    if (margin >= 0) return 0;
    if (margin > -10) return 1;
    if (margin > -15) return 2;
    return margin > -20 ? 3 : 4;
}

constexpr const char* WaysDown[] = {
    "你保留了足够的力气下山，所以一路顺风顺水，最终没有损失任何东西成功地下到了山底～",
    "你保留用来下山的力气还算充足，但是一路上的颠簸让你不小心遗失了一些物品。",
    "你保留下来的体力不够充足，你下山的路程不太顺利，遗失了不少物品。",
    "你实在太累了，不得不丢弃了很多物品减重才成功下山。",
    "你透支了自己大量的体力，一路上遗失和丢弃了很多的物品，终于成功地下山了，万幸没有受伤。",
};

std::shared_ptr<Inventory> StackOf(const std::string& good, int amount) {
    return std::make_shared<Inventory>(Inventory{.GoodName = good, .Amout = amount});
}

// One stack for each good, where its first one lies.
Inventory::List ResortInventory(const Inventory::List& stacks) {
    Inventory::List sorted;
    for (const auto& stack : stacks) {
        const auto first =
            std::ranges::find(sorted, stack->GoodName, [](const auto& each) { return each->GoodName; });
        if (first == sorted.end()) {
            // The stack itself is shared, not copied, so a later one of the same good raises the
            // amount in the caller's object too.
            sorted.push_back(stack);
        } else {
            (*first)->Amout += stack->Amout;
        }
    }
    return sorted;
}

Inventory::List StringArrayIntoInventory(const Names& names) {
    Inventory::List stacks;
    for (const std::string& name : names) stacks.push_back(StackOf(name, 1));
    return ResortInventory(stacks);
}

} // namespace

Climb::Climb(int food)
    : ExtraActionPoint(food + static_cast<int>(Player::Instance()->buffValue.登山体力提高) +
                       ClimbMountainManager::Instance()->TodayExtraAction) {}

int Climb::ClimbMountainAction() const {
    // The cap of 500 holds for this sum alone; ExtraActionPoint is not cut down.
    return Player::Instance()->ActionPoint + std::clamp(ExtraActionPoint, 0, MostReserve);
}

int Climb::GoDownMountainActionPointNeed() const {
    const float need =
        ClimbMountainManager::Instance()->GoDownMountainConsumRate * static_cast<float>(CurrentAltitude);
    // The fraction is dropped before the limits apply: a rate of 0.0625 at altitude 1000 gives
    // 62.5, so 62. LeastStrength must not exceed 100, or the clamp is undefined.
    return std::clamp(static_cast<int>(need), LeastStrength, 100);
}

bool Climb::checkComsumActionPoint(int cost) {
    // With 4 extra points and a cost of 10, the player has to give 6. If that fails nothing has
    // been spent, as the extra points are only reduced afterwards.
    const int missing = cost - ExtraActionPoint;
    if (missing > 0 && !Player::Instance()->TryConsumAction(missing)) return false;
    ExtraActionPoint = std::max(0, ExtraActionPoint - cost);
    return true;
}

std::string Climb::NextEvent(const ClimbEventOption& option) const {
    const ClimbEventOption* way = &option;
    // Keeps the looked-up option alive while way points into it.
    std::shared_ptr<const ClimbEventOption> ofThisStage;
    if (option.OptionName == "继续前进") {
        if (currentClimbStat == ClimbMountainStat::山顶) return "";
        // Going on means something different at each stage, so the stage's name is put in front,
        // as in "山腰继续前进". On the summit there is nowhere to go and the name stays empty.
        ofThisStage = ClimbMountainManager::Instance()->getClimbEventOptionByName(
            std::string(engine::NameOf(currentClimbStat)) + option.OptionName);
        if (!ofThisStage) return "";
        way = ofThisStage.get();
    }
    return GetClimbBranch(way->climbEventBranches);
}

std::string Climb::GetClimbBranch(const std::vector<ClimbEventBranch>& branches) const {
    Names all, fresh;
    for (const ClimbEventBranch& branch : branches) {
        const bool isOver =
            std::ranges::find(EventThatHadHappen, branch.PossibleBranch) != EventThatHadHappen.end();
        // Each branch is entered as often as its rate says: rates of 3 and 1 make four entries,
        // three of them for the first. A rate of zero leaves the branch out.
        for (int i = 0; i < branch.RateValue; ++i) {
            all.push_back(branch.PossibleBranch);
            if (!isOver) fresh.push_back(branch.PossibleBranch);
        }
    }
    // Events that are over come back into the draw only when no other branch is left.
    const Names& pool = fresh.empty() ? all : fresh;
    return pool.empty() ? "" : RandomTool::RandomOneFromList(pool);
}

const ClimbMountainEvent* Climb::DoEvent(const std::string& name) {
    const ClimbMountainManager& mountain = *ClimbMountainManager::Instance();
    const ClimbMountainEvent* event = mountain.GetClimbEventByName(name);
    // Recorded under the name asked for, even if an arrival event is returned in its place.
    if (event && !event->EventRepeatable) EventThatHadHappen.push_back(name);
    while (event) {
        const float strength =
            Player::Instance()->buffValue.脚力提高 + static_cast<float>(mountain.FootStrength);
        // Distance 100 at strength 1.5 makes 150 steps, and a random factor of 0.75 turns them
        // into 112, as both results are cut to whole numbers.
        const auto distance = static_cast<float>(static_cast<int>(event->Distance * strength));
        CurrentAltitude += static_cast<int>(RandomTool::GetRamdonFloatValue("0.7~1.3") * distance);
        // The loop goes on only when the stage has changed. The arrival event then replaces the
        // first one and its own distance is walked too. A leap over a whole stage brings just the
        // arrival at the stage reached.
        if (!DeterminClimbMountainStat()) break;
        switch (currentClimbStat) {
        case ClimbMountainStat::山腰:
            event = mountain.GetClimbEventByName("到达山腰事件");
            break;
        case ClimbMountainStat::临近山顶:
            event = mountain.GetClimbEventByName("到达临近山顶事件");
            break;
        case ClimbMountainStat::山顶:
            AchivementManager::Instance()->DoAchivement("众山小");
            event = mountain.GetClimbEventByName("登顶事件");
            break;
        case ClimbMountainStat::山底:
            // The foot has no arrival event, so a climber who falls back to it keeps the event in
            // hand.
            return event;
        }
    }
    return event;
}

bool Climb::DeterminClimbMountainStat() {
    const int summit = ClimbMountainManager::Instance()->MaxAltitude;
    // Whole numbers: a summit of 1000 gives 333, so the stages begin at 333, 666 and 1000.
    const int third = summit / 3;
    CurrentAltitude = std::min(CurrentAltitude, summit);
    const ClimbMountainStat now = CurrentAltitude >= summit      ? ClimbMountainStat::山顶
                                  : CurrentAltitude >= 2 * third ? ClimbMountainStat::临近山顶
                                  : CurrentAltitude >= third     ? ClimbMountainStat::山腰
                                                                 : ClimbMountainStat::山底;
    // Stores the new stage and tells in the same step whether it differs from the old one.
    return std::exchange(currentClimbStat, now) != now;
}

int Climb::GoodsBand() const {
    // A summit of 1000 makes bands of 200, so altitude 450 lies in band 2 and the summit in band
    // 5. A summit below 5 would make the height zero, hence the check before dividing.
    const int height = ClimbMountainManager::Instance()->MaxAltitude / HighestBand;
    return height == 0 ? 0 : std::clamp(CurrentAltitude / height, 0, HighestBand);
}

void Climb::Collect(const std::string& good, int amount, Gain& gain) {
    MountainInventory.push_back(StackOf(good, amount));
    MountainInventory = ResortInventory(MountainInventory);
    // A stack of its own: the one in MountainInventory may grow with later finds, and this gain
    // must keep showing what was found now.
    gain.goods.push_back(StackOf(good, amount));
    // Counts finds, not pieces; GoDownMountain grants its achievement from the third on.
    if (good == BestMushroom) ++天选之人count;
    AchivementManager::Instance()->DoAchivement("大隐于山");
}

Climb::Gain Climb::DoClimbMountainEffect(const std::string& effect) {
    Gain gain;
    if (effect == "获取山货") {
        const std::string good = RandomTool::RandomOneFromList(OnTheWay[GoodsBand()]);
        gain.words = WordsOnTheWay(WorthOf(good));
        Collect(good, 1, gain);
        return gain;
    }
    for (const std::string& item : Expand::Split(effect, "，")) {
        const std::optional<Gift> gift = Gift::Read(item);
        // An item that cannot be read is passed over, and the rest of the effect still counts.
        if (!gift) continue;
        std::string words;
        if (gift->IsGood()) {
            Collect(gift->name, gift->amount, gain);
            words = "获得以下物品";
        } else {
            gift->Give(false);
            words = (gift->name == "体力" ? "登山体力恢复" : "爬山经验+") + std::to_string(gift->amount);
        }
        // Two goods are announced once.
        if (!gain.words.ends_with(words)) gain.words += (gain.words.empty() ? "" : ",") + words;
    }
    return gain;
}

Climb::Gain Climb::FindMountainThing() {
    const std::string good = RandomTool::RandomOneFromList(InTheBushes[GoodsBand()]);
    Gain gain;
    gain.words = WordsInTheBushes(WorthOf(good));
    Collect(good, 1, gain);
    return gain;
}

int Climb::Margin() const {
    // Negative when strength is lacking: 20 action points and 10 extra against a need of 35 give
    // -5.
    return Player::Instance()->ActionPoint + ExtraActionPoint - GoDownMountainActionPointNeed();
}

std::string Climb::RiskOf(int margin) {
    if (margin >= 0) return "下山将没有损失物品的风险";
    const char* much = margin > -10 ? "少量" : margin > -20 ? "部分" : margin > -30 ? "很多" : "大量";
    return std::string("下山有损失") + much + "物品的风险";
}

Climb::Descent Climb::GoDownMountain() {
    if (天选之人count > 2) AchivementManager::Instance()->DoAchivement("天选之人");
    // Margin and grade are worked out before anything is spent, since both depend on the points
    // that the next steps take away.
    const int margin = Margin();
    const int grade = GradeOf(margin);
    // Needs the old ExtraActionPoint. With 10 extra and a need of 35, the player pays 25 and none
    // are left; with 50 extra, missing is -15 and 15 remain.
    const int missing = GoDownMountainActionPointNeed() - ExtraActionPoint;
    ExtraActionPoint = std::max(0, -missing);
    if (missing > 0) Player::Instance()->ConsumAction(missing);
    const std::string lack = margin < 0 ? "下山的体力差了" + std::to_string(-margin) + "点。" : "";
    return {WaysDown[grade] + lack, RandomLostGood(grade)};
}

Inventory::List Climb::RandomLostGood(int grade) {
    if (grade == 0 || MountainInventory.empty()) return {};
    Names units;
    for (const auto& stack : MountainInventory)
        units.insert(units.end(), static_cast<std::size_t>(stack->Amout), stack->GoodName);
    // The share lost is 10 to 15 percent for each grade, so grade 4 costs between 40 and 60
    // percent.
    const float share =
        std::lerp(LeastLoss, MostLoss, RandomTool::GetRamdonFloatValue("0~1")) * static_cast<float>(grade);
    const int all = static_cast<int>(units.size());
    // Of 22 pieces at a share of 0.25, 5.5 becomes 5. At least one is lost even from a small load.
    // The clamp needs one piece or more, so stacks must not be empty.
    const int count = std::clamp(static_cast<int>(share * static_cast<float>(all)), 1, all);
    Names lost;
    for (const int position : RandomTool::RandomOutFromList(count, all))
        lost.push_back(units[static_cast<std::size_t>(position)]);
    std::ranges::reverse(lost);
    // Pieces of one good are alike, so removing the first of that name will do. The drawn
    // positions must differ from each other, or a name could run out and erase would get the end
    // of the list.
    for (const std::string& name : lost) units.erase(std::ranges::find(units, name));
    // Both lists are built from fresh stacks, so those handed out before keep their amounts.
    MountainInventory = StringArrayIntoInventory(units);
    return StringArrayIntoInventory(lost);
}
