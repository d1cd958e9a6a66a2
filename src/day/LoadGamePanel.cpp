/*
 * Runs the title screen, from the opening pictures to the moment a game takes over. After a game
 * OnEnter leads straight to EnterGame; at program start the way goes through PlatformLogin, or
 * first through another panel if nothing has been agreed to. EnterGame lets the buttons fade in
 * once, in an order that depends on the channel. The buttons then go out either through Leave,
 * which closes the title at once, or through Enter, which loads another world behind the cover.
 */
#include "day/LoadGamePanel.h"

#include "base/ManagerOfManagers.h"
#include "day/GameManager.h"
#include "day/PlatformLogin.h"
#include "day/TitleNotices.h"
#include "day/UpdatePanel.h"
#include "engine/Toggle.h"
#include "engine/Tweens.h"
#include "exams/GameDataPanel.h"
#include "exams/LifeRecords.h"
#include "services/Services.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

#include <cmath>
#include <numbers>

COMPONENT(LoadGamePanel)

namespace {

// Steps behind the cover on the way to another world: meanwhile its screens are read ahead.
constexpr int LoadingProgress = 100;

bool IsOrvik() {
    return ManagerOfManagers::Instance()->packageChannel == PackageChannel::ORVIK;
}

} // namespace

void LoadGamePanel::OnEnter(ContextPtr context) {
    PellPanel::OnEnter(context);
    // The cast is to a reference, so a context of another type throws. Whoever opens this panel
    // has to pass a LoadGamePanelContext.
    const auto& opened = dynamic_cast<const LoadGamePanelContext&>(*context);
    hasSaver = opened.hasSaver;
    BlackCover->Object().SetActive(true);
    AgreeAllInfoDestop->onChange.Add(this, &LoadGamePanel::SetDestopAgree);
    BrisaText->SetActive(IsOrvik());
    PlatformPage->SetActive(GetWorld().Get<Services>().platform != nullptr);
    Start(opened.LoadGameType == LoadGameType::StartPanel ? ShowBrisaOpening() : ShowReturnToMain());
}

Routine LoadGamePanel::ShowBrisaOpening() {
    if (IsOrvik()) {
        co_await zhonggao->FadeInAndOut(0.5f, 0.75f);
        co_await brisaLogo->FadeInAndOut(0.5f, 0.75f);
        co_await BrisaOpening->FadeInAndOut(0.5f, 0.75f);
        co_await BlackCover->FadeOut(0.3f);
    } else {
        co_await MyOpening->FadeInAndOut(0.5f, 0.75f);
        co_await BlackCover->FadeOut(1);
    }
    // With an agreement on record PlatformLogin takes over and calls EnterGame when it is done.
    // Otherwise the buttons stay hidden and a panel opens above the title.
    if (PlatformLogin::Instance()->CheckAgree()) {
        PlatformLogin::Instance()->PassAgreement();
    } else {
        UIManager::Instance()->ShowAbovePanel("OpneningPanel", std::make_shared<BaseContext>());
    }
}

Routine LoadGamePanel::ShowReturnToMain() {
    co_await BlackCover->FadeOut(0.3f);
    EnterGame();
}

void LoadGamePanel::EnterGame() {
    // Several answers of the platform can end here, for example a timeout followed by a late
    // success. Only the first one shows the buttons.
    if (std::exchange(isOpen, true)) return;
    const PackageChannel channel = ManagerOfManagers::Instance()->packageChannel;
    // These two channels have the protection panel between the opening and the buttons; the others
    // go on directly.
    if (channel == PackageChannel::Forvale || channel == PackageChannel::Gimbal)
        return InitInfoProtectPanel();
    Start(ShowLoadGamePanelIos());
}

void LoadGamePanel::InitInfoProtectPanel() {
    if (protectPanel->IsAccepted()) {
        Start(ShowLoadGamePanelAni());
    } else {
        protectPanel->Object().SetActive(true);
    }
}

Routine LoadGamePanel::ShowLoadGamePanelIos() {
    co_await Logo->FadeIn(0.3f);
    // A saved game brings the button to continue, none brings the one for a new game. ContinueGame
    // swaps them if the save turns out to be unreadable.
    co_await (hasSaver ? GameContinueBtn : NewGameBegginBtn)->FadeIn(0.3f);
    if (IsOrvik()) {
        ShowAgreeAllInfoDestop();
        co_await ShowRecommandBtn->FadeIn(0.3f);
    }
    co_await ShowRest();
}

Routine LoadGamePanel::ShowLoadGamePanelAni() {
    co_await Logo->FadeIn(0.5f);
    co_await (hasSaver ? GameContinueBtn : NewGameBegginBtn)->FadeIn(0.5f);
    co_await ShowRecommandBtn->FadeIn(0.5f);
    co_await ShowRest();
}

Routine LoadGamePanel::ShowRest() {
    // Started without being awaited, so a slow version server does not hold back the remaining
    // buttons.
    Start(CheckVersionAndCheckApkInstall());
    co_await ShortGameBtn->FadeIn(0.3f);
    // Whoever has never played has nothing to look back at.
    if (!LifeRecords::Instance()->Games.empty()) co_await GameDataBtn->FadeIn(0.3f);
}

Routine LoadGamePanel::CheckVersionAndCheckApkInstall() {
    VersionServer* const server = GetWorld().Get<Services>().versionServer.get();
    if (!server) co_return;
    server->Ask();
    while (!server->IsOver()) co_await NextStep();
    // An empty answer leaves the update panel untouched.
    if (const auto newer = server->Answer())
        updatePanel->SetUpdatePanel(newer->type, newer->words, newer->address);
}

