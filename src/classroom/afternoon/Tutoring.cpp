/*
 * Reckons what an extra lesson brings and words it. Of only computes the result from rank and
 * course reward; Give calls it, applies knowledge and mood to the pupil, and adds to the line when
 * the pupil's real gain differs.
 */
#include "classroom/afternoon/Tutoring.h"

#include "engine/NumberText.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace {

struct Outcome {
    float share;
    const char* text;
    EventType type;
};

// From the worst behaviour to the best.
constexpr std::array<Outcome, 5> Outcomes{{
    {0, "同学在补课的时候相当不遵守纪律，根本没在听。", EventType::坏},
    {0.5f, "同学对补课感到烦躁，没怎么认真听。", EventType::坏},
    {1, "同学还是认可你的安排的，老老实实听完了补课。", EventType::一般},
    {1.5f, "同学对补课很上心，非常认真地听讲。", EventType::好},
    {2, "同学非常配合你的安排，乖乖地听讲。", EventType::好},
}};

// Moves ranks -2 to 2 onto places 0 to 4 of the table; anything beyond is held at the nearest end.
int IndexOf(int disciplineRank) {
    return std::clamp(disciplineRank + 2, 0, 4);
}

const Outcome& OutcomeOf(int disciplineRank) {
    return Outcomes[static_cast<std::size_t>(IndexOf(disciplineRank))];
}

} // namespace

std::string Tutoring::UsualWords(int disciplineRank) {
    return OutcomeOf(disciplineRank).text;
}

Tutoring Tutoring::Of(const std::string& studentName, int disciplineRank, int courseReward,
                      const std::string& words) {
    const Outcome& outcome = OutcomeOf(disciplineRank);
    // The share applies to a quarter of the course reward: with a reward of 40 and rank 1, 1.5 *
    // 10 gives 15.
    const double knowledge = outcome.share * (static_cast<float>(courseReward) * 0.25f);
    // Runs from -5 for the worst behaviour to -1 for the best, so the lesson never plans a gain in
    // mood.
    const int mood = IndexOf(disciplineRank) - 5;
    return {knowledge,
            mood,
            {studentName,
             studentName + (words.empty() ? outcome.text : words) + "知识+" +
                 engine::FixedText(knowledge, 0) + "。心情" + std::to_string(mood),
             outcome.type}};
}

Tutoring Tutoring::Give(StudentInfoNew& pupil, int disciplineRank, const std::string& words) {
    const int reward = StudentAndCourseManager::Instance()->GetCurrentCourseKnowlegeReward();
    Tutoring lesson = Of(pupil.StudentName, disciplineRank, reward, words);
    // Has to be read before the change, as the real gain is the difference between the two
    // readings.
    const int before = pupil.GetBulb();
    pupil.ChangeProperty(StudentProperty::Bulb, lesson.knowledge);
    pupil.ChangeProperty(StudentProperty::Happiness, lesson.mood);
    // As the whole number beside the child's picture grows
    const int learned = pupil.GetBulb() - before;
    std::string& told = lesson.line.Str;
    // Differences below one are mere rounding and stay untold. If 15 was planned and 18 arrived,
    // "，学到18" goes in before the mood. The search runs from the end because the words before it
    // may hold the same text.
    if (std::abs(learned - lesson.knowledge) >= 1)
        told.insert(told.rfind("。心情"), "，学到" + std::to_string(learned));
    return lesson;
}
