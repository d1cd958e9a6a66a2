/*
 * Stops the part's running routines before starting the new fade.
 */
#include "ui/FadeInSlowly.h"

#include "ui/UIAnimation.h"

void FadeInSlowly(UIAnimation& part) {
    part.StopRoutines();
    part.SetThis();
    part.Object().SetActive(true);
    part.Start(part.FadeIn(0.5f));
}
