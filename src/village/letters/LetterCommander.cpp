/*
 * Chooses letters from the writers kept in LetterBox and puts them on its stack of unread ones.
 * Two memories steer the choice: a number for each writer, which says what letter of the story is
 * next, and a list of the names of letters that came by chance. SendTodayLetter consults both,
 * sends one letter at most and updates the memory that belongs to its kind. Sending by name
 * touches neither.
 */
#include "village/letters/LetterCommander.h"

#include "base/Expand.h"
#include "calendar/Today.h"
#include "teacher/Player.h"
#include "village/letters/LetterBox.h"

#include <algorithm>

namespace {

// The list itself, not a copy: pointers to its letters hold until LoadLetter clears it.
const std::vector<Writer>& Writers() {
    return LetterBox::Instance()->Writers;
}

// A letter between those of the story comes when its writer is no stranger any more, and not after the one
// that it names as its order: until then the writer still lives as it tells.
bool FitsTheStory(const MainLetter& letter, const Writer& writer, int next) {
    const bool hasStory = std::ranges::find(writer.LetterList, LetterType::主线, &MainLetter::letterType) !=
                          writer.LetterList.end();
    // For a writer with a story, a letter of order 3 fits while next is 2 or 3: at 1 nothing has
    // come yet, at 4 it is too late. Order 0 sets no end.
    return (!hasStory || next > 1) && (letter.Order == 0 || next <= letter.Order);
}

} // namespace

LetterCommander::LetterCommander(const std::vector<Writer>& writers) {
    // The writers come as an argument because the LetterBox is still being constructed when it
    // first calls this. Each record begins at 1.
    for (const Writer& writer : writers) letterProcessRecordList.push_back({writer.WriterName});
}

void LetterCommander::SendLetter(Letter letter) {
    // Added at the end, so the newest letter is read first.
    LetterBox::Instance()->TodayLettersStack.push_back(std::move(letter));
}

void LetterCommander::SendLetterByName(const std::string& writerName, const std::string& letterName) {
    for (const Writer& writer : Writers()) {
        if (writer.WriterName != writerName) continue;
        for (const MainLetter& letter : writer.LetterList) {
            // Each letter of that name is sent, and none if the name is unknown. Nothing is
            // recorded, so it can come again.
            if (letter.letterName == letterName) SendLetter(letter);
        }
    }
}

Letter LetterCommander::ChooseNews(const std::string& writerName, const std::string& news) {
    std::vector<const MainLetter*> letters;
    for (const Writer& writer : Writers()) {
        if (writer.WriterName != writerName) continue;
        for (const MainLetter& letter : writer.LetterList) {
            if (letter.letterName.starts_with(news)) letters.push_back(&letter);
        }
    }
    // The first letter in the order of the table that has not come yet is taken; when all have
    // come, chance decides.
    const auto unknown = std::ranges::find_if_not(
        letters, [this](const MainLetter* letter) { return CheckRandomLetter(letter->letterName); });
    const MainLetter& letter = unknown == letters.end() ? *Expand::GetRandomOne(letters) : **unknown;
    RecordRandomLetter(letter.letterName);
    return letter;
}

// A letter of a story goes before those that come by chance. The first writer in the table whose
// next letter is due ends the search, and the candidates gathered until then are dropped.
void LetterCommander::SendTodayLetter() {
    std::vector<const MainLetter*> candidates;
    for (const Writer& writer : Writers()) {
        // Copied as a number, since looking up another writer may add a record and move the others
        // in memory.
        const int next = GetLetterProcessRecord(writer.WriterName).MainLineRecord;
        for (const MainLetter& letter : writer.LetterList) {
            if (letter.letterType == LetterType::主线 && letter.Order == next &&
                CheckLetterCondition(letter.Condition)) {
                SendLetter(letter);
                // The story goes on by one place, so the same letter is not due tomorrow.
                return MakeLetterProcess(writer.WriterName);
            }
            if (letter.letterType == LetterType::随机 && !CheckRandomLetter(letter.letterName) &&
                FitsTheStory(letter, writer, next))
                candidates.push_back(&letter);
        }
    }
    if (candidates.empty()) return;
    const MainLetter& letter = *Expand::GetRandomOne(candidates);
    SendLetter(letter);
    // Without this the letter would stay among the candidates.
    RecordRandomLetter(letter.letterName);
}

bool LetterCommander::CheckLetterCondition(const std::string& condition) {
    if (condition == "无") return true;
    const std::vector<std::string> parts = Expand::SplitStrInfo(condition);
    // The last part is the least value that will do, and reaching it exactly is enough.
    const auto least = engine::ReadNumber<int>(parts.back());
    if (least && parts[0] == "名气") return Player::Instance()->Fame >= *least;
    if (least && parts[0] == "日期") return Today::Instance()->Timer.AbsoluteDay >= *least;
    // An unknown word or a missing number ends here, and the condition counts as not met.
    engine::log::Error("无此词条！" + condition);
    return false;
}

// Adds a record for a writer who has none. The reference holds only until another one is added.
LetterProcessRecord& LetterCommander::GetLetterProcessRecord(const std::string& writerName) {
    const auto known =
        std::ranges::find(letterProcessRecordList, writerName, &LetterProcessRecord::WriterName);
    if (known != letterProcessRecordList.end()) return *known;
    letterProcessRecordList.push_back({writerName});
    return letterProcessRecordList.back();
}

void LetterCommander::MakeLetterProcess(const std::string& writerName) {
    ++GetLetterProcessRecord(writerName).MainLineRecord;
}

// Compares names alone: letters of two writers with the same name count as one.
bool LetterCommander::CheckRandomLetter(const std::string& letterName) const {
    return std::ranges::find(RandomLetterThatHadSend, letterName) != RandomLetterThatHadSend.end();
}
