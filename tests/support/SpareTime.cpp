/*
 * Plays a teacher's free afternoon, with a mix of field work, cooking, visits, fishing and
 * climbing that depends on the kind of teacher and the day. Who is new to the game gets a short
 * round of errands through Neighbour; the others also act through Villager and Climb. Money and
 * strength are shared through the one Player, so whatever comes earlier limits what is left for
 * the rest. Today remembers what may be done only once a day.
 */
#include "support/SpareTime.h"

#include "calendar/GlobalString.h"
#include "calendar/Today.h"
#include "engine/Random.h"
#include "goods/InventoryManager.h"
#include "support/Cupboard.h"
#include "support/Neighbour.h"
#include "support/Villager.h"
#include "teacher/Player.h"

#include <algorithm>
#include <map>

namespace support {

namespace {

constexpr int StepOfAClimb = 7;
constexpr int LeastStrength = 12;
constexpr int WayToTheMountain = 20;
constexpr int Plots = 8;
// Nobody plants their last coins.
constexpr int Reserve = 80;
// For the way home, and whoever is met there.
constexpr int StrengthToStroll = 30;

// Who loves the lessons is tired by then.
const std::map<Teacher, int> PeopleADay{
    {Teacher::Expert, 2}, {Teacher::Lecturer, 1}, {Teacher::Countryman, 4}};
// Who helps does so on every other afternoon.
constexpr int DaysOfHelp = 2;

const std::string Seeds = "茄子种子";
const std::string Vegetable = "茄子";
const std::string Bait = "蚯蚓";
const std::string Provisions = "糍粑";

Player& Me() {
    return *Player::Instance();
}

// Needs a margin of at least 10 and more than 19 strength, so that a step costing 7 still leaves
// more than 12.
bool CanGoOn(const Climb& climb) {
    return climb.Margin() >= StepOfAClimb + 3 && climb.ClimbMountainAction() > LeastStrength + StepOfAClimb;
}

// Spending 30 takes 110, because 80 must be left.
bool CanSpend(int money) {
    return Me().Money >= Reserve + money;
}

void WorkInField(const Villager& villager) {
    const int price = InventoryManager::Instance()->GetGood(Seeds)->Price;
    // Money below the reserve counts as none, and a price of 0 is taken as 1 to keep the division
    // valid.
    const int affordable = std::max(0, Me().Money - Reserve) / std::max(1, price);
    // Between 3 and 8 plots are asked for: 130 coins at a price of 10 give 5, while 90 coins would
    // give 1 and are raised to 3.
    villager.WorkInField(Seeds, std::min(Plots, std::max(3, affordable)));
}

// The condition does all the work: it casts until strength is down to 30, fewer than 90 coins are
// left, or a cast returns false.
void GoFishing(Villager& villager) {
    while (Me().ActionPoint > StrengthToStroll && CanSpend(10) && villager.Cast(Bait)) continue;
}

void Cook(Villager& villager) {
    if (!Today::Instance()->CheckGlobalTime(GlobalString::做过饭了, 1) || !CanSpend(30)) return;
    Today::Instance()->AddGlobalTime(GlobalString::做过饭了, 1);
    // The home-grown vegetable is used when there are two of it; otherwise the meal is made of
    // other things.
    villager.Cook(Owned(Vegetable) >= 2 ? Villager::Ingredients{{Vegetable, 2}, {"土鸡蛋", 1}}
                                        : Villager::Ingredients{{"白菜", 2}, {"鸡肉", 1}});
}

// As soon as the teacher cooks well enough for it.
void CookForClass(Villager& villager) {
    const Today& today = *Today::Instance();
    if (today.Timer.CheckIsVacationDay() || !today.CheckGlobalTime(GlobalString::给同学们做过饭了, 1) ||
        Me().GetPlayerProperty(PlayerPropertyType::厨)->CurrentLevel <= 2 || !CanSpend(80))
        return;
    villager.Cook({{Owned(Vegetable) >= 4 ? Vegetable : "白菜", 4}, {"鸡肉", 2}},
                  CookingMode::和同学们一起吃);
}

void GoClimbing() {
    Today& today = *Today::Instance();
    const Consumable& food = *InventoryManager::Instance()->GetGood<Consumable>(Provisions);
    // The call that takes strength and money stands last, so nothing is paid when the mountain was
    // climbed today or the reserve would suffer.
    if (!today.CheckGlobalTime(GlobalString::爬过山了, 1) || !CanSpend(food.Price) ||
        !Me().TryConsumActionAndMoney(WayToTheMountain, food.Price))
        return;
    Climb climb(food.EffectValue);
    ClimbUp(climb, 1);
    SearchAround(climb);
    climb.GoDownMountain();
    Me().GainPlayerPropertyExperience(PlayerPropertyType::登, climb.Experience(), false);
    today.AddGlobalTime(GlobalString::爬过山了, 1);
    // Finds are kept in the climb's own inventory and reach the teacher's only here, after the way
    // down.
    for (const auto& stack : climb.MountainInventory)
        InventoryManager::Instance()->GainGood(stack->GoodName, stack->Amout);
}

// Who is new looks for what the morning's idea asks for, and talks to somebody.
void SpendFirstAfternoons(GamePlayer& play, Teacher teacher) {
    if (teacher == Teacher::Careless) return;
    Neighbour neighbour(play);
    neighbour.Listen();
    if (teacher == Teacher::Caring) neighbour.SpendSavings();
    // Only Helper and Caring get here, on days with an odd number.
    if (teacher != Teacher::Beginner && Today::Instance()->Timer.AbsoluteDay % DaysOfHelp > 0) {
        neighbour.AnswerNotes();
        neighbour.WorkForPay();
    }
    neighbour.FollowIdea();
    neighbour.SeePeople(1);
    neighbour.GoHome();
}

} // namespace

void ClimbUp(Climb& climb, int searches) {
    const auto& mountain = *ClimbMountainManager::Instance();
    const ClimbMountainEvent* event = climb.DoEvent("开始登山事件");
    while (event && CanGoOn(climb) && climb.currentClimbStat != ClimbMountainStat::山顶) {
        // The last option is preferred, unless it is the search for mountain goods; then the first
        // one is taken, so that the climb moves on.
        const auto& way =
            event->options.back()->OptionName == "找找山货" ? event->options.front() : event->options.back();
        // Pays for the way, and ends the climb when that is not possible.
        if (!climb.checkComsumActionPoint(way->OptionConsum)) break;
        event = climb.DoEvent(climb.NextEvent(*way));
        if (event) climb.DoClimbMountainEffect(event->EventEffect);
        // Each search costs strength, so the limits are tested again before the next one.
        for (int i = 0; i < searches && CanGoOn(climb); ++i) {
            climb.checkComsumActionPoint(mountain.getClimbEventOptionByName("找找山货")->OptionConsum);
            climb.FindMountainThing();
        }
    }
}

void SearchAround(Climb& climb) {
    while (CanGoOn(climb)) {
        climb.checkComsumActionPoint(8);
        climb.FindMountainThing();
    }
}

void SpendAfternoon(GamePlayer& play, Teacher teacher) {
    if (!KnowsTheGame(teacher)) return SpendFirstAfternoons(play, teacher);
    Villager villager(play.GetWorld().Get<engine::Random>());
    Neighbour neighbour(play);
    const int day = Today::Instance()->Timer.AbsoluteDay;
    neighbour.Listen();
    // Selling comes before spending, so today's harvest counts towards the savings.
    Villager::SellHarvest();
    neighbour.SpendSavings();
    if (teacher == Teacher::Countryman || (teacher == Teacher::Expert && day % 2 == 0)) {
        WorkInField(villager);
        CookForClass(villager);
    }
    Cook(villager);
    neighbour.FollowIdea();
    // at() would throw for a teacher without an entry; the three who know the game all have one.
    neighbour.SeePeople(PeopleADay.at(teacher));
    neighbour.GoHome();
    // The Countryman fishes unless the day divides by 3; of those days he climbs on 3 and 9 but
    // does neither on 6, as 6 % 4 is 2. The Expert fishes on days 1 and 5, climbs on 3 and 4, and
    // does neither on 2. The Lecturer does neither at all.
    if (teacher == Teacher::Countryman ? day % 3 > 0 : teacher == Teacher::Expert && day % 4 == 1)
        GoFishing(villager);
    else if (teacher != Teacher::Lecturer && day % 4 != 2)
        GoClimbing();
}

} // namespace support
