#pragma once

#include "classroom/afternoon/ChattingEvent.h"
#include "classroom/afternoon/OutsideActivity.h"
#include "engine/World.h"

#include <functional>
#include <string>
#include <vector>

// What the teacher can do with the pupils when the lessons are over.
class AfterSchool : public engine::Service {
public:
    explicit AfterSchool(engine::World&) {}

    static AfterSchool* Instance() { return &engine::World::Current().Get<AfterSchool>(); }

    // The strength that a talk takes, and an extra lesson for each pupil.
    static constexpr int TalkCost = 10;
    static constexpr int LessonCost = 5;

    std::vector<OutsideActivity> OutsideActivityList;
    std::vector<ChattingEvent> ChattingEventList;

    void LoadOutsideActivitySetting();
    void LoadChattingEvent();
    // The last one of that name, or nothing.
    const OutsideActivity* GetOutsideActivity(const std::string& name) const;
    // What the older lessons have added to it for good; nothing where nobody holds any.
    std::function<int()> 知识Buff;
    // What one piece of knowledge is worth, in a talk as in a lesson of the old kind.
    int Get单次知识获取() const;
};
