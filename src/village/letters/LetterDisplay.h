/*
 * Joins the two sheets, the options and the three buttons, which reach each other through this
 * class. ShowReciveLetter comes first, since it stores the letter that the answer is later built
 * on.
 */
#pragma once

#include "base/Names.h"
#include "village/letters/Letter.h"

class ReciveLetterDisplay;
class ReplyOptions;
class ReturnLetterDisplay;
class UIAnimation;

// The sheets on the desk, and what one can do with them: read, answer, put away.
class LetterDisplay : public Component {
public:
    Ref<ReciveLetterDisplay> reciveLetterDisplay;
    Ref<ReturnLetterDisplay> returnLetterDispaly;
    Ref<UIAnimation> ReturnBtn;
    Ref<UIAnimation> SendBtn;
    Ref<UIAnimation> CloseBtn;
    Ref<ReplyOptions> replyOptions;

    void ShowReciveLetter(const Letter& letter);
    void ShowReturnLetter();
    void ShowReturnLetterBtn();
    void ShowCloseLetterBtn();
    void ShowSendLetterComfirmBtn();
    void ShowReplyOptions(const Reply& reply);
    // Follows ShowReplyOptions, as the chosen text continues the sheet begun before it.
    void SelectReplyOption(const ReplyOption& option);

    DESCRIBE(LetterDisplay, void, reciveLetterDisplay, returnLetterDispaly, ReturnBtn, SendBtn, CloseBtn,
             replyOptions, ShowReturnLetter)

private:
    // A copy, so it does not depend on how long the caller keeps the letter.
    Letter ThisLetter;
};
