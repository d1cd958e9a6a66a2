#pragma once

#include "visits/HomeVisits.h"

#include <memory>
#include <optional>
#include <string>
#include <vector>

// What the parents can work on at home.
ENUMERATION(ParentsAdvice, 提高专注, 提高勤奋, 提高心态)

// A talk with the parents of a pupil: two questions, and one piece of advice. The better the teacher knows
// the child, the more they trust it.
class ParentsTalk {
public:
    // What the parents say, and what came of it
    struct Answer {
        std::string line;
        std::string effect;
    };

    int TrustValue = 0;
    // The parents' questions, of which the first CurrentVisitNo have been asked
    std::vector<VisitEvent> CurrentVisitEventList;
    int CurrentVisitNo = 0;

    ParentsTalk() = default;
    ParentsTalk(std::shared_ptr<StudentInfoNew> pupil, int trust);

    // The next one, or nothing when they have heard enough.
    const VisitEvent* NextQuestion();
    Answer CheckResponse(const VisitEventResponse& reply);
    Answer ChooseVisitEndEvent(ParentsAdvice advice);

    // From 1, "they hear it and forget it", to 4.
    int TrustLevel() const;
    std::string TrustStat() const;
    std::string EndQuestion() const;
    // As it is said to this family.
    std::string ConvertStr(const std::string& text) const;

    // The question with all answers filled in; nothing when nobody could answer it for this child.
    static std::optional<VisitEvent> Fill(VisitEvent question, const StudentInfoNew& pupil);
    // An answer as it is shown, for instance the child's best quality; nothing when there is none.
    static std::optional<std::string> OptionContentConvert(const std::string& text,
                                                           const StudentInfoNew& pupil);

    // Whether the parents ask if something happened. The answer is a yes or a no.
    static bool AsksWhatHappened(const std::string& questionType);
    // Whether it is shown as something else.
    static bool IsPlaceholder(const std::string& text);
    // How an answer changes the child's mood: "心情：+2" or "无". Nothing when the text is none of these.
    static std::optional<int> MoodChange(const std::string& effect);

private:
    std::string DoEffect(const std::string& effect);

    std::shared_ptr<StudentInfoNew> pupil;
};
