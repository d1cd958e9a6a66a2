/*
 * Shows a pupil's card and, for a night, applies the changes while telling them.
 * ShowOneDayEffectResult goes through homework, self-study, mood and illness in that order, and
 * each change is handed to StudentNight just as its line is written, so the card must be played
 * through for the night to count. DoShowOneSentence only tells a line and applies nothing. Tell
 * gathers the lines in ContentText, and EachStep lets the ground grow after them.
 */
#include "day/StudentBlackCoverEventResult.h"

#include "base/Expand.h"
#include "day/Evening.h"
#include "engine/Characters.h"
#include "engine/NumberText.h"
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

using engine::GeneralText;

namespace {

constexpr float BelowWords = 10;
// The most by which the ground's height changes in one step.
constexpr float GrowthStep = 12;
// In characters: four rows, so that the mood has the fifth.
constexpr int RoomForStudies = 34;

// One saying is picked first, then the name takes the place of [同学] in it.
std::string Filled(const std::string& text, const std::string& name) {
    return Expand::Replace(Sayings::SayOneOf(text), "[同学]", name);
}

PupilFace FaceAfter(EventType event) {
    return event == EventType::好   ? PupilFace::Glad
           : event == EventType::坏 ? PupilFace::Sad
                                    : PupilFace::Calm;
}

} // namespace

void StudentBlackCoverEventResult::EachStep() {
    const Vec2 now = ground->SizeDelta();
    const float words = ContentText->GetText().empty() ? 0 : ContentText->Layout().size.y + BelowWords;
    const float most = Object().Size().y + ground->AnchoredPosition().y;
    // With a bare height of 100 and 60 of text the goal is 170, the gap of 10 included; if only
    // 150 fit, it is 150. The height then goes 112, 124, 136, 148, 150. Without text the gap falls
    // away too.
    const float goal = std::min(heightWithoutWords + words, most);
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
    // Hidden until ShowOneDayEffectResult fades it in with the last line, so that the icon does
    // not give the news away.
    studentHeahthIcon->Object().SetActive(false);
    MoodFace::ShowMood(*HappinessBar, student);
}

// Holds its own share of the pupil, who must outlive all the waits below.
Routine StudentBlackCoverEventResult::ShowOneDayEffectResult(std::shared_ptr<StudentInfoNew> student) {
    InitThis(*student, PupilFace::AsToday);
    co_await uianimator->MoveInFixDistance(MoveInDerection::从下, 0.2f, 50);
    co_await ShortPause();
    // Told last but found out first, because an illness decides how much room the other lines may
    // take.
    const News illness = NewsOfIllness(*student);
    const bool isIll = !illness.words.empty();
    // If the homework took 20 characters, 14 are left for self-study. A pupil with news of illness
    // gets 0, which puts self-study in the same row as the homework.
    const int room = RoomForStudies - ShowHomework(*student);
    co_await ShortPause();
    // Before the mood, which changes what it is worth
    if (ShowSelfStudy(*student, isIll ? 0 : room)) co_await ShortPause();
    // No change gets no line; ShowMood would colour a zero as bad news.
    if (student->todayEndHappinessChange != 0) {
        ShowMood(*student, isIll);
        co_await ShortPause();
    }
    Tell(illness.words, illness.type);
    Start(studentHeahthIcon->uiAnimator->FadeIn(0.3f));
    co_await Seconds(0.2f);
}

Routine StudentBlackCoverEventResult::DoShowOneSentence(OneSentenceEventStr line) {
    // Needed for a name that is not found: InitThis is then skipped, and the line is told on the
    // card as it stands.
    ContentText->ClearText();
    if (const auto student = StudentAndCourseManager::Instance()->GetStudentByName(line.studentName))
        InitThis(*student, FaceAfter(line.eventType));
    co_await uianimator->MoveInFixDistance(MoveInDerection::从下, 0.3f, 150);
    Tell(line.Str, line.eventType);
    SoundManager::Instance()->PlayTapSound();
}

int StudentBlackCoverEventResult::ShowHomework(StudentInfoNew& student) {
    // Without homework the rank counts as Normal, whatever the pupil's own field says, so the line
    // stays uncoloured.
    const StudentEventRank rank = HasHomework() ? student.TodayHomeworkEvent : StudentEventRank::Normal;
    std::string words = HomeworkTonight(student);
    // Counted before the knowledge is added to the words, since the caller reckons its room
    // without it.
    const int length = engine::CountCharacters(words);
    if (const int gained = Learn(student, &StudentInfoNew::todayEndHomeworkBultChange, *knowledgePos);
        gained > 0) {
        words += "知识+" + std::to_string(gained);
    } else if (rank == StudentEventRank::VeryBad) {
        words += student.Pronoun() + "没有收获任何知识。";
    }
    // Relies on the order of the ranks: those below Normal are bad news and those above it good.
    Tell(words, rank < StudentEventRank::Normal   ? EventType::坏
                : rank > StudentEventRank::Normal ? EventType::好
                                                  : EventType::一般);
    return length;
}

