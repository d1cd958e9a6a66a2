// The class of the room as it can be led by hand: who sits where, and what each child does.

#include "older/cardroom/CardSystem.h"
#include "older/OldClassroom.h"
#include "older/StudentSit.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>

// Seats the class as SitStudentImmidiatly does, but through SitStudent, and gives each taken seat
// a new commander built from the card room's state list. A card room must therefore exist in the
// world.
void OldClassroom::ArrangeStudentSit() {
    ClearSitStudent();
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    for (std::size_t i = 0; i < std::min(SitList.size(), pupils.size()); ++i) {
        SitList[i]->SitStudent(pupils[i]);
        SitList[i]->statCommander =
            std::make_shared<StudentStatCommander>(World::Current().Find<CardClassroom>()->Tables().StatList);
        SitList[i]->statCommander->NewNewssBeggin();
        NoEmptySit.push_back(SitList[i]);
    }
}

Routine OldClassroom::GameBeggin() {
    ArrangeStudentSit();
    // Awaited, so the routine ends only when the last child has shown its state.
    co_await ShowStudentStat();
}

Routine OldClassroom::ShowStudentStat() {
    const std::vector<Ref<StudentSit>> seats = NoEmptySit;
    // Each child is awaited before the next begins, so the time taken grows with the class.
    for (const auto& seat : seats) co_await seat->ChangeStatAnamate();
}

Routine OldClassroom::ChangeStat() {
    const std::vector<Ref<StudentSit>> seats = NoEmptySit;
    for (const auto& seat : seats) co_await seat->StudentTurn();
}
