#pragma once

#include "base/Names.h"

#include <vector>

class PellText;
class SingleStudentClassResult;
class Stars;
class UIAnimation;

// The evening of a quick day: what it has given each child, and how good a day it was.
class QuickDayResult : public Component {
public:
    std::vector<Ref<SingleStudentClassResult>> Results;
    // What the homework has added
    Ref<PellText> Homework;
    Ref<Stars> Rating;
    Ref<PellText> Verdict;
    Ref<UIAnimation> Body;

    void ShowThis();
    void Close();

    // One to five stars, by what the class has learnt in each lesson and how much gladder it goes home
    static int Rate(double knowledgeOfALesson, double mood);

    DESCRIBE(QuickDayResult, void, Results, Homework, Rating, Verdict, Body, Close)
};
