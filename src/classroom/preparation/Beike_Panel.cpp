/*
 * Runs the preparation desk: OnEnter picks the desk or one of two books, EachStep redraws
 * balances, prices and offered actions from the game state, and the buttons hand their orders to
 * Preparation. The buying methods follow one order: note the price, ask Preparation, stop if it
 * refuses, then show what was spent, refresh the catalogue where it changed, and save. The game
 * state itself lives in CardGame() and Today; the amount offered for a video is what the panel
 * keeps for itself.
 */
#include "classroom/preparation/Beike_Panel.h"

#include "base/Expand.h"
#include "base/SaverManager.h"
#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "classroom/preparation/AllCardDisplayBox.h"
#include "classroom/preparation/BeikeIntroducionPanel.h"
#include "classroom/preparation/CardTypePanel.h"
#include "classroom/preparation/PriceTag.h"
#include "classroom/preparation/RewardPanel.h"
#include "classroom/preparation/ToolOffer.h"
#include "classroom/table/ArtifactDisplay.h"
#include "classroom/table/CommanderDisplay.h"
#include "classroom/table/CommanderZone.h"
#include "engine/Image.h"
#include "engine/NumberText.h"
#include "services/ADManager.h"
#include "speech/DialogeManeger.h"
#include "ui/ScreenEffects.h"
#include "ui/SoundManager.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

#include <algorithm>

COMPONENT(Beike_Panel)

namespace {

constexpr const char* SeenToday = "已经看过灵感广告！";
constexpr Vec2 BelowThePurse{0, -150};

// What its days are good for, so that nobody buys them unawares: some have no lesson.
std::string HowLong(const Artifact& policy) {
    const std::string days = "剩余" + std::to_string(policy.ExistDay) + "天";
    const std::string nights = Preparation::NightsWithin(policy, policy.ExistDay);
    // The text from NightsWithin takes precedence, and lessons are counted only when it is empty.
    // With ExistDay 3 and two lessons in that time the line reads 剩余3天，帮得上2天的课; with none it reads
    // 剩余3天，都不上课.
    if (!nights.empty()) return days + nights;
    const int lessons = Preparation::LessonsWithin(policy.ExistDay);
    return lessons == 0 ? days + "，都不上课" : days + "，帮得上" + std::to_string(lessons) + "天的课";
}

bool IsTheClassLeaving() {
    const TimeProcess day = Today::Instance()->Timer.GetCurrentDayTimeProcess();
    return day == TimeProcess::临近中考 || day == TimeProcess::中考前一天;
}

} // namespace

void Beike_Panel::OnEnter(ContextPtr context) {
    PellPanel::OnEnter(context);
    // A context of another type gives a null page, which opens the desk just as
    // BeikePanelShowType::Beike does.
    const auto* page = dynamic_cast<const BeikePanelContext*>(context.get());
    // Who looks something up in a lesson changes nothing about it.
    const bool isInLesson = page && page->beikePanelShowType == BeikePanelShowType::CardType;
    evening->SetActive(!isInLesson);
    if (!isInLesson) CardGame().ResetCards();
    // Hidden first because the two returns below open a book instead; the desk path alone switches
    // it on again.
    BeikeDisplayBox->Object().SetActive(false);
    if (isInLesson) return ShowCardTypes(false);
    if (page && page->beikePanelShowType == BeikePanelShowType::AllCard) return ShowAllCard();
    BeikeDisplayBox->Object().SetActive(true);
    ShowPanel();
    OfferAds();
    Start(BG->MoveInFixDistance(MoveInDerection::从下, 0.3f, 150));
    if (IsTheClassLeaving()) SayAside("这一届快毕业了，灵感留不到下一届。用不完的，记得凝成水晶。");
    // A reward still waiting comes before the introduction, which then has to wait for an entry
    // without one. Only the front of the list is opened here, so of two waiting rewards the second
    // stays where it is.
    if (!CardGame().promisedRewards.empty()) {
        ShowReward(CardGame().promisedRewards.front());
    } else if (!BeikeIntroducionPanel::WasSeen()) {
        UIManager::Instance()->ShowPanel("beikeIntroDuctionPanel", std::make_shared<BaseContext>(), true);
    }
}

void Beike_Panel::UpdateDisplay() {
    const CoinManager& coins = CardGame().coinManager;
    const GameConst& rules = Today::Instance()->gameConst;
    InspoNumText->SetText("：" + std::to_string(coins.money));
    InspoRelicNumText->SetText("：" + std::to_string(coins.crystal));
    EverydayInspo->SetText("每日获得" + std::to_string(CardGame().CaculateInspoDaliyGain()) + "点");
    MyInspoEffectText->SetText("每10点多得" + engine::GeneralText(rules.OriginLixiTotal()) + "点，");
    MaxLixiText->SetText("最多为" + std::to_string(rules.MaxLixiTotal()) + "。");
    MyCardNumText->SetText(std::to_string(CardGame().MyCards.size()));
    const std::size_t policies = CardGame().myArtifact.size();
    teachingPolicyRemainDayText->SetText(policies == 0
                                             ? "目前没有正在生效的教学方针！"
                                             : "目前生效的教学方针有" + std::to_string(policies) + "个");
}

