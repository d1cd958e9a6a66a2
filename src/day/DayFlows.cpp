// The flows of a day that the director leads from screen to screen.

#include "base/SaverManager.h"
#include "calendar/GlobalString.h"
#include "calendar/Today.h"
#include "classroom/TeachPanel.h"
#include "day/BlackCover.h"
#include "day/DemoBeggin.h"
#include "day/GameManager.h"
#include "day/Goodbyes.h"
#include "day/OtherSchool.h"
#include "engine/Canvas.h"
#include "engine/Graphic.h"
#include "goods/InventoryManager.h"
#include "pupils/MedicalPanel.h"
#include "pupils/VisitSutdentPanel.h"
#include "speech/DialogeManeger.h"
#include "teacher/Player.h"
#include "ui/FadeInSlowly.h"
#include "ui/OpenScreen.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"
#include "village/field/FarmPanel.h"
#include "village/GameScean.h"
#include "village/GameSceanManager.h"
#include "village/lake/FishingManager.h"
#include "village/lake/FishingPanel.h"
#include "village/mountain/ClimbMountainPanel.h"
#include "village/mountain/MountainBackpackPanel.h"
#include "visits/VisitHomePanel.h"

#include <algorithm>
#include <utility>

namespace {

// SaveAtRest must find the village quiet on this many calls in a row before it saves.
constexpr int StepsUntilRest = 30;
constexpr float FieldFadeTime = 0.3f;
const std::string SpecialFood = "军用干粮";

// Callbacks that run after their flow has returned fetch the panel manager here, so they need not
// capture this.
UIPanelManager& Director() {
    return *UIPanelManager::Instantce;
}

// A day of holidays is free from the morning on.
bool IsFreeTime() {
    // On a school day the morning is not free. On a holiday both states count.
    const Today& today = *Today::Instance();
    return today.CurrentGameStat == SaverPoint::FreeAcion ||
           (today.CurrentGameStat == SaverPoint::Morning && today.Timer.CheckIsVacationDay());
}

// A day of holidays has begun, and the teacher has not left the office yet.
bool HasJustWokenUp() {
    const Ref<GameScean> place = GameSceanManager::Instance()->CurrentGameScean;
    return Today::Instance()->CurrentGameStat == SaverPoint::Morning && place && place->PlaceName == "办公室";
}

// Only direct children that are switched on count, so a screen that is merely hidden does not keep
// the village from being in sight.
bool HasOpenScreen(const SceneObject& layer) {
    return std::ranges::any_of(layer.Children(), [](const SceneObject* each) { return each->IsActive(); });
}

// Whether it leaves nothing of the village to be seen. The veil of a window reaches over the edges of the
// canvas.
bool FillsCanvas(const SceneObject& screen) {
    bool fills = false;
    for (const SceneObject* each : screen.Children()) {
        const auto* graphic = each->Get<engine::Graphic>();
        if (!graphic || !each->IsActive()) continue;
        const Vec2 size = each->Size();
        // A child more than two canvases high is taken for the veil of a window, and that settles
        // the answer at once, even if an earlier child filled the canvas. That is why the loop
        // goes on after a hit.
        if (size.y > engine::CanvasHeight * 2) return false;
        // One child has to do it alone: fully opaque, and at least as large as the canvas both
        // ways. Two halves side by side do not count.
        fills = fills ||
                (graphic->color.a >= 1 && size.x >= engine::CanvasWidth && size.y >= engine::CanvasHeight);
    }
    return fills;
}

void GiveFirstHerbs() {
    InventoryManager::Instance()->GainGoodAndDisplay("含羞草", 4);
    InventoryManager::Instance()->GainGoodAndDisplay("金银花", 2);
    SayWithGains("好像在桌面上发现了什么好东西！");
}

void GiveFirstSeeds() {
    // The flag falls together with the gift and not when the field opens, so the introduction
    // comes again on the next visit if this has not run.
    Today::Instance()->IsFirstTimeToFarm = false;
    InventoryManager::Instance()->GainGoodAndDisplay("白菜种子", 5);
    SayWithGains("诶，怎么手上突然出现了一包种子？？？；我没眼花吧？");
}

} // namespace

