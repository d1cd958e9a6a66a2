/*
 * Shows the subject being taught, its stage, stars and progress, or only name and stars for a
 * revision or test. Each SetTeachProcessDisplay fills the whole board, and the one with a stage
 * also notes the progress in LastTeachProcess. UpdateDisplay compares the present stand with that
 * number, lets the difference rise and moves the bar. A hidden bar marks a lesson without
 * progress, and UpdateDisplay then does nothing.
 */
#include "older/TeachProcessDisplay.h"

#include "base/ResourceManager.h"
#include "engine/Image.h"
#include "older/OlderLessons.h"
#include "ui/DisplayBar.h"
#include "ui/ScreenEffects.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

#include <algorithm>

COMPONENT(TeachProcessDisplay)

namespace {

// The board hangs so high that a number would leave the screen.
constexpr Vec2 BelowTheBar{60, -70};
constexpr int StarsOfAReview = 4;
const std::string Label = "教学进度";

} // namespace

void TeachProcessDisplay::SetTeachProcessDisplay() {
    const OlderCourses& courses = OlderLessons::Instance()->Courses;
    const Course* stage = courses.CurrentStage();
    if (!stage) return Object().SetActive(false);
    ShowUp();
    ShowPictures(engine::NameOf(stage->courseType));
    CourseProcessText->SetText("阶段：" + stage->CourseName);
    if (ClassStatRewardText) ClassStatRewardText->SetText("阶段奖励：\n" + stage->GetCourseFinishRewardSTR());
    ShowStars(stage->CourseLevel);
    // The starting point for UpdateDisplay, so that progress made earlier does not rise as a new
    // gain.
    LastTeachProcess = courses.StandOf(stage->courseType).TeachProcess;
    // A revision before this may have hidden it.
    displayBar->Object().SetActive(true);
    displayBar->MoveBar(LastTeachProcess, OlderCourses::GetThisCourseProcessLimit(stage->CourseLevel), Label);
}

void TeachProcessDisplay::SetTeachProcessDisplay(SelectCourseType kind) {
    ShowUp();
    const std::string name(engine::NameOf(kind));
    ShowPictures(name);
    CourseProcessText->SetText("阶段：" + name);
    if (ClassStatRewardText) ClassStatRewardText->SetText("");
    ShowStars(StarsOfAReview);
    displayBar->Object().SetActive(false);
}

void TeachProcessDisplay::ShowUp() {
    auto* animator = Object().Get<UIAnimation>();
    // Has to be asked before SetActive, or the board would count as shown already and never slide
    // in.
    if (animator && !Object().IsActive()) animator->MoveIn(MoveInDerection::从上);
    Object().SetActive(true);
}

void TeachProcessDisplay::ShowPictures(const std::string& name) {
    const auto show = [&name](const Ref<engine::Image>& image, const char* kind) {
        // The sprite is found by the name with its kind behind it. A small board may lack either
        // picture.
        if (image) image->sprite = ResourceManager::Instance()->GetSpriteResourceByName(name + kind);
    };
    show(CourseICon, "ICON");
    show(CourseName, "LOGO");
}

void TeachProcessDisplay::ShowStars(int number) {
    // It takes the empty star and at least one filled one.
    if (Stars.empty() || StarsElement.size() < 2) return;
    for (const Ref<engine::Image>& each : Stars) each->sprite = StarsElement.front();
    // Fills the places in rounds, each with the next picture. With 3 places and 4 stars, all three
    // get picture 1, then the first gets picture 2. Past the last picture, the last one is used
    // again; a negative number leaves all empty.
    for (std::size_t i = 0; i < static_cast<std::size_t>(std::max(0, number)); ++i)
        Stars[i % Stars.size()]->sprite =
            StarsElement[std::min(i / Stars.size() + 1, StarsElement.size() - 1)];
}

void TeachProcessDisplay::UpdateDisplay() {
    const OlderCourses& courses = OlderLessons::Instance()->Courses;
    // HasCurrent guards the front() below, which needs a list that is not empty.
    if (!courses.HasCurrent() || !displayBar->Object().IsActiveSelf()) return;
    const CourseStand& stand = courses.StandOf(courses.CurrentCourse.front());
    // From 20 to 35, "+15" rises and the bar moves on. Without an increase nothing is shown.
    if (LastTeachProcess >= stand.TeachProcess) return;
    ScreenEffects::Instance()->ShowDamageNumber("+" + std::to_string(stand.TeachProcess - LastTeachProcess),
                                                ScreenEffects::DamageNumberType::Experience,
                                                displayBar->Object(), BelowTheBar);
    LastTeachProcess = stand.TeachProcess;
    displayBar->MoveBar(LastTeachProcess, OlderCourses::GetThisCourseProcessLimit(stand.CourseLevel), Label);
}
