/*
 * Runs a seat of the older lessons: it takes a child, passes gains on to it, and shows and counts
 * what came of them. Most gains go through Tell, which queues a text and redraws the plate, while
 * EachStep lets the queued texts rise one at a time. How the child behaves comes from
 * statCommander, which SitStudent empties. A lesson that uses the turns or states must therefore
 * set it after seating the child.
 */
#include "older/StudentSit.h"

#include "base/Expand.h"
#include "base/expand/Numbers.h"
#include "engine/Image.h"
#include "engine/Template.h"
#include "older/pupils/OlderPupil.h"
#include "pupils/MoodFace.h"
#include "ui/DisplayBar.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"

#include <algorithm>

COMPONENT(StudentWord)
COMPONENT(StudentSit)

namespace {

// Without a decimal when there is none
std::string Plain(float value) {
    // 2.0 is written as "2", and 1.5 stays "1.5".
    const std::string text = engine::FixedText(value, 1);
    return text.ends_with(".0") ? text.substr(0, text.size() - 2) : text;
}

// The stage that the mood has come to, and what it does to learning. In today's lessons another scale holds,
// on which a step is worth the same.
std::pair<心情阶段, std::string> FeelingOf(const StudentInfo& student) {
    // The cast gives null for a child that is no StudentInfoNew. An OlderPupil is one, so it has
    // to be sorted out by a second cast to keep the older scale.
    const auto* pupil = dynamic_cast<const StudentInfoNew*>(&student);
    if (!pupil || dynamic_cast<const OlderPupil*>(pupil))
        return {student.GetCurrentHappinessStat(), student.GetStudentHappinessStatEffectStr()};
    const int steps = pupil->GetHappinessInfulence();
    // Counted from 平静 and held between the two ends, since a number outside them would be no
    // stage. The effect below takes the steps as they are: 2 steps give 20 percent.
    const int stage = std::clamp(static_cast<int>(心情阶段::平静) + steps, static_cast<int>(心情阶段::痛苦),
                                 static_cast<int>(心情阶段::快乐));
    return {static_cast<心情阶段>(stage),
            steps == 0 ? "无影响" : "学习能力" + Expand::valueToString(10 * steps) + "%"};
}

} // namespace

void StudentWord::SayStudentWord(const std::string& words) {
    Object().GetBelow<PellText>(true)->SetText(words);
    UIAnimation& bubble = *Object().Get<UIAnimation>();
    bubble.Start(bubble.HeightUpAndDestroy(0.3f, 2, 0.5f));
}

void StudentSit::SitStudent(std::shared_ptr<StudentInfo> student) {
    // The state belonged to the child before, and must not pass to the new one.
    statCommander = nullptr;
    child->SetActive(true);
    // CheckSitStudent reads this plate to tell whether the seat is taken.
    StudentInfoDisplay->SetActive(true);
    SetStudentDisplay(std::move(student));
}

// SitStudent alone keeps the counted gains and the waiting texts; here both begin anew.
void StudentSit::SitStudentImmidiatly(std::shared_ptr<StudentInfo> student) {
    SitStudent(std::move(student));
    InitStudentValue();
}

// The child sits and is counted from zero at once. Only the circle takes the half second.
Routine StudentSit::DoSitStudent(std::shared_ptr<StudentInfo> student) {
    GreenCircle->SetActive(true);
    SitStudentImmidiatly(std::move(student));
    co_await Seconds(0.5f);
    GreenCircle->SetActive(false);
}

void StudentSit::InitStudentValue() {
    studentSitValue = {};
    ShowTextAnimationStack.clear();
}

// studentInfo still points to the child that left, so ask CheckSitStudent whether somebody sits
// here.
void StudentSit::ClearStudent() {
    child->SetActive(false);
    StudentInfoDisplay->SetActive(false);
    GreenCircle->SetActive(false);
}

// The child must not be null, for its name is read at once.
void StudentSit::SetStudentDisplay(std::shared_ptr<StudentInfo> student) {
    studentInfo = std::move(student);
    StudentName->SetText(studentInfo->StudentName);
    if (studentInfo->sex != Sex::通用)
        StudentSexIcon->sprite = studentInfo->sex == Sex::男 ? BoyIcon : GirlIcon;
    healthIcon->SetSimpleStudentHealthIcon(*studentInfo);
    UpdateStudentDisplay();
}

// Draws anew whatever a gain can change. The face goes back to that of the day, so one set by
// ShowFace lasts only until the next redraw.
void StudentSit::UpdateStudentDisplay() {
    ShowFace(PupilFace::AsToday);
    FavoriteDisplay->SetText(std::to_string(studentInfo->GetStudentFavoriteValue()));
    StudentKnowlege->SetText("知识" + engine::GeneralText(studentInfo->GetCurrentKnowlege()));
    MoodFace::ShowMood(*HappinessBar, *studentInfo);
    const auto [stage, effect] = FeelingOf(*studentInfo);
    HappinessStatName->SetText(engine::NameOf(stage));
    HappinessDescript->SetText(effect);
}

void StudentSit::ShowFace(PupilFace face) {
    StudentPortrait->sprite = StudentPictures::GetStudentFigure(*studentInfo, face);
}

