#include "day/LoadGamePanel.h"

#include "day/GameManager.h"
#include "exams/GameDataPanel.h"
#include "exams/LifeRecords.h"
#include "teacher/AchivementManager.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

COMPONENT(LoadGamePanel)

void LoadGamePanel::OnEnter(ContextPtr context) {
    PellPanel::OnEnter(context);
    const auto& opened = dynamic_cast<const LoadGamePanelContext&>(*context);
    hasSaver = opened.hasSaver;
    BlackCover->Object().SetActive(true);
    Start(opened.LoadGameType == LoadGameType::StartPanel ? ShowOpening() : ShowReturnToMain());
}

Routine LoadGamePanel::ShowOpening() {
    co_await MyOpening->FadeInAndOut(0.5f, 0.75f);
    co_await BlackCover->FadeOut(1);
    if (GameManager::Instance()->CheckAgree()) {
        GameManager::Instance()->PassAgreement();
    } else {
        UIManager::Instance()->ShowAbovePanel("OpneningPanel", std::make_shared<BaseContext>());
    }
}

Routine LoadGamePanel::ShowReturnToMain() {
    co_await BlackCover->FadeOut(0.3f);
    EnterGame();
}

void LoadGamePanel::EnterGame() {
    Start(ShowButtons());
}

Routine LoadGamePanel::ShowButtons() {
    co_await Logo->FadeIn(0.3f);
    co_await (hasSaver ? GameContinueBtn : NewGameBegginBtn)->FadeIn(0.3f);
    co_await ShortGameBtn->FadeIn(0.3f);
    // Whoever has never played has nothing to look back at.
    if (!LifeRecords::Instance()->Games.empty()) co_await GameDataBtn->FadeIn(0.3f);
}

void LoadGamePanel::ShowGameDataPanel() {
    SoundManager::Instance()->PlayComfirmSound();
    GameStatisticSaver& numbers = AchivementManager::Instance()->gameStatisticSaver;
    numbers = LifeRecords::Instance()->Total();
    dataPanel->SetGameDataPanel(numbers);
}

void LoadGamePanel::CloseGameDataPanel() {
    SoundManager::Instance()->PlayComfirmSound();
    dataPanel->Start(dataPanel->FadeOutAndDestroy());
}

void LoadGamePanel::NewGameBeggin() {
    Leave();
    GameManager::Instance()->NewGameBegging();
}

void LoadGamePanel::ContinueGame() {
    if (GameManager::Instance()->CanContinue()) {
        Leave();
        GameManager::Instance()->ContinueGame();
        return;
    }
    UIManager::Instance()->ShowWarning("这份存档读不出来了。它会原样留着，你可以重新开始。");
    GameContinueBtn->Object().SetActive(false);
    NewGameBegginBtn->FadeIn();
}

void LoadGamePanel::ShortGameBeggin() {
    Leave();
    GameManager::Instance()->ShortGameBeggin();
}

void LoadGamePanel::Leave() {
    SoundManager::Instance()->PlayComfirmSound();
    uiAnimator->FadeOutAndDestroy();
}
