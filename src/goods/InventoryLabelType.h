#pragma once

#include "engine/Describe.h"

// The shops of the village.
ENUMERATION(InventoryLabelType, 肉铺, 菜摊, 杂货店, 印刷厂, 茶馆)
