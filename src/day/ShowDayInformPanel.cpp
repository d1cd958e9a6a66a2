/*
 * Shows the day's banner as routines that wait for each other. ShowBanner starts the countdown and
 * waits for the date alone, so the two signs are seen together. Both forms of ShowDayInform end by
 * destroying the panel; the one with words hands them to the speech first.
 */
#include "day/ShowDayInformPanel.h"

#include "calendar/Today.h"
#include "engine/Text.h"
#include "speech/DialogeManeger.h"
#include "ui/SoundManager.h"
#include "ui/UIAnimation.h"

COMPONENT(ShowDayInformPanel)

namespace {

// Not a coroutine itself: the text is set at once, and only the fading is left to the routine it
// returns. So a temporary string may be passed in.
Routine Show(UIAnimation& sign, const std::string& words) {
    sign.Object().GetBelow<engine::Text>(true)->text = words;
    return sign.FadeInAndOut(0.7f, 1.25f);
}

// The two leading spaces set the word apart from the date. An empty answer means an ordinary day
// and makes ShowDate take the short sign.
const char* WhatIsSpecial(TimeProcess day) {
    switch (day) {
    case TimeProcess::考试日:
        return "  考试日";
    case TimeProcess::中考日:
        return "  毕业日";
    case TimeProcess::假期第一天:
    case TimeProcess::假期最后一天:
        return "  假期";
    default:
        return "";
    }
}

} // namespace

// The words are taken by value because they are needed after the wait, when the caller's string
// may be gone.
Routine ShowDayInformPanel::ShowDayInform(std::string words, Action action) {
    co_await ShowBanner();
    SayMyself(words, std::move(action));
    // The words would darken the room behind a window that is still there.
    DestroyThisLater();
}

Routine ShowDayInformPanel::ShowDayInform() {
    engine::log::Warning(engine::NameOf(Today::Instance()->Timer.GetCurrentDayTimeProcess()));
    co_await ShowBanner();
    co_await Seconds(0.2f);
    DestroyThisLater();
}

Routine ShowDayInformPanel::ShowBanner() {
    if (Today::Instance()->CurrentGameStat == SaverPoint::Morning)
        SoundManager::Instance()->PlaySound("公鸡打鸣", 0.5f);
    // Started, not awaited. Both signs fade with the same 0.7 and 1.25, so waiting for the date
    // covers the countdown too.
    Start(ShowCountdown());
    co_await ShowDate();
}

Routine ShowDayInformPanel::ShowDate() {
    const TimeSystem& calendar = Today::Instance()->Timer;
    const std::string special = WhatIsSpecial(calendar.GetCurrentDayTimeProcess());
    return Show(special.empty() ? *ShortDisplay : *LongDisplay, calendar.GetDisplayDayStr() + special);
}

Routine ShowDayInformPanel::ShowCountdown() {
    const TimeSystem& calendar = Today::Instance()->Timer;
    // Holidays come first, as they count towards school and not towards an exam. Otherwise three
    // days left read 距离期末考试还有3天, or 距离中考还有3天 in the last year.
    if (calendar.CheckIsVacationDay())
        return Show(*jiaqi, "距离开学还有" + std::to_string(calendar.DaysUntilSchool()) + "天。");
    const std::string exam = calendar.IsLastYear() ? "中考" : "期末考试";
    return Show(*qimokaoshi, "距离" + exam + "还有" + std::to_string(calendar.DaysUntilExam()) + "天。");
}
