/*
 * Decides how a talk with the parents goes: which answers can be offered, whether a reply is
 * right, and what trust and mood come of it. Fill prepares a question for one child by looking its
 * replies up in the Answers table. During the talk NextQuestion moves CurrentVisitNo on, and
 * CheckResponse judges a reply against the question handed out last, so it has to follow
 * NextQuestion. Trust gathers in TrustValue, and ChooseVisitEndEvent turns the level reached into
 * a buff for the pupil.
 */
#include "visits/ParentsTalk.h"

#include "base/Expand.h"
#include "base/RandomTool.h"
#include "calendar/Today.h"
#include "exams/SchoolRecords.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "visits/Home.h"

#include <algorithm>
#include <functional>
#include <map>

namespace {

constexpr int TrustOfARightAnswer = 40;
const char* const NoFault = "没啥明显的缺点";

enum class Kind { WhatHappened, WhatWasDoneForIt, Knowledge };

// A type that isn't listed here counts as Knowledge, so a new yes-or-no question has to be added,
// or it would be judged without the pupil's notes.
Kind KindOf(const std::string& type) {
    if (type == "问作业偷懒情况" || type == "问是否迟到过") return Kind::WhatHappened;
    if (type == "问有没有补课过" || type == "问有没有交谈过") return Kind::WhatWasDoneForIt;
    return Kind::Knowledge;
}

// A Knowledge reply carries its own verdict. For the other kinds OptionEffect is the yes or no
// given, and it is right when it equals the note: if the note is false, the reply with false is
// right.
bool IsRight(const VisitEvent& question, const VisitEventResponse& reply, const StudentInfo& pupil) {
    if (KindOf(question.VisitEventType) == Kind::Knowledge) return reply.OptionEffect;
    return reply.OptionEffect == pupil.GetVisitSetting().GetHomeVisitBool(question.VisitEventType);
}

using Filled = std::optional<std::string>;

Filled OneOf(const std::vector<std::string>& names) {
    if (names.empty()) return std::nullopt;
    return RandomTool::RandomOneFromList(names);
}

// The sign picks the side: with -1 a level of -2 gives 2 and matches, while 3 gives -3 and
// doesn't. Level 0 matches neither sign.
Filled FirstQuality(const StudentInfoNew& pupil, int sign) {
    for (const StudentQualityNew& quality : pupil.studentQualitise) {
        if (quality.level * sign > 0) return quality.QualityName;
    }
    return std::nullopt;
}

Filled ForeignQuality(const StudentInfoNew& pupil, int sign) {
    std::vector<std::string> names;
    for (const auto& each : StudentAndCourseManager::Instance()->studentGenerator.studentQualities) {
        const bool isOwn = std::ranges::find(pupil.studentQualitise, each.QualityName,
                                             &StudentQualityNew::QualityName) != pupil.studentQualitise.end();
        if (each.level * sign > 0 && !isOwn) names.push_back(each.QualityName);
    }
    return OneOf(names);
}

// What the child has told in class.
Filled Story(const StudentInfoNew& pupil, bool isOwn) {
    std::string name = StudentAndCourseManager::Instance()->NameOfAStory(pupil, isOwn);
    if (name.empty()) return std::nullopt;
    return name;
}

// Takes the first entry with this pupil's ID, so the order of examResults decides which exam
// counts. The pointer leads into that list and is good only while the list stays unchanged.
const ExamResult* LastExam(const StudentInfoNew& pupil) {
    for (const ExamResult& result : SchoolRecords::Instance()->examResults) {
        if (result.student && result.student->StudentID == pupil.StudentID) return &result;
    }
    return nullptr;
}

Filled Grade(const StudentInfoNew& pupil) {
    const ExamResult* exam = LastExam(pupil);
    if (!exam) return std::nullopt;
    return std::string(engine::NameOf(exam->examRank));
}

Filled OtherGrade(const StudentInfoNew& pupil) {
    std::vector<std::string> grades;
    for (const ExamRank rank :
         {ExamRank::不及格, ExamRank::中等, ExamRank::优秀, ExamRank::及格, ExamRank::良好})
        grades.emplace_back(engine::NameOf(rank));
    if (const Filled own = Grade(pupil)) std::erase(grades, *own);
    return OneOf(grades);
}

const std::map<std::string, std::function<Filled(const StudentInfoNew&)>>& Answers() {
    using Pupil = const StudentInfoNew&;
    // Built once, on the first call. The two mood entries use the same threshold from opposite
    // sides: at 3 the right answer is "心态很好" and the wrong one "心态一般", and at 2 they change
    // places.
    static const std::map<std::string, std::function<Filled(Pupil)>> answers{
        {"[自学能力正确答案]", [](Pupil p) { return p.GetDiligent() > 5 ? "比较勤奋" : "不算勤奋"; }},
        {"[自学能力错误答案]",
         [](Pupil p) { return p.GetDiligent() <= 5 ? "自学能力很强" : "自学能力一般"; }},
        {"[学习能力正确答案]",
         [](Pupil p) { return p.GetPatiainEfficent() > 5 ? "上课比较专注" : "上课专注一般"; }},
        {"[学习能力错误答案]",
         [](Pupil p) { return p.GetPatiainEfficent() < 5 ? "学习能力很强" : "学习能力一般"; }},
        {"[心态正确答案]", [](Pupil p) { return p.GetMoodEfficent() >= 3 ? "心态很好" : "心态一般"; }},
        {"[心态错误答案]", [](Pupil p) { return p.GetMoodEfficent() < 3 ? "心态很好" : "心态一般"; }},
        {"[考试成绩]", Grade},
        {"[随机其它成绩]", OtherGrade},
        {"[好品质]", [](Pupil p) { return FirstQuality(p, 1); }},
        {"[随机其它好品质]", [](Pupil p) { return ForeignQuality(p, 1); }},
        {"[讲过的事]", [](Pupil p) { return Story(p, true); }},
        {"[没讲过的事]", [](Pupil p) { return Story(p, false); }},
        {"[错误缺点]", [](Pupil p) { return ForeignQuality(p, -1); }},
        {"[正确缺点]", [](Pupil p) { return FirstQuality(p, -1).value_or(NoFault); }},
    };
    return answers;
}

// trust is the value at which the next level begins. The 0 of the last entry is not a threshold,
// because TrustLevel stops at 4 before reading it.
struct Level {
    int trust;
    const char* stat;
    const char* before;
    const char* after;
};

// What they make of the teacher's advice, from the pupil's name on
constexpr Level Levels[] = {
    {30, "家长目前对你将信将疑。", "因为",
     "家长目前对你将信将疑，所以你说的这些建议家长虽然嘴上答应，但是心里好像没有太当回事。这次家访看来是成果"
     "一般。"},
    {70, "家长目前还是比较信任你。", "",
     "家长目前还是比较信任你，所以你提到的建议家长也比较重视，并且打算在家庭教育上下点功夫。这次家访看来成果"
     "还行。"},
    {100, "家长目前对你非常信任。", "",
     "家长目前对你非常信任，你说的建议他们非常重视，他们打算未来下大功夫去教育自己的孩子。这次家访的成果很好"
     "啊。"},
    {0, "家长目前觉得你说的就是真理。", "",
     "家长目前觉得你说的就是真理，他们把你的建议铭记于心，并且尽自己的全部努力去执行。这次家访成果实在是丰厚"
     "。"},
};

struct Effort {
    StudentProperty property;
    const char* result;
};

Effort EffortFor(ParentsAdvice advice) {
    switch (advice) {
    case ParentsAdvice::提高专注:
        return {StudentProperty::PatiainEfficent, "同学的专注在下一学期提高"};
    case ParentsAdvice::提高勤奋:
        return {StudentProperty::Diligent, "同学的勤奋在下一学期提高"};
    case ParentsAdvice::提高心态:
        break;
    }
    return {StudentProperty::MoodEfficent, "同学的心态在下一学期提高"};
}

} // namespace

