/*
 * Leads the classroom through a day: pupils take their seats, the kind of day picks an exam, a
 * revision, a new course or the usual lesson, the room turns to the blackboard, and the bell hands
 * over to the afternoon. OnEnter decides where on this path to start, so a saved day can resume
 * halfway. Timed stretches are routines, and spoken lines carry the next step as a callback.
 * SeatClass builds the list of occupied seats through which the changes to pupils run, so it must
 * come before them.
 */
#include "classroom/TeachPanel.h"

#include "base/Expand.h"
#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "classroom/afternoon/Nv_AfterClass.h"
#include "classroom/afternoon/NV_ClassOverPanel.h"
#include "classroom/BabroBlackBoard.h"
#include "classroom/ClassAlarm.h"
#include "classroom/events/BeforecCassEventPanel.h"
#include "classroom/NewStudentSitDisplay.h"
#include "classroom/NV_SelectCoursePanel.h"
#include "classroom/preparation/Beike_Panel.h"
#include "classroom/table/CourseInfo.h"
#include "classroom/table/FuxiProcessDisplay.h"
#include "classroom/table/NewTeachProcessDisplay.h"
#include "classroom/table/QuillIntroduction.h"
#include "engine/Settings.h"
#include "engine/Tweens.h"
#include "pupils/events/Sayings.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "speech/DialogeManeger.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"

#include <algorithm>

COMPONENT(TeachPanel)

namespace {

std::string WordsBeforeTheExam() {
    const std::vector<std::string> usual = Sayings::For("准备试卷·照例");
    const auto ill = StudentAndCourseManager::Instance()->SomebodyIll();
    if (!ill) return Sayings::Say(usual, Sayings::For("准备试卷"));
    return Expand::Replace(Sayings::Say(usual, Sayings::For("准备试卷·有人病着")), "[同学]",
                           ill->StudentName);
}

std::string WordsBeforeTheLesson() {
    std::vector<std::string> usual = Sayings::For("上课·随时");
    // With somebody missing, this returns before the lines of 上课·照例 are added, so those are heard
    // only when the class is complete.
    if (!StudentAndCourseManager::Instance()->IsEverybodyHere())
        return Sayings::Say(usual, Sayings::For("上课·有人没来"));
    for (const std::string& each : Sayings::For("上课·照例")) usual.push_back(each);
    return Sayings::Say(usual, Sayings::For("上课"));
}

} // namespace

void TeachPanel::OnEnter(ContextPtr context) {
    // A null context, or one of another type, gives a null pointer here, and the panel then opens
    // as on an ordinary morning.
    const auto* saved = dynamic_cast<const TeachPanelContext*>(context.get());
    afterClass->isOlder = saved && saved->isOlder;
    if (saved && saved->teachPanelOpenType == TeachPanelOpenType::LoadAfterClassSave) {
        SetAfterClass();
        return afterClass->ShowLoadGame();
    }
    if (saved && saved->teachPanelOpenType == TeachPanelOpenType::AfterClass) return SetAfterClass();
    if (saved && saved->teachPanelOpenType == TeachPanelOpenType::LoadInClassSaver) {
        GoOnInClass();
        // Cards in the lesson mean that the day was left after they were dealt, so the bell and
        // the seating are skipped. Without cards the entry falls through to both and the morning
        // runs again. Only the other branch clears the lesson, so that SeatClass finds no gains of
        // an earlier one.
        if (CardGame().lesson.HasCards()) return GoOnWithLesson();
    } else {
        CardGame().lesson = {};
    }
    SoundManager::Instance()->PlaySound("上课铃", 0.8f);
    TestSitStudent();
    InClassTipsArea->Object().SetActive(true);
    PellPanel::OnEnter(context);
}

void TeachPanel::SetAfterClass() {
    SitStudentImmediatly();
    InClassTipsArea->Object().SetActive(false);
    afterClass->Object().SetActive(true);
}

void TeachPanel::EachStep() {
    if (IsSomethingInFront()) lastInFront = GetWorld().Now();
    InspoText->SetText(std::to_string(CardGameManager::Instance()->coinManager.money));
}

// A talk, a paper: taps belong to it.
bool TeachPanel::IsSomethingInFront() const {
    return !DialogeManeger::Instance()->IsFree() || beforecCassEventPanel->EventPanel->Object().IsActive() ||
           classOverPanel->Object().IsActive();
}

