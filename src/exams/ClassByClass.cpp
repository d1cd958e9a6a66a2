#include "exams/ClassByClass.h"

#include "engine/Text.h"
#include "exams/SchoolRecords.h"

COMPONENT(ClassByClass)

void ClassByClass::Created() {
    const std::size_t turn = SchoolRecords::Instance()->ClassesGone() % 3;
    if (turn > 0) Object().Get<engine::Text>()->text = turn == 1 ? Second : Third;
}
