/*
 * Ready-made steps that village activities are put together from: a speech with its reward, a dark
 * pause, checks and counts for the day, and gains. The functions keep no state; words come from
 * ActivityWords, daily counts and the kind of day from Today, goods from InventoryManager, and
 * skill, money and fame from Player. Tell runs through the whole chain: it hands out the gains of
 * the words, then queues the speech, and ActivityWords::Give comes back to Befriend here for the
 * closeness.
 */
#include "village/ActivitySteps.h"

#include "base/Expand.h"
#include "calendar/Today.h"
#include "goods/InventoryManager.h"
#include "speech/DialogeManeger.h"
#include "teacher/Player.h"
#include "ui/SoundManager.h"
#include "ui/UIPanelManager.h"
#include "village/ActivityWords.h"
#include "village/people/CharacterManager.h"

// The gains are given before the speech is queued, so they are already the player's when it shows
// its reward. GetToKnow has to read npcName before the speech is moved away in the last line.
void ActivitySteps::Tell(const std::string& words, Action afterwards) {
    const ActivityWords& table = World::Current().Get<ActivityWords>();
    table.Give(words);
    Speech speech = table.OneOf(words);
    speech.action = std::move(afterwards);
    speech.showReward = true;
    // Whoever gives thanks does not ask later who this is.
    if (speech.wordType == WordType::Character) DialogeManeger::Instance()->GetToKnow(speech.npcName);
    DialogeManeger::Instance()->ShowWhenFree(std::move(speech));
}

void ActivitySteps::TellAndOffer(const std::string& words, const std::string& about,
                                 std::vector<CenterOptionInform> choices) {
    Speech speech = World::Current().Get<ActivityWords>().OneOf(words);
    // Only the placeholder in the chosen line is filled in. Unlike Tell, this function gives
    // nothing from the table.
    speech.word = Expand::Replace(speech.word, "{货}", about);
    speech.showReward = true;
    speech.choices = std::move(choices);
    DialogeManeger::Instance()->ShowWhenFree(std::move(speech));
}

void ActivitySteps::Pause(Action before, Action after) {
    UIPanelManager::Instantce->VeryLongTimeActivity(std::move(before), {}, std::move(after), 0.3f,
                                                    BlackCoverType::普通);
}

bool ActivitySteps::OnceIn(int times) {
    return World::Current().Get<engine::Random>().Range(0, times) == 0;
}

// Checks against a limit of 1. The count is raised separately through CountToday, so an activity
// that is limited to once a day has to call both.
bool ActivitySteps::IsAllowedToday(GlobalString what) {
    return Today::Instance()->CheckGlobalTime(what, 1);
}

void ActivitySteps::CountToday(GlobalString what, int times) {
    Today::Instance()->AddGlobalTime(what, times);
}

bool ActivitySteps::AreChildrenAtHome() {
    const TimeProcess day = Today::Instance()->Timer.GetCurrentDayTimeProcess();
    return day == TimeProcess::假期最后一天 || day == TimeProcess::假期第一天 || day == TimeProcess::考试日;
}

// Level 3 is the first that is enough. A player without this property cannot do it.
bool ActivitySteps::CanCookForMany() {
    const PlayerProperty* cooking = Player::Instance()->GetPlayerProperty(PlayerPropertyType::厨);
    return cooking && cooking->CurrentLevel > 2;
}

// The stacks come out in the order of the calls below. Nothing is merged or filtered, so a kind
// added here must not overlap with another one, or its stacks would be listed twice.
Inventory::List ActivitySteps::WhatCanBeSold() {
    const Ref<InventoryManager> inventory = InventoryManager::Instance();
    Inventory::List stacks;
    const auto add = [&](auto kind) {
        for (const auto& stack : inventory->GetOneTypeInventory(kind)) stacks.push_back(stack);
    };
    add(FarmProduceType::蔬菜);
    add(FarmProduceType::鱼类);
    add(FarmProduceType::肉类);
    add(GoodType::可使用品);
    add(ConsumableType::药材);
    return stacks;
}

void ActivitySteps::Learn(PlayerPropertyType skill, int experience) {
    Player::Instance()->GainPlayerPropertyExperience(skill, experience, true);
}

void ActivitySteps::Befriend(const std::string& villager, int closeness) {
    // An unknown name changes nothing and only leaves a line in the log.
    if (const auto found = CharacterManager::Instance()->GetCharacter(villager))
        return found->GainRelationship(closeness);
    engine::log::Error("nobody here is called " + villager);
}

void ActivitySteps::GainMoney(int money) {
    Player::Instance()->GainMoneyAndDisplay(money);
}

void ActivitySteps::GainFame(int fame) {
    Player::Instance()->GainFameAndDisplay(fame);
}

void ActivitySteps::GainGood(const std::string& good, int amount) {
    InventoryManager::Instance()->GainGoodAndDisplay(good, amount);
}

// Changes Money directly instead of going through GainMoneyAndDisplay, which is why the sound is
// played here.
void ActivitySteps::GiveBack(int money) {
    SoundManager::Instance()->PlaySound("获得金钱", 0.5f);
    Player::Instance()->Money += money;
}
