/*
 * Holds the COMPONENT line for CharacterStatInfo and no logic.
 */
#include "village/CharacterStatInfo.h"

COMPONENT(CharacterStatInfo)
