/*
 * Checks the text of an event file against what the game can show and do, and returns one message
 * with file and line for each offence. The name of the file selects a Place, which holds the
 * limits of its screen; the text becomes a graph and then a Story. A Walk goes through the story's
 * lines and events and follows each choice to its ends, collecting offences by line number. Ids
 * are remembered in owners beyond a single call, so one checker has to see all files that must not
 * share an id. Its goods and qualities must be filled in before, or events that name one are
 * reported.
 */
#include "support/EventChecker.h"

#include "engine/Characters.h"
#include "engine/Log.h"
#include "engine/Record.h"
#include "pupils/events/AnswerHint.h"
#include "pupils/events/EvenLineGraph.h"
#include "pupils/events/EventLesson.h"
#include "pupils/events/EventParameter.h"

#include <algorithm>
#include <cmath>
#include <optional>
#include <regex>
#include <sstream>

namespace support {
namespace {

using Rank = StudentEventRank;
using Effect = StudentEventEffectType;

// A kind of event file, and what its screen can show.
struct Place {
    // A leading underscore makes it an ending; without one the whole name has to match.
    std::string_view name; // or the ending of the name
    bool isBoard;
    std::vector<Rank> ranks;
    // What every end has to settle.
    std::optional<Effect> settles = {};

    // The underscore keeps similar names apart: GiveHomeWorkEvent does not end with
    // _HomeWorkEvent, so it gets its own entry and not the one for the morning.
    bool Has(const std::string& file) const {
        return file.ends_with(name) && (name.front() == '_' || file == name);
    }
    std::size_t MostChoices() const { return isBoard ? 4 : 2; }
    const EventRoom& Room() const { return isBoard ? BoardRoom : MorningRoom; }
    // Whether the day enters these events at their beginning. Of the others it takes the scene alone.
    bool IsEntered() const { return name == "_InClassEvent" || name == "BeforeClassSelectCourseEvent"; }
};

// Built at the first call and kept from then on. A Walk holds a reference to one of the entries,
// so the list must not change while it runs.
const std::vector<Place>& Places() {
    // On most days most pupils have nothing to tell: an event of rank Normal would come up every morning.
    static const std::vector<Rank> notable{Rank::veryGood, Rank::Good, Rank::Bad, Rank::VeryBad};
    static const std::vector<Place> places{
        {"_InClassEvent", true, {Rank::Normal}},
        {"_BeforeClassEvent", true, {Rank::Normal}},
        {"_MorningLateEvent", false, notable},
        {"_HomeWorkEvent", false, notable},
        {"StudentFirstDayEvents", false, {Rank::Normal, Rank::Bad}},
        {"IllnessEventEvents_MorningEvent", false, {Rank::Normal, Rank::Bad, Rank::VeryBad}},
        {"GiveHomeWorkEvent", true, {Rank::Normal}, Effect::SetHomeworkNum},
        {"BeforeClassSelectCourseEvent", true, {Rank::Normal}, Effect::SetPlayCardTimes},
    };
    return places;
}

std::size_t Length(std::string_view text) {
    return static_cast<std::size_t>(engine::CountCharacters(text));
}

// The text as the player reads it, at the longest.
std::string Filled(std::string text) {
    // The brackets are escaped because they would otherwise form a character class. A placeholder
    // not listed here stays as written and is counted with its brackets; CheckPlaceholders reports
    // it separately.
    for (const auto& [placeholder, longest] :
         {std::pair("\\[主角名\\]", "小满儿"), std::pair("\\[主角代词\\]", "她"),
          std::pair("\\[疾病描述\\]", "咳嗽，咳得窗台上的麻雀也跟着一跳一跳。")})
        text = std::regex_replace(text, std::regex(placeholder), longest);
    return text;
}

// Rounds up for each line of the source: with 20 characters to a line, 41 need (41 + 19) / 20 = 3
// lines. An empty line would come to 0 and is raised to 1, because it takes room too. The line
// length must not be 0.
std::size_t LinesOf(const std::string& text, std::size_t lineLength) {
    std::size_t lines = 0;
    std::istringstream source(text);
    for (std::string line; std::getline(source, line);)
        lines += std::max<std::size_t>(1, (Length(line) + lineLength - 1) / lineLength);
    return lines;
}

// One graph on its way through the checks.
class Walk {
public:
    // Place, checker and story are kept by reference and have to outlive the walk. The line
    // numbers are a copy, so they must be complete before it is made.
    Walk(const Place& place, const EventChecker& known, Story& story, std::map<std::string, int> lines)
        : place(place), known(known), story(story), lines(std::move(lines)) {}

