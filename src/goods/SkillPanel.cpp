/*
 * Shows either the skills or the goods of the player, switched by two tabs. ShowThis and
 * ShowThisInventory slide the panel in and choose the first page; the tabs go straight to
 * ShowProperty and ShowInventory. Both end in ShowPage, which keeps one page active and the tab
 * pictures in step with it.
 */
#include "goods/SkillPanel.h"

#include "engine/Image.h"
#include "engine/NumberText.h"
#include "engine/Text.h"
#include "goods/MyInventoryPanel.h"
#include "teacher/Player.h"
#include "ui/DisplayBar.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"

#include <algorithm>

COMPONENT(PlayerPropertyDisplay)
COMPONENT(MyPropertyPanel)
COMPONENT(SkillPanel)

void PlayerPropertyDisplay::SetPlayerPropertyDisplay(const PlayerProperty& skill) {
    const PlayerPropertyLevelInfo& step = skill.GetCurrentLevelInfo();
    const int need = step.NextLevelExperience;
    CurrentLevelText->text = "等级" + std::to_string(skill.CurrentLevel);
    if (skill.IsFullyGrown()) {
        NextLevelText->text = "Max";
        DescriptText->text = "属性已经满级";
        ExperienceText->text = "Max";
        // There is no next level to measure against, so the bar is drawn full with the same number
        // twice.
        ExperienceBar->MoveBar(need, need);
        return;
    }
    NextLevelText->text = "等级" + std::to_string(skill.CurrentLevel + 1);
    DescriptText->text = step.EffectDescriptStr;
    ExperienceText->text = std::to_string(skill.CurrentExperience) + "/" + std::to_string(need);
    ExperienceBar->MoveBar(skill.CurrentExperience, need);
}

void MyPropertyPanel::Enabled() {
    // The figure matches InventoryManager::GetCurrentOff: 400 fame show 10% here and raise the
    // share there from 0.65 to 0.75. Both stop rising at 1200 fame.
    const Ref<Player> player = Player::Instance();
    // Up to 30 per cent, a quarter of a per cent for ten fame.
    const double percent = std::clamp(player->Fame / 40.0, 0.0, 30.0);
    FameText->text =
        "名声：" + std::to_string(player->Fame) + "  出售物品的价格提高" + engine::GeneralText(percent) + "%";
    for (const auto& type : EnumerationValues(PlayerPropertyType{})) {
        // The value of the enumeration is the row number, so PropertyDisplays must keep that
        // order. A skill without a row, or a row without a skill, is passed over.
        const auto row = static_cast<std::size_t>(type.value);
        const PlayerProperty* skill = player->GetPlayerProperty(type.value);
        if (skill && row < PropertyDisplays.size()) PropertyDisplays[row]->SetPlayerPropertyDisplay(*skill);
    }
}

void SkillPanel::ShowThis() {
    Open();
    ShowProperty();
}

void SkillPanel::ShowThisInventory() {
    Open();
    ShowInventory();
}

void SkillPanel::Open() {
    SoundManager::Instance()->PlayComfirmSound();
    Start(Object().GetOrAdd<UIAnimation>().MoveInFixDistance(MoveInDerection::从下, 0.2f, 200));
}

void SkillPanel::ShowProperty() {
    ShowPage(false);
}

void SkillPanel::ShowInventory() {
    ShowPage(true);
    // Starts on the farm produce tab each time, which also clears an earlier selection.
    MyInventoryPanel->ShowFarmProduce();
}

void SkillPanel::ShowPage(bool goods) {
    MyPropertyPanel->Object().SetActive(!goods);
    MyInventoryPanel->Object().SetActive(goods);
    PropertyTab->sprite = goods ? OtherTab : SelectedTab;
    InventoryTab->sprite = goods ? SelectedTab : OtherTab;
}

void SkillPanel::CloseThis() {
    SoundManager::Instance()->PlayComfirmSound();
    Object().Destroy();
}