// The child decides what it makes of the value, and that result, rounded to one decimal, is
// counted and returned. The day's sum takes only the whole part of each gain: 1.5 adds 1 there,
// but 1.5 to the seat's own count.
float StudentSit::GainKownlege(float value) {
    const float gain = Expand::WithOneDecimal(studentInfo->GainKownlege(value));
    studentSitValue.StudentKnowlegeGain += gain;
    // The homework of the night is about it.
    if (auto* pupil = dynamic_cast<StudentInfoNew*>(studentInfo.get()))
        pupil->todayGainClassKnowlege += static_cast<int>(gain);
    // A negative number brings its own sign.
    Tell(gain < 0 ? "知识" : "知识+", gain);
    return gain;
}

std::optional<KnowlegeType> StudentSit::KindOf(CourseType course) {
    // The order is that of the first three values of CourseType, which serve as the index. Any
    // other value falls outside and gives nothing.
    constexpr KnowlegeType kinds[]{KnowlegeType::理解力, KnowlegeType::运算力, KnowlegeType::记忆力};
    const auto subject = static_cast<std::size_t>(course);
    return subject < std::size(kinds) ? std::optional(kinds[subject]) : std::nullopt;
}

float StudentSit::GainKownlege(float value, CourseType course) {
    const std::optional<KnowlegeType> kind = KindOf(course);
    // A subject without a kind leaves the child and the count as they are.
    if (!kind) return 0;
    const float gain = Expand::WithOneDecimal(studentInfo->GainKownlege(value, *kind));
    studentSitValue.StudentKnowlegeGain += gain;
    // Nothing rises here, so Tell is not there to redraw the plate.
    UpdateStudentDisplay();
    return gain;
}

float StudentSit::GainRelationship(float value) {
    const float gain = Expand::WithOneDecimal(studentInfo->GainRelationship(value));
    studentSitValue.StudentEuphoriaGain += gain;
    Tell(gain < 0 ? "好感度" : "好感度+", gain);
    return gain;
}

int StudentSit::HappinessGain(int value) {
    const int change = studentInfo->GainHappinessAndNoDisplay(value);
    studentSitValue.StudentHappinessGain += static_cast<float>(change);
    Tell(change > 0 ? "心情+" : "心情", static_cast<float>(change));
    return change;
}

int StudentSit::FavoriteDegreeGain(int value) {
    const int change = studentInfo->ChangeStudentFavorite(value);
    // Shares its sum with GainRelationship, so the result card shows both as one number.
    studentSitValue.StudentEuphoriaGain += static_cast<float>(change);
    Tell(change > 0 ? "好感度+" : "好感度", static_cast<float>(change));
    return change;
}

// Call it after the child has changed, because the redraw reads the new values.
void StudentSit::Tell(const std::string& label, float change) {
    ShowText(label + Plain(change));
    UpdateStudentDisplay();
}

void StudentSit::SayWord(const std::string& words) {
    studentWordPrefabs->Make<StudentWord>(*mouth).SayStudentWord(words);
}

// Lets one text rise, then waits until more than timer seconds have passed. The wait also runs
// after the last text, so a gain that comes soon after it is held back too.
void StudentSit::EachStep() {
    if (!ShowTextAnimationStack.empty() && !IsWaitting) {
        auto& text = ShowTextPrefabs->Make<UIAnimation>(Object());
        text.Start(text.TextShowAni3(ShowTextAnimationStack.back(), 0.5f, 1, 0.5f));
        ShowTextAnimationStack.pop_back();
        IsWaitting = true;
    }
    if (!IsWaitting) return;
    time += engine::StepTime;
    if (time <= timer) return;
    time = 0;
    IsWaitting = false;
}

void StudentSit::PatienceChange(int value) {
    ShowText("耐心" + Expand::valueToString(value));
}

void StudentSit::PointerClicked() {
    // A cleared seat still has its studentInfo, so both are asked.
    if (!studentInfo || !CheckSitStudent()) return;
    // The choice takes the whole tap: no sound and no details.
    if (IsSelectStudent) return ClickAction(*this);
    SoundManager::Instance()->PlayComfirmSound();
    if (const auto* pupil = dynamic_cast<const StudentInfoNew*>(studentInfo.get()))
        UIPanelManager::Instantce->ShowSingleStudentDetail(*pupil);
}

// Needs statCommander. A child whose state has changed is redrawn and takes one step more than the
// others.
Routine StudentSit::StudentTurn() {
    if (NewNewStudentStatChange()) co_await ChangeStatAnamate();
    co_await NextStep();
}

Routine StudentSit::BehaveBetter() {
    statCommander->ChangeCardStatToBetter();
    co_await ChangeStatAnamate();
}

Routine StudentSit::ChangeStatAnamate() {
    UpdateStatDisplay();
    co_await NextStep();
}

void StudentSit::UpdateStatDisplay() {
    ShowFace(statCommander->IsListening() ? PupilFace::Glad : PupilFace::Calm);
}

// Redraws at once, without the step that ChangeStatAnamate waits.
void StudentSit::ChangeStudentStat(StatName name) {
    statCommander->ChangeStudentStat(name);
    UpdateStatDisplay();
}

bool StudentSit::NewNewStudentStatChange() {
    return statCommander->FollowDiscipline();
}

// Only the points move. State and face stay until something like StudentTurn goes by them.
void StudentSit::DisciplineChange(int value) {
    statCommander->StudentDiscipline += value;
}
