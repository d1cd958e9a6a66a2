/*
 * Takes the name of a clip from the animator's first picture and acts only when that is the clip
 * asked for. Both functions rule out a null animator and one without pictures before they call
 * Plays, which relies on there being a first picture.
 */
#include "base/expand/Animators.h"

#include "engine/Log.h"
#include "engine/SceneObject.h"

#include <algorithm>

namespace {

bool Plays(const engine::FrameAnimator& animator, std::string_view clip) {
    const std::string_view picture = animator.pictures.front()->name;
    // Cuts at the last underscore, so "Big_Bomb_1" belongs to "Big_Bomb"; a name without one is
    // the clip's name as a whole.
    return picture.substr(0, picture.rfind('_')) == clip;
}

} // namespace

float Expand::GetClipLength(const engine::FrameAnimator* animator, std::string_view clipName) {
    if (!animator || clipName.empty() || animator->pictures.empty()) return 0;
    if (Plays(*animator, clipName)) return animator->Length();
    const engine::SceneObject& object = animator->Object();
    engine::log::Error("无法取得正确的clip时间，anim为：" +
                       (object.Parent() ? object.Parent()->name + "/" : "") + object.name +
                       "，传入的clipName为：" + std::string(clipName));
    return 0;
}

void Expand::SetAnimProgress(engine::FrameAnimator* animator, std::string_view stateName, float progress) {
    // A share above 1 becomes 1; another clip is left alone without a word.
    if (animator && !animator->pictures.empty() && Plays(*animator, stateName))
        animator->PlayFrom(std::min(progress, 1.0f));
}
