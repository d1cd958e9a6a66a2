#pragma once

#include "base/Names.h"
#include "goods/Inventory.h"

#include <memory>
#include <vector>

namespace engine {
class Image;
}
class DisplayBar;
class HealthIcon;
class MyInventoryPanel;
class PellButton;
class PellText;
class SimpleGoodDetail;
class StudentInfo;
class UIAnimation;

// Here the teacher puts together herbs for an ill pupil. They leave the cupboard as they are chosen, and go
// back unless the child gets them.
class MedicalPanel : public Component {
public:
    Ref<UIAnimation> bg;
    Ref<engine::Image> StudentPortraitImg;
    Ref<PellText> StudentName;
    Ref<PellText> KnowlegeText;
    Ref<DisplayBar> HappinessBar;
    Ref<HealthIcon> healthIcon;
    Ref<PellText> illStat;
    Ref<PellText> illTrend;
    Ref<PellText> CurrentMedicient;
    Ref<DisplayBar> MedicientEffectBar;
    Ref<MyInventoryPanel> inventoryPanel;
    std::vector<Inventory> MedicalInventory;
    // What lies in the pot. A tap takes it out again.
    std::vector<Ref<PellButton>> PotHerbs;
    Ref<SimpleGoodDetail> goodDetail;
    Ref<SceneObject> NoMedicentTips;
    std::shared_ptr<StudentInfo> currentStudentInfo;

    void SetMedicalPanel(std::shared_ptr<StudentInfo> student);
    void AddMedical();
    void TakeBack(std::size_t herb);
    void Heal();
    void CloseAll();
    void Tips();

    void Destroyed() override { ReturnHerbs(); }

    DESCRIBE(MedicalPanel, void, bg, StudentPortraitImg, StudentName, KnowlegeText, HappinessBar, healthIcon,
             illStat, illTrend, CurrentMedicient, MedicientEffectBar, inventoryPanel, goodDetail,
             NoMedicentTips, PotHerbs, AddMedical, Heal, CloseAll, Tips)

private:
    void updateInventoryPanel();
    void updateDisplay();
    void updateInventory2();
    void addToMeidcient(const Inventory& herb);
    int getMedicalEffect() const;
    void ReturnHerbs();
    void ReSetMedicient();
    void CloseThis();
    Routine DoCloseThis();

    bool isClosing = false;
};
