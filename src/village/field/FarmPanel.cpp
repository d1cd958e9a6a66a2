/*
 * Turns taps and strokes on the field into work and shows what came of it. With a tool in hand,
 * the way goes from TakeUp through Beggin and ShowBar to WorkOn, plot by plot, until
 * CloseCurrentOperation. Without one, the state of a plot tells what it needs, and DoByHand
 * changes to that work. Both ways meet in WorkOn, which uses the shared supply; hasToolInHand
 * keeps them apart. Work by hand is paid when a tool is taken up or the field is left.
 */
#include "village/field/FarmPanel.h"

#include "base/expand/Values.h"
#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "engine/Text.h"
#include "goods/InventoryManager.h"
#include "services/ADManager.h"
#include "speech/DialogeManeger.h"
#include "teacher/Player.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"
#include "village/field/FarmOperatePanel.h"
#include "village/field/FarmVegetableDisplay.h"
#include "village/field/FieldWords.h"
#include "village/field/HarvestBasket.h"

#include <algorithm>

COMPONENT(FarmPanel)

namespace {

constexpr int StepsUntilSave = 20;
constexpr const char* SeenToday = "已经看过种植广告！";
// A quick stroke passes over a plot in a single step.
constexpr float StrokeStep = 40;
// Until then it is a tap.
constexpr float ShortestStroke = 24;
constexpr float WayHome = 0.7f;

void ShowCount(engine::Text& count, std::ptrdiff_t plots) {
    count.text = std::to_string(plots);
    // The parent is hidden along with the number when there is nothing to count.
    count.Object().Parent()->SetActive(plots > 0);
}

} // namespace

void FarmPanel::SetFarmPanel() {
    // What was left over when the game was closed with a tool in hand.
    FarmManager::Instance()->PutDownTool(false);
    const bool hasLine3 = Player::Instance()->HasUnlocked("解锁第一排菜地");
    const bool hasLine4 = Player::Instance()->HasUnlocked("解锁第二排菜地");
    Line3->SetActive(hasLine3);
    Line3Lock->SetActive(!hasLine3);
    Line4->SetActive(hasLine4);
    Line4Lock->SetActive(!hasLine4);
    for (const auto& plot : FarmVegetableDisplayList) plot->UpdateDisplay();
    UpdateField();
    // Offered on days 1, 3, 5 and so on, and only until SeenToday is noted.
    FarmAdsBtn->SetActive(ADManager::Instance()->HasVideos() && Today::Instance()->Timer.Day % 2 == 1 &&
                          !CardGameManager::Instance()->HasOneTurnData(SeenToday));
}

void FarmPanel::ShowFarmAds() {
    if (hasToolInHand) return;
    SoundManager::Instance()->PlayComfirmSound();
    if (FarmManager::Instance()->farmVegetables.empty()) return SayMyself("菜地里还啥都没种呢。");
    ADManager::Instance()->PlayVideoAd("获得生长值", {this, [this](bool isEarned) {
                                                          if (isEarned) GrowByAds();
                                                      }});
}

void FarmPanel::GrowByAds() {
    const BuffValue& bonus = Player::Instance()->buffValue;
    for (const auto& plant : FarmManager::Instance()->farmVegetables) plant->FastGrowByAds(bonus);
    for (const auto& plot : FarmVegetableDisplayList) plot->UpdateDisplay();
    UpdateField();
    FarmAdsBtn->SetActive(false);
    CardGameManager::Instance()->AddOneTurnData(SeenToday);
    // Saved at once and not through SaveSoon, after both the growth and the mark that it was used
    // have been set.
    UIPanelManager::Instantce->SaveFreeTime();
    SayMyself("一眨眼发现菜地里的菜好像长高了一些，不会吧。；（农作物的生长值增加了" +
              std::to_string(FarmVegetable::GrowthByAds(bonus)) + "点）");
}

void FarmPanel::LeaveFarm() {
    FinishWork();
    UIPanelManager::Instantce->LeaveFarm();
}

void FarmPanel::BackToFields() {
    FinishWork();
    UIPanelManager::Instantce->BackToFields();
}

void FarmPanel::FinishWork() {
    SoundManager::Instance()->PlayComfirmSound();
    // Copied first, because PutDownTool empties the tally and the closing words are made from it.
    const FieldWork done = FarmManager::Instance()->work;
    // The words come after a delay and through the UIManager, as the panel is being left. The
    // action holds only the copy and does not touch the panel.
    if (FarmManager::Instance()->PutDownTool(true) > 0)
        UIManager::Instance()->Wait(WayHome, [done] { SayWhatIGained(FieldWords::Closing(done)); });
}

