#pragma once

#include "base/Names.h"
#include "older/cardroom/CardLesson.h"

#include <optional>
#include <vector>

namespace engine {
class Image;
}
class ClassEvent;
class ClassOverPanel;
class DisplayBar;
class OldClassroom;
class PellText;
class StudentSit;
class TextManager;
class UIAnimation;

// A card in the teacher's hand.
class CarDisplay : public Component {
public:
    Ref<PellText> CardNameText;
    Ref<PellText> CardEffectText;
    Ref<PellText> CostText;
    Ref<engine::Image> CarImg;
    Ref<SceneObject> Selected;
    // Glows while it can be played and the lesson is long enough for it.
    Ref<SceneObject> Selectable;
    Ref<UIAnimation> animator;

    void SetCard(const Card& card, Action press);
    // With what it does to the discipline of a class that goes by it
    void ShowDiscipline(const Card& card);
    // It is lifted out of the others, and let back.
    void SelectActive();
    void SelectNactive();

    DESCRIBE(CarDisplay, void, CardNameText, CardEffectText, CostText, CarImg, Selected, Selectable, animator)

private:
    Routine Lift(float height);

    Started lifting;
    float lifted = 0;
};

// What a child does now, over its desk, and how long it will.
class StatCard : public Component {
public:
    Ref<engine::Image> CardImage;
    Ref<PellText> StatNameText;
    Ref<PellText> CardPatiantText;
    // Around a child that a card is for
    Ref<SceneObject> Outline;
    Ref<UIAnimation> animator;

    // Turns over when the child does something else.
    void ShowStat(const StudentStatCommander& child, bool goesByDiscipline);
    void CardActive() { Outline->SetActive(true); }
    void CardNactive() { Outline->SetActive(false); }
    void CardTagetActive(const Card& card, const StudentStatCommander& child);

    DESCRIBE(StatCard, void, CardImage, StatNameText, CardPatiantText, Outline, animator)

private:
    const StudentStat* shown = nullptr;
};

// A lesson of ninety minutes: a clock, a thermometer of the mood, and children whose faces change with the
// cards that the teacher plays.
class CardSystem : public Component {
public:
    Ref<OldClassroom> room;
    Ref<UIAnimation> BlackBorad;
    std::vector<Ref<CarDisplay>> MyCardList;
    std::vector<Ref<StatCard>> studentStatList;
    Ref<PellText> ActionPointDisplay;
    Ref<DisplayBar> clock;
    Ref<PellText> RemainCardsText;
    Ref<PellText> CurrentAtmosphereText;
    Ref<PellText> 氛围描述Text;
    Ref<PellText> AtmosphereDeclaneText;
    Ref<DisplayBar> 温度条;
    Ref<TextManager> TeacherWord;
    // Tells that there is a new hand to play.
    Ref<UIAnimation> ShowTurnLabel;
    Ref<ClassEvent> ClassEventPanel;
    Ref<ClassOverPanel> classOverPanel;

    void CardGameBeggin(CardroomWay way) { Start(DoCardGameBeggin(way)); }
    // The first tap chooses a card and shows whom it is for, the second one plays it.
    void ClickCard(std::size_t index);
    void EndTurn();
    void 搜肠刮肚();

    void EachStep() override;

    DESCRIBE(CardSystem, void, room, BlackBorad, MyCardList, studentStatList, ActionPointDisplay, clock,
             RemainCardsText, CurrentAtmosphereText, 氛围描述Text, AtmosphereDeclaneText, 温度条, TeacherWord,
             ShowTurnLabel, ClassEventPanel, classOverPanel, EndTurn, 搜肠刮肚)

private:
    Routine DoCardGameBeggin(CardroomWay way);
    Routine SitStudents();
    // Lifts it out of the others and outlines whom it is for.
    void SelectMyCard(std::size_t index);
    Routine DoPlayCard(std::size_t index);
    Routine DoEndTurn();
    Routine ShowYourTurnLabel();
    // The mood of the class has risen or fallen.
    Routine TellMood(int change);
    void ClassOver();
    Routine DoClassOver();
    // The teacher says it, or thinks it over.
    void DoSentence(const std::string& words);
    // Nobody is outlined without a card.
    void CardTargetActive(const Card* card);
    void TellState(std::size_t child) const;
    void UpdateDisplay();
    void ShowHand();
    void SelectableCarAnimate();
    void ShowChildren();

    std::optional<CardLesson> lesson;
    std::optional<std::size_t> CurrentSelect;
    // Nothing can be done while a card is played or cards are dealt.
    bool IsCardOperating = true;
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
