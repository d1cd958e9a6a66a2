#pragma once

#include "base/Names.h"
#include "older/cardroom/CardLesson.h"

#include <optional>
#include <vector>

namespace engine {
class Image;
}
class ClassOverPanel;
class DisplayBar;
class OldClassroom;
class PellText;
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

    DESCRIBE(CarDisplay, void, CardNameText, CardEffectText, CostText, CarImg, Selected, Selectable, animator)
};

// What a child does now, over its desk.
class StatCard : public Component {
public:
    Ref<engine::Image> CardImage;
    Ref<PellText> StatNameText;
    Ref<UIAnimation> animator;

    void ShowStat(const StudentStat& stat);

    DESCRIBE(StatCard, void, CardImage, StatNameText, animator)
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
    Ref<DisplayBar> 温度条;
    Ref<TextManager> TeacherWord;
    // A child says something.
    TemplatePointer studentWordPrefabs;
    // Tells that there is a new hand to play.
    Ref<UIAnimation> ShowTurnLabel;
    Ref<ClassOverPanel> classOverPanel;

    void CardGameBeggin() { Start(DoCardGameBeggin()); }
    // The first tap chooses a card, the second one plays it.
    void ClickCard(std::size_t index);
    void EndTurn();
    void 搜肠刮肚();

    void EachStep() override;

    DESCRIBE(CardSystem, void, room, BlackBorad, MyCardList, studentStatList, ActionPointDisplay, clock,
             RemainCardsText, CurrentAtmosphereText, 氛围描述Text, 温度条, TeacherWord, studentWordPrefabs,
             ShowTurnLabel, classOverPanel, EndTurn, 搜肠刮肚)

private:
    Routine DoCardGameBeggin();
    Routine DoPlayCard(std::size_t index);
    Routine DoEndTurn();
    Routine ShowYourTurnLabel();
    // The mood of the class has risen or fallen.
    Routine TellMood(int change);
    Routine ClassOver();
    void UpdateDisplay();
    void ShowHand();
    void ShowChildren();
    void SayStudentWord(const Card& card);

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
    void Beggin();
    const CardroomTables& Tables() const { return tables; }

    DESCRIBE(CardClassroom, void, Beggin)

private:
    CardroomTables tables;
};
