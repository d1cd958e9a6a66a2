// The older school's game on the disk: one record holds what today's managers would keep in several.

#include "base/SaverManager.h"
#include "day/ClassEventManager.h"
#include "day/GameManager.h"
#include "older/OlderLessons.h"
#include "older/pupils/OlderPupil.h"
#include "older/world/GameSaver.h"
#include "older/world/OlderSchool.h"
#include "pupils/StudentAndCourseManager.h"
#include "village/people/CharacterManager.h"

#include <algorithm>

namespace {

constexpr const char* RosterKey = "StudentAndCourseData";
constexpr const char* ResultsKey = "ClassEventSaver";
constexpr const char* CoursesKey = "OlderCourses";

using Pairs = std::vector<SaverKeyValuePairs>;

// Throws when no pair has the key; of several with it, the first counts.
engine::Json ReadPair(const Pairs& pairs, const std::string& key) {
    const auto found = std::ranges::find(pairs, key, &SaverKeyValuePairs::key);
    if (found == pairs.end()) throw std::runtime_error(key + " is missing");
    return engine::ParseJson(found->data);
}

// Earlier pairs under the key go first, so exactly one is left, at the end of the list.
template<class Record>
void WritePair(Pairs& pairs, const std::string& key, const Record& record) {
    std::erase_if(pairs, [&key](const SaverKeyValuePairs& pair) { return pair.key == key; });
    pairs.push_back({key, SaverManager::SaveObject(record)});
}

// Each subject of the record beside what it keeps: one list for both ways.
template<class Record, class Courses, class Pass>
void ForEachCourse(Record& record, Courses& courses, Pass pass) {
    // The record's side comes first and the live side second; the caller's lambda decides which is
    // assigned.
    pass(record.CurrentYuwenCourse, courses.stands[0]);
    pass(record.CurrentShuxueCourse, courses.stands[1]);
    pass(record.CurrentYinyuCourse, courses.stands[2]);
    pass(record.CurrentCourse, courses.CurrentCourse);
    pass(record.RestProces, courses.RestProcess);
    pass(record.FirstTimeCompleteCourse, courses.FirstTimeCompleteCourse);
    pass(record.FirstTimeToExam, courses.FirstTimeToMiddleExam);
    pass(record.知识Buff, courses.知识Buff);
    pass(record.ClassProgressAdd, courses.ClassProgressAdd);
    pass(record.studentMorningEventAndStudentSaverList, courses.Mornings);
    pass(record.DayOfMornings, courses.DayOfMornings);
    pass(record.ClassOf, courses.ClassOf);
}

// The rooms of today know a child as one of theirs.
std::shared_ptr<StudentInfoNew> AsToday(const std::shared_ptr<StudentInfoNew>& child) {
    // Copying through the base type cuts off what an OlderPupil adds, leaving a plain
    // StudentInfoNew apart from the original.
    return child ? std::make_shared<StudentInfoNew>(*child) : nullptr;
}

std::vector<StudentMiddleExamResult> LastClassOf(const std::vector<StudentMiddleExamResult>& all) {
    // The smaller number keeps the start inside the list: if PupilsOfAClass were 10, 25 results
    // would give the last 10, and 4 would give all 4.
    return {all.end() - static_cast<std::ptrdiff_t>(std::min(all.size(), SchoolRecords::PupilsOfAClass)),
            all.end()};
}

std::shared_ptr<Character> FromTable(const CharacterSaver& saved) {
    const auto known = CharacterManager::Instance()->GetCharacter(saved.CharacterName);
    if (!known) return nullptr;
    // Loading goes into a copy, so the manager's own character keeps its values.
    auto villager = std::make_shared<Character>(*known);
    villager->LoadCharacter(saved);
    return villager;
}

} // namespace

