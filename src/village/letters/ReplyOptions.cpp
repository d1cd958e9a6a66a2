/*
 * Fills a fixed set of rows with the ways to end a letter's answer and passes the chosen one to
 * the letter display.
 */
#include "village/letters/ReplyOptions.h"

#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "village/letters/LetterDisplay.h"

COMPONENT(SingleReplayOption)
COMPONENT(ReplyOptions)

void SingleReplayOption::SetReplyOption(const ReplyOption& option) {
    replyOption = option;
    // Undoes NagtiveAllBtn, which leaves the rows switched off after an earlier answer.
    text->interactable = true;
    text->SetText(option.OptionName);
}

void SingleReplayOption::SelectReplyOption() {
    SoundManager::Instance()->PlayComfirmSound();
    letterDisplay->SelectReplyOption(replyOption);
}

void ReplyOptions::SetReplyOptions(const std::vector<ReplyOption>& options) {
    for (std::size_t i = 0; i < ReplyOptionDisplay.size(); ++i) {
        // Spare rows are hidden, and options beyond the last row are not shown.
        ReplyOptionDisplay[i]->Object().SetActive(i < options.size());
        if (i < options.size()) ReplyOptionDisplay[i]->SetReplyOption(options[i]);
    }
}

void ReplyOptions::NagtiveAllBtn() {
    for (const auto& row : ReplyOptionDisplay) row->text->interactable = false;
}
