#include "classroom/afternoon/Tutoring.h"

#include "engine/NumberText.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>
#include <array>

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

int IndexOf(int disciplineRank) {
    return std::clamp(disciplineRank + 2, 0, 4);
}

const Outcome& OutcomeOf(int disciplineRank) {
    return Outcomes[static_cast<std::size_t>(IndexOf(disciplineRank))];
}

OneSentenceEventStr Tell(const std::string& studentName, int disciplineRank, const std::string& words,
                         double learned) {
    const Outcome& outcome = OutcomeOf(disciplineRank);
    return {studentName,
            studentName + (words.empty() ? outcome.text : words) + "知识+" + engine::FixedText(learned, 0) +
                "。心情" + std::to_string(IndexOf(disciplineRank) - 5),
            outcome.type};
}

} // namespace

std::string Tutoring::UsualWords(int disciplineRank) {
    return OutcomeOf(disciplineRank).text;
}

Tutoring Tutoring::Of(const std::string& studentName, int disciplineRank, int courseReward,
                      const std::string& words) {
    const double knowledge = OutcomeOf(disciplineRank).share * (static_cast<float>(courseReward) * 0.25f);
    const int mood = IndexOf(disciplineRank) - 5;
    return {knowledge, mood, Tell(studentName, disciplineRank, words, knowledge)};
}

Tutoring Tutoring::Give(StudentInfoNew& pupil, int disciplineRank, const std::string& words) {
    const int reward = StudentAndCourseManager::Instance()->GetCurrentCourseKnowlegeReward();
    Tutoring lesson = Of(pupil.StudentName, disciplineRank, reward);
    const int before = pupil.GetBulb();
    lesson.knowledge = pupil.LearnAlone(lesson.knowledge);
    pupil.ChangeProperty(StudentProperty::Happiness, lesson.mood);
    // It has to fit the whole number beside the child's picture.
    lesson.line = Tell(pupil.StudentName, disciplineRank, words, pupil.GetBulb() - before);
    return lesson;
}
