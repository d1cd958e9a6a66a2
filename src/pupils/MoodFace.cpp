#include "pupils/MoodFace.h"

#include "engine/Image.h"
#include "pupils/StudentInfo.h"
#include "ui/DisplayBar.h"

#include <algorithm>

COMPONENT(MoodFace)

namespace {

// Above so much mood the next face looks out.
constexpr double Steps[]{10, 40, 60, 90};
constexpr double Calm = 60;

} // namespace

void MoodFace::ShowMood(double mood) {
    const auto face = std::ranges::count_if(Steps, [mood](double step) { return mood > step; });
    picture->sprite = faces.at(static_cast<std::size_t>(face));
}

void MoodFace::ShowMood(DisplayBar& bar, const StudentInfo& pupil) {
    const double mood = pupil.GetCurrentHappiness();
    bar.MoveBar(mood, 100, "心情");
    // Nobody laughs with a fever.
    if (auto* face = bar.Object().Get<MoodFace>())
        face->ShowMood(pupil.IsWell() ? mood : std::min(mood, Calm));
}