void FarmPanel::UpdateField() {
    const auto& plants = FarmManager::Instance()->farmVegetables;
    ShowCount(*ThirstyPlots,
              std::ranges::count_if(plants, [](const auto& each) { return each->IsThirsty(); }));
    ShowCount(*RipePlots, std::ranges::count_if(plants, [](const auto& each) { return each->IsRipe(); }));
}

void FarmPanel::BegginToFertilizer() {
    if (Player::Instance()->HasUnlocked("施肥")) return TakeUp(FarmOperationType::施肥);
    // Only the refusal clicks here, since TakeUp plays the sound itself.
    SoundManager::Instance()->PlayComfirmSound();
    SayMyself("现在还不太会施肥啊，需要等种植技能再提高一些。");
}

void FarmPanel::SelectWipeOutOrHavest() {
    SoundManager::Instance()->PlayComfirmSound();
    DialogeManeger::Instance()->ShowDialogueAndCenterOption(
        WordType::Myword, "这里的工具有好多种，是要收获还是要铲除呢？", "我",
        {{"收获", 0, 0, {this, [this] { BegginToHavest(); }}},
         {"铲除", 0, 0, {this, [this] { BegginToWipeOutVegetable(); }}},
         {"算了"}});
}

void FarmPanel::TakeUp(FarmOperationType tool) {
    SoundManager::Instance()->PlayComfirmSound();
    // The first use of a tool is noted in HasTalkList and explained, and the work begins after the
    // words. From then on it begins at once.
    if (!Expand::AddNew(Today::Instance()->HasTalkList, engine::NameOf(tool))) return Beggin(tool);
    SayMyself(FieldWords::About(tool).tip, {this, [this, tool] { Beggin(tool); }});
}

void FarmPanel::Beggin(FarmOperationType tool) {
    // Beggin may run later than the tap that led to it, after a tip or a choice, and another tool
    // may have been taken up by then.
    if (hasToolInHand) return;
    hasToolInHand = true;
    Start(FarmToolBtns->FadeOut(0.4f));
    // What was done by hand before is paid now, and told with the rest.
    FarmManager::Instance()->PutDownTool(true);
    // TakeUp replaces the tally, so the payment above has to come before it.
    FarmManager::Instance()->TakeUp(tool);
    OfferPlots(tool);
    if (tool == FarmOperationType::播种 || tool == FarmOperationType::施肥) {
        // For closing the choice: it takes back what Beggin did, namely the offered plots, the
        // tool in hand and the hidden buttons.
        SelectSupply(tool, {this, [this] {
                                StopOffering();
                                hasToolInHand = false;
                                FarmToolBtns->FadeIn();
                            }});
    } else {
        ShowBar(tool);
    }
}

void FarmPanel::SelectSupply(FarmOperationType tool, Action close) {
    const bool sows = tool == FarmOperationType::播种;
    UIPanelManager::Instantce->ShowSelectOneTypeGoodPanel(
        InventoryManager::Instance()->GetOneTypeInventory(sows ? ConsumableType::种子 : ConsumableType::肥料),
        {this, [this, tool](std::shared_ptr<Inventory> picked) { ShowBar(tool, std::move(picked)); }},
        sows ? "选择种子" : "选择肥料", std::move(close));
}

void FarmPanel::ShowBar(FarmOperationType tool, std::shared_ptr<Inventory> picked) {
    supply = std::move(picked);
    // What was picked anew may be of use again where the last stack had run out.
    OfferPlots(tool);
    const int cost = FieldWork::Cost(tool, Player::Instance()->buffValue);
    Action change;
    // Only seeds can be changed from the bar. The empty action for closing leaves the bar and the
    // present stack as they are.
    if (tool == FarmOperationType::播种) change = {this, [this, tool] { SelectSupply(tool, {}); }};
    operatePanel->SetFarmOperatePanel(
        FieldWords::About(tool).instruction + "，体力消耗" + std::to_string(cost) + "点", supply, change);
}

void FarmPanel::OfferPlots(FarmOperationType tool) {
    for (const auto& plot : FarmVegetableDisplayList) {
        // Plots of rows that are still locked are not active and are passed over.
        if (plot->Object().IsActive()) plot->ActiveThis(tool);
    }
}

