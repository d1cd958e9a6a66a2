#pragma once

#include "base/Names.h"
#include "speech/CenterOptionInform.h"

#include <string>
#include <vector>

// Who speaks: the teacher, somebody of whom only the name is known, or a villager one can get close to.
ENUMERATION(WordType, Myword = 0, NPCWord = 1, Character = 2)

// Something to be said, and what comes after it. A tap turns each page.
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
    // Needs no tap: it stands where the screen has room for thoughts, while the game goes on at once.
    bool isAside = false;

    static std::vector<std::string> Pages(const std::string& word);
    // Seconds
    static float ReadingTime(const std::string& page);
};
