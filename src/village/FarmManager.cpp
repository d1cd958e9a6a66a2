/*
 * Holds the COMPONENT line; FarmManager's methods are inline in its header.
 */
#include "village/FarmManager.h"

COMPONENT(FarmManager)