void FarmPanel::StopOffering() {
    for (const auto& plot : FarmVegetableDisplayList) plot->CancelThis();
}

// The one place where both ways of working act on a plot. It expects supply and the current tool
// to be set, and leaves in strokeIsOver whether the stroke may go on.
void FarmPanel::WorkOn(FarmVegetableDisplay& plot) {
    FarmManager& field = *FarmManager::Instance();
    const FarmOperationType tool = field.work.CurrentOperationType;
    // Clearing waits for a confirmation and is charged in WipeOut, so it must not go through
    // DoOperation.
    if (tool == FarmOperationType::铲除) return AskToWipeOut(plot);
    const FarmManager::Outcome outcome = field.DoOperation(plot.PosNum, supply);
    // A failure ends the stroke, or dragging on would repeat the same refusal over each further
    // plot.
    strokeIsOver = outcome.kind != FarmManager::Outcome::Done;
    if (outcome.kind == FarmManager::Outcome::TooTired) return;
    SaveSoon();
    if (outcome.kind == FarmManager::Outcome::RanOut) {
        StopOffering();
        return UIManager::Instance()->ShowWarning(tool == FarmOperationType::播种 ? "种子用完了！"
                                                                                  : "肥料用完了！");
    }
    // Sowing by hand has a supply too, but no bar to renew.
    if (supply && hasToolInHand) operatePanel->UpdateSupply();
    if (tool == FarmOperationType::收获) {
        plot.ShowHavest(outcome.vegetable, outcome.amount);
        Basket->Gather(InventoryManager::GetGoodImg(outcome.vegetable), plot.AnimationPos->CanvasPosition(),
                       outcome.amount);
    }
    ShowWork(plot, tool);
}

// True means that the plot needed something, not that the work succeeded: a tired teacher still
// gets true.
bool FarmPanel::WorkByHand(FarmVegetableDisplay& plot) {
    const auto needed = FieldWork::NeededBy(FarmManager::Instance()->PlantOn(plot.PosNum).get());
    if (needed) DoByHand(plot, *needed);
    return needed.has_value();
}

void FarmPanel::DoByHand(FarmVegetableDisplay& plot, FarmOperationType work) {
    const bool sows = work == FarmOperationType::播种;
    // Without a seed left from the last choice, the choice comes first and PickSeedsFor calls back
    // here with a new stack.
    if (sows && (!seeds || seeds->Amout <= 0)) return PickSeedsFor(plot);
    // Other work gets no supply, because DoOperation takes a piece from whatever stack it is
    // given; watering would otherwise cost a seed.
    supply = sows ? seeds : nullptr;
    // Not TakeUp, which would begin a new tally and drop the work done by hand so far.
    FarmManager::Instance()->work.ChangeTool(work);
    WorkOn(plot);
}

void FarmPanel::PickSeedsFor(FarmVegetableDisplay& plot) {
    const Inventory::List kinds = InventoryManager::Instance()->GetOneTypeInventory(ConsumableType::种子);
    // With a single kind there is nothing to ask. The listed stack must hold at least one seed,
    // since DoByHand sends an empty one back here.
    if (kinds.size() == 1) {
        seeds = kinds.front();
        return DoByHand(plot, FarmOperationType::播种);
    }
    // The stroke ends before the choice opens, so that it does not go on working underneath.
    strokeIsOver = true;
    UIPanelManager::Instantce->ShowSelectOneTypeGoodPanel(
        kinds,
        {this,
         [this, chosen = Ref(&plot)](std::shared_ptr<Inventory> picked) {
             // Kept in seeds, so the next plots are sown from the same stack without asking again.
             seeds = std::move(picked);
             DoByHand(*chosen, FarmOperationType::播种);
         }},
        "选择种子");
}

void FarmPanel::AskToWipeOut(FarmVegetableDisplay& plot) {
    // Nobody is asked who could not do it.
    Player& player = *Player::Instance();
    const int cost = FieldWork::Cost(FarmOperationType::铲除, player.buffValue);
    // Taken and given back at once, merely to learn whether the strength is there. The real charge
    // follows in WipeOut, after the confirmation.
    if (!player.TryConsumAction(cost)) return;
    player.ActionPointRecover(cost);
    ComfirmPanel->SetActive(true);
    // The old action is replaced, so the button clears only the plot asked about last.
    ComfirmButton->RemoveAndAddOnClickEvent({this, [this, chosen = Ref(&plot)] { WipeOut(*chosen); }});
}

