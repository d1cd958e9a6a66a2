/*
 * Hands ClassEventManager to COMPONENT; its short methods stand in the header.
 */
#include "classevents/ClassEventManager.h"

COMPONENT(ClassEventManager)
