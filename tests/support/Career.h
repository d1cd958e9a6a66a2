#pragma once

#include "support/GamePlayer.h"
#include "support/Memoirs.h"
#include "support/SpareTime.h"

#include <cstdint>

namespace support {

// A good teacher's first classes by the rules: lessons, exams, afternoons and nights, without most of the
// screens that a LongGame taps its way through. What pupils do in class and on their way is left out.
class Career {
public:
    Career(std::uint64_t seed, Passion passion);

    // Takes the easiest course and the usual paper, and knows nothing of the teacher's desk.
    bool isBeginner = false;

    Memoirs Live(int classes = 3);

private:
    void LiveThroughDay();
    void Teach();
    void SitExam();
    void VisitHomes();
    static void Graduate();

    GamePlayer play;
    Passion passion;
    Memoirs memoirs;
};

} // namespace support
