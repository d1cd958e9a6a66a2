#include "older/world/OlderSchool.h"

#include "base/OlderRoads.h"
#include "base/SaverManager.h"
#include "day/DemoBeggin.h"
#include "day/GameManager.h"
#include "day/LoadGamePanel.h"
#include "day/UIPanelManager.h"
#include "exams/EnddingSystem.h"
#include "older/lessons/NewBeforeClass.h"
#include "older/OlderLessons.h"
#include "older/pupils/OlderPupil.h"
#include "older/world/GameSaver.h"
#include "pupils/StudentAndCourseManager.h"
#include "teacher/Player.h"
#include "ui/OpenScreen.h"
#include "ui/UIManager.h"
#include "village/letters/LetterBox.h"
#include "village/people/CharacterManager.h"
#include "visits/VisitHomeTablePanel.h"

COMPONENT(OlderSchool)

namespace {

constexpr int MoneyToSettleDown = 500;

const OlderRoad begin("老学校：新的开始", OlderSchool::NewGame);
const OlderRoad goOn("老学校：接着上次", OlderSchool::Continue);
const OlderRoad leave("回到标题", OlderSchool::Leave);

// Through the title, as if somebody had pressed it there.
void EnterBy(void (LoadGamePanel::*way)()) {
    if (!UIPanelManager::CanGoElsewhere()) return;
    GameManager::Instance()->ReturnToMain([way] {
        const auto title = UIManager::Instance()->GetExistPanel<LoadGamePanel>("LoadGamePanel");
        (title.Get()->*way)();
    });
}

} // namespace

void OlderSchool::NewGame() {
    EnterBy(&LoadGamePanel::NewGame);
}
void OlderSchool::Continue() {
    EnterBy(&LoadGamePanel::Continue);
}
void OlderSchool::Leave() {
    if (UIPanelManager::CanGoElsewhere()) GameManager::Instance()->ReturnToMain();
}

void OlderSchool::Init() {
    GameManager::Instance()->OlderSchool = this;
    IsGiftActive = false;
}

void OlderSchool::GameInit() {
    SaverManager::Instance()->KeepIn(
        FileName, [this](std::vector<SaverKeyValuePairs>& pairs) { ToOlderForm(pairs); });
    if (GameManager::CurrenGameBegginType == GameBegginType::LoadGame) {
        LoadGame();
    } else {
        OldGameBeggin();
    }
}

void OlderSchool::LoadGame() {
    SaverFile& file = SaverManager::Instance()->CurrentGameSaveFile;
    if (file.IsEmpty()) return OldGameBeggin();
    bool isReadable = true;
    try {
        FromOlderForm(file.valuePairs);
    } catch (const std::runtime_error& error) {
        engine::log::Warning("the game of the older school cannot be continued: " + std::string(error.what()));
        isReadable = false;
    }
    if (isReadable && GameManager::Instance()->CanContinue()) return GameManager::Instance()->ContinueGame();
    UIPanelManager::Instantce->ShowGlobalMessage("这份存档读不出来了。它会原样留着，你可以重新开始。");
    OldGameBeggin();
}

void OlderSchool::LoadSaver() {
    if (!GameManager::Instance()->School()) return;
    for (auto& pupil : StudentAndCourseManager::Instance()->studentAndCourseData.currentGenerationStudent)
        pupil = std::make_shared<OlderPupil>(*pupil);
}

void OlderSchool::OldGameBeggin() {
    if (GameManager::Instance()->HasSavedGame()) SaverManager::Instance()->SetCurrentGameAside();
    GenerateStudent();
    Start(DoNewGame());
}

Routine OlderSchool::DoNewGame() {
    GameManager& game = *GameManager::Instance();
    game.IsGainGiftThisYear = false;
    EnddingSystem::Instance()->IsCheckingEnddingAchive();
    CharacterManager::Instance()->DetaimineTodayCharacterStat();
    game.SetMorning();
    OlderLessons::Instance()->Mornings.ArrangeTodayStudentMorningEvent();
    LetterBox::Instance()->letterCommander.ArrangeTodayLetter();
    co_await game.BegginCover->GameBegginAni();
    game.ShowMorning(game.SelectDayBegginWords(), [] { UIPanelManager::Instantce->ShowBegginingInduction(); });
    game.BegginCover->Object().SetActive(false);
    SaverManager::Instance()->SaverCurrentGameData();
}

void OlderSchool::GenerateStudent() {
    OlderLessons& lessons = *OlderLessons::Instance();
    lessons.studentGenerator.GenerateStudent();
    lessons.Courses.NewGameYearBeggin(
        StudentAndCourseManager::Instance()->GetCurretnGenerationStudent().front()->StudentID);
    lessons.Courses.LockSubjects();
}

void OlderSchool::BegginSchoolDay() {
    StudentAndCourseManager::Instance()->studentAndCourseData.todayHomeWorkNum = 0;
    OlderSchoolDay::ShowClass();
}

std::vector<OneSentenceEventStr> OlderSchool::DayEnd() {
    // All of it has come true when it is told.
    GameManager::Instance()->IsNightPending = false;
    StudentMorningEvents& mornings = OlderLessons::Instance()->Mornings;
    mornings.ArrangeTodayStudentMorningEvent();
    return mornings.GetStudentMorningOneSentenceEventStr();
}

void OlderSchool::CheckEverYearGift(Action afterwards) {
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