void TeachPanel::SeatClass() {
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    std::vector<Ref<NewStudentSitDisplay>> seats = leftSit;
    seats.insert(seats.end(), rightSit.begin(), rightSit.end());
    // The day had already brought so much when the game was closed.
    const std::vector<LessonGains>& gains = CardGame().lesson.seats;
    AvalibleStudentSitDisplays.clear();
    for (std::size_t i = 0; i < seats.size(); ++i) {
        // Pupils fill the seats in order, the left ones first: with 4 seats on each side and 6
        // pupils, the left is full, the right has 2, and the last 2 seats are set empty and stay
        // out of the list. Pupils beyond the number of seats get none.
        if (i >= pupils.size()) {
            seats[i]->SetEmpty();
            continue;
        }
        seats[i]->SetStudent(pupils[i]);
        // Gains are matched by position alone, so class and seats must be in the same order as
        // when they were stored.
        if (i < gains.size()) seats[i]->inClass->gains = gains[i];
        AvalibleStudentSitDisplays.push_back(seats[i]);
    }
    // Tap handlers sit on the seats themselves, so they are given anew whenever the list is
    // rebuilt. A special handler has to be set after the seating, or this replaces it.
    SetSelectStudentShowStudentInfo();
}

void TeachPanel::SitStudentImmediatly() {
    SeatClass();
    for (const Ref<NewStudentSitDisplay>& seat : AvalibleStudentSitDisplays) seat->Object().SetActive(true);
}

void TeachPanel::TestSitStudent() {
    SeatClass();
    for (const Ref<NewStudentSitDisplay>& seat : AvalibleStudentSitDisplays) seat->Object().SetActive(false);
    Start(DoSitStudents());
}

Routine TeachPanel::DoSitStudents() {
    for (const Ref<NewStudentSitDisplay>& seat : AvalibleStudentSitDisplays) {
        SoundManager::Instance()->PlayAppearSound();
        Start(seat->Greet());
        // Greeting and entrance are started without waiting for them. The next pupil follows after
        // 0.2 seconds while a move takes 0.3, so the entrances overlap; for 10 pupils the loop
        // takes about 2 seconds.
        Start(seat->Object().Get<UIAnimation>()->MoveInFixDistance(MoveInDerection::从下, 0.3f, 150));
        co_await Seconds(0.2f);
    }
    // From here on the day has its luck, however often somebody closes the game on the first story.
    if (Today::Instance()->CurrentGameStat == SaverPoint::Morning) SaveInClass();
    if (StudentAndCourseManager::Instance()->MorningStudentEvents.empty()) {
        ContinueClass();
    } else {
        beforecCassEventPanel->ShowBeforePanel();
    }
}

void TeachPanel::ContinueClass() {
    // Set back to the course on each call; BegginReview switches it to revision afterwards.
    // TurnToBlackboard and DoClassOver branch on it, so it must be settled before the lesson
    // begins.
    teachMode = TeachMode::Course;
    switch (Today::Instance()->Timer.GetCurrentDayTimeProcess()) {
    case TimeProcess::考试日:
        return SayMyself(WordsBeforeTheExam(), {this, &TeachPanel::BeggingExam});
    case TimeProcess::考试前一天:
        return BegginReview(
            Sayings::SayFor("期末复习"),
            "今天是期末考试前最后一天，你将带领同学们进行复习。；"
            "复习的游戏模式和正常上课不一样，不需要选择课程。；"
            "每次达到当前复习阶段的目标分数时，结算当前阶段奖励，并且复习进入下一阶段。；"
            "每阶段的复习奖励，和你当前的课程进度有关。；"
            "总之就是尽可能地，在复习的模式中多去获取教学分数就对了。忘在半路上的字，今天都接回来。",
            "期末复习提示");
    case TimeProcess::中考前一天:
        return BegginReview(Sayings::SayFor("中考复习"),
                            "明天就是中考了，你将带领同学们进行复习。；和之前一样，尽可能多获取教学分数吧！",
                            "中考复习提示");
    default:
        if (StudentAndCourseManager::Instance()->NeedToSelectNewCourse()) return BegginWithNewCourse();
        for (const Ref<NewStudentSitDisplay>& seat : AvalibleStudentSitDisplays) Start(seat->Greet());
        SayMyself(WordsBeforeTheLesson(), {this, &TeachPanel::BeggingTeachGame});
    }
}