    // Line number and message. The caller reads them after all checks, and sorts them.
    std::vector<std::pair<int, std::string>> offences;

    // Checks how an event is entered: the conditions under its title, then the first element. That
    // may be a scene, or a question whose two answers both lead to a scene.
    void CheckLine(const StoryLine& line) {
        if (!line.conditions.empty() && place.name != "_InClassEvent")
            Report(line.BegginEventID, "只在 below a title is only asked in class");
        CheckConditions(line.BegginEventID, line.conditions);
        const auto begin = story.GetElementById(line.BegginEventID);
        if (!begin) return Report(line.BegginEventID, "the event begins nowhere");
        if (const auto* checker = dynamic_cast<const ConditionChecker*>(begin.get())) {
            // The walk goes on after this report, so that faults in the conditions and in both
            // ways show up in the same run.
            if (!place.IsEntered()) Report(checker->EventID, "no choice of these events can have a 只在");
            CheckConditions(checker->EventID, checker->conditions);
            for (const auto& next : {checker->GetTrueEvent(), checker->GetFalseEvent()})
                CheckBegin(*begin, next);
        } else {
            CheckBegin(*begin, begin);
        }
    }

    // Checks a scene by itself, then follows each of its choices to the end. Scenes that are
    // reached in no way from a title are checked as well, since the caller goes through all events
    // of the story.
    void CheckEvent(const StudentEvent& event) {
        const std::string& id = event.EventID;
        if (std::ranges::find(place.ranks, event.studentEventRank) == place.ranks.end())
            Report(id, "the day never asks for an event of this rank");
        // The places where 只给 is allowed. Those of illness are not among them, although they also
        // use the morning's screen.
        const bool isAboutOne = place.name == "StudentFirstDayEvents" ||
                                place.name.ends_with("_MorningLateEvent") ||
                                place.name.ends_with("_HomeWorkEvent");
        if (!event.MainRoleConditions.empty() && !isAboutOne) Report(id, "只给 is only asked in the morning");
        if (event.AlsoOnExamDay && place.isBoard) Report(id, "考试日也行 is only asked in the morning");
        if (event.MainRoleConditions.empty() && event.studentEventRank == Rank::Bad &&
            place.name == "StudentFirstDayEvents")
            Report(id, "a first day of this rank comes before all others: say whom it is for, with 只给");
        for (const StudentCondition& condition : event.MainRoleConditions) {
            // Only these two kinds of condition have their text looked up among the known
            // qualities.
            const bool isOfQuality = condition.studentConditionType == StudentConditionType::拥有某个特性 ||
                                     condition.studentConditionType == StudentConditionType::没有某个特性;
            if (isOfQuality && !known.qualities.contains(condition.conditionDiscript))
                Report(id, "no pupil has the quality " + condition.conditionDiscript);
        }
        CheckText(id, event.Content);
        if (event.storyOptions.empty() || event.storyOptions.size() > place.MostChoices())
            Report(id, "this screen shows 1 to " + std::to_string(place.MostChoices()) + " choices");
        // A choice that costs nothing must be there for a player who has no strength left. The
        // event that settles the plays of the day is exempt.
        const bool hasFree = std::ranges::any_of(
            event.storyOptions, [](const auto& option) { return option->ActionConsum == 0; });
        if (!hasFree && place.settles != Effect::SetPlayCardTimes) Report(id, "no choice is free");
        for (const auto& option : event.storyOptions) {
            CheckPlaceholders(id, option->OptionName);
            // Measured with the placeholders filled in, as the longest name may push a choice over
            // the limit that its raw text keeps.
            const std::string words = AnswerWords(*option);
            if (Length(Filled(words)) > place.Room().choice)
                Report(id, "the choice \"" + words + "\" has more than " +
                               std::to_string(place.Room().choice) + " characters");
            // Each choice starts with an empty way, so several choices may lead to the same
            // result.
            Follow(event, option->GetNextElement(), {});
        }
    }

private:
    void Report(const std::string& id, const std::string& what) {
        const std::pair offence(lines.contains(id) ? lines.at(id) : 0, what);
        if (std::ranges::find(offences, offence) == offences.end()) offences.push_back(offence);
    }

