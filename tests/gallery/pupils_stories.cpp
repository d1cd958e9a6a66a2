/*
 * Builds the room 故事, whose exhibits run the code for story lines, turning points, event graphs
 * and event records. None of them uses the stage: each answers with text alone, such as a name, a
 * count, a yes or no, the first line of a scene or JSON. Line() and Roster() reach the live story
 * data, so changes made through them stay. Weather() and TwoScenes() build new sample data on each
 * call, so an exhibit that changes something and then reads it must keep the sample in a variable.
 */
#include "engine/Record.h"
#include "gallery/Room.h"
#include "pupils/events/CardEvents.h"
#include "pupils/events/EvenLineGraph.h"
#include "pupils/events/SingleStudentEvent.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

namespace {

using gallery::Stage;

// Returns the live first in-class story line, so a reset or a new wait time set through one call
// is seen by the next. The list must not be empty.
std::shared_ptr<StoryLine> Line() {
    return StudentAndCourseManager::Instance()->InClassEventStoryLine.front();
}

std::string YesOrNo(bool holds) {
    return holds ? "是" : "否";
}

// A turning point with two states
std::vector<StoryTurningPoint> Weather() {
    // Sets only the key and the possible states. The current state is not chosen here, so exhibits
    // that care about it call ChangeStat or Init first.
    StoryTurningPoint rain;
    rain.TurningPointKey = "天气";
    rain.TurningPointStatList = {"默认状态", "下雨"};
    return {rain};
}

// Two scenes, the first of which leads to the second
EvenLineGraph TwoScenes() {
    EvenLineGraph graph;
    graph.EventLineName = "画着玩";
    graph.AddNode("StudentEventNode");
    graph.AddNode("StudentEventNode");
    // A link is stored in the node it starts from, as a map from the name of a port to the NodeId
    // of the target. Both nodes must have been added before this, because the id is read from the
    // second one. The second node gets no link, so the chain ends there.
    graph.nodes[0]["ports"] = {{"Output1", graph.nodes[1]["NodeId"]}};
    return graph;
}

// Cuts the content at its first line break: "a\nb" gives "a". Without a break, find returns npos
// and substr keeps the whole text. A null event gives 没有, so exhibits can pass on the result of a
// selection that found nothing.
std::string Scene(const std::shared_ptr<StudentEvent>& event) {
    return event ? event->Content.substr(0, event->Content.find('\n')) : "没有";
}

// Dereferences the instance without a check, so the manager must exist before an exhibit runs.
StudentAndCourseManager& Roster() {
    return *StudentAndCourseManager::Instance();
}

// The samples are set up inside each lambda, so an exhibit does not depend on another one having
// built its graph or turning point first. Those that use Line() still share its state.
const gallery::Room stories(
    "故事",
    {
        {"StudentAndCourseManager::BeforeClassEventStoryLine",
         [](Stage&) { return Roster().BeforeClassEventStoryLine.front()->StoryLineName; }},
        {"StudentAndCourseManager::selectFirstDayEvent",
         [](Stage&) {
             return Scene(Roster().selectFirstDayEvent(*Roster().GetCurretnGenerationStudent().front()));
         }},
        {"StudentAndCourseManager::selectLateEvent",
         [](Stage&) { return Scene(Roster().selectLateEvent(StudentEventRank::Bad)); }},
        {"StudentAndCourseManager::selectHomeworkEvent",
         [](Stage&) { return Scene(Roster().selectHomeworkEvent(StudentEventRank::Good)); }},
        {"StudentAndCourseManager::selectIllnessEvent",
         [](Stage&) { return Scene(Roster().selectIllnessEvent(3)); }},
        {"StoryLine::IsReadyToDisplayThisTurn",
         [](Stage&) {
             Line()->InitStoryLine();
             // Set after InitStoryLine, so that the initialisation cannot overwrite it. The
             // question is then asked twice in one text, which shows whether the answer changes
             // from one call to the next.
             Line()->WaitTime = 1;
             return YesOrNo(Line()->IsReadyToDisplayThisTurn()) + YesOrNo(Line()->IsReadyToDisplayThisTurn());
         }},
        {"StoryLine::CheckActiveThisYear", [](Stage&) { return YesOrNo(Line()->CheckActiveThisYear()); }},
        {"StoryLine::CheckConditions", [](Stage&) { return YesOrNo(Line()->CheckConditions()); }},
        {"StoryLine::CheckWeatherStoryLineClose",
         [](Stage&) { return YesOrNo(Line()->CheckWeatherStoryLineClose()); }},
        {"StoryLine::ResetStoryLine",
         [](Stage&) {
             Line()->ResetStoryLine();
             return YesOrNo(Line()->isActive);
         }},
        {"StoryLine::GetStorylineInList",
         [](Stage&) {
             const auto& all = StudentAndCourseManager::Instance()->InClassEventStoryLine;
             // Looks up a story line by the id of its own first event in the list it came from.
             // The result is dereferenced directly, so the id has to be found there.
             return StoryLine::GetStorylineInList(Line()->BegginEventID, all)->StoryLineName;
         }},
        {"Story::CheckConditions", [](Stage&) { return YesOrNo(Line()->BelongStory->CheckConditions()); }},
        {"Story::GetStoryTurningPoint",
         [](Stage&) {
             Story story("溪边", Weather(), {}, {});
             // The key must match the TurningPointKey given in Weather(), because the result is
             // used without a check for null.
             return story.GetStoryTurningPoint("天气")->TurningPointCurrentStat;
         }},
        {"StoryTurningPoint::ChangeStat",
         [](Stage&) {
             // Copies the turning point out of the temporary list, which is gone after this line.
             // A reference would be left dangling.
             StoryTurningPoint rain = Weather().front();
             rain.ChangeStat("下雨");
             return rain.TurningPointCurrentStat;
         }},
        {"StoryTurningPoint::Init",
         [](Stage&) {
             StoryTurningPoint rain = Weather().front();
             // Moves the point to 下雨 before Init, so that any other state in the answer must come
             // from Init.
             rain.ChangeStat("下雨");
             rain.Init();
             return rain.TurningPointCurrentStat;
         }},
        {"Story::GetNextStudentMainEventAndDoEffect",
         [](Stage&) {
             const auto story = TwoScenes().GetStory();
             const auto first = story->StudentEvents().front();
             // Only the first scene has a link, so it is the one to start from. The next scene is
             // dereferenced at once, which would fail from the second scene, where the chain ends.
             return story->GetNextStudentMainEventAndDoEffect(*first)->Content;
         }},
        {"StoryEventElement::GetNextElementAndDoEffect",
         [](Stage&) {
             const auto story = TwoScenes().GetStory();
             return story->StudentEvents().front()->GetNextElementAndDoEffect()->EventID;
         }},
        {"EventResult::DoEventEffects",
         [](Stage&) {
             EventResult result;
             result.eventEffects = {{EventEffectType::FootstepChange, "2"}};
             result.DoEventEffects();
             // The text comes from this call, since nothing is read back from DoEventEffects. The
             // same effect is therefore passed on twice, once through the list and once directly.
             return EventResult::DoEffect(result.eventEffects.front());
         }},
        {"SubEvent::SubEvent", [](Stage&) { return SubEvent().Content; }},
        {"StoryEventElement::GenerateID", [](Stage&) { return StoryEventElement::GenerateID(); }},
        {"ConditionSwich::AddRandomCases",
         [](Stage&) {
             ConditionSwich fork;
             fork.AddRandomCases();
             return std::to_string(fork.randomCases.size());
         }},
        {"ConditionSwich::AddConditionCases",
         [](Stage&) {
             ConditionSwich fork;
             fork.AddConditionCases();
             return std::to_string(fork.conditionsCases.size());
         }},
        {"EvenLineGraph::AddNode",
         [](Stage&) {
             EvenLineGraph graph;
             return graph.AddNode("EventResultNode").dump();
         }},
        {"EvenLineGraph::CopyNode",
         [](Stage&) {
             EvenLineGraph graph = TwoScenes();
             // A copy and not a reference, because CopyNode works on the graph that owns this
             // node. If the list of nodes grows, a reference into it may no longer be valid.
             const engine::Json first = graph.nodes[0];
             return graph.CopyNode(first).dump();
         }},
        {"EvenLineGraph::GetStoryTurningPointsKeyArray",
         [](Stage&) {
             EvenLineGraph graph;
             graph.storyTurningPoints = Weather();
             return graph.GetStoryTurningPointsKeyArray().front();
         }},
        {"EvenLineGraph::GetAllStat",
         [](Stage&) {
             EvenLineGraph graph;
             graph.storyTurningPoints = Weather();
             // Takes the last state, which is 下雨 in Weather(). The key has to be 天气 and the list
             // must not be empty.
             return graph.GetAllStat("天气").back();
         }},
        {"EventLineElementNode::GetValue",
         [](Stage&) { return TwoScenes().Draw().front()->GetValue("Output1").value_or("无"); }},
        {"EventLineElementNode::NewSetId",
         [](Stage&) {
             StudentEventNode node;
             node.NewSetId();
             return node.NodeId;
         }},
        {"EventLineElementNode::SetId",
         [](Stage&) {
             StudentEventNode node;
             node.SetId();
             // Reads the id of the event inside the node, whereas the exhibit before it reads the
             // id of the node itself.
             return node.mainEvent.EventID;
         }},
        {"EventLineElementNode::SetAllChidrenPriority",
         [](Stage&) {
             EvenLineGraph graph = TwoScenes();
             const auto drawing = graph.Draw();
             drawing[0]->SetAllChidrenPriority(drawing, EventPriority::High);
             // Hands the changed drawing back to the graph. The next line draws the graph again
             // and reads the second node there, so the priority shown has made the trip through
             // the graph and is not just left over in the first drawing.
             graph.Keep(drawing);
             return engine::NameOf(graph.Draw()[1]->Element()->eventPriority);
         }},
        {"EventLineElementNode::TestSetAllChidrenValue",
         [](Stage&) {
             const auto drawing = TwoScenes().Draw();
             // Only the first node is marked by hand. The answer is read from the second, so 是
             // means that the value was passed along the link.
             drawing[0]->IsPrepare = true;
             drawing[0]->TestSetAllChidrenValue(drawing, true, EventPriority::Low);
             return YesOrNo(drawing[1]->IsPrepare);
         }},
        {"SingleStudentEventData",
         [](Stage&) {
             const StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
             const auto& pupils = roster.GetCurretnGenerationStudent();
             // Takes two different pupils for the two roles, so the generation needs at least two,
             // and the list of late events at least one.
             const SingleStudentEvent event{roster.MorningLateEvents.front(), pupils[0], pupils[1]};
             // The event holds pointers, while the record written here holds the event's id and
             // the two names, which can be stored as text.
             return engine::WriteJson(engine::ToJson(SingleStudentEventData{
                 event.studentEvent->EventID, event.MainRole->StudentName, event.SubRole->StudentName}));
         }},
        {"GameEvent",
         [](Stage&) {
             // The values are matched to fields by position, so reordering the fields of these
             // types would change their meaning. The scene nests: its text, an empty list, then
             // one choice with a label and a scene of its own, which has two empty lists and so
             // leads no further.
             const GameEvent pedlar{
                 EventCardType::商人,
                 "货郎",
                 true,
                 {"他放下担子，擦了擦汗。", {}, {{"看看他的糖", {"糖是山那边的。", {}, {}}}}}};
             return engine::WriteJson(engine::ToJson(pedlar));
         }},
        {"EventRate",
         [](Stage&) {
             const EventRateDefaultSetting usual{EventCardType::铁匠, 2};
             const EventRate now{usual.eventCardType, 0, true};
             // Three records are written one after another with nothing between them, so the text
             // as a whole is not a single JSON document. All three carry the same card type, taken
             // over from the first.
             return engine::WriteJson(engine::ToJson(usual)) + engine::WriteJson(engine::ToJson(now)) +
                    engine::WriteJson(engine::ToJson(EventCard{now.eventCardType}));
         }},
        {"StoryCondition",
         [](Stage&) {
             return engine::WriteJson(
                 engine::ToJson(StoryCondition{{{ConditionType::课堂进程, "课堂开始"}}, {}}));
         }},
        {"EventLineInfoNode::UpdateStoryTurningPoints",
         [](Stage&) {
             EvenLineGraph graph;
             graph.storyTurningPoints = Weather();
             EventLineInfoNode info;
             // Set before the update, so that it runs for a main info node. The graph starts with
             // the one turning point from Weather(), so a count other than 1 is the work of the
             // update.
             info.IsMainInfo = true;
             info.UpdateStoryTurningPoints(graph);
             return std::to_string(graph.storyTurningPoints.size());
         }},
    });

} // namespace
