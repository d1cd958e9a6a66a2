/*
 * Fills a pupil's card and slides it in. Both routines begin with InitThis, which sets the name
 * and empties the content, so no line from an earlier use is seen while the card moves.
 * DoShowOneSentence adds its line, with a sound, once the card has arrived.
 */
#include "story/StudentBlackCoverEventResult.h"

#include "framework/text/PellText.h"
#include "presentation/SoundManager.h"
#include "presentation/UIAnimation.h"
#include "students/StudentInfoNew.h"

COMPONENT(StudentBlackCoverEventResult)

namespace {

// Good lines become green and bad ones red; 一般 leaves the text without tags.
std::string Colored(const OneSentenceEventStr& line) {
    if (line.eventType == EventType::一般) return line.Str;
    return (line.eventType == EventType::好 ? "<color=green>" : "<color=red>") + line.Str + "</color>";
}

} // namespace

void StudentBlackCoverEventResult::InitThis(const std::string& name) {
    StudentName->SetText(name);
    ContentText->ClearText();
}

Routine StudentBlackCoverEventResult::ShowOneDayEffectResult(std::shared_ptr<StudentInfoNew> student) {
    InitThis(student->StudentName);
    co_await uianimator->MoveInFixDistance(MoveInDerection::从下, 0.2f, 50);
}

Routine StudentBlackCoverEventResult::DoShowOneSentence(OneSentenceEventStr line) {
    InitThis(line.studentName);
    co_await uianimator->MoveInFixDistance(MoveInDerection::从下, 0.3f, 150);
    ContentText->SetText(Colored(line));
    SoundManager::Instance()->PlayTapSound();
}
