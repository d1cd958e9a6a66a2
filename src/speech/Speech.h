#pragma once

#include "base/Names.h"
#include "speech/CenterOptionInform.h"

#include <string>
#include <vector>

// Who speaks: the teacher, somebody of whom only the name is known, or a villager one can get close to.
ENUMERATION(WordType, Myword = 0, NPCWord = 1, Character = 2)

// How long it is there.
enum class Pace {
    // Until a tap turns the page
    Page,
    // As long as it takes to read, or until a tap: a guide that the next step follows by itself
    Passing,
    // Where the screen has room for thoughts, while the game goes on at once
    Aside,
};

// Something to be said, and what comes after it.
struct Speech {
    WordType wordType = WordType::Myword;
    // "；" begins a new page, "$" stands around red words, "[玩家名]" is the teacher's name.
    std::string word;
    std::string npcName;
    PellFramworkEvent<> action = {};
    // Whether what was gained meanwhile is told with it.
    bool showReward = false;
    // The menu that opens afterwards.
    std::vector<CenterOptionInform> choices = {};
    Pace pace = Pace::Page;

    static std::vector<std::string> Pages(const std::string& word);
    // As few as there is room for: nobody shall lose the first half of what passes by itself.
    static std::vector<std::string> PagesThatPass(const std::string& word, int mostCharacters);
    // Seconds
    static float ReadingTime(const std::string& page);
};
