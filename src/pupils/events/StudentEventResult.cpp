/*
 * Turns the effects written in story data into changes of the running game and into the sentence
 * the player reads about them. DoEffect chooses by effectType; ChangePupils, GainItem and
 * ChangeCount then parse EventEffectStr first and leave through WrongEffect before anything is
 * changed if it cannot be read. Except for goods, an effect needs the lesson in
 * EventLesson::Instance and comes to nothing without one.
 */
#include "pupils/events/StudentEventResult.h"

#include "base/Expand.h"
#include "goods/InventoryManager.h"
#include "pupils/events/EventLesson.h"
#include "pupils/events/EventParameter.h"

namespace {

std::string ChangePupils(EventLesson& lesson, const std::string& parameter) {
    const std::vector<std::string> fields = SplitParameter(parameter);
    if (fields.size() < 2) return WrongEffect(parameter);
    const auto property = engine::ValueOf<StudentProperty>(fields[0]);
    auto value = engine::ReadReal(fields[1]);
    // For Bulb the written value is a number of quarters of the course's reward: 2 with a reward
    // of 8 becomes 2 * 8 * 0.25 = 4. The sentence and the change below both take this scaled
    // value.
    if (!property || !value) return WrongEffect(parameter);
    // Knowledge is told as a share of what the course gives.
    if (property == StudentProperty::Bulb) *value *= lesson.GetCurrentCourseKnowlegeReward() * 0.25;
    return "所有同学" + StudentEventResult::GetChinese(*property) +
           WrittenChange(ToldChange({*value}, *property), lesson.AllStudentPropertyChange(*property, *value),
                         *property);
}

std::string GainItem(const std::string& parameter) {
    const std::vector<std::string> fields = SplitParameter(parameter);
    // The size is checked before the second field is read, so a parameter without a count ends at
    // WrongEffect and no good is given.
    const auto count = fields.size() < 2 ? std::nullopt : engine::ReadNumber<int>(fields[1]);
    if (!count) return WrongEffect(parameter);
    InventoryManager::Instance()->GainGood(fields[0], *count);
    return "你获得" + fields[0] + "X" + fields[1];
}

std::string ChangeCount(EventLesson& lesson, const StudentEventEffect& effect) {
    using enum StudentEventEffectType;
    const auto count = engine::ReadNumber<int>(effect.EventEffectStr);
    if (!count) return WrongEffect(effect.EventEffectStr);
    switch (effect.effectType) {
    case SetPlayCardTimes:
    case AddPlayCardTimes:
        lesson.AddAttackTimeRest(*count);
        return "今天你将有" + std::to_string(lesson.PlaysToday(*count)) + "次出牌机会。";
    case SetDropCardTimes:
        lesson.AddDropCardTimeRest(*count);
        return {};
    case AddDropCardTimes:
        lesson.AddDropCardTimeRest(*count);
        return "你今天弃牌次数" + Expand::valueToString(*count);
    // DoEffect sends only five kinds here, so what is left for this branch is SetHomeworkNum. A
    // new kind added to that list needs its own case, or it would set the homework.
    default:
        lesson.SetTodayHomeWorkNum(*count);
        return {};
    }
}

} // namespace

std::string StudentEventResult::DoEffect(const StudentEventEffect& effect) {
    using enum StudentEventEffectType;
    // Goods do not need a lesson, so they are dealt with before the check for one. The leading
    // colons are needed because the enumerator GainItem hides the function of the same name here.
    if (effect.effectType == GainItem) return ::GainItem(effect.EventEffectStr);
    EventLesson* lesson = EventLesson::Instance;
    if (!lesson) return {};
    switch (effect.effectType) {
    case AllStudentPropertyChange:
        return ChangePupils(*lesson, effect.EventEffectStr);
    case AllStudentGainStudentBuff:
        if (const auto buff = EventBuff::Read(effect.EventEffectStr)) {
            lesson->AllStudentGainBuff(*buff);
            return buff->text;
        }
        return {};
    case SetPlayCardTimes:
    case SetDropCardTimes:
    case AddPlayCardTimes:
    case AddDropCardTimes:
    case SetHomeworkNum:
        return ChangeCount(*lesson, effect);
    // The kinds for the main role, the sub role and the class step end here: they change nothing
    // and tell nothing.
    default:
        return {};
    }
}

std::string StudentEventResult::GetChinese(StudentProperty property) {
    using enum StudentProperty;
    switch (property) {
    case Diligent:
        return "勤奋";
    case BultEfficent:
        return "学习效率";
    case Distance:
        return "距离感";
    case Sensitive:
        return "敏感";
    case PatiainEfficent:
        return "专注力";
    case MoodEfficent:
        return "心态";
    case Bulb:
        return "知识";
    case Happiness:
        return "心情";
    case Favorite:
        return "好感度";
    case Discipline:
        return "纪律";
    default:
        return {};
    }
}
