/*
 * Carries out what a played card does. PlayCard with a card reads its list of effects, and "特殊"
 * leads on to DoAsNamed, which picks an operation by the card's name. Some operations add to play,
 * the account of knowledge, patience and beat for this card, while others act on the lesson or its
 * children directly.
 */
#include "base/RandomTool.h"
#include "engine/Log.h"
#include "older/cardroom/CardLesson.h"

#include <map>

namespace {

// Seconds from one child to the next, and when there is only something to think about
constexpr float OneByOne = 0.2f;
constexpr float AMoment = 0.1f;

} // namespace

void CardActivity::PlayCard(const Card& card) {
    static const std::map<std::string, void (*)(CardActivity&, int)> effects{
        {"知识", [](CardActivity& activity, int value) { activity.获得知识(value); }},
        {"活跃", [](CardActivity& activity, int value) { activity.ChangeMood(value); }},
        {"沉闷", [](CardActivity& activity, int value) { activity.ChangeMood(-value); }},
        {"纪律", [](CardActivity& activity, int value) { activity.纪律变化(value); }},
        {"抽卡", [](CardActivity& activity, int value) { activity.lesson.DrawCard(value); }},
    };
    // "知识：5，沉闷：4" first gives 5 knowledge, then changes the mood by -4.
    for (const std::string& item : Expand::Split(card.CardEffect, "，")) {
        const std::vector<std::string> parts = Expand::SplitStrInfo(item);
        if (parts[0] == "特殊") DoAsNamed(card);
        const auto effect = effects.find(parts[0]);
        // Words that are not in the table are passed over without a message, and so is "特殊", which
        // is done by now.
        if (effect == effects.end()) continue;
        const auto value = parts.size() == 2 ? engine::ReadNumber<int>(parts[1]) : std::nullopt;
        // The effects before this one have been carried out already; those after it are dropped.
        if (!value) return engine::log::Error("cannot use the effect \"" + item + "\" of " + card.CardName);
        effect->second(*this, *value);
    }
}

// Goes by the name alone and does not read CardEffect. False means that no row has the card or
// that no operation belongs to it.
bool CardActivity::PlayCard(const std::string& CardName) {
    const Card* card = lesson.tables.Find(CardName);
    return card && DoAsNamed(*card);
}

bool CardActivity::DoAsNamed(const Card& card) {
    static const std::map<std::string, void (CardActivity::*)()> operations{
        {"念课文", &CardActivity::Teach},       {"讲解课文", &CardActivity::Teach},
        {"提问", &CardActivity::Teach},         {"举个例子", &CardActivity::Teach},
        {"眼保健操", &CardActivity::眼保健操},  {"解答", &CardActivity::解答},
        {"催眠语气", &CardActivity::催眠语气},  {"预习", &CardActivity::预习},
        {"休息一会", &CardActivity::休息一会},  {"喝口水", &CardActivity::DrawCards},
        {"查备课案", &CardActivity::DrawCards}, {"提出难题", &CardActivity::提出难题},
        {"解答难题", &CardActivity::解答难题},  {"引经据典", &CardActivity::引经据典},
        {"旁敲侧击", &CardActivity::旁敲侧击},  {"走廊罚站", &CardActivity::走廊罚站},
        {"表扬", &CardActivity::表扬},          {"课间休息", &CardActivity::课间休息}};
    const auto operation = operations.find(card.CardName);
    if (operation == operations.end()) return false;
    // The operations take no argument, so the card is noted before the call. It is a pointer to
    // the caller's card, not a copy.
    named = &card;
    (this->*operation->second)();
    return true;
}

void CardActivity::获得知识(int value) {
    // Added, so that several effects of one card sum up.
    play.knowledge += value;
    play.beat = OneByOne;
}

// Gives the points only; no child changes its state here.
void CardActivity::纪律变化(int value) {
    for (const CardLesson::Child& child : lesson.children) child.stat->StudentDiscipline += value;
}

// Also tomorrow's discipline would be forgotten without the points.
void CardActivity::BehaveBetter(StudentStatCommander& child) {
    child.ChangeCardStatToBetter();
    child.StudentDiscipline += StudentStatCommander::PointsOfLevel;
}

void CardActivity::OneBehavesBetter(StatColor color) {
    std::vector<StatPointer> fitting;
    for (const CardLesson::Child& child : lesson.children) {
        // A child without a state fits no color.
        if (child.stat->CurrentStat && child.stat->CurrentStat->statColor == color)
            fitting.push_back(child.stat);
    }
    // If nobody fits, nothing happens, as there is no one to draw.
    if (!fitting.empty()) BehaveBetter(*RandomTool::RandomOneFromList(fitting));
}

// An answer is worth more after the question.
void CardActivity::解答() {
    // There may be no card before. This one must not yet count as the last played, or the question
    // would never be found.
    const Card* before = lesson.GetLastPlayedCard();
    获得知识(Says(before && before->CardName == "提问" ? "提问之后" : "知识"));
}

void CardActivity::催眠语气() {
    // Who goes by discipline has no patience to lose.
    if (!lesson.way.goesByDiscipline) play.patience = Says("耐心");
    play.beat = OneByOne;
}

void CardActivity::预习() {
    lesson.TemBuffGain(Says("再"));
    play.beat = AMoment;
}

void CardActivity::休息一会() {
    lesson.TemActionPointGain(Says("多"));
    play.beat = AMoment;
}

void CardActivity::解答难题() {
    // One number replaces the other: with the hard question played earlier it is the one behind
    // "有难题", otherwise the one behind "知识".
    play.knowledgeForListeners +=
        Says(lesson.CheckCard(CheckCardType::HadPlayed, "提出难题") ? "有难题" : "知识");
}

void CardActivity::引经据典() {
    // Every hard question played counts again: with 2 of them, 3 behind "再" and 5 behind "知识", it
    // comes to 2 * 3 + 5 = 11. With none, 5 remains.
    play.knowledgeForListeners +=
        lesson.CountCards(CheckCardType::HadPlayed, "提出难题") * Says("再") + Says("知识");
}

void CardActivity::表扬() {
    for (const CardLesson::Child& child : lesson.children) {
        // Only those who listen at this moment are praised; the rest keep state and points.
        if (child.stat->IsListening()) BehaveBetter(*child.stat);
    }
}

// Everybody begins anew, some with something else in mind.
void CardActivity::课间休息() {
    play.patience = 0;
    // Each child loses exactly what it has left, so 3 is changed by -3.
    for (const CardLesson::Child& child : lesson.children)
        child.stat->PatianceChange(-child.stat->cardCoefficent.NowPatience);
}
