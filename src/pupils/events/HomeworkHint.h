#pragma once

#include <string>

class StoryOption;

// What an answer to the question of the homework will bring: "作业2份：今晚知识约+46，心情-5". Empty for all
// other answers.
std::string HomeworkHint(const StoryOption& option);
