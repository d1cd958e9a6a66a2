// What the classroom can do besides, for whoever writes a story or tries a lesson.

#include "cards/CardGameManager.h"
#include "classroom/afternoon/Nv_AfterClass.h"
#include "classroom/NewStudentSitDisplay.h"
#include "classroom/TeachPanel.h"
#include "engine/Template.h"
#include "pupils/StudentInfoNew.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

namespace {

// Something to try a lesson with
struct CardGenerater {
    // Fetched anew for each object, as the initializer runs with every construction.
    GameCards cards{CardGameManager::Instance()->GetCardInAllCards()};
};

} // namespace

void TeachPanel::LoadAfterClass() {
    // Seats nobody, unlike the same step in OnEnter, so the pupils must already be in their
    // places.
    afterClass->Object().SetActive(true);
    afterClass->ShowLoadGame();
}

void TeachPanel::ShowTips(const std::string& words) {
    Tips->SetText(words);
}

void TeachPanel::ClearTips() {
    Tips->ClearText();
}

void TeachPanel::ShowGainValue(const std::string& words, SceneObject& parent) {
    // An animation is added where the template has none, so a plain text can serve as template
    // too.
    ShowGainValueText->Make(parent).GetOrAdd<UIAnimation>().DOTextShowStillAni(words, 1, 0.5f);
}

double TeachPanel::StudentPropertyChange(const std::string& studentName, StudentProperty property,
                                         double value) {
    for (const Ref<NewStudentSitDisplay>& seat : AvalibleStudentSitDisplays) {
        // The first seat with this name takes the change. A result of 0 can mean that nobody of
        // that name sits here, or that the change came to nothing.
        if (seat->thisStudent->StudentName == studentName)
            return SingleStudentPropertyChange(*seat, property, value);
    }
    return 0;
}

double TeachPanel::SingleStudentPropertyChange(NewStudentSitDisplay& seat, StudentProperty property,
                                               double value) {
    return seat.GainValue(property, value);
}

void TeachPanel::GetCoin(int amount) {
    CardGameManager::Instance()->coinManager.ChangeMoney(amount);
}

void TeachPanel::NextCourse() {
    CardGameManager& game = *CardGameManager::Instance();
    game.DrawCards();
    ShowClassAlarm("第" + std::to_string(game.courseCount) + "堂课");
}

void TeachPanel::TestDrawCard() {
    CardGameManager::Instance()->DrawCards(3);
}

void TeachPanel::TestGenerateCard() {
    // The generator lives only for this statement. Its cards are handed to gameCards and replace
    // what was there.
    gameCards = CardGenerater().cards;
}
