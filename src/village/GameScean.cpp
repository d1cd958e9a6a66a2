#include "village/GameScean.h"

#include "base/SaverManager.h"
#include "calendar/Today.h"
#include "engine/CanvasGroup.h"
#include "engine/Pointer.h"
#include "engine/Settings.h"
#include "goods/InventoryManager.h"
#include "speech/DialogeManeger.h"
#include "speech/DialougeBox.h"
#include "speech/InductionBox.h"
#include "ui/OpenScreen.h"
#include "ui/PellButton.h"
#include "ui/UIPanelManager.h"
#include "village/LabelDisplayInfo.h"
#include "village/meetings/MeetStudentBtn.h"
#include "village/RandomEventBtn.h"
#include "village/SelectIcon.h"

#include <string_view>
#include <utility>

COMPONENT(GameScean)

namespace {

constexpr float ChangeInAStep = 1 / 12.0f;
constexpr std::string_view Morning = "早晨";
constexpr std::string_view MedicalRoom = "医务室";
const char* const KnowsClassroom = "第一次来教室";

void GiveFirstFood() {
    InventoryManager::Instance()->GainGoodAndDisplay("白菜", 6);
    InventoryManager::Instance()->GainGoodAndDisplay("鸡肉", 3);
    // Presents that come from nowhere are a wonder once.
    SayWhatIGained(
        Today::Instance()->IsFirstTimeToFarm
            ? "哎哟，好像被什么砸了一下好疼啊……；呃，仔细一看好像是一些食材啊，到底从哪里掉下来的呢？"
            : "灶台上搁着一篮子菜，露水还没干。送菜的人，大概还没走远。");
}

} // namespace

std::string GameScean::DisplayName() const {
    std::string name = PlaceName;
    for (std::size_t at; (at = name.find(Morning)) != std::string::npos;) name.erase(at, Morning.size());
    return name;
}

void GameScean::SetGameScean() {
    for (RandomEventBtn* find : Object().GetAllBelow<RandomEventBtn>()) find->CheckTodayStat();
    for (MeetStudentBtn* meeting : Object().GetAllBelow<MeetStudentBtn>(true))
        meeting->CheckTodayStat(DisplayName());
    for (const Ref<LabelDisplayInfo>& label : LabelDisplayInfoList) label->DetaimineLabelStat(PlaceName);
    UIPanelManager& director = *UIPanelManager::Instantce;
    PlaceName == MedicalRoom ? director.ShowVisitStudentPanel() : director.CloseVisitStudentPanel();
    WelcomeNewcomer();
}

// Whoever speaks has come to the front, and the others leave the stage to him.
void GameScean::EachStep() {
    const float goal = DialogeManeger::Instance()->dialougeBox->ShowsSpeaker() ? 0.0f : 1.0f;
    if (presence == goal) return;
    presence = engine::MoveTowards({presence, 0}, {goal, 0}, ChangeInAStep).x;
    for (const SelectIcon* each : Object().GetAllBelow<SelectIcon>())
        each->Object().GetOrAdd<engine::CanvasGroup>().alpha = presence;
}

// It shines through the veil, and a touch on it is as good as one on the page.
Routine GameScean::ShowTheDesk() {
    // Its label is written in the first step.
    co_await NextStep();
    const Ref<SceneObject> desk = Object().Find("ToLessonPlan");
    auto& guide = OpenScreen<InductionPanel>(UIPanelManager::Instantce->Object());
    desk->Copy(guide.Object()).SetCanvasPosition(desk->CanvasPosition());
    guide.ShowInduction("同学们已经下课离开了。现在你有时间来整理一下自己的备课案啦！点击桌面上的备课案，可以"
                        "强化自己的教学能力。",
                        {this, [this, desk] {
                             if (desk->RectOnCanvas().Contains(GetWorld().Get<engine::Pointer>().Position()))
                                 desk->Get<PellButton>()->Click();
                         }});
}

void GameScean::WelcomeNewcomer() {
    if (PlaceName == "厨房" && std::exchange(Today::Instance()->IsFirstTimeToCanteen, false)) {
        UIPanelManager::Instantce->ShowInductionPanel(
            "这里是学校的厨房，从此就由你来使用啦！你可以在这里做饭"
            "并且恢复体力！那么话不多说，送你一些食物，自己尝试一下吧！",
            GiveFirstFood);
    }
    engine::Settings& settings = GetWorld().Get<engine::Settings>();
    // Where nothing is kept, there is no tomorrow to prepare for, and nobody has been shown anything.
    if (SaverManager::Instance()->isResting) return;
    if (PlaceName == "教室" && !settings.HasKey(KnowsClassroom)) {
        settings.SetReal(KnowsClassroom, 1);
        // Who has prepared a lesson already knows what it is for.
        if (settings.HasKey("第一次打开备课案1")) return;
        Start(ShowTheDesk());
    }
}
