#pragma once

#include "engine/World.h"
#include "village/letters/LetterCommander.h"

#include <vector>

// The windowsill of the office: the post lies here until it is read.
class LetterBox : public engine::Service {
public:
    explicit LetterBox(engine::World&) { LoadLetter(); }

    static LetterBox* Instance() { return &engine::World::Current().Get<LetterBox>(); }

    // All who may write, with their letters.
    std::vector<Writer> Writers;
    LetterCommander letterCommander;
    // The unread letters; the last one is read first.
    std::vector<Letter> TodayLettersStack;

    // The table as it is, with every story at its beginning.
    void LoadLetter();
    // The day cannot go on while a letter is unread: says so, and returns true, if there is one.
    bool RemindOfLetters() const;
};
