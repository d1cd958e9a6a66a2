#pragma once

#include "base/Names.h"
#include "village/letters/Letter.h"

#include <string>

namespace engine {
class Image;
}
class LetterDisplay;
class LetterPanel;
class LetterTextVertical;
class UIAnimation;

// A letter as it came by post. A tap opens it.
class Envelope : public Component {
public:
    Ref<LetterTextVertical> SenderText;
    Ref<LetterTextVertical> PlayerNameText;
    Ref<LetterPanel> letterPanel;
    Ref<engine::Image> img;
    SpritePointer Opened;
    SpritePointer UnOpened;
    Ref<SceneObject> tapMark;
    Ref<UIAnimation> Animator;

    void SetEnvelope(const Letter& letter);
    void OnPointerClick();
    void OpenThisLetter();
    void CloseEnvelope();

    DESCRIBE(Envelope, void, SenderText, PlayerNameText, letterPanel, img, Opened, UnOpened, tapMark,
             Animator, OnPointerClick)

private:
    Routine TakeOut();

    Letter ThisLetter;
    bool isShowLetter = false;
};

// The desk on which the teacher reads a letter and answers it. One gets up when it is closed or sent.
class LetterPanel : public Component {
public:
    Ref<Envelope> envelope;
    Ref<LetterDisplay> letterDisplayPanel;

    void ShowLetter(const Letter& letter);
    void ShowLetterContent(const Letter& letter);
    void CloesLetterPanel();
    void SendLetter();
    // What lay in the envelope: "物品：柿子，2；名气：5"
    static void GainLetterReward(const std::string& reward);

    DESCRIBE(LetterPanel, void, envelope, letterDisplayPanel, CloesLetterPanel, SendLetter)

private:
    void Leave(Action remark);
    Routine DoCloseLetterPanel(Action remark);

    Letter ThisLetter;
    bool isClosing = false;
};
