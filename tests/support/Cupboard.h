#pragma once

#include "goods/InventoryManager.h"

#include <string>

namespace support {

// How many of a good the teacher has.
inline int Owned(const std::string& good) {
    const auto stack = InventoryManager::Instance()->GetInventory(good);
    return stack ? stack->Amout : 0;
}

} // namespace support
