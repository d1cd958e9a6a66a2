#pragma once

#include "engine/Describe.h"

// What events, buffs and effects can change in a pupil.
ENUMERATION(StudentProperty, Diligent, BultEfficent, RulerEfficent, LetterAEfficent, Distance, Sensitive,
            PatiainEfficent, MoodEfficent, Ruler, LetterA, Bulb, Happiness, Favorite, DiligentValue,
            AllStudyEfficent, Discipline, Wisdon)

// How a buff changes a property: a number more, or a share more.
ENUMERATION(StudentBuffValueType, Add, Multiply)