// The questions are fetched through visited before it is moved into pupil. This rests on pupil
// being declared after CurrentVisitEventList, since members are initialised in the order of
// declaration.
ParentsTalk::ParentsTalk(std::shared_ptr<StudentInfoNew> visited, int trust)
    : TrustValue(trust), CurrentVisitEventList(HomeVisits::Instance()->GetVisitEvent(*visited)),
      pupil(std::move(visited)) {}

const VisitEvent* ParentsTalk::NextQuestion() {
    if (CurrentVisitNo >= static_cast<int>(CurrentVisitEventList.size())) return nullptr;
    return &CurrentVisitEventList[static_cast<std::size_t>(CurrentVisitNo++)];
}

ParentsTalk::Answer ParentsTalk::CheckResponse(const VisitEventResponse& reply) {
    // Before the first NextQuestion CurrentVisitNo is 0, the index wraps round to a huge number,
    // and at() throws.
    const VisitEvent& question = CurrentVisitEventList.at(static_cast<std::size_t>(CurrentVisitNo - 1));
    const bool isRight = IsRight(question, reply, *pupil);
    std::string effect = DoEffect(reply.Effect);
    // An honest no is right, but nothing to be proud of.
    if (isRight && (KindOf(question.VisitEventType) != Kind::WhatWasDoneForIt || reply.OptionEffect)) {
        TrustValue += TrustOfARightAnswer;
        effect += "，家长信任值+" + std::to_string(TrustOfARightAnswer);
    }
    return {ConvertStr(isRight ? reply.ResponseRight : reply.ResponseFalse), ConvertStr(effect)};
}

