#pragma once

#include "services/PublisherPlatform.h"
#include "services/ServiceSettings.h"

// A platform that is only played on this computer, and answers as the settings say: for trying out what the
// title does with each answer.
class PlayedPublisher : public PublisherPlatform {
public:
    explicit PlayedPublisher(PlayedPlatform answers) : answers(std::move(answers)) {}

    void SetUserListener(std::shared_ptr<UserListener> listener) override { user = std::move(listener); }
    void InitLogin(const std::string& gameId, ScreenOrientation orientation,
                   std::shared_ptr<InitListener> listener) override;
    void Login() override;
    void InitUpdates(const std::string& gameId, ScreenOrientation orientation,
                     std::shared_ptr<InitListener> listener) override;
    void OpenGamePage(GamePage page) override;
    void JoinChatGroup() override;

private:
    PlayedPlatform answers;
    std::shared_ptr<UserListener> user;
};
