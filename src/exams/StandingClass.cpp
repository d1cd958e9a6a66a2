/*
 * Fills a row of picture slots with pupils, and with their writing hands where there are slots for
 * these. Show passes the whole present class to ShowOnly, which matches pupils to slots by
 * position.
 */
#include "exams/StandingClass.h"

#include "engine/Image.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

COMPONENT(StandingClass)

void StandingClass::Show(PupilFace faces, bool waves) {
    ShowOnly(StudentAndCourseManager::Instance()->GetCurretnGenerationStudent(), faces, waves);
}

void StandingClass::ShowOnly(const std::vector<std::shared_ptr<StudentInfoNew>>& pupils, PupilFace faces,
                             bool waves) {
    // Runs over the slots, not the pupils: a slot without a pupil is switched off, and pupils
    // beyond the last slot are not drawn.
    for (std::size_t i = 0; i < Pupils.size(); ++i) {
        const bool isTaken = i < pupils.size();
        Pupils[i]->Object().SetActive(isTaken);
        if (i < Hands.size()) Hands[i]->Object().SetActive(isTaken);
        if (!isTaken) continue;
        if (i < Hands.size()) {
            Hands[i]->sprite = StudentPictures::GetWritingHands(*pupils[i]);
            Hands[i]->color = Light;
        }
        Pupils[i]->color = Light;
        // Some have their hands full of bags.
        const bool hasFreeHand = waves && i % 3 != 1;
        StudentPictures::StandAt(*Pupils[i], *pupils[i], faces,
                                 hasFreeHand ? PupilPose::Wave : PupilPose::Stand,
                                 IsToday ? PictureDay::Today : PictureDay::Another);
    }
}
