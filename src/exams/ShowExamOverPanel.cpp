/*
 * Shows the class summary after a term exam, one tile for each result, and hands over to
 * UIPanelManager when the player taps. ShowThis resets the screen and starts DoShow, which reads
 * the results from SchoolRecords, fills the tiles through SetStudent and then adds a saying and
 * the outlook for the entrance exam. The results must stay unchanged while DoShow runs, since it
 * holds a reference to them across its waits, and paper has to be set before ShowThis.
 */
#include "exams/ShowExamOverPanel.h"

#include "base/Expand.h"
#include "engine/Image.h"
#include "engine/Text.h"
#include "exams/SchoolRecords.h"
#include "exams/Standing.h"
#include "exams/TermExam.h"
#include "pupils/events/Sayings.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "teacher/AchivementManager.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"

#include <algorithm>

COMPONENT(ShowExamStudent)
COMPONENT(ShowExamOverPanel)

namespace {

// What did not change takes no line.
void ShowChange(const Ref<engine::Text>& line, const std::string& name, int value) {
    line->text = name + Expand::valueToString(value);
    line->Object().SetActive(value != 0);
}

} // namespace

void ShowExamStudent::SetStudent(const ExamResult& result) {
    Portrait->sprite = StudentPictures::GetStudentPortrait(*result.student, FaceAfter(result.examRank));
    StudentName->text = result.student->StudentName;
    Rank->text = engine::NameOf(result.examRank);
    Knowledge->text = "考试知识" + std::to_string(static_cast<int>(result.student->Get考试知识()));
    Mood->text = "心情" + Expand::valueToString(result.Reward);
    // FameReward is diligence here: StudentExamResultPanel adds the same value to the Diligent
    // property.
    ShowChange(Diligent, "勤奋", result.FameReward);
    ShowChange(MoodEfficent, "心态", result.moodChange);
}

void ShowExamOverPanel::ShowThis() {
    Object().SetActive(true);
    Title->Get<engine::Text>()->text = "期末成绩单·" + TermExam::NameOf(paper);
    // DoShow brings these back one after another, so nothing from an earlier exam may show during
    // the fade.
    for (const Ref<SceneObject>& part : {Title, RewardText}) part->SetActive(false);
    Schools->text.clear();
    for (const Ref<ShowExamStudent>& tile : Students) tile->Object().SetActive(false);
    Start(DoShow());
}

Routine ShowExamOverPanel::DoShow() {
    const Ref<SoundManager> sounds = SoundManager::Instance();
    const std::vector<ExamResult>& results = SchoolRecords::Instance()->examResults;
    sounds->PlaySound("出现声", 0.5f);
    co_await Background->FadeIn(0.3f);
    co_await Seconds(0.5f);
    Title->SetActive(true);
    co_await Seconds(0.3f);
    sounds->PlaySound("盖章", 0.5f);
    // Stops at the shorter list: with fewer results than tiles, the remaining tiles stay hidden.
    for (std::size_t i = 0; i < results.size() && i < Students.size(); ++i) {
        SceneObject& tile = Students[i]->Object();
        tile.SetActive(true);
        tile.GetOrAdd<UIAnimation>().Start(tile.GetOrAdd<UIAnimation>().JellyEffect(0.3f, 0.4f));
        Students[i]->SetStudent(results[i]);
        sounds->PlaySound("同学收获知识", 0.5f);
        co_await Seconds(0.4f);
    }
    // A single 及格 in the class is enough to withhold the achievement.
    if (std::ranges::all_of(results, [](const ExamResult& each) { return each.examRank >= ExamRank::中等; }))
        AchivementManager::Instance()->DoAchivement("步入正轨");
    RewardText->Get<engine::Text>()->text = Sayings::SayFor("假期作业");
    RewardText->SetActive(true);
    Schools->text = Standing::BeforeTheSchools() + Standing::WhoIsNearest();
    sounds->PlaySound("同学收获知识", 0.5f);
    co_await ShowContinueText();
    co_await WaitForAnyTap();
    sounds->PlayComfirmSound();
    co_await HideContinueText();
    UIPanelManager::Instantce->ExamOver();
}