void FarmPanel::WipeOut(FarmVegetableDisplay& plot) {
    CloseComfirmPanel();
    if (!FarmManager::Instance()->WipeOut(plot.PosNum)) return;
    ShowWork(plot, FarmOperationType::铲除);
    SaveSoon();
}

void FarmPanel::ShowWork(FarmVegetableDisplay& plot, FarmOperationType tool) {
    plot.ShowOperationAni(tool);
    plot.UpdateDisplay();
    // The plot is no longer on offer after its work, so going over it again with the same tool
    // does nothing until plots are offered anew.
    plot.CancelThis();
    UpdateField();
}

void FarmPanel::CloseComfirmPanel() {
    SoundManager::Instance()->PlayComfirmSound();
    ComfirmPanel->SetActive(false);
}

// Starts a new stroke. Without a tool, the plot under the finger decides the work for the whole
// stroke; off the plots, or on one that needs nothing, strokeWork stays empty and dragging does
// nothing.
void FarmPanel::PointerPressed(Vec2 at) {
    strokeStart = strokeEnd = at;
    strokeIsOver = false;
    strokeWork.reset();
    if (hasToolInHand) return;
    for (const auto& plot : FarmVegetableDisplayList) {
        if (plot->Object().IsActive() && plot->Object().RectOnCanvas().Contains(at))
            strokeWork = FieldWork::NeededBy(FarmManager::Instance()->PlantOn(plot->PosNum).get());
    }
}

void FarmPanel::PointerDragged(Vec2 at) {
    // With a tool every movement counts. By hand it must first go more than 24 from the start, so
    // that a slightly shaky tap does not become a stroke.
    if (!hasToolInHand && (!strokeWork || (at - strokeStart).Length() <= ShortestStroke)) return;
    // Until the stroke is long enough strokeEnd stays at the start, so the first stretch worked on
    // still includes the plot that was pressed.
    const Vec2 from = std::exchange(strokeEnd, at);
    // A move of 100 gives 1 + 2 = 3 parts and so four points about 33 apart. There is at least one
    // part, which also keeps the division below from meeting zero.
    const int parts = 1 + static_cast<int>((at - from).Length() / StrokeStep);
    for (int i = 0; i <= parts; ++i) {
        const Vec2 place = from + (at - from) * (static_cast<float>(i) / static_cast<float>(parts));
        for (const auto& plot : FarmVegetableDisplayList) {
            // Asked anew for each plot, because the work on the one before may have ended the
            // stroke or opened the confirmation.
            if (strokeIsOver || ComfirmPanel->IsActive()) return;
            if (!plot->Object().IsActive() || !plot->Object().RectOnCanvas().Contains(place)) continue;
            if (!hasToolInHand) {
                const auto plant = FarmManager::Instance()->PlantOn(plot->PosNum);
                // Only plots with the same need as the first are worked on: a stroke begun to
                // water leaves ripe plants standing.
                if (FieldWork::NeededBy(plant.get()) == strokeWork) DoByHand(*plot, *strokeWork);
            } else if (plot->IsActive && operatePanel->IsReady()) {
                WorkOn(*plot);
            }
        }
    }
}

void FarmPanel::CloseCurrentOperation() {
    SoundManager::Instance()->PlayComfirmSound();
    Start(DoCloseCurrentOperation());
}

Routine FarmPanel::DoCloseCurrentOperation() {
    StopOffering();
    supply = nullptr;
    // Copied before PutDownTool empties the tally; the closing words need it.
    const FieldWork done = FarmManager::Instance()->work;
    Start(operatePanel->Animator->FadeOut(0.3f));
    co_await FarmToolBtns->FadeIn(0.5f);
    // Released only when the buttons are back, so no other tool and no work by hand can begin
    // during the fading.
    hasToolInHand = false;
    if (FarmManager::Instance()->PutDownTool(true) == 0) co_return;
    SaveSoon();
    SayWhatIGained(FieldWords::Closing(done));
}

void FarmPanel::SaveSoon() {
    // Each work starts the count afresh, so a quick series of plots leads to one save after the
    // last of them.
    stepsUntilSave = StepsUntilSave;
}

void FarmPanel::EachStep() {
    // Saves once, on the twentieth step after the last work; at 0 the count rests until SaveSoon
    // sets it again.
    if (stepsUntilSave > 0 && --stepsUntilSave == 0) UIPanelManager::Instantce->SaveFreeTime();
}
