/*
 * Switches the pieces of a picture on and off to match a number of repairs, taken from
 * SchoolRepairs or given to Show.
 */
#include "village/repairs/RepairSteps.h"

COMPONENT(RepairSteps)

void RepairSteps::Enabled() {
    if (isOfAnotherDay) return;
    const RepairInfo* info = SchoolRepairs::Instance()->Find(part);
    // Level 1 stands for no repair yet.
    Look(info ? info->CurrentLevel - 1 : 0);
}

void RepairSteps::Show(int repairs) {
    isOfAnotherDay = true;
    Look(repairs);
}

void RepairSteps::Look(int repairs) {
    for (int i = 0; i < std::ssize(steps); ++i) steps[static_cast<std::size_t>(i)]->SetActive(i < repairs);
    for (int i = 0; i < std::ssize(worn); ++i) worn[static_cast<std::size_t>(i)]->SetActive(i >= repairs);
}
