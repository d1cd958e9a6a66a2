// What the older lessons keep in the saved game.

#include "older/OlderLessons.h"

#include "base/SaverManager.h"
#include "support/GamePlayer.h"

#include <gtest/gtest.h>

// Gives the lessons' temporary data a buff, saves the game, wipes the data and loads it again.
// Since it is emptied in between, equal text before and after proves that the buff went through
// the saved game.
TEST(OlderLessons, KeepWhatCoursesHaveGivenTheBoard) {
    support::GamePlayer play;
    OlderLessons& lessons = *OlderLessons::Instance();
    TripleElementValueBuff::AddBuff(lessons.TemporyData.tripleElementValueBuffs,
                                    *TripleElementValueBuff::GetBasicBuff(ClassBasicBuff::预习后的课堂));
    const std::string before = lessons.Save()[0].value;
    SaverManager::Instance()->SaverCurrentGameData();
    lessons.TemporyData = {};
    lessons.LoadSaver();
    EXPECT_EQ(lessons.Save()[0].value, before);
}
