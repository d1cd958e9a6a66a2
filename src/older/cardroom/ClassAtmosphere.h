#pragma once

#include "engine/Describe.h"

#include <string>

// How the class feels about the lesson. What it learns grows or shrinks by the number.
ENUMERATION(ClassAtmosphereStat, 平静 = 0, 轻松 = 1, 活跃 = 2, 求知 = 3, 无聊 = -1, 催眠 = -2, 煎熬 = -3)

// A thermometer. At 25 degrees above or below nothing the mood of the class changes, and it begins anew.
class ClassAtmosphere {
public:
    static constexpr int StepAt = 25;

    int ClassAtmosphereValue = 0;
    int CurrentAtmosphere = 0;
    // What some minutes take away or add
    int AtmosphereDeclane = 0;

    void CLassAtmosphereChange(int value) { ClassAtmosphereValue += value; }
    void CLassAtmosphereChangeByTime(int times) { ClassAtmosphereValue += times * AtmosphereDeclane; }
    void AtmosphereDeclaneByTime(int Time) { time += Time; }
    // A new lesson, for a class that cools down so fast
    void ReSetClassAtmosphere(int declane) {
        ClassAtmosphereValue = 0;
        ReSetCurrentClassAtmosphere(declane);
    }
    // The same without touching the thermometer
    void ReSetCurrentClassAtmosphere(int declane) {
        CurrentAtmosphere = 0;
        AtmosphereDeclane = declane;
    }
    // 1 or -1 when the mood has changed.
    int NewDeterminCurrentClassAtmosphere();
    // The name, and for moods beyond all names their number
    std::string GetName() const;

    // For whoever builds on it
    // Steps of the lesson so far
    int time = 0;
    // On a thermometer that never begins anew each band of degrees is a mood. Says which it is now.
    std::string DeterminCurrentClassAtmosphere();
};
