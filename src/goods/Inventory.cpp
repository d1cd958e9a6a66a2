#include "goods/Inventory.h"

namespace {

constexpr std::string_view Colon = "：";

} // namespace

std::string Inventory::GetGoodName() const {
    return inventoryType == InventoryType::鱼 ? GoodName.substr(0, GoodName.find(Colon)) : GoodName;
}

std::string Inventory::GetGoodAmountStr() const {
    if (inventoryType == InventoryType::物品) return std::to_string(Amout);
    const std::size_t colon = GoodName.find(Colon);
    return (colon == std::string::npos ? "" : GoodName.substr(colon + Colon.size())) + "Kg";
}
