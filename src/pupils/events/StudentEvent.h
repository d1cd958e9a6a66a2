#pragma once

#include "pupils/events/StoryEventElement.h"
#include "pupils/events/StudentCondition.h"
#include "pupils/events/StudentEventRank.h"
#include "pupils/events/StudentEventResult.h"

#include <string>
#include <vector>

// One of the choices below a scene. Its successor is what happens when it is chosen.
class StoryOption : public StoryEventElement {
public:
    StoryOption() : StoryEventElement(StoryEventElementType::StoryOption) {}

    std::string OptionName = "选项";
    bool HasPropertyTest = false;
    // "好感度:5": the wheel that waits behind this choice, for its caption.
    std::string propertyTest;
    int ActionConsum = 0;

    DESCRIBE(StoryOption, StoryEventElement, OptionName, HasPropertyTest, propertyTest, ActionConsum)
};

// A scene that is told, with the choices it offers. One without choices goes on by itself.
class StoryEvent : public StoryEventElement {
public:
    using StoryEventElement::StoryEventElement;

    std::string Content;
    std::vector<std::shared_ptr<StoryOption>> storyOptions;

    DESCRIBE(StoryEvent, StoryEventElement, Content, storyOptions)
};

class SubEvent : public StoryEvent {
public:
    SubEvent() : StoryEvent(StoryEventElementType::SubEvent) { Content = "内容"; }

    DESCRIBE(SubEvent, StoryEvent)
};

// A scene with pupils in it: what the player meets in the morning and on the board.
class StudentEvent : public StoryEvent {
public:
    StudentEvent() : StoryEvent(StoryEventElementType::StudentEvent) { Content = "事件内容"; }

    ::StudentEventRank studentEventRank = ::StudentEventRank::Bad;
    // Who it can happen to, and who can play a part in it.
    bool HasMainRole = false;
    std::vector<StudentCondition> MainRoleConditions;
    bool HasSubRole = false;
    std::vector<StudentCondition> SubRoleConditions;
    // Nothing in it speaks of a lesson.
    bool AlsoOnExamDay = false;
    // It speaks of all six, so it waits while somebody is at home.
    bool CountsTheClass = false;
    // What the scene does by itself, before a choice is made.
    bool HasResult = false;
    std::vector<StudentEventEffect> eventEffects;

    DESCRIBE(StudentEvent, StoryEvent, studentEventRank, HasMainRole, MainRoleConditions, HasSubRole,
             SubRoleConditions, AlsoOnExamDay, CountsTheClass, HasResult, eventEffects)
};
