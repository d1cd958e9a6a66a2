/*
 * Does one effect of a morning story and returns the sentence that tells of it. DoMorningEffect
 * picks a helper by the type of the effect; the helper reads the parameter first and touches the
 * lesson or the child only when that worked. Otherwise WrongEffect logs the text and the player
 * reads nothing. Changes of a property are worded by ToldChange and WrittenChange, so that a
 * promise and its outcome look alike.
 */
#include "pupils/events/MorningEffect.h"

#include "base/Expand.h"
#include "engine/NumberText.h"
#include "pupils/events/EventLesson.h"
#include "pupils/events/EventParameter.h"
#include "pupils/StudentInfoNew.h"

namespace {

using enum StudentEventEffectType;
using Pupil = std::shared_ptr<StudentInfoNew>;

std::string ChangeProperty(EventLesson& lesson, const StudentEventEffect& effect, const Pupil& pupil) {
    const std::vector<std::string> fields = SplitParameter(effect.EventEffectStr);
    if (fields.size() < 2) return WrongEffect(effect.EventEffectStr);
    const auto property = engine::ValueOf<StudentProperty>(fields[0]);
    const auto value = engine::ReadReal(fields[1]);
    if (!property || !value) return WrongEffect(effect.EventEffectStr);
    // The promise goes through ToldChange as well, so a parameter of "3" is shown as "+3" and is
    // rounded in the same way as the outcome it is compared with.
    const auto tell = [&](const char* whose, std::vector<double> changes) {
        return whose + StudentInfoNew::ConvertStudentPropertyToStr(*property) +
               WrittenChange(ToldChange({*value}, *property), std::move(changes), *property);
    };
    if (effect.effectType == AllStudentPropertyChange)
        return tell("所有同学", lesson.AllStudentPropertyChangeButNoDisplay(*property, *value));
    // Only the change for the whole class can do without a child, which is why this is asked after
    // it.
    if (!pupil) return {};
    // Has to be read before the change, since the difference is taken from it afterwards. When
    // GetBulb goes from 12 to 15, the player reads of 3, whatever fraction the lesson returned.
    const int knowledge = pupil->GetBulb();
    double change = lesson.StudentPropertyChangeButNoDisplay(pupil->StudentName, *property, *value);
    // It has to fit the whole number beside the child's picture.
    if (*property == StudentProperty::Bulb) change = pupil->GetBulb() - knowledge;
    return tell("此同学", {change});
}

std::string GainBuff(EventLesson& lesson, const StudentEventEffect& effect, const Pupil& pupil) {
    const auto buff = EventBuff::Read(effect.EventEffectStr);
    if (!buff) return WrongEffect(effect.EventEffectStr);
    if (effect.effectType == AllStudentGainStudentBuff) {
        lesson.AllStudentGainBuff(*buff);
        return "所有同学：" + buff->text;
    }
    if (pupil) pupil->AddBuff(buff->MakeBuff());
    return "此同学：" + buff->text;
}

// All three kinds take a whole number and hand it to the lesson in a field of its own, so one
// effect moves only steps, plays or discards.
std::string AddToToday(EventLesson& lesson, const StudentEventEffect& effect) {
    const auto count = engine::ReadNumber<int>(effect.EventEffectStr);
    if (!count) return WrongEffect(effect.EventEffectStr);
    const std::string change = Expand::valueToString(*count);
    switch (effect.effectType) {
    case ClassStepChange:
        lesson.AddToToday({.steps = *count});
        return "本日课堂步数" + change;
    case AddPlayCardTimes:
        lesson.AddToToday({.plays = *count});
        return "你今天出牌次数" + change;
    // DoMorningEffect sends just three types here, so what is left is AddDropCardTimes. A new type
    // sent here without its own case would change the discards.
    default:
        lesson.AddToToday({.discards = *count});
        return "你今天弃牌次数" + change;
    }
}

} // namespace

std::string DoMorningEffect(const StudentEventEffect& effect, const Pupil& mainRole) {
    // This comes before the lesson is looked up, so an item can be gained when there is no lesson.
    if (effect.effectType == GainItem) return StudentEventResult::DoEffect(effect);
    EventLesson* lesson = EventLesson::Instance;
    if (!lesson) return {};
    switch (effect.effectType) {
    case MainRolePropertyChange:
    case AllStudentPropertyChange:
        return ChangeProperty(*lesson, effect, mainRole);
    case MainRoleGainStudentBuff:
    case AllStudentGainStudentBuff:
        return GainBuff(*lesson, effect, mainRole);
    case ClassStepChange:
    case AddPlayCardTimes:
    case AddDropCardTimes:
        return AddToToday(*lesson, effect);
    default:
        return {};
    }
}
