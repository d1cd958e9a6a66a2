// The seats and boards of the lessons before today's.

#include "classroom/events/TripleGameCommander.h"
#include "classroom/NewStudentSitDisplay.h"
#include "classroom/TeachPanel.h"
#include "gallery/Room.h"
#include "older/cardroom/CardSystem.h"
#include "older/cardroom/MyCard.h"
#include "older/cardroom/NewNewStudentSit.h"
#include "older/ClassDressing.h"
#include "older/lessons/ClassEventDisplayBoard.h"
#include "older/lessons/StudentEventPanel.h"
#include "older/NewAtmosphereDisplay.h"
#include "older/OldClassroom.h"
#include "older/StudentSit.h"
#include "older/swapping/TripleGameBoard.h"
#include "pupils/events/Condition.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "quickday/OptionDisplay.h"
#include "quickday/ShortGameClassEvent.h"
#include "quickday/ShortGameClassPanel.h"
#include "teacher/Player.h"
#include "ui/UIAnimation.h"

namespace {

// The list of the current generation must hold at least one pupil, as front() is called without a
// check. The shared_ptr is handed on, not a copy of the pupil.
std::shared_ptr<StudentInfoNew> AnyPupil() {
    return StudentAndCourseManager::Instance()->GetCurretnGenerationStudent().front();
}

// A CardClassroom has to be in the current world before this is called, because the result of Find
// is followed at once. This also holds for the demonstrations that never touch their stage but
// build a lesson or a commander from these tables.
const CardroomTables& Tables() {
    return World::Current().Find<CardClassroom>()->Tables();
}

// A seat of old in the middle of the pane, with a child that listens
StudentSit& SeatOfOld(gallery::Stage& stage) {
    auto& seat = stage.Make<StudentSit>("OldSeat");
    seat.SitStudentImmidiatly(AnyPupil());
    // Built by hand from the stat list and put in place of whatever commander the seat had. It has
    // to be begun before the seat is handed out, since callers go on to read its current stat
    // through DoingOf.
    seat.statCommander = std::make_shared<StudentStatCommander>(Tables().StatList);
    seat.statCommander->NewNewssBeggin();
    return seat;
}

// Unlike SeatOfOld, this assigns no commander. Callers follow statCommander straight away, so
// seating the pupil must already have provided one.
NewNewStudentSit& SeatByDiscipline(gallery::Stage& stage) {
    auto& seat = stage.Make<NewNewStudentSit>("NewNewStudentSit");
    seat.SitStudentImmidiatly(AnyPupil());
    return seat;
}

// The whole room, small enough for the pane
OldClassroom& ClassOfOld(gallery::Stage& stage) {
    // The room is laid out at 1920 by 1080 and shrunk as a whole: at 0.57 it takes up about 1094
    // by 616.
    SceneObject& screen = stage.Read("<object size=\"1920 1080\"/>");
    screen.SetLocalScale(0.57f);
    // Made on a Stage around the scaled object and not on the pane itself, which is how the scale
    // reaches the room.
    return gallery::Stage(screen).Make<OldClassroom>("OldClassroom");
}

// CurrentStat is followed without a check, so the commander needs a stat before it is passed in.
std::string DoingOf(const StudentStatCommander& child) {
    return std::string(engine::NameOf(child.CurrentStat->StatName));
}

NewStudentSitDisplay& SeatOfToday(gallery::Stage& stage) {
    auto& seat = stage.Make<NewStudentSitDisplay>("ClassroomSeat");
    // Set before the seat is handed out, because callers read thisStudent from it at once.
    seat.SetStudentAtClass(AnyPupil());
    return seat;
}

// The relay of a classroom in which nobody sits yet
TripleGameCommander& Relay(gallery::Stage& stage) {
    TeachPanel& classroom = stage.Make<TeachPanel>("Teach_Panel");
    // Stopped first, so that no routine the panel has started by itself runs on beside the seating
    // in the next line. The seating must come before the return, as callers take the first or a
    // random pupil without checking that there is one.
    classroom.StopRoutines();
    classroom.SitStudentImmediatly();
    // The commander is looked up on the same object as the panel, so the Teach_Panel layout has to
    // carry both.
    return *classroom.Object().Get<TripleGameCommander>();
}

// A hand without places, of which the first card is played
std::string PlayFromHand(gallery::Stage& stage) {
    // Kept as a Ref and captured by value, because the callbacks stored on the hand are used after
    // this function has returned.
    const Ref<MyCard> hand =
        stage.Read("<object anchor=\"fill\"><MyCard CardPrefabs=\"HandCard\"/></object>").Get<MyCard>();
    // The lesson comes before all else, since the drawing and the final reading both go through
    // it.
    hand->lesson = std::make_shared<CardLesson>(Tables(), CardroomWay{});
    hand->lesson->DrawCard(4);
    // This callback drops the play and only clears IsCardOperating, so it adds no effect of the
    // card to the lesson. Both callbacks are set before the dealing starts, so that they are in
    // place for the first card on the table.
    hand->PlayCard = [hand](const CardLesson::Play&) { hand->IsCardOperating = false; };
    // A click starts DoPlayCard as a routine of the hand, for the card that was clicked.
    hand->ClickCard = [hand](CarDisplay& card) { hand->Start(hand->DoPlayCard(&card)); };
    hand->Start(hand->DealCards());
    // Read as soon as the dealing has been started, so cards clicked later do not show in this
    // figure.
    return std::to_string(hand->lesson->GetActionPoint()) + "min";
}

// The teacher answers on the blackboard what is asked before a lesson.
template<auto Operation>
std::string Answer(gallery::Stage& stage) {
    ClassEventDisplayBoard& board = stage.Make<ClassEventDisplayBoard>("NewBeforeClass");
    // Switched on before the operation runs, because the operation is called directly here, on a
    // board that was only just made.
    board.BlackBorad->Object().SetActive(true);
    (board.*Operation)();
    return "";
}

// An answer in a lesson, one to a question of a quick day, and one to anything else
std::string ShowAnswers(gallery::Stage& stage) {
    // Each call reads a new object with an OptionDisplay of its own, so the three forms of
    // SetOption below do not write over one another. The places lie 150 apart: -150, 0 and 150.
    const auto row = [&stage](const std::string& place) {
        return stage
            .Read("<object style=\"lessonOption\" at=\"" + place +
                  "\" active=\"true\"><OptionDisplay Title=\"Title\" Discript=\"Meaning\"/></object>")
            .Get<OptionDisplay>();
    };
    ClassProcess lesson = *ClassProcess::ArrangeTodayClass(ClassCatogery::古诗词);
    // Bound by reference and read again in the last line, so the options behind it have to stay
    // where they are until then. The first step must offer at least one option.
    const Options& answer = lesson.ClassBeggin()->Event.OptionsList.front();
    row("0 -150")->SetOption(answer, {}, lesson);
    // The name of the option is only the bracketed mark for the right answer. The ContentElement
    // brings the poem's line with its blank, then the line that follows it in the poem, then a
    // later line of the same poem.
    row("0 0")->SetOption({.OptionName = "[正确答案]", .AtionConsum = 2}, {},
                          ContentElement{"床前明月光，____。", "疑是地上霜", "低头思故乡"});
    // The shortest form, with a plain text and neither Options nor a lesson.
    row("0 150")->SetOption("布置一些作业", {});
    return answer.OptionName;
}

// Each entry makes its seat or room anew through the helpers above, or reads it from markup. The
// returned text is a figure or a name read back after the call, and it is empty where the picture
// on the stage is the result.
const gallery::Room seats(
    "旧座位",
    {
        {"NewStudentSitDisplay::SetStudentAtClass",
         [](gallery::Stage& stage) { return SeatOfToday(stage).thisStudent->StudentName; }},
        {"NewStudentSitDisplay::ChangeClickEvent",
         [](gallery::Stage& stage) {
             std::string clicked;
             NewStudentSitDisplay& seat = SeatOfToday(stage);
             seat.ChangeClickEvent(
                 [&clicked](NewStudentSitDisplay* each) { clicked = each->thisStudent->StudentName; });
             // Called directly in place of a real click, so the name is already in clicked when
             // the lambda returns it.
             seat.PointerClicked();
             // The callback holds the local clicked by reference. It is replaced by an empty one
             // before the return, or a later click on the seat would write to a variable that is
             // gone.
             seat.ChangeClickEvent({});
             return clicked;
         }},
        {"NewStudentSitDisplay::ChangeToTeachingMode",
         [](gallery::Stage& stage) {
             SeatOfToday(stage).ChangeToTeachingMode();
             return "";
         }},
        {"NewStudentSitDisplay::ChangeToNomalMode",
         [](gallery::Stage& stage) {
             // The seat is new and has not been in teaching mode, so this shows the normal mode
             // set from the first state and not the way back from teaching.
             SeatOfToday(stage).ChangeToNomalMode();
             return "";
         }},
        {"TripleGameCommander::RandomStudentPropertyChange",
         [](gallery::Stage& stage) {
             TripleGameCommander& relay = Relay(stage);
             // Everyone loses 5 attention first, then one pupil gains 3 mood. Only the second call
             // names a pupil, and its result is followed without a check.
             relay.AllStudentPropertyChange(ClassStudentProperty::注意力, -5);
             return relay.RandomStudentPropertyChange(ClassStudentProperty::心情, 3)->StudentName;
         }},
        {"TripleGameCommander::SingleStudentPropertyChange",
         [](gallery::Stage& stage) {
             TripleGameCommander& relay = Relay(stage);
             // The handle is copied out of the list, so it stays usable even if the list was only
             // a temporary. At least one seat must be available.
             const auto pupil = relay.AvalibleStudentSitDisplays().front();
             return engine::GeneralText(relay.SingleStudentPropertyChange(*pupil, StudentProperty::Bulb, 2));
         }},
        {"TripleGameCommander::GetRandomStudent",
         [](gallery::Stage& stage) { return Relay(stage).GetRandomStudent()->StudentName; }},
        {"TripleGameCommander::SelectStudent",
         [](gallery::Stage& stage) {
             TripleGameCommander& relay = Relay(stage);
             // The call answers whether a pupil fits and also leaves that pupil in
             // currentSelectStudent, which is therefore read only when found is true. The limit is
             // passed as text: "1" asks for attention above 1.
             const bool found = relay.SelectStudent({ConditionType::存在和挑选学生注意力大于, "1"});
             return found ? relay.currentSelectStudent->thisStudent->StudentName : "nobody";
         }},
        {"StatCardCoefficent::LosePatience",
         [](gallery::Stage&) {
             StatCardCoefficent child;
             // Recovers before losing, so that the figure shows what a single loss leaves of a
             // refreshed patience.
             child.PatienceRecover();
             child.LosePatience();
             return std::to_string(child.NowPatience);
         }},
        {"OldClassroom::GameBeggin",
         [](gallery::Stage& stage) {
             const Ref<OldClassroom> room = &ClassOfOld(stage);
             // The comma drops the result of Start and makes the empty text the return value. The
             // routine may still be going on after the lambda has returned.
             return room->Start(room->GameBeggin()), "";
         }},
        {"OldClassroom::ChangeStat",
         [](gallery::Stage& stage) {
             const Ref<OldClassroom> room = &ClassOfOld(stage);
             // GameBeggin is not run in this demonstration, so the pupils are placed by hand
             // before their stats change.
             room->ArrangeStudentSit();
             return room->Start(room->ChangeStat()), "";
         }},
        {"ClassProcess::SetClassBegginInfo",
         [](gallery::Stage& stage) {
             OldClassroom& room = ClassOfOld(stage);
             ClassProcess lesson = *ClassProcess::ArrangeTodayClass(ClassCatogery::古诗词);
             // Copied and not referenced, because SelectOption works on the same lesson before the
             // name and the effect are read.
             const Options choice = lesson.SetClassBegginInfo(room)->Event.OptionsList.front();
             lesson.SelectOption(choice, room);
             return choice.OptionName + "：" + choice.OptionEffect;
         }},
        {"StudentSit::StudentTurn",
         [](gallery::Stage& stage) {
             StudentSit& seat = SeatOfOld(stage);
             // The discipline changes before the turn is started, so the turn already works with
             // the extra 10.
             seat.DisciplineChange(10);
             seat.Start(seat.StudentTurn());
             // Gives the stat twice, as the seat's number and as the commander's name for it. Both
             // are read right after the start, so whatever the turn does after a wait is not in
             // the text.
             return std::to_string(seat.GetNowStatType()) + " " + DoingOf(*seat.statCommander);
         }},
        {"StudentSit::BehaveBetter",
         [](gallery::Stage& stage) {
             StudentSit& seat = SeatOfOld(stage);
             seat.Start(seat.BehaveBetter());
             // Read right after the start as well, so it leaves out whatever BehaveBetter changes
             // later on.
             return DoingOf(*seat.statCommander);
         }},
        {"StudentSit::ChangeStudentStat",
         [](gallery::Stage& stage) {
             StudentSit& seat = SeatOfOld(stage);
             // The stat is asked of the seat but read back from its commander, so the text shows
             // what has reached the commander.
             seat.ChangeStudentStat(StatName::瞌睡);
             return DoingOf(*seat.statCommander);
         }},
        {"NewNewStudentSit::SitStudent",
         [](gallery::Stage& stage) { return DoingOf(*SeatByDiscipline(stage).statCommander); }},
        {"NewNewStudentSit::DisciplineAutoChange",
         [](gallery::Stage& stage) {
             NewNewStudentSit& seat = SeatByDiscipline(stage);
             // A lesson that nobody can bear
             seat.DisciplineAutoChange(8, static_cast<int>(ClassAtmosphereStat::煎熬));
             // Started after the discipline change, so that the turn finds the changed value.
             seat.Start(seat.StudentTurn());
             return DoingOf(*seat.statCommander);
         }},
        {"NewNewStudentSit::GainKownlege",
         [](gallery::Stage& stage) {
             // Shows the gain that the call reports and not the 2.5 put in, so a difference
             // between the two becomes visible.
             return engine::GeneralText(SeatByDiscipline(stage).GainKownlege(2.5f, CourseType::数学课));
         }},
        {"NewNewStudentSit::HappinessGain",
         [](gallery::Stage& stage) { return std::to_string(SeatByDiscipline(stage).HappinessGain(3)); }},
        {"StudentSit::GainKownlege",
         [](gallery::Stage& stage) {
             // The amount is the 2.5 of the NewNewStudentSit entry, but the course is English and
             // not maths, so the two texts differ in more than the kind of seat.
             return engine::GeneralText(SeatOfOld(stage).GainKownlege(2.5f, CourseType::英语课));
         }},
        {"StudentSit::GainRelationship",
         [](gallery::Stage& stage) { return engine::GeneralText(SeatOfOld(stage).GainRelationship(1.5f)); }},
        {"ClassItemAnimator::ShowStudentSit",
         [](gallery::Stage& stage) {
             OldClassroom& room = ClassOfOld(stage);
             // Has to come first, since NoEmptySit is read in the next line and is meant to hold
             // the seats that are taken.
             room.SitStudentImmidiatly();
             room.items->ShowStudentSit(room.NoEmptySit);
             return "";
         }},
        {"NewStudentSits::ShowStudentSit",
         [](gallery::Stage& stage) {
             stage
                 .Read("<object anchor=\"fill\"><NewStudentSits StudentSitList=\"Row/*\"/><object "
                       "name=\"Row\" anchor=\"fill\">"
                       "<object style=\"panel\" at=\"-260 0\" size=\"200 160\"><UIAnimation/></object>"
                       "<object style=\"panel\" size=\"200 160\"><UIAnimation/></object>"
                       "<object style=\"panel\" at=\"260 0\" size=\"200 "
                       "160\"><UIAnimation/></object></object></object>")
                 .Get<NewStudentSits>()
                 ->ShowStudentSit();
             return "";
         }},
    });

// Entries here that take no name for their stage still build on Tables() where they need a lesson
// or a commander, so they rely on the world and not on the pane.
const gallery::Room boards(
    "旧黑板",
    {
        {"StudentStatCommander::NewClassBeggin",
         [](gallery::Stage&) {
             StudentStatCommander child(Tables().StatList);
             // Set before the class begins, so that the first stat is settled with these
             // coefficients in place. Only the middle one is other than 0.
             child.cardCoefficent.ChangeCoefficent(0, 1, 0);
             child.NewClassBeggin();
             return DoingOf(child);
         }},
        {"CardLesson::NewDoEndTurn",
         [](gallery::Stage&) {
             CardLesson lesson(Tables(), {});
             // Nothing is drawn by hand beforehand, so the cards counted below are those the
             // lesson deals out by itself.
             lesson.NewDoEndTurn();
             return std::to_string(lesson.hand.size()) + " / " + std::to_string(lesson.GetActionPoint()) +
                    "min";
         }},
        {"CardActivity::PlayCard",
         [](gallery::Stage&) {
             CardLesson lesson(Tables(), {});
             // Lives outside the CardActivity, which is a temporary and gone after its statement.
             // The effects of the card are collected in this object and read from it afterwards.
             CardLesson::Play play;
             CardActivity(lesson, play).PlayCard("解答难题");
             return "知识+" + std::to_string(play.knowledgeForListeners);
         }},
        {"ClassAtmosphere::DeterminCurrentClassAtmosphere",
         [](gallery::Stage&) {
             // The 15 stands once in the text and once in the value, and the two have to be
             // changed together.
             return "15℃ " + ClassAtmosphere{.ClassAtmosphereValue = 15}.DeterminCurrentClassAtmosphere();
         }},
        {"ClassAtmosphere::time",
         [](gallery::Stage&) {
             CardLesson lesson(Tables(), {});
             // Spent in one call and not minute by minute. The 40 in the text below is typed by
             // hand and must follow this number.
             lesson.ClassHourComsum(40);
             return "40分钟，" + std::to_string(lesson.classAtmosphere.time) + "步";
         }},
        {"NewAtmosphereDisplay::ShowAtmosphere",
         [](gallery::Stage& stage) {
             auto& meter = stage.Make<NewAtmosphereDisplay>("ClassMood");
             meter.Object().SetActive(true);
             // The value changes before it is judged, because the name returned is the one that
             // the judging call leaves in CurrentAtmosphere.
             meter.CLassAtmosphereChange(31);
             meter.NewDeterminCurrentClassAtmosphere();
             return std::string(engine::NameOf(meter.CurrentAtmosphere));
         }},
        {"NewAtmosphereDisplay::DeterminCurrentClassAtmosphere",
         [](gallery::Stage& stage) {
             auto& meter = stage.Make<NewAtmosphereDisplay>("ClassMood");
             meter.Object().SetActive(true);
             meter.CLassAtmosphereChange(31);
             // A change by time comes on top of the 31, so this entry differs from the one above
             // in its input as well as in the call that judges it.
             meter.CLassAtmosphereChangeByTime(1);
             meter.DeterminCurrentClassAtmosphere();
             return std::string(engine::NameOf(meter.CurrentAtmosphere));
         }},
        {"MyCard::DealCards", &PlayFromHand},
        {"StudentStatCommander::TurnCount",
         [](gallery::Stage&) {
             StudentStatCommander child(Tables().StatList);
             // The commander has not been begun, so the count is that of a new object after
             // exactly one change.
             child.NewNewStudentStatChange(1);
             return std::to_string(child.TurnCount);
         }},
        {"StudentStatCommander::ChangeCardStat",
         [](gallery::Stage&) {
             StudentStatCommander child(Tables().StatList);
             // Judged by the patience in the coefficients and not by the stat, so the text does
             // not tell which stat was reached.
             child.ChangeCardStat();
             return "耐心：" + std::to_string(child.cardCoefficent.NowPatience);
         }},
        {"ClassEventDisplayBoard::DetermineTodayCourseNum4",
         Answer<&ClassEventDisplayBoard::DetermineTodayCourseNum4>},
        {"ClassEventDisplayBoard::DetermineTodayCourseNum6",
         Answer<&ClassEventDisplayBoard::DetermineTodayCourseNum6>},
        {"ClassEventDisplayBoard::DetermineTodayCourseNum8",
         Answer<&ClassEventDisplayBoard::DetermineTodayCourseNum8>},
        {"ClassEventDisplayBoard::ConfirmLittleExamContinue",
         Answer<&ClassEventDisplayBoard::ConfirmLittleExamContinue>},
        {"ClassEventDisplayBoard::GivePop", Answer<&ClassEventDisplayBoard::GivePop>},
        {"ClassEventDisplayBoard::DontGive", Answer<&ClassEventDisplayBoard::DontGive>},
        {"StudentEventPanel::Praise",
         [](gallery::Stage& stage) {
             stage.Make<StudentEventPanel>("NewBeforeClass").Praise();
             // Belongs to the shared Player and not to the panel, so it also carries what was
             // spent through the same Player before.
             return std::to_string(Player::Instance()->ActionPoint);
         }},
        {"ClassEventDisplayBoard::ShowClassResult",
         [](gallery::Stage& stage) {
             // Called without switching on the blackboard by hand, unlike the entries that go
             // through Answer.
             stage.Make<ClassEventDisplayBoard>("NewBeforeClass").ShowClassResult();
             return "";
         }},
        {"ShortGameClassPanel::ReviewBeggin",
         [](gallery::Stage& stage) {
             stage.Make<ShortGameClassPanel>("ShortGameClassPanel").ReviewBeggin(SelectCourseType::复习);
             return "";
         }},
        {"SpecialEventBox::ShowHownworkChoice",
         [](gallery::Stage& stage) {
             ShortGameClassPanel& panel = stage.Make<ShortGameClassPanel>("ShortGameClassPanel");
             // Switched on by hand, since the choice is opened directly and ReviewBeggin has not
             // run on this panel.
             panel.BlackBorad->Object().SetActive(true);
             panel.specialEventBox->ShowHownworkChoice();
             return "";
         }},
        {"OptionDisplay::SetOption", &ShowAnswers},
        {"TripleGameBoard::CheckHasEmptySlot",
         [](gallery::Stage&) {
             TripleGameBoard board;
             board.TripleGameBeggin();
             // Kept in a variable because the same question is asked again after the elements are
             // generated. In the text "empty" means that a free slot was found, and "full" that
             // there was none.
             const bool before = board.CheckHasEmptySlot();
             board.TripleGameGenerateElement();
             // The first word is wrapped in a std::string, since two string literals cannot be
             // joined with a plus.
             return std::string(before ? "empty" : "full") + ", " +
                    (board.CheckHasEmptySlot() ? "empty" : "full");
         }},
        {"TripleGameElement::HasBasicReward",
         [](gallery::Stage&) {
             return TripleGameElement(TripleGameElementType::Bulb, 1).HasBasicReward() ? "yes" : "no";
         }},
        {"LessonWorth::GetTripleElementValueBuffs",
         [](gallery::Stage&) {
             LessonWorth worth;
             // The buff is built for Bulb and asked for by Bulb below. With another element here,
             // front() could meet an empty list. The 0.3 stands in the description and again in
             // the effect, so change both together.
             worth.OneClassBuff.push_back(
                 TripleElementValueBuff::Builder()
                     .SetCommonInfo("新粉笔", "[BulbImg]基础奖励+0.3")
                     .AddEffect(tripleElementValueType::addBasic, TripleGameElementType::Bulb, 0.3)
                     .SetTimeStep(5)
                     .SetMaxLayer(3, true)
                     .SetPositiveLayer(true)
                     .SetIsShowBuff(true)
                     .Build());
             return worth.GetTripleElementValueBuffs(TripleGameElementType::Bulb).front().BuffName;
         }},
    });

} // namespace
