#pragma once

#include "engine/FrameAnimator.h"

#include <string_view>

// Flip-books, asked about and set by the names of their pictures: "Bomb_1 Bomb_2" is the clip "Bomb".
namespace Expand {

// Seconds; 0, with a line in the log, when the object plays another clip.
float GetClipLength(const engine::FrameAnimator* animator, std::string_view clipName);
// Plays the clip from that share of it on.
void SetAnimProgress(engine::FrameAnimator* animator, std::string_view stateName, float progress);

} // namespace Expand