void Beike_Panel::EachStep() {
    UpdateDisplay();
    // The value of the action is the index, so areas and costs need an entry for each BeikeAction
    // in the same order; operator[] does not check the range.
    for (const auto& action : EnumerationValues(BeikeAction{})) {
        const auto place = static_cast<std::size_t>(action.value);
        areas[place]->SetActive(Preparation::IsOffered(action.value));
        costs[place]->Show(Preparation::PriceOf(action.value));
    }
    const BeikeData& today = CardGame().beikeData;
    ManagerCostText->Show(today.ManagerCost);
    ArtifactCostText->Show(today.ArtifactCost);
    ChangeManagerCostText->Show(Preparation::RefreshPrice());
    CurrentDaychangesformCostText->Show(today.CurrentDaychangesformCost);
    // This tag shows a gain, so it pales when there is no crystal to melt, not when inspiration is
    // short.
    crystalWorth->ShowGain(Preparation::InspirationOfACrystal, CardGame().coinManager.crystal > 0);
}

void Beike_Panel::DisplayCommander() {
    const auto tool = Preparation::OfferedTool();
    ItemGenerationPos->Object().SetActive(tool != nullptr);
    // The callback drops its argument because the catalogue holds a single tool, which BuyItem
    // finds by itself.
    if (tool) ItemGenerationPos->SetOffer(tool, {this, [this](ToolOffer*) { BuyItem(); }});
}

void Beike_Panel::ShowPanel() {
    DisplayCommander();
    SetArtifactInShop();
}

void Beike_Panel::SetArtifactInShop() {
    const auto policy = Preparation::OfferedPolicy();
    ArtifactGenerationPos->SetActive(policy != nullptr);
    // Without a policy the area is already hidden, so its old picture and words can stay as they
    // are.
    if (!policy) return;
    artifactPicture->sprite = ArtifactDisplay::PictureOf(*policy);
    artifactContinueTimeText->SetText(policy->ArtifactName);
    artifactWords->SetTextWithImg(policy->ArtifactDiscript + "\n<color=brook>" + HowLong(*policy) +
                                  "</color>");
}

void Beike_Panel::Order(BeikeAction action) {
    SoundManager::Instance()->PlayComfirmSound();
    // While a reward panel is open no second order goes through, although the click is still
    // heard.
    if (UIManager::Instance()->CheckExistPanel("RewardPanel")) return;
    // Read before ordering, so that the number shown is the price at the moment of the click even
    // if the order moves it.
    const int price = Preparation::PriceOf(action);
    const std::optional<PromisedReward> reward = Preparation::Order(action);
    if (!reward) return;
    SpendMoneyEffect(price);
    // Saved once before the reward panel opens, and again at its end through the event that
    // ShowReward passes along.
    Save();
    ShowReward(*reward);
}

void Beike_Panel::ShowReward(const PromisedReward& reward) {
    RewardPanel::Show(reward, {this, &Beike_Panel::Save});
}

void Beike_Panel::BuyItem() {
    SoundManager::Instance()->PlayComfirmSound();
    const int price = CardGame().beikeData.ManagerCost;
    if (!Preparation::BuyItem()) return;
    SpendMoneyEffect(price);
    // This must come before ShowPanel, which puts the next offer, or none, into the same display.
    MyCommanderZone->AddCardDisplay(*ItemGenerationPos->display);
    ShowPanel();
    Save();
}

void Beike_Panel::BuyArtifact() {
    SoundManager::Instance()->PlayComfirmSound();
    const int price = CardGame().beikeData.ArtifactCost;
    // The free place is found before the purchase: once the new policy lies in it and it is
    // active, the search would pass over it and return the next one, or null.
    ArtifactDisplay* place = GetCurrentArtifactPos();
    if (!Preparation::BuyArtifact()) return;
    SpendMoneyEffect(price);
    MyTeachingPolicySlots->EachStep();
    // The flight begins at the picture in the catalogue, so it starts before ShowPanel can change
    // or hide that picture. Without a free place only the flight is left out; the purchase stands.
    if (place) place->Start(place->ChangeToMyHand(artifactPicture->Object().CanvasPosition(), Object()));
    ShowPanel();
    Save();
}

ArtifactDisplay* Beike_Panel::GetCurrentArtifactPos() const {
    const auto& places = MyTeachingPolicySlots->displays;
    // A place is free when its own object is switched off, whatever the state of its parents; the
    // first such place wins.
    const auto free =
        std::ranges::find_if(places, [](const auto& each) { return !each->Object().IsActiveSelf(); });
    return free == places.end() ? nullptr : free->Get();
}

