#include "base/RandomTool.h"
#include "older/cardroom/CardLesson.h"

#include <map>

void CardActivity::PlayCard(const Card& card) {
    for (const std::string& item : Expand::Split(card.CardEffect, "，")) {
        const std::vector<std::string> parts = Expand::SplitStrInfo(item);
        const int value = parts.size() == 2 ? engine::ReadNumber<int>(parts[1]).value_or(0) : 0;
        if (parts[0] == "知识") play.knowledge += value;
        if (parts[0] == "听课知识") play.knowledgeForListeners += value;
        if (parts[0] == "活跃") lesson.classAtmosphere.CLassAtmosphereChange(value);
        if (parts[0] == "沉闷") lesson.classAtmosphere.CLassAtmosphereChange(-value);
        if (parts[0] == "纪律") 纪律变化(value);
        if (parts[0] == "抽卡") lesson.DrawCard(value);
        if (parts[0] == "特殊") PlayCard(card.CardName);
    }
}

bool CardActivity::PlayCard(const std::string& CardName) {
    static const std::map<std::string, void (CardActivity::*)()> operations{
        {"解答", &CardActivity::解答},         {"催眠语气", &CardActivity::催眠语气},
        {"预习", &CardActivity::预习},         {"休息一会", &CardActivity::休息一会},
        {"解答难题", &CardActivity::解答难题}, {"引经据典", &CardActivity::引经据典},
        {"旁敲侧击", &CardActivity::旁敲侧击}, {"走廊罚站", &CardActivity::走廊罚站},
        {"表扬", &CardActivity::表扬},         {"课间休息", &CardActivity::课间休息}};
    const auto operation = operations.find(CardName);
    if (operation == operations.end()) return false;
    (this->*operation->second)();
    return true;
}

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
        if (child.stat->CurrentStat && child.stat->CurrentStat->statColor == color)
            fitting.push_back(child.stat);
    }
    if (!fitting.empty()) BehaveBetter(*RandomTool::RandomOneFromList(fitting));
}

// An answer is worth more after the question.
void CardActivity::解答() {
    const Card* before = lesson.GetLastPlayedCard();
    play.knowledge += before && before->CardName == "提问" ? 10 : 3;
}

void CardActivity::催眠语气() {
    play.patience -= 1;
}

void CardActivity::预习() {
    lesson.TemBuffGain(1);
}

void CardActivity::休息一会() {
    lesson.TemActionPointGain(2);
}

void CardActivity::解答难题() {
    play.knowledgeForListeners += lesson.CheckCard(CheckCardType::HadPlayed, "提出难题") ? 6 : 3;
}

void CardActivity::引经据典() {
    play.knowledgeForListeners += lesson.CountCards(CheckCardType::HadPlayed, "提出难题") + 1;
}

void CardActivity::表扬() {
    for (const CardLesson::Child& child : lesson.children) {
        if (child.stat->IsListening()) BehaveBetter(*child.stat);
    }
}

// Everybody begins anew, some with something else in mind.
void CardActivity::课间休息() {
    play.patience = 0;
    for (const CardLesson::Child& child : lesson.children)
        child.stat->PatianceChange(-child.stat->cardCoefficent.NowPatience);
}