std::string ParentsTalk::DoEffect(const std::string& effect) {
    // Text that MoodChange can't read counts as no change. Any other number proves that the text
    // split into two parts, so taking [1] below stays in range.
    const int change = MoodChange(effect).value_or(0);
    if (change == 0) return "";
    pupil->ChangeProperty(StudentProperty::Happiness, change);
    return pupil->StudentName + "心情" + Expand::SplitStrInfo(effect)[1];
}

// One level serves buff and texts alike: with a TrustValue of 80 it is 3, which goes into the
// buff, picks Levels[2] and ends the result text.
ParentsTalk::Answer ParentsTalk::ChooseVisitEndEvent(ParentsAdvice advice) {
    const Effort effort = EffortFor(advice);
    pupil->AddBuff(NV_StudentBuff::Builder().QuickBuild(effort.property, StudentBuffValueType::Add,
                                                        TrustLevel(),
                                                        Today::Instance()->Timer.GetASemesterDay()));
    const Level& level = Levels[TrustLevel() - 1];
    return {level.before + pupil->StudentName + level.after,
            pupil->StudentName + effort.result + std::to_string(TrustLevel())};
}

// Reaching a threshold is enough to climb: 29 is level 1, 30 is level 2, 70 is level 3, and 100 or
// more is level 4.
int ParentsTalk::TrustLevel() const {
    int level = 1;
    while (level < 4 && TrustValue >= Levels[level - 1].trust) ++level;
    return level;
}

std::string ParentsTalk::TrustStat() const {
    return pupil->StudentName + Levels[TrustLevel() - 1].stat;
}

std::string ParentsTalk::EndQuestion() const {
    return ConvertStr(
        "你和[同学]家长的谈话快要进入尾声了，你最后指出家长在家对孩子的教育同样重要，你觉得[同学]的哪些"
        "方面更加需要得到提升？");
}

std::string ParentsTalk::ConvertStr(const std::string& text) const {
    return Home::About(*pupil, text);
}

std::optional<VisitEvent> ParentsTalk::Fill(VisitEvent question, const StudentInfoNew& pupil) {
    std::vector<VisitEventResponse> replies;
    bool hasRight = false;
    for (VisitEventResponse& reply : question.ResponseList) {
        const auto words = OptionContentConvert(reply.OptionContent, pupil);
        if (!words) continue;
        reply.OptionContent = *words;
        if (*words == NoFault && !reply.ResponseNothing.empty()) reply.ResponseRight = reply.ResponseNothing;
        hasRight = hasRight || IsRight(question, reply, pupil);
        replies.push_back(std::move(reply));
    }
    // Replies with nothing to name were dropped above. If no right one is left, the teacher could
    // only answer wrongly, so the whole question is given up.
    if (!hasRight) return std::nullopt;
    question.ResponseList = std::move(replies);
    return question;
}

bool ParentsTalk::AsksWhatHappened(const std::string& questionType) {
    return KindOf(questionType) != Kind::Knowledge;
}

bool ParentsTalk::IsPlaceholder(const std::string& text) {
    return Answers().contains(text);
}

std::optional<int> ParentsTalk::MoodChange(const std::string& effect) {
    if (effect == "无") return 0;
    const std::vector<std::string> parts = Expand::SplitStrInfo(effect);
    if (parts.size() != 2 || parts[0] != "心情") return std::nullopt;
    return engine::ReadNumber<int>(parts[1]);
}

// The whole text has to equal a key; a placeholder inside a longer sentence is left as it stands.
std::optional<std::string> ParentsTalk::OptionContentConvert(const std::string& text,
                                                             const StudentInfoNew& pupil) {
    const auto answer = Answers().find(text);
    return answer == Answers().end() ? text : answer->second(pupil);
}
