/*
 * Plays cards through the game's real attack, adds up their points, and then restores the state
 * saved beforehand. Saving happens on construction and restoring on destruction, so changes made
 * to that state in between are lost as well.
 */
#include "support/Trial.h"

#include "pupils/StudentAndCourseManager.h"

namespace support {

namespace {

// The play works on clones, so it does not mark the caller's cards.
std::shared_ptr<DealtCard> CopyOf(const std::shared_ptr<DealtCard>& card) {
    return std::make_shared<DealtCard>(CardGameManager::CloneCard(*card->Card));
}

} // namespace

Trial::Trial() {
    // Saved by value: the game's row holds pointers, and a copy of those would change along with
    // the tools.
    for (const auto& tool : game.MyCommanders) tools.push_back(*tool);
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent())
        pupils.emplace_back(pupil, pupil->StudentBuffs);
}

Trial::~Trial() {
    game.table = table;
    game.CardsIsToAttack = playing;
    game.cardsHadAttack = played;
    game.gameStat = stat;
    game.CurrentCardType = hand;
    game.coinManager = coins;
    game.OneRoundDataPool = roundMarks;
    game.OneTurnDataPool = dayMarks;
    chance.SetState(luck);
    for (std::size_t i = 0; i < tools.size(); ++i) {
        // Matched by position, so the row must keep its order and length while a Trial lives.
        CommanderCard& tool = *game.MyCommanders[i];
        tool.Count = tools[i].Count;
        tool.hasNews = tools[i].hasNews;
        tool.earned = tools[i].earned;
    }
    for (auto& [pupil, buffs] : pupils) pupil->StudentBuffs = std::move(buffs);
}

float Trial::Play(const DealtCards& cards, const DealtCards& others) {
    game.table.hand.clear();
    game.table.laid.clear();
    // Allows one play even when none is left today.
    game.table.AttackTimeRest = std::max(1, game.table.AttackTimeRest);
    game.gameStat = GameStat::SelectCard;
    for (const auto& card : others) game.table.AddToHand(CopyOf(card));
    for (const auto& card : cards) game.table.AddToLaid(CopyOf(card));
    // The type of hand depends on the laid cards, so it is worked out after they are in place.
    game.ReCheckCardType();
    float points = 0;
    std::optional<PlaySteps> steps = game.Attack();
    while (const PlayStep* step = steps->Next()) {
        if (step->moment == PlayStep::Moment::CardSettles) points += step->points;
    }
    return points;
}

} // namespace support
