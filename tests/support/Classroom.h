#pragma once

#include "support/GamePlayer.h"

class TeachPanel;

namespace support {

// What is opened then is not covered by the title.
void LeaveTitle();
// Opens the classroom, with a course chosen and nothing to happen yet.
engine::Ref<TeachPanel> OpenClassroom();
// Tells an event of data/events there: on the board, or about a pupil who comes in with it.
void ShowEvent(GamePlayer& play, const std::string& title);
// Ends a day after which the class has so many sheets of homework, and tells its evening.
void ShowNight(GamePlayer& play, int sheets);
// Opens the classroom and goes on to the moment when the cards of an ordinary lesson are dealt.
engine::Ref<TeachPanel> BeginLesson(GamePlayer& play);

} // namespace support