    // The report goes to the element before, since the missing one has no id to name.
    void CheckBegin(const StoryEventElement& from, const std::shared_ptr<StoryEventElement>& begin) {
        if (!begin || begin->type != StoryEventElementType::StudentEvent)
            Report(from.EventID, "an event begins with a scene");
    }

    // Goes down every way until a result ends it. The set is passed by value, so each branch knows
    // only its own steps: A to B to D beside A to C to D is fine, while B to C to B is a circle.
    // With one shared set, D would be reported as well; with none, a circle would never end.
    void Follow(const StoryEventElement& from, const std::shared_ptr<StoryEventElement>& next,
                std::set<std::string> way) {
        if (!next) return Report(from.EventID, "this leads nowhere: the player would have no button");
        if (!way.insert(next->EventID).second) return Report(next->EventID, "this leads in a circle");
        if (const auto* result = dynamic_cast<const StudentEventResult*>(next.get())) {
            CheckResult(*result);
        } else if (const auto* checker = dynamic_cast<const ConditionChecker*>(next.get())) {
            CheckQuestion(*checker);
            Follow(*next, checker->GetTrueEvent(), way);
            Follow(*next, checker->GetFalseEvent(), way);
        } else if (const auto* fork = dynamic_cast<const ConditionSwich*>(next.get())) {
            if (fork->swichType != ConditionSwichType::Random || fork->randomCases.empty())
                Report(next->EventID, "only chance can choose between several ways");
            // The cases of a fork of the wrong kind are followed too. A NextEvent that names
            // nothing gives null here, which the next step reports with the id of the fork.
            for (const RandomCase& each : fork->randomCases)
                Follow(*next, story.GetElementById(each.NextEvent), way);
        } else {
            Report(next->EventID, "this screen cannot end an event so");
        }
    }

    // The two screens ask different questions: the morning takes only the wheel, and the board
    // only conditions. The equality catches both mistakes, a wheel on the board (true, true) and a
    // condition in the morning (false, false).
    void CheckQuestion(const ConditionChecker& checker) {
        const bool isWheel = checker.checkerType == ConditionCheckerType::RouletteSpinning;
        if (isWheel == place.isBoard)
            return Report(checker.EventID, isWheel ? "there is no wheel on the board"
                                                   : "in the morning only the wheel is asked");
        if (!isWheel) return CheckConditions(checker.EventID, checker.conditions);
        // The wheel shows 0 to 7. A pupil adds up to 4, but nobody should need all of them.
        std::smatch need;
        // A name, a colon and one number, or two joined by a tilde. So x:5~9 passes, while x:9
        // fails because 9 > 8, and x:5~10 because 10 > 9. The lengths are tested before std::stoi,
        // which throws on a number too large for an int.
        const std::regex form("[^:]+:(\\d+)(?:~(\\d+))?");
        if (!std::regex_match(checker.RoulettePropertyCheck, need, form) || need[1].length() > 1 ||
            need[2].length() > 2 || std::stoi(need[1]) > 8 || (need[2].matched && std::stoi(need[2]) > 9))
            Report(checker.EventID, "the wheel can hardly show more than that");
    }

    void CheckConditions(const std::string& id, const std::vector<Condition>& conditions) {
        using enum ConditionType;
        // This is a list of what is allowed: a kind of condition added to the game is reported
        // until it is entered here.
        for (const Condition& condition : conditions) {
            if (condition.conditionType != 存在和挑选学生注意力大于 &&
                condition.conditionType != 存在和挑选学生注意力小于 &&
                condition.conditionType != buffvalue拥有词条_八节课)
                Report(id, "this never differs in a lesson: " + engine::NameOf(condition.conditionType));
        }
    }

