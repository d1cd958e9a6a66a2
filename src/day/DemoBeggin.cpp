/*
 * Plays the opening words, then lifts the black cover.
 */
#include "day/DemoBeggin.h"

#include "ui/UIAnimation.h"

COMPONENT(DemoBeggin)

Routine DemoBeggin::GameBegginAni() {
    Object().SetActive(true);
    co_await TextAni->FadeInAndOut(1, 1);
    co_await BlackCover->FadeOut(1);
}
