/*
 * Registers a gallery room of small demonstrations of the engine, each a name paired with a
 * callable. Three are wrapped in Of because they need no stage, while the input field takes the
 * Stage and reads its object onto it.
 */
#include "engine/Random.h"
#include "engine/Settings.h"
#include "gallery/Shown.h"
#include "ui/UIManager.h"

using gallery::Of;

namespace {

const gallery::Room engineRoom("引擎", {
                                           {"Random::Script", Of([] {
                                                auto& chance = World::Current().Get<engine::Random>();
                                                // One scripted value for each of the three draws
                                                // below, set before the first of them, so that the
                                                // result does not hang on real chance.
                                                chance.Script({0, 0.5, 1});
                                                return std::to_string(chance.Range(1, 7)) +
                                                       std::to_string(chance.Range(1, 7)) +
                                                       std::to_string(chance.Range(1, 7));
                                            })},
                                           {"Settings::GetReal", Of([] {
                                                auto& settings = World::Current().Get<engine::Settings>();
                                                // 0.25 has an exact binary form, so no rounding
                                                // shows when it is read back under the same key.
                                                settings.SetReal("响度", 0.25);
                                                return settings.GetReal("响度");
                                            })},
                                           {"Started::HasFinished", Of([] {
                                                // Default-constructed, so no routine stands behind
                                                // it.
                                                const Started nothing;
                                                return nothing.HasFinished();
                                            })},
                                           {"InputField",
                                            [](gallery::Stage& stage) {
                                                stage.Read("<object style=\"inputField\" size=\"700 90\"/>");
                                                return "点一下，写点什么";
                                            }},
                                       });

} // namespace
