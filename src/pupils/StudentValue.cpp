/*
 * Bounds a mood and sorts it into stages by tens.
 */
#include "pupils/StudentValue.h"

#include <algorithm>

void StudentValue::DetermineHappinessStat() {
    心情 = std::clamp(心情, 0.0f, 100.0f);
    HappinessStat = StageOf(心情);
}

心情阶段 StudentValue::StageOf(float mood) {
    // 75 gives 7, anything below 40 gives 3.
    return static_cast<心情阶段>(std::clamp(static_cast<int>(mood / 10), 3, 9));
}
