/*
 * Leads the teacher through the morning talk, child by child. SetStudentEventPanel copies the
 * day's mornings and builds the list, then ShowStudentEventOnebyOne shows each child's card and
 * runs the talk that fits: a greeting on a first day, a judgement of faults on others, a question
 * after an ill child. The talks share Tell for the lines and Wait for the buttons, and Wait leaves
 * the caption of the choice in Pressed, by which Judge picks the answer.
 */
#include "older/lessons/StudentEventPanel.h"

#include "base/Expand.h"
#include "base/RandomTool.h"
#include "calendar/Today.h"
#include "classroom/events/NV_EventOptionBtn.h"
#include "engine/Image.h"
#include "older/OlderLessons.h"
#include "pupils/SingleStudentResultDisplay.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "teacher/Player.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/SwitchUI.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

#include <algorithm>

COMPONENT(StudentEventPanel)

namespace {

// Praise costs the same.
constexpr int StrengthToScold = 3;
// Never offered as a button by Wait; Praise puts it into Pressed and Judge looks for it there.
constexpr const char* Praised = "表扬";

// "[同学]" is the child.
std::string About(const std::string& text, const StudentInfo& student) {
    return Expand::Replace(Expand::Replace(text, "[同学]", student.StudentName), "[他]", student.Pronoun());
}

} // namespace

Routine StudentEventPanel::SetStudentEventPanel() {
    const TimeSystem& calendar = Today::Instance()->Timer;
    IsTheFirstDay =
        calendar.CheckIsNewStudentDay() || calendar.GetCurrentDayTimeProcess() == TimeProcess::新学年第一天;
    // A copy: the day may end meanwhile.
    mornings = OlderLessons::Instance()->Mornings.Today();
    // Not a coroutine itself, so the list is built during the call, and the returned routine only
    // has to show it.
    reSetStudentEventInfoList();
    return ShowStudentEventOnebyOne();
}

// On a first day every morning is listed, on other days only those with a fault. Ill children come
// after them, so one that is both late and ill is spoken to twice.
void StudentEventPanel::reSetStudentEventInfoList() {
    StudentEventInfoList.clear();
    const auto add = [this](const StudentMorningEventAndStudent& morning) {
        StudentEventInfoList.push_back({StudentEventType::普通, morning.Student, morning});
    };
    if (IsTheFirstDay) {
        std::ranges::for_each(mornings, add);
    } else {
        // MoveToNextStudent stays where it finds a fault, so the loop has to step past it. With
        // faults at 1 and 3 it stops at 1, goes on from 2 to 3, and ends after 4 when nothing
        // follows.
        for (CurrentDisplayStudentCount = 0; MoveToNextStudent(); ++CurrentDisplayStudentCount)
            add(mornings[CurrentDisplayStudentCount]);
    }
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
        // The morning stays empty here; for an ill child only the pupil itself may be used.
        if (!pupil->IsWell()) StudentEventInfoList.push_back({StudentEventType::生病, pupil, {}});
    }
}

Routine StudentEventPanel::ShowStudentEventOnebyOne() {
    isFirst = true;
    told.clear();
    // Takes the list out of the member, so the loop keeps its own entries through all the waiting,
    // even if the member is filled again.
    for (const auto& [eventType, student, smes] : std::exchange(StudentEventInfoList, {})) {
        co_await ShowNextStudent(student);
        // Illness goes first, since its entry has no morning to greet or judge, whatever the day.
        co_await (eventType == StudentEventType::生病 ? AskAfter(student)
                  : IsTheFirstDay                     ? Greet(smes)
                                                      : Judge(smes));
    }
    co_await EndThisPanel();
}

Routine StudentEventPanel::EndThisPanel() {
    // isFirst still set means that no child was shown and the panel never faded in.
    if (!isFirst) co_await uianimation->FadeOutAndSetFalse(0.3f);
}

// Doesn't move when the current morning already has a fault; the caller steps on.
bool StudentEventPanel::MoveToNextStudent() {
    while (CurrentDisplayStudentCount < mornings.size() &&
           !mornings[CurrentDisplayStudentCount].GetWeatherBadEventtype())
        ++CurrentDisplayStudentCount;
    return CurrentDisplayStudentCount < mornings.size();
}

