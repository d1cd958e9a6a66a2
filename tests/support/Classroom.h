#pragma once

#include "support/GamePlayer.h"

class TeachPanel;

namespace support {

// Opens the classroom and goes on to the moment when the cards of an ordinary lesson are dealt.
engine::Ref<TeachPanel> BeginLesson(GamePlayer& play);

} // namespace support
