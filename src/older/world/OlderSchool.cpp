/*
 * Brings the player into the older school, back to its saved game or out again, and runs its
 * openings, its yearly gift and the end of its day. The static entry points go through the title
 * panel and leave the wanted opening in a static variable. GameInit then runs LoadGame or
 * OldGameBeggin, and LoadGame falls back to OldGameBeggin when there is nothing it can continue.
 * OldGameBeggin takes the opening out of the variable and chooses between the animated start, the
 * start with words and the walk.
 */
#include "older/world/OlderSchool.h"

#include "base/OlderRoads.h"
#include "base/SaverManager.h"
#include "day/DemoBeggin.h"
#include "day/GameManager.h"
#include "day/LoadGamePanel.h"
#include "engine/Settings.h"
#include "exams/EnddingSystem.h"
#include "older/lessons/NewBeforeClass.h"
#include "older/OlderLessons.h"
#include "older/pupils/OlderPupil.h"
#include "older/world/GameSaver.h"
#include "pupils/StudentAndCourseManager.h"
#include "speech/DialogeManeger.h"
#include "teacher/AchivementManager.h"
#include "teacher/Player.h"
#include "ui/OpenScreen.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"
#include "village/GameSceanManager.h"
#include "village/letters/LetterBox.h"
#include "village/people/CharacterManager.h"
#include "visits/VisitHomeTablePanel.h"

COMPONENT(OlderSchool)

namespace {

constexpr int MoneyToSettleDown = 500;

// Each constant ties a label to an entry point. They are built at namespace scope with no
// OlderSchool object at hand, so their targets have to be static members.
const OlderRoad begin("老学校：新的开始", OlderSchool::NewGame);
const OlderRoad beginAtOnce("老学校：不看开场", OlderSchool::TextBeggin);
const OlderRoad goOn("老学校：接着上次", OlderSchool::Continue);
const OlderRoad walk("老学校：只在村里走走", OlderSchool::DemoBeggin);
const OlderRoad quickDay("只上一天", OlderSchool::QuickDay);
const OlderRoad anotherQuickDay("再上一天", OlderSchool::AnotherQuickDay);
const OlderRoad leave("回到标题", OlderSchool::Leave);

} // namespace

// Through the title, as if somebody had pressed it there.
void OlderSchool::EnterBy(void (LoadGamePanel::*way)(), Opening how) {
    // The panel is looked up when press runs, not when it is built, because on the way through
    // ReturnToMain there is no title panel yet.
    const auto press = [way] {
        const auto title = UIManager::Instance()->GetExistPanel<LoadGamePanel>("LoadGamePanel");
        (title.Get()->*way)();
    };
    // The opening is stored only in a branch that goes ahead. A request refused by CanGoElsewhere
    // therefore leaves nothing behind for a later start.
    if (UIManager::Instance()->CheckExistPanel("LoadGamePanel")) {
        opening = how;
        press();
    } else if (UIPanelManager::CanGoElsewhere()) {
        opening = how;
        GameManager::Instance()->ReturnToMain(press);
    }
}

void OlderSchool::NewGame() {
    if (IsSure()) EnterBy(&LoadGamePanel::NewGame);
}
void OlderSchool::TextBeggin() {
    if (IsSure()) EnterBy(&LoadGamePanel::NewGame, Opening::Words);
}
// Without a save the answer is true at once. With one, the first call sets hasAsked, warns and
// returns false; the second takes the flag back and returns true, and a third would ask again.
// NewGame and TextBeggin share the flag, so one can confirm the other.
bool OlderSchool::IsSure() {
    if (!GameManager::Instance()->Check有存档() || std::exchange(hasAsked, false)) return true;
    hasAsked = true;
    UIManager::Instance()->ShowWarning("老学校里还有一个班没教完。再点一次，就从头开始。");
    return false;
}
void OlderSchool::DemoBeggin() {
    EnterBy(&LoadGamePanel::NewGame, Opening::Walk);
}
void OlderSchool::Continue() {
    if (!GameManager::Instance()->Check有存档())
        return UIManager::Instance()->ShowWarning("老学校里还没有上过课呢。");
    // The opening becomes Whole here, which counts when LoadGame cannot use the save and starts a
    // new game instead.
    EnterBy(&LoadGamePanel::Continue);
}
void OlderSchool::Leave() {
    if (UIPanelManager::CanGoElsewhere()) GameManager::Instance()->ReturnToMain();
}

void OlderSchool::QuickDay() {
    EnterBy(&LoadGamePanel::NewShortGame);
}
void OlderSchool::AnotherQuickDay() {
    EnterBy(&LoadGamePanel::ContinueShortGame);
}

void OlderSchool::Init() {
    GameManager::Instance()->OlderSchool = this;
    IsGiftActive = false;
}

void OlderSchool::GameInit() {
    // Registered before either branch, because a new game saves during its opening and needs the
    // conversion to the older form by then.
    SaverManager::Instance()->KeepIn(FileName,
                                     [this](std::vector<SaverKeyValuePairs>& pairs) { ToOlderForm(pairs); });
    if (GameManager::CurrenGameBegginType == GameBegginType::LoadGame) {
        LoadGame();
    } else {
        OldGameBeggin();
    }
}

