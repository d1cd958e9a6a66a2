#pragma once

#include "engine/Describe.h"
#include "engine/Sprite.h"

// The pieces of the match-three board. The lesson shows what it gives in the same pictures.
ENUMERATION(TripleGameElementType, WaterClass, Bulb, LetterA, Ruler, Clock, Smile, Tea, All, Qusetion, Bomb)

// Its picture; nothing for those that have none of their own.
engine::SpritePointer GetTripleGameElementSprite(TripleGameElementType type);
