/*
 * Registers ClimbMountainManager as a component; no behaviour is added here.
 */
#include "outings/ClimbMountainManager.h"

COMPONENT(ClimbMountainManager)
