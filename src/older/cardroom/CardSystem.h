#pragma once

#include "base/Names.h"
#include "older/cardroom/CardLesson.h"

#include <memory>
#include <vector>

class CarDisplay;
class ClassEvent;
class ClassOverPanel;
class DisplayBar;
class MyCard;
class OldClassroom;
class PellText;
class StatCard;
class TextManager;
class UIAnimation;

// What the teacher says to the class.
class ClassWordSystem : public Component {
public:
    TemplatePointer TeacherWordPrefabs;

    // In a bubble. Over after a second, when it can still be read.
    Routine DoSentence(std::string words);

    DESCRIBE(ClassWordSystem, void, TeacherWordPrefabs)
};

// A lesson of ninety minutes: a clock, a thermometer of the mood, and children whose faces change with the
// cards that the teacher plays.
class CardSystem : public Component {
public:
    Ref<OldClassroom> room;
    Ref<UIAnimation> BlackBorad;
    Ref<MyCard> myCard;
    Ref<ClassWordSystem> wordSystem;
    // What the touched card does
    Ref<TextManager> AboutCard;
    // What each child does
    std::vector<Ref<StatCard>> studentSitList;
    Ref<PellText> RemainCardsText;
    Ref<PellText> CurrentAtmosphereText;
    Ref<PellText> 氛围描述Text;
    Ref<PellText> AtmosphereDeclaneText;
    Ref<DisplayBar> 温度条;
    // Tells that there is a new hand to play.
    Ref<UIAnimation> ShowTurnLabel;
    Ref<ClassEvent> ClassEventPanel;
    Ref<ClassOverPanel> classOverPanel;

    void CardGameBeggin(CardroomWay way) { Start(DoCardGameBeggin(way)); }
    // The first tap chooses a card and shows whom it is for, the second one plays it.
    void ClickCard(CarDisplay& card);
    void EndTurn();
    void 搜肠刮肚();

    DESCRIBE(CardSystem, void, room, BlackBorad, myCard, wordSystem, AboutCard, studentSitList,
             RemainCardsText, CurrentAtmosphereText, 氛围描述Text, AtmosphereDeclaneText, 温度条,
             ShowTurnLabel, ClassEventPanel, classOverPanel, EndTurn, 搜肠刮肚)

private:
    Routine DoCardGameBeggin(CardroomWay way);
    void ReSetClassInfo(CardroomWay way);
    Routine SitStudents();
    bool IsCardSelectable() const;
    // Lifts it out of the others and outlines whom it is for.
    void SelectMyCard(CarDisplay& card);
    void PlayCurrentCard();
    // What it brings the class
    Routine PlayCard(CardLesson::Play play);
    Routine DoEndTurn();
    Routine Do搜肠刮肚();
    Routine ShowYourTurnLabel();
    // The mood of the class has risen or fallen.
    Routine TellMood(int change);
    void ClassOver();
    Routine DoClassOver();
    // Nobody is outlined without a card.
    void CardTargetActive(const Card* card);
    void TellState(std::size_t child) const;
    void UpdateDisplay();
    void ShowChildren();

    std::shared_ptr<CardLesson> lesson;
    bool isReadingNews = false;
};

// Opens such a lesson, and keeps what its tables say.
class CardClassroom : public Component {
public:
    void FirstStep() override;
    void Beggin() { BegginWith({}); }
    // With all eighteen cards, and with a class that goes by its discipline
    void BegginWithAllCards() { BegginWith({.hasAllCards = true}); }
    void BegginWithDiscipline() { BegginWith({.hasAllCards = true, .goesByDiscipline = true}); }
    const CardroomTables& Tables() const { return tables; }

    DESCRIBE(CardClassroom, void, Beggin, BegginWithAllCards, BegginWithDiscipline)

private:
    void BegginWith(CardroomWay way);

    CardroomTables tables;
};