bool StudentBlackCoverEventResult::ShowSelfStudy(StudentInfoNew& student, int room) {
    // Less than half a point is not worth a word.
    const bool hasStudied = student.todayEndDiligentBultChange >= 0.5;
    // Called before the check below, so that even a gain too small to mention is applied. The
    // change itself has been read above, before it is handed over.
    const int gained = Learn(student, &StudentInfoNew::todayEndDiligentBultChange, *selfStudyPos);
    if (!hasStudied || gained <= 0) return false;
    // A room of 0 joins this to the homework's row; otherwise it begins a row of its own.
    Tell(SelfStudyTonight(student, gained, room), EventType::好, room == 0);
    return true;
}

// The member pointer says which of the night's changes to apply. What counts is the difference in
// the shown number: from 12 to 13 gives 1, which floats up at the given place. If the number does
// not rise, the change is applied all the same, but nothing is shown and the answer is 0.
int StudentBlackCoverEventResult::Learn(StudentInfoNew& student, double StudentInfoNew::* change,
                                        SceneObject& place) {
    const int before = student.GetBulb();
    StudentNight::Apply(student, change);
    const int gained = student.GetBulb() - before;
    if (gained <= 0) return 0;
    KnowlegeText->SetText(std::to_string(student.GetBulb()));
    ScreenEffects::Instance()->ShowDamageNumber(std::to_string(gained),
                                                ScreenEffects::DamageNumberType::KnowlegeGain, place, 1.0f);
    return gained;
}

void StudentBlackCoverEventResult::ShowMood(StudentInfoNew& student, bool isBrief) {
    // Read before Apply, so that the line, its colour and the floating number all tell the same
    // change.
    const double change = student.todayEndHappinessChange;
    const std::string written = Expand::valueToString(change);
    Tell("今天心情" + written + "。", change > 0 ? EventType::好 : EventType::坏, isBrief);
    ScreenEffects::Instance()->ShowDamageNumber(written, ScreenEffects::DamageNumberType::HappinessChange,
                                                *happinessPos);
    // The bar and the portrait are drawn after this, so that they show the new mood.
    StudentNight::Apply(student, &StudentInfoNew::todayEndHappinessChange);
    MoodFace::ShowMood(*HappinessBar, student);
    StudentPortrait->sprite = StudentPictures::GetStudentPortrait(student);
}

StudentBlackCoverEventResult::News
StudentBlackCoverEventResult::NewsOfIllness(const StudentInfoNew& student) {
    const auto& illness = student.GetMedicalRecourd().CurrentIllness;
    const IllnessInfo* info =
        illness ? IllnessManager::Instance()->GetIllnessInfo(illness->illnessName) : nullptr;
    // Being well, or having an illness the manager has no entry for, gives empty words, which Tell
    // passes over.
    if (!info) return {};
    const std::string& name = student.StudentName;
    // Put before the news of a pupil who stays away, gets better, is cured or stays the same, but
    // not before a new or worsened illness.
    const std::string herbs = illness->isGetMedical ? "喝了你给的草药。" : "";
    // Nobody stays in bed tomorrow for something that is nearly over.
    if (student.GetMedicalRecourd().todayIsAbsence)
        return {herbs + Filled(info->EventWorseContinueDiscript, name), EventType::坏};
    // Reached only by pupils who are not marked absent; for the others the words above stand,
    // whatever the change was.
    switch (illness->illnessChangeStat) {
    case IllnessChangeStat::刚得病:
        return {Filled(info->EventHappenDiscript, name), EventType::坏};
    case IllnessChangeStat::加重:
        return {Filled(info->EventWorseDiscript, name), EventType::坏};
    case IllnessChangeStat::减缓:
        return {herbs + Filled(info->EventLighterDiscript, name), EventType::好};
    case IllnessChangeStat::痊愈:
        return {herbs + Filled(info->EventCureDiscript, name), EventType::好};
    case IllnessChangeStat::维持:
        // An illness already at the level 治愈 has nothing more to say.
        if (illness->illnessLevel == IllnessLevel::治愈) return {};
        return {herbs + Filled(illness->HowItLasts(), name), EventType::一般};
    case IllnessChangeStat::已痊愈:
        return {};
    }
}

void StudentBlackCoverEventResult::getColorStr(std::string& text, bool isRed) const {
    text = isRed ? redLeft + text + redRight : greenLeft + text + greenRight;
}

// Adds a line below the others, or in the same row. After 知识+2 a line in the same row is joined
// with a comma; after a full stop it follows directly. An empty line changes nothing.
void StudentBlackCoverEventResult::Tell(std::string line, EventType type, bool inSameRow) {
    if (line.empty()) return;
    if (type != EventType::一般) getColorStr(line, type == EventType::坏);
    const std::string before = ContentText->GetText();
    // In a coloured line the closing tag stands behind the full stop. Testing redRight serves
    // green lines too, as long as both closing tags are the same.
    const bool isSentence = before.ends_with("。") || before.ends_with("。" + redRight);
    const char* between = !inSameRow ? "\n" : isSentence ? "" : "，";
    ContentText->SetText(before.empty() ? line : before + between + line);
}

Routine StudentBlackCoverEventResult::ShortPause() {
    SoundManager::Instance()->PlayTapSound();
    co_await Seconds(0.1f);
}
