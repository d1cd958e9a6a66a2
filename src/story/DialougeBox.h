#pragma once

#include "framework/Names.h"
#include "story/Speech.h"

#include <string>

namespace engine {
class Image;
class Text;
} // namespace engine
class TextManager;
class UIAnimation;

// The box at the bottom of the screen in which everybody speaks. It types a page, waits for a tap, and goes
// away after the last one.
class DialougeBox : public Component {
public:
    Ref<TextManager> textManager;
    // Name tags: the teacher's own, and the one for everybody else.
    Ref<SceneObject> MyName;
    Ref<engine::Text> NPCName;
    Ref<engine::Image> Bg;
    SpritePointer MyWordImg;
    SpritePointer NPCWordImg;
    Ref<engine::Text> CharacterRelationship;
    Ref<UIAnimation> ClickerContinue;
    Ref<UIAnimation> UIanimator;
    // A tap now turns the page, and one has come.
    bool ClickerContinueIsReady = false;
    bool waitForClick = false;

    // The box is hidden again when it ends.
    Routine DoWord(WordType wordType, std::string Word, std::string NpcName);

    void EachStep() override;

    DESCRIBE(DialougeBox, void, textManager, MyName, NPCName, Bg, MyWordImg, NPCWordImg,
             CharacterRelationship, ClickerContinue, UIanimator)

private:
    void ShowSpeaker(WordType wordType, const std::string& name);
    void SetAllThing();
    Routine ShowContinueText();
    Routine HideContinueText();
};
