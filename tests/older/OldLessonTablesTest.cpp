// The tables of the old blackboard arrive whole.

#include "base/SaverManager.h"
#include "engine/Log.h"
#include "older/OlderLessons.h"
#include "support/GamePlayer.h"

#include <gtest/gtest.h>

// Holds the loaded lesson tables against what later code relies on. Fourteen courses are expected,
// and one with a level other than 0 must bear the name of a ClassCatogery, since lessons are
// arranged by turning that name into a category. The events and poems must not be empty. The
// second test saves, wipes and reloads the lessons' temporary data.
TEST(OldLessonTables, AreReadWithAllTheyContain) {
    support::GamePlayer play;
    const OlderLessons& classes = *OlderLessons::Instance();
    EXPECT_EQ(classes.CourseList.size(), 14u);
    for (const Course& course : classes.CourseList)
        EXPECT_TRUE(course.CourseLevel == 0 || engine::ValueOf<ClassCatogery>(course.CourseName))
            << course.CourseName;
    for (const auto* events : {&classes.课堂介绍List, &classes.课堂内容List}) {
        // An empty list would let the loop below pass without having looked at anything.
        ASSERT_FALSE(events->empty());
        for (const SingleClassEvent& event : *events)
            EXPECT_EQ(event.OptionsList.size(), 2u) << event.EventName;
    }
    for (const ClassTarget& target : classes.AllClassTargetList) {
        EXPECT_EQ(target.targetType, ClassCatogery::古诗词);
        EXPECT_GE(target.QuestionList.size(), 3u) << target.ClassTargetName;
    }
    EXPECT_FALSE(classes.PoemsList.empty());
    EXPECT_EQ(engine::log::ErrorCount(), 0);
}

TEST(OlderLessons, KeepWhatCoursesHaveGivenTheBoard) {
    support::GamePlayer play;
    OlderLessons& lessons = *OlderLessons::Instance();
    TripleElementValueBuff::AddBuff(lessons.TemporyData.tripleElementValueBuffs,
                                    *TripleElementValueBuff::GetBasicBuff(ClassBasicBuff::预习后的课堂));
    // Both states are compared as saved text, so no operator== is needed for the buffs.
    const std::string before = lessons.Save()[0].value;
    SaverManager::Instance()->SaverCurrentGameData();
    // Emptying the data first means that the equality below can only come from LoadSaver.
    lessons.TemporyData = {};
    lessons.LoadSaver();
    EXPECT_EQ(lessons.Save()[0].value, before);
}
