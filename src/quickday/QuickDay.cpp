/*
 * Runs the single day from its tables to its result. FirstStep loads questions, strategies and
 * courses and hands Begin and End to GameManager. Begin makes the class and notes how each pupil
 * starts, InitShortGameClassPanel fixes the subject and the number of lessons and opens the
 * classroom, and End adds the homework before the result is shown. StudentList, mornings and
 * lessonsOfDay are kept for QuickDayResult, which measures the day by them.
 */
#include "quickday/QuickDay.h"

#include "base/RandomTool.h"
#include "base/XmlElement.h"
#include "calendar/Today.h"
#include "classroom/OpenBekeanPanelBtn.h"
#include "classroom/TeachPanel.h"
#include "day/BlackCover.h"
#include "day/GameManager.h"
#include "day/Goodbyes.h"
#include "older/OldClassroom.h"
#include "older/OlderLessons.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "quickday/QuickDayResult.h"
#include "quickday/ShortGameClassPanel.h"
#include "quickday/ShortGameSelectCoursePanel.h"
#include "ui/OpenScreen.h"
#include "ui/UIPanelManager.h"

COMPONENT(QuickDay)

namespace {

ShortGameClassEvent ReadQuestion(ShortGameClassCatogery subject, const XmlElement& row) {
    ShortGameClassEvent event{
        .classCatogery = subject, .EventName = row.Get("EventName"), .Tiltle = row.Get("Title")};
    for (const XmlElement& option : row.All("Option")) {
        event.options.push_back({option.Get("OptionName"), option.Get("OptionDescript"),
                                 option.Get<int>("OptionCost"), option.Get("OptionEffect"),
                                 option.Get("OptionResult")});
    }
    for (const XmlElement& content : row.All("ContentElement"))
        event.contentElements.push_back(
            {content.Get("Content"), content.Get("TrueAnwser"), content.Get("WrongAnwser")});
    // GetCurrentClassEvent draws from contentElements without a check of its own, so a question
    // with nothing to ask must not get into the list.
    if (event.options.size() < 2 || event.contentElements.empty())
        throw XmlError("needs two answers and something to ask");
    return event;
}

} // namespace

void QuickDay::FirstStep() {
    InnitShortGameMode();
    GameManager::Instance()->ShortTimeWorldBeggin = {this, &QuickDay::Begin};
    GameManager::Instance()->ShortTimeWorldEnd = {this, &QuickDay::End};
}

void QuickDay::InnitShortGameMode() {
    LoadShortGameClassEvent();
    LoadClassSelectionInfo();
    LoadShortGameCourse();
}

void QuickDay::LoadShortGameClassEvent() {
    const auto table = XmlElement::LoadXml("ShortGameClassEvents");
    // Without the table the list stays empty, and GetCurrentClassEvent then has no question to
    // return.
    if (!table) return;
    table->ForEach("Catogery", [this](const XmlElement& group) {
        const auto subject = group.Get<ShortGameClassCatogery>("Catogery");
        group.ForEach("SingleEvent", [&](const XmlElement& row) {
            shortGameClassEventList.push_back(ReadQuestion(subject, row));
        });
    });
}

void QuickDay::LoadClassSelectionInfo() {
    const auto table = XmlElement::LoadXml("ClassSelectionSetting");
    if (!table) return;
    // The strategies stand under the tag StudentQuality in this table, so the name here has to
    // stay as it is.
    table->ForEach("StudentQuality", [this](const XmlElement& row) {
        classSelectionInfoList.push_back({row.Get<ClassSelectionType>("SelectionType"),
                                          row.Get("SelectionContent"), row.Get("SelectionDiscript")});
    });
}

void QuickDay::LoadShortGameCourse() {
    const auto table = XmlElement::LoadXml("ShortGameCourseSetting");
    if (!table) return;
    table->ForEach("ShortGameCourse", [this](const XmlElement& row) {
        ShortGameCourse course{row.Get<ShortGameClassCatogery>("CourseName"), {}};
        for (const XmlElement& level : row.All("Level")) {
            course.CourseLevelList.push_back({level.Get<int>("Number"), level.Get("CourseReward"),
                                              level.Get("Name"), level.Get("CourseSingleReward")});
        }
        // The course is moved into the list only after its levels have been filled in, as it is
        // empty afterwards.
        ShortGameCourseList.push_back(std::move(course));
    });
}

void QuickDay::OfferMoreSubjects() const {
    OlderLessons& blackboard = *OlderLessons::Instance();
    for (const ShortGameCourse& course : ShortGameCourseList) {
        // The two enumerations are matched by name, and the result is used unchecked: each subject
        // in the course table needs a CourseType spelled the same way.
        const auto subject = *engine::ValueOf<CourseType>(engine::NameOf(course.CourseName));
        blackboard.Courses.stands.push_back({subject});
        for (const CourseLevel& level : course.CourseLevelList)
            blackboard.CourseList.push_back(
                {subject, level.Level, level.Name, level.CourseSingleReward, level.CourseReward});
    }
}

