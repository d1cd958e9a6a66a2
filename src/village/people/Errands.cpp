// What the notes on the board ask for: goods that somebody needs today, or a hand with the work.

#include "village/people/Errands.h"

#include "base/Expand.h"
#include "base/XmlElement.h"
#include "calendar/Today.h"
#include "goods/InventoryManager.h"
#include "speech/DialogeManeger.h"
#include "ui/OpenScreen.h"
#include "ui/SoundManager.h"
#include "ui/UIPanelManager.h"
#include "village/Activity.h"
#include "village/ActivitySteps.h"
#include "village/people/CharacterManager.h"
#include "village/people/ShopCounter.h"

#include <algorithm>

using namespace ActivitySteps;

namespace {

Errand ReadErrand(const XmlElement& row) {
    // Report, Pay and Sound may be left out of a row and are then empty.
    const auto optional = [&](const char* name) { return row.Has(name) ? row.Get(name) : ""; };
    Errand errand{.name = row.Get("Name"),
                  .villager = row.Get("Villager"),
                  .deed = row.Get("Deed"),
                  .counter = row.Get<GlobalString>("Counter"),
                  .report = optional("Report"),
                  .pay = optional("Pay"),
                  .sound = optional("Sound")};
    errand.isPaidFirst = row.Has("PaidFirst") && row.Get<bool>("PaidFirst");
    // With several notes the last one is kept.
    for (const XmlElement& note : row.All("Note")) errand.note = note.Text();
    for (const XmlElement& need : row.Children("Need")) {
        const std::vector<Gift> goods = Gift::ReadAll(need.Text());
        // A need is exactly one good, because Fulfil finds it again by its name. Its Gain may hold
        // several gifts. An errand without needs is a plain hand with the work.
        if (goods.size() != 1 || !goods[0].IsGood()) throw XmlError("needs no good: " + need.Text());
        errand.needs.push_back(
            {goods[0], need.Has("Gain") ? Gift::ReadAll(need.Get("Gain")) : std::vector<Gift>()});
    }
    return errand;
}

void Fulfil(const Errand& errand, const std::function<void(const Gift&)>& reward) {
    // A copy, so that the loop stays valid if something called below changes the list of the day.
    const std::vector<CharacterDelegate> requests = CharacterManager::Instance()->TodayDelegate;
    for (const CharacterDelegate& request : requests) {
        if (request.CharacterName != errand.villager) continue;
        // This doesn't only look: it takes the goods out of the bag when there are enough. It must
        // run just once for a request.
        if (!Activity::CheckDelegateInventory(request.Need)) {
            SayMyself("呃，好像身上没有" + errand.villager + "想要的东西啊。");
            continue;
        }
        // There is a value here, because goods are found only for a need that can be read.
        const Gift brought = Gift::Read(request.Need).value();
        // An errand that is paid first must come with a reward function, since calling an empty
        // one throws. Paying first puts the reward ahead of the message about the loss; the goods
        // have been taken by then.
        if (errand.isPaidFirst) reward(brought);
        DialogeManeger::Instance()->RewardStackAdd("失去<color=red>" +
                                                   Expand::Replace(request.NeedStr, "$", "") + "</color>");
        // The need of the same name may bring gifts of its own, whatever the reward function does.
        // Without a match there are none.
        const auto need =
            std::ranges::find(errand.needs, brought.name, [](const auto& each) { return each.good.name; });
        if (need != errand.needs.end()) {
            for (const Gift& gift : need->gain) gift.Give();
        }
        if (reward && !errand.isPaidFirst) reward(brought);
        CountToday(errand.counter);
        // The reference outlives this call: the errands are read once, when the service is made,
        // and stay in its list.
        Tell(errand.deed, [&errand] { Errands::Report(errand); });
    }
}

void LendAHand(const Errand& errand) {
    // The day counts the work as it begins, while the report waits for the thanks.
    CountToday(errand.counter);
    Pause(
        [&errand] {
            if (!errand.sound.empty()) SoundManager::Instance()->PlaySound(errand.sound, 0.5f);
        },
        [&errand] { Tell(errand.deed, [&errand] { Errands::Report(errand); }); });
}

} // namespace