void OlderSchool::LoadGame() {
    SaverFile& file = SaverManager::Instance()->CurrentGameSaveFile;
    if (file.IsEmpty()) return OldGameBeggin();
    // Fetched only to log its length; the records themselves come from file.valuePairs.
    const std::string text = GetWorld().Get<engine::Settings>().GetText(FileName);
    engine::log::Warning("fileStreamLength=" + std::to_string(text.size()) + "位");
    bool isReadable = true;
    try {
        FromOlderForm(file.valuePairs);
    } catch (const std::runtime_error& error) {
        engine::log::Warning("the game of the older school cannot be continued: " +
                             std::string(error.what()));
        isReadable = false;
    }
    // CanContinue is asked only after FromOlderForm has gone through without an error, so it does
    // not judge half-read records.
    if (isReadable && GameManager::Instance()->CanContinue()) {
        GameManager::Instance()->ContinueGame();
        // Who had one before there was an achievement for it
        if (Player::Instance()->HasBicycle()) AchivementManager::Instance()->DoAchivement("有车一族");
        return;
    }
    UIManager::Instance()->ShowWarning("这份存档读不出来了。它会原样留着，你可以重新开始。");
    OldGameBeggin();
}

// Replaces each pupil of the current generation with an OlderPupil built from it. The loop
// variable is a reference, so the roster itself changes, while pointers taken earlier still hold
// the former objects.
void OlderSchool::LoadSaver() {
    if (!GameManager::Instance()->School()) return;
    for (auto& pupil : StudentAndCourseManager::Instance()->studentAndCourseData.currentGenerationStudent)
        pupil = std::make_shared<OlderPupil>(*pupil);
}

void OlderSchool::OldGameBeggin() {
    // Reading the opening also resets it to Whole, so a request counts for one start only.
    const Opening how = std::exchange(opening, Opening::Whole);
    GenerateStudent();
    // The walk gets a new class as well, but returns before a saved game is set aside.
    if (how == Opening::Walk) return Test();
    if (GameManager::Instance()->HasSavedGame()) SaverManager::Instance()->SetCurrentGameAside();
    GameManager::Instance()->IsGainGiftThisYear = false;
    ArrangeMorning();
    if (how == Opening::Words) return GameTextBeggin();
    Start(DoNewGame());
}

void OlderSchool::ArrangeMorning() {
    EnddingSystem::Instance()->IsCheckingEnddingAchive();
    CharacterManager::Instance()->DetaimineTodayCharacterStat();
    GameManager::Instance()->SetMorning();
    OlderLessons::Instance()->Mornings.ArrangeTodayStudentMorningEvent();
    LetterBox::Instance()->letterCommander.ArrangeTodayLetter();
}

Routine OlderSchool::DoNewGame() {
    GameManager& game = *GameManager::Instance();
    co_await game.BegginCover->GameBegginAni();
    game.ShowMorning(game.SelectDayBegginWords(),
                     [] { UIPanelManager::Instantce->ShowBegginingInduction(); });
    // The cover goes only after ShowMorning has been called, so the morning is set up behind it.
    game.BegginCover->Object().SetActive(false);
    SaverManager::Instance()->SaverCurrentGameData();
    GameManager::Instance()->Set有存档();
}

void OlderSchool::GameTextBeggin() {
    SaverManager::Instance()->SaverCurrentGameData();
    GameManager::Instance()->Set有存档();
    SayMyself(GameManager::Instance()->SelectDayBegginWords(), [this] {
        // Raised before CheckEverYearGift, which ends with a save, so that save is made with the
        // flag already set.
        GameManager::Instance()->IsGainGiftThisYear = true;
        CheckEverYearGift([] { UIPanelManager::Instantce->ShowBegginingInduction(); });
    });
}

// Free time, and nothing of it is kept.
void OlderSchool::Test() {
    SaverManager::Instance()->isResting = true;
    CharacterManager::Instance()->DetaimineTodayCharacterStat();
    Today::Instance()->CurrentGameStat = SaverPoint::FreeAcion;
    GameSceanManager::Instance()->MoveToCurrentScean();
    UIPanelManager::Instantce->ShowTheRestNormalUI();
}

void OlderSchool::GenerateStudent() {
    OlderLessons& lessons = *OlderLessons::Instance();
    lessons.studentGenerator.GenerateStudent();
    // front() needs at least one pupil, so the generator has to run before this.
    lessons.Courses.NewGameYearBeggin(
        StudentAndCourseManager::Instance()->GetCurretnGenerationStudent().front()->StudentID);
    lessons.Courses.LockSubjects();
}

void OlderSchool::BegginSchoolDay() {
    StudentAndCourseManager::Instance()->studentAndCourseData.todayHomeWorkNum = 0;
    OlderSchoolDay::SetClassMorningUI();
}

std::vector<OneSentenceEventStr> OlderSchool::DayEnd() {
    // All of it has come true when it is told.
    GameManager::Instance()->IsNightPending = false;
    StudentMorningEvents& mornings = OlderLessons::Instance()->Mornings;
    // Arranged before the sentences are collected, so the returned list tells of the new
    // arrangement.
    mornings.ArrangeTodayStudentMorningEvent();
    return mornings.GetStudentMorningOneSentenceEventStr();
}

void OlderSchool::CheckEverYearGift(Action afterwards) {
    // exchange returns the former value: on the first call that is false, so isFirst is true and
    // the 500 are paid; later calls find true and pay nothing. The pupils get their yearly quality
    // either way.
    const bool isFirst = !std::exchange(IsGiftActive, true);
    if (isFirst) Player::Instance()->GainMoneyAndSound(MoneyToSettleDown);
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent())
        OlderLessons::Instance()->studentGenerator.GiveYearlyQuality(*pupil);
    UIPanelManager::Instantce->ShowGainEveryearGood(isFirst, std::move(afterwards));
    SaverManager::Instance()->SaverCurrentGameData();
}

void OlderSchool::ArrangeHomeVisit() {
    OpenScreen<VisitHomeTablePanel>(UIPanelManager::Instantce->Object()).SetVisitHomeTablePanel();
}
