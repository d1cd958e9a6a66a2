// What the class learns: the courses it can choose from, and what it takes to finish one.

#include "base/RandomTool.h"
#include "calendar/Today.h"
#include "pupils/ClassStudentProperty.h"
#include "pupils/CourseTarget.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>

namespace {

// Courses are the same when their names are; level and reward are not compared.
bool Contains(const std::vector<NV_Course>& courses, const NV_Course& course) {
    return std::ranges::any_of(courses,
                               [&](const auto& each) { return each.CourseName == course.CourseName; });
}

std::vector<NV_Course> Without(std::vector<NV_Course> courses, const std::vector<NV_Course>& others) {
    std::erase_if(courses, [&](const NV_Course& each) { return Contains(others, each); });
    return courses;
}

// Those of the level, or of the nearest level that has any left.
std::vector<NV_Course> NearestTo(int level, std::vector<NV_Course> courses) {
    // Distance counts both ways: if level 2 is asked for and only levels 1 and 3 are left, both
    // are 1 away and both stay.
    const auto distance = [level](const NV_Course& each) { return std::abs(each.CourseLevel - level); };
    const auto nearest = std::ranges::min_element(courses, {}, distance);
    if (nearest == courses.end()) return courses;
    // The least distance is copied before erasing starts, because erase_if moves elements about
    // and nearest may then point to another course.
    std::erase_if(courses,
                  [&, least = distance(*nearest)](const auto& each) { return distance(each) > least; });
    return courses;
}

} // namespace

// Draws a level for each place in the offer, then a course as near to that level as there is. Of
// the twelve entries eight are level 1, three level 2 and one level 3, which makes hard courses
// rare. CanKeepPromise must be set before the first call. The offer is shorter than count when
// there are too few different courses.
std::vector<NV_Course> StudentAndCourseManager::GetNewCourses(int count) const {
    const std::vector<int> levels{1, 1, 1, 1, 1, 1, 1, 1, 2, 2, 2, 3};
    std::vector<NV_Course> all;
    std::ranges::copy_if(AllCourses, std::back_inserter(all), CanKeepPromise);
    const std::vector<NV_Course> untaught = Without(all, studentAndCourseData.CourseThatHadTaughtThisSeason);
    std::vector<NV_Course> offer;
    for (const int level : RandomTool::RandomOutFromList(levels, count)) {
        std::vector<NV_Course> candidates = Without(untaught, offer);
        // A class that has had them all hears some again.
        if (candidates.empty()) candidates = Without(all, offer);
        if (!candidates.empty())
            offer.push_back(Expand::GetRandomOne(NearestTo(level, std::move(candidates))));
    }
    return offer;
}

void StudentAndCourseManager::SelectCourse(const NV_Course& course) {
    StudentAndCourseSaverData& data = studentAndCourseData;
    data.CurrentTeachingCourse = course;
    // Must come before GetNewCourses below, which leaves out what was taught this season;
    // otherwise the course just chosen could be offered again at once.
    data.CourseThatHadTaughtThisSeason.push_back(course);
    data.CourseThatHadTaughtThisGeneration.push_back(course);
    data.CurrentTeachingProcess = 0;
    data.nextSelectCourses.clear();
    for (const NV_Course& next : GetNewCourses(Today::Instance()->gameConst.SelectCourseNumTotal()))
        data.nextSelectCourses.push_back(next.CourseName);
}

// Only names are saved, so each is looked up in the table again and unknown ones are dropped. The
// courses drawn when nothing is left are not stored in nextSelectCourses.
std::vector<NV_Course> StudentAndCourseManager::GetOfferedCourses() const {
    std::vector<NV_Course> offer;
    for (const std::string& name : studentAndCourseData.nextSelectCourses) {
        if (std::optional<NV_Course> course = GetCourseByName(name)) offer.push_back(std::move(*course));
    }
    // A saved game may name courses that are taught no more.
    return offer.empty() ? GetNewCourses(Today::Instance()->gameConst.SelectCourseNumTotal()) : offer;
}

