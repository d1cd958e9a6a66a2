/*
 * Reads buffs from text and builds them for pupils, moves the lesson by steps, and draws a random
 * pupil among those that fit a test.
 */
#include "pupils/events/EventLesson.h"

#include "base/Expand.h"
#include "pupils/events/EventParameter.h"
#include "pupils/NV_StudentBuff.h"

#include <algorithm>

std::optional<EventBuff> EventBuff::Read(const std::string& parameter) {
    const std::vector<std::string> fields = SplitParameter(parameter);
    // Fields after the sixth are ignored.
    if (fields.size() < 6) return std::nullopt;
    const auto property = engine::ValueOf<StudentProperty>(fields[1]);
    const auto type = engine::ValueOf<StudentBuffValueType>(fields[2]);
    const auto value = engine::ReadReal(fields[3]);
    const auto days = engine::ReadNumber<int>(fields[4]);
    if (!property || !type || !value || !days) return std::nullopt;
    return EventBuff{fields[0], *property, *type, *value, *days, fields[5]};
}

NV_StudentBuff EventBuff::MakeBuff() const {
    return NV_StudentBuff::Builder()
        .QuickCustomBuild(BuffName, EffectStudentProperty, studentBuffValueType, BuffValue)
        .SetExitType(ExistType::Limit, BuffTime)
        .Build();
}

// Never falls below 1, but has no upper bound here: from step 3, -5 gives 1 and +20 gives 23.
void EventLesson::FootStepChangeByEvent(int steps) {
    currentStep = std::max(currentStep + steps, 1);
}

std::shared_ptr<PupilInClass>
EventLesson::SelectStudentOnConditoin(const std::function<bool(const PupilInClass&)>& fits) const {
    // A list of its own, so striking out pupils leaves the lesson's seats alone. CheckCondition
    // takes a null result as nobody found.
    PupilsInClass candidates = AvalibleStudentSitDisplays();
    std::erase_if(candidates, [&](const auto& pupil) { return !fits(*pupil); });
    return Expand::GetRandomOne(candidates);
}
