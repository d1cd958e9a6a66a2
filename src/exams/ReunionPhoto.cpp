#include "exams/ReunionPhoto.h"

#include "base/ResourceManager.h"
#include "engine/Image.h"
#include "engine/Text.h"
#include "exams/SchoolRecords.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"

COMPONENT(ReunionPhoto)

namespace {

const std::vector<StudentMiddleExamResult>& Graduates() {
    return SchoolRecords::Instance()->studentMiddleExamResultList;
}

// A line for each class.
std::string WhoIsWho(std::size_t places) {
    std::string names;
    for (std::size_t i = 0; i < Graduates().size() && i < places; ++i) {
        const std::size_t inClass = i % SchoolRecords::PupilsOfAClass;
        if (i > 0 && inClass == 0) names += "\n";
        if (inClass == 0) names += "第" + std::to_string(i / SchoolRecords::PupilsOfAClass + 1) + "届";
        names += "　";
        names += Graduates()[i].studentName;
    }
    return names.empty() ? "等第一届学生毕业，这里就不空了。" : names;
}

} // namespace

void ReunionPhoto::Prepare() {
    for (const Ref<engine::Image>& place : Places) place->Object().SetActive(false);
    for (const Ref<UIAnimation>& part : {Teacher, Flash, Payoff}) part->Object().SetActive(false);
    Names->text.clear();
    Call(School::落榜);
}

void ReunionPhoto::Call(School school) {
    for (std::size_t i = 0; i < Graduates().size() && i < Places.size(); ++i) {
        const StudentMiddleExamResult& graduate = Graduates()[i];
        if (graduate.school != school) continue;
        Places[i]->sprite =
            ResourceManager::Instance()->GetSpriteResourceByName(graduate.StudentPortraitNo + "_Grown");
        Places[i]->Object().GetOrAdd<UIAnimation>().FadeIn();
    }
}

Routine ReunionPhoto::Take() {
    co_await Teacher->FadeIn(0.5f);
    co_await Seconds(0.5f);
    SoundManager::Instance()->PlaySound("快门", 1);
    co_await Flash->FadeIn(0.1f);
    Names->text = WhoIsWho(Places.size());
    co_await Flash->FadeOutAndSetFalse(0.6f);
    if (!Graduates().empty()) co_await Payoff->FadeIn(0.5f);
}
