#include "cards/CardGameManager.h"
#include "classroom/BabroBlackBoard.h"
#include "classroom/CardDisplay.h"
#include "classroom/NewTeachProcessDisplay.h"
#include "classroom/PlayCardsArea.h"
#include "classroom/TeachPanel.h"
#include "gallery/Shown.h"
#include "pupils/StudentAndCourseManager.h"
#include "ui/UIAnimation.h"

using gallery::Stage;

namespace {

std::string CopyCard(Stage& stage) {
    auto& card = stage.Make<CardDisplay>("Card");
    card.SetCardDisplay(std::make_shared<DealtCard>(CardGameManager::Instance()->GetCardInAllCards()));
    return gallery::Shown(CardGameManager::CopyOneCardDisplay(card.Object()).CanvasPosition());
}

// One more card for the teacher, and another one less
std::string FlyCards(Stage& stage) {
    CardGameManager& game = *CardGameManager::Instance();
    const auto show = [&](const std::shared_ptr<GameCard>& card, Vec2 place) -> SceneObject& {
        auto& view = stage.Make<CardDisplay>("Card");
        view.SetCardDisplay(std::make_shared<DealtCard>(card));
        view.Object().SetWorldPosition(place);
        return view.Object();
    };
    const std::size_t before = game.MyCards.size();
    const auto gained = game.GetCardInAllCards();
    game.GainOneCardToMyCards(gained, show(gained, CardGameManager::GetOtherCardGenerationPos()));
    const std::size_t more = game.MyCards.size();
    game.RemoveOneCardFromMyCards(gained, show(gained, {}));
    return gallery::Shown(before) + " → " + gallery::Shown(more) + " → " +
           gallery::Shown(game.MyCards.size());
}

// Two cards of the hand are laid, and go into the deck.
std::string ReturnCards(Stage& stage) {
    CardGameManager& game = *CardGameManager::Instance();
    StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
    if (!roster.studentAndCourseData.CurrentTeachingCourse) roster.SelectCourse(roster.AllCourses.front());
    auto& room = stage.Make<TeachPanel>("Teach_Panel");
    room.Object().SetLocalScale(0.57f);
    room.SitStudentImmediatly();
    for (SceneObject* part : {&room.blackBorad->Object(), &room.TeacherTable->Object()})
        part->SetActive(true);
    game.ActiveCardGameManager(TeachMode::Course);
    game.BegginBattle(3, 3);
    room.newTeachProcessDisplay->ShowCurrentTeachCourse();
    for (int i = 0; i < 2; ++i) game.UseCard(game.table.hand.front());
    const std::size_t before = game.MyCards.size();
    room.blackBorad->playCardsArea->ReturnToMyCards();
    return "+" + std::to_string(game.MyCards.size() - before);
}

const gallery::Room hand("手牌", {{"CardGameManager::CopyOneCardDisplay", &CopyCard},
                                  {"CardGameManager::GainOneCardToMyCards", &FlyCards},
                                  {"PlayCardsArea::ReturnToMyCards", &ReturnCards}});

} // namespace
