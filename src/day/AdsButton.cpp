/*
 * Offers a reward for watching a short video. AdsArea decides, whenever it is enabled, whether the
 * offer appears; AdsButton plays the video and reports to GameManager once it has been earned.
 */
#include "day/AdsButton.h"

#include "calendar/Today.h"
#include "cards/tools/CommanderCardGenerator.h"
#include "day/GameManager.h"
#include "services/ADManager.h"
#include "ui/SoundManager.h"

#include <cmath>

COMPONENT(AdsButton)
COMPONENT(AdsArea)

void AdsButton::ClickAdsBtn() {
    SoundManager::Instance()->PlayComfirmSound();
    if (adsType != AdsType::获得体力) return;
    ADManager::Instance()->PlayVideoAd(engine::NameOf(adsType),
                                       {this, [this](bool isEarned) {
                                            // A video that was not earned leaves the button where
                                            // it is, for another try.
                                            if (!isEarned) return;
                                            Object().SetActive(false);
                                            GameManager::Instance()->AdsIsShown(adsType);
                                        }});
}

void AdsButton::EachStep() {
    if (!isAutoMoving) return;
    const float time = static_cast<float>(GetWorld().Now()) * engine::StepTime;
    // With an amplitude and frequency of 8 it sways 8 units up and down around OriginPos, a little
    // more than once a second.
    Object().SetAnchoredPosition(OriginPos + Vec2{0, amplitude * std::cos(time * frequency)});
}

void AdsArea::Enabled() {
    const int day = Today::Instance()->Timer.AbsoluteDay;
    if (TypeNum != AdsAreaType::ActionPointGain) return;
    if (day % 3 != 0 || !ADManager::Instance()->HasVideos()) return AdsGo->SetActive(false);
    // Asked last, so that days without an offer never get to this check.
    if (CommanderCardGenerator::CheckOneTurnDataPoolDontContains("已经显示广告")) AdsGo->SetActive(true);
}
