#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "village/people/Character.h"
#include "village/people/CharacterDelegate.h"
#include "village/people/Node.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

// Errands that also have an operation. A new one needs none.
#define REQUESTS                                                                                             \
    刘大妈要鱼, 老张要鱼饵, 老李委托, 吴老八委托, 李二狗要口粮, 陶老要肉, 何厂长要帮忙, 陈奶奶要帮忙,        \
        老农要帮忙, 肥波委托
#define ASKING_VILLAGER(unused, errand)                                                                      \
    void errand() {                                                                                          \
        Ask(#errand);                                                                                        \
    }

// The people of the village, where they are today, and what they ask for.
class CharacterManager : public MonoSingleton<CharacterManager>, public ISaveAndLoad {
public:
    std::vector<std::shared_ptr<Character>> CharacterList;
    std::vector<CharacterDelegate> TodayDelegate;
    // What was written for the notice board today.
    std::vector<Node> TodayNoteList;
    // Whom the teacher has talked to last.
    std::shared_ptr<Character> CurrentChattingCha;
    // What the teacher thinks once the talk is over
    std::string ThoughtAfterTalk;

    int GetPriot() const override { return 4; }
    void Init() override;

    void LoadCharacter();
    // Whoever has moved to the village since the game was saved.
    void UpdateCharacter();
    // Sends everybody somewhere for the day, or home; one or two may ask for something.
    void DetaimineTodayCharacterStat();
    // Nothing when nobody has that name.
    std::shared_ptr<Character> GetCharacter(const std::string& name) const;
    bool CheckCharacterExist(const std::string& name) const { return GetCharacter(name) != nullptr; }
    // What still hangs there: whoever has got what was asked for takes the note down.
    std::vector<Node> OpenNotes() const;
    void SayThoughtAfterTalk();
    // Whether everybody who can be a friend is one.
    void CheckAchivement();

    // Hangs a request on the board: a row of the errands.
    void Ask(std::string_view errand);
    // The same, each by its name
    ENGINE_EACH(ASKING_VILLAGER, , REQUESTS)

    DESCRIBE(CharacterManager, void, REQUESTS)

private:
    void ShowEverybody();
    void SendEverybodySomewhere();
};
