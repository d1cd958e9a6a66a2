/*
 * Registers a room of demonstrations for moving goods between stacks, looking them up and showing
 * them in panels. The first two work on local Inventory values, while several others go through
 * the InventoryManager singleton and leave their goods in it. Three of the entries with a window
 * build it through OpenCupboard. Where the window itself is the result, the returned text is
 * empty.
 */
#include "engine/Text.h"
#include "gallery/Room.h"
#include "goods/Inventory.h"
#include "goods/InventoryDisplay.h"
#include "goods/InventoryManager.h"
#include "goods/MyInventoryPanel.h"

namespace {

// Puts the source first and the target second. A move of 2 out of 5 into a stack of 1 reads "3 +
// 3", and the sum stays 6.
std::string Amounts(const Inventory& from, const Inventory& to) {
    return std::to_string(from.Amout) + " + " + std::to_string(to.Amout);
}

// What the teacher owns, with a tab for each kind.
InventoryDisplay& OpenCupboard(gallery::Stage& stage) {
    // Gained before the panel is set up, since the panel is given only the kinds for its tabs and
    // no list of goods. A second call on the same manager gains 2 of each again.
    for (const char* good : {"白菜", "鸡肉", "蚯蚓"}) InventoryManager::Instance()->GainGood(good, 2);
    auto& cupboard = stage.Make<InventoryDisplay>("InventoryDisplay");
    cupboard.Object().SetLocalScale(0.8f);
    // The callback is an empty lambda, so it adds no action of its own when a stack is chosen.
    cupboard.SetInventoryDisplay(
        "家里有什么", {InventoryLabelType::肉, InventoryLabelType::蔬菜, InventoryLabelType::物品},
        [](const std::shared_ptr<Inventory>&, int) {}, "看看");
    return cupboard;
}

const gallery::Room goods{"物品",
                          {
                              {"Inventory::TakeGoods",
                               [](gallery::Stage&) {
                                   Inventory basket{.GoodName = "白菜", .Amout = 5},
                                       bowl{.GoodName = "白菜", .Amout = 1};
                                   Inventory::TakeGoods(basket, 2, bowl);
                                   return Amounts(basket, bowl);
                               }},
                              {"Inventory::TakeGoodsToInventory",
                               [](gallery::Stage&) {
                                   Inventory basket{.GoodName = "白菜", .Amout = 5};
                                   // Starts empty, so the front() below relies on
                                   // TakeGoodsToInventory having put an entry in.
                                   Inventory::List pantry;
                                   Inventory::TakeGoodsToInventory(basket, 2, pantry);
                                   return Amounts(basket, *pantry.front());
                               }},
                              {"Item",
                               [](gallery::Stage&) {
                                   InventoryManager& cupboard = *InventoryManager::Instance();
                                   const auto mug = std::make_shared<Item>();
                                   mug->GoodName = "搪瓷缸";
                                   mug->Descript = "只能放着，也挺好看。";
                                   // Must be in GoodList before the lookup, which is given an
                                   // Inventory with nothing but the name filled in. Nothing here
                                   // takes the mug out again, so it stays with the shared manager.
                                   cupboard.GoodList.push_back(mug);
                                   return cupboard.GetGoodDescript(Inventory{.GoodName = mug->GoodName});
                               }},
                              {"InventoryManager::二狗",
                               [](gallery::Stage& stage) {
                                   std::vector<std::shared_ptr<const Good>> goods;
                                   // 二狗 holds names only, so each is turned into its Good first.
                                   // This form of SetInventoryDisplay takes the goods themselves
                                   // and not the kinds of the tabs.
                                   for (const std::string& name : InventoryManager::Instance()->二狗)
                                       goods.push_back(InventoryManager::Instance()->GetGood(name));
                                   auto& shop = stage.Make<InventoryDisplay>("InventoryDisplay");
                                   shop.Object().SetLocalScale(0.8f);
                                   shop.SetInventoryDisplay("二狗", goods, {}, "购买");
                                   return "";
                               }},
                              {"InventoryManager::ShowSellStore",
                               [](gallery::Stage&) {
                                   InventoryManager& cupboard = *InventoryManager::Instance();
                                   cupboard.ShowSellStore(cupboard.MyInventoryList, SellGoodType::高价值出售);
                                   // Read back from the manager and not from the argument above,
                                   // so the text shows what ShowSellStore has left there.
                                   return std::string(engine::NameOf(cupboard.CurrentSellGoodType));
                               }},
                              {"InventoryDisplay::SetInventoryDisplay",
                               [](gallery::Stage& stage) {
                                   OpenCupboard(stage);
                                   return "";
                               }},
                              {"InventoryDisplay::UpdateDisplayAll",
                               [](gallery::Stage& stage) {
                                   InventoryDisplay& cupboard = OpenCupboard(stage);
                                   // Gained while the panel is already open, so that
                                   // UpdateDisplayAll has a change to show.
                                   InventoryManager::Instance()->GainGood("猪肉", 1);
                                   cupboard.UpdateDisplayAll();
                                   return "多了一块猪肉";
                               }},
                              {"InventoryPanel::DestroyThis",
                               [](gallery::Stage& stage) {
                                   auto& window = *OpenCupboard(stage).Object().Get<InventoryPanel>();
                                   // The next line still reads the display and its name through
                                   // the window, so this relies on DestroyThis leaving them alive
                                   // until the lambda returns.
                                   window.DestroyThis();
                                   return window.inventoryDisplay->InventoryDisplayName->text + "收起来了";
                               }},
                              {"MyInventoryGoodDisplay::ShowEmpty",
                               [](gallery::Stage& stage) {
                                   // No stack is handed to the cell first, so what is seen comes
                                   // from ShowEmpty alone.
                                   stage.Make<MyInventoryGoodDisplay>("MyInventoryGoodDisplay").ShowEmpty();
                                   return "";
                               }},
                          }};

} // namespace