std::optional<NV_Course> StudentAndCourseManager::GetCourseByName(const std::string& name) const {
    const auto found = std::ranges::find(AllCourses, name, &NV_Course::CourseName);
    return found == AllCourses.end() ? std::nullopt : std::optional(*found);
}

// Grows a little faster than the cards do, and is rounded to one digit: 400, 500, 700, 1000, 2000.
int StudentAndCourseManager::GetCurrentCourseBasicMaxPoint() const {
    const auto count = static_cast<float>(GetCourseCount());
    // The exponent is 1 for the first course and about 1.126 after one, which gives 100 and then
    // about 178 before scaling.
    const float exponent = (-0.0015f * count + 0.127f) * count + 1;
    const int exact = static_cast<int>(std::pow(100.0f, exponent) * 1.3f + 300);
    // The unit leaves two digits before the point, and the second is then rounded away: after one
    // course exact is 531, the unit 10, 53 becomes 5, and the result is 500.
    const double unit = std::pow(10, std::floor(std::log10(exact)) - 1);
    return static_cast<int>(unit * std::nearbyint(std::round(exact / unit) / 10) * 10);
}

int StudentAndCourseManager::GetCurrentCourseFinalMaxPoint() const {
    const auto& course = studentAndCourseData.CurrentTeachingCourse;
    // While no course is chosen, the target is that of level 1.
    return CourseTarget(GetCurrentCourseBasicMaxPoint(), course ? course->CourseLevel : 1);
}

int StudentAndCourseManager::GetCurrentCourseKnowlegeReward() const {
    const int count = GetCourseCount();
    // After three courses the base is 3 * 3 * 10 + 50 = 140; an improvement of 0.5 makes it 210.
    return static_cast<int>((count * count * 10 + 50) * (1 + studentAndCourseData.CourseKnowlegeImprove));
}

int StudentAndCourseManager::KnowledgeFromHomework(int sheets) const {
    double sum = 0;
    for (const auto& pupil : GetCurretnGenerationStudent())
        sum += pupil->KnowledgeFromHomework(sheets) * (1 + pupil->GetBultEfficent());
    // At least 1, so that an empty class gives 0 instead of a division by zero. Pupils who gain 15
    // and 10 average 12.5, which is rounded to 13.
    const auto pupils = static_cast<double>(std::max<std::size_t>(1, GetCurretnGenerationStudent().size()));
    return static_cast<int>(std::round(sum / pupils));
}

void StudentAndCourseManager::ReceiveOrderedTeachItem() {
    StudentAndCourseSaverData& data = studentAndCourseData;
    if (!data.isOrderTeachItem) return;
    // The order is used up and counted even if no tool is left to unlock.
    data.isOrderTeachItem = false;
    ++data.OrderCommanderCardTimes;
    const std::vector<std::string> locked = LockedTools();
    if (locked.empty()) return;
    const std::string name = Expand::GetRandomOne(locked);
    data.UnlockCommanders.push_back(name);
    data.todayOrderTeachItemName.push_back(name);
}

std::vector<std::string> StudentAndCourseManager::GetStudentPropertyArray() {
    std::vector<std::string> names;
    for (const auto& property : EnumerationValues(ClassStudentProperty{})) names.emplace_back(property.name);
    return names;
}

void StudentAndCourseManager::BeggingThisSeasonFuxi() {
    studentAndCourseData.CurrentFuxiStat = 1;
    studentAndCourseData.CurrentFuxiScore = 0;
    // Fixed when revision starts, from the courses counted by then: a reward of 140 gives 14.
    studentAndCourseData.FuxiSuccessGain = GetCurrentCourseKnowlegeReward() / 10;
}

long long StudentAndCourseManager::GetCurrentFuxiStatMaxPoint() const {
    constexpr float Most = 1e15f;
    // Stage 1 gives an exponent of 1.07 and so 138, times the year: 276 in year 2.
    const float exponent = static_cast<float>(studentAndCourseData.CurrentFuxiStat) * 0.07f + 1;
    // The limit is applied while the number is still a float, since a power too large for long
    // long, or infinite, could not be converted. It takes hold from stage 93.
    return Today::Instance()->Timer.Year * static_cast<long long>(std::min(std::pow(100.0f, exponent), Most));
}
