#pragma once

#include "older/SingleClassEvent.h"

ENUMERATION(QuestionType, 诗句补充, 朝代, 释义, 阅读理解, 通用)

struct Question {
    QuestionType questionType{};
    std::string Content;
    std::string WrongAnscer;
    std::string TrueAnscer;
    // What the teacher says to each answer
    std::string TrueResponse;
    std::string WrongResponse;
};

// What is on the old blackboard today, such as a poem, and what the pupils are asked about it.
struct ClassTarget {
    std::string ClassTargetName;
    ClassCatogery targetType{};
    std::string Writer;
    std::vector<Question> QuestionList;
};

// A poem of which everybody knows one verse. Its second half is the true answer.
struct AncientPoems {
    std::string PoemsName;
    std::string Writer;
    std::string 问题;
    std::string WrongAnscer;
    std::string TrueAnscer;
};