void LoadGamePanel::ShowAgreeAllInfoDestop() {
    AgreeAllInfoDestop->SetQuietly(PlatformLogin::Instance()->CheckAgree2());
    Tips->FadeIn();
}

void LoadGamePanel::SetDestopAgree(bool on) {
    PlatformLogin::Instance()->SetAgree2(on);
}

// Without the tick this warns and shakes the hint, and the caller has to stop. On channels other
// than ORVIK, CheckAgree2 is true at once.
bool LoadGamePanel::HasAgreed() {
    if (PlatformLogin::Instance()->CheckAgree2()) return true;
    UIManager::Instance()->ShowWarning("请认真阅读下方协议，打钩同意方能进入游戏！");
    GetWorld().Get<engine::Tweens>().Run(Tips->Object(), 0.5f, [](SceneObject& hint, float share) {
        // Ten times pi makes five full swings in the half second, while the width shrinks from 10
        // to 0. At a share of 0.05 the hint stands at 9.5, at 0.15 at -8.5, and at 1 it is back in
        // its place.
        const float swing = std::sin(10 * std::numbers::pi_v<float> * share);
        hint.SetDisplacement({10 * (1 - share) * swing, 0});
    });
    return false;
}

void LoadGamePanel::ShowLoginBtn() {
    // One has to be able to tick before one logs in.
    if (IsOrvik()) ShowAgreeAllInfoDestop();
    LoginBtn->FadeIn();
}

void LoadGamePanel::HideLoginBtn() {
    // The platform code also asks for this when the button was never shown, and then there is
    // nothing to fade.
    if (LoginBtn->Object().IsActive()) LoginBtn->FadeOutAndSetFalse();
}

void LoadGamePanel::TryLogin() {
    PlayComfirmSound();
    if (HasAgreed()) PlatformLogin::Instance()->ORVIKLogin();
}

void LoadGamePanel::PlayComfirmSound() {
    SoundManager::Instance()->PlayTouch("按钮2", 0.4f);
}

void LoadGamePanel::ShowRecommaderGame() {
    gameRecommandPanel->ShowThis();
}

void LoadGamePanel::ShowShilintishiPanel() {
    shilingtishiPanel->ShowShilingtishiPanel();
}

void LoadGamePanel::JumpToComfurence() {
    PlayComfirmSound();
    // The platform is used without a test, so this may only be called where there is one. OnEnter
    // hides PlatformPage where there is none.
    GetWorld().Get<Services>().platform->OpenGamePage(GamePage::Details);
}

void LoadGamePanel::ShowGameDataPanel() {
    PlayComfirmSound();
    dataPanel->SetGameDataPanel(LifeRecords::Instance()->Total());
}

void LoadGamePanel::CloseGameDataPanel() {
    PlayComfirmSound();
    // The routine is started on the data panel, so it belongs to that panel and not to the title.
    dataPanel->Start(dataPanel->FadeOutAndDestroy());
}

void LoadGamePanel::NewGameBeggin() {
    if (!HasAgreed()) return;
    Leave();
    GameManager::Instance()->NewGameBegging();
}

void LoadGamePanel::ContinueGame() {
    if (!HasAgreed()) return;
    // Asked before Leave, so the title is still there to report a failure. If the older save has
    // to step in, CanContinue has already made it the current one.
    if (GameManager::Instance()->CanContinue()) {
        Leave();
        GameManager::Instance()->ContinueGame();
        return;
    }
    // The title stays open and offers a new game instead. The unreadable save is not touched here;
    // NewGameBegging puts it aside.
    UIManager::Instance()->ShowWarning("这份存档读不出来了。它会原样留着，你可以重新开始。");
    GameContinueBtn->Object().SetActive(false);
    NewGameBegginBtn->FadeIn();
}

void LoadGamePanel::ShortGameBeggin() {
    if (!HasAgreed()) return;
    Leave();
    GameManager::Instance()->ShortGameBeggin();
}

void LoadGamePanel::NewGame() {
    Enter(GameWorld::OlderTimeWorld, GameBegginType::NewGame);
}
void LoadGamePanel::Continue() {
    Enter(GameWorld::OlderTimeWorld, GameBegginType::LoadGame);
}
void LoadGamePanel::NewShortGame() {
    Enter(GameWorld::ShortTimeWorld, GameBegginType::NewGame);
}
void LoadGamePanel::ContinueShortGame() {
    Enter(GameWorld::ShortTimeWorld, GameBegginType::LoadGame);
}

void LoadGamePanel::Enter(GameWorld world, GameBegginType type) {
    PlayComfirmSound();
    GameManager::CurrenGameBegginType = type;
    // The title may still be on its way in.
    isOpen = true;
    // Stops the fades and waits still under way, so no button appears late over the cover. With
    // isOpen set above, a late answer from the platform cannot start them again either.
    StopRoutines();
    Start(Load(world));
}

Routine LoadGamePanel::Load(GameWorld world) {
    SoundManager::Instance()->FadeOutMusic();
    BlackCover->Object().SetActive(true);
    co_await BlackCover->FadeIn(0.5f);
    // The cover is fully closed by now, so the hundred steps pass unseen. GameInit follows only
    // after them, and the title goes last.
    for (int shown = 0; shown < LoadingProgress; ++shown) co_await NextStep();
    GameManager::Instance()->GameInit(world);
    uiAnimator->FadeOutAndDestroy();
}

// The fade is not awaited: the caller starts the game while the title is still disappearing.
void LoadGamePanel::Leave() {
    SoundManager::Instance()->StopMusic();
    PlayComfirmSound();
    uiAnimator->FadeOutAndDestroy();
}
