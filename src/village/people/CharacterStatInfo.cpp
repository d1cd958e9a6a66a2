/*
 * Passes CharacterStatInfo, a component of two names, to the COMPONENT macro.
 */
#include "village/people/CharacterStatInfo.h"

COMPONENT(CharacterStatInfo)