void UIPanelManager::SaveFreeTime() {
    // The state has to change before saving, since the record copies it from Today. A game loaded
    // from here goes on in the free time.
    Today::Instance()->CurrentGameStat = SaverPoint::FreeAcion;
    SaverManager::Instance()->SaverCurrentGameData();
}

bool UIPanelManager::IsVillageInSight() const {
    // On the manager's own layer any child counts, even a hidden one. On the two layers above,
    // only active ones do.
    return Object().Children().empty() && !HasOpenScreen(*AbovePanel) &&
           !HasOpenScreen(*UIManager::Instance()->getAbovePanelRoot()) && !BlackCover->Object().IsActive();
}

// Asks less than IsVillageInSight: windows may be open as long as no screen fills the canvas.
// Either black cover rules it out.
bool UIPanelManager::IsVillageBehindWindows() const {
    const SceneObject* layers[] = {&Object(), &*AbovePanel, &*UIManager::Instance()->getAbovePanelRoot()};
    const bool isCovered =
        BlackCover->Object().IsActive() || GameManager::Instance()->BegginCover->Object().IsActive();
    return !isCovered && std::ranges::none_of(layers, [](const SceneObject* layer) {
        return std::ranges::any_of(layer->Children(),
                                   [](const SceneObject* each) { return FillsCanvas(*each); });
    });
}

void UIPanelManager::SaveAtRest() {
    // Whoever picks something above the village may have paid already, and not got it yet.
    const bool isQuiet = IsFreeTime() && IsVillageInSight() && DialogeManeger::Instance()->IsFree();
    // A single step that is not quiet starts the count again from zero.
    quietSteps = isQuiet ? quietSteps + 1 : 0;
    // Compared for equality, so each quiet stretch saves once: nothing at step 29, a save at 30,
    // and nothing from 31 on, until something interrupts the quiet.
    if (quietSteps != StepsUntilRest) return;
    // SaveFreeTime would turn the morning into free time. On a holiday morning in the office the
    // state therefore stays as it is, and the plain save below is used.
    if (!HasJustWokenUp()) return SaveFreeTime();
    // Whoever closes the game now wakes up once more.
    SaverManager::Instance()->SaverCurrentGameData();
}

void UIPanelManager::FreeActivity() {
    const Ref<GameManager> game = GameManager::Instance();
    // A quick day has no village to go to.
    if (game->ThisWorldType == GameWorld::ShortTimeWorld) return game->ShortTimeWorldEnd();
    // The three steps go in separately: the goodbyes, the change of place with its save, and what
    // the player finds afterwards. They use Director() because this function has returned by the
    // time a later one runs.
    LongTimeActivity([] { Director().ShowStudentTextList(TodaysGoodbyes()); },
                     [] {
                         Director().DestroyAllPanel();
                         GameSceanManager::Instance()->MovePlaceImmidiatly("教室");
                         Director().SaveFreeTime();
                     },
                     [] {
                         // On day 1 this is handed to SayMyself to follow the thought. From day 2
                         // on it is called directly.
                         const Action begin = [] { Director().ShowTheRestNormalUI(); };
                         // Later the goodbyes say it.
                         if (Today::Instance()->Timer.AbsoluteDay > 1) return begin();
                         SayMyself("好啦，同学们都去自由活动了，我也可以去干些自己的事情了。", begin);
                     });
}

void UIPanelManager::GoToFarm() {
    Start(DoGoToFarm());
}

