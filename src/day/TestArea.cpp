/*
 * Lets whoever works on the game change the player's state or open a screen with one click.
 * Helpers that need a name gather the names allowed and pass them to Choose with a callback;
 * Choose takes the name from the input field or opens a NameChoice list, and either way the
 * callback does the work. Several helpers that open a screen ask UIPanelManager::CanGoElsewhere
 * first and do nothing when it refuses. FirstStep has to collect the buttons before any folding
 * can happen.
 */
#include "day/TestArea.h"

#include "base/OlderRoads.h"
#include "base/SaverManager.h"
#include "day/ClassEventManager.h"
#include "engine/InputField.h"
#include "engine/LayoutGroup.h"
#include "goods/InventoryManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentGenerator.h"
#include "pupils/StudentInfoNew.h"
#include "teacher/AchivementManager.h"
#include "teacher/Player.h"
#include "ui/LayoutDisplay.h"
#include "ui/OpenScreen.h"
#include "ui/PellButton.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"

#include <algorithm>
#include <ranges>

COMPONENT(NameChoice)
COMPONENT(TestArea)

void NameChoice::Show(const std::string& title, const std::vector<std::string>& names,
                      std::function<void(const std::string& name)> chosen) {
    Title->SetText(title);
    // One button per entry, in the order given, so a name listed twice gets two buttons. Sorting
    // or filtering is up to the caller.
    for (const std::string& name : names) {
        auto& button = NameButton->Make<PellButton>(Names->group->Object());
        button.SetText(name);
        // The name and the callback are captured by copy, because the click comes long after Show
        // has returned and its parameters are gone. The callback runs before CloseThis, while this
        // screen has not yet been told to go.
        button.AddOnClickEvent({this, [this, name, chosen] {
                                    chosen(name);
                                    CloseThis();
                                }});
        Names->AddItem(button.Object());
    }
    Body->ScaleIn();
}

void TestArea::FirstStep() {
    // The children are read once, here; a button added under this object later is not folded with
    // the others. At least one child is needed, because Fold takes the front of the list without
    // checking.
    for (SceneObject* child : Object().Children()) fDButtons.emplace_back(child);
    HideAllBtns();
}

void TestArea::ShowAllBtns() {
    Fold(false, "隐藏所有GM", &TestArea::HideAllBtns);
}
void TestArea::HideAllBtns() {
    Fold(true, "展开所有GM", &TestArea::ShowAllBtns);
}

// Leaves the first button alone, as it is the only way to unfold the rest, and swaps its caption
// and click handler for those of the opposite action. ShowAllBtns and HideAllBtns thus hand the
// button to each other on each click. The old handler has to be replaced, not added to, or one
// click would run both.
void TestArea::Fold(bool folded, const std::string& caption, void (TestArea::*next)()) {
    for (const Ref<SceneObject>& button : fDButtons | std::views::drop(1)) button->SetActive(!folded);
    PellButton& first = *fDButtons.front()->Get<PellButton>();
    first.SetText(caption);
    first.RemoveAndAddOnClickEvent({this, next});
}

// Three outcomes: a typed name that is in the list goes straight to the callback; an empty field
// gives the noName warning and opens the list; any other text gives the notFound warning and
// nothing more. The match is exact, so a part of a name is not enough. The callback only ever
// receives a name from the list and need not check it again.
void TestArea::Choose(const Wanted& wanted, const std::vector<std::string>& names,
                      std::function<void(const std::string& name)> chosen) {
    const std::string name = TeachItemInputField->text;
    if (std::ranges::find(names, name) != names.end()) return chosen(name);
    UIManager::Instance()->ShowWarning(name.empty() ? wanted.noName : wanted.notFound);
    if (name.empty()) OpenScreen<NameChoice>(*Object().Parent()).Show(wanted.title, names, std::move(chosen));
}

void TestArea::GainMoney() {
    Player::Instance()->GainMoneyAndSound(100);
}
void TestArea::loseMoney() {
    Player::Instance()->GainMoneyAndSound(-100);
}
void TestArea::GainActionpoint() {
    Player::Instance()->ActionPointRecover(50);
}
void TestArea::GainFame() {
    Player::Instance()->GainFame(200);
}

// The fame is raised first, so the ranks shown are those drawn for the new fame and not for the
// one before the click.
void TestArea::GainFameAndTestStudentRank() {
    Player::Instance()->GainFame(100);
    std::string ranks;
    for (const StudentRank rank : StudentGenerator::GetCurrentYearStudentRank(Player::Instance()->Fame))
        ranks += " " + engine::NameOf(rank);
    UIManager::Instance()->ShowNews("当前名声：" + std::to_string(Player::Instance()->Fame) + "  学生等级：" +
                                    ranks);
}

