/*
 * Stands in for an advertising service with screens of its own: a picture with a countdown, a
 * banner, and questions to be answered with yes or no. The kind of advert decides whether loading
 * and showing succeed or fail, and failures are told through callbacks after a short wait.
 * Questions about consent and permissions share one queue and appear one at a time. Their answers
 * go into the game's settings, where GetConsent and HasPermission read them back.
 */
#include "services/PlayedAdvertising.h"

#include "engine/Settings.h"
#include "engine/Text.h"
#include "ui/OpenScreen.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

COMPONENT(AdvertBanner)
COMPONENT(AdvertPicture)
COMPONENT(AdvertQuestion)

namespace {

constexpr int SecondsToLook = 5;
constexpr float TimeToAnswer = 0.5f;
constexpr const char* ConsentKey = "AdvertConsent";

engine::Settings& Answers() {
    return World::Current().Get<engine::Settings>();
}

SceneObject& Layer() {
    return *UIManager::Instance()->getAbovePanelRoot();
}

} // namespace

// Calls back only for a missing advert. For the other kinds nothing is called, and IsReady already
// says yes.
void PlayedAdvertising::Load(const std::string&, Callback<const std::string&> failed) {
    if (kind == PlayedAdvert::Missing)
        UIManager::Instance()->Wait(TimeToAnswer, [failed] { failed("there is no film today"); });
}

void PlayedAdvertising::Show(const std::string&, Callback<const End&> end) {
    if (kind == PlayedAdvert::Broken) {
        UIManager::Instance()->Wait(TimeToAnswer, [end] { end({.error = "the film has torn"}); });
    } else {
        OpenScreen<AdvertPicture>(Layer()).Show(std::move(end));
    }
}

void PlayedAdvertising::LoadBanner(const std::string&, Vec2 size) {
    // The first banner is kept, so a later call changes nothing, not even the size. It stays
    // hidden until ShowBanner(true).
    if (banner) return;
    banner = &OpenScreen<AdvertBanner>(Layer()).Object();
    banner->SetSizeDelta(size);
    banner->SetActive(false);
}

void PlayedAdvertising::ShowBanner(bool isShown) {
    if (banner) banner->SetActive(isShown);
}

void PlayedAdvertising::ShowPage() {
    hasPage = false;
    OpenScreen<AdvertPicture>(Layer()).Show({});
}

void PlayedAdvertising::AskLocation(std::shared_ptr<LocationListener> listener) {
    const int code = isInTheEU ? LocationListener::InTheEU : 0;
    UIManager::Instance()->Wait(TimeToAnswer, [listener, code] { listener->didGetUserLocation(code); });
}

Advertising::Consent PlayedAdvertising::GetConsent() const {
    return static_cast<Consent>(Answers().GetInteger(ConsentKey));
}
void PlayedAdvertising::AskConsent() {
    Ask({"放映队想记住你爱看什么，好挑下一部片子。可以吗？", ConsentKey});
}

bool PlayedAdvertising::HasPermission(const std::string& name) const {
    return Answers().GetInteger(name) == static_cast<int>(Consent::Yes);
}
void PlayedAdvertising::AskPermission(const std::string& name) {
    Ask({"放映队想要一项许可：\n" + name, name});
}

void PlayedAdvertising::Ask(Question question) {
    questions.push_back(std::move(question));
    // The question on the screen stays at the front until it is answered, so a size of 1 means
    // that none was open before. A second one waits for AskNext.
    if (questions.size() == 1) AskNext();
}

void PlayedAdvertising::AskNext() {
    OpenScreen<AdvertQuestion>(Layer()).Ask(questions.front().words, [this](bool isYes) {
        // The key is read from the front, so the answer has to be stored before pop_front removes
        // the question.
        Answers().SetInteger(questions.front().key, static_cast<int>(isYes ? Consent::Yes : Consent::No));
        questions.pop_front();
        if (!questions.empty()) AskNext();
    });
}

void AdvertPicture::Show(Callback<const Advertising::End&> whenOver) {
    end = std::move(whenOver);
    Start(Body->MoveInFixDistance(MoveInDerection::从下, 0.3f, 200));
    Start(CountDown());
}

Routine AdvertPicture::CountDown() {
    for (int left = SecondsToLook; left > 0; --left) {
        Left->text = "再看" + std::to_string(left) + "秒";
        co_await Seconds(1);
    }
    isSeen = true;
    Left->text = "看完啦";
    Early->SetActive(false);
    Done->SetActive(true);
}

void AdvertPicture::Close() {
    SoundManager::Instance()->PlayComfirmSound();
    const Callback<const Advertising::End&> whenOver = std::exchange(end, {});
    // isSeen turns true only after the countdown from 5 has run out: closing with 2 seconds left
    // reports isEarned as false. It is read before the object is destroyed.
    const Advertising::End how{.isEarned = isSeen};
    Object().Destroy();
    whenOver(how);
}

void AdvertQuestion::Ask(const std::string& words, Callback<bool> whenAnswered) {
    Words->text = words;
    answered = std::move(whenAnswered);
}

void AdvertQuestion::Answer(bool isYes) {
    // The callback is moved out first because it has to outlive this object's Destroy, and it may
    // open the next question's screen.
    const Callback<bool> whenAnswered = std::exchange(answered, {});
    Object().Destroy();
    whenAnswered(isYes);
}
