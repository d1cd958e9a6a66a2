// A lesson in play: cards settle and fly, numbers rise, the bar climbs.

#include "cards/CardGameManager.h"
#include "engine/Canvas.h"
#include "pupils/StudentAndCourseManager.h"
#include "support/Classroom.h"

#include <benchmark/benchmark.h>

#include <algorithm>
#include <ctime>

namespace {

class LessonInPlay {
public:
    LessonInPlay() {
        support::BeginLesson(play);
        // Puts the first five commanders into play, so their share of the work is measured as
        // well.
        for (int i = 0; i < 5; ++i) game.AddCommander(game.AllCommanders[i]);
    }

    // Plays one hand after the other, in a lesson that never ends.
    void Step() {
        // Both values are reset whenever a card can be chosen, so neither the lesson nor the
        // attacks run out however many rounds are measured. One card is laid per step until the
        // slots are full, and then the hand is played.
        if (game.gameStat == GameStat::SelectCard) {
            StudentAndCourseManager::Instance()->studentAndCourseData.CurrentTeachingProcess = 0;
            game.table.AttackTimeRest = 3;
            if (!game.table.CheckCardSlotIsFull()) {
                game.UseCard(game.table.hand.front());
            } else if (play.CanTap("出牌")) {
                play.Tap("出牌");
            }
        }
        play.GetWorld().Step();
    }

    // Has to stand before game, since members are initialised in this order and the instance is
    // looked up in the world that play brings along.
    support::GamePlayer play;
    CardGameManager& game = *CardGameManager::Instance();
};

void LessonStep(benchmark::State& state) {
    LessonInPlay lesson;
    // The benchmark reports a mean, which hides a single slow step that a player would notice as a
    // jerk.
    std::clock_t longest = 0;
    for (auto _ : state) {
        const std::clock_t start = std::clock();
        lesson.Step();
        longest = std::max(longest, std::clock() - start);
    }
    state.counters["longest µs"] = 1e6 * static_cast<double>(longest) / CLOCKS_PER_SEC;
}

void LessonDraw(benchmark::State& state) {
    LessonInPlay lesson;
    engine::Canvas& canvas = lesson.play.GetWorld().Get<engine::Canvas>();
    int mostCalls = 0;
    for (auto _ : state) {
        // The step changes the picture but is kept out of the time, so drawing alone is measured.
        state.PauseTiming();
        lesson.Step();
        state.ResumeTiming();
        canvas.Draw();
        mostCalls = std::max(mostCalls, canvas.LastWork().drawCalls);
    }
    state.counters["most draw calls"] = mostCalls;
    // Taken from the last picture, unlike the draw calls above, which are the highest of all
    // rounds.
    state.counters["objects"] = canvas.LastWork().objects;
}

} // namespace

BENCHMARK(LessonStep)->Unit(benchmark::kMicrosecond);
BENCHMARK(LessonDraw)->Unit(benchmark::kMicrosecond);
