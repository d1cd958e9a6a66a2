/*
 * Works out the strength a teaching day costs and writes it, negated, on the label below.
 */
#include "older/CourseActionConsumText.h"

#include "teacher/Player.h"
#include "ui/text/PellText.h"

COMPONENT(CourseActionConsumText)

int CourseActionConsumText::CostOf(CourseNum number) {
    constexpr int strength[]{45, 55, 75};
    const int usual = strength[static_cast<std::size_t>(number)];
    // The buff is a share, and the cast drops its fraction: 55 at -0.5 gives 55 - 27 = 28.
    return usual +
           static_cast<int>(static_cast<float>(usual) * Player::Instance()->buffValue.上课体力消耗减少);
}

void CourseActionConsumText::Enabled() {
    Object().GetBelow<PellText>(true)->SetText("-" + std::to_string(CostOf(courseNum)));
}
