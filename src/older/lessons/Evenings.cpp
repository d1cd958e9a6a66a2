// What the children of the older school do between the lesson and the next morning.

#include "base/Expand.h"
#include "base/RandomTool.h"
#include "calendar/Today.h"
#include "engine/Random.h"
#include "older/lessons/StudentMorningEvent.h"
#include "older/pupils/OlderPupil.h"
#include "pupils/events/Sayings.h"
#include "pupils/IllnessManager.h"
#include "pupils/StudentAndCourseManager.h"

namespace {

using Words = std::vector<std::string>;

std::string OneOf(const Words& words) {
    return RandomTool::RandomOneFromList(words);
}

// The upper bound handed to Range is one above most, so Between(3, 4) asks for Range(3, 5).
int Between(int least, int most) {
    return engine::World::Current().Get<engine::Random>().Range(least, most + 1);
}

// Only the text is rounded, not what the pupil has gained: 24.4 reads as 24 and 24.5 as 25.
std::string Knowledge(float gain) {
    return engine::GeneralText(std::round(gain));
}

// The cast gives null for a pupil who isn't an OlderPupil. An OlderPupil carries tonight's number
// as a float in a field, while others answer through a getter; both end up rounded by Knowledge.
std::string SelfStudyOf(const StudentInfoNew& pupil) {
    const auto* older = dynamic_cast<const OlderPupil*>(&pupil);
    return Knowledge(older ? older->SelfStudyTonight : static_cast<float>(pupil.GetSelfStudy()));
}

int MoodOf(const StudentInfoNew& pupil) {
    const auto* older = dynamic_cast<const OlderPupil*>(&pupil);
    return older ? older->MoodTonight : pupil.Get每日心情提高();
}

OneSentenceEventStr Holiday(StudentInfoNew& pupil) {
    // The line quotes what the call returns, not the number drawn, so text and pupil agree even if
    // the two differ.
    const int mood = pupil.GainHappinessAndNoDisplay(Between(3, 4));
    return {pupil.StudentName,
            OneOf({"今天是假期，", "今天放假，"}) + pupil.StudentName + "同学" +
                OneOf({"去湖边玩得很开心。", "帮家里人干了好多农活，被大家表扬了。", "去山上挖到了好多竹笋。",
                       "在水渠里发现了好多只泥鳅。", "在田野里捉了几只美丽的蝴蝶。",
                       "饱饱地在家里睡了一大觉。"}) +
                "心情+" + std::to_string(mood) + "。自学知识+" + SelfStudyOf(pupil),
            EventType::好};
}

OneSentenceEventStr EveOfSchool(StudentInfoNew& pupil) {
    // As with the holiday mood, the sentence shows the returned gain. The draw lies between 20 and
    // 29.
    const float gain = pupil.GainKownlege(static_cast<float>(Between(20, 29)));
    return {pupil.StudentName,
            OneOf({"开学了，", "假期的最后一天，"}) + pupil.StudentName + "同学" +
                OneOf({"赶紧把剩下的假期作业做完。", "磨磨蹭蹭终于写完了假期作业。",
                       "早早地把暑假作业写完了。"}) +
                "知识+" + Knowledge(gain),
            EventType::好};
}

// The three endings are written with 他, which is swapped for the pupil's own pronoun. Replace
// wraps the ending alone, so a name that contains this character stays whole.
OneSentenceEventStr EveOfExam(StudentInfoNew& pupil) {
    const float gain = pupil.GainKownlege(static_cast<float>(Between(40, 49)));
    return {pupil.StudentName,
            "中考前一晚，" + pupil.StudentName + "同学" +
                Expand::Replace(OneOf({"复习到好晚，他对明天开始的考试感到紧张。",
                                       "拼命看书，他似乎对平时的懒惰感到后悔。",
                                       "强迫自己刷了好多题，不知道这会不会对他的中考有帮助。"}),
                                "他", pupil.Pronoun()) +
                "知识+" + Knowledge(gain),
            EventType::好};
}

// Needs the whole pairing and not just the pupil, since the homework's text, effect and good or
// bad type come from it. DoHomwWorkEffect is called once, and its result is the number shown.
OneSentenceEventStr Homework(const StudentMorningEventAndStudent& morning) {
    const StudentInfoNew& pupil = *morning.Student;
    std::string line = OneOf({"今晚，", "一天过去，", "今天，"});
    line += morning.GetHomwWorkStr() + "知识+" + Knowledge(morning.DoHomwWorkEffect());
    // A mood of 0 leaves no trace in the sentence.
    if (const int mood = MoodOf(pupil); mood != 0) line += "，心情" + Expand::valueToString(mood);
    return {pupil.StudentName, line + "，自学获得知识+" + SelfStudyOf(pupil),
            morning.HomeWorkEvent.GoodTypeOrBadType};
}

// What one turn of an illness means tonight. The words may still hold the placeholder [同学], which
// Illnesses fills in.
struct Sickbed {
    int mood;
    std::string words;
    EventType type;
};

// An empty result means there is nothing to tell and no mood to change. Getting worse costs 2,
// falling ill or lingering costs 1, easing gives 1 and recovery gives 2.
std::optional<Sickbed> HowIllnessGoes(const Illness& illness, const IllnessInfo& info) {
    switch (illness.illnessChangeStat) {
    case IllnessChangeStat::刚得病:
        return Sickbed{-1, Sayings::SayOneOf(info.EventHappenDiscript), EventType::坏};
    case IllnessChangeStat::加重:
        return Sickbed{-2, Sayings::SayOneOf(info.EventWorseDiscript), EventType::坏};
    case IllnessChangeStat::减缓:
        return Sickbed{1, Sayings::SayOneOf(info.EventLighterDiscript), EventType::好};
    case IllnessChangeStat::痊愈:
        return Sickbed{2, Sayings::SayOneOf(info.EventCureDiscript), EventType::好};
    case IllnessChangeStat::维持:
        // An illness that merely lasts, but at the level 治愈, is over already and must not cost
        // mood.
        if (illness.illnessLevel == IllnessLevel::治愈) return {};
        return Sickbed{-1, illness.HowItLasts(), EventType::坏};
    case IllnessChangeStat::已痊愈:
        break;
    }
    return {};
}

// Nothing about the pupil changes until there is news: no illness, no entry for its name, or a
// silent state all leave before the mood is touched.
std::optional<OneSentenceEventStr> Illnesses(StudentInfoNew& pupil) {
    const auto& illness = pupil.GetMedicalRecourd().CurrentIllness;
    // The illness is tested before its name is read, because a healthy pupil has none.
    const IllnessInfo* info =
        illness ? IllnessManager::Instance()->GetIllnessInfo(illness->illnessName) : nullptr;
    const auto news = info ? HowIllnessGoes(*illness, *info) : std::nullopt;
    if (!news) return {};
    pupil.GainHappinessAndNoDisplay(news->mood);
    return OneSentenceEventStr{pupil.StudentName,
                               (illness->isGetMedical ? pupil.StudentName + "喝了你给的草药。" : "") +
                                   Expand::Replace(news->words, "[同学]", pupil.StudentName) + "心情" +
                                   Expand::valueToString(news->mood),
                               news->type};
}

} // namespace

