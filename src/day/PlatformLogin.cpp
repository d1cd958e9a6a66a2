// From the agreement to the title's buttons: at once, or past the login of a publisher. Whatever the platform
// fails at, the player hears of it and may try again, or play.

#include "base/ManagerOfManagers.h"
#include "day/GameManager.h"
#include "day/LoadGamePanel.h"
#include "engine/Settings.h"
#include "services/ADManager.h"
#include "services/Services.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

namespace {

constexpr const char* LoginKey = "ORVIKLOGIN";
constexpr const char* TickKey = "AgreeAllInfoDest";
constexpr float LongestSilence = 10;

LoadGamePanel* Title() {
    return World::Current().Find<LoadGamePanel>();
}

// Nobody who plays already wants to hear of it.
void TellAtTitle(const std::string& message) {
    if (Title() && !message.empty()) UIManager::Instance()->ShowWarning(message);
}

class OrvikInitListenerProxy : public InitListener {
    void OnSucceed() override { GameManager::Instance()->ORVIKCheckLogin(); }
    void OnFailed(int, const std::string& message) override {
        GameManager::Instance()->GoOnWithoutPlatform(message);
    }
};

class AuxInitListener : public InitListener {
    void OnSucceed() override {
        GameManager::Instance()->HearPlatform();
        GameManager::Instance()->EnterGame();
    }
    void OnFailed(int, const std::string& message) override {
        GameManager::Instance()->GoOnWithoutPlatform(message);
    }
};

class OrvikUserListenerProxy : public UserListener {
    void OnLoginSucceed(const std::string&) override { GameManager::Instance()->LoginSuccess(); }
    void OnLoginFailed(int code, const std::string& message) override {
        GameManager::Instance()->HearPlatform();
        // The platform has told the player about these itself.
        if (code < 2001 || code > 2004) TellAtTitle(message);
        World::Current().Get<engine::Settings>().SetInteger(LoginKey, 0);
        GameManager::Instance()->ShowLoginAgainBtn();
    }
    void OnSwitchUser(const std::string&) override {}
};

} // namespace

bool GameManager::CheckAgree() const {
    return ManagerOfManagers::Instance()->packageChannel == PackageChannel::Tallo ||
           GetWorld().Get<engine::Settings>().HasKey(AgreementKey);
}

bool GameManager::CheckAgree2() const {
    return ManagerOfManagers::Instance()->packageChannel != PackageChannel::ORVIK ||
           GetWorld().Get<engine::Settings>().GetInteger(TickKey) != 0;
}

void GameManager::SetAgree2(bool agrees) {
    GetWorld().Get<engine::Settings>().SetInteger(TickKey, agrees ? 1 : 0);
}

void GameManager::PassAgreement() {
    if (ManagerOfManagers::Instance()->packageChannel != PackageChannel::Tallo) return InitAllORVIKSdk();
    ADManager::Instance()->Init();
    EnterGame();
}

void GameManager::InitAllORVIKSdk() {
    const Services& services = GetWorld().Get<Services>();
    const ServiceSettings& settings = services.settings;
    if (services.crashReports) services.crashReports->Start(settings.crashReportId);
    if (services.statistics) services.statistics->Start(settings.statisticsKey, settings.statisticsLabel);
    ADManager::Instance()->Init();
    if (!services.platform) return EnterGame();
    services.platform->SetUserListener(std::make_shared<OrvikUserListenerProxy>());
    InitLoginModule();
}

void GameManager::InitLoginModule() {
    const Services& services = GetWorld().Get<Services>();
    ExpectPlatform();
    services.platform->InitLogin(services.settings.platformGameId,
                                 std::make_shared<OrvikInitListenerProxy>());
}

void GameManager::ORVIKCheckLogin() {
    HearPlatform();
    platformStep = PlatformStep::Login;
    if (GetWorld().Get<engine::Settings>().GetInteger(LoginKey) != 0) {
        if (CheckAgree2()) return ORVIKLogin();
        TellAtTitle("请认真阅读下方协议，打钩同意方能进入游戏！");
    }
    ShowLoginAgainBtn();
}

void GameManager::ORVIKLogin() {
    // The button also tries again what has failed before or after the login.
    if (platformStep == PlatformStep::Start) return InitLoginModule();
    if (platformStep == PlatformStep::Updates) return InitForceUpdateSDK();
    ExpectPlatform();
    try {
        GetWorld().Get<Services>().platform->Login();
    } catch (const std::exception& error) {
        engine::log::Warning(std::string("the login failed: ") + error.what());
        GoOnWithoutPlatform("登录异常，请重试");
    }
}

void GameManager::LoginSuccess() {
    HearPlatform();
    platformStep = PlatformStep::Updates;
    GetWorld().Get<engine::Settings>().SetInteger(LoginKey, 1);
    InitForceUpdateSDK();
    TellAtTitle("登录成功！");
}

void GameManager::InitForceUpdateSDK() {
    const Services& services = GetWorld().Get<Services>();
    HideLoginBtn();
    ExpectPlatform();
    services.platform->InitUpdates(services.settings.platformGameId, std::make_shared<AuxInitListener>());
}

void GameManager::ExpectPlatform() {
    const int question = ++platformQuestion;
    UIManager::Instance()->Wait(LongestSilence, {this, [this, question] {
                                                     if (question == platformQuestion)
                                                         GoOnWithoutPlatform("平台没有回音，先进学校吧。");
                                                 }});
}

void GameManager::GoOnWithoutPlatform(const std::string& message) {
    HearPlatform();
    TellAtTitle(message);
    ShowLoginAgainBtn();
    EnterGame();
}

void GameManager::HideLoginBtn() {
    if (LoadGamePanel* title = Title()) title->HideLoginBtn();
}

void GameManager::ShowLoginAgainBtn() {
    if (LoadGamePanel* title = Title()) title->ShowLoginBtn();
}

void GameManager::EnterGame() {
    if (LoadGamePanel* title = Title()) title->EnterGame();
}
