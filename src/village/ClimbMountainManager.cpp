/*
 * Holds the COMPONENT line; ClimbMountainManager's methods are inline in its header.
 */
#include "village/ClimbMountainManager.h"

COMPONENT(ClimbMountainManager)
