/*
 * Raises a villager's Relationship in stages and copies the changing part of a villager into and
 * out of a save. A stage ends at the value the next Fetter asks for, and GainRelationship stops
 * there until the level has risen. What there is to tell goes to the speech manager, while a
 * thought is left with CharacterManager for the end of the talk.
 */
#include "village/people/Character.h"

#include "base/Expand.h"
#include "speech/DialogeManeger.h"
#include "village/people/CharacterManager.h"

namespace {

constexpr int Closest = 100;

std::string Part(const std::string& mode, std::size_t which) {
    const std::vector<std::string> parts = Expand::SplitStrInfo(mode);
    return which < parts.size() ? parts[which] : "";
}

std::string WhenOneGetsCloser(const Fetters& friendship) {
    return friendship.IsFettersUpgrade()
               ? "下次聊天时就能选它。"
               : "名声到了" + std::to_string(friendship.GetNextFetterFameNeed()) + "，聊天时就能选它。";
}

} // namespace

std::string CharacterStat::Key() const {
    return Part(statMode, 0);
}
std::string CharacterStat::Value() const {
    return Part(statMode, 1);
}

void Character::GainRelationship(int value) {
    if (!CharacterFetters) return engine::log::Error(characterName + " makes no friends");
    // Checked before the early returns as well, because somebody already at 100 never gets to the
    // check at the end.
    CharacterManager::Instance()->CheckAchivement();
    DialogeManeger& speech = *DialogeManeger::Instance();
    if (Relationship >= Closest) return speech.RewardStackAdd("好感度已满");
    const int limit = CharacterFetters->GetNextFetterRelationshipNeed();
    if (Relationship >= limit) return speech.RewardStackAdd("好感度暂时达到上限");
    // Once for each step of the friendship
    if (Relationship == CharacterFetters->ReachedRelationship() && limit <= Closest)
        CharacterManager::Instance()->ThoughtAfterTalk =
            "好感度到" + std::to_string(limit) + "，就能和" + characterName + "增进感情了。";
    Relationship += value;
    speech.RewardStackAdd("好感度增加+" + std::to_string(value));
    if (Relationship >= limit) {
        // With the next step at 20, 18 + 5 gives 23 and is cut back to 20. IsRelationshipUpdate
        // compares for equality and counts on this.
        Relationship = limit;
        speech.EventDisplayList.push_back(
            {RewardAndEventBoxEventType::StringEvent,
             "你和" + characterName + "的好感度暂时达到了上限。你们需要增进感情来解锁好感度的下一阶段。" +
                 WhenOneGetsCloser(*CharacterFetters)});
    }
    CharacterManager::Instance()->CheckAchivement();
}

bool Character::IsRelationshipUpdate() const {
    return CharacterFetters && CharacterFetters->GetNextFetterRelationshipNeed() == Relationship;
}

CharacterSaver Character::Save() const {
    return {characterName, Relationship, CharacterFetters ? CharacterFetters->CurrentLevel : 0,
            CurrentCharacterStat};
}

void Character::LoadCharacter(const CharacterSaver& saved) {
    if (CharacterFetters) {
        // The steps themselves aren't saved, so the villager must have been read from the table
        // before.
        Relationship = saved.Relationship;
        CharacterFetters->CurrentLevel = saved.FetterLevel;
    }
    CurrentCharacterStat = saved.CharacterCurrentStat;
}
