#pragma once

#include "engine/Describe.h"

#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

class XmlElement;
struct Reply;

// How a letter finds its day: in its place of the writer's story, by chance, or only when it is called for.
ENUMERATION(LetterType, 主线, 支线, 事件, 其它, 随机)

// A letter to the teacher, with "；" between the columns of the sheet.
struct Letter {
    std::string Writer;
    // How it begins; "玩家" stands for the teacher's name.
    std::string Call;
    // How the teacher writes back, where the bare name would be rude.
    std::string Title;
    // What the teacher can answer.
    std::shared_ptr<Reply> reply;
    std::string Content;
    // What lies in the envelope: "物品：柿子，2；名气：5", or "无".
    std::string Reward;
    bool IsReply = false;

    // Who is asked for an answer has something to say.
    bool IsPossible() const { return !IsReply || reply; }

    DESCRIBE(Letter, void, Writer, Call, Title, reply, Content, Reward, IsReply)
};

// What fits onto a sheet of letter paper, and onto the teacher's own.
struct LetterPaper {
    static constexpr int Columns = 12;
    static constexpr int AnswerColumns = 7;
    static constexpr int Characters = 16;
    static constexpr int Answers = 3;
};

// One way to end the answer, and what comes back for it.
struct ReplyOption {
    std::string OptionName;
    std::string Content;
    Letter letter;

    DESCRIBE(ReplyOption, void, OptionName, Content, letter)
};

struct Reply {
    std::string ContentAhead;
    std::vector<ReplyOption> ReplyOptions;
    // What the writer of the table would add below. It is kept, and not on the sheet.
    std::string ContentBehind;

    DESCRIBE(Reply, void, ContentAhead, ReplyOptions, ContentBehind)
};

// A letter of the table, and when it may come.
struct MainLetter : Letter {
    LetterType letterType{};
    std::string letterName;
    // Its place in the writer's story, from 1.
    int Order = 0;
    std::string Condition;
};

// Somebody who writes, with all letters there will ever be.
struct Writer {
    std::string WriterName;
    std::vector<MainLetter> LetterList;

    static Writer Read(const XmlElement& row);
};
