#pragma once

#include "older/cardroom/ClassAtmosphere.h"
#include "older/cardroom/PupilState.h"

#include <memory>

class StudentInfoNew;

// Something a teacher does in class, and how many minutes it takes.
struct Card {
    std::string CardName;
    std::string CardEffectText;
    // "知识：6，沉闷：3"; for the class as a whole
    std::string CardEffect;
    std::string CardPicture;
    int Cost = 0;
    // What the teacher says, and what a child may answer
    std::vector<std::string> CardWords;
    std::vector<Remark> StudentWords;
};

struct CardroomTables {
    std::vector<Card> AllCards;
    std::vector<StudentStat> StatList;

    void LoadCards();
    void LoadStat();
};

// A lesson of ninety minutes with a hand of things to do, by its rules alone.
class CardLesson {
public:
    static constexpr std::size_t MyCardLImit = 6;
    static constexpr int NewTurnCost = 3;
    static constexpr int ExtraCardCost = 2;

    struct Child {
        std::shared_ptr<StudentInfoNew> student;
        StudentStatCommander stat;
    };
    // What a card does: the same for everybody who listens.
    struct Play {
        const Card* card = nullptr;
        int knowledge = 0;
        // The mood of the class has risen or fallen.
        int mood = 0;
    };

    explicit CardLesson(const CardroomTables& tables);

    int ActionPoint = 90;
    std::vector<const Card*> hand;
    std::vector<const Card*> CardDestCards;
    std::vector<const Card*> DropCards;
    ClassAtmosphere classAtmosphere;
    std::vector<Child> children;

    bool IsOver() const { return ActionPoint <= 0; }
    // Nothing more when the hand is full, or every card is in it.
    void DrawCard(int num);
    Play PlayCard(std::size_t index);
    // After a card, when all have learnt from it: some think of something else.
    void ChangeStat();
    // The hand goes, and a new one comes.
    void EndTurn();
    void 搜肠刮肚();
    // Who says something about the card, or about its own change, and what; nobody for an empty text.
    std::pair<std::size_t, std::string> SayStudentWord(const Card& card) const;

private:
    void ArrangerCardDest(std::vector<const Card*> cards);

    // What was done before
    const Card* lastPlayed = nullptr;
};
