/*
 * Has the pupil it is handed stand on one leg.
 */
#include "pupils/Pupil.h"

void Show(Pupil& pupil) {
    pupil.StandOnOneLeg();
}
