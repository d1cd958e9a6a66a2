#pragma once

#include "village/letters/Letter.h"

#include <optional>
#include <string>
#include <vector>

struct ExamResult;
struct StudentMiddleExamResult;

// How far the story of a writer has come: the place of the next letter.
struct LetterProcessRecord {
    std::string WriterName;
    int MainLineRecord = 1;

    DESCRIBE(LetterProcessRecord, void, WriterName, MainLineRecord)
};

// Decides who writes to the teacher today, and remembers who has written already. What it sends lies on the
// windowsill until it is read.
class LetterCommander {
public:
    // Looks after the school, and writes at each turning point.
    static constexpr const char* Foundation = "永远滴基金会";
    // Whoever it is signs with the own name.
    static constexpr const char* Graduate = "毕业生";

    LetterCommander() = default;
    // Nobody has written yet.
    explicit LetterCommander(const std::vector<Writer>& writers);

    // What comes back for the teacher's own letter, or from a graduate. It is on its way.
    std::optional<Letter> OutsideLetter;
    std::vector<LetterProcessRecord> letterProcessRecordList;
    std::vector<std::string> RandomLetterThatHadSend;
    // For whoever builds on it: a letter for this day alone, saved with the others. Nobody writes one yet.
    std::optional<Letter> TodayLetter;

    bool HasLetterOuside() const { return OutsideLetter.has_value(); }

    // Once a day, when the calendar has turned.
    void ArrangeTodayLetter();
    void GenerateReplyLetter(Letter letter) { OutsideLetter = std::move(letter); }

    static void SendLetter(Letter letter);
    static void SendLetterByName(const std::string& writerName, const std::string& letterName);
    // The next letter of somebody's story, or any other that has not come yet.
    void SendTodayLetter();
    static bool CheckLetterCondition(const std::string& condition);

    // Who is new in the table begins with the first letter.
    LetterProcessRecord& GetLetterProcessRecord(const std::string& writerName);
    void MakeLetterProcess(const std::string& writerName);
    void RecordRandomLetter(const std::string& letterName) { RandomLetterThatHadSend.push_back(letterName); }
    bool CheckRandomLetter(const std::string& letterName) const;

    // What the foundation writes about: all graduates when a new class comes, the last exams when a school
    // year begins.
    static std::string NewsOfGraduates(const std::vector<StudentMiddleExamResult>& graduates);
    static std::string NewsOfExams(const std::vector<ExamResult>& results);

    DESCRIBE(LetterCommander, void, HasLetterOuside, OutsideLetter, letterProcessRecordList,
             RandomLetterThatHadSend, TodayLetter)

private:
    // There are several letters with the same news, named "news·…". Each comes before one comes again.
    Letter ChooseNews(const std::string& writerName, const std::string& news);
    Letter LetterFrom(const StudentMiddleExamResult& graduate);
    Letter LetterAfterExam(const std::vector<ExamResult>& results);
};
