#pragma once

#include "exams/TapToContinue.h"

#include <string>
#include <vector>

class PellText;
class TextManager;

struct BoardChoice {
    std::string title;
    std::string discript{};
    // The class waits for another choice when the teacher hasn't got that much. The cheapest is always open,
    // and takes what is left.
    int strength = 0;
};

// A choice on the old blackboard, with what it means.
class ClassSelectionOption : public Component {
public:
    Ref<PellText> Title;
    Ref<PellText> Discript;

    void SetThis(const BoardChoice& choice, Action action);

    DESCRIBE(ClassSelectionOption, void, Title, Discript)
};

// What is told on the old blackboard, line after line, and what the teacher makes of it.
class BoardTalk : public TapToContinue {
public:
    Ref<TextManager> Content;
    std::vector<Ref<ClassSelectionOption>> classSelectionOptionList;

    void SetEmpty();

    DESCRIBE(BoardTalk, TapToContinue, Content, classSelectionOptionList)

protected:
    // The answer to the last question
    std::size_t Chosen = 0;

    Routine DoClassEventStr(std::string text);
    Routine WriteAndWait(std::string text);
    // Goes on when one of the choices was taken. So many seconds pass before each of them comes.
    Routine Ask(std::string question, std::vector<BoardChoice> choices, float pause = 0);
    // The same when the question stands there already
    Routine Choose(std::vector<BoardChoice> choices, float pause = 0);
    // As if it had been tapped
    void SetSelectOptionDisplay(std::size_t choice, int strength = 0);
    // What is heard when there are choices, and how each of them comes in
    virtual void PlayOptionSound();
    virtual void ShowOption(UIAnimation& option);

private:
    Routine SetOptionList(std::vector<BoardChoice> choices, float pause);

    bool isChosen = false;
    int cheapest = 0;
};