void TeachPanel::BegginWithNewCourse() {
    // No course taught yet in this generation means the first choice. Only then does the year
    // count: year 1 gets the long opening words, a later year those of 选新课·新一届. Any further course
    // takes a line of 选新课, whatever the year.
    const bool isFirst =
        StudentAndCourseManager::Instance()->studentAndCourseData.CourseThatHadTaughtThisGeneration.empty();
    const bool isNewTeacher = Today::Instance()->Timer.AbsuluteYear == 1;
    const std::string words = !isFirst ? Sayings::SayFor("选新课")
                              : isNewTeacher
                                  ? "同学们都到齐了，今天是开学第一天，我要加油给孩子们留下一个好印象啊。"
                                    "对了，想想先给同学们上哪门课吧。"
                                  : Sayings::SayFor("选新课·新一届");
    const auto begin = [this] {
        SayMyself(Sayings::SayFor("定新课"), {this, &TeachPanel::BeggingTeachGame});
    };
    // Words, choice of course and closing line form a chain: each is handed on as the callback of
    // the one before, and the last starts the lesson.
    SayMyself(words, {this, [this, begin] { SelectCourse({this, begin}); }});
}

void TeachPanel::BegginReview(const std::string& words, const std::string& guide,
                              const std::string& guideKey) {
    teachMode = TeachMode::Fuxi;
    // The key is stored by the callback given to the guide, not when the guide opens. Until that
    // has run once, the guide is shown again at the next revision. Each kind of revision has its
    // own key.
    const auto begin = [this, guideKey] {
        GetWorld().Get<engine::Settings>().SetInteger(guideKey, 1);
        BeggingTeachGame();
    };
    SayMyself(words, {this, [this, guide, guideKey, begin] {
                          if (GetWorld().Get<engine::Settings>().HasKey(guideKey)) return BeggingTeachGame();
                          UIPanelManager::Instantce->ShowInductionPanel(guide, {this, begin});
                      }});
}

void TeachPanel::SelectCourse(PellFramworkEvent<> comfirm) {
    UIManager::Instance()->ShowPanel("SelectCoursePanel",
                                     std::make_shared<Nv_SelectCoursePanelContext>(std::move(comfirm)));
}

void TeachPanel::BeggingExam() {
    UIPanelManager::Instantce->ExamBeggin();
}

void TeachPanel::BeggingTeachGame() {
    Start(DoBegginTeachGame());
}

void TeachPanel::MoveSeats(bool atDesks) {
    // Moving seats count as something in front: taps are ignored for 0.8 seconds, which outlasts
    // the move of 0.5.
    lastInFront = GetWorld().Now();
    const auto& left = atDesks ? LeftOriginPos : LeftTeachingPos;
    const auto& right = atDesks ? RightOriginPos : RightTeachingPos;
    const auto move = [this](const auto& seats, const auto& places) {
        for (std::size_t i = 0; i < std::min(seats.size(), places.size()); ++i) {
            GetWorld().Get<engine::Tweens>().MoveOnCanvas(seats[i]->Object(), places[i]->CanvasPosition(),
                                                          0.5f);
        }
    };
    move(leftSit, left);
    move(rightSit, right);
    for (const Ref<NewStudentSitDisplay>& seat : AvalibleStudentSitDisplays) seat->SitAtDesk(atDesks);
}

Routine TeachPanel::DoBegginTeachGame() {
    co_await TurnToBlackboard(!QuillIntroduction::WasSeen());
    prepareBattle();
}

void TeachPanel::prepareBattle() {
    blackBorad->ShowSelectCourseNumEvent();
}

Routine TeachPanel::TurnToBlackboard(bool isIntroductionMode) {
    return TurnToBlackboard("开始上课！", [this, isIntroductionMode] {
        CardGame().ActiveCardGameManager(teachMode, isIntroductionMode);
        fuxiProcessDisplay->InitFuxiProcessDisplay();
    });
}

