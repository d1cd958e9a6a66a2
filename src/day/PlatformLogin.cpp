/*
 * Leads from the agreement to the title's buttons, by way of the platform's login and update check
 * where there is a platform. Each question to the platform is preceded by ExpectPlatform, and its
 * answer comes back through a listener into a method that calls HearPlatform first. The member
 * step remembers how far this got, so the login button can repeat the part that failed. Errors and
 * silence go on to the title as well, except a failed login, which waits for another try.
 */
#include "day/PlatformLogin.h"

#include "base/ManagerOfManagers.h"
#include "day/LoadGamePanel.h"
#include "engine/Log.h"
#include "engine/Settings.h"
#include "services/ADManager.h"
#include "services/Services.h"
#include "ui/UIManager.h"

namespace {

// Holds 1 after a successful login and 0 after a failed one. Only with 1 does ORVIKCheckLogin log
// in without a press of the button.
constexpr const char* LoginKey = "ORVIKLOGIN";
constexpr const char* TickKey = "AgreeAllInfoDest";
constexpr float LongestSilence = 10;

// Null once the title is gone. The helpers below test for that, so an answer that comes during a
// game changes nothing on the screen.
LoadGamePanel* Title() {
    return World::Current().Find<LoadGamePanel>();
}

// Nobody who plays already wants to hear of it.
void TellAtTitle(const std::string& message) {
    if (Title() && !message.empty()) UIManager::Instance()->ShowWarning(message);
}

void HideLoginBtn() {
    if (LoadGamePanel* title = Title()) title->HideLoginBtn();
}

void ShowLoginAgainBtn() {
    if (LoadGamePanel* title = Title()) title->ShowLoginBtn();
}

void EnterGame() {
    if (LoadGamePanel* title = Title()) title->EnterGame();
}

class OrvikInitListenerProxy : public InitListener {
    void OnSucceed() override { PlatformLogin::Instance()->ORVIKCheckLogin(); }
    void OnFailed(int, const std::string& message) override {
        PlatformLogin::Instance()->GoOnWithoutPlatform(message);
    }
};

class AuxInitListener : public InitListener {
    void OnSucceed() override { PlatformLogin::Instance()->UpdatesReady(); }
    void OnFailed(int, const std::string& message) override {
        PlatformLogin::Instance()->GoOnWithoutPlatform(message);
    }
};

class OrvikUserListenerProxy : public UserListener {
    void OnLoginSucceed(const std::string&) override { PlatformLogin::Instance()->LoginSuccess(); }
    void OnLoginFailed(int code, const std::string& message) override {
        // The platform has told the player about these itself.
        const bool isTold = code >= 2001 && code <= 2004;
        // An empty message makes TellAtTitle stay silent: code 2003 shows nothing here, code 2005
        // shows the platform's text.
        PlatformLogin::Instance()->LoginFailed(isTold ? "" : message);
    }
    void OnSwitchUser(const std::string&) override {}
};

} // namespace

// Tallo counts as agreed without a stored key; elsewhere the key has only to exist, whatever its
// value.
bool PlatformLogin::CheckAgree() const {
    return ManagerOfManagers::Instance()->packageChannel == PackageChannel::Tallo ||
           World::Current().Get<engine::Settings>().HasKey(AgreementKey);
}

bool PlatformLogin::CheckAgree2() const {
    return ManagerOfManagers::Instance()->packageChannel != PackageChannel::ORVIK ||
           World::Current().Get<engine::Settings>().GetInteger(TickKey) != 0;
}

void PlatformLogin::SetAgree2(bool agrees) {
    World::Current().Get<engine::Settings>().SetInteger(TickKey, agrees ? 1 : 0);
}

// Tallo needs just the advertisements before the title opens. The other channels take the longer
// way, whatever the name of that method suggests.
void PlatformLogin::PassAgreement() {
    if (ManagerOfManagers::Instance()->packageChannel != PackageChannel::Tallo) return InitAllORVIKSdk();
    ADManager::Instance()->Init();
    EnterGame();
}

