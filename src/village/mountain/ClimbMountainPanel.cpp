/*
 * Plays a climb on screen as a chain of coroutines around a Climb, which holds the state and the
 * rules, while the panel tells, animates and offers. A choice leads to a walk, then to an event or
 * a search, then to new buttons, and Rest hands control back to the player. isBusy marks the time
 * between a choice and Rest, and during it a wish to go down is only remembered. The way down ends
 * the choices for good, and ClimbMountainEnd then pays out experience and goods.
 */
#include "village/mountain/ClimbMountainPanel.h"

#include "calendar/GlobalString.h"
#include "calendar/Today.h"
#include "engine/Image.h"
#include "engine/Template.h"
#include "goods/InventoryManager.h"
#include "goods/MyInventoryPanel.h"
#include "pupils/events/Sayings.h"
#include "speech/DialogeManeger.h"
#include "teacher/Player.h"
#include "ui/DisplayBar.h"
#include "ui/Hurry.h"
#include "ui/LayoutDisplay.h"
#include "ui/OpenScreen.h"
#include "ui/PellButton.h"
#include "ui/ShowActionConsumDisplay.h"
#include "ui/SoundManager.h"
#include "ui/text/FitHeight.h"
#include "ui/text/PellText.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"
#include "village/mountain/MountainBackpackPanel.h"

#include <utility>

COMPONENT(ClimbMountainOptionDisplay)
COMPONENT(GoDownMountainPanel)
COMPONENT(ClimbMountainPanel)

namespace {

constexpr float TypingSpeed = 0.02f;
constexpr float FadeTime = 0.3f;
constexpr int Steps = 10;
// What came of it stands below, if anything did.
constexpr float HeightOfStory = 94;
constexpr float HeightOfStoryAlone = 140;

std::string InColor(const std::string& color, const std::string& words) {
    return "<color=" + color + ">" + words + "</color>";
}

} // namespace

// The buttons serve one event after another, so the action of the last one has to be replaced, not
// added to. A cost of 0 hides the price altogether.
void ClimbMountainOptionDisplay::SetThis(const std::string& label, Action action, int cost) {
    OptionText->SetText(label);
    Object().Get<PellButton>()->RemoveAndAddOnClickEvent(std::move(action));
    showActionConsumDisplay->Object().SetActive(cost > 0);
    if (cost > 0) showActionConsumDisplay->SetThis(cost);
}

void GoDownMountainPanel::SetThis(const std::string& sentence, const std::string& risk) {
    Object().SetActive(true);
    Content->SetText(sentence);
    EffectText->SetText(risk);
    Start(Bg->MoveInFixDistance(MoveInDerection::从下, FadeTime, 150));
}

// Only the climb is set here; the altitude last told, the tip and the flags start from their
// defaults in the header.
void ClimbMountainPanel::BegginClimb(int food) {
    climb = Climb(food);
    Start(SetOff());
}

Routine ClimbMountainPanel::SetOff() {
    ClearAllClimbUI();
    updateDisplay();
    co_await Bg->MoveInFixDistance(MoveInDerection::从下, FadeTime, 150);
    co_await DoEvent("开始登山事件");
}

void ClimbMountainPanel::updateDisplay() {
    AltitudeText->SetText("海拔：" + std::to_string(climb.CurrentAltitude) + "m");
    AltitudeBar->MoveBar(climb.CurrentAltitude, ClimbMountainManager::Instance()->MaxAltitude);
    ClimbMountainActionText->SetText("体力剩余：" + std::to_string(climb.ClimbMountainAction()));
    // The need turns to the warning colour only when strength is missing: a margin of 0 still gets
    // the teacher down and keeps the plain colour.
    const std::string need = "下山需要体力:" + std::to_string(climb.GoDownMountainActionPointNeed());
    GoDownMountainNeedActionPointText->SetText(climb.Margin() < 0 ? InColor("persimmon", need) : need);
    HearStage(climb.currentClimbStat);
}

// updateDisplay has to come first: it shows the strength that is left, but also writes the
// altitude and the need, which are blanked afterwards. A bar at 0 of 1 is empty.
void ClimbMountainPanel::ClearDisplay() {
    updateDisplay();
    AltitudeText->SetText("");
    GoDownMountainNeedActionPointText->SetText("");
    AltitudeBar->MoveBar(0, 1);
}

