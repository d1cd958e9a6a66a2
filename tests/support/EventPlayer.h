#pragma once

#include <functional>
#include <memory>

class StoryEventElement;
class StoryOption;
class StudentEvent;
class StudentInfoNew;
class TeachPanel;

namespace support {

// Lives through the events of a school day without their screens, in the classroom that is open. Where no
// answer is asked for, any will do.
class EventPlayer {
public:
    explicit EventPlayer(TeachPanel& classroom) : classroom(classroom) {}

    // What the pupils bring with them
    void LiveThroughMorning();
    void PlanLesson(int plays);
    // Something comes up in the middle of it.
    void LiveThroughInterruption();
    void GiveHomework(int sheets);

private:
    using Wish = std::function<bool(const StoryOption&)>;

    void LiveThrough(const std::shared_ptr<StudentEvent>& event, const std::shared_ptr<StudentInfoNew>& pupil,
                     const Wish& wish = {});
    void GoOn(std::shared_ptr<StoryEventElement> step, const std::shared_ptr<StudentInfoNew>& pupil);

    TeachPanel& classroom;
};

} // namespace support
