/*
 * Plays the scene of the class photograph as one coroutine: the texts are filled in before
 * anything shows, then each part is awaited so that none overtakes the one before.
 */
#include "exams/ClassPhoto.h"

#include "engine/Text.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"

COMPONENT(ClassPhoto)

namespace {

// As on the back of every class photograph: a row of three behind, and the others before them.
std::string WhoIsWho() {
    std::string names = "后排左起：";
    int place = 0;
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
        if (place == 3) names += "　　前排左起：";
        // Place 0 and place 3 open a row, so their names get no space in front.
        names += (place++ % 3 == 0 ? "" : " ") + pupil->StudentName;
    }
    return names;
}

} // namespace

Routine ClassPhoto::Take(int number) {
    Title->text = "溪边小学第" + std::to_string(number) + "届毕业合影";
    Names->text = WhoIsWho();

    Object().SetActive(true);
    co_await Call->FadeIn(0.5f);
    co_await Seconds(2);
    SoundManager::Instance()->PlaySound("快门", 1);
    co_await Flash->FadeIn(0.1f);
    // The flash has fully faded in here, so the change from call to picture falls into its
    // brightest moment.
    Call->Object().SetActive(false);
    Photo->Object().SetActive(true);
    co_await Flash->FadeOutAndSetFalse(0.6f);
    co_await Seconds(0.5f);
    co_await Words->FadeIn(0.5f);
    co_await WaitForTap();
    SoundManager::Instance()->PlayComfirmSound();
    Words->Object().SetActive(false);
    co_await Photo->FadeOutAndSetFalse(0.5f);
}
