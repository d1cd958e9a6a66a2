// What the teacher can do with the pupils between the lesson and the free time.

#include "calendar/Today.h"
#include "classroom/afternoon/AfterSchool.h"
#include "classroom/afternoon/ChattingWithStudentPanel.h"
#include "classroom/afternoon/Tutoring.h"
#include "day/BlackCover.h"
#include "goods/InventoryManager.h"
#include "pupils/events/Sayings.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "speech/DialogeManeger.h"
#include "teacher/Player.h"
#include "ui/OpenScreen.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"
#include "village/GameSceanManager.h"

#include <algorithm>

namespace {

void ReturnToClassroom() {
    GameSceanManager::Instance()->MovePlaceImmidiatly("教室");
    // The panels go before the saving, so that it finds the classroom cleared.
    UIPanelManager::Instantce->DestroyAllPanel();
    UIPanelManager::Instantce->SaveFreeTime();
}

std::string HowItListened(const StudentInfoNew& pupil, int rank) {
    std::vector<std::string> first{Tutoring::UsualWords(rank)};
    // Only an ordinary result is explained by illness; a good or a bad one keeps its usual words.
    if (rank == 0 && !pupil.IsWell()) first = Sayings::For("补课·病着");
    // The second part depends on the sign of the rank alone, so 1 and 2 draw on the same sayings.
    return Sayings::Say(first, Sayings::For(rank > 0 ? "补课·认真" : rank < 0 ? "补课·走神" : "补课"));
}

OneSentenceEventStr Tutor(StudentInfoNew& pupil) {
    pupil.GetVisitSetting().AddContent("问有没有补课过");
    // The rank is drawn once and used for both the effect and the words, so that what is told fits
    // what has happened.
    const int rank = static_cast<int>(pupil.GetNextDisciplinValueEventRank());
    return Tutoring::Give(pupil, rank, HowItListened(pupil, rank)).line;
}

std::string ThoughtAfterLessons(const std::vector<OneSentenceEventStr>& lines) {
    std::vector<std::string> thoughts;
    const auto add = [&](const char* occasion) {
        const std::vector<std::string> more = Sayings::For(occasion);
        thoughts.insert(thoughts.end(), more.begin(), more.end());
    };
    // The thoughts that fit are pooled: two pupils of whom one has listened bring both groups, a
    // single one who has not brings none.
    if (lines.size() > 1) add("补课以后·几个人");
    const auto hasListened = [](const OneSentenceEventStr& line) { return line.eventType != EventType::坏; };
    if (std::ranges::any_of(lines, hasListened)) add("补课以后·听懂了");
    return Sayings::Say(thoughts, "补课以后");
}

} // namespace

void UIPanelManager::ChatWithStudent(std::shared_ptr<StudentInfo> student) {
    // The strength is taken first. If there is too little, nothing has been changed yet.
    if (!Player::Instance()->TryConsumAction(AfterSchool::TalkCost)) return;
    VeryLongTimeActivity({},
                         [pupil = std::dynamic_pointer_cast<StudentInfoNew>(student)] {
                             // The pupil is captured as a shared pointer and so lives until this
                             // runs, after ChatWithStudent has returned.
                             pupil->GetVisitSetting().AddContent("问有没有交谈过");
                             GameSceanManager::Instance()->MovePlaceImmidiatly("办公室对话");
                             UIPanelManager& director = *UIPanelManager::Instantce;
                             // The old panels go before the new one is opened, or the talk would
                             // be destroyed along with them.
                             director.DestroyAllPanel();
                             auto& talk = OpenScreen<ChattingWithStudentPanel>(director.Object());
                             talk.Start(talk.ChattingStart(pupil));
                         },
                         {});
}

void UIPanelManager::GiveStudentLesson(const std::vector<std::shared_ptr<StudentInfo>>& students) {
    // Paid for all pupils at once, so a group is taught as a whole or not at all. Three pupils
    // cost three times LessonCost.
    if (!Player::Instance()->TryConsumAction(AfterSchool::LessonCost * static_cast<int>(students.size())))
        return;
    std::vector<OneSentenceEventStr> lines;
    for (const std::shared_ptr<StudentInfo>& student : students) {
        const auto pupil = std::dynamic_pointer_cast<StudentInfoNew>(student);
        // The lessons take effect here, before the cover comes up; what follows only tells of
        // them.
        if (pupil) lines.push_back(Tutor(*pupil));
    }
    LongTimeActivityAndShowCondition(
        {}, ReturnToClassroom,
        [lines] {
            SayMyself(ThoughtAfterLessons(lines), [] { UIPanelManager::Instantce->ShowTheRestNormalUI(); });
        },
        lines, BlackCoverType::课外运动);
}

void UIPanelManager::DoOutsideActivity(const std::string& OutsideActivityName) {
    const OutsideActivity* activity = AfterSchool::Instance()->GetOutsideActivity(OutsideActivityName);
    if (!activity) return engine::log::Error("no such activity: " + OutsideActivityName);
    if (!Player::Instance()->TryConsumAction(activity->ActionConsum)) return;
    // Strength is paid before the material, so it has to be given back when the material is
    // lacking. A failed try thus costs nothing.
    if (!InventoryManager::Instance()->LoseGood("活动器材", activity->MatetialConsum)) {
        Player::Instance()->ActionPointRecover(activity->ActionConsum);
        return UIManager::Instance()->ShowWarning("所需物品不足！");
    }
    std::vector<OneSentenceEventStr> lines;
    for (const auto& pupil : StudentAndCourseManager::Instance()->PupilsHere())
        lines.push_back(activity->DoThisActivity(*pupil));
    // The cover has to be told which game it is before the next call brings it up.
    BlackCover->PlayInTheYard(OutsideActivityName);
    LongTimeActivityAndShowCondition(
        {}, ReturnToClassroom,
        [OutsideActivityName] {
            SayMyself(Sayings::SayFor("活动以后"), [OutsideActivityName] {
                // The broadcast comes before the saving, so that whatever it changes is saved too.
                Today::Instance()->BroadcastMissionEvent("户外活动:" + OutsideActivityName);
                UIPanelManager::Instantce->ShowTheRestNormalUI();
                UIPanelManager::Instantce->SaveFreeTime();
            });
        },
        lines, BlackCoverType::课外运动);
}
