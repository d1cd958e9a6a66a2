#pragma once

#include <string>

class StoryOption;

// The answer as one reads it. Before a lesson it says how long that will be today: "照着课表：出牌 4 次".
std::string AnswerWords(const StoryOption& option);
// What an answer will bring when the teacher decides how much to teach, "全班心情-2", or how much homework to
// give: "作业2份：今晚知识约+46，心情-5". Of other answers it only warns when the class learns less for them:
// "耽误功课", "也许耽误功课".
std::string AnswerHint(const StoryOption& option);
