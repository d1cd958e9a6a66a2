/*
 * Offers two gallery operations for home visits: one fills the table panel, the other prints a
 * pupil's answers to four questions. Both reach the game through its own classes; the answers come
 * from the first pupil of the current generation, whose visit setting is changed on the way.
 */
#include "gallery/Room.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "visits/VisitHomeTablePanel.h"

namespace {

// What the parents of a child can ask about, with the answers
std::vector<HomeVisitBool> Answers() {
    const auto pupil = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent().front();
    // Added before the asking, so this question meets a recorded content; the other three are
    // asked of the setting as it stands. The pupil is shared, so the entry outlasts the operation.
    pupil->GetVisitSetting().AddContent("问有没有补课过");
    std::vector<HomeVisitBool> answers;
    // The answers keep this order, and so does the printed line.
    for (const char* question : {"问有没有补课过", "问有没有交谈过", "问作业偷懒情况", "问是否迟到过"})
        answers.push_back({question, pupil->GetVisitSetting().GetHomeVisitBool(question)});
    return answers;
}

const gallery::Room visits{"家访",
                           {
                               {"VisitHomeTablePanel::SetVisitHomeTablePanel",
                                [](gallery::Stage& stage) {
                                    auto& list = stage.Make<VisitHomeTablePanel>("VisitHomeTablePanel");
                                    list.Object().SetLocalScale(0.8f);
                                    list.SetVisitHomeTablePanel();
                                    return "";
                                }},
                               {"StudentHomeVisitSetting::GetHomeVisitBool",
                                [](gallery::Stage&) {
                                    std::string words;
                                    // The returned vector is a temporary, but the loop keeps it
                                    // alive until its last round.
                                    for (const HomeVisitBool& answer : Answers())
                                        words += answer.ValueName + (answer.trueOrFalse ? "：是 " : "：否 ");
                                    return words;
                                }},
                           }};

} // namespace
