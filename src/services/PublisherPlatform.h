#pragma once

#include <memory>
#include <string>

// Hears whether a part of the platform has started.
class InitListener {
public:
    virtual ~InitListener() = default;
    virtual void OnSucceed() = 0;
    virtual void OnFailed(int code, const std::string& message) = 0;
};

// Hears who has logged in.
class UserListener {
public:
    virtual ~UserListener() = default;
    virtual void OnLoginSucceed(const std::string& user) = 0;
    virtual void OnLoginFailed(int code, const std::string& message) = 0;
    virtual void OnSwitchUser(const std::string& user) = 0;
};

enum class ScreenOrientation { Portrait, Landscape };

// Pages of a game by the platform's own numbers
enum class GamePage { Details = 1 };

// The platform of a publisher through which the game is given out: its login, and its updates. It answers in
// some later step of the game, or never.
class PublisherPlatform {
public:
    virtual ~PublisherPlatform() = default;
    virtual void SetUserListener(std::shared_ptr<UserListener> listener) = 0;
    virtual void InitLogin(const std::string& gameId, ScreenOrientation orientation,
                           std::shared_ptr<InitListener> listener) = 0;
    // The user listener hears the answer.
    virtual void Login() = 0;
    virtual void InitUpdates(const std::string& gameId, ScreenOrientation orientation,
                             std::shared_ptr<InitListener> listener) = 0;
    // The game's page, and its players' group, in the platform's own program
    virtual void OpenGamePage(GamePage page) = 0;
    virtual void JoinChatGroup() = 0;
};
