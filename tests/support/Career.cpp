/*
 * Lives through whole classes by calling the game's managers directly. Live prepares the first day
 * and repeats LiveThroughDay until 中考日, then graduates the class and sets up the next year. A day
 * holds home visits, an exam or a lesson, and after that shopping, free time and the night. The
 * kind of teacher decides how the class is cared for and what is bought. The state lies in the
 * shared managers, and Memoirs takes notes at fixed points between the steps, so moving a step
 * also changes what is noted.
 */
#include "support/Career.h"

#include "base/Expand.h"
#include "base/SaverManager.h"
#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "classroom/afternoon/AfterSchool.h"
#include "classroom/afternoon/Tutoring.h"
#include "day/ClassEventManager.h"
#include "day/GameManager.h"
#include "exams/ExamProspect.h"
#include "exams/SchoolRecords.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "support/ClassPlayer.h"
#include "support/Cupboard.h"
#include "support/EventPlayer.h"
#include "support/Shopper.h"
#include "support/SpareTime.h"
#include "support/Villager.h"
#include "teacher/FameForVisits.h"
#include "teacher/Player.h"
#include "ui/UIPanelManager.h"
#include "village/GameSceanManager.h"
#include "village/letters/LetterBox.h"
#include "village/letters/LetterPanel.h"
#include "village/people/CharacterManager.h"
#include "visits/ParentsTalk.h"

#include <utility>

