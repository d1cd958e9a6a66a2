#pragma once

#include "engine/World.h"
#include "goods/Gift.h"
#include "speech/Speech.h"

#include <map>
#include <string>
#include <vector>

// What is said during the activities of the village, from a table of its own.
class ActivityWords : public engine::Service {
public:
    explicit ActivityWords(engine::World&) { Load(); }

    // One of the lines of that name; without a line in the table, an empty one and a complaint in the log.
    Speech OneOf(const std::string& name) const;
    // What comes with them
    const std::vector<Gift>& GainsWith(const std::string& name) const;
    // Gives it, and whoever says them becomes a closer friend.
    void Give(const std::string& name) const;

private:
    struct Words {
        WordType wordType = WordType::Myword;
        std::string speaker;
        std::vector<std::string> lines;
        std::vector<Gift> gains;
        int closeness = 0;
    };

    void Load();

    std::map<std::string, Words> words;
};
