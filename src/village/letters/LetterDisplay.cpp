/*
 * Leads from reading to answering. The sheet that was read calls back for a button, either to
 * close or to answer; answering fills the second sheet, which calls back to offer the options. The
 * chosen one completes that sheet, and it calls back a last time for the button to send.
 */
#include "village/letters/LetterDisplay.h"

#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "village/letters/LetterBox.h"
#include "village/letters/LetterSheet.h"
#include "village/letters/ReplyOptions.h"

COMPONENT(LetterDisplay)

void LetterDisplay::ShowReciveLetter(const Letter& letter) {
    // Kept for ShowReturnLetter, which runs later and is given no letter.
    ThisLetter = letter;
    Object().SetActive(true);
    reciveLetterDisplay->ShowReciveLetter(letter);
}

void LetterDisplay::ShowReturnLetter() {
    SoundManager::Instance()->PlayComfirmSound();
    ReturnBtn->FadeOutAndSetFalse();
    returnLetterDispaly->ShowReturnLetter(ThisLetter);
}

void LetterDisplay::ShowReturnLetterBtn() {
    ReturnBtn->FadeIn();
}

void LetterDisplay::ShowCloseLetterBtn() {
    CloseBtn->FadeIn();
}

void LetterDisplay::ShowSendLetterComfirmBtn() {
    SendBtn->FadeIn();
}

void LetterDisplay::ShowReplyOptions(const Reply& reply) {
    SoundManager::Instance()->PlaySound("出现声", 1);
    replyOptions->Object().SetActive(true);
    replyOptions->SetReplyOptions(reply.ReplyOptions);
    auto& animation = *replyOptions->Object().Get<UIAnimation>();
    animation.Start(animation.MoveInFixDistance(MoveInDerection::从右, 0.3f, 150));
}

void LetterDisplay::SelectReplyOption(const ReplyOption& option) {
    // What comes back is settled at the choice, before the answer is written out, and replaces any
    // letter still on its way.
    LetterBox::Instance()->letterCommander.GenerateReplyLetter(option.letter);
    replyOptions->NagtiveAllBtn();
    replyOptions->Object().Get<UIAnimation>()->FadeOutAndSetFalse();
    returnLetterDispaly->ShowTheRestOption(option.Content);
}