void PlatformLogin::InitAllORVIKSdk() {
    const Services& services = World::Current().Get<Services>();
    const ServiceSettings& settings = services.settings;
    if (services.crashReports) {
        services.crashReports->SetDebug(true);
        services.crashReports->Start(settings.crashReportId);
    }
    if (services.statistics) services.statistics->Start(settings.statisticsKey, settings.statisticsLabel);
    ADManager::Instance()->Init();
    // Without a platform there is no login to wait for. With one, the user listener is set before
    // the login module starts, so that no result of a login is missed.
    if (!services.platform) return EnterGame();
    services.platform->SetUserListener(std::make_shared<OrvikUserListenerProxy>());
    InitLoginModule();
}

void PlatformLogin::InitLoginModule() {
    const Services& services = World::Current().Get<Services>();
    // The wait begins before the call. An answer given during the call itself would otherwise come
    // before the wait, which would then run out for nothing.
    ExpectPlatform();
    services.platform->InitLogin(services.settings.platformGameId, ScreenOrientation::Landscape,
                                 std::make_shared<OrvikInitListenerProxy>());
}

void PlatformLogin::ORVIKCheckLogin() {
    HearPlatform();
    step = Step::Login;
    if (World::Current().Get<engine::Settings>().GetInteger(LoginKey) != 0) {
        // A remembered login still needs the tick. Without it the player gets the hint and the
        // button instead.
        if (CheckAgree2()) return ORVIKLogin();
        TellAtTitle("请认真阅读下方协议，打钩同意方能进入游戏！");
    }
    ShowLoginAgainBtn();
}

void PlatformLogin::ORVIKLogin() {
    // The button also tries again what has failed before or after the login.
    if (step == Step::Start) return InitLoginModule();
    if (step == Step::Updates) return InitForceUpdateSDK();
    ExpectPlatform();
    try {
        World::Current().Get<Services>().platform->Login();
    } catch (const std::exception& error) {
        engine::log::Warning(std::string("the login failed: ") + error.what());
        GoOnWithoutPlatform("登录异常，请重试");
    }
}

void PlatformLogin::LoginSuccess() {
    HearPlatform();
    // Set before the update check, so if that fails the button repeats the check and not the
    // login.
    step = Step::Updates;
    World::Current().Get<engine::Settings>().SetInteger(LoginKey, 1);
    InitForceUpdateSDK();
    TellAtTitle("登录成功！");
}

void PlatformLogin::InitForceUpdateSDK() {
    const Services& services = World::Current().Get<Services>();
    HideLoginBtn();
    ExpectPlatform();
    services.platform->InitUpdates(services.settings.platformGameId, ScreenOrientation::Landscape,
                                   std::make_shared<AuxInitListener>());
}

void PlatformLogin::UpdatesReady() {
    HearPlatform();
    EnterGame();
}

void PlatformLogin::LoginFailed(const std::string& message) {
    HearPlatform();
    TellAtTitle(message);
    // Forgets the login, so the next start waits for the button instead of running into the same
    // failure.
    World::Current().Get<engine::Settings>().SetInteger(LoginKey, 0);
    ShowLoginAgainBtn();
}

void PlatformLogin::ExpectPlatform() {
    // Each wait keeps its own number. If it was 3 and question has since moved on to 4, the old
    // timer does nothing; if it is still 3 when the time is up, the game goes on without the
    // platform.
    const int asked = ++question;
    UIManager::Instance()->Wait(LongestSilence, [asked] {
        if (asked == Instance()->question) Instance()->GoOnWithoutPlatform("平台没有回音，先进学校吧。");
    });
}

// Opens the title and shows the login button too. The step stays as it was, so a press tries the
// failed part again, and EnterGame ignores a second call.
void PlatformLogin::GoOnWithoutPlatform(const std::string& message) {
    HearPlatform();
    TellAtTitle(message);
    ShowLoginAgainBtn();
    EnterGame();
}