void TestArea::GainAllExperience() {
    // The skills are listed by hand; a new PlayerPropertyType gets no experience here until it is
    // added.
    for (const PlayerPropertyType skill :
         {PlayerPropertyType::农, PlayerPropertyType::教, PlayerPropertyType::厨, PlayerPropertyType::渔,
          PlayerPropertyType::登})
        Player::Instance()->GainPlayerPropertyExperience(skill, 100, false);
}

void TestArea::AllStudentGainRelationship() {
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent())
        pupil->ChangeProperty(StudentProperty::Favorite, 20);
}
void TestArea::AllStudentGainKnowlege() {
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent())
        pupil->ChangeProperty(StudentProperty::Bulb, 1000);
}

void TestArea::ChatWithStudent() {
    if (UIPanelManager::CanGoElsewhere()) UIPanelManager::Instantce->ShowChatWithStudentSelectStudenPanel();
}

void TestArea::FreeActivity() {
    if (UIPanelManager::CanGoElsewhere()) UIPanelManager::Instantce->FreeActivity();
}
void TestArea::OlderRoads() {
    std::vector<std::string> names;
    for (const OlderRoad& road : OlderRoad::All()) names.push_back(road.name);
    std::ranges::sort(names);
    // Opens the list directly, without looking at the input field. The road is looked up again by
    // name on the click, and the first with that name begins; the result is used unchecked, which
    // relies on the name having come from OlderRoad::All.
    OpenScreen<NameChoice>(*Object().Parent()).Show("更老的路", names, [](const std::string& name) {
        std::ranges::find(OlderRoad::All(), name, &OlderRoad::name)->Beggin();
    });
}

void TestArea::HomeVisit() {
    if (UIPanelManager::CanGoElsewhere())
        UIManager::Instance()->ShowPanel("VisitHomeMapPanel", std::make_shared<BaseContext>());
}

void TestArea::GainItem() {
    std::vector<std::string> names;
    for (const auto& good : InventoryManager::Instance()->GoodList) {
        // GainItem and GainCollection divide GoodList by IsUnique, so a good is offered by one of
        // them and not the other. They also hand it over differently: GainGood with a count,
        // GainColection without.
        if (!good->IsUnique()) names.push_back(good->GoodName);
    }
    Choose({"得到一件物品", "请输入正确的物品ID", "没有找到对应的物品"}, names,
           [](const std::string& name) { InventoryManager::Instance()->GainGood(name, 1); });
}

void TestArea::GainCollection() {
    std::vector<std::string> names;
    for (const auto& good : InventoryManager::Instance()->GoodList) {
        if (good->IsUnique()) names.push_back(good->GoodName);
    }
    Choose({"得到一件收藏", "请输入正确的物品ID", "没有找到对应的物品"}, names,
           [](const std::string& name) { InventoryManager::Instance()->GainColection(name); });
}

void TestArea::GainGoods() {
    const Ref<InventoryManager> inventory = InventoryManager::Instance();
    for (const auto& good : inventory->GoodList) {
        if (!good->IsUnique()) inventory->GainGood(good->GoodName, 10);
    }
}
void TestArea::OpenStore() {
    if (UIPanelManager::CanGoElsewhere()) InventoryManager::Instance()->ShowStore(InventoryLabelType::杂货店);
}
void TestArea::OpenSellStore() {
    const Ref<InventoryManager> inventory = InventoryManager::Instance();
    if (UIPanelManager::CanGoElsewhere())
        inventory->ShowSellStore(inventory->GetOneTypeInventory(GoodType::农产品));
}
void TestArea::ClearAllItem() {
    InventoryManager::Instance()->MyInventoryList.clear();
}

void TestArea::GainMission() {
    std::vector<std::string> names;
    for (const auto& mission : ClassEventManager::Instance()->AllMissions)
        names.push_back(mission->MissonName);
    Choose({"开始一个想法", "请输入正确的教学物品ID", "没有找到对应的任务"}, names,
           [](const std::string& name) {
               ClassEventManager& missions = *ClassEventManager::Instance();
               missions.AddMission(missions.GetMissionByName(name));
           });
}

void TestArea::AchiveAllAchivement() {
    const Ref<AchivementManager> achivements = AchivementManager::Instance();
    for (const Achivement& each : achivements->AchivementList) {
        // The record is marked before AchivementAchived is called for the same name.
        achivements->GetAchivementRecord(each.AchivementName).AchivementAchived = true;
        achivements->AchivementAchived(each.AchivementName);
    }
}

void TestArea::DeleteAllSaver() {
    SaverManager::Instance()->CurrentGameSaveFile.ClearFile();
    SaverManager::Instance()->All_LifeSaverFile.ClearFile();
}
