/*
 * Checks the table of letters: their size on paper, rewards, replies, names, conditions and order.
 * CheckLetters reads each writer twice, as a Writer and as rows, and pairs the two by index, so
 * both must keep the same order; the rows tell where a mistake is. LetterCheck looks at one letter
 * and follows its replies into the letters they bring. Mistakes are collected, and the check goes
 * on after them.
 */
#include "base/Expand.h"
#include "engine/Characters.h"
#include "goods/Gift.h"
#include "Mistakes.h"
#include "village/letters/LetterCommander.h"

namespace {

class LetterCheck {
public:
    LetterCheck(const Names& goods, Mistakes& mistakes) : goods(goods), mistakes(mistakes) {}

    // Calls itself through CheckReply, as the letter that follows an answer may ask for an answer
    // again. IsReply has to mean that both the reply and its row exist, for they are used without
    // asking.
    void Check(const Letter& letter, const XmlElement& row) {
        CheckColumns(letter.Content, LetterPaper::Columns, row);
        if (letter.IsReply) {
            mistakes.Check(letter.Reward == "无", row, "who asks for an answer cannot send a Reward");
            CheckReply(*letter.reply, row.Children("Reply").front());
        } else if (letter.Reward != "无") {
            for (const std::string& text : Expand::Split(letter.Reward, "；")) CheckReward(text, row);
        }
    }

private:
    void CheckColumns(const std::string& content, int most, const XmlElement& row) {
        const std::vector<std::string> columns = Expand::Split(content, "；");
        mistakes.Check(std::ssize(columns) <= most, row,
                       "has more than " + std::to_string(most) + " columns");
        for (const std::string& column : columns) {
            // Counts characters and not bytes, since a Chinese character takes several bytes in
            // UTF-8.
            const int length = engine::CountCharacters(column);
            mistakes.Check(length > 0, row, "has an empty column");
            mistakes.Check(length <= LetterPaper::Characters, row, "this column is too long: " + column);
        }
    }
    void CheckReply(const Reply& reply, const XmlElement& row) {
        const std::vector<XmlElement> options = row.Children("Option");
        mistakes.Check(std::ssize(options) == LetterPaper::Answers, row,
                       "needs " + std::to_string(LetterPaper::Answers) + " options");
        for (std::size_t i = 0; i < options.size(); ++i) {
            const ReplyOption& option = reply.ReplyOptions[i];
            // The words ahead and the answer are joined and measured as one text, so together they
            // have to fit into AnswerColumns.
            CheckColumns(reply.ContentAhead + "；" + option.Content, LetterPaper::AnswerColumns, options[i]);
            Check(option.letter, options[i].Children("Letter").front());
        }
    }
    void CheckReward(const std::string& text, const XmlElement& row) {
        const std::optional<Gift> reward = Gift::Read(text);
        mistakes.Check(reward.has_value(), row, "no such reward: " + text);
        // A reward that could not be read is already reported and has no name to look up.
        if (reward && reward->IsGood())
            mistakes.Check(goods.contains(reward->name), row, "there is no good " + reward->name);
    }

    const Names& goods;
    Mistakes& mistakes;
};

// Either "无" or a kind and a whole number, such as "名气：50".
bool IsCondition(const std::string& text) {
    const std::vector<std::string> parts = Expand::Split(text, "：");
    return text == "无" || (parts.size() == 2 && (parts[0] == "名气" || parts[0] == "日期") &&
                            engine::ReadNumber<int>(parts[1]));
}

} // namespace

void CheckLetters(const XmlElement& table, const Names& goods, Mistakes& mistakes) {
    LetterCheck check(goods, mistakes);
    // Shared by all writers, so two of them cannot use the same name for a letter.
    Names names;
    for (const XmlElement& row : table.Children("Writer")) {
        const Writer writer = Writer::Read(row);
        const std::vector<XmlElement> rows = row.Children();
        int order = 0;
        for (std::size_t i = 0; i < rows.size(); ++i) {
            const MainLetter& letter = writer.LetterList[i];
            check.Check(letter, rows[i]);
            mistakes.Check(names.insert(letter.letterName).second, rows[i], "the name is taken");
            mistakes.Check(IsCondition(letter.Condition), rows[i], "no such condition: " + letter.Condition);
            if (letter.letterType != LetterType::主线) continue;
            // The same step may be told in another way.
            if (letter.Order != order) ++order;
            mistakes.Check(letter.Order == order, rows[i], "its Order has to be " + std::to_string(order));
        }
    }
    for (const char* needed :
         {"游戏第一天", "新游戏第一天好", "新游戏第一天中等", "新游戏第一天差", "新学年第一天好",
          "新学年第一天一般", "新学年第一天差", "毕业生在村里", "毕业生在县城", "毕业生在远方"})
        mistakes.Check(names.contains(needed), table, std::string("lacks the letter ") + needed);
}
