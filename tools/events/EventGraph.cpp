/*
 * Turns events into the JSON nodes of a graph. MakeGraph gives each event an EventNodes of its
 * own, which walks the choices and their branches down to the results and adds nodes from there
 * upwards, as a node names its followers by id in its ports. An id is hashed from graph, title and
 * the way to the node, so the way strings must differ within an event. A Mistake thrown on the
 * walk costs that event its nodes, not the others theirs.
 */
#include "EventGraph.h"

#include "EventWords.h"

#include <algorithm>
#include <array>
#include <cstdint>
#include <utility>

namespace {

using Json = nlohmann::ordered_json;

// An id follows from the place it names, so a saved game still finds its events after others were written.
std::string IdOf(std::string_view place) {
    std::uint64_t hash = 0xcbf29ce484222325ull;
    // Mixes in byte by byte, wrapping at 64 bits. The cast matters: where char is signed, the
    // bytes of a Chinese letter would spread their sign over the upper bits and give other ids.
    for (const char letter : place) hash = (hash ^ static_cast<unsigned char>(letter)) * 0x100000001b3ull;
    std::string id(12, '0');
    // Twelve digits to the base 36, lowest first; what is left of the hash after them is dropped.
    for (char& letter : id) {
        letter = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ"[hash % 36];
        hash /= 36;
    }
    return id;
}

std::string_view RankOf(const std::string& rank) {
    constexpr std::array<std::pair<std::string_view, std::string_view>, 5> ranks{{
        {"很好", "veryGood"},
        {"好", "Good"},
        {"一般", "Normal"},
        {"坏", "Bad"},
        {"很坏", "VeryBad"},
    }};
    for (const auto& [written, meant] : ranks) {
        if (rank == written) return meant;
    }
    // An event without a rank in its title has an empty one and ends up here.
    return "Normal";
}

template<class Reader>
Json Conditions(const std::vector<Phrase>& phrases, Reader read) {
    Json conditions = Json::array();
    for (const Phrase& phrase : phrases) conditions.push_back(read(phrase));
    return conditions;
}

bool IsOnBoard(const std::string& graph) {
    return graph.ends_with("_InClassEvent") || graph.ends_with("_BeforeClassEvent") ||
           graph == "GiveHomeWorkEvent" || graph == "BeforeClassSelectCourseEvent";
}

// Six children, with or without their teacher, or the five others
bool CountsTheClass(const std::string& text) {
    return std::ranges::any_of(std::array{"六", "七个", "七双", "十二只", "五个人", "五双", "另外五"},
                               [&](const char* number) { return text.find(number) != std::string::npos; });
}
// Goes down through all branches, since a number in a single result is enough to mark the whole
// event.
bool CountsTheClass(const Outcome& outcome) {
    return CountsTheClass(outcome.text) || std::ranges::any_of(outcome.branches, [](const Branch& branch) {
               return CountsTheClass(branch.outcome);
           });
}
bool CountsTheClass(const Event& event) {
    return CountsTheClass(event.text) || std::ranges::any_of(event.choices, [](const Choice& choice) {
               return CountsTheClass(choice.text) || CountsTheClass(choice.outcome);
           });
}

// Makes the nodes of one event, from its ends back to its scene, so that each port finds its node.
class EventNodes {
public:
    // The event is kept by reference and must outlive this object.
    EventNodes(const std::string& graph, const Event& event)
        : event(event), place(graph + "/" + event.title), effectSource{event.title, IsOnBoard(graph)} {}

    // To be called once, as it gives the nodes away. Begin fills them and returns the id that the
    // line points to; the line itself is then put in front of them.
    Json Make() {
        Json line = Node("StoryLineNode", event.line, "/line");
        line["storyLineType"] = "RandomStoryLine";
        line["StoryLineName"] = event.title;
        line["NextStoryEventElement"] = Begin();
        line["conditions"] = Conditions(event.onlyWhen, LessonCondition);
        line["HappenRate"] = 1;
        line["CountsTheClass"] = CountsTheClass(event);
        nodes.insert(nodes.begin(), std::move(line));
        return std::move(nodes);
    }

private:
    // Where the event begins: with its scene, or with the question whether one of the choices is open today.
    std::string Begin() {
        std::vector<std::string> successors;
        const Choice* sometimes = nullptr;
        for (const Choice& choice : event.choices) {
            // The exchange stores this choice and returns the one stored before: null for the
            // first 只在, so only a second one throws.
            if (choice.onlyWhen && std::exchange(sometimes, &choice))
                throw Mistake(choice.onlyWhen->line, "only one choice of an event has a 只在");
            // Ways are counted from 1: the first branch of the second choice of event T in graph G
            // gets its id from "G/T/2/1".
            successors.push_back(Follow(choice.outcome, "/" + std::to_string(successors.size() + 1)));
        }
        // The scene with all choices. The short one below leaves out the choice that is only
        // sometimes open; both lead to the same successors, so the results are made only once.
        const std::string whole = AddEvent("", successors, nullptr);
        if (!sometimes) return whole;
        if (event.choices.size() == 1)
            throw Mistake(sometimes->line, "without this choice there would be none");
        Json checker = Node("ConditionCheckerNode", sometimes->onlyWhen->line, "/question");
        checker["conditionChecker"]["conditions"] = Conditions({*sometimes->onlyWhen}, LessonCondition);
        checker["ports"] = {{"OutputTure", whole},
                            {"OutputFalse", AddEvent("/short", successors, sometimes)}};
        return Add(std::move(checker));
    }

