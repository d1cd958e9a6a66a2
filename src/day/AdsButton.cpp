#include "day/AdsButton.h"

#include "base/SaverManager.h"
#include "calendar/Today.h"
#include "cards/tools/CommanderCardGenerator.h"
#include "day/GameManager.h"
#include "services/ADManager.h"
#include "speech/DialogeManeger.h"
#include "teacher/Player.h"
#include "ui/SoundManager.h"

#include <cmath>

COMPONENT(AdsButton)
COMPONENT(AdsArea)

namespace {

constexpr int StrengthByAds = 50;

} // namespace

void AdsButton::ClickAdsBtn() {
    SoundManager::Instance()->PlayComfirmSound();
    if (adsType != AdsType::获得体力) return;
    ADManager::Instance()->PlayVideoAd(engine::NameOf(adsType), {this, [this](bool isEarned) {
                                                                     if (isEarned) GainStrength();
                                                                 }});
}

void AdsButton::GainStrength() {
    Object().SetActive(false);
    const Ref<GameManager> game = GameManager::Instance();
    if (game->ActionPointAdsBtn.Get() == &Object()) game->AdsIsShown(adsType);
    Player::Instance()->ActionPointRecover(StrengthByAds);
    SaverManager::Instance()->SaverCurrentGameData();
    SayMyself("突然感觉腰也不酸了腿也不麻了，上楼忒有劲了。；（获得50点体力）");
}

void AdsButton::EachStep() {
    if (!isAutoMoving) return;
    const float time = static_cast<float>(GetWorld().Now()) * engine::StepTime;
    Object().SetAnchoredPosition(OriginPos + Vec2{0, amplitude * std::cos(time * frequency)});
}

void AdsArea::Enabled() {
    const int day = Today::Instance()->Timer.AbsoluteDay;
    if (TypeNum != AdsAreaType::ActionPointGain) return;
    if (day % 3 != 0 || !ADManager::Instance()->HasVideos()) return AdsGo->SetActive(false);
    if (CommanderCardGenerator::CheckOneTurnDataPoolDontContains("已经显示广告")) AdsGo->SetActive(true);
}
