/*
 * Holds just the COMPONENT line of CharacterStatInfo.
 */
#include "story/CharacterStatInfo.h"

COMPONENT(CharacterStatInfo)
