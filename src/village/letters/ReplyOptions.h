#pragma once

#include "base/Names.h"
#include "village/letters/Letter.h"

#include <vector>

class LetterDisplay;
class PellButton;

// One way to end an answer.
class SingleReplayOption : public Component {
public:
    Ref<LetterDisplay> letterDisplay;
    // The row, with what it says.
    Ref<PellButton> text;

    void SetReplyOption(const ReplyOption& option);
    void SelectReplyOption();

    DESCRIBE(SingleReplayOption, void, letterDisplay, text, SelectReplyOption)

private:
    ReplyOption replyOption;
};

// The ways to end an answer, beside the unfinished letter.
class ReplyOptions : public Component {
public:
    std::vector<Ref<SingleReplayOption>> ReplyOptionDisplay;

    void SetReplyOptions(const std::vector<ReplyOption>& options);
    // One answer is enough.
    void NagtiveAllBtn();

    DESCRIBE(ReplyOptions, void, ReplyOptionDisplay)
};