// Text and callback are taken by value because the routine suspends: a reference to a caller's
// temporary would be dead after the first wait. What differs between the ways into a lesson goes
// into prepare; the movements are shared.
Routine TeachPanel::TurnToBlackboard(std::string bell, Action prepare) {
    newTeachProcessDisplay->Object().SetActive(teachMode == TeachMode::Course);
    fuxiProcessDisplay->Object().SetActive(teachMode == TeachMode::Fuxi);
    InClassTipsArea->MoveIn(MoveInDerection::从下);
    courseInfo->ShowInClassInfo();
    if (!bell.empty()) ShowClassAlarm(bell);
    MoveSeats(false);
    LessonWall->FadeIn();
    co_await Seconds(0.5f);
    // Connected before prepare runs, so that a gain given out during the setup already reaches the
    // seats. What each pupil made of it is dropped here.
    CardGameManager::Instance()->PupilsGain = {
        this, [this](StudentProperty property, double value) { AllStudentPropertyChange(property, value); }};
    prepare();
    newTeachProcessDisplay->ShowCurrentTeachCourse();
    // The table is started and not waited for, while the board is. The two move side by side, and
    // the routine ends with the board in place.
    Start(TeacherTable->MoveInFixDistance(MoveInDerection::从下, 0.5f, 250));
    co_await blackBorad->animator->MoveInFixDistance(MoveInDerection::从上, 0.5f, 250);
}

void TeachPanel::ClassOver() {
    Start(DoClassOver());
}

Routine TeachPanel::DoClassOver() {
    // Stages of a revision that are still filling belong to the day.
    while (teachMode == TeachMode::Fuxi && !fuxiProcessDisplay->CheckGainScoreOver()) co_await NextStep();
    // Saving comes after that wait, so that finished stages are included, and before the closing
    // scene, whose pauses add up to 2.5 seconds.
    SaveAfternoon();
    Start(InClassTipsArea->MoveOutFixDistance(MoveInDerection::从下, 0.3f, 150));
    ShowClassAlarm("课堂结束！");
    // With the bell the afternoon's music begins.
    afterClass->Object().SetActive(true);
    co_await Seconds(1);
    Start(blackBorad->animator->MoveOutFixDistance(MoveInDerection::从上, 0.5f, 700));
    Start(TeacherTable->MoveOutFixDistance(MoveInDerection::从下, 0.5f, 250));
    co_await Seconds(1);
    LessonWall->FadeOut();
    MoveSeats(true);
    co_await Seconds(0.5f);
    classOverPanel->ShowClassOverPanel();
}

const PlayedHand& TeachPanel::BestHand() const {
    // Compared by points alone; on a tie the hand of the course wins, being the first argument.
    // The result refers into one of the displays, so it changes when that display does.
    return std::ranges::max(newTeachProcessDisplay->bestHand, fuxiProcessDisplay->bestHand, {},
                            &PlayedHand::points);
}

double TeachPanel::PointsToday() const {
    return newTeachProcessDisplay->ValueGainThisTime + fuxiProcessDisplay->ValueGainThisTime;
}

void TeachPanel::ShowAfterClass() {
    afterClass->Object().SetActive(true);
    afterClass->InitThis();
    // Everybody has an idea for the afternoon.
    for (const Ref<NewStudentSitDisplay>& seat : AvalibleStudentSitDisplays) Start(seat->Greet());
}

void TeachPanel::AddSelectStudentSitEvent(PellFramworkEvent<NewStudentSitDisplay*> handler) {
    for (const Ref<NewStudentSitDisplay>& seat : AvalibleStudentSitDisplays) seat->clickEvent = handler;
}

void TeachPanel::SetSelectStudentShowStudentInfo() {
    AddSelectStudentSitEvent({this, &TeachPanel::ShowStudentInfo});
}

void TeachPanel::ShowStudentInfo(NewStudentSitDisplay* seat) {
    // Who taps through a talk or on the board still means it when it has just gone, and goes on tapping for a
    // while.
    const std::uint64_t now = GetWorld().Now();
    // An ignored tap restarts the wait. With a talk gone at 0, taps at 0.5 and 1.2 seconds are
    // both ignored, the second coming only 0.7 after the first; one at 2.1 opens the details, 0.9
    // after the last.
    if (now - lastInFront < engine::StepsOf(0.8f)) {
        lastInFront = now;
        return;
    }
    UIPanelManager::Instantce->ShowSingleStudentDetail(*seat->thisStudent);
}