void ClimbMountainPanel::HearStage(ClimbMountainStat stage) {
    // The stages count from 1 and the list from 0, so 山腰, which is 2, turns on StageSounds[1] and
    // turns off the rest.
    for (std::size_t i = 0; i < StageSounds.size(); ++i)
        StageSounds[i]->SetActive(i + 1 == static_cast<std::size_t>(stage));
}

// Also takes back the greater height that ShowClimbEvent gives to a story told alone.
void ClimbMountainPanel::ClearAllClimbUI() {
    SetHeight(ClimbContentText->Object(), HeightOfStory);
    for (const auto& words : {ClimbContentText, AltitudeGainText, EffectText}) words->ClearAllText();
    ClimbingMountainText->SetActive(false);
    GoDownMountainText->SetActive(false);
    InventoryBox->ClearItem();
    for (const auto& button : {LeftBtn, RightBtn, MiddleBtn}) button->Object().SetActive(false);
}

void ClimbMountainPanel::ShowImage(const std::string& name) {
    if (name != "无") ClimbMountImg->sprite = ClimbMountainManager::Instance()->GetClimbMountainImg(name);
}

// Clears the old texts and buttons once they have faded out, then walks under the given sign. It
// returns with ClimbUIObject still faded out, so whoever calls it fills in the new content and
// fades it in.
Routine ClimbMountainPanel::ClimbAnimation(Ref<SceneObject> sign) {
    co_await ClimbUIObject->FadeOut(FadeTime);
    ClearAllClimbUI();
    SoundManager::Instance()->PlaySound("爬山", 0.5f);
    // What the way down takes is told at the foot.
    if (sign != GoDownMountainText) updateDisplay();
    sign->SetActive(true);
    co_await WatchOrTouch(Bg, Bg->WalkAnimation(Steps));
    sign->SetActive(false);
}

// The name is taken by value because the coroutine runs on after ChooseClimbMountainOption has
// returned and its local string is gone. The climb moves on only after the walk, so until then the
// display shows the old altitude.
Routine ClimbMountainPanel::DoEvent(std::string name) {
    isBusy = true;
    co_await ClimbAnimation(ClimbingMountainText);
    if (const ClimbMountainEvent* event = climb.DoEvent(name)) co_await ShowClimbEvent(*event);
    Rest();
}

// Works on its own copy of the event, so nothing here depends on the manager's table while the
// coroutine waits.
Routine ClimbMountainPanel::ShowClimbEvent(ClimbMountainEvent event) {
    ShowImage(event.Image);
    updateDisplay();
    co_await ClimbUIObject->FadeIn(FadeTime);
    const std::string words = Sayings::Say({event.EventContent}, event.EventName);
    // The larger height is for an event that brings neither an effect nor altitude, as nothing
    // will stand below the story. This must be decided before AltitudeLastRecord catches up
    // further down.
    if (event.EventEffect == "无" && climb.CurrentAltitude == AltitudeLastRecord)
        SetHeight(ClimbContentText->Object(), HeightOfStoryAlone);
    co_await ClimbContentText->DoText(words, TypingSpeed);
    // climb.DoEvent has already changed the altitude, so the gain is measured against what was
    // last told: from 120 to 170 it reads 海拔+50m, and 170 becomes the new record.
    if (const int gained = climb.CurrentAltitude - AltitudeLastRecord; gained != 0) {
        co_await AltitudeGainText->DoText("海拔+" + std::to_string(gained) + "m", TypingSpeed);
        AltitudeLastRecord = climb.CurrentAltitude;
    }
    // The effect is applied only after the story has been told. The display is refreshed
    // afterwards because an effect can give strength.
    co_await ShowGain(climb.DoClimbMountainEffect(event.EventEffect));
    updateDisplay();
    Offer(event);
}

Routine ClimbMountainPanel::ShowGain(Climb::Gain gain) {
    co_await EffectText->DoText(gain.words, TypingSpeed);
    for (const auto& stack : gain.goods) {
        DisplayGood(stack);
        SoundManager::Instance()->PlaySound("同学收获知识", 0.5f);
        co_await WaitOrTouch(0.5f);
    }
}

