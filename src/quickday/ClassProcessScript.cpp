/*
 * Plays a quick lesson as a counter of ticks, and words its questions and answers.
 * ClassEventRate::Of turns the chosen strategy into rates, ClassProcessStart takes them over, and
 * Tick then brings small events and stops the lesson for questions until SpecialEventEnd is
 * called. Small events are only drawn, logged and returned here, so the caller of Tick has to act
 * on their amounts.
 */
#include "quickday/ClassProcessScript.h"

#include "base/Expand.h"
#include "base/RandomTool.h"

namespace {

// What a small event gives, and how it is told: as a rule, and when it gives twice as much
struct Telling {
    int amount;
    const char* line;
    const char* doubled;
};

// The rows must stand in the order of ClassSimpleEventType, because ClassSimpleEventOccur uses the
// kind as the index.
const Telling Tellings[]{
    {ClassProcessScript::classInfo.知识获取量, "你讲清楚了一个知识点，同学们知识+",
     "你非常详细地讲完了一个知识点，同学们知识+"},
    {ClassProcessScript::classInfo.教学进度获取量, "你把本小节的内容讲完了，教学进度+",
     "你快速地把本小节的内容过了一遍，教学进度+"},
    {ClassProcessScript::classInfo.心情获取量, "你讲了几个有趣的故事，课堂上充满了欢声笑语，同学们心情+",
     "你和大家分享了好多趣事，同学们笑得合不拢嘴，同学们心情+"},
    {ClassProcessScript::classInfo.好感度获取量, "你拉近了和同学们的距离，和同学们的好感度+",
     "你极大地拉近了和同学们的距离，和同学们的好感度+"},
};

} // namespace

std::string ShortGameClassEvent::Question() const {
    return Expand::Replace(Tiltle, "[Content]", CurrentContentElement.Content);
}

// Two option names are placeholders that take their text from the content element; other names are
// shown as written.
std::string ContentElement::NameOf(const Options& option) const {
    if (option.OptionName == "[正确答案]") return TrueAnwser;
    if (option.OptionName == "[错误答案]") return WrongAnwser;
    return option.OptionName;
}

std::string ShortGameClassEvent::ResponseTo(const Options& option) const {
    // The comparison is with the placeholder and not with the text the player saw, so options must
    // be passed on as they were read.
    if (option.OptionName != "[错误答案]") return option.OptionDescript;
    return option.OptionDescript + "（应该是“" + CurrentContentElement.TrueAnwser + "”。）";
}

ClassEventRate ClassEventRate::Of(ClassSelectionType strategy) {
    // The cast keeps the fraction: 5 / 100 in whole numbers would be 0 instead of 0.05.
    constexpr float Luck = static_cast<float>(ClassProcessScript::classInfo.教学爆击率) / 100;
    switch (strategy) {
    case ClassSelectionType::赶进度:
        // The numbers are the rates for knowledge, progress, mood and favour, then the questions
        // and the chance of a double. The four rates add up to 10 in each strategy, so a 5 here
        // means half of the small events.
        return {3, 5, 1, 1, 3, Luck};
    case ClassSelectionType::讲重点:
        return {5, 3, 1, 1, 3, Luck};
    case ClassSelectionType::找平衡:
        return {4, 4, 1, 1, 4, Luck};
    case ClassSelectionType::活跃气氛:
        return {4, 3, 2, 1, 3, Luck};
    case ClassSelectionType::增进感情:
        return {4, 3, 1, 2, 3, Luck};
    case ClassSelectionType::攻克难点:
        break;
    }
    return {4, 4, 1, 1, 2, 2 * Luck};
}

ClassSimpleEventType ClassEventRate::GetRandomClassSimpleEvent(bool& IsDouble) const {
    // Each kind lies in the bag as often as its rate says, so one even draw is weighted: rates 3,
    // 5, 1, 1 make ten entries.
    std::vector<ClassSimpleEventType> bag;
    const auto add = [&](int rate, ClassSimpleEventType kind) {
        for (int i = 0; i < rate; ++i) bag.push_back(kind);
    };
    add(KnowlegeRate, ClassSimpleEventType::获得知识);
    add(ProcessRate, ClassSimpleEventType::获得进度);
    add(HappinessRate, ClassSimpleEventType::获得心情);
    add(FavoriteRate, ClassSimpleEventType::获得好感度);
    // With the usual 0.05 the check is made with 0.1, and with the doubled luck of 攻克难点 with 0.2.
    IsDouble = RandomTool::CheckRandom(2 * doubleRate);
    return RandomTool::RandomOneFromList(bag);
}

void ClassProcessScript::ClassProcessStart(const ClassEventRate& classEventRate, int MaxProcess) {
    ClearThis();
    maxProcess = MaxProcess;
    processStat = ClassProcessStat::Running;
    currentEventRate = classEventRate;
    // The questions split the lesson into equal parts: 60 ticks and 3 questions give 60 / 4 = 15,
    // so it pauses at 15, 30 and 45.
    specailEventMark = MaxProcess / (classEventRate.ClassSpecailEventNum + 1);
}

void ClassProcessScript::ClearThis() {
    currentProcess = 0;
    simpleClassStr.clear();
}

void ClassProcessScript::ClassProcessEnd() {
    processStat = ClassProcessStat::Stop;
}

std::vector<ClassProcessScript::SmallEvent> ClassProcessScript::Tick() {
    if (processStat != ClassProcessStat::Running) return {};
    ++currentProcess;
    // The end is checked first, so the last tick brings neither a small event nor a question.
    if (currentProcess >= maxProcess) {
        ClassProcessEnd();
        return {};
    }
    std::vector<SmallEvent> happened;
    if (currentProcess % classSimpleEventIntervel == 0) happened.push_back(ClassSimpleEventOccur());
    // The mark is 0 when there are fewer ticks than parts, and the remainder must not be taken
    // then. A small event of the same tick is still returned, as at tick 15.
    if (specailEventMark != 0 && currentProcess % specailEventMark == 0)
        processStat = ClassProcessStat::Pause;
    return happened;
}

void ClassProcessScript::SpecialEventEnd() {
    // Only a paused lesson goes on; a call after the end does not start it again.
    if (processStat == ClassProcessStat::Pause) processStat = ClassProcessStat::Running;
}

ClassProcessScript::SmallEvent ClassProcessScript::ClassSimpleEventOccur() {
    bool isDouble = false;
    SmallEvent event{.kind = currentEventRate.GetRandomClassSimpleEvent(isDouble)};
    const Telling& telling = Tellings[static_cast<std::size_t>(event.kind)];
    event.amount = isDouble ? 2 * telling.amount : telling.amount;
    event.line = (isDouble ? telling.doubled : telling.line) + std::to_string(event.amount);
    if (isDouble) event.line = "<color=redChalk>" + event.line + "</color>";
    simpleClassStr.push_front(event.line);
    return event;
}
