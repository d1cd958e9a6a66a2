#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

// What somebody gains: so many of a good, or of what a teacher has and can. Tables write it as "柿子X2" and
// "名声+5", several with "，" between them; "物品：柿子，2", "紫苏：5" and "名声：+5" are the ways of older
// ones.
struct Gift {
    std::string name;
    int amount = 0;

    // Nothing when the text has no name or no number, or less than one of a good.
    static std::optional<Gift> Read(std::string_view text);
    // Throws at whatever nobody can give, so that the log names it with its table and row.
    static std::vector<Gift> ReadAll(std::string_view texts);
    // As the player reads them
    static std::string Tell(const std::vector<Gift>& gifts);

    bool IsGood() const;
    // The next line tells it, unless somebody else does.
    void Give(bool isTold = true) const;
};