void Errands::Load() {
    const std::optional<XmlElement> table = XmlElement::LoadXml("ErrandSetting");
    // Without the table there are no errands, and Named and DoneBy find nothing.
    if (table) table->ForEach("Errand", [&](const XmlElement& row) { errands.push_back(ReadErrand(row)); });
}

const Errand* Errands::Named(std::string_view name) {
    const std::vector<Errand>& all = engine::World::Current().Get<Errands>().errands;
    const auto found = std::ranges::find(all, name, &Errand::name);
    return found == all.end() ? nullptr : &*found;
}

const Errand* Errands::DoneBy(std::string_view deed) {
    const std::vector<Errand>& all = engine::World::Current().Get<Errands>().errands;
    const auto found = std::ranges::find(all, deed, &Errand::deed);
    return found == all.end() ? nullptr : &*found;
}

void Errands::Do(std::string_view deed, const std::function<void(const Gift&)>& reward) {
    const Errand* errand = DoneBy(deed);
    if (!errand) return engine::log::Error("nobody has asked for " + std::string(deed));
    // The needs choose the way. The reward is used only where goods change hands.
    errand->needs.empty() ? LendAHand(*errand) : Fulfil(*errand, reward);
}

void Errands::Report(const Errand& errand) {
    Today::Instance()->BroadcastMissionEvent("完成委托:" + errand.report);
}

std::shared_ptr<Inventory> Errands::FindGoodsFor(const std::string& need) {
    const std::optional<Gift> asked = Gift::Read(need);
    const auto& stacks = InventoryManager::Instance()->MyInventoryList;
    // One stack must be enough by itself: for "蚯蚓：3", two stacks of 2 don't serve. A need that
    // can't be read finds nothing.
    const auto stack = std::ranges::find_if(stacks, [&](const auto& each) {
        return asked && each->GetGoodName() == asked->name && each->Amout >= asked->amount;
    });
    return stack == stacks.end() ? nullptr : *stack;
}

bool Activity::CheckDelegateInventory(const std::string& need) {
    const auto stack = Errands::FindGoodsFor(need);
    // Reading the need again is sure to work, since a stack was found for it.
    return stack && InventoryManager::Instance()->LoseGood(stack, Gift::Read(need)->amount);
}

// Turns each name in DEEDS into a method of Activity that does the errand whose deed has that very
// name. Deeds with a reward of their own are written out below.
#define DO_DEED(unused, deed)                                                                                \
    void Activity::deed() {                                                                                  \
        Errands::Do(#deed);                                                                                  \
    }
ENGINE_EACH(DO_DEED, , DEEDS)

void Activity::卖给肥波() {
    Errands::Do("卖给肥波", [](const Gift& fodder) {
        // Four fifths of the price are paid, cut to a whole number: 3 pieces at 7 make 21, and
        // 16.8 becomes 16.
        const int worth = InventoryManager::Instance()->GetGood(fodder.name)->Price * fodder.amount;
        GainMoney(static_cast<int>(static_cast<float>(worth) * 0.8f));
    });
}

void Activity::李二狗给口粮() {
    Errands::Do("李二狗给口粮", [](const Gift& food) {
        using Finds = std::vector<std::string>;
        // One find is drawn and given twice, not two different ones. A persimmon draws from the
        // other list.
        const Finds finds = food.name == "柿子" ? Finds{"野生菌", "竹笋", "山猪肉"} : Finds{"蘑菇", "木耳"};
        GainGood(Expand::GetRandomOne(finds), 2);
        GainFame(5);
    });
}

void Activity::吴老八帮忙() {
    // Relies on a row with this deed in the table.
    const Errand& errand = *Errands::DoneBy("吴老八帮忙");
    CountToday(errand.counter);
    // The counter is given what comes after it, the thanks and then the report. The day has
    // counted the help already.
    OpenScreen<ShopCounter>(UIPanelManager::Instantce->Object()).Mind([&errand] {
        Tell(errand.deed, [&errand] { Errands::Report(errand); });
    });
}

void Activity::帮忙卸货() {
    // Goes by its own counter without asking the table, and reports no errand.
    CountToday(GlobalString::帮忙卸货);
    Pause({}, [] { Tell("帮忙卸货"); });
}
