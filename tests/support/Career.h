#pragma once

#include "support/Decisions.h"
#include "support/GamePlayer.h"
#include "support/Memoirs.h"

#include <cstdint>
#include <functional>

namespace support {

// Somebody's first classes by the rules: lessons and what comes up in them, exams, afternoons and nights,
// without most of the screens that a LongGame taps its way through.
class Career {
public:
    Career(std::uint64_t seed, Teacher teacher);

    // Sheets of an evening
    std::function<int()> homework = [this] { return HomeworkToday(teacher); };

    Memoirs Live(int classes = 3);

private:
    void LiveThroughDay();
    void Teach();
    // Between the lesson and the free time
    void StayAtSchool();
    void PlayInTheYard();
    // An extra lesson for those who know least
    void TeachTheWeakest();
    void SitExam();
    void VisitHomes();
    static void Graduate();

    GamePlayer play;
    Teacher teacher;
    Memoirs memoirs;
};

} // namespace support
