/*
 * Runs the rules of a card lesson without touching the screen. The constructor builds the deck
 * from the tables and gives each student a state of its own; cards then go from the waiting pile
 * to the hand and on to the dropped ones. A play goes through PlayCard, then GetKnowlege for each
 * child, then ChangeStat, which has to be last because it alters the states that decide who
 * learns. Minutes are paid in ClassHourComsum, which also lets mood and discipline drift.
 */
#include "older/cardroom/CardLesson.h"

#include "base/RandomTool.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <algorithm>

namespace {

// So many minutes count once for the mood of the class.
constexpr int MinutesOfAStep = 4;

// What the cards of a lesson are, each so many times: of the ordinary one, and of the one with all of them
using Deck = std::vector<std::pair<const char*, int>>;
// Fourteen cards of six kinds here, twenty of eighteen kinds below. A name without a row in the
// tables adds no card.
const Deck OriginCardDest{{"念课文", 4},   {"讲解课文", 2}, {"眼保健操", 2},
                          {"举个例子", 2}, {"提问", 2},     {"解答", 2}};
const Deck AllCardDest{{"念课文", 2},   {"讲解课文", 1}, {"眼保健操", 1}, {"举个例子", 1}, {"提问", 1},
                       {"解答", 1},     {"提出难题", 2}, {"解答难题", 1}, {"引经据典", 1}, {"预习", 1},
                       {"休息一会", 1}, {"喝口水", 1},   {"查备课案", 1}, {"催眠语气", 1}, {"旁敲侧击", 1},
                       {"走廊罚站", 1}, {"表扬", 1},     {"课间休息", 1}};

} // namespace

CardLesson::CardLesson(const CardroomTables& tables, CardroomWay way) : tables(tables), way(way) {
    std::vector<const Card*> deck;
    for (const auto& [name, count] : way.hasAllCards ? AllCardDest : OriginCardDest) {
        // The deck points into tables.AllCards, so the tables must outlive the lesson and must not
        // be loaded again while it runs.
        for (const Card& card : tables.AllCards) {
            if (card.CardName == name) deck.insert(deck.end(), static_cast<std::size_t>(count), &card);
        }
    }
    cardDest.ArrangerCardDest(std::move(deck));
    int declane = 0;
    for (const auto& student : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent()) {
        declane += student->Get氛围衰减();
        auto stat = std::make_shared<StudentStatCommander>(tables.StatList);
        stat->ChangeCardCoefficent(*student);
        stat->StudentDiscipline = student->Get初始纪律();
        way.goesByDiscipline ? stat->NewNewssBeggin() : stat->ClassBeggin();
        children.push_back({student, std::move(stat)});
    }
    classAtmosphere.ReSetClassAtmosphere(declane);
}

const std::vector<const Card*>& CardLesson::ListOf(CheckCardType type) const {
    // Static, because a reference to it is returned.
    static const std::vector<const Card*> none;
    return type == CheckCardType::HadPlayed ? CardsThatHadPlayed
           : type == CheckCardType::InDest  ? cardDest.CardDestCards
           : type == CheckCardType::InHand  ? hand
                                            : none;
}

bool CardLesson::CheckCard(CheckCardType type, const std::string& ChardName) const {
    return CountCards(type, ChardName) > 0;
}

int CardLesson::CountCards(CheckCardType type, const std::string& ChardName) const {
    return static_cast<int>(std::ranges::count(ListOf(type), ChardName, &Card::CardName));
}

bool CardLesson::HasTarget(const Card& card) const {
    return card.TagetColor == StatColor::无 ||
           std::ranges::any_of(children, [&](const Child& child) { return card.IsFor(*child.stat); });
}

std::vector<std::size_t> CardLesson::SelectStudent(Sex sex, const std::string& Stat) const {
    std::vector<std::size_t> found;
    for (std::size_t i = 0; i < children.size(); ++i) {
        if (children[i].student->sex == sex && children[i].stat->GetCurrentStatLevel() == Stat)
            found.push_back(i);
    }
    return found;
}

void CardLesson::DrawCard(int num) {
    // Every try uses up one of num, even when no card comes, so the loop ends when both piles are
    // empty.
    for (; num > 0 && !IsCardsUptoLimit(); --num) {
        if (const Card* card = cardDest.GetTheUpperCard()) hand.push_back(card);
    }
}

