#pragma once

#include "base/Names.h"

#include <vector>

namespace engine {
class Image;
class Text;
} // namespace engine
class DisplayBar;
class MyInventoryPanel;
class PlayerProperty;

// A skill as a row: its level, how far it is to the next one, and what that will bring.
class PlayerPropertyDisplay : public Component {
public:
    Ref<engine::Text> CurrentLevelText;
    Ref<engine::Text> NextLevelText;
    Ref<engine::Text> DescriptText;
    Ref<engine::Text> ExperienceText;
    Ref<DisplayBar> ExperienceBar;

    void SetPlayerPropertyDisplay(const PlayerProperty& skill);

    DESCRIBE(PlayerPropertyDisplay, void, CurrentLevelText, NextLevelText, DescriptText, ExperienceText,
             ExperienceBar)
};

// The page of the five skills, with what fame is good for above them.
class MyPropertyPanel : public Component {
public:
    Ref<engine::Text> FameText;
    // In the order 教, 农, 渔, 厨, 登.
    std::vector<Ref<PlayerPropertyDisplay>> PropertyDisplays;

    void Enabled() override;

    DESCRIBE(MyPropertyPanel, void, FameText, PropertyDisplays)
};

// What the teacher is and has: a page of skills and one of goods.
class SkillPanel : public Component {
public:
    Ref<::MyPropertyPanel> MyPropertyPanel;
    Ref<::MyInventoryPanel> MyInventoryPanel;
    Ref<engine::Image> PropertyTab;
    Ref<engine::Image> InventoryTab;
    SpritePointer SelectedTab;
    SpritePointer OtherTab;

    void ShowThis();
    void ShowThisInventory();
    void ShowProperty();
    void ShowInventory();
    void CloseThis();

    DESCRIBE(SkillPanel, void, MyPropertyPanel, MyInventoryPanel, PropertyTab, InventoryTab, SelectedTab,
             OtherTab, ShowProperty, ShowInventory, CloseThis)

private:
    void Open();
    void ShowPage(bool goods);
};
