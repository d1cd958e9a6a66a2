/*
 * Plays short frame effects and reuses hidden ones before it makes new ones. Init loads the
 * templates and empties the pool. ShowSpecialEffect takes an idle match from the pool, or else a
 * copy of the first fitting template, and has showEnd hide it once its length has passed.
 */
#include "ui/SpecailEffectManager.h"

#include "base/ResourceManager.h"
#include "engine/FrameAnimator.h"
#include "ui/UIManager.h"

COMPONENT(SpecailEffectManager)

namespace {

// "hit_2" serves "hit"; a name without "_" is compared whole, because substr then runs to the end.
bool Serves(const std::string& templateName, const std::string& effect) {
    return templateName.substr(0, templateName.find('_')) == effect;
}

} // namespace

void SpecailEffectManager::Init() {
    loadAllSpecialEffect();
    SpeacailEffectPool.clear();
}

void SpecailEffectManager::loadAllSpecialEffect() {
    SpecialEffectPrefabs =
        ResourceManager::Instance()->GetResourcesByLabel<engine::FrameAnimator>("_SpecialEffect");
}

void SpecailEffectManager::ShowSpecialEffect(const std::string& name, float x, float y) {
    Ref<engine::FrameAnimator> effect;
    for (const Ref<engine::FrameAnimator>& each : SpeacailEffectPool) {
        if (!effect && each && !each->Object().IsActiveSelf() && Serves(each->Object().name, name))
            effect = each;
    }
    for (const TemplatePointer& each : SpecialEffectPrefabs) {
        if (effect || !Serves(each->Name(), name)) continue;
        SceneObject& made = each->Make(*SpecailEffectArea);
        // The pool is searched by object name, so the copy must carry its template's name to be
        // found again.
        made.name = each->Name();
        effect = made.Get<engine::FrameAnimator>();
        SpeacailEffectPool.push_back(effect);
    }
    if (!effect) {
        engine::log::Warning("DontFindSpecailEffect" + name + "!");
        return;
    }
    effect->Object().SetWorldPosition({x, y});
    effect->Object().SetActive(true);
    UIManager::Instance()->Wait(effect->Length(), {this, [this, effect] {
                                                       if (effect) showEnd(*effect);
                                                   }});
}

void SpecailEffectManager::showEnd(engine::FrameAnimator& effect) {
    effect.Object().SetWorldPosition({});
    effect.Object().SetActive(false);
}
