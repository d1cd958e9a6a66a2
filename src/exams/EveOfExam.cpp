/*
 * Works out on the day before an exam which children a little more learning could bring over a
 * line, and puts it into words. HopeFor judges one child: it estimates tomorrow's knowledge, asks
 * NextPaper or, in the last year, BetterSchool for the next line, and drops what is too far away.
 * NewsBeforeTheExam gathers these hopes for the class through Hopes, and HopeBeforeTheExam asks
 * for a single child. Both return an empty string on other days.
 */
#include "exams/EveOfExam.h"

#include "base/Expand.h"
#include "calendar/Today.h"
#include "classroom/afternoon/AfterSchool.h"
#include "classroom/afternoon/Tutoring.h"
#include "engine/NumberText.h"
#include "exams/School.h"
#include "exams/TermExam.h"
#include "goods/InventoryManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "teacher/Player.h"

#include <algorithm>
#include <cmath>
#include <optional>

namespace {

// More names than that, and nobody reads them.
constexpr std::size_t MostNames = 3;

// What a child lacks for something that one extra lesson, if it listens well, can bring into reach.
struct Hope {
    std::string name;
    int missing;
    std::string goal;
    // What the extra lesson would bring: "丁鹃大约长123"
    std::string lesson;

    std::string Words() const { return name + "再学大约" + std::to_string(missing) + "知识，" + goal; }
};

bool IsLastYear() {
    return Today::Instance()->Timer.IsLastYear();
}

double LessonFor(const StudentInfoNew& pupil) {
    // Tutoring works out the lesson from the reward of the current course, and MadeOf turns that
    // into what this child would gain.
    const int reward = StudentAndCourseManager::Instance()->GetCurrentCourseKnowlegeReward();
    return pupil.MadeOf(Tutoring::Of("", 0, reward).knowledge);
}

// The first paper it would fail, and what it lacks on that paper; nothing when it passes them all.
std::optional<Hope> NextPaper(const StudentInfoNew& pupil, float knowledge) {
    // From easy to hard, so the first paper with something missing is the nearest goal.
    for (const int difficulty : {TermExam::Easy, TermExam::Normal, TermExam::Hard}) {
        const int missing =
            TermExam(Today::Instance()->Timer.Year, difficulty).MissingFor(ExamRank::及格, knowledge);
        if (missing > 0) return Hope{pupil.StudentName, missing, "就过" + TermExam::NameOf(difficulty), ""};
    }
    return {};
}

std::optional<Hope> BetterSchool(const StudentInfoNew& pupil, float ability) {
    const std::optional<SchoolAhead> next = NextSchool(static_cast<int>(ability));
    if (!next) return {};
    return Hope{pupil.StudentName, next->missing, "就够" + std::string(engine::NameOf(next->school)), ""};
}

// After tonight, as far as one can tell
std::optional<Hope> HopeFor(const StudentInfoNew& pupil) {
    // The gap is divided by this share below; the floor of 0.1 keeps a share of 0 from breaking
    // that.
    const float share = std::max(0.1f, pupil.GetExamShare());
    const auto tomorrow = static_cast<float>(std::floor(pupil.Bulb + pupil.KnowledgeTonight())) * share;
    std::optional<Hope> hope = IsLastYear() ? BetterSchool(pupil, tomorrow) : NextPaper(pupil, tomorrow);
    if (!hope) return {};
    // The gap was measured in knowledge that counts; divided by the share it becomes what the
    // child really has to learn. At a share of 0.5 a gap of 40 becomes 80.
    hope->missing = static_cast<int>(std::ceil(static_cast<float>(hope->missing) / share));
    const double lesson = LessonFor(pupil);
    // With a lesson worth 30, a gap of 60 still gives hope and one of 61 does not.
    if (hope->missing > 2 * lesson) return {};
    hope->lesson = pupil.StudentName + "大约长" + std::to_string(std::lround(lesson));
    // Beside the line of a paper its knowledge looks like more than it is.
    if (share < 1 && !IsLastYear())
        hope->name += "（智商" + engine::GeneralText(pupil.GetWisdon()) + "，只算" +
                      std::to_string(std::lround(share * 100)) + "%）";
    return hope;
}

std::vector<Hope> Hopes() {
    std::vector<Hope> hopes;
    for (const auto& pupil : StudentAndCourseManager::Instance()->PupilsHere()) {
        if (const std::optional<Hope> hope = HopeFor(*pupil)) hopes.push_back(*hope);
    }
    std::ranges::sort(hopes, {}, &Hope::missing);
    // Cut after sorting, so the smallest gaps stay.
    if (hopes.size() > MostNames) hopes.resize(MostNames);
    return hopes;
}

bool IsTheEve() {
    return Today::Instance()->Timer.DaysUntilExam() == 1;
}

// Needs at least one hope, or the last sentence would name nobody. Missing exercise books are told
// before missing strength.
std::string WhatCanBeDone(const std::vector<Hope>& hopes) {
    if (!InventoryManager::Instance()->GetInventory("作业本"))
        return "可惜作业本用完了，补不了课。谈一谈，也许有用。";
    if (Player::Instance()->ActionPoint < AfterSchool::LessonCost) return "可惜今天没有力气补课了。";
    std::string lessons = "现在补一课，肯听的话";
    for (const Hope& each : hopes) lessons += "，" + each.lesson;
    return lessons + "。";
}

} // namespace

std::string NewsBeforeTheExam() {
    if (!IsTheEve()) return "";
    std::string news = IsLastYear() ? "明天中考。" : "明天期考。";
    const std::vector<Hope> hopes = Hopes();
    if (hopes.empty()) return news + "算上今晚的作业和自学，没有谁就差这一课。今晚让他们早点睡。";
    news += "算上今晚的作业和自学";
    for (const Hope& each : hopes) news += "，" + each.Words();
    return news + "。；" + WhatCanBeDone(hopes);
}

std::string HopeBeforeTheExam(const StudentInfoNew& pupil) {
    const std::optional<Hope> hope = IsTheEve() ? HopeFor(pupil) : std::nullopt;
    return hope ? hope->Words() : "";
}
