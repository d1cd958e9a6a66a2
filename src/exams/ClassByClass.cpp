#include "exams/ClassByClass.h"

#include "engine/Text.h"
#include "exams/SchoolRecords.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>

COMPONENT(ClassByClass)

namespace {

// Who closes the game during a farewell comes back to a class that is among the graduates already.
std::size_t ClassesBefore() {
    const SchoolRecords& records = *SchoolRecords::Instance();
    const std::size_t gone = records.ClassesGone();
    const bool isCounted = std::ranges::equal(
        records.LastClass(), StudentAndCourseManager::Instance()->GetCurretnGenerationStudent(), {},
        &StudentMiddleExamResult::studentName, [](const auto& pupil) { return pupil->StudentName; });
    return gone > 0 && isCounted ? gone - 1 : gone;
}

} // namespace

void ClassByClass::Created() {
    const std::size_t turn = ClassesBefore() % 3;
    if (turn > 0) Object().Get<engine::Text>()->text = turn == 1 ? Second : Third;
}
