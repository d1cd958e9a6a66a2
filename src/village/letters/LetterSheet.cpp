/*
 * Writes letters onto paper column by column, as coroutines that wait for each column before the
 * next. The base class places the text: greeting in the first column, signature in the last, lines
 * between. A received letter is written in one go. An answer is written in two parts, with the
 * choice of the player between them, and showTextOrder remembers where the second part goes on. A
 * touch hurries the writing on either sheet.
 */
#include "village/letters/LetterSheet.h"

#include "base/Expand.h"
#include "engine/Pointer.h"
#include "engine/World.h"
#include "teacher/Player.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"
#include "village/letters/Letter.h"
#include "village/letters/LetterDisplay.h"
#include "village/letters/LetterTextVertical.h"

COMPONENT(ReciveLetterDisplay)
COMPONENT(ReturnLetterDisplay)

namespace {

// Seconds for a whole column, however long its text is.
constexpr float WritingTime = 0.5f;
constexpr float HurriedTime = 0.06f;
constexpr float ShortPause = 0.3f;
constexpr float LongPause = 0.5f;

void PlayBrush() {
    SoundManager::Instance()->PlaySound("写字声音", 1);
}

} // namespace

void LetterSheet::ClearAllText() {
    for (const auto& column : VerticalTextList) column->ClearText();
}

void LetterSheet::CancelAllWrittingIcon() {
    for (const auto& column : VerticalTextList) column->CancelWrittingIcon();
}

void LetterSheet::EachStep() {
    // Stays true once the pointer went down, until the next paper is taken.
    hurried = hurried || GetWorld().Get<engine::Pointer>().WentDown();
}

Routine LetterSheet::TakePaper() {
    ClearAllText();
    co_await Animator->MoveInFixDistance(MoveInDerection::从下, 0.4f, 200);
    // Set back after the paper has arrived, so a touch during the slide, or the one that called
    // for it, does not hurry the writing.
    hurried = false;
}

Routine LetterSheet::WriteColumn(std::size_t column, std::string text, float pause) {
    // Write leaves its brush standing, so the old one is put away before another column begins.
    CancelAllWrittingIcon();
    // The speed is fixed when the column begins. A touch in the middle of it drops the pause after
    // it and speeds up the next.
    co_await VerticalTextList[column]->Write(text, hurried ? HurriedTime : WritingTime);
    if (!hurried) co_await Seconds(pause);
}

Routine LetterSheet::WriteLine(std::size_t line, std::string text) {
    if (line + 2 >= VerticalTextList.size()) {
        engine::log::Error("a letter is too long: " + text);
        co_return;
    }
    co_await WriteColumn(line + 1, std::move(text), ShortPause);
}

Routine LetterSheet::Sign(std::string name) {
    // Needs at least one column, or the index would wrap.
    co_await WriteColumn(VerticalTextList.size() - 1, std::move(name), LongPause);
    CancelAllWrittingIcon();
}

void ReciveLetterDisplay::ShowReciveLetter(const Letter& letter) {
    Object().SetActive(true);
    Start(DoShowReciveLetter(letter));
}

// Takes the letter by value: the coroutine goes on after its caller has returned, when a reference
// might no longer hold.
Routine ReciveLetterDisplay::DoShowReciveLetter(Letter letter) {
    co_await TakePaper();
    co_await WriteColumn(0, letter.Call == "玩家" ? Player::Instance()->PlayerName : letter.Call, LongPause);
    std::size_t line = 0;
    for (const std::string& text : Expand::Split(letter.Content, "；")) {
        SoundManager::Instance()->PlayTapSound();
        co_await WriteLine(line++, text);
    }
    SoundManager::Instance()->PlayTapSound();
    co_await Sign(letter.Writer);
    letter.IsReply ? letterDisplay->ShowReturnLetterBtn() : letterDisplay->ShowCloseLetterBtn();
}

void ReturnLetterDisplay::ShowReturnLetter(const Letter& letter) {
    Object().SetActive(true);
    Start(DoShowReturnLetter(letter));
}

Routine ReturnLetterDisplay::DoShowReturnLetter(Letter letter) {
    // Counts on through both parts of the answer, so it is set back here and not in
    // DoShowTheRestOption.
    showTextOrder = 0;
    co_await TakePaper();
    co_await WriteColumn(0, letter.Title.empty() ? letter.Writer : letter.Title, LongPause);
    // The reply is there because ReadLetter creates one for each letter with IsReply, and the
    // button that leads here appears for those alone.
    std::vector<std::string> lines = Expand::Split(letter.reply->ContentAhead, "；");
    // They are set in. What the player chooses to write is not.
    for (std::string& line : lines) line.insert(0, " ");
    co_await WriteLines(std::move(lines));
    PlayBrush();
    CancelAllWrittingIcon();
    // After 3 lines the dots stand in column 4, where the chosen text will begin; Write stops them
    // there. On a full sheet they stand in the last column.
    VerticalTextList[std::min(showTextOrder + 1, VerticalTextList.size() - 1)]->BegginTextAnimate();
    letterDisplay->ShowReplyOptions(*letter.reply);
}

void ReturnLetterDisplay::ShowTheRestOption(const std::string& content) {
    Start(DoShowTheRestOption(Expand::Split(content, "；")));
}

Routine ReturnLetterDisplay::DoShowTheRestOption(std::vector<std::string> lines) {
    co_await WriteLines(std::move(lines));
    co_await Sign(Player::Instance()->PlayerName);
    letterDisplay->ShowSendLetterComfirmBtn();
}

Routine ReturnLetterDisplay::WriteLines(std::vector<std::string> lines) {
    for (const std::string& text : lines) {
        PlayBrush();
        co_await WriteLine(showTextOrder, text);
        ++showTextOrder;
    }
}