    // Checks an end of an event: its text, its effects one by one, and that it settles what the
    // place demands.
    void CheckResult(const StudentEventResult& result) {
        CheckText(result.EventID, result.Content);
        if (result.eventEffects.size() > 4) Report(result.EventID, "there is room for 4 effects");
        int settled = 0;
        for (const StudentEventEffect& effect : result.eventEffects) {
            if (const std::string fault = FaultOf(effect); !fault.empty())
                Report(result.EventID,
                       engine::NameOf(effect.effectType) + " " + effect.EventEffectStr + ": " + fault);
            // Comparing with an empty optional is false, so nothing is counted where the place
            // settles nothing. An end of GiveHomeWorkEvent with two SetHomeworkNum comes to 2 and
            // is reported, just like one with none.
            settled += effect.effectType == place.settles;
        }
        if (place.settles && settled != 1)
            Report(result.EventID, "each end of this event says once: " + engine::NameOf(*place.settles));
    }

    // Says which effects work in this place, before their values are looked at. Those on the main
    // role need the morning, and those that set a number need the event that asks for it. An
    // effect not named here counts as doing nothing.
    bool CanDo(Effect effect) const {
        using enum StudentEventEffectType;
        switch (effect) {
        case AllStudentPropertyChange:
        case AllStudentGainStudentBuff:
        case AddDropCardTimes:
        case GainItem:
            return true;
        case MainRolePropertyChange:
        case MainRoleGainStudentBuff:
        case AddPlayCardTimes:
            return !place.isBoard;
        case SetPlayCardTimes:
        case SetHomeworkNum:
            return place.settles == effect;
        case SetDropCardTimes:
            // The drops may be set along with the plays, but unlike them they are not demanded of
            // each end.
            return place.settles == SetPlayCardTimes;
        default:
            return false;
        }
    }

    // Returns an empty string when all is well. CanDo has to come first: it keeps out the effects
    // without a case of their own, so that the default below only meets those whose parameter is a
    // single number.
    std::string FaultOf(const StudentEventEffect& effect) const {
        using enum StudentEventEffectType;
        if (!CanDo(effect.effectType)) return "this does nothing here";
        const std::vector<std::string> fields = SplitParameter(effect.EventEffectStr);
        switch (effect.effectType) {
        case MainRolePropertyChange:
        case AllStudentPropertyChange:
            return FaultOfChange(fields);
        case MainRoleGainStudentBuff:
        case AllStudentGainStudentBuff:
            return EventBuff::Read(effect.EventEffectStr) ? "" : "this makes no sense";
        case GainItem: {
            if (!known.goods.contains(fields[0])) return "there is no such good";
            // Exactly two fields are wanted, the good and its number. Otherwise the count stays
            // empty and the same message is given as for a number out of range.
            const auto count = fields.size() == 2 ? engine::ReadNumber<int>(fields[1]) : std::nullopt;
            return count && *count >= 1 && *count <= 10 ? "" : "1 to 10 of them";
        }
        default: {
            const auto count = engine::ReadNumber<int>(effect.EventEffectStr);
            // The bounds depend on the effect: 1 to 6 for SetPlayCardTimes, 0 to 2 for
            // SetHomeworkNum, and -2 to 2 for those that add to plays or drops. PlaysToday and
            // HomeworkToday keep within the same upper bounds.
            const int least = effect.effectType == SetPlayCardTimes ? 1
                              : effect.effectType == SetHomeworkNum ? 0
                                                                    : -2;
            const int most = effect.effectType == SetPlayCardTimes   ? 6
                             : effect.effectType == SetDropCardTimes ? 4
                                                                     : 2;
            return count && *count >= least && *count <= most
                       ? ""
                       : "from " + std::to_string(least) + " to " + std::to_string(most);
        }
        }
    }

    // Expects a property and a number other than 0, as a change by nothing would be a mistake in
    // the file.
    std::string FaultOfChange(const std::vector<std::string>& fields) const {
        const auto property = engine::ValueOf<StudentProperty>(fields[0]);
        const auto value = fields.size() == 2 ? engine::ReadReal(fields[1]) : std::nullopt;
        if (!property || !value || *value == 0) return "this makes no sense";
        // The general limit, which the conditions below replace for some properties. It is
        // compared with the size of the change, so the sign matters only for Happiness on the
        // board: -23 passes there, but +14 is over 13.
        double most = 10;
        if (property == StudentProperty::Bulb) most = place.isBoard ? 1 : 30;
        // Nothing costs a class more than a second sheet of homework.
        if (property == StudentProperty::Happiness && place.isBoard) most = *value < 0 ? 23 : 13;
        if (property == StudentProperty::Diligent || property == StudentProperty::PatiainEfficent ||
            property == StudentProperty::MoodEfficent)
            most = 1;
        return std::abs(*value) <= most ? "" : "at most " + engine::GeneralText(most);
    }

