/*
 * Reads the finds of the village from RandomEventSetting and words what each one promises. Without
 * the table the list is empty.
 */
#include "village/RandomFind.h"

#include "base/XmlElement.h"

std::vector<RandomFind> RandomFind::LoadAll() {
    std::vector<RandomFind> finds;
    const std::optional<XmlElement> table = XmlElement::LoadXml("RandomEventSetting");
    if (!table) return finds;
    table->ForEach("RandomEvent", [&](const XmlElement& row) {
        // The values follow the order of the fields in the struct, so a field moved there has to
        // move here too. ResultWords starts empty and is filled below.
        RandomFind find{row.Get("Name"),
                        row.Get("Word"),
                        row.Get("TakeOption"),
                        row.Get<int>("ActionConsum"),
                        row.Get("Sound"),
                        row.Get("Good"),
                        row.Get("Amount"),
                        row.Get<int>("Inspiration"),
                        {}};
        for (const XmlElement& words : row.Children("ResultWord")) find.ResultWords.push_back(words.Text());
        // At least one is required because taking a find ends with one of them.
        if (find.ResultWords.empty()) throw XmlError("lacks ResultWord");
        finds.push_back(std::move(find));
    });
    return finds;
}

std::string RandomFind::Gain() const {
    if (Good.empty()) return "教学灵感+" + std::to_string(Inspiration);
    // A range shows the name alone, as the number is not drawn until the find is taken: "2~5" of
    // "木材" reads "木材", while "3" reads "木材X3".
    return Amount.find('~') == std::string::npos ? Good + "X" + Amount : Good;
}
