#pragma once

#include "base/Names.h"
#include "speech/Speech.h"

#include <memory>
#include <string>

namespace engine {
class CanvasGroup;
class Image;
} // namespace engine
struct Character;
class TextManager;
class UIAnimation;

// The box at the bottom of the screen in which everybody speaks. It types a page, waits for a tap, and
// fades after the last one.
class DialougeBox : public Component {
public:
    Ref<TextManager> textManager;
    // Tags on the edge of the box: the teacher's own, everybody else's name, and how close a villager is.
    Ref<SceneObject> MyName;
    Ref<SceneObject> NPCName;
    Ref<SceneObject> CharacterRelationship;
    // Villagers stand behind the box while they speak.
    Ref<engine::Image> Figure;
    Ref<engine::Image> Bg;
    SpritePointer MyWordImg;
    SpritePointer NPCWordImg;
    Ref<UIAnimation> ClickerContinue;
    Ref<UIAnimation> UIanimator;
    // Between it and a window
    Ref<engine::CanvasGroup> Veil;
    // A tap now turns the page, and one has come.
    bool ClickerContinueIsReady = false;
    bool waitForClick = false;

    // Whoever lets it speak hides it afterwards: until then no tap reaches the village.
    Routine DoWord(WordType wordType, std::string Word, std::string NpcName);

    void EachStep() override;

    // For whoever builds on it: speaks for a villager whose record is at hand.
    Routine DoWord(WordType wordType, std::string Word, std::shared_ptr<Character> cha);

    DESCRIBE(DialougeBox, void, textManager, MyName, NPCName, CharacterRelationship, Figure, Bg, MyWordImg,
             NPCWordImg, ClickerContinue, UIanimator, Veil)

private:
    Routine SayPages(std::string Word);
    Routine WaitForTap();
    void ShowSpeaker(WordType wordType, const std::string& name);
    void ShowFigure(const std::string& name);
    void SetAllThing();
    Routine ShowContinueText();
    Routine HideContinueText();
};
