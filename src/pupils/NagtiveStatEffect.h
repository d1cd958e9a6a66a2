#pragma once

#include "pupils/StudentClassNagtiveStat.h"

#include <string>
#include <vector>

// What it means for the lesson when a pupil stops listening in a certain way.
struct NagtiveStatEffect {
    StudentClassNagtiveStat studentClassNagtiveStat{};
    // The share of learning that is lost.
    double StudentEffecientReduce = 0;
    // How much more attention the others lose.
    double NoticeValueReduceAddition = 0;
    int NoticeGainEveryStep = 0;
    int MaxExistTime = 0;
    int MinExistTime = 0;
    std::string NagtiveStatEffectDiscript;

    // What a way not to listen does; nothing for a pupil who listens.
    static const NagtiveStatEffect* GetNagtiveStatEffectbyName(StudentClassNagtiveStat stat);
};

// The six ways not to listen.
class NagtiveStatGenerator {
public:
    NagtiveStatGenerator() { GenerateAllNagtiveStat(); }

    std::vector<NagtiveStatEffect> AllNagtiveStatEffects;

    void GenerateAllNagtiveStat();
};
