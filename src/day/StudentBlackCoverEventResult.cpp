#include "day/StudentBlackCoverEventResult.h"

#include "base/Expand.h"
#include "calendar/Today.h"
#include "engine/NumberText.h"
#include "engine/Random.h"
#include "pupils/events/Sayings.h"
#include "pupils/IllnessManager.h"
#include "pupils/MoodFace.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentNight.h"
#include "pupils/StudentPictures.h"
#include "ui/DisplayBar.h"
#include "ui/PellButton.h"
#include "ui/ScreenEffects.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(StudentBlackCoverEventResult)

using engine::FixedText;
using engine::GeneralText;

namespace {

constexpr float BelowWords = 10;
constexpr float GrowthStep = 5;

const std::vector<std::string> Pastimes{"去河边玩了。",       "自己在家休息。",  "早早睡了。",
                                        "在外面玩得很晚。",   "帮家里做农活。",  "去抓泥鳅了。",
                                        "去集市买零食吃了。", "不知道去哪玩了。"};

std::string Filled(const std::string& text, const std::string& name) {
    return Expand::Replace(Sayings::SayOneOf(text), "[同学]", name);
}

PupilFace FaceAfter(EventType event) {
    return event == EventType::好   ? PupilFace::Glad
           : event == EventType::坏 ? PupilFace::Sad
                                    : PupilFace::AsToday;
}

} // namespace

void StudentBlackCoverEventResult::EachStep() {
    const Vec2 now = ground->SizeDelta();
    const float words = ContentText->GetText().empty() ? 0 : ContentText->GetTextHeight() + BelowWords;
    const float goal = std::min(heightWithoutWords + words, Object().Size().y);
    if (now.y != goal)
        ground->SetSizeDelta({now.x, engine::MoveTowards({now.y, 0}, {goal, 0}, GrowthStep).x});
}

void StudentBlackCoverEventResult::InitThis(const StudentInfoNew& student, PupilFace face) {
    ContentText->ClearText();
    StudentName->SetText(student.StudentName);
    KnowlegeText->SetText(std::to_string(student.GetBulb()));
    diligent->SetText("勤奋：" + GeneralText(student.GetDiligent()));
    disiplince->SetText("纪律：" + GeneralText(student.GetDiscipline()));
    mood->SetText("心态：" + GeneralText(student.GetMoodEfficent()));
    StudentPortrait->sprite = StudentPictures::GetStudentPortrait(student, face);
    studentHeahthIcon->sprite = StudentPictures::GetHealthIcon(student.GetMedicalRecourd().healthStat);
    studentHeahthIcon->Object().SetActive(false);
    MoodFace::ShowMood(*HappinessBar, student);
}

Routine StudentBlackCoverEventResult::ShowOneDayEffectResult(std::shared_ptr<StudentInfoNew> student,
                                                             ToldTonight told) {
    toldTonight = std::move(told);
    InitThis(*student, PupilFace::AsToday);
    co_await uianimator->MoveInFixDistance(MoveInDerection::从下, 0.2f, 50);
    co_await ShortPause();
    ShowHomework(*student);
    co_await ShortPause();
    // Less than half a point is not worth a word, but it comes before the mood, which changes what it is
    // worth.
    if (student->todayEndDiligentBultChange >= 0.5) {
        ShowSelfStudy(*student);
        co_await ShortPause();
    } else {
        StudentNight::Apply(*student, &StudentInfoNew::todayEndDiligentBultChange);
    }
    if (student->todayEndHappinessChange != 0) {
        ShowMood(*student);
        co_await ShortPause();
    }
    ShowIllness(*student);
    Start(studentHeahthIcon->uiAnimator->FadeIn(0.3f));
    co_await Seconds(0.2f);
}

Routine StudentBlackCoverEventResult::DoShowOneSentence(OneSentenceEventStr line) {
    ContentText->ClearText();
    if (const auto student = StudentAndCourseManager::Instance()->GetStudentByName(line.studentName))
        InitThis(*student, FaceAfter(line.eventType));
    co_await uianimator->MoveInFixDistance(MoveInDerection::从下, 0.3f, 150);
    Tell(line.Str, line.eventType);
    SoundManager::Instance()->PlayTapSound();
}

// Each child does something else.
std::string StudentBlackCoverEventResult::SomePastime() {
    std::vector<std::string> left = Pastimes;
    std::erase_if(left, [this](const std::string& each) { return toldTonight->contains(each); });
    if (left.empty()) left = Pastimes;
    const int count = static_cast<int>(left.size());
    const std::string chosen = left[GetWorld().Get<engine::Decoration>().Range(0, count)];
    toldTonight->insert(chosen);
    return chosen;
}

