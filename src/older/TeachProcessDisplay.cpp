#include "older/TeachProcessDisplay.h"

#include "older/OlderLessons.h"
#include "ui/DisplayBar.h"
#include "ui/text/PellText.h"

COMPONENT(TeachProcessDisplay)

void TeachProcessDisplay::UpdateDisplay() {
    const OlderCourses& courses = OlderLessons::Instance()->Courses;
    const Course* stage = courses.CurrentStage();
    Object().SetActive(stage != nullptr);
    if (!stage) return;
    CourseName->SetText(stage->CourseName);
    displayBar->MoveBar(courses.StandOf(courses.CurrentCourse.front()).TeachProcess,
                        OlderCourses::GetThisCourseProcessLimit(stage->CourseLevel));
}
