#pragma once

#include <string>

// How far a cast goes, and what the teacher makes of it.
struct CastResult {
    // From 0 for a poor one to 3 for a perfect one
    int level = 0;
    float strength = 0;
    std::string word;
    std::string line;
};

// The strength of a cast swings up and down the bar, and counts where it is when the line is thrown.
class StrengthBar {
public:
    static constexpr int Frames = 20;

    void Swing();
    // The notch it stands on, from 1 to the last and strongest one.
    int Frame() const;
    // How much of the bar it has climbed, from 0 to 1.
    float Height() const;

    static CastResult Cast(int frame);

private:
    static constexpr int StepsPerFrame = 3;

    int steps = 0;
};