void StudentBlackCoverEventResult::ShowHomework(StudentInfoNew& student) {
    const std::string& name = student.StudentName;
    if (Today::Instance()->Timer.CheckIsVacationDay())
        return Tell("现在是假期，" + name + "同学" + SomePastime(), EventType::一般);
    if (StudentAndCourseManager::Instance()->TodayHomeworkNum() == 0)
        return Tell(name + "今天没有任何作业，" + name + "同学" + SomePastime(), EventType::一般);

    const std::string gain = "知识+" + GainKnowledge(student, &StudentInfoNew::todayEndHomeworkBultChange);
    switch (student.TodayHomeworkEvent) {
    case StudentEventRank::veryGood:
        return Tell(name + "同学仔仔细细做完了今天的作业。" + gain, EventType::好);
    case StudentEventRank::Good:
        return Tell(name + "同学今天做作业很认真。" + gain, EventType::好);
    case StudentEventRank::Normal:
        return Tell(name + "同学今天顺利完成了作业。" + gain, EventType::一般);
    case StudentEventRank::Bad:
        return Tell(name + "同学今天做作业有一些偷懒。" + gain, EventType::坏);
    case StudentEventRank::VeryBad:
        return Tell(name + "同学今天做作业非常偷懒。" + student.Pronoun() + "没有收获任何知识。",
                    EventType::坏);
    }
}

void StudentBlackCoverEventResult::ShowSelfStudy(StudentInfoNew& student) {
    const std::string gain = GainKnowledge(student, &StudentInfoNew::todayEndDiligentBultChange);
    Tell(student.StudentName + "同学的勤奋自学使" + student.Pronoun() + "获得了" + gain + "点知识。",
         EventType::好);
}

std::string StudentBlackCoverEventResult::GainKnowledge(StudentInfoNew& student,
                                                        double StudentInfoNew::* change) {
    const std::string gain = FixedText(StudentNight::Apply(student, change), 0);
    KnowlegeText->SetText(std::to_string(student.GetBulb()));
    ScreenEffects::Instance()->ShowDamageNumber(gain, ScreenEffects::DamageNumberType::KnowlegeGain,
                                                KnowlegeText->Object());
    return gain;
}

void StudentBlackCoverEventResult::ShowMood(StudentInfoNew& student) {
    const double change = student.todayEndHappinessChange;
    const std::string written = Expand::valueToString(change);
    Tell(student.StudentName + "同学今天心情" + written + "。", change > 0 ? EventType::好 : EventType::坏);
    ScreenEffects::Instance()->ShowDamageNumber(written, ScreenEffects::DamageNumberType::HappinessChange,
                                                *happinessPos);
    StudentNight::Apply(student, &StudentInfoNew::todayEndHappinessChange);
    MoodFace::ShowMood(*HappinessBar, student);
    StudentPortrait->sprite = StudentPictures::GetStudentPortrait(student);
}

void StudentBlackCoverEventResult::ShowIllness(const StudentInfoNew& student) {
    const auto& illness = student.GetMedicalRecourd().CurrentIllness;
    const IllnessInfo* info =
        illness ? IllnessManager::Instance()->GetIllnessInfo(illness->illnessName) : nullptr;
    if (!info) return;
    const std::string& name = student.StudentName;
    const std::string herbs = illness->isGetMedical ? "喝了你给的草药。" : "";
    const std::string namedHerbs = illness->isGetMedical ? name + herbs : "";
    switch (illness->illnessChangeStat) {
    case IllnessChangeStat::刚得病:
        return Tell(Filled(info->EventHappenDiscript, name), EventType::坏);
    case IllnessChangeStat::加重:
        return Tell(Filled(info->EventWorseDiscript, name), EventType::坏);
    case IllnessChangeStat::减缓:
        return Tell(herbs + Filled(info->EventLighterDiscript, name), EventType::好);
    case IllnessChangeStat::痊愈:
        return Tell(namedHerbs + Filled(info->EventCureDiscript, name), EventType::好);
    case IllnessChangeStat::维持:
        if (illness->illnessLevel == IllnessLevel::治愈) return Tell("", EventType::一般);
        return Tell(namedHerbs + Filled(illness->HowItLasts(), name), EventType::一般);
    case IllnessChangeStat::已痊愈:
        return Tell("", EventType::一般);
    }
}

void StudentBlackCoverEventResult::getColorStr(std::string& text, bool isRed) const {
    text = isRed ? redLeft + text + redRight : greenLeft + text + greenRight;
}

void StudentBlackCoverEventResult::Tell(std::string line, EventType type) {
    if (type != EventType::一般) getColorStr(line, type == EventType::坏);
    const std::string before = ContentText->GetText();
    ContentText->SetText(before.empty() || line.empty() ? before + line : before + "\n" + line);
}

Routine StudentBlackCoverEventResult::ShortPause() {
    SoundManager::Instance()->PlayTapSound();
    co_await Seconds(0.1f);
}