void QuickDay::Begin() {
    // The subjects go onto the blackboard before the choice is opened, because
    // InitShortGameClassPanel later makes one of them the current course.
    OfferMoreSubjects();
    // Who is special in a class depends on the year, so any of the three may be it.
    int& year = Today::Instance()->Timer.AbsuluteYear;
    year = GetWorld().Get<engine::Random>().Range(1, 4);
    OlderLessons::Instance()->studentGenerator.GenerateStudent();
    // The drawn year is meant for GenerateStudent alone. The day is played in year 1, so this must
    // come after the class is made.
    year = 1;
    const auto& pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
    StudentList = {pupils.begin(), pupils.end()};
    // Each entry belongs to the pupil at the same index of StudentList, and QuickDayResult relies
    // on that. The values must be taken before the first lesson, or its gains would be missing
    // from the result. Clearing first keeps an earlier class from shifting the indices.
    mornings.clear();
    for (const auto& pupil : StudentList)
        mornings.push_back(
            {pupil->GetCurrentKnowlege(), pupil->GetCurrentHappiness(), pupil->GetCurrentFavorite()});
    ShowShortGameSelectCourse();
}

void QuickDay::ShowShortGameSelectCourse() {
    OpenScreen<ShortGameSelectCoursePanel>(UIPanelManager::Instantce->Object()).ShowThis();
}

void QuickDay::InitShortGameClassPanel(ShortGameClassCatogery shortGameClassCatogery, int courseNo) {
    CurrentShortGameClassCatogery = shortGameClassCatogery;
    // The first and the last lesson are added to the chosen ones: 3 between them make 5.
    // QuickDayResult divides by this number, so it must not become 0.
    lessonsOfDay = courseNo + 2;
    OlderLessons::Instance()->Courses.SetCurrenCourse(
        *engine::ValueOf<CourseType>(engine::NameOf(CurrentShortGameClassCatogery)));
    UIPanelManager::Instantce->LongTimeActivity(
        {},
        [] {
            UIPanelManager& director = *UIPanelManager::Instantce;
            // The old panels go first, since clearing them after the new one is open could take
            // that one away too. The step after this looks the panel up again, so it has to be
            // open by then.
            director.DestroyAllPanel();
            OpenScreen<ShortGameClassPanel>(director.Object()).room->ClearSitStudent();
        },
        [courseNo] {
            UIPanelManager::Instantce->Object().GetBelow<ShortGameClassPanel>()->ShowClassPanel(courseNo);
        });
}

void QuickDay::ShortGameCLassOver() {
    // There is no tomorrow to prepare for.
    OlderLessons::Instance()->CLassOver([](TeachPanel& classroom) {
        classroom.Object().GetBelow<OpenBekeanPanelBtn>(true)->Object().SetActive(false);
    });
}

void QuickDay::End() {
    // Homework is added before the result opens. ShowThis there compares with the mornings, so
    // these 14 or 6 points are part of what each pupil has learnt and count towards the stars.
    for (const auto& pupil : StudentList) pupil->GainKownlege(static_cast<float>(KnowledgeOfHomework()));
    constexpr float GoodbyeTime = 3.2f;
    UIPanelManager::Instantce->VeryLongTimeActivity(
        {},
        [] {
            UIPanelManager& director = *UIPanelManager::Instantce;
            director.DestroyAllPanel();
            OpenScreen<QuickDayResult>(director.Object());
            // The goodbyes are called up on the cover once the result panel is open beneath it;
            // the panel is filled only in the next step.
            director.BlackCover->Call(TodaysGoodbyes());
        },
        [] { UIPanelManager::Instantce->Object().GetBelow<QuickDayResult>()->ShowThis(); }, GoodbyeTime);
}

// The pointer leads into shortGameClassEventList, so it holds only as long as that list is not
// changed. Callers must be ready for null.
const ShortGameClassEvent* QuickDay::GetCurrentClassEvent() {
    std::vector<ShortGameClassEvent*> fitting;
    for (ShortGameClassEvent& event : shortGameClassEventList) {
        // Pointers are collected and not copies, so that the content drawn below is stored in the
        // question itself.
        if (event.classCatogery == CurrentShortGameClassCatogery) fitting.push_back(&event);
    }
    if (fitting.empty()) {
        engine::log::Error("nobody has a question on " +
                           std::string(engine::NameOf(CurrentShortGameClassCatogery)));
        return nullptr;
    }
    ShortGameClassEvent* drawn = RandomTool::RandomOneFromList(fitting);
    // Question, NameOf's caller and ResponseTo need one and the same content, so it is drawn once
    // and kept. Drawing the same question again replaces it, also for whoever still holds the
    // earlier pointer.
    drawn->CurrentContentElement = RandomTool::RandomOneFromList(drawn->contentElements);
    return drawn;
}

std::vector<ClassSelectionInfo> QuickDay::ThreeStrategies() const {
    return RandomTool::RandomOutFromList(classSelectionInfoList, 3);
}
