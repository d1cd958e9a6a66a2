#pragma once

#include "engine/Describe.h"

// What a list of goods can show: what the teacher owns of a kind, or what a shop sells.
ENUMERATION(InventoryLabelType, 肉, 蔬菜, 物品, 肉铺, 菜摊, 杂货店, 印刷厂, 茶馆)
