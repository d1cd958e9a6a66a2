/*
 * Checks the events of a walk up the mountain and the options that lead from one to the next.
 * Events name options and options name events, so CheckMountain first gathers the names of both
 * and looks at the events' own contents in a second pass. CheckWays tests where an option may
 * lead, CheckEffect what an event brings.
 */
#include "base/Expand.h"
#include "engine/NumberText.h"
#include "Mistakes.h"

namespace {

const std::string WalkOn = "继续前进";
const std::string Search = "找找山货";

// Something to draw is left even when all that happens once has happened.
void CheckWays(const XmlElement& option, const Names& events, const Names& repeatable, Mistakes& mistakes) {
    // A set, so the same event on two branches counts once towards the two that are needed.
    Names lasting;
    for (const XmlElement& branch : option.All("EventBranchName")) {
        const std::string event = branch.Get("eventName");
        mistakes.Check(events.contains(event), branch, "there is no event " + event);
        mistakes.Check(branch.Get<int>("rate") > 0, branch, "never happens");
        if (repeatable.contains(event)) lasting.insert(event);
    }
    mistakes.Check(lasting.size() >= 2, option, "needs two events that may happen again");
}

// "无", "获取山货", or a list such as "物品：竹笋X2，体力：10".
void CheckEffect(const XmlElement& event, const Names& goods, Mistakes& mistakes) {
    const std::string effect = event.Get("EventEffect");
    if (effect == "无" || effect == "获取山货") return;
    // For "物品：竹笋X2" the parts are "物品" and "竹笋X2", good becomes "竹笋" and "2", and the amount is
    // "2". For "体力：10" the amount is the second part itself.
    for (const std::string& item : Expand::Split(effect, "，")) {
        const std::vector<std::string> parts = Expand::SplitStrInfo(item);
        const bool isGood = parts.size() == 2 && parts[0] == "物品";
        const bool isNumber = parts.size() == 2 && (parts[0] == "体力" || parts[0] == "爬山经验");
        const std::vector<std::string> good =
            isGood ? Expand::Split(parts[1], "X") : std::vector<std::string>{};
        // An unknown kind, or a good without its number, leaves the amount empty, so that the one
        // check below covers kind, form and number.
        const std::string amount = isNumber ? parts[1] : good.size() == 2 ? good[1] : "";
        // A number that cannot be read counts as 0, so it is reported together with amounts of 0
        // and less.
        mistakes.Check(engine::ReadNumber<int>(amount).value_or(0) > 0, event, "no such effect: " + item);
        if (isGood) mistakes.Check(goods.contains(good[0]), event, "there is no good " + good[0]);
    }
}

} // namespace

void CheckMountain(const XmlElement& table, const Names& goods, const Names& pictures, Mistakes& mistakes) {
    Names events, repeatable, options;
    for (const XmlElement& event : table.All("ClimbMountainEvent")) {
        const std::string name = event.Get("EventName");
        mistakes.Check(events.insert(name).second, event, "the name is taken");
        // Has to be filled before the options are checked, as CheckWays counts these events.
        if (event.Get<bool>("EventRepeatable")) repeatable.insert(name);
    }
    for (const XmlElement& option : table.All("OptionInfo")) {
        const std::string name = option.Get("OptionName");
        mistakes.Check(options.insert(name).second, option, "the name is taken");
        // These two may stand without branches of their own. The names with a place in front, such
        // as "山底继续前进", are different texts and are checked.
        if (name != WalkOn && name != Search) CheckWays(option, events, repeatable, mistakes);
    }
    for (const char* needed : {"继续前进", "山底继续前进", "山腰继续前进", "临近山顶继续前进", "找找山货"})
        mistakes.Check(options.contains(needed), table, std::string("lacks the option ") + needed);
    for (const char* needed : {"开始登山事件", "到达山腰事件", "到达临近山顶事件", "登顶事件"})
        mistakes.Check(events.contains(needed), table, std::string("lacks the event ") + needed);
    // The second pass, now that all options are known, whatever their order in the table.
    for (const XmlElement& event : table.All("ClimbMountainEvent")) {
        const std::string picture = event.Get("Image");
        mistakes.Check(picture == "无" || pictures.contains(picture), event,
                       "there is no picture " + picture);
        mistakes.Check(event.Get<float>("Distance") >= 0, event, "leads downhill");
        CheckEffect(event, goods, mistakes);
        const std::vector<XmlElement> ways = event.All("Option");
        mistakes.Check(ways.size() == 1 || ways.size() == 2, event, "needs one or two options");
        for (const XmlElement& way : ways) {
            mistakes.Check(options.contains(way.Text()), way, "there is no option " + way.Text());
            // The summit is known by its picture, and the plain WalkOn is refused there.
            mistakes.Check(picture != "山顶" || way.Text() != WalkOn, way,
                           "there is no way on from the summit");
        }
    }
}