namespace support {

namespace {

constexpr int PupilsInExtraLesson = 3;
constexpr double LowSpirits = 55;
// Who cares for the children plays with them before they are sad.
constexpr double GoodSpirits = 85;
// What a view, a good dish and the idea of the day bring to whoever looks around.
constexpr int InspirationOnTheWay = 1;
// Nobody spends the last coins on the class.
constexpr int Reserve = 100;
const std::string ExerciseBook = "作业本";
const std::string Toys = "活动器材";
constexpr std::size_t HomesADay = 3;
constexpr int WayToAHome = 20;

const std::vector<std::shared_ptr<StudentInfoNew>>& Pupils() {
    return StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
}

TimeProcess Day() {
    return Today::Instance()->Timer.GetCurrentDayTimeProcess();
}

// From the drawer, or the market. False when it would cost too much.
bool Provide(const std::string& good, int amount) {
    InventoryManager& goods = *InventoryManager::Instance();
    // Only what is missing gets bought. With one 作业本 in the drawer and three needed, the purse
    // must hold the price of two and the reserve of 100. Nothing is bought or used up when it does
    // not.
    if (const int missing = amount - Owned(good); missing > 0) {
        if (Player::Instance()->Money < Reserve + missing * goods.GetGood(good)->Price) return false;
        Villager::Buy(good, missing);
    }
    return goods.LoseGood(good, amount);
}

void TakeForATerm(StudentInfoNew& pupil, StudentProperty property, int value) {
    // The change is a buff that lasts as many days as the semester has. A value of 0 adds none.
    const int days = Today::Instance()->Timer.GetASemesterDay();
    if (value != 0)
        pupil.AddBuff(NV_StudentBuff::Builder().QuickBuild(property, StudentBuffValueType::Add, value, days));
}

} // namespace

Career::Career(std::uint64_t seed, Teacher teacher) : play({.seed = seed}), teacher(teacher) {
    // Nobody goes on with it.
    SaverManager::Instance()->isResting = true;
}

Memoirs Career::Live(int classes) {
    // These four steps prepare the very first day and are not repeated for later classes.
    CharacterManager::Instance()->DetaimineTodayCharacterStat();
    GameSceanManager::Instance()->MovePlaceImmidiatly("办公室");
    LetterBox::Instance()->letterCommander.ArrangeTodayLetter();
    ClassEventManager::Instance()->DayGone();
    for (int i = 0; i < classes; ++i) {
        while (Day() != TimeProcess::中考日) LiveThroughDay();
        memoirs.NoteCourses();
        Graduate();
        // 中考日 itself is not lived through. The new year has to lead away from it, or the next
        // class would graduate without a single day.
        GameManager::Instance()->NewGameYearSet();
        memoirs.NoteFarewell();
    }
    memoirs.Close();
    return memoirs;
}

void Career::LiveThroughDay() {
    memoirs.NoteMorning();
    // The exchange empties the stack before any reward is handed out, so each letter pays once,
    // and the loop runs over letters that nobody else can change.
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
    memoirs.NoteAfternoon();
    if (teacher == Teacher::Caring) CardGameManager::Instance()->coinManager.ChangeMoney(InspirationOnTheWay);
    Shopper(teacher).Shop();
    SpendAfternoon(play, teacher);

    const ClassEventManager& ideas = *ClassEventManager::Instance();
    // An idea counts when one came up this turn and no mission is left open. This is asked before
    // the end of the day is worked through.
    if (ideas.NewMissionThisTurn && ideas.CurrentMissions.empty()) ++memoirs.ideas;
    UIPanelManager::Instantce->DestroyAllPanel();
    GameManager::Instance()->EndDaySystemActivity();
    Player::Instance()->ActionPointRecoverAll();
    memoirs.NoteNight();
    GameManager::Instance()->BookNight();
}

void Career::Teach() {
    StudentAndCourseSaverData& data = StudentAndCourseManager::Instance()->studentAndCourseData;
    // Made anew for each lesson. What has to last, such as the course and its progress, is kept by
    // the managers and not in here.
    ClassPlayer lesson;
    lesson.teacher = teacher;
    lesson.player.looksAhead = Compares(teacher);
    EventPlayer events(lesson.Pupils());
    events.isKind = teacher == Teacher::Caring;
    events.LiveThroughMorning();
    // A new course is chosen only when none is running, so that a course can stretch over several
    // days.
    if (!data.CurrentTeachingCourse) lesson.WelcomeClass();
    events.PlanLesson(PlaysToday(teacher));
    // The plan comes first because it may change the plays and discards of today, which are added
    // to the usual ones here.
    lesson.plays = PlaysToday(teacher) + events.today.plays;
    lesson.discards += events.today.discards;
    // The callback refers to the local events, so the lesson must be over before this method
    // returns.
    lesson.player.interruption = [&events] { events.LiveThroughInterruption(); };
    if (Day() == TimeProcess::考试前一天 || Day() == TimeProcess::中考前一天) {
        lesson.Revise();
    } else {
        ClassPlayer::Diary diary;
        lesson.TeachLesson(diary);
    }
    events.GiveHomework(homework());
    StayAtSchool();
}

void Career::StayAtSchool() {
    // Every teacher gets these, as it happens before the careless one leaves. Three 作业本 are just
    // enough for one extra lesson.
    if (Today::Instance()->Timer.AbsoluteDay == 2) {
        InventoryManager::Instance()->GainGood(ExerciseBook, 3);
        InventoryManager::Instance()->GainGood(Toys, 4);
    }
    if (teacher == Teacher::Careless) return;
    // At a mood of 70 the caring teacher plays, since that is below 85. For others 70 is above 55,
    // and those who compare give the extra lesson.
    if (MoodOfClass() < (teacher == Teacher::Caring ? GoodSpirits : LowSpirits)) {
        PlayInTheYard();
    } else if (Compares(teacher)) {
        TeachTheWeakest();
    }
}

void Career::PlayInTheYard() {
    const OutsideActivity& game = AfterSchool::Instance()->OutsideActivityList.front();
    if (!Provide(Toys, game.MatetialConsum)) return;
    Player::Instance()->ConsumAction(game.ActionConsum);
    for (const auto& pupil : Pupils()) game.DoThisActivity(*pupil);
}

void Career::TeachTheWeakest() {
    if (!Provide(ExerciseBook, PupilsInExtraLesson)) return;
    Player::Instance()->ConsumAction(AfterSchool::LessonCost * PupilsInExtraLesson);
    // A copy, so that sorting does not change the order in the roster. The lowest Bulb comes first
    // and the first three stay. The class needs at least three pupils, since resize would fill up
    // a smaller one with empty pointers.
    auto pupils = Pupils();
    std::ranges::sort(pupils, {}, &StudentInfoNew::Bulb);
    pupils.resize(PupilsInExtraLesson);
    for (const auto& pupil : pupils)
        Tutoring::Give(*pupil, static_cast<int>(pupil->GetNextDisciplinValueEventRank()));
}

void Career::SitExam() {
    memoirs.NotePapers();
    // A reference, so the results are stored in the school records and not just used here.
    std::vector<ExamResult>& results = SchoolRecords::Instance()->examResults;
    results = ExamProspect(PaperFor(teacher)).Results();
    for (const ExamResult& each : results) {
        // Happiness changes at once and for good, while the two other effects are buffs for a
        // term.
        each.student->ChangeProperty(StudentProperty::Happiness, each.Reward);
        TakeForATerm(*each.student, StudentProperty::Diligent, each.FameReward);
        TakeForATerm(*each.student, StudentProperty::MoodEfficent, each.moodChange);
    }
    memoirs.NoteExam();
}

// The parents ask what every second teacher knows.
void Career::VisitHomes() {
    if (Player::Instance()->Fame <= FameForVisits) return;
    HomeVisits::Pupils tour;
    for (const auto& pupil : Pupils())
        if (HomeVisits::CanVisit(*pupil) && tour.size() < HomesADay) tour.push_back(pupil);
    // With nobody to visit the tour begins empty and no action points are spent. A full one costs
    // three times 20.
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
    // Once for the class, after each pupil has graduated.
    SchoolRecords::Instance()->HonourClass(Pupils().size());
}

} // namespace support
