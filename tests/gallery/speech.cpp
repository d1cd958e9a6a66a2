#include "gallery/Room.h"
#include "speech/DialougeBox.h"
#include "village/people/CharacterManager.h"

namespace {

const gallery::Room speech{"说话",
                           {
                               {"DialougeBox::DoWord",
                                [](gallery::Stage& stage) {
                                    auto& box = stage.Make<DialougeBox>("DialougeBox");
                                    box.Object().SetActive(true);
                                    box.Object().SetLocalScale(0.75f);
                                    const auto villager = CharacterManager::Instance()->CharacterList.front();
                                    box.Start(
                                        box.DoWord(WordType::NPCWord, "今天的风里有稻子香。", villager));
                                    return villager->characterName;
                                }},
                           }};

} // namespace
