/*
 * Takes the catalogue's measure word, or 个 for unknown goods.
 */
#include "goods/MeasureWord.h"

#include "goods/InventoryManager.h"

std::string MeasureWord(const std::string& good) {
    const auto known = InventoryManager::Instance()->GetGood(good);
    return known ? known->Counted : "个";
}
