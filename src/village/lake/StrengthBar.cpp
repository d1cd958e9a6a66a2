/*
 * A step counter runs round and is folded into a rise and a fall, from which both the height and
 * the notch are worked out.
 */
#include "village/lake/StrengthBar.h"

#include <algorithm>

void StrengthBar::Swing() {
    steps = (steps + 1) % (2 * Frames * StepsPerFrame);
}

float StrengthBar::Height() const {
    constexpr int Top = Frames * StepsPerFrame;
    // Top is 60: 45 steps give 0.75 on the way up, and 75 give 120 - 75 = 45, the same height
    // going down.
    return static_cast<float>(steps < Top ? steps : 2 * Top - steps) / Top;
}

int StrengthBar::Frame() const {
    // At full height the sum is 21, so it is held at 20.
    return std::min(Frames, static_cast<int>(Height() * Frames) + 1);
}

CastResult StrengthBar::Cast(int frame) {
    if (frame == 20) return {3, 1, "超完美！", "哈哈，感觉这一竿抛得够远的了。"};
    if (frame == 18 || frame == 19) return {2, 0.8f, "还不错！", "嗯，这一竿抛得不错，挺远的了。"};
    if (frame >= 14 && frame <= 17) return {1, 0.6f, "一般般！", "这次抛竿感觉抛得一般……"};
    return {0, 0.4f, "不给力！", "不给力啊，怎么才抛了那么点距离……"};
}