Routine UIPanelManager::DoGoToFarm() {
    // The field is opened between the two fades, while the cover hides the change. The
    // introduction waits until the cover has gone.
    co_await BlackCover->ShowNomalBlackCover(FieldFadeTime);
    OpenScreen<FarmPanel>(Object()).SetFarmPanel();
    co_await BlackCover->uIAnimation->FadeOut(FieldFadeTime);
    if (!Today::Instance()->IsFirstTimeToFarm) co_return;
    ShowInductionPanel("这里是学校的菜地，从此就属于你啦！；你可以在这里种上各种各样的作物并收获！；"
                       "那么，这些种子送给你，亲自体验一下吧！",
                       GiveFirstSeeds);
}

// The same way out as BackToFields, except for the place where it ends.
void UIPanelManager::LeaveFarm() {
    Start(DoLeaveFarm("操场"));
}

void UIPanelManager::BackToFields() {
    Start(DoLeaveFarm("田野"));
}

// The name is taken by value because the coroutine outlives the call that starts it. A reference
// to the caller's temporary string would dangle after the first wait.
Routine UIPanelManager::DoLeaveFarm(std::string placeName) {
    co_await BlackCover->ShowNomalBlackCover(FieldFadeTime);
    DestroyAllPanel();
    GameSceanManager::Instance()->MovePlaceImmidiatly(placeName);
    co_await BlackCover->uIAnimation->FadeOut(FieldFadeTime);
}

void UIPanelManager::BeggingToFishing() {
    ShowSelectOneTypeGoodPanel(InventoryManager::Instance()->GetOneTypeInventory(ConsumableType::鱼饵),
                               FishingPanel::FishWith, "选择鱼饵", FishingPanel::GiveCastBack);
}

void UIPanelManager::ShowClimbMountainPanel() {
    // The refusals come before any window opens: first a climb already made today, then a bag
    // without rations.
    if (!Today::Instance()->CheckGlobalTime(GlobalString::爬过山了, 1))
        return SayMyself("今天已经爬过山了啊，快累死了。下次再来吧。");
    const Inventory::List food = InventoryManager::Instance()->GetOneTypeInventory(ConsumableType::干粮);
    if (food.empty())
        return SayMyself("口袋里一点干粮也没有，走到半路，山会先听见肚子叫。；干粮，集市的杂货店有卖。");
    const SpritePointer way = ClimbMountainManager::Instance()->GetClimbMountainImg("山底登山");
    GetWorld().Get<engine::Canvas>().Expect(way);
    // The choice is made after this function has returned, so the picture is captured by value.
    const auto climb = [way](const std::shared_ptr<Inventory>& food) {
        const std::string name = food->GoodName;
        // Refused before anything is taken, so the ration stays in the bag.
        if (name == SpecialFood && !Player::Instance()->HasUnlocked(SpecialFood))
            return SayMyself("呃，好像用不了这个啊。；（登山等级低，无法使用此物品）");
        Director().BlackCover->ShowBehindText(way);
        // The first steps are taken behind the words.
        Director().VeryLongTimeActivity(
            {},
            [food, name] {
                // Looked up before the ration is taken, so that the lookup by name does not depend
                // on one being left.
                const int strength = InventoryManager::Instance()->GetGood<Consumable>(name)->EffectValue;
                // If the ration cannot be taken, the mountain does not open.
                if (!InventoryManager::Instance()->LoseGood(food, 1)) return;
                OpenScreen<ClimbMountainPanel>(Director().Object()).BegginClimb(strength);
            },
            {}, 0.75f, BlackCoverType::文字, "你开始了今天的登山");
    };
    ShowSelectOneTypeGoodPanel(food, climb, "选择干粮");
}

void UIPanelManager::ShowClimbMountainRewardOnebyone(const Inventory::List& finds) {
    SoundManager::Instance()->PlaySound("同学收获知识", 0.5f);
    OpenScreen<MountainBackpackPanel>(Object()).ShowRewardOnebyone(finds);
}