void ClimbMountainPanel::DisplayGood(const std::shared_ptr<Inventory>& stack) {
    auto& cell = GoodDisplayPrefabs->Make<MyInventoryGoodDisplay>(InventoryBox->Object());
    cell.ShowInventory(stack);
    InventoryBox->AddItem(cell.Object());
}

// Two options go left and right; with one, or more than two, only the first is offered, in the
// middle. An event without options shows no button. onward is what OfferMiddle offers after a
// search: on the summit it becomes the second option, while a pair offered lower down leaves it as
// it was.
void ClimbMountainPanel::Offer(const ClimbMountainEvent& event) {
    if (event.options.size() == 2) {
        ShowOption(*LeftBtn, event.options[0]);
        ShowOption(*RightBtn, event.options[1]);
        // From here nothing leads on.
        if (climb.currentClimbStat == ClimbMountainStat::山顶) onward = event.options[1];
    } else if (!event.options.empty()) {
        onward = event.options.front();
        OfferMiddle();
    }
}

// Without an earlier onward, the option named 继续前进 stands in and is kept for later searches. The
// table must contain it, since ShowOption reads it at once.
void ClimbMountainPanel::OfferMiddle() {
    if (!onward) onward = ClimbMountainManager::Instance()->getClimbEventOptionByName("继续前进");
    ShowOption(*MiddleBtn, onward);
}

void ClimbMountainPanel::ShowOption(UIAnimation& button,
                                    const std::shared_ptr<const ClimbEventOption>& option) {
    // The action holds its own shared pointer, so the option's record lives as long as the button
    // may need it.
    button.Object().Get<ClimbMountainOptionDisplay>()->SetThis(
        option->DisplayName, {this, [this, option] { ChooseClimbMountainOption(option); }},
        option->OptionConsum);
    button.FadeIn();
}

// While something is being told, a click only makes the sound, because checkRestActionPoint
// returns at once when busy. An exhausted teacher is told to go down instead.
void ClimbMountainPanel::ChooseClimbMountainOption(const std::shared_ptr<const ClimbEventOption>& option) {
    SoundManager::Instance()->PlayComfirmSound();
    if (isBusy || climb.IsExhausted()) return checkRestActionPoint();
    const bool isSearch = option->OptionName == "找找山货";
    const std::string next = isSearch ? "" : climb.NextEvent(*option);
    // A search has no next event, so an empty name stops only the other options. The strength is
    // asked for last, so that an option leading nowhere never gets that far.
    if ((!isSearch && next.empty()) || !climb.checkComsumActionPoint(option->OptionConsum)) return;
    // Set before the coroutine starts, so that a second click finds the panel busy.
    isBusy = true;
    Start(isSearch ? FindMountainThing() : DoEvent(next));
}

// Leaves the teacher at the same event and offers the way on through the middle button. isBusy was
// set by the caller, and Rest clears it.
Routine ClimbMountainPanel::FindMountainThing() {
    co_await ClimbAnimation(ClimbingMountainText);
    const Climb::Gain gain = climb.FindMountainThing();
    co_await ClimbUIObject->FadeIn(FadeTime);
    co_await ClimbContentText->DoText(gain.words, TypingSpeed);
    co_await ShowGain({"获得以下物品", gain.goods});
    OfferMiddle();
    Rest();
}

void ClimbMountainPanel::Rest() {
    isBusy = false;
    // isBusy must be false by now, or ShowGoDownMountain would only note the wish again. The
    // exchange forgets the wish, so it is answered once, and the question about the way down then
    // takes the place of the warning.
    if (std::exchange(wantsDown, false)) return ShowGoDownMountain();
    checkRestActionPoint();
}

// With 18 strength left and 20 needed, the tip about losses comes once per panel. At 12 or less
// the order to go down comes each time.
void ClimbMountainPanel::checkRestActionPoint() {
    if (isBusy) return;
    if (climb.IsExhausted()) {
        SayMyself("实在太累了，必须要下山了。；（你目前的剩余体力太低了，无法再继续爬山）");
    } else if (climb.IsTired() && !lakeForActionPointTipIsShown) {
        lakeForActionPointTipIsShown = true;
        SayMyself("好像剩下的体力不多了，要不要考虑就此下山呢？；（注意，你目前的剩余体力小于下山所需的体力，"
                  "下山途中可能会丢失物品！）");
    }
}