void Beike_Panel::ConvertToCrystal() {
    SoundManager::Instance()->PlayComfirmSound();
    const int price = CardGame().beikeData.CurrentDaychangesformCost;
    if (!Preparation::ConvertToCrystal()) return;
    SpendMoneyEffect(price);
    UIManager::Instance()->GenerateImgToPos(*CrystalImg, CrystalImg->Object(), InspoRelicNumText->Object());
    Save();
}

// The reverse of ConvertToCrystal: one crystal goes, InspirationOfACrystal comes back, and the
// picture flies from the crystal count instead of towards it.
void Beike_Panel::MeltCrystal() {
    if (!Preparation::MeltCrystal()) return;
    // The effect flips the sign, so a negative amount spent appears as a gain.
    SpendMoneyEffect(-Preparation::InspirationOfACrystal);
    SpendCrystal(1);
    UIManager::Instance()->GenerateImgToPos(*CrystalImg, InspoRelicNumText->Object(), CrystalImg->Object());
    Save();
}

void Beike_Panel::RefleshTeachingItem() {
    if (!Preparation::RefleshTeachingItem()) return;
    SoundManager::Instance()->PlaySound("卡牌融合", 0.8f);
    ShowPanel();
    Start(BeikeDisplayBox->FadeIn(0.3f));
    Save();
}

void Beike_Panel::OfferAds() {
    const int day = Today::Instance()->Timer.Day;
    // Half the daily gain plus 5: a gain of 25 gives 12 + 5 = 17. It is worked out once on
    // entering and kept, so the label and the later payment agree.
    GainInspoByAdsValue = CardGame().CaculateInspoDaliyGain() / 2 + 5;
    GainInspoAdsText->SetText("+" + std::to_string(GainInspoByAdsValue));
    // The mark that GainInspoByAds leaves under SeenToday keeps the offer hidden when the desk is
    // entered again, for as long as the mark lasts.
    GainInspoAds->SetActive(ADManager::Instance()->HasVideos() && (day == 2 || day == 4 || day == 6) &&
                            !CardGame().HasOneTurnData(SeenToday));
}

void Beike_Panel::ShowGainInspoAds() {
    SoundManager::Instance()->PlayComfirmSound();
    ADManager::Instance()->PlayVideoAd("获得灵感", {this, [this](bool isEarned) {
                                                        // A video that does not count as earned changes
                                                        // nothing, and the button stays for another try.
                                                        if (isEarned) GainInspoByAds();
                                                    }});
}

void Beike_Panel::GainInspoByAds() {
    GainInspoAds->SetActive(false);
    CardGame().coinManager.ChangeMoney(GainInspoByAdsValue);
    CardGame().AddOneTurnData(SeenToday);
    ScreenEffects::Instance()->ShowDamageNumberAtScreenCenter(GainInspoByAdsValue,
                                                              ScreenEffects::DamageNumberType::GetCoin);
    Save();
}

void Beike_Panel::SpendMoneyEffect(int spent) {
    ScreenEffects::Instance()->ShowDamageNumber(Expand::valueToString(-spent),
                                                ScreenEffects::DamageNumberType::GetCoin,
                                                InspoNumText->Object(), BelowThePurse);
}

// Takes the amount lost as a positive number, as SpendMoneyEffect does: 1 appears as "-1" at the
// crystal count.
void Beike_Panel::SpendCrystal(int spent) {
    ScreenEffects::Instance()->ShowDamageNumber(Expand::valueToString(-spent),
                                                ScreenEffects::DamageNumberType::GetCrystal,
                                                InspoRelicNumText->Object(), BelowThePurse);
}

void Beike_Panel::Save() {
    SaverManager::Instance()->SaverCurrentGameData();
}

// The way back from either book. It closes both, since nothing records which one was open.
void Beike_Panel::ShowBeike() {
    SoundManager::Instance()->PlayComfirmSound();
    cardTypePanel->Object().SetActive(false);
    allCardDisplayBox->Object().SetActive(false);
    BeikeDisplayBox->FadeIn();
}

// OnEnter passes false during a lesson, where there is no desk to return to.
void Beike_Panel::ShowCardTypes(bool hasReturnBtn) {
    BeikeDisplayBox->Object().SetActive(false);
    cardTypePanel->InitCardTypePanel(hasReturnBtn);
}

void Beike_Panel::ShowAllCard() {
    BeikeDisplayBox->Object().SetActive(false);
    allCardDisplayBox->InitAllCardDisplay(true);
}

void Beike_Panel::CloseThis() {
    SoundManager::Instance()->PlayComfirmSound();
    Start(uiAnimator->FadeOutAndDestroy(0.6f));
}
