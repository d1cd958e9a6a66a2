#pragma once

#include "engine/World.h"

#include <string>

// From the agreement to the title's buttons: at once, or past the login of a publisher's platform. Whatever
// it fails at, the player hears of it and may try again, or play.
class PlatformLogin : public engine::Service {
public:
    explicit PlatformLogin(engine::World&) {}

    static PlatformLogin* Instance() { return &engine::World::Current().Get<PlatformLogin>(); }

    // The agreement, accepted once and for all.
    static constexpr const char* AgreementKey = "AgreeAllInfoBeforeInit";
    bool CheckAgree() const;
    // The tick that some channels ask for before each game
    bool CheckAgree2() const;
    void SetAgree2(bool agrees);

    // Begins the way to the buttons.
    void PassAgreement();
    // The button of the title: takes the next step at the platform, or the one that has failed.
    void ORVIKLogin();

    // What the platform answers
    void ORVIKCheckLogin();
    void LoginSuccess();
    void LoginFailed(const std::string& message);
    void UpdatesReady();
    void GoOnWithoutPlatform(const std::string& message);

private:
    enum class Step { Start, Login, Updates };

    void InitAllORVIKSdk();
    void InitLoginModule();
    void InitForceUpdateSDK();
    // Nobody waits for the platform longer than a moment.
    void ExpectPlatform();
    // It has answered, whatever it said.
    void HearPlatform() { ++question; }

    Step step = Step::Start;
    int question = 0;
};
