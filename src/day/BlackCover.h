#pragma once

#include "base/Names.h"
#include "speech/OneSentenceEventStr.h"

#include <optional>
#include <string>
#include <vector>

namespace engine {
class Image;
class Text;
} // namespace engine
class PellText;
class StandingClass;
class StudentBlackCoverEventResult;
class TextShower;
class UIAnimation;
class YardGame;

// The one cover of the game. It hides the village while something changes beneath, and its picture tells what
// goes on meanwhile: a walk, a lesson, a night and what it did to each pupil.
class BlackCover : public Component {
public:
    Ref<UIAnimation> uIAnimation;
    // The pictures, of which one at most is shown
    Ref<SceneObject> MoveToOusideDisplay;
    Ref<SceneObject> MoveToOusideBycicle;
    Ref<SceneObject> Jiangjie;
    Ref<SceneObject> SmallExam;
    Ref<SceneObject> DayToNightAni;
    Ref<SceneObject> OutsideActivity;
    // Who stays after school
    Ref<StandingClass> Stay;
    // The kitchen, and who eats there
    Ref<SceneObject> Meal;
    Ref<StandingClass> Guests;
    Ref<YardGame> Game;
    // Asks for a tap.
    Ref<SceneObject> ClickContinue;
    // Thoughts to read on the way; one is shown at a time.
    std::vector<Ref<engine::Text>> TipsText;
    Ref<UIAnimation> OnlyShowText;
    // Where those words lead, when somebody said it
    Ref<engine::Image> Scenery;
    Ref<PellText> InspoText;
    // One child of the class, when everybody is at home
    Ref<UIAnimation> Somebody;
    Ref<UIAnimation> Schools;
    // Calls after whoever leaves; they end with the cover.
    Ref<TextShower> Voices;
    // The cards for what happened to pupils: made when first needed, as many as there are lines.
    std::vector<Ref<StudentBlackCoverEventResult>> studentBlackCoverEventResults;
    TemplatePointer ResultCard;
    Ref<SceneObject> Cards;

    // Each fades in over the given time, and ends when everything has been shown. Whoever started it fades
    // the cover out.
    Routine ShowNomalBlackCover(float time);
    Routine ShowMoveToOuside(float time);
    Routine Showjiangjie(float time);
    Routine ShowSmallExam(float time);
    Routine ShowOutsideActivityToDay(float time);
    Routine ShowOnlyTextBlackCover(float time, std::string ShowText);
    // What is seen behind the next such text, instead of nothing
    void ShowBehindText(SpritePointer scenery) { nextScenery = std::move(scenery); }
    // What the class plays after school, to be shown instead of the next afternoon's cards
    void PlayInTheYard(std::string name) { nextGame = std::move(name); }
    Routine ShowNightToDay(std::vector<OneSentenceEventStr> oneSentenceEventStrs, float time);
    // The same under the moon
    Routine ShowEvening(std::vector<OneSentenceEventStr> oneSentenceEventStrs, float time);
    // What the class says of a meal
    Routine ShowMeal(std::vector<OneSentenceEventStr> thanks, float time);
    // The night after a school day. It also books what the night brings, and saves.
    Routine ShowTodayEndEvents(float time);
    void ShowBlackImmedialy();
    // While it is shown
    void Call(std::vector<std::string> words);

    void SetAllDisable();

    DESCRIBE(BlackCover, void, uIAnimation, MoveToOusideDisplay, MoveToOusideBycicle, Jiangjie, SmallExam,
             DayToNightAni, OutsideActivity, Stay, Meal, Guests, Game, ClickContinue, TipsText, OnlyShowText,
             Scenery, InspoText, Somebody, Schools, Voices, ResultCard, Cards)

private:
    Routine Show(Ref<SceneObject> picture, bool withTip, float time);
    Routine TellOneByOne(std::vector<OneSentenceEventStr> lines);
    // Six cards are large, more make room for each other.
    void MakeRoomForCards(std::size_t count);
    StudentBlackCoverEventResult& Card(std::size_t index);

    std::string nextGame;
    SpritePointer nextScenery;
    // The one that was shown last. It comes again when all others had their turn.
    std::optional<int> tip;
};
