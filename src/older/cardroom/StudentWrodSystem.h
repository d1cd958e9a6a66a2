#pragma once

#include "older/cardroom/CardLesson.h"

class OldClassroom;

// What the children say: at the beginning, and about a card or about what one of them does since it. Mostly
// nothing.
class StudentWrodSystem {
public:
    struct StudentsitAndWord {
        std::size_t child = 0;
        std::string word;

        // From its seat; nothing when it has nothing to say
        void SayThisWord(const OldClassroom& room) const;
    };

    explicit StudentWrodSystem(const CardLesson& lesson) : lesson(lesson) {}

    StudentsitAndWord SayStudentWordAtClassBeggin() const;
    std::vector<StudentsitAndWord> OnCardPlayAfterStudentStatChange(const Card& card) const;
    // The same for a card that is meant for one of them
    std::vector<StudentsitAndWord> OnDirectivityCardPlay(const Card& card) const {
        return OnCardPlayAfterStudentStatChange(card);
    }
    static std::string SelectStudentWord(const StudentStat& stat, bool isBetter, bool isClassBeggin, Sex sex);

private:
    std::size_t AnyChild() const;

    const CardLesson& lesson;
};
