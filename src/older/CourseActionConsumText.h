#pragma once

#include "base/Names.h"

// How much the teacher wants to teach on the old blackboard
ENUMERATION(CourseNum, 四节课, 六节课, 八节课)

// A label with the strength that so many lessons take today, "-45", written whenever it appears.
class CourseActionConsumText : public Component {
public:
    CourseNum courseNum{};

    static int CostOf(CourseNum number);

    void Enabled() override;

    DESCRIBE(CourseActionConsumText, void, courseNum)
};
