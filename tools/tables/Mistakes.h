#pragma once

#include "base/XmlElement.h"

#include <iostream>
#include <set>
#include <string>

// Tells what is wrong with the tables, each mistake with its file and line.
class Mistakes {
public:
    void Add(const std::string& place, const std::string& what) {
        std::cerr << place << ": error: " << what << '\n';
        ++count;
    }
    void Add(const XmlElement& row, const std::string& what) { Add(row.Place(), what); }
    void Check(bool isRight, const XmlElement& row, const std::string& what) {
        if (!isRight) Add(row, what);
    }
    int Count() const { return count; }

private:
    int count = 0;
};

using Names = std::set<std::string>;

// Colours and pictures that are never closed, and placeholders that nothing fills in
void CheckTexts(const std::string& table, const std::string& text, Mistakes& mistakes);
void CheckLetters(const XmlElement& table, const Names& goods, Mistakes& mistakes);
void CheckWaiting(const XmlElement& table, const Names& goods, Mistakes& mistakes);
void CheckVisits(const XmlElement& table, Mistakes& mistakes);
void CheckOldLessons(const XmlElement& table, const XmlElement& targets, const XmlElement& courses,
                     Mistakes& mistakes);
void CheckMornings(const XmlElement& table, Mistakes& mistakes);
void CheckMeetings(const XmlElement& table, const Names& goods, const Names& pictures, Mistakes& mistakes);
void CheckMountain(const XmlElement& table, const Names& goods, const Names& pictures, Mistakes& mistakes);
