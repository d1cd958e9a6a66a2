/*
 * Carries out the effects of an EventResult on the running lesson and words each of them for the
 * player. DoEffect sorts an effect by its type: changes of a property go to ChangePupils, a buff
 * goes to AddBuff, and the rest need a whole number as their parameter. The parameter is read
 * before anything changes, so one that can't be read leaves the lesson as it was. DoEventEffects
 * runs the effects in their order and drops the words.
 */
#include "pupils/events/EventResult.h"

#include "base/Expand.h"
#include "pupils/events/EventLesson.h"
#include "pupils/events/EventParameter.h"
#include "pupils/StudentInfoNew.h"

namespace {

std::string ChangePupils(EventLesson& lesson, const EventEffect& effect) {
    const std::vector<std::string> fields = SplitParameter(effect.EventEffectStr);
    if (fields.size() < 2) return WrongEffect(effect.EventEffectStr);
    const auto property = engine::ValueOf<ClassStudentProperty>(fields[0]);
    const auto value = engine::ReadReal(fields[1]);
    if (!property || !value) return WrongEffect(effect.EventEffectStr);

    const PupilsInClass pupils = lesson.AvalibleStudentSitDisplays();
    if (effect.effectType == EventEffectType::AllStudentPropertyChange) {
        std::vector<double> changes;
        // Each pupil may get something else out of the same value, so the changes are collected
        // one by one for WrittenChange to compare with the promise.
        for (const auto& pupil : pupils)
            changes.push_back(lesson.SingleStudentPropertyChange(*pupil, *property, *value));
        return "所有同学" + fields[0] + WrittenChange(fields[1], changes);
    }
    const bool isRandom = effect.effectType == EventEffectType::RandomStudentPropertyChange;
    const auto pupil = isRandom ? Expand::GetRandomOne(pupils) : lesson.currentSelectStudent;
    // With no pupil to change, nothing happens and nothing is told.
    if (!pupil) return {};
    const double change = lesson.SingleStudentPropertyChange(*pupil, *property, *value);
    return "<color=red>" + pupil->thisStudent->StudentName + "</color>同学" + fields[0] +
           WrittenChange(fields[1], {change});
}

std::string AddBuff(EventLesson& lesson, const EventEffect& effect) {
    const std::string words = lesson.AddOneClassBuff(effect.EventEffectStr);
    return words.empty() ? words : "本次教学：" + words;
}

} // namespace

std::string EventResult::DoEffect(const EventEffect& effect) {
    using enum EventEffectType;
    EventLesson* lesson = EventLesson::Instance;
    if (!lesson || effect.effectType == GainCardEffect) return {};
    // This relies on the order of EventEffectType: the three changes of a property come first, and
    // the current pupil's is the last of them.
    if (effect.effectType <= CurrentSelectStudentPropertyChange) return ChangePupils(*lesson, effect);
    // It has to come before the number is read, because the parameter of a buff goes to the lesson
    // as it stands.
    if (effect.effectType == GainClassBuff) return AddBuff(*lesson, effect);

    const auto count = engine::ReadNumber<int>(effect.EventEffectStr);
    if (!count) return WrongEffect(effect.EventEffectStr);
    const std::string number = std::to_string(*count);
    switch (effect.effectType) {
    case FootstepChange:
        lesson->FootStepChangeByEvent(*count);
        // A negative number brings its own sign: 2 gives "课堂步数+2" and -2 gives "课堂步数-2".
        return (*count >= 1 ? "课堂步数+" : "课堂步数") + number;
    case TeachingProcessGain:
        lesson->GainTeachProcess(*count);
        return "教学进度+" + number;
    case DrawCard:
        lesson->DrawCards(*count);
        return "抽取" + number + "张卡";
    default:
        return {};
    }
}

void EventResult::DoEventEffects() const {
    for (const EventEffect& effect : eventEffects) DoEffect(effect);
}

std::shared_ptr<StoryEventElement> EventResult::GetNextElementAndDoEffect() const {
    DoEventEffects();
    return GetNextElement();
}
