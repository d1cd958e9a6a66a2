#pragma once

#include "older/cardroom/PupilState.h"

// Something a teacher does in class, and how many minutes it takes.
struct Card {
    std::string CardName;
    std::string CardDescription;
    std::string CardEffectText;
    // "知识：5，沉闷：4"; "特殊" does what CardActivity knows under the card's name.
    std::string CardEffect;
    std::string CardCondition;
    std::string CardPicture;
    // The children it is for
    StatColor TagetColor = StatColor::全;
    int Cost = 0;
    // What the teacher says, and what a child may answer
    std::vector<std::string> CardWords;
    std::vector<Remark> StudentWords;

    // Without that it takes its minutes, and nobody hears of it.
    bool HasEffect() const { return CardCondition == "所有"; }
    // What it does to a class that goes by it
    int Discipline() const;
    // The number behind a word on its face: with "知识+6 气氛-3", 6 for 知识.
    int Says(const std::string& word) const;
    bool IsFor(const StudentStatCommander& child) const {
        return TagetColor == StatColor::全 ||
               (child.CurrentStat && child.CurrentStat->statColor == TagetColor);
    }
};

struct CardroomTables {
    std::vector<Card> AllCards;
    std::vector<StudentStat> StatList;

    void LoadCards();
    void LoadStat();
    // Nothing for a card that is in no row
    const Card* Find(const std::string& name) const;
};
