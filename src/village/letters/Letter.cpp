/*
 * Turns a row of the table into a writer with finished letters. What the letters of one writer
 * share is read once into a heading, and each letter starts as a copy of it. ReadLetter and
 * ReadReply call each other, because an option of an answer carries a whole letter, which may ask
 * for an answer in turn; the nesting of the table ends this.
 */
#include "village/letters/Letter.h"

#include "base/Expand.h"
#include "base/XmlElement.h"

namespace {

// Writers of tables break and indent their lines as they like.
std::string WithoutBlanks(std::string text) {
    // In UTF-8 no byte of a longer character equals one of these four, so Chinese text stays
    // whole.
    std::erase_if(text, [](char letter) {
        return letter == ' ' || letter == '\n' || letter == '\r' || letter == '\t';
    });
    return text;
}

XmlElement Child(const XmlElement& row, const char* name) {
    const std::vector<XmlElement> children = row.Children(name);
    // A missing child stops the reading with an exception, which nothing here catches.
    if (children.empty()) throw XmlError("lacks " + std::string(name));
    return children.front();
}

std::string Columns(const XmlElement& row, const char* name) {
    return WithoutBlanks(Child(row, name).Text());
}

Letter ReadLetter(const XmlElement& row, const Letter& heading);

Reply ReadReply(const XmlElement& row, const Letter& heading) {
    Reply reply{Columns(row, "ContentAhead"), {}, ""};
    // The one column that may be absent; it then stays empty.
    if (!row.Children("ContentBehind").empty()) reply.ContentBehind = Columns(row, "ContentBehind");
    for (const XmlElement& option : row.Children("Option")) {
        reply.ReplyOptions.push_back({option.Get("OptionName"), Columns(option, "Content"),
                                      ReadLetter(Child(option, "Letter"), heading)});
    }
    return reply;
}

Letter ReadLetter(const XmlElement& row, const Letter& heading) {
    Letter letter = heading;
    letter.Content = Columns(row, "Content");
    // Blanks are not taken out here, as they are from the content, and LetterPanel compares the
    // reward with "无" exactly.
    letter.Reward = Child(row, "Reward").Text();
    letter.IsReply = row.Get<bool>("Reply");
    // A letter that asks for an answer thus has a reply, or reading it throws.
    if (letter.IsReply) letter.reply = std::make_shared<Reply>(ReadReply(Child(row, "Reply"), heading));
    return letter;
}

} // namespace

Writer Writer::Read(const XmlElement& row) {
    Writer writer{row.Get("Name"), {}};
    const Letter heading{.Writer = writer.WriterName,
                         .Call = row.Get("Call"),
                         .Title = row.Has("Title") ? row.Get("Title") : ""};
    for (const XmlElement& letter : row.Children()) {
        writer.LetterList.push_back({ReadLetter(letter, heading), letter.Get<LetterType>("LetterType"),
                                     letter.Get("LetterName"), letter.Get<int>("Order"),
                                     letter.Get("Condition")});
    }
    return writer;
}
