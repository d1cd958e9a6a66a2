#include "pupils/NagtiveStatEffect.h"

#include "engine/Log.h"

namespace {

constexpr NagtiveStatEffect AllNagtiveStatEffects[]{
    {StudentClassNagtiveStat::开小差, 5, 4, 6}, {StudentClassNagtiveStat::传纸条, 5, 4, 6},
    {StudentClassNagtiveStat::喧哗, 5, 4, 6},   {StudentClassNagtiveStat::看小人书, 5, 4, 6},
    {StudentClassNagtiveStat::睡觉, 10, 4, 6},  {StudentClassNagtiveStat::打瞌睡, 5, 5, 8}};

} // namespace

const NagtiveStatEffect* NagtiveStatEffect::GetNagtiveStatEffectbyName(StudentClassNagtiveStat stat) {
    for (const NagtiveStatEffect& each : AllNagtiveStatEffects) {
        if (each.studentClassNagtiveStat == stat) return &each;
    }
    engine::log::Warning("DontFineNagtiveStatEffect:" + engine::NameOf(stat));
    return nullptr;
}
