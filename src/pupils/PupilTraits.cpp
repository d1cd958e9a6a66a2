/*
 * Puts the attributes of a pupil into words for the card, each with its name and, for most, with
 * what it does; it only reads the pupil.
 */
#include "pupils/PupilTraits.h"

#include "base/Expand.h"
#include "engine/NumberText.h"
#include "pupils/StudentInfoNew.h"

using engine::FixedText;
using engine::GeneralText;

// A diligence of 4 reads "+6.0%", since each point counts 1.5; a negative one reads "0%" and not a
// loss. An efficiency of 1.2 reads "120%", and wits are multiplied by 10.
PupilTraits StudentInfoNew::GetTraits() const {
    const double study = GetDiligent(), wits = GetWisdon();
    return {
        .mood = GetHappinessInfulenceStr(),
        .favour = "纪律+" + std::to_string(getFavoritInfluence()),
        .diligence = {"勤奋：" + GeneralText(study) + GetAddtionDiligentStr(),
                      "每日知识增长" + (study < 0 ? "0" : "+" + FixedText(study * 1.5, 1)) + "%"},
        .attention = {"专注：" + GeneralText(GetPatiainEfficent()) + GetAddtionPatiainEfficentStr(),
                      "获取知识的效率" + FixedText(GetBultEfficent() * 100, 0) + "%"},
        .discipline = "纪律：" + GeneralText(GetDiscipline()) + GetAddtionDisciplineStr(),
        .mindset = {"心态：" + GeneralText(GetMoodEfficent()) + GetAddtionMoodEfficentStr(),
                    "心情每日" + Expand::valueToString(GetMoodEfficent())},
        .wits = {"智商：" + GeneralText(wits) + GetAddtionWisdonStr(),
                 "考试能力" + Expand::valueToString(wits * 10) + "%"},
    };
}