PupilsInClass TeachPanel::Pupils() const {
    PupilsInClass pupils;
    for (const Ref<NewStudentSitDisplay>& seat : AvalibleStudentSitDisplays) pupils.push_back(seat->inClass);
    return pupils;
}

void TeachPanel::AllStudentPropertyChange(ClassStudentProperty property, double value) {
    for (const Ref<NewStudentSitDisplay>& seat : AvalibleStudentSitDisplays)
        SingleStudentPropertyChange(*seat, property, value);
}

double TeachPanel::SingleStudentPropertyChange(NewStudentSitDisplay& seat, ClassStudentProperty property,
                                               double value) {
    // Attention goes straight to the pupil's state in the lesson, while mood and affection go
    // through the seat. A property not listed here changes nothing and gives 0.
    if (property == ClassStudentProperty::注意力) return seat.inClass->ChangeNoticeValue(value);
    if (property == ClassStudentProperty::心情) return seat.GainHappiness(value);
    if (property == ClassStudentProperty::好感度) return seat.GainFavorite(value);
    return 0;
}

std::vector<double> TeachPanel::AllStudentPropertyChange(StudentProperty property, double value) {
    std::vector<double> changes;
    for (const Ref<NewStudentSitDisplay>& seat : AvalibleStudentSitDisplays)
        changes.push_back(seat->GainValue(property, value));
    return changes;
}

void TeachPanel::StudentGainProperties(StudentProperty property, double value, const engine::Image& picture) {
    for (const Ref<NewStudentSitDisplay>& seat : AvalibleStudentSitDisplays) {
        // The child has it at once, also when the game is closed before the picture arrives.
        const double change = seat->inClass->Book(property, value);
        // Only the display waits for the picture. The booked change is captured, so the text shows
        // what Book returned even where that differs from value.
        UIManager::Instance()->GenerateImgToPos(
            picture, picture.Object(), seat->GainLettarADisplay->Object(),
            {seat.Get(), [seat, property, change] { seat->ShowGain(property, change); }});
    }
}

std::vector<double> TeachPanel::AllStudentPropertyChangeButNoDisplay(StudentProperty property, double value) {
    std::vector<double> changes;
    for (const Ref<NewStudentSitDisplay>& seat : AvalibleStudentSitDisplays)
        changes.push_back(seat->GainValueButNoDisplay(property, value));
    return changes;
}

void TeachPanel::AllStudentLoseNotice(float value) {
    for (const Ref<NewStudentSitDisplay>& seat : AvalibleStudentSitDisplays)
        seat->inClass->ChangeNoticeValue(-value);
}

void TeachPanel::AllStudentNextstep() {
    for (const Ref<NewStudentSitDisplay>& seat : AvalibleStudentSitDisplays) seat->NextStep();
}

double TeachPanel::StudentPropertyChangeButNoDisplay(const std::string& studentName, StudentProperty property,
                                                     double value) {
    for (const Ref<NewStudentSitDisplay>& seat : AvalibleStudentSitDisplays) {
        if (seat->thisStudent->StudentName == studentName)
            return seat->GainValueButNoDisplay(property, value);
    }
    return 0;
}

void TeachPanel::AllStudentGainBuff(const NV_StudentBuff& buff) {
    // The class list is used here and not the seats, so a pupil without a seat gets the buff too.
    // The seats are refreshed afterwards, when the buffs are in place.
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent())
        pupil->AddBuff(buff);
    for (const Ref<NewStudentSitDisplay>& seat : AvalibleStudentSitDisplays) seat->UpdateDisplayAtClass();
}

void TeachPanel::GainTeachProcess(int value) {
    newTeachProcessDisplay->GainTeachProcess(value);
}

void TeachPanel::ShowCardType() {
    SoundManager::Instance()->PlayComfirmSound();
    UIManager::Instance()->ShowPanel("BeikePanel",
                                     std::make_shared<BeikePanelContext>(BeikePanelShowType::CardType), true);
}

void TeachPanel::ShowClassAlarm(const std::string& text) {
    classAlarm->ShowClassAlarm(text);
}

std::vector<std::shared_ptr<StudentEvent>> TeachPanel::SelectInClassEvent(int num) {
    return StudentAndCourseManager::Instance()->SelectInClassEvent(num, InClassEventHasShowID);
}