Routine StudentEventPanel::ShowNextStudent(Pupil student) {
    ResetAllDisplay();
    // Later children slide in by DoShowNextStudent; the first is set on the card directly and
    // fades in with the whole panel.
    if (!std::exchange(isFirst, false)) {
        co_await DoShowNextStudent(std::move(student));
        co_return;
    }
    studentDisplay->SetThis(std::move(student), true);
    switchUI->InitSwichAni(studentDisplay->Object(), {&NagtiveStudentDisplay->Object()});
    SoundManager::Instance()->PlaySound("出现声", 0.5f);
    co_await uianimation->FadeIn(0.3f);
}

Routine StudentEventPanel::DoShowNextStudent(Pupil student) {
    NagtiveStudentDisplay->SetThis(std::move(student), true);
    // After the swap studentDisplay is again the card in view, which Answer relies on for the mood
    // and the picture.
    std::swap(studentDisplay, NagtiveStudentDisplay);
    switchUI->SwichAni(studentDisplay->Object());
    co_await Seconds(0.5f);
}

Routine StudentEventPanel::Tell(std::vector<std::string> lines) {
    // Each line has its own text and is told after the one before. There must be a text for each:
    // Judge can need three, two faults and the question.
    for (std::size_t i = 0; i < lines.size(); ++i) co_await Contents.at(i)->TapTextCoroutine(lines[i], true);
}

Routine StudentEventPanel::Wait(std::vector<Offer> offers) {
    // An earlier choice would end the wait below at once.
    Pressed.clear();
    for (const Offer& offer : offers) {
        offer.button->SetCaption(offer.caption);
        offer.button->ShowCost(offer.strength);
        offer.button->Object().SetActive(true);
        // The former handler has to go, as the same buttons serve one talk after another. The
        // offer is captured by copy because the button keeps the handler after this routine has
        // ended.
        offer.button->ThisBtn->RemoveAndAddOnClickEvent(
            {this, [this, offer] {
                 // If the strength isn't granted, Pressed stays empty and the buttons go on
                 // waiting.
                 if (!Player::Instance()->TryConsumAction(offer.strength)) return;
                 SoundManager::Instance()->PlayComfirmSound();
                 Pressed = offer.caption;
             }});
        offer.button->ThisBtn->uiAnimator->FadeIn();
    }
    while (Pressed.empty()) co_await NextStep();
    // Clears the texts and hides the buttons, but leaves Pressed for the caller.
    ResetAllDisplay();
}

Routine StudentEventPanel::Greet(StudentMorningEventAndStudent morning) {
    co_await Tell({About(NotYetTold(morning.LateEvent.Contents), *morning.Student),
                   About(NotYetTold(morning.HomeWorkEvent.Contents), *morning.Student)});
    co_await Wait({{&*MiddleBtn, "继续"}});
}

// Remembers the line with its placeholders, before About puts a name in, so that it is recognised
// with another child too. Once all lines were told, it draws from the full set again.
std::string StudentEventPanel::NotYetTold(std::vector<std::string> lines) {
    const std::vector<std::string> all = lines;
    std::erase_if(lines, [this](const std::string& line) { return told.contains(line); });
    std::string line = RandomTool::RandomOneFromList(lines.empty() ? all : lines);
    told.insert(line);
    return line;
}

Routine StudentEventPanel::AskAfter(Pupil student) {
    // Needs a child with an illness; the list has this kind of entry only for those who aren't
    // well.
    const Illness& illness = *student->medicalRecord.CurrentIllness;
    co_await Tell(
        {About(illness.GetIllnessDiscript(), *student),
         student->StudentName +
             (illness.isGetMedical ? "同学已经获得治疗。" : "同学还未获得治疗，将会在下课后拜访医务室。")});
    co_await Wait({{&*MiddleBtn, "继续"}});
}