const std::vector<OneSentenceEventStr>& StudentMorningEvents::GetStudentMorningOneSentenceEventStr() {
    // An evening belongs to its day, and to those whom it was arranged for.
    if (arrangedOn != ::Today::Instance()->Timer.AbsoluteDay) ArrangeTodayStudentMorningEvent();
    // The evening is kept because spending it changes the pupils: asking again for the same lines
    // must not hand out the gains again. An empty list counts as not yet spent.
    if (evening.empty()) evening = SpendTheEvening();
    return evening;
}

// Const for this object, yet not without effect: the pupils behind the pointers gain knowledge and
// mood while their lines are written. Call it through the getter above, which keeps the result.
std::vector<OneSentenceEventStr> StudentMorningEvents::SpendTheEvening() const {
    std::vector<OneSentenceEventStr> lines;
    const TimeSystem& calendar = ::Today::Instance()->Timer;
    // The calendar's current day is the one this evening leads up to, hence the name.
    const TimeProcess tomorrow = calendar.GetCurrentDayTimeProcess();
    for (const StudentMorningEventAndStudent& morning : StudentEventAndStudentList) {
        StudentInfoNew& pupil = *morning.Student;
        // The order decides: a vacation day wins over the two special days. Just one branch is
        // evaluated for a pupil, so just one kind of gain is given.
        lines.push_back(calendar.CheckIsVacationDay()           ? Holiday(pupil)
                        : tomorrow == TimeProcess::新学年第一天 ? EveOfSchool(pupil)
                        : tomorrow == TimeProcess::中考日       ? EveOfExam(pupil)
                                                                : Homework(morning));
    }
    // Illness goes through the whole current generation, not the arranged list, so a pupil can
    // have a second line. These lines follow the others.
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
        if (auto line = Illnesses(*pupil)) lines.push_back(std::move(*line));
    }
    return lines;
}