void UIPanelManager::ArrangeHomeVisit() {
    SoundManager::Instance()->PlayComfirmSound();
    // While the other school's world is played, that school arranges the visit itself and the map
    // stays closed.
    if (const Ref<OtherSchool> school = GameManager::Instance()->School()) return school->ArrangeHomeVisit();
    UIManager::Instance()->ShowPanel("VisitHomeMapPanel", std::make_shared<BaseContext>());
}

void UIPanelManager::BegginSchoolDay() {
    if (const Ref<OtherSchool> school = GameManager::Instance()->School()) return school->BegginSchoolDay();
    // Opened without a context. A saved lesson goes through GoOnInClassroom instead, which says
    // what to load.
    UIManager::Instance()->ShowPanel("Teach_Panel");
}

void UIPanelManager::SetAfterClassLoad() {
    GoOnInClassroom(TeachPanelOpenType::LoadAfterClassSave);
}

void UIPanelManager::SetInClassLoad() {
    GoOnInClassroom(TeachPanelOpenType::LoadInClassSaver);
}

// Both ways of loading a school day end here and differ only in the type passed on. The context
// also tells the panel whether the other school is being played.
void UIPanelManager::GoOnInClassroom(TeachPanelOpenType what) {
    GameSceanManager::Instance()->MovePlaceImmidiatly("教室早晨");
    UIManager::Instance()->ShowPanel(
        "Teach_Panel", std::make_shared<TeachPanelContext>(what, bool(GameManager::Instance()->School())));
    HideAllUI();
}

void UIPanelManager::DoHomeVisit(const std::vector<std::shared_ptr<StudentInfo>>& students) {
    SoundManager::Instance()->PlayComfirmSound();
    // From here on the tour has been paid, and goes on where it was left.
    SaveFreeTime();
    // The students are copied into the last step, which runs when the caller's list may be gone.
    Travel([] { GameSceanManager::PlayWay(0.5f); },
           [] {
               Director().DestroyAllPanel();
               OpenScreen<VisitHomePanel>(Director().Object()).SetHomeVisit();
           },
           [students] {
               // The screen is looked up again, as the step before only created it. If it is no
               // longer there, no visit begins.
               if (auto* visits = Director().Object().GetBelow<VisitHomePanel>())
                   visits->VisitBeggin(students);
           });
}

void UIPanelManager::ShowVisitStudentPanel() {
    // The flag means the reverse of its name: false until the first visit, true afterwards. Being
    // a reference, it changes Today itself, and so the next save.
    bool& isKnown = Today::Instance()->IsFirstTimeToMedicalRoom;
    // The exchange sets the flag and returns its old value: false on the first visit, which shows
    // the introduction, and true on later ones, which skip it.
    if (!std::exchange(isKnown, true)) {
        ShowInductionPanel(
            "这里是学校的医务室，你可以在这里给患病的学生进行治疗。；当有学生来访时，你可以在右边看到来访学生"
            "的头像，点击头像即可开展治疗。；当然，你需要有足够的草药才能治愈学生的疾病。；那么，先给毫无准备"
            "的你一些草药以备不时之需吧！",
            GiveFirstHerbs);
    }
    FadeInSlowly(visitedStudentPanel->Object().GetOrAdd<UIAnimation>());
    // The panel is hidden on closing and not destroyed, so its visitors have to be brought up to
    // date at each opening.
    UpdateVisitStudentPanel();
}

void UIPanelManager::UpdateVisitStudentPanel() {
    visitedStudentPanel->ShowVisitStudentPanel();
}

void UIPanelManager::ShowTreatmentPanel(std::shared_ptr<StudentInfo> student) {
    SoundManager::Instance()->PlayComfirmSound();
    OpenScreen<MedicalPanel>(Object()).SetMedicalPanel(std::move(student));
}

void UIPanelManager::CloseVisitStudentPanel() {
    visitedStudentPanel->Object().SetActive(false);
}
