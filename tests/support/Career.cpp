#include "support/Career.h"

#include "base/Expand.h"
#include "base/SaverManager.h"
#include "calendar/Today.h"
#include "day/ClassEventManager.h"
#include "day/GameManager.h"
#include "exams/SchoolRecords.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "support/ClassPlayer.h"
#include "support/Decisions.h"
#include "teacher/Player.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"
#include "village/GameSceanManager.h"
#include "village/letters/LetterBox.h"
#include "village/letters/LetterPanel.h"
#include "village/people/CharacterManager.h"
#include "visits/ParentsTalk.h"

#include <utility>

namespace support {

namespace {

constexpr int StrengthOfAPlay = 15;
// Some homework every day, because a class also needs to laugh.
constexpr int Homework = 1;
constexpr std::size_t HomesADay = 3;
constexpr int WayToAHome = 20;
constexpr int FameForVisits = 200;

const std::vector<std::shared_ptr<StudentInfoNew>>& Pupils() {
    return StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
}

TimeProcess Day() {
    return Today::Instance()->Timer.GetCurrentDayTimeProcess();
}

void TakeForATerm(StudentInfoNew& pupil, StudentProperty property, int value) {
    const int days = Today::Instance()->Timer.GetASemesterDay();
    if (value != 0)
        pupil.AddBuff(NV_StudentBuff::Builder().QuickBuild(property, StudentBuffValueType::Add, value, days));
}

} // namespace

Career::Career(std::uint64_t seed, Passion passion) : play({.seed = seed}), passion(passion) {
    // Nobody goes on with it.
    SaverManager::Instance()->isResting = true;
}

Memoirs Career::Live(int classes) {
    CharacterManager::Instance()->DetaimineTodayCharacterStat();
    GameSceanManager::Instance()->MovePlaceImmidiatly("办公室");
    LetterBox::Instance()->letterCommander.ArrangeTodayLetter();
    ClassEventManager::Instance()->DayGone();
    for (int i = 0; i < classes; ++i) {
        while (Day() != TimeProcess::中考日) LiveThroughDay();
        memoirs.NoteCourses();
        Graduate();
        GameManager::Instance()->NewGameYearSet();
        memoirs.NoteFarewell();
    }
    memoirs.Close();
    return memoirs;
}

void Career::LiveThroughDay() {
    for (const Letter& letter : std::exchange(LetterBox::Instance()->TodayLettersStack, {}))
        if (letter.Reward != "无") LetterPanel::GainLetterReward(letter.Reward);
    if (Today::Instance()->Timer.CheckIsVacationDay()) {
        VisitHomes();
    } else if (Day() == TimeProcess::考试日) {
        SitExam();
    } else {
        Teach();
    }
    GameManager::Instance()->CurrentGameStat = SaverPoint::FreeAcion;
    if (!isBeginner) Shopper().Shop();
    SpendAfternoon(play, passion);

    const ClassEventManager& ideas = *ClassEventManager::Instance();
    if (ideas.NewMissionThisTurn && ideas.CurrentMissions.empty()) ++memoirs.ideas;
    UIPanelManager::Instantce->DestroyAllPanel();
    GameManager::Instance()->EndDaySystemActivity();
    Player::Instance()->ActionPointRecoverAll();
    GameManager::Instance()->BookNight();
}

void Career::Teach() {
    StudentAndCourseSaverData& data = StudentAndCourseManager::Instance()->studentAndCourseData;
    ClassPlayer lesson;
    lesson.shops = lesson.choosesCoursesByReward = !isBeginner;
    lesson.plays = PlaysToday(passion);
    Player::Instance()->ConsumAction(StrengthOfAPlay * (lesson.plays - 1));
    if (!data.CurrentTeachingCourse) lesson.WelcomeClass();
    if (Day() == TimeProcess::考试前一天 || Day() == TimeProcess::中考前一天) {
        lesson.Revise();
    } else {
        ClassPlayer::Diary diary;
        lesson.TeachLesson(diary);
    }
    data.todayHomeWorkNum = Homework;
    UIManager::Instance()->DestroyPanel("Teach_Panel");
}

void Career::SitExam() {
    memoirs.NotePapers();
    const TermExam exam(Today::Instance()->Timer.Year, isBeginner ? TermExam::Normal : HardestPaper());
    std::vector<ExamResult>& results = SchoolRecords::Instance()->examResults;
    results.clear();
    for (const auto& pupil : Pupils()) {
        results.push_back(exam.Mark(pupil, pupil->Get考试知识()));
        pupil->ChangeProperty(StudentProperty::Happiness, results.back().Reward);
        TakeForATerm(*pupil, StudentProperty::Diligent, results.back().FameReward);
        TakeForATerm(*pupil, StudentProperty::MoodEfficent, results.back().moodChange);
    }
    memoirs.NoteExam();
}

// The parents ask what every second teacher knows.
void Career::VisitHomes() {
    if (Player::Instance()->Fame <= FameForVisits) return;
    HomeVisits::Pupils tour;
    for (const auto& pupil : Pupils())
        if (HomeVisits::CanVisit(*pupil) && tour.size() < HomesADay) tour.push_back(pupil);
    HomeVisits::Instance()->Begin(tour);
    for (const auto& pupil : tour) {
        Player::Instance()->ConsumAction(WayToAHome);
        ParentsTalk talk(std::dynamic_pointer_cast<StudentInfoNew>(pupil), 0);
        while (const VisitEvent* question = talk.NextQuestion())
            talk.CheckResponse(Expand::GetRandomOne(question->ResponseList));
        talk.ChooseVisitEndEvent(ParentsAdvice::提高勤奋);
        HomeVisits::Instance()->LeaveHome();
    }
}

void Career::Graduate() {
    for (const auto& pupil : Pupils()) {
        const School school = SchoolRecords::Instance()->Graduate(*pupil).school;
        Player::Instance()->GainMoneyAndSound(MoneyFor(school));
        Player::Instance()->GainFame(FameFor(school));
    }
    SchoolRecords::Instance()->HonourClass(Pupils().size());
}

} // namespace support