    std::string AddEvent(const std::string& way, const std::vector<std::string>& successors,
                         const Choice* without) {
        Json node = Node("StudentEventNode", event.line, way);
        Json options = Json::array(), ports = Json::object();
        for (std::size_t i = 0; i < successors.size(); ++i) {
            const Choice& choice = event.choices[i];
            if (&choice == without) continue;
            options.push_back({{"OptionName", choice.text}, {"ActionConsum", choice.strength}});
            // Only the first fork below a choice is asked, and the range is passed on as written;
            // AddChecker widens it for its own node.
            if (const auto wheel = WheelOf(choice.outcome)) {
                options.back()["HasPropertyTest"] = true;
                options.back()["propertyTest"] = "好感度:" + *wheel;
            }
            // Numbered by the options shown, not by the choices: without the second of three
            // choices, Output1 leads to successors[0] and Output2 to successors[2].
            ports["Output" + std::to_string(options.size())] = successors[i];
        }
        node["mainEvent"] = {{"Content", event.text},
                             {"studentEventRank", RankOf(event.rank)},
                             {"HasMainRole", !event.onlyFor.empty()},
                             {"MainRoleConditions", Conditions(event.onlyFor, PupilCondition)},
                             {"AlsoOnExamDay", event.alsoOnExamDay},
                             {"CountsTheClass", CountsTheClass(event)},
                             {"storyOptions", std::move(options)}};
        node["ports"] = std::move(ports);
        return Add(std::move(node));
    }

    static std::optional<std::string> WheelOf(const Outcome& outcome) {
        return outcome.branches.empty() ? std::nullopt : WheelNumber(outcome.branches.front().condition);
    }

    // Returns the id of the node that a way leads to. An outcome without branches is a result;
    // otherwise the branches are followed first, as the fork above them needs their ids.
    std::string Follow(const Outcome& outcome, const std::string& way) {
        if (outcome.branches.empty()) return AddResult(outcome, way);
        std::vector<std::string> successors;
        for (const Branch& branch : outcome.branches)
            successors.push_back(Follow(branch.outcome, way + "/" + std::to_string(successors.size() + 1)));
        const Branch& first = outcome.branches.front();
        // ReadBranches gives weight 0 to 如果 and 否则, and 1 to 100 to 随机, so the first branch tells
        // which kind of fork this is.
        return first.weight == 0 ? AddChecker(first.condition, way, successors)
                                 : AddSwitch(outcome, way, successors);
    }

    std::string AddResult(const Outcome& outcome, const std::string& way) {
        Json node = Node("StudentEventResultNode", outcome.line, way);
        Json effects = Json::array();
        for (const Phrase& phrase : outcome.effects) effects.push_back(PupilEffect(phrase, effectSource));
        node["eventResult"] = {{"Content", outcome.text}, {"eventEffects", std::move(effects)}};
        return Add(std::move(node));
    }

    std::string AddChecker(const Phrase& condition, const std::string& way,
                           const std::vector<std::string>& successors) {
        Json node = Node("ConditionCheckerNode", condition.line, way);
        if (const auto wheel = WheelNumber(condition)) {
            node["conditionChecker"] = {{"checkerType", "RouletteSpinning"},
                                        {"RoulettePropertyCheck", "好感度:" + HalfOpen(*wheel)}};
        } else {
            node["conditionChecker"]["conditions"] = Conditions({condition}, LessonCondition);
        }
        // The branch of 如果 comes first and that of 否则 second, as ReadBranches puts them.
        node["ports"] = {{"OutputTure", successors[0]}, {"OutputFalse", successors[1]}};
        return Add(std::move(node));
    }

    // The game never draws the upper end of a range; a writer means it to come up.
    static std::string HalfOpen(const std::string& range) {
        const std::size_t wave = range.find('~');
        if (wave == std::string::npos) return range;
        // The wave stays with the lower end and the upper one grows by 1: "10~19" becomes "10~20".
        return range.substr(0, wave + 1) + std::to_string(std::stoi(range.substr(wave + 1)) + 1);
    }

    std::string AddSwitch(const Outcome& outcome, const std::string& way,
                          const std::vector<std::string>& successors) {
        constexpr std::size_t ports = 7;
        if (successors.size() > ports)
            throw Mistake(outcome.branches[ports].condition.line, "at most 7 ways can lead on by chance");
        Json node = Node("ConditionSwichNode", outcome.branches.front().condition.line, way);
        for (std::size_t i = 0; i < successors.size(); ++i) {
            // Weight and port belong together by position: the first case leads out of Output1.
            node["conditionSwich"]["randomCases"].push_back({{"Weight", outcome.branches[i].weight}});
            node["ports"]["Output" + std::to_string(i + 1)] = successors[i];
        }
        return Add(std::move(node));
    }

    Json Node(const char* type, int line, const std::string& way) const {
        return {{"type", type}, {"line", line}, {"NodeId", IdOf(place + way)}};
    }

    std::string Add(Json node) {
        nodes.push_back(std::move(node));
        // The node has been moved from, so the id is read from the stored one.
        return nodes.back()["NodeId"];
    }

    const Event& event;
    const std::string place;
    const EffectSource effectSource;
    Json nodes = Json::array();
};

} // namespace

Json MakeGraph(const std::string& name, const std::vector<Event>& events, std::vector<Mistake>& mistakes) {
    Json nodes = Json::array();
    for (const Event& event : events) {
        try {
            // Make has finished before the first node is taken over, so an event with a mistake
            // leaves nothing half done in the graph. Exceptions other than Mistake pass on to the
            // caller.
            for (Json& node : EventNodes(name, event).Make()) nodes.push_back(std::move(node));
        } catch (const Mistake& mistake) {
            mistakes.push_back(mistake);
        }
    }
    return {{"EventLineName", name}, {"nodes", std::move(nodes)}};
}
