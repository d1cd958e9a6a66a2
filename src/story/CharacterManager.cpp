/*
 * Holds just the COMPONENT line of CharacterManager, whose members stand in its header.
 */
#include "story/CharacterManager.h"

COMPONENT(CharacterManager)
