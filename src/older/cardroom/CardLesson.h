#pragma once

#include "older/cardroom/CardDest.h"
#include "older/cardroom/ClassAtmosphere.h"

#include <memory>
#include <optional>

ENUMERATION(CheckCardType, HadPlayed, InDest, InHand)

// Which cards the teacher has, and what the class goes by: its patience, or its discipline.
struct CardroomWay {
    bool hasAllCards = false;
    bool goesByDiscipline = false;
};

// A lesson of ninety minutes with a hand of things to do, by its rules alone.
class CardLesson {
public:
    static constexpr int MinutesOfAClass = 90;
    static constexpr std::size_t MyCardLImit = 6;
    static constexpr int NewTurnCost = 3;
    static constexpr int ExtraCardCost = 2;

    struct Child {
        std::shared_ptr<StudentInfo> student;
        // Its seat has it too.
        std::shared_ptr<StudentStatCommander> stat;
    };
    // What a card brings.
    struct Play {
        const Card* card = nullptr;
        // For everybody, and for who listens
        int knowledge = 0;
        int knowledgeForListeners = 0;
        // What it asks of everybody's patience, and says. Any other card takes a little without a word.
        std::optional<int> patience;
        // The mood of the class has risen or fallen.
        int mood = 0;
        // Seconds from one child to the next
        float beat = 0;
    };

    CardLesson(const CardroomTables& tables, CardroomWay way);

    const CardroomTables& tables;
    const CardroomWay way;
    std::vector<const Card*> hand;
    CardDest cardDest;
    std::vector<const Card*> CardsThatHadPlayed;
    // Until the next hand: what listeners learn more of hard questions, and minutes that cost nothing
    int TemBuff = 0;
    int TemActionPoint = 0;
    void TemBuffGain(int value) { TemBuff += value; }
    void TemActionPointGain(int value) { TemActionPoint += value; }
    ClassAtmosphere classAtmosphere;
    std::vector<Child> children;

    // Minutes that are left
    int GetActionPoint() const { return ActionPoint; }
    bool HasTimeFor(const Card& card) const { return card.Cost <= ActionPoint + TemActionPoint; }
    bool IsOver() const { return ActionPoint <= 0; }
    bool IsCardsUptoLimit() const { return hand.size() >= MyCardLImit; }
    std::size_t CountAllCards() const {
        return hand.size() + cardDest.CardDestCards.size() + cardDest.DropCards.size();
    }
    bool CheckCard(CheckCardType type, const std::string& ChardName) const;
    int CountCards(CheckCardType type, const std::string& ChardName) const;
    const Card* GetLastPlayedCard() const {
        return CardsThatHadPlayed.empty() ? nullptr : CardsThatHadPlayed.back();
    }
    // Nobody is there for a card that is meant for a few.
    bool HasTarget(const Card& card) const;
    std::vector<std::size_t> SelectStudent(Sex sex, const std::string& Stat) const;

    // Nothing more when the hand is full, or every card is in it.
    void DrawCard(int num);
    Play PlayCard(std::size_t index);
    // What the child learns from it.
    int GetKnowlege(const Child& child, const Play& play) const;
    // After it, when all have learnt from it: some think of something else.
    void ChangeStat(const Play& play);
    // The hand goes, and a new one comes.
    void EndTurn();
    void 搜肠刮肚();
    void ClassHourComsum(int minutes);

    // For whoever builds on it
    // A new hand that takes no time
    void NewDoEndTurn();

private:
    void DropAllCardsImmidiatly();
    void ClearTemBuff() { TemBuff = 0; }
    void ClearTemActionPoint() { TemActionPoint = 0; }
    // The mood of the class after a card, and after so many times four minutes
    int CardPlayOverEvent() { return classAtmosphere.NewDeterminCurrentClassAtmosphere(); }
    void ClassAtmosphereChangeByTime(int times);
    void StudenDisciplineAutoChange(int times);
    bool FollowsTheMood(StudentStatCommander& child, const Play& play) const;
    const std::vector<const Card*>& ListOf(CheckCardType type) const;

    int ActionPoint = MinutesOfAClass;
};

// What the cards do: what their row says or, where it says 特殊, an operation of the card's own name, by as
// much as the player reads on the card.
class CardActivity {
public:
    CardActivity(CardLesson& lesson, CardLesson::Play& play) : lesson(lesson), play(play) {}

    void PlayCard(const Card& card);
    // False when no operation has that name.
    bool PlayCard(const std::string& CardName);

private:
    using StatPointer = std::shared_ptr<StudentStatCommander>;

    void 获得知识(int value);
    void ChangeMood(int value) { lesson.classAtmosphere.CLassAtmosphereChange(value); }
    // What stands behind 特殊
    bool DoAsNamed(const Card& card);
    int Says(const char* word) const { return named->Says(word); }
    void Teach() {
        ChangeMood(Says("气氛"));
        获得知识(Says("知识"));
    }
    void DrawCards() { lesson.DrawCard(Says("抽")); }
    void 纪律变化(int value);
    void BehaveBetter(StudentStatCommander& child);
    void OneBehavesBetter(StatColor color);

    // Nobody learns with closed eyes.
    void 眼保健操() {
        ChangeMood(Says("气氛"));
        获得知识(0);
    }
    void 解答();
    void 催眠语气();
    void 预习();
    void 休息一会();
    void 提出难题() { play.knowledgeForListeners += Says("知识"); }
    void 解答难题();
    void 引经据典();
    void 旁敲侧击() { OneBehavesBetter(StatColor::绿); }
    void 走廊罚站() { OneBehavesBetter(StatColor::红); }
    void 表扬();
    void 课间休息();

    CardLesson& lesson;
    CardLesson::Play& play;
    // Whose operation runs
    const Card* named = nullptr;
};
