/*
 * Picks which child speaks and what it says, from the remarks of its activity or of the card just
 * played. It reads the flags that the commanders keep of their last move, so it has to be asked
 * after the card has taken effect and before they are reset. An empty word means silence.
 */
#include "older/cardroom/StudentWrodSystem.h"

#include "base/RandomTool.h"
#include "older/OldClassroom.h"
#include "older/StudentSit.h"

namespace {

constexpr float CardWordRate = 0.3f;

} // namespace

void StudentWrodSystem::StudentsitAndWord::SayThisWord(const OldClassroom& room) const {
    // The index comes from the lesson's children, so NoEmptySit must hold the seats in the same
    // order.
    if (!word.empty()) room.NoEmptySit[child]->SayWord(word);
}

StudentWrodSystem::StudentsitAndWord StudentWrodSystem::SayStudentWordAtClassBeggin() const {
    if (lesson.children.empty()) return {};
    const std::size_t child = AnyChild();
    const auto& [student, stat] = lesson.children[child];
    return {child, stat->CurrentStat ? SelectStudentWord(*stat->CurrentStat, false, true, student->sex) : ""};
}

std::vector<StudentWrodSystem::StudentsitAndWord>
StudentWrodSystem::OnCardPlayAfterStudentStatChange(const Card& card) const {
    std::vector<StudentsitAndWord> answers, said;
    if (lesson.children.empty()) return said;
    // One child is drawn first and speaks only if it has just changed; changes of the others pass
    // without a word.
    const std::size_t asked = AnyChild();
    if (const auto& [student, stat] = lesson.children[asked];
        stat->IsChangeCurrentStat && stat->CurrentStat) {
        std::string word = SelectStudentWord(*stat->CurrentStat, stat->IsBecomeBetter, false, student->sex);
        if (!word.empty()) said.push_back({asked, std::move(word)});
        stat->TurnCount = 0;
    }
    for (const Remark& remark : card.StudentWords) {
        for (const std::size_t child : lesson.SelectStudent(remark.sex, remark.stat)) {
            // Leaves out the child that has already spoken, so nobody speaks twice about one card.
            if (said.empty() || said.front().child != child) answers.push_back({child, remark.words});
        }
    }
    // At most one answer is added, so the result holds no more than two words, with the changed
    // child's first.
    if (!answers.empty() && RandomTool::CheckRandom(CardWordRate))
        said.push_back(RandomTool::RandomOneFromList(answers));
    return said;
}

std::size_t StudentWrodSystem::AnyChild() const {
    // Needs at least one child; both callers turn back earlier when there are none.
    return static_cast<std::size_t>(
        engine::World::Current().Get<engine::Random>().Range(0, static_cast<int>(lesson.children.size())));
}

std::string StudentWrodSystem::SelectStudentWord(const StudentStat& stat, bool isBetter, bool isClassBeggin,
                                                 Sex sex) {
    std::vector<std::string> fitting;
    for (const Remark& remark : isClassBeggin ? stat.ClassBeggin : isBetter ? stat.LevelUp : stat.LevelDowm) {
        if (remark.sex == sex) fitting.push_back(remark.words);
    }
    return Expand::GetRandomOne(fitting);
}
