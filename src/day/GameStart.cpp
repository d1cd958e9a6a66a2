// From the title into the game: a new one, or the one that was saved last.

#include "base/ManagerOfManagers.h"
#include "base/SaverManager.h"
#include "classroom/TeachPanel.h"
#include "day/BlackCover.h"
#include "day/ClassEventManager.h"
#include "day/DemoBeggin.h"
#include "day/GameManager.h"
#include "day/LoadGamePanel.h"
#include "day/UIPanelManager.h"
#include "exams/EnddingSystem.h"
#include "services/Services.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"
#include "village/GameScean.h"
#include "village/GameSceanManager.h"
#include "village/letters/LetterBox.h"
#include "village/people/CharacterManager.h"
#include "visits/HomeVisits.h"

void GameManager::GameBegginInit() {
    if (const auto& channel = GetWorld().Get<Services>().settings.channel)
        ManagerOfManagers::Instance()->packageChannel = *channel;
    const bool isReturning = ThisWorldType == GameWorld::ShortTimeWorld;
    UIManager::Instance()->ShowAbovePanel(
        "LoadGamePanel",
        std::make_shared<LoadGamePanelContext>(
            isReturning ? LoadGameType::RestartPanel : LoadGameType::StartPanel, HasSavedGame()));
}

void GameManager::ShortGameBeggin() {
    ThisWorldType = GameWorld::ShortTimeWorld;
    SaverManager::Instance()->isResting = true;
    ShortTimeWorldBeggin();
}

void GameManager::ReturnToMain() {
    Start(DoReturnToMain());
}

Routine GameManager::DoReturnToMain() {
    UIPanelManager& director = *UIPanelManager::Instantce;
    co_await director.BlackCover->ShowNomalBlackCover(0.5f);
    director.DestroyAllPanel();
    director.HideAllUI();
    const std::vector<Ref<PellPanel>> open = UIManager::Instance()->ActivePanels;
    for (const Ref<PellPanel>& panel : open) {
        if (panel) panel->DestroySelf();
    }
    if (const Ref<GameScean> place = GameSceanManager::Instance()->CurrentGameScean)
        place->Object().Destroy();
    ManagerOfManagers::Instance()->InitManagers();
    ThisWorldType = GameWorld::LongTimeWorld;
    SaverManager::Instance()->isResting = false;
    co_await director.BlackCover->uIAnimation->FadeOut(0.5f);
}

bool GameManager::HasSavedGame() const {
    return !SaverManager::Instance()->CurrentGameSaveFile.IsEmpty();
}

void GameManager::NewGameBegging() {
    // Only one that cannot be continued is still there now.
    if (HasSavedGame()) SaverManager::Instance()->SetCurrentGameAside();
    Start(DoNewGameBegging());
}

Routine GameManager::DoNewGameBegging() {
    EnddingSystem::Instance()->IsCheckingEnddingAchive();
    CharacterManager::Instance()->DetaimineTodayCharacterStat();
    SetMorning();
    LetterBox::Instance()->letterCommander.ArrangeTodayLetter();
    ClassEventManager::Instance()->DayGone();
    co_await BegginCover->GameBegginAni();
    ShowMorning(SelectDayBegginWords(), [] { UIPanelManager::Instantce->ShowBegginingInduction(); });
    BegginCover->Object().SetActive(false);
    SaverManager::Instance()->SaverCurrentGameData();
}

bool GameManager::CanContinue() const {
    return SaverManager::Instance()->CurrentGameIsReadable();
}

void GameManager::ContinueGame() {
    ManagerOfManagers::Instance()->GameContinueInit();
    if (IsNightPending) BookNight();
    switch (CurrentGameStat) {
    case SaverPoint::FreeAcion:
        GameSceanManager::Instance()->MoveToCurrentScean();
        UIPanelManager::Instantce->ShowTheRestNormalUI();
        UIPanelManager::Instantce->ShowDayInformPanel("精神恍惚了一下，现在我在哪？", [] {
            const HomeVisits::Pupils tour = HomeVisits::Instance()->Tour();
            if (!tour.empty()) UIPanelManager::Instantce->DoHomeVisit(tour);
        });
        break;
    case SaverPoint::AfterClass:
        GameSceanManager::Instance()->MovePlaceImmidiatly("教室早晨");
        UIManager::Instance()->ShowPanel(
            "Teach_Panel", std::make_shared<TeachPanelContext>(TeachPanelOpenType::LoadAfterClassSave));
        UIPanelManager::Instantce->HideAllUI();
        break;
    default:
        SetMorning();
        if (Timer.GetCurrentDayTimeProcess() == TimeProcess::中考日) {
            UIPanelManager::Instantce->BegginFinalExamSendStudent();
        } else {
            ShowMorning("好像梦到自己是手机里的人，好神奇啊。。。；等等。。手机到底是个啥呢？真奇怪的名字。",
                        {});
        }
    }
    checkSaverTransform();
}
