#include "older/TeachProcessDisplay.h"

#include "base/ResourceManager.h"
#include "engine/Image.h"
#include "older/OlderLessons.h"
#include "ui/DisplayBar.h"
#include "ui/ScreenEffects.h"
#include "ui/text/PellText.h"

COMPONENT(TeachProcessDisplay)

namespace {

// The board hangs so high that a number would leave the screen.
constexpr Vec2 BelowTheBar{150, -110};

} // namespace

void TeachProcessDisplay::UpdateDisplay() {
    const OlderCourses& courses = OlderLessons::Instance()->Courses;
    const Course* stage = courses.CurrentStage();
    Object().SetActive(stage != nullptr);
    if (!stage) return;
    CourseICon->sprite =
        ResourceManager::Instance()->GetSpriteResourceByName(engine::NameOf(stage->courseType) + "ICON");
    CourseName->SetText(stage->CourseName);
    const int process = courses.StandOf(stage->courseType).TeachProcess;
    displayBar->MoveBar(process, OlderCourses::GetThisCourseProcessLimit(stage->CourseLevel));
    if (LastTeachProcess && process > *LastTeachProcess) {
        ScreenEffects::Instance()->ShowDamageNumber(process - *LastTeachProcess,
                                                    ScreenEffects::DamageNumberType::Experience,
                                                    displayBar->Object(), BelowTheBar);
    }
    LastTeachProcess = process;
}