Routine StudentEventPanel::Judge(StudentMorningEventAndStudent morning) {
    std::vector<std::string> lines = morning.Faults();
    // Both faults together make it severe; one alone is only criticised.
    const bool isSevere = morning.IsLate() && morning.IsLazy();
    lines.push_back("你打算怎么办？");
    co_await Tell(lines);
    co_await Wait({{&*LeftBtn, isSevere ? "训斥" : "批评", StrengthToScold}, {&*RightBtn, "算了"}});
    // The choice is known by its caption, so "算了" must read the same here and in the offer. Any
    // other caption is the scolding.
    co_await (Pressed == Praised  ? DoPraise(morning.Student)
              : Pressed == "算了" ? Ignored(morning.Student)
              : isSevere          ? DeepPunishment(morning.Student)
                                  : Punishment(morning.Student));
}

Routine StudentEventPanel::Punishment(Pupil student) {
    // Has to come before the move below, which leaves `student` empty.
    student->Set批评影响日期剩余(2);
    return Answer(std::move(student),
                  {"[同学]同学羞愧地低下头，似乎是知道自己的错误了。",
                   "[同学]同学承认了自己做得不好，并且答应接下来改正。",
                   "被批评后，[同学]同学似乎情绪很低落，但是[同学]同意后面的几天改正这个毛病。"},
                  "[同学]同学心情-3，接下来的2天，这位同学会有更高几率表现得很规矩。", -3);
}

Routine StudentEventPanel::DeepPunishment(Pupil student) {
    student->Set批评影响日期剩余(4);
    // The mood stands in the text and again as the last argument; change both together.
    return Answer(std::move(student),
                  {"[同学]同学被训话之后很紧张，连忙承认下次改正。",
                   "听了你的训话之后，[同学]同学低下头沉默不语，看起来是在悔改。",
                   "被训斥后，[同学]同学似乎感觉无地自容，暗暗下定决心改正。"},
                  "[同学]同学心情-4，接下来的3天，这位同学会有更高几率表现得规矩。", -4);
}

Routine StudentEventPanel::Ignored(Pupil student) {
    student->Set侥幸心理日期剩余(2);
    return Answer(std::move(student),
                  {"[同学]发现自己没有被呵斥，心里暗暗庆幸。", "[同学]同学逃过一劫没有被批评，开心极了。",
                   "[同学]同学觉得自己犯的错误可能没有被你发现，洋洋得意起来。"},
                  "[同学]同学心情+3，接下来2天，这位同学有更高几率犯错。", 3);
}

void StudentEventPanel::Praise() {
    // Ends a running Wait as a button would, without one being offered.
    if (Player::Instance()->TryConsumAction(StrengthToScold)) Pressed = Praised;
}

Routine StudentEventPanel::DoPraise(Pupil student) {
    // Each sentence already names the mood, so the effect is empty and Answer tells a single line.
    return Answer(std::move(student),
                  {"[同学]同学被表扬之后感觉很开心，学习积极性得到了调动。心情+3",
                   "[同学]同学谦虚地接受了你的表扬，并答应下次会再接再厉。心情+3",
                   "被表扬后，[同学]同学心花怒放，脸上洋溢着笑容。心情+3"},
                  "", 3);
}

Routine StudentEventPanel::Answer(Pupil student, std::vector<std::string> words, std::string effect,
                                  int mood) {
    std::vector<std::string> lines{About(RandomTool::RandomOneFromList(words), *student)};
    if (!effect.empty()) lines.push_back(About(effect, *student));
    co_await Tell(std::move(lines));
    // Only after the words were told does the mood change on the card.
    studentDisplay->Gainhappiness(mood);
    // However glad it was a moment ago
    if (mood < 0)
        studentDisplay->StudentPic->sprite = StudentPictures::GetStudentPortrait(*student, PupilFace::Sad);
    co_await Wait({{&*MiddleBtn, "继续"}});
}

void StudentEventPanel::ResetAllDisplay() {
    for (const auto& line : Contents) line->ClearText();
    for (const auto& button : {LeftBtn, RightBtn, MiddleBtn}) button->Object().SetActive(false);
}