CardLesson::Play CardLesson::PlayCard(std::size_t index) {
    Play play{.card = hand.at(index)};
    // The card leaves the hand before its effect runs, which makes room for a card that draws
    // others. As it is dropped already, it can itself be shuffled in and drawn again.
    hand.erase(hand.begin() + static_cast<std::ptrdiff_t>(index));
    cardDest.DropCardsAdd(play.card);
    // Cleared before the effect, so that ChangeStat skips only children whom this card has
    // changed.
    for (const Child& child : children) child.stat->IsChangeCurrentStat = false;
    ClassHourComsum(play.card->Cost);
    if (play.card->HasEffect()) {
        CardActivity(*this, play).PlayCard(*play.card);
        play.mood = CardPlayOverEvent();
    }
    // Added after the effect, during which GetLastPlayedCard still gives the card before this one.
    CardsThatHadPlayed.push_back(play.card);
    return play;
}

int CardLesson::GetKnowlege(const Child& child, const Play& play) const {
    int gain = play.knowledge;
    if (play.knowledgeForListeners > 0 && child.stat->IsListening())
        gain += play.knowledgeForListeners + TemBuff;
    // The mood counts only where there is something to learn, and never takes knowledge away: a
    // gain of 2 at a mood of -3 gives 0.
    return gain > 0 ? std::max(0, gain + classAtmosphere.CurrentAtmosphere) : 0;
}

void CardLesson::ChangeStat(const Play& play) {
    const int patience = play.patience.value_or(-1);
    for (const Child& child : children) {
        // The card itself has changed some already.
        if (child.stat->IsChangeCurrentStat) continue;
        if (way.goesByDiscipline) {
            // Patience plays no part in this way of playing. In the other one it is asked only of
            // children who did not follow the mood, and a card that says 0 spares them.
            child.stat->FollowDiscipline();
        } else if (!FollowsTheMood(*child.stat, play) && patience != 0) {
            child.stat->PatianceChange(patience);
        }
    }
}

// A better mood pulls up who is below it, a worse one pulls down who is above it.
bool CardLesson::FollowsTheMood(StudentStatCommander& child, const Play& play) const {
    const int level = child.CurrentStat ? static_cast<int>(child.CurrentStat->statType) : 0;
    // With a mood risen to 1, a child at level 0 gives 1 and may change, a child at level 2 gives
    // -1 and stays. Without a change of mood the product is 0 and nobody is asked.
    return (classAtmosphere.CurrentAtmosphere - level) * play.mood > 0 &&
           child.NewNewStudentStatChange(classAtmosphere.CurrentAtmosphere);
}

void CardLesson::EndTurn() {
    ClassHourComsum(NewTurnCost);
    NewDoEndTurn();
}

void CardLesson::NewDoEndTurn() {
    // The old hand is dropped before the draw, so its cards can come back at once if the pile runs
    // out. The free minutes go last; EndTurn has already used them for its own cost.
    DropAllCardsImmidiatly();
    DrawCard(3);
    ClearTemBuff();
    ClearTemActionPoint();
}

void CardLesson::DropAllCardsImmidiatly() {
    for (const Card* card : hand) cardDest.DropCardsAdd(card);
    hand.clear();
}

void CardLesson::搜肠刮肚() {
    ClassHourComsum(ExtraCardCost);
    DrawCard(1);
}

void CardLesson::ClassHourComsum(int minutes) {
    const int free = std::min(minutes, TemActionPoint);
    TemActionPoint -= free;
    const int before = ActionPoint;
    ActionPoint -= minutes - free;
    // Counts the borders of four minutes that were crossed: from 90 to 87 is 22 - 21, one step,
    // while from 90 to 88 is none. Free minutes do not move the clock.
    const int steps = before / MinutesOfAStep - ActionPoint / MinutesOfAStep;
    if (steps > 0) ClassAtmosphereChangeByTime(steps);
}

void CardLesson::ClassAtmosphereChangeByTime(int times) {
    // The children come last, so they get the mood as both calls above have left it.
    classAtmosphere.AtmosphereDeclaneByTime(times);
    classAtmosphere.CLassAtmosphereChangeByTime(times);
    StudenDisciplineAutoChange(times);
}

void CardLesson::StudenDisciplineAutoChange(int times) {
    for (const auto& [student, stat] : children)
        stat->DisciplineAutoChange(*student, times, classAtmosphere.CurrentAtmosphere);
}
