/*
 * Reveals the outcome piece by piece, gives the rewards, saves, and waits for a button. Continue
 * and the ad's callback only set flags, which ShowResult polls each step. After rubbish an ad can
 * bring a fish: GainFishByAds then runs ShowResult again inside the first call, so the caller goes
 * on only when that one has ended too.
 */
#include "village/lake/ShowFishPanel.h"

#include "cards/CardGameManager.h"
#include "engine/Image.h"
#include "engine/NumberText.h"
#include "engine/Random.h"
#include "engine/Text.h"
#include "goods/InventoryManager.h"
#include "pupils/events/Sayings.h"
#include "services/ADManager.h"
#include "speech/DialogeManeger.h"
#include "teacher/AchivementManager.h"
#include "teacher/Player.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"
#include "village/lake/FishingManager.h"
#include "village/lake/FishTale.h"

#include <algorithm>

COMPONENT(ShowFishPanel)

namespace {

constexpr float Beat = 0.3f;
constexpr int RichFish = 120;
constexpr int FameForRubbish = 3;
constexpr const char* SeenToday = "看广告得鱼！";

std::string OneLineOf(const FishTale& tale) {
    return Sayings::Say(std::vector<std::string>(tale.lines.begin(), tale.lines.end()));
}

} // namespace

Routine ShowFishPanel::ShowResult(bool isFish) {
    SoundManager::Instance()->PlaySound("钓上鱼了", 0.5f);
    co_await (isFish ? ShowFish() : ShowRubbish());
    // Whoever closes the game now has all that is shown here.
    UIPanelManager::Instantce->SaveFreeTime();
    ContinueBtn->SetActive(true);
    while (!isContinue && !isAdGain) co_await NextStep();
    if (isAdGain) {
        co_await GainFishByAds();
    } else if (!lastWords.empty()) {
        SayWhatIGained(lastWords);
    }
}

Routine ShowFishPanel::GainFishByAds() {
    // Cleared first, or the inner ShowResult would stop waiting at once and begin another fish.
    isAdGain = false;
    ContinueBtn->SetActive(false);
    ShowAdsBtn->SetActive(false);
    FishNameText->text.clear();
    fishNutrition->text.clear();
    // Noted before the inner ShowResult saves; ShowRubbish makes no second offer while the note
    // stands.
    CardGameManager::Instance()->AddOneTurnData(SeenToday);
    co_await ShowResult(true);
}

void ShowFishPanel::ShowGainFishAds() {
    SoundManager::Instance()->PlayComfirmSound();
    // Without a reward the flag stays false, and the panel goes on waiting.
    ADManager::Instance()->PlayVideoAd("看广告得鱼", {this, [this](bool isEarned) { isAdGain = isEarned; }});
}

void ShowFishPanel::Continue() {
    SoundManager::Instance()->PlayComfirmSound();
    isContinue = true;
}

Routine ShowFishPanel::Appear() {
    Start(Object().GetOrAdd<UIAnimation>().FadeIn(Beat));
    co_await animator->ScaleIn(Beat);
}

Routine ShowFishPanel::ShowFish() {
    FishingManager& fishing = *FishingManager::Instance();
    const std::string name = fishing.GetCurrentFishName();
    // Gained before the first pause, so keeping the fish does not depend on the reveal being
    // finished.
    fishing.GetCurrentFish();
    CardGameManager::Instance()->OnGainFish.Invoke("Fish：" + fishing.CurrentFish);
    Light->SetActive(true);
    Title->text = "恭喜！";
    FishImg->sprite = InventoryManager::GetGoodImg(name);
    const float weight = engine::ReadNumber<float>(fishing.GetCurrentFishWeight()).value_or(1);
    // Weight 1 gives 1.01; from 3.125 upward the size stays at 1.35, and below 0.3125 at 0.9. A
    // weight that cannot be read counts as 1.
    FishImg->Object().SetLocalScale(std::clamp(0.85f + 0.16f * weight, 0.9f, 1.35f));
    co_await Appear();

    FishNameText->text = name;
    co_await Seconds(Beat);
    FishWeightText->text = "重" + fishing.GetCurrentFishWeight() + "公斤";
    co_await Seconds(Beat);
    fishNutrition->text = "营养价值：" + std::to_string(fishing.GetCurrentFishNutrition());
    AchivementManager::Instance()->DoAchivement("年年有鱼");
    if (fishing.GetCurrentFishNutrition() >= RichFish)
        AchivementManager::Instance()->DoAchivement("营养丰富");
    co_await Seconds(Beat);

    const FishTale* tale = FishTale::Of(name);
    // A fish without a tale still goes into the inventory and counts for the achievements, but
    // gives no experience or fame.
    if (!tale) co_return;
    const int experience =
        GetWorld().Get<engine::Random>().Range(tale->leastExperience, tale->belowExperience);
    Player::Instance()->GainPlayerPropertyExperience(PlayerPropertyType::渔, experience, true);
    if (tale->fame > 0) Player::Instance()->GainFameAndDisplay(tale->fame);
    lastWords = OneLineOf(*tale);
}

Routine ShowFishPanel::ShowRubbish() {
    CardGameManager::Instance()->OnGainFish.Invoke("Rubish");
    Title->text = "呃……";
    FishImg->Object().SetLocalScale(1);
    FishImg->sprite = Rubish;
    co_await Appear();

    FishNameText->text = "一堆垃圾";
    AchivementManager::Instance()->DoAchivement("环保大使");
    if (Player::Instance()->HasUnlocked("钓垃圾得名声"))
        Player::Instance()->GainFameAndDisplay(FameForRubbish);
    co_await Seconds(Beat);
    // The offer needs a video at hand and no note of an earlier one. Its words take the place of
    // the nutrition, which GainFishByAds empties again.
    const bool isOffered =
        ADManager::Instance()->HasVideos() && !CardGameManager::Instance()->HasOneTurnData(SeenToday);
    fishNutrition->text = isOffered ? "看个短片，溜走的鱼就游回来" : "也算是为保护环境做贡献了";
    co_await Seconds(Beat);
    ShowAdsBtn->SetActive(isOffered);
    lastWords = OneLineOf(FishTale::OfRubbish());
}
