/*
 * Draws one plot from the plant that FarmManager has for its PosNum, and passes taps on to the
 * panel. No copy of the plant is kept, so UpdateDisplay and ActiveThis have to be called again
 * once the field has changed. ActiveThis stores its answer in IsActive, and a later tap with a
 * tool in hand relies on that answer.
 */
#include "village/field/FarmVegetableDisplay.h"

#include "engine/Image.h"
#include "engine/Resources.h"
#include "engine/Template.h"
#include "goods/InventoryManager.h"
#include "speech/DialogeManeger.h"
#include "ui/FloatingNumber.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "village/field/FarmPanel.h"

COMPONENT(FarmVegetableDisplay)

namespace {

// How large a plant is at the beginning of a stage.
constexpr float YoungSize = 0.78f;

} // namespace

void FarmVegetableDisplay::UpdateDisplay() {
    const FarmManager::Plant plant = FarmManager::Instance()->PlantOn(PosNum);
    Dry->SetActive(plant && plant->IsThirsty());
    Water->SetActive(plant && plant->isWatering);
    Fetilize->SetActive(plant && plant->isFetilizered);
    Ripe->SetActive(plant && plant->IsRipe());
    Weeds->SetActive(!plant);
    FarmProduceImg->Object().SetActive(plant != nullptr);
    // An empty plot is finished here, with weeds shown and the picture hidden; what follows reads
    // the plant.
    if (!plant) return;
    const int stage = static_cast<int>(plant->growStat);
    // The stage's number ends the picture's name, so a vegetable needs a picture for each stage it
    // reaches, ripe being 4.
    FarmProduceImg->sprite = GetWorld().Get<engine::Resources>().LoadSprite(
        "ArtsResources/Farm/" + plant->TargetVegetable + std::to_string(stage));
    // Within a stage the picture grows from 0.78 to full size, 0.89 at half way, and the next
    // unripe stage starts small again. A ripe plant has a share of 1 and stands at full size.
    FarmProduceImg->Object().SetLocalScale(engine::Lerp(YoungSize, 1, plant->ShareOfStage()));
}

void FarmVegetableDisplay::ActiveThis(FarmOperationType tool) {
    // An empty plot hands over a null plant, which IsOfUse takes as fit for sowing and for nothing
    // else.
    IsActive = FieldWork::IsOfUse(tool, FarmManager::Instance()->PlantOn(PosNum).get());
    SelectCircle->Object().SetActive(IsActive);
}

void FarmVegetableDisplay::CancelThis() {
    IsActive = false;
    SelectCircle->Object().SetActive(false);
}

// With a tool in hand, a tap on a plot where it is of no use does nothing. With none, WorkByHand
// has the first go, and the teacher talks about the plant where it returns false.
void FarmVegetableDisplay::SelectThis() {
    if (farmPanel->HasToolInHand()) {
        if (IsActive) farmPanel->WorkOn(*this);
    } else if (!farmPanel->WorkByHand(*this)) {
        ShowVegetableStat();
    }
}

void FarmVegetableDisplay::ShowVegetableStat() const {
    const FarmManager::Plant plant = FarmManager::Instance()->PlantOn(PosNum);
    if (!plant) return;
    const std::string& name = plant->TargetVegetable;
    // Put behind the words for the three growing stages; a ripe plant is described without its
    // points.
    const std::string growth = "；（作物目前的成长情况：" + std::to_string(plant->CurrentHealth) + "/" +
                               std::to_string(plant->seed.HealthNeed) + "）";
    switch (plant->growStat) {
    case GrowStat::种子期:
        return SayMyself("这是" + plant->seed.GoodName + "，还没发芽呢，希望它快快长大。" + growth);
    case GrowStat::发芽期:
        return SayMyself("这是刚刚发芽的" + name + "，这段时间最为脆弱了，一定要好好呵护它。" + growth);
    case GrowStat::成长期:
        return SayMyself("这是还在成长中的" + name + "，应该快要成熟了吧，可别让我失望啊。" + growth);
    case GrowStat::成熟期:
        return SayMyself("这" + name + "已经完全熟透了，赶紧把它挖出来吧。");
    case GrowStat::枯萎期:
        return;
    }
}

void FarmVegetableDisplay::ShowOperationAni(FarmOperationType tool) {
    const auto show = [this](const TemplatePointer& effect, const char* sound) {
        effect->Make(*AnimationPos);
        SoundManager::Instance()->PlaySound(sound, 0.5f);
    };
    switch (tool) {
    case FarmOperationType::浇水:
        return show(WateringAniPrefabs, "浇水");
    case FarmOperationType::施肥:
        return show(FertilizeAniPrefabs, "撒种");
    case FarmOperationType::播种:
        return show(SeedingAniPrefabs, "撒种");
    case FarmOperationType::铲除:
        return show(WipeOutAniPrefabs, "铲除");
    // A harvest is shown by ShowHavest instead, which needs the vegetable and the amount.
    case FarmOperationType::收获:
        return;
    }
}

void FarmVegetableDisplay::ShowHavest(const std::string& vegetable, int amount) {
    const auto& gain = FloatingNumber::Show(HavestAniPrefabs, "+" + std::to_string(amount), *AnimationPos);
    // The template must contain a child called Mark with an Image on it, whose picture becomes
    // that of the harvested good.
    gain.Object().Find("Mark")->Get<engine::Image>()->sprite = InventoryManager::GetGoodImg(vegetable);
    SoundManager::Instance()->PlaySound("收获", 0.5f);
}
