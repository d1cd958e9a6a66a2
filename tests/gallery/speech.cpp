/*
 * Builds the room 说话, which shows a villager's line in a dialogue box and a reply with a reward.
 */
#include "gallery/Room.h"
#include "speech/DialogeManeger.h"
#include "speech/DialougeBox.h"
#include "village/people/CharacterManager.h"

namespace {

const gallery::Room speech{
    "说话",
    {
        {"DialougeBox::DoWord",
         [](gallery::Stage& stage) {
             auto& box = stage.Make<DialougeBox>("DialougeBox");
             // Activated and scaled before the words start.
             box.Object().SetActive(true);
             box.Object().SetLocalScale(0.75f);
             // Needs at least one villager in the list.
             const auto villager = CharacterManager::Instance()->CharacterList.front();
             box.Start(box.DoWord(WordType::NPCWord, "今天的风里有稻子香。", villager));
             return villager->characterName;
         }},
        {"DialogeManeger::ShowDialogueAndShowReward",
         [](gallery::Stage&) {
             DialogeManeger& speech = *DialogeManeger::Instance();
             // The reward is stacked first, so that the dialogue below can show it.
             speech.RewardStackAdd("获得木材X2");
             speech.ShowDialogueAndShowReward(WordType::Myword, "回来的路上捡的。", "我");
             return "";
         }},
    }};

} // namespace