void ClimbMountainPanel::ShowBackpack() {
    // The same button shows the plain bag during the climb and the haul afterwards.
    if (isDown) return ShowThisTimeClimbMountainGain();
    SoundManager::Instance()->PlayComfirmSound();
    auto& bag = OpenScreen<MountainBackpackPanel>(Object());
    bag.mountainPanel = this;
    bag.ShowThis(climb.MountainInventory);
}

void ClimbMountainPanel::ShowThisTimeClimbMountainGain() {
    SoundManager::Instance()->PlayComfirmSound();
    auto& bag = OpenScreen<MountainBackpackPanel>(Object());
    bag.mountainPanel = this;
    bag.ShowRewardOnebyone(climb.MountainInventory);
}

void ClimbMountainPanel::ShowGoDownMountain() {
    SoundManager::Instance()->PlayComfirmSound();
    if (isBusy) {
        wantsDown = true;
        return;
    }
    const int need = climb.GoDownMountainActionPointNeed();
    goDownMountainPanel->SetThis(
        "你目前所在的海拔高度为" + std::to_string(climb.CurrentAltitude) + "m,需要消耗" +
            std::to_string(need) + "点体力下山。你目前还剩" + std::to_string(climb.Margin() + need) +
            "点爬山体力。",
        InColor(climb.Margin() < 0 ? "persimmon" : "darkLeaf", Climb::RiskOf(climb.Margin())));
}

// The losses are settled here, before the walk begins. isBusy stays true from now on, as
// DoGoDownMountain does not call Rest, so no option can be chosen any more. The button for going
// home calls ClimbMountainEnd directly and does not ask about isBusy.
void ClimbMountainPanel::GoDownMountain() {
    if (isBusy) return;
    isBusy = true;
    goDownMountainPanel->CloseThis();
    Start(DoGoDownMountain(climb.GoDownMountain()));
}

Routine ClimbMountainPanel::DoGoDownMountain(Climb::Descent descent) {
    GoDownMountainBtn->SetActive(false);
    co_await ClimbAnimation(GoDownMountainText);
    ClearDisplay();
    ShowImage("山底登山");
    HearStage(ClimbMountainStat::山底);
    // Set only after the walk, so the bag opened on the way still appears as the plain one.
    isDown = true;
    co_await ClimbUIObject->FadeIn(FadeTime);
    co_await ClimbContentText->DoText(descent.words, TypingSpeed);
    co_await EffectText->DoText(descent.lost.empty() ? "没有丢失任何物品" : "丢失了以下物品", TypingSpeed);
    for (const auto& stack : descent.lost) {
        DisplayGood(stack);
        co_await WaitOrTouch(0.5f);
    }
    MiddleBtn->Object().Get<ClimbMountainOptionDisplay>()->SetThis(
        "该回家了", {this, &ClimbMountainPanel::ClimbMountainEnd}, 0);
    MiddleBtn->FadeIn();
}

void ClimbMountainPanel::ClimbMountainEnd() {
    // Experience follows the altitude in whole steps of 25 m: 510 m gives 20 + 10 = 30.
    Player::Instance()->GainPlayerPropertyExperience(PlayerPropertyType::登, climb.Experience(), true);
    Today::Instance()->AddGlobalTime(GlobalString::爬过山了, 1);
    Today::Instance()->BroadcastMissionEvent("登山:" + std::to_string(climb.CurrentAltitude));
    SoundManager::Instance()->PlayComfirmSound();
    // Until this point the finds exist only in the climb; here they enter the real inventory,
    // before the activity that saves is started.
    for (const auto& stack : climb.MountainInventory)
        InventoryManager::Instance()->GainGood(stack->GoodName, stack->Amout);
    UIPanelManager::Instantce->VeryLongTimeActivity(
        [] {
            UIPanelManager::Instantce->DestroyAllPanel();
            UIPanelManager::Instantce->SaveFreeTime();
        },
        {},
        [finds = climb.MountainInventory] {
            SayWithGains("爬山可累死个人了，回去好好休息吧。",
                         [finds] { UIPanelManager::Instantce->ShowClimbMountainRewardOnebyone(finds); });
        },
        1, BlackCoverType::文字, "一段时间后。");
}
