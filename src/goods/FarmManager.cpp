/*
 * Registers FarmManager as a component and does nothing more.
 */
#include "goods/FarmManager.h"

COMPONENT(FarmManager)
