/*
 * Fills the card from one pupil's current values and shows gains as short coloured texts. Both
 * gain methods go through ShowGain, which needs a pupil to have been set before.
 */
#include "classroom/StudentPortrait.h"

#include "calendar/GameConfig.h"
#include "engine/Image.h"
#include "engine/NumberText.h"
#include "engine/Template.h"
#include "pupils/MoodFace.h"
#include "pupils/StudentInfoNew.h"
#include "pupils/StudentPictures.h"
#include "ui/DisplayBar.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(StudentPortrait)

void StudentPortrait::SetStudentPotrait(std::shared_ptr<StudentInfoNew> student) {
    thisStudent = std::move(student);
    image->sprite = StudentPictures::GetStudentPortrait(*thisStudent);
    StudentName->SetText(thisStudent->StudentName);
    StudentKnowlege->SetText("知识:" + engine::GeneralText(thisStudent->GetCurrentKnowlege()));
    RelationshipText->SetText("好感度：" + engine::FixedText(thisStudent->GetCurrentFavorite(), 0));
    MoodFace::ShowMood(*displayBar, *thisStudent);
}

void StudentPortrait::ShowGainHappiness(int value) {
    ShowGain(displayBar->Object(), value, GameConfig::RedText);
}

void StudentPortrait::ShowGainKnowlege(int value) {
    ShowGain(StudentKnowlege->Object(), value, GameConfig::BlueText);
}

void StudentPortrait::ShowGain(SceneObject& place, int value, Color color) {
    // Fills the card again from the same pupil, so the totals agree with the text that is about to
    // appear. The gain must already be booked, since this only displays the value it is given.
    SetStudentPotrait(thisStudent);
    auto& gain = ShowGainPrefabs->Make<UIAnimation>(place);
    gain.Object().Get<PellText>()->color = color;
    gain.DOTextShowStillAni("+" + std::to_string(value), 1, 0.5f);
}
