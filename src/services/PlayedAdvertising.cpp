#include "services/PlayedAdvertising.h"

#include "engine/Text.h"
#include "ui/OpenScreen.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

COMPONENT(AdvertPicture)

namespace {

constexpr int SecondsToLook = 5;

} // namespace

void PlayedAdvertising::Show(const std::string&, Callback<const End&> end) {
    if (kind == PlayedAdvert::Broken) {
        UIManager::Instance()->Wait(0.5f, [end] { end({.error = "the film has torn"}); });
    } else {
        OpenScreen<AdvertPicture>(*UIManager::Instance()->getAbovePanelRoot()).Show(std::move(end));
    }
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
    const Advertising::End how{.isEarned = isSeen};
    Object().Destroy();
    whenOver(how);
}
