/*
 * Places the graduates in the picture and then plays the scene as one routine, from the call
 * through the flash to the finished photo, which stays until the player taps.
 */
#include "progress/ClassPhoto.h"

#include "engine/Image.h"
#include "engine/Text.h"
#include "gameflow/GameManager.h"
#include "presentation/SoundManager.h"
#include "presentation/UIAnimation.h"
#include "progress/GraduateInfo.h"

COMPONENT(ClassPhoto)

Routine ClassPhoto::Take(const std::vector<GraduateInfo>& graduates, int number) {
    // The back row fills up first. With three graduates and five places, places 0 to 2 get a
    // figure and 3 and 4 are hidden.
    std::vector<Ref<engine::Image>> places = BackRow;
    places.insert(places.end(), FrontRow.begin(), FrontRow.end());
    for (std::size_t i = 0; i < places.size(); ++i) {
        places[i]->Object().SetActive(i < graduates.size());
        if (i < graduates.size()) places[i]->sprite = GameManager::GetStudentFigure(*graduates[i].student);
    }
    Title->text = "溪边小学第" + std::to_string(number) + "届毕业合影";

    Object().SetActive(true);
    co_await Call->FadeIn(0.5f);
    co_await Seconds(2);
    SoundManager::Instance()->PlaySound("快门", 1);
    co_await Flash->FadeIn(0.1f);
    // Call and Photo change places while the flash is fully shown, which covers the switch.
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
