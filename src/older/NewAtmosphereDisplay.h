#pragma once

#include "base/Names.h"
#include "older/cardroom/ClassAtmosphere.h"

class DisplayBar;
class PellText;

// How the class feels, on a meter: fifteen degrees are a step, and each step adds to what a child learns that
// is called on.
class NewAtmosphereDisplay : public Component {
public:
    int ClassAtmosphereValue = 0;
    // Those of the moods that the class has left behind; beside its mood one reads all of them.
    int degreesBefore = 0;
    int AtmosphereDeclane = 0;
    int AtmosphereLevel = 15;
    ClassAtmosphereStat CurrentAtmosphere{};
    Ref<PellText> CurrentAtmosphereText;
    Ref<PellText> 氛围值;
    Ref<PellText> 氛围描述Text;
    Ref<DisplayBar> bar;
    // Told that the mood has risen or fallen
    PellFramworkEvent<int> OnChange;

    void ReSetClassAtmosphere(int declane);
    void CLassAtmosphereChange(int value) { ClassAtmosphereValue += value; }
    void CLassAtmosphereChangeByTime(int times) { ClassAtmosphereValue += times * AtmosphereDeclane; }
    void NewDeterminCurrentClassAtmosphere();
    // The mood and what it is worth, in the words of the older classroom
    void ShowAtmosphere();
    void UpdateDisplay();

    DESCRIBE(NewAtmosphereDisplay, void, AtmosphereLevel, CurrentAtmosphereText, 氛围值, 氛围描述Text, bar)

    // For whoever builds on it
    // The mood that belongs to the degrees, without beginning anew
    void DeterminCurrentClassAtmosphere();
};
