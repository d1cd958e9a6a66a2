/*
 * Hands back the exam results one pupil at a time and applies what each grade does to the child.
 * SetStudentEventPanel starts at the first result and Open leads into Reveal; ShowNextStudent then
 * goes on through TurnToNext to the next Reveal, or through CloseAll to the class summary. The
 * field count is the index of the current result in SchoolRecords, whose list must not change
 * while the panel is open. Reveal gives out the rewards itself, so it has to run exactly once for
 * each pupil.
 */
#include "exams/StudentExamResultPanel.h"

#include "base/Expand.h"
#include "calendar/Today.h"
#include "engine/Image.h"
#include "engine/Text.h"
#include "exams/SchoolRecords.h"
#include "exams/ShowExamOverPanel.h"
#include "pupils/events/Sayings.h"
#include "pupils/SingleStudentResultDisplay.h"
#include "pupils/StudentInfoNew.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"

COMPONENT(StudentExamResultPanel)

namespace {

// How long a child takes it along
int Days() {
    return Today::Instance()->Timer.GetASemesterDay();
}

std::string LastingEffect(const ExamResult& result) {
    std::string effect;
    // The plus sign can be fixed because TermExam::Mark never takes diligence away.
    if (result.FameReward != 0) effect += "勤奋+" + std::to_string(result.FameReward);
    if (result.moodChange != 0)
        effect += (effect.empty() ? "心态" : " 心态") + Expand::valueToString(result.moodChange);
    if (effect.empty()) return "";
    return effect + "，将持续一个学期（" + std::to_string(Days()) + "天，假期也算）。";
}

void Change(StudentInfoNew& pupil, StudentProperty property, int value) {
    // Without this, a change of nothing would still put a buff on the pupil for a semester.
    if (value == 0) return;
    pupil.AddBuff(NV_StudentBuff::Builder().QuickBuild(property, StudentBuffValueType::Add, value, Days()));
}

void Write(const Ref<UIAnimation>& line, const std::string& words) {
    line->Object().Get<engine::Text>()->text = words;
}

} // namespace

const std::vector<ExamResult>& StudentExamResultPanel::Results() {
    return SchoolRecords::Instance()->examResults;
}

void StudentExamResultPanel::Clear() {
    for (const Ref<UIAnimation>& part : {Content1, Content2, Content3, Stamp, NextBtn})
        part->Object().SetActive(false);
}

void StudentExamResultPanel::SetStudentEventPanel() {
    Object().SetActive(true);
    uIAnimation->ResetAlpha();
    count = 0;
    Clear();
    StudentDisplays[0]->Object().SetActive(true);
    StudentDisplays[1]->Object().SetActive(false);
    // The results have to be in SchoolRecords by now, and front needs at least one.
    StudentDisplays[0]->SetThisAtExam(Results().front().student);
    Start(Open());
}

Routine StudentExamResultPanel::Open() {
    SoundManager::Instance()->PlaySound("出现声", 0.5f);
    co_await uIAnimation->ScaleIn(0.3f);
    co_await Reveal();
}

std::string StudentExamResultPanel::HowItTakes(ExamRank rank) const {
    const std::string occasion = "成绩·" + std::string(engine::NameOf(rank));
    std::vector<std::string> words = Sayings::For(occasion);
    // The easy and the hard paper add sayings of their own to the general ones for the grade.
    if (paper != TermExam::Normal) {
        const auto fitting = Sayings::For(occasion + (paper == TermExam::Easy ? "·简单" : "·超难"));
        words.insert(words.end(), fitting.begin(), fitting.end());
    }
    return Sayings::Say(Sayings::For(occasion + "·照例"), words);
}

Routine StudentExamResultPanel::Reveal() {
    const ExamResult& result = Results()[count];
    const Ref<SoundManager> sounds = SoundManager::Instance();
    const std::string rank = engine::NameOf(result.examRank);
    const std::string sentence = HowItTakes(result.examRank);
    // The sayings are written with 他, which is exchanged here for the child's own pronoun.
    Write(Content1,
          result.student->StudentName + "同学" + Expand::Replace(sentence, "他", result.student->Pronoun()));
    Write(Content2, result.Reward != 0 ? "此同学心情" + Expand::valueToString(result.Reward) : "");
    Write(Content3, LastingEffect(result));
    StampText->text = "成绩：" + rank;
    sounds->PlaySound("盖章", 0.5f);
    ShowFace(result);
    co_await Stamp->ScaleToNormal(1.8f, 0.3f, 0.2f);
    for (const Ref<UIAnimation>& line : {Content1, Content2, Content3}) {
        sounds->PlayTapSound();
        co_await line->FadeIn(0.2f);
    }
    StudentDisplays[0]->Gainhappiness(result.Reward);
    // Set once more after the mood has changed, so that the portrait ends on the face for the
    // grade whatever Gainhappiness did to it.
    ShowFace(result);
    Change(*result.student, StudentProperty::Diligent, result.FameReward);
    Change(*result.student, StudentProperty::MoodEfficent, result.moodChange);
    co_await NextBtn->FadeIn(0.2f);
}

// Its mood may still be good; just now it thinks of the grade.
void StudentExamResultPanel::ShowFace(const ExamResult& result) {
    StudentDisplays[0]->StudentPic->sprite =
        StudentPictures::GetStudentPortrait(*result.student, FaceAfter(result.examRank));
}

void StudentExamResultPanel::ShowNextStudent() {
    SoundManager::Instance()->PlayComfirmSound();
    // Hides NextBtn before count moves on; it comes back only when Reveal has given the next pupil
    // its rewards.
    Clear();
    if (++count < Results().size()) {
        Start(TurnToNext());
    } else {
        Start(CloseAll());
    }
}

Routine StudentExamResultPanel::TurnToNext() {
    // From here on the first card is the one coming in, which is where Reveal and ShowFace expect
    // the current pupil.
    std::swap(StudentDisplays[0], StudentDisplays[1]);
    UIAnimation& leaving = StudentDisplays[1]->Object().GetOrAdd<UIAnimation>();
    Start(leaving.MoveOutFixDistance(MoveInDerection::从左, 0.5f, 500));
    // The leaving card was started without waiting for it, so the two movements overlap.
    co_await Seconds(0.2f);
    StudentDisplays[0]->SetThisAtExam(Results()[count].student);
    co_await StudentDisplays[0]->Object().GetOrAdd<UIAnimation>().MoveInFixDistance(MoveInDerection::从右,
                                                                                    0.5f, 500);
    co_await Reveal();
}

Routine StudentExamResultPanel::CloseAll() {
    // Must come before ShowThis, which writes the name of the paper into the title.
    showExamOverPanel->paper = paper;
    co_await uIAnimation->ScaleOutAndSetFalse(0.3f, [summary = showExamOverPanel] { summary->ShowThis(); });
}
