#pragma once

#include "base/Names.h"

#include <string>
#include <vector>

class LetterDisplay;
class LetterTextVertical;
class UIAnimation;
struct Letter;

// A sheet of letter paper: the first column says to whom, the last one from whom.
class LetterSheet : public Component {
public:
    // The first one is on the right.
    std::vector<Ref<LetterTextVertical>> VerticalTextList;
    Ref<LetterDisplay> letterDisplay;
    Ref<UIAnimation> Animator;

    void ClearAllText();
    void CancelAllWrittingIcon();

    void EachStep() override;

    DESCRIBE(LetterSheet, void, VerticalTextList, letterDisplay, Animator)

protected:
    // Empty paper comes from below.
    Routine TakePaper();
    Routine WriteColumn(std::size_t column, std::string text, float pause);
    // Into the columns between the first and the last; what finds none there is left out.
    Routine WriteLine(std::size_t line, std::string text);
    Routine Sign(std::string name);

private:
    // Somebody has touched the sheet and would like to see the rest of it.
    bool hurried = false;
};

// What somebody has written to the teacher.
class ReciveLetterDisplay : public LetterSheet {
public:
    void ShowReciveLetter(const Letter& letter);

    DESCRIBE(ReciveLetterDisplay, LetterSheet)

private:
    Routine DoShowReciveLetter(Letter letter);
};

// What the teacher answers: the beginning stands, the end is chosen.
class ReturnLetterDisplay : public LetterSheet {
public:
    void ShowReturnLetter(const Letter& letter);
    void ShowTheRestOption(const std::string& content);

    DESCRIBE(ReturnLetterDisplay, LetterSheet)

private:
    Routine DoShowReturnLetter(Letter letter);
    Routine DoShowTheRestOption(std::vector<std::string> lines);
    Routine WriteLines(std::vector<std::string> lines);

    // How many lines are written.
    std::size_t showTextOrder = 0;
};