void OlderSchool::ToOlderForm(Pairs& pairs) const {
    GameSaver record;
    static_cast<GameSaverNew&>(record) = GameManager::Instance()->MakeRecord();
    record.IsGiftActive = IsGiftActive;
    // Emptying the inherited list while walking it keeps the villagers from being saved twice,
    // once in each form.
    for (const auto& villager : std::exchange(record.characterList, {}))
        record.characterSaverList.push_back(villager->Save());
    record.farmVegetableSaverList = std::exchange(record.farmVegetableList, {});

    // A copy, since its class is taken out below and the manager must keep its own.
    StudentAndCourseSaverData roster = StudentAndCourseManager::Instance()->studentAndCourseData;
    for (const auto& pupil : roster.currentGenerationStudent) {
        // Must run before the roster is emptied; a null or a pupil of another type gives nothing
        // here.
        if (const auto* child = dynamic_cast<const OlderPupil*>(pupil.get()))
            record.CurrentTeachingStudentList.push_back(child->Record());
    }
    for (const auto& pupil : std::exchange(roster.currentGenerationStudent, {}))
        record.CurrentTeachingStudentListNew.push_back(AsToday(pupil));
    const SchoolRecords& results = *SchoolRecords::Instance();
    record.examResults = results.examResults;
    // The results are copies, but their pointers still lead to the live pupils until replaced
    // here.
    for (ExamResult& each : record.examResults) each.student = AsToday(each.student);
    record.studentMiddleExamList = results.studentMiddleExamResultList;
    OlderCourses courses = OlderLessons::Instance()->Courses;
    ForEachCourse(record, courses, [](auto& saved, const auto& live) { saved = live; });
    record.IsYuwenCourseFinish = record.CurrentYuwenCourse.isFinished;
    record.IsShuxueCourseFinish = record.CurrentShuxueCourse.isFinished;
    record.IsYinyuCourseFinish = record.CurrentYinyuCourse.isFinished;

    WritePair(pairs, RosterKey, roster);
    // FromOlderForm writes these three anew out of the record; the roster pair stays, without its
    // children.
    std::erase_if(pairs, [](const SaverKeyValuePairs& pair) {
        return pair.key == GameManager::SaverKey || pair.key == ResultsKey || pair.key == CoursesKey;
    });
    // At the front, ReadPair meets this record before any other pair with the same key.
    pairs.insert(pairs.begin(), {SaverKey, SaverManager::SaveObject(record)});
}

void OlderSchool::FromOlderForm(Pairs& pairs) {
    // Read before anything is changed, so a missing record throws with the pairs untouched.
    auto record = engine::FromJson<GameSaver>(ReadPair(pairs, SaverKey), SaverKey);
    IsGiftActive = record.IsGiftActive;
    for (const CharacterSaver& saved : record.characterSaverList) {
        if (auto villager = FromTable(saved)) record.characterList.push_back(std::move(villager));
    }
    record.farmVegetableList = record.farmVegetableSaverList;
    // The cast makes WritePair deduce the base type, so the fields GameSaver adds stay out;
    // villagers and vegetables must be back in the base part by now.
    WritePair(pairs, GameManager::SaverKey, static_cast<const GameSaverNew&>(record));

    auto children = record.CurrentTeachingStudentListNew;
    // Without the children in today's form, they are built from their older records, by way of an
    // OlderPupil that AsToday then cuts down.
    if (children.empty()) {
        for (const StudentInfo& child : record.CurrentTeachingStudentList)
            children.push_back(AsToday(std::make_shared<OlderPupil>(child, child.GetVisitSetting().posNum)));
    }
    // The class is back on its roster before that is read: a roster without children counts as damaged.
    engine::Json roster = ReadPair(pairs, RosterKey);
    // Fills the list that ToOlderForm left empty; JSON that is no object goes on to FromJson
    // unchanged.
    if (roster.is_object()) roster["currentGenerationStudent"] = engine::ToJson(children);
    WritePair(pairs, RosterKey, engine::FromJson<StudentAndCourseSaverData>(roster, RosterKey));
    WritePair(pairs, ResultsKey,
              ClassEventSaver{record.examResults,
                              record.studentMiddleExamList,
                              LastClassOf(record.studentMiddleExamList),
                              {},
                              nullptr});
    OlderCourses courses;
    // Whatever ForEachCourse doesn't list keeps the default of a new OlderCourses.
    ForEachCourse(record, courses, [](const auto& saved, auto& live) { live = saved; });
    WritePair(pairs, CoursesKey, courses);
}
