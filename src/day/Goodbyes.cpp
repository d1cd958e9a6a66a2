/*
 * Reads the goodbyes from the GoodbyeSetting table and picks one group of words by the calendar
 * day; no table or no rows gives an empty list.
 */
#include "day/Goodbyes.h"

#include "base/XmlElement.h"
#include "calendar/Today.h"

std::vector<std::string> TodaysGoodbyes() {
    std::vector<std::vector<std::string>> goodbyes;
    if (const auto table = XmlElement::LoadXml("GoodbyeSetting")) {
        table->ForEach("Goodbye", [&](const XmlElement& row) {
            std::vector<std::string>& words = goodbyes.emplace_back();
            for (const XmlElement& word : row.Children("Word")) words.push_back(word.Text());
        });
    }
    if (goodbyes.empty()) return {};
    // Day 1 takes row 0; with three rows, day 4 does again.
    return goodbyes[static_cast<std::size_t>(Today::Instance()->Timer.AbsoluteDay - 1) % goodbyes.size()];
}
