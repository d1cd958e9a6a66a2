#pragma once

#include "older/ClassTarget.h"
#include "older/Course.h"

#include <optional>
#include <string>
#include <vector>

class OldClassroom;

// A step of today's lesson on the old blackboard, and the child it is about.
struct SingleProcess {
    SingleClassEvent Event;
    std::string StudentName;
};

// What a review day is used for: so many of these exam papers, or none for a lesson that explains.
struct ReviewInfo {
    std::string PaperName;
    int CourseNo = 0;
};

// Today's lesson on the old blackboard: its steps, and what stands on the board.
class ClassProcess {
public:
    std::vector<SingleProcess> AllProcess;
    ::ClassTarget ClassTarget;
    ClassCatogery classCatogery{};
    ReviewInfo TodayReviewInfo;
    // What popcorn adds to every step
    int 知识临时Buff = 0;
    // The next one
    std::size_t classEventIndex = 0;

    // A lesson about the stage that is taught now; nothing before a subject was chosen.
    static std::optional<ClassProcess> DoArrangeTodayClass();
    // A lesson of this kind; nothing where the tables have nothing for it.
    static std::optional<ClassProcess> ArrangeTodayClass(ClassCatogery category);
    // The teacher explains exercises, or the children write these papers.
    static std::optional<ClassProcess> ArrangeTodayReviewEvent();
    static std::optional<ClassProcess> ArrangeTodayExamEvent(const ReviewInfo& papers);
    // The first steps stay.
    void ShortenTo(std::size_t steps);
    // The first step
    const SingleProcess* ClassBeggin();
    // The next step; nothing when the lesson is over.
    const SingleProcess* ClassContinue();
    // The one that is shown now; nothing before the first.
    const SingleProcess* CurrentProcess() const {
        return classEventIndex > 0 ? &AllProcess[classEventIndex - 1] : nullptr;
    }
    // So that nobody gets used to the place of the right one
    static std::vector<Options> ChoicesInAnyOrder(const SingleClassEvent& event);

    // Fills in what stands in square brackets: in the text of a step, and in what a choice says and does.
    std::string ClassSentenceConvert(const std::string& text, const SingleProcess& step) const;
    std::string OptionSentenceConvert(const std::string& text, const Options& option,
                                      const SingleProcess& step) const;

    void DoEffect(const Options& option, const SingleProcess& step, OldClassroom& room) const;

    // For whoever builds on it

    // A lesson without its board: the class sits down for the first step, and a choice counts for the one
    // that it has come to.
    const SingleProcess* SetClassBegginInfo(OldClassroom& room);
    void SelectOption(const Options& option, OldClassroom& room) const;
    // The first lesson of a class that doesn't know the teacher yet
    static std::optional<ClassProcess> ArrangeFirstDayClass(ClassCatogery category);
    // The first event of that name; nothing, with a line in the log, when there is none.
    static const SingleClassEvent* GetClassEvent(const std::string& EventName,
                                                 const std::vector<SingleClassEvent>& events);
    // An event of the day of this kind: 1 for a good one, −1 and −2 for bad ones; nothing when there is none.
    static std::optional<SingleClassEvent> GetStudentRandomEvent(int kind);
    // What an answer may bring, told by halves: "知识++，心情-"
    static std::string GetOptionEffectStr(const Options& option);

private:
    struct Place {
        const Options* option;
        const SingleProcess& step;
        int depth;
    };

    std::string Convert(const std::string& text, const Place& place) const;
    std::string GetConvertString(const std::string& key, const Place& place) const;
    std::optional<std::string> TargetWord(const std::string& key, const Place& place) const;
    std::string EffectWord(const std::string& key, const Place& place) const;
    std::string GetEffectValue(const std::string& key, const Options& option) const;
    // What the effect is worth, with all that adds to a step; the papers of a test count for themselves.
    int Worth(const std::string& key, const std::string& value) const;
};
