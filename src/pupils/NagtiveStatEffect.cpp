/*
 * Holds the table of ways not to listen and finds the entry for one of them.
 */
#include "pupils/NagtiveStatEffect.h"

#include "engine/Log.h"

void NagtiveStatGenerator::GenerateAllNagtiveStat() {
    using enum StudentClassNagtiveStat;
    // The numbers follow the order of the fields, where the longest time stands before the
    // shortest.
    AllNagtiveStatEffects = {
        {开小差, 0.6, 0, 5, 6, 4, "降低60%学习效率。每步恢复5注意力。"},
        {传纸条, 0.5, 3, 5, 6, 4, "降低50%学习效率，其它同学注意力流失+2。每步恢复5注意力。"},
        {喧哗, 0.6, 2, 5, 6, 4, "降低60%学习效率，其它同学注意力流失+2。每步恢复5注意力。"},
        {看小人书, 0.7, 1, 5, 6, 4, "降低70%学习效率，其它同学注意力流失+1。每步恢复5注意力。"},
        {睡觉, 1, 0, 10, 6, 4, "降低100%学习效率，每步恢复10注意力。"},
        {打瞌睡, 0.6, 0, 5, 8, 5, "降低60%学习效率，持续时间相对较长。每步恢复5注意力。"},
    };
}

const NagtiveStatEffect* NagtiveStatEffect::GetNagtiveStatEffectbyName(StudentClassNagtiveStat stat) {
    // Built at the first call and kept until the program ends, so the pointers handed out stay
    // valid.
    static const NagtiveStatGenerator generator;
    for (const NagtiveStatEffect& each : generator.AllNagtiveStatEffects) {
        if (each.studentClassNagtiveStat == stat) return &each;
    }
    // A state without an entry is logged and gives null, so callers must check.
    engine::log::Warning("DontFineNagtiveStatEffect:" + engine::NameOf(stat));
    return nullptr;
}
