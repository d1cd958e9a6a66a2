/*
 * Plays a publisher's platform by turning prepared answers into calls on the listeners. Starting
 * the login, logging in and starting the updates all go through one template, which waits briefly
 * and then picks the yes or the no by the answer's code. The two page calls only show a piece of
 * news.
 */
#include "services/PlayedPublisher.h"

#include "ui/UIManager.h"

namespace {

constexpr float TimeToAnswer = 0.5f;

// Later, as from a platform that has to think.
template<class Listener, class Yes, class No>
void Answer(const PlayedAnswer& answer, std::shared_ptr<Listener> listener, Yes yes, No no) {
    if (answer.silent || !listener) return;
    // Copies the answer and the shared listener, so both last until the wait is over. Code 0 takes
    // the yes; 2005 would reach the no, together with its message.
    UIManager::Instance()->Wait(TimeToAnswer, [=] {
        if (answer.code == 0) {
            yes(*listener);
        } else {
            no(*listener, answer.code, answer.message);
        }
    });
}

void AnswerStart(const PlayedAnswer& answer, std::shared_ptr<InitListener> listener) {
    Answer(
        answer, std::move(listener), [](InitListener& each) { each.OnSucceed(); },
        [](InitListener& each, int code, const std::string& message) { each.OnFailed(code, message); });
}

} // namespace

void PlayedPublisher::InitLogin(const std::string&, ScreenOrientation,
                                std::shared_ptr<InitListener> listener) {
    AnswerStart(answers.start, std::move(listener));
}

void PlayedPublisher::Login() {
    // The listener set at this moment hears the answer, so SetUserListener has to come before
    // Login.
    Answer(
        answers.login, user, [](UserListener& each) { each.OnLoginSucceed("林老师"); },
        [](UserListener& each, int code, const std::string& message) { each.OnLoginFailed(code, message); });
}

void PlayedPublisher::InitUpdates(const std::string&, ScreenOrientation,
                                  std::shared_ptr<InitListener> listener) {
    AnswerStart(answers.update, std::move(listener));
}

void PlayedPublisher::OpenGamePage(GamePage) {
    UIManager::Instance()->ShowNews("这里会打开游戏的主页。");
}

void PlayedPublisher::JoinChatGroup() {
    UIManager::Instance()->ShowNews("这里会打开老师们的聊天群。");
}
