/*
 * Offers gallery operations for the village: place labels, music, random finds, villagers,
 * fishing, recipes and the way home from the mountain. Operations either build a fresh object on
 * the stage or ask the game's shared managers, and those that have a result to show return it as
 * text. What is done to a manager or a pupil stays done for later operations, while the places
 * with labels are built anew each time.
 */
#include "day/ShowDayInformPanel.h"
#include "engine/NumberText.h"
#include "gallery/Room.h"
#include "goods/InventoryManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "ui/ScreenMusic.h"
#include "village/GameScean.h"
#include "village/GameSceanManager.h"
#include "village/kitchen/RecipeSystem.h"
#include "village/LabelDisplayInfo.h"
#include "village/lake/FishingManager.h"
#include "village/letters/LetterTextVertical.h"
#include "village/mountain/ClimbMountainPanel.h"
#include "village/mountain/MountainBackpackPanel.h"
#include "village/people/CharacterManager.h"
#include "village/RandomEventBtn.h"

#include <array>

namespace {

// A place that is being built, with three labels.
GameScean& NewPlace(gallery::Stage& stage) {
    auto& place = stage.Pane.AddChild("Place").Add<GameScean>();
    // Three labels leave a middle one to remove and two ends to swap.
    for (int i = 0; i < 3; ++i) place.AddLabel();
    return place;
}

// Prints each label's own number in list order, not its position, so gaps and a wrong order become
// visible. Labels 4 and 7 give "4 7 " with a trailing space.
std::string Numbers(const GameScean& place) {
    std::string numbers;
    for (const auto& label : place.LabelDisplayInfoList) numbers += std::to_string(label->LabelNum) + " ";
    return numbers;
}

// The three Character operations all ask the first villager, so the list must not be empty when
// they run.
const Character& Villager() {
    return *CharacterManager::Instance()->CharacterList.front();
}

const gallery::Room village{
    "村子",
    {
        {"GameScean::AddLabel", [](gallery::Stage& stage) { return Numbers(NewPlace(stage)); }},
        {"GameScean::RemoveLabelByDeleteNum",
         [](gallery::Stage& stage) {
             GameScean& place = NewPlace(stage);
             // RemoveLabelByDeleteNum takes no argument; it has to find the number in this field,
             // so the field is set first.
             place.DeleteNum = 2;
             place.RemoveLabelByDeleteNum();
             return Numbers(place);
         }},
        {"GameScean::RearrangeInfoList",
         [](gallery::Stage& stage) {
             GameScean& place = NewPlace(stage);
             // With the ends swapped and the middle label left where it was, the list is out of
             // order and there is something to rearrange.
             std::swap(place.LabelDisplayInfoList.front(), place.LabelDisplayInfoList.back());
             // Kept as text, because the next call changes the same list in place.
             const std::string before = Numbers(place);
             place.RearrangeInfoList();
             return before + "→ " + Numbers(place);
         }},
        {"GameScean::SetSceanMusic",
         [](gallery::Stage& stage) {
             GameScean& place = NewPlace(stage);
             // The music sits on the same object as the place and has its piece before
             // SetSceanMusic is called.
             place.Object().Add<ScreenMusic>().pieces = {"湖边"};
             place.SetSceanMusic();
             return "";
         }},
        {"GameSceanManager::ContainRandomEvenInfo",
         [](gallery::Stage& stage) {
             const auto& find = stage.Pane.AddChild("Find").Add<RandomEventBtn>();
             return GameSceanManager::Instance()->ContainRandomEvenInfo(find) ? "有" : "没有";
         }},
        // Each press offers the next find.
        {"RandomEventBtn::发现……",
         [](gallery::Stage& stage) {
             // The array takes its element type from the entries, so a new find must have the same
             // signature as the others. Being static, the array is usable in the lambda without a
             // capture.
             static constexpr std::array finds{
                 &RandomEventBtn::发现野草莓, &RandomEventBtn::发现蚯蚓, &RandomEventBtn::发现木材,
                 &RandomEventBtn::发现枇杷,   &RandomEventBtn::发现柿子, &RandomEventBtn::发现枸杞,
                 &RandomEventBtn::发现蘑菇,   &RandomEventBtn::发现竹笋, &RandomEventBtn::发现紫苏,
                 &RandomEventBtn::发现田鸡,   &RandomEventBtn::发现泥鳅, &RandomEventBtn::发现含羞草,
                 &RandomEventBtn::发现金银花, &RandomEventBtn::美丽风景};
             // Static, so the count survives from one press to the next. There are 14 finds: the
             // fifteenth press has next at 14, and 14 % 14 leads back to the first.
             static std::size_t next = 0;
             (stage.Pane.AddChild("Find").Add<RandomEventBtn>().*finds[next++ % finds.size()])();
             return "";
         }},
        {"ShowDayInformPanel::ShowDayInform",
         [](gallery::Stage& stage) {
             auto& banner = stage.Make<ShowDayInformPanel>("ShowDayInformPanel");
             banner.Start(banner.ShowDayInform());
             return "";
         }},
        {"Character::GetCharacterName", [](gallery::Stage&) { return Villager().GetCharacterName(); }},
        {"Character::GetRelationship",
         [](gallery::Stage&) { return std::to_string(Villager().GetRelationship()); }},
        {"Character::GetCharacterSex",
         [](gallery::Stage&) { return std::string(engine::NameOf(Villager().GetCharacterSex())); }},
        {"LetterTextVertical::ClearStr",
         [](gallery::Stage&) { return LetterTextVertical::ClearStr("见字\n如面"); }},
        {"FishingManager::TryGetFish",
         [](gallery::Stage&) {
             // The result is dereferenced at once, so the catalogue must hold this name as a Fish.
             const Fish& fish = *InventoryManager::Instance()->GetGood<Fish>("鲈鱼");
             std::string bites;
             // Steps of 30 let the reader see where the fish begins or stops biting. Each value is
             // printed with its answer, such as "130咬 ".
             for (const int value : {100, 130, 160, 190})
                 bites += std::to_string(value) + (FishingManager::TryGetFish(value, fish) ? "咬 " : "不咬 ");
             return bites;
         }},
        {"RecipeSystem::ContainRecipe",
         [](gallery::Stage&) { return RecipeSystem::Instance()->ContainRecipe("爆炒石螺") ? "有" : "没有"; }},
        {"RecipeSystem::LeardRecipe",
         [](gallery::Stage&) {
             // The recipe is put among the goods before it is learned, so LeardRecipe runs with
             // one in stock.
             InventoryManager::Instance()->GainGood("爆炒石螺", 1);
             RecipeSystem::Instance()->LeardRecipe("爆炒石螺");
             return "";
         }},
        {"学习能力：50",
         [](gallery::Stage&) {
             // Copies the handle of the first pupil, so before and after are read from the same
             // one. The list must not be empty.
             const auto pupil = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent().front();
             // A copy of the number, since the effect changes the pupil in place. The effect text
             // names no pupil; the first one merely serves as the sample.
             const float before = pupil->studentValue.学习能力;
             RecipeSystem::Instance()->DoRecipeEffect("学习能力：50");
             return engine::GeneralText(before) + " → " + engine::GeneralText(pupil->studentValue.学习能力);
         }},
        // Home from the bag, as soon as the teacher is at the foot of the mountain
        {"MountainBackpackPanel::ClimbMountainEnd",
         [](gallery::Stage& stage) {
             auto& mountain = stage.Make<ClimbMountainPanel>("ClimbMountainPanel");
             mountain.Object().SetLocalScale(0.55f);
             // The backpack has to be shown first: the next line looks for its panel below the
             // pane and uses what it finds without a check.
             mountain.ShowBackpack();
             stage.Pane.GetBelow<MountainBackpackPanel>()->ClimbMountainEnd();
             return "";
         }},
    }};

} // namespace