    // Placeholders are looked for in the raw text, since Filled would already have replaced those
    // it knows, also in places where the game leaves them as they are.
    void CheckText(const std::string& id, const std::string& text) {
        CheckPlaceholders(id, text);
        // The names are bound by position, so they depend on the order of the fields in EventRoom.
        const auto& [lines, lineLength, choice] = place.Room();
        if (LinesOf(Filled(text), lineLength) > lines)
            Report(id, "\"" + text + "\" takes more than " + std::to_string(lines) + " lines of " +
                           std::to_string(lineLength) + " characters");
    }

    void CheckPlaceholders(const std::string& id, const std::string& text) {
        // The closing bracket is optional, so that a forgotten one is caught: the match then runs
        // to the end of the text, and that is none of the known names.
        static const std::regex placeholder("\\[[^\\]]*\\]?");
        static const std::set<std::string> names{"[主角名]", "[主角代词]", "[疾病描述]"};
        for (std::sregex_iterator each(text.begin(), text.end(), placeholder), end; each != end; ++each) {
            const std::string name = each->str();
            const bool isIllness = name == "[疾病描述]";
            // On the board even the known placeholders are reported, and the one for the illness
            // passes in a single kind of file.
            if (place.isBoard || !names.contains(name) ||
                (isIllness && place.name != "IllnessEventEvents_MorningEvent"))
                Report(id, name + " is not filled in here");
        }
    }

    const Place& place;
    const EventChecker& known;
    Story& story;
    const std::map<std::string, int> lines;
};

} // namespace

// An unknown name returns at once, before the text is read, so its ids are not remembered. For the
// others the order matters: the loop over the nodes fills in the lines that the walk needs for its
// reports.
std::vector<std::string> EventChecker::Check(const std::string& name, const std::string& text) {
    const std::string file = "data/events/" + name + ".txt:";
    const auto place = std::ranges::find_if(Places(), [&](const Place& each) { return each.Has(name); });
    if (place == Places().end()) return {file + "1: nothing in the game shows events of this name"};

    const engine::log::Capture quiet; // a way that leads nowhere is reported with its line
    const auto graph = engine::FromJson<EvenLineGraph>(engine::ParseJson(text));
    const std::shared_ptr<Story> story = graph.GetStory();
    std::map<std::string, int> lines;
    std::vector<std::string> reports;
    for (const engine::Json& node : graph.nodes) {
        const std::string id = node.at("NodeId");
        lines[id] = node.at("line");
        const std::string here = file + std::to_string(lines[id]);
        // emplace leaves the first owner in place, so each later node with that id points back to
        // it. Checking the same file twice with one checker therefore reports its ids as taken.
        if (const auto [owner, isNew] = owners.emplace(id, here); !isNew)
            reports.push_back(here + ": this has the id of " + owner->second + ": change the title a little");
    }

    Walk walk(*place, *this, *story, lines);
    for (const auto& line : story->StoryLines()) walk.CheckLine(*line);
    for (const auto& event : story->StudentEvents()) walk.CheckEvent(*event);
    // Someone without a matching 只给 still needs a first day. As CheckEvent refuses a Bad one
    // without conditions, a file that passes has an event of rank Normal that is open to everyone.
    if (place->name == "StudentFirstDayEvents" &&
        std::ranges::none_of(story->StudentEvents(),
                             [](const auto& each) { return each->MainRoleConditions.empty(); }))
        reports.push_back(file + "1: some pupils have no first day: write one without 只给");
    // Sorted while the lines are still numbers, since as text 10 would come before 9. Messages
    // about ids and first days were added earlier and stay in front.
    std::ranges::sort(walk.offences);
    for (const auto& [line, what] : walk.offences)
        reports.push_back(file + std::to_string(line) + ": " + what);
    return reports;
}

} // namespace support
