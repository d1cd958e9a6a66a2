#pragma once

#include "cards/TeachingAid.h"
#include "engine/Sprite.h"

#include <memory>
#include <vector>

class DealtCard;

// The number is also what a tool sells for.
ENUMERATION(Rarity, Normal = 1, Rare = 2, Epic = 3)
ENUMERATION(CommmanderCardStat, Unlock = 0, Lock = 1)
// When a tool's counter goes back to 0.
ENUMERATION(CommanderCountClearType, NoCount = 0, oneRound = 1, oneGame = 2, oneTurn = 3)
// A gift that some tools come with.
ENUMERATION(CommanderCardEntry, Rainbow = 0, Mutiply = 1, Viod = 2, Replay = 3, None = 4)

// A teaching tool on the teacher's desk, which helps the cards that are played. There is one record of each
// tool; to own it is to have it in the list of owned ones.
struct CommanderCard : TeachingAid {
    // Answers whether the tool has done something for the card.
    using Effect = std::function<bool(CommanderCard& tool, DealtCard& card)>;

    std::string CommanderCardName;
    // With signs for what stands out: （numbers）, {moments}, and the tool's own words.
    std::string CommanderCardDescription;
    std::function<std::string()> GetCountEffectValueDelegate;
    Rarity CommanderRarity = Rarity::Normal;
    CommmanderCardStat commmanderCardStat = CommmanderCardStat::Unlock;
    int Count = 0;
    CommanderCountClearType countClearType = CommanderCountClearType::NoCount;
    CommanderCardEntry CommanderEntry = CommanderCardEntry::None;

    engine::Action OnClassBeggingEvent;
    // Once for each played card, and around each of its settlements.
    Effect PassiveEffect_OnActive;
    Effect PassiveEffect_BeforeAttac;
    Effect PassiveEffect_AfterAttac;
    // Those of them that do the same whatever chance says, and change nothing but the cards of the play
    std::vector<Effect CommanderCard::*> sureEffects;

    int Value() const { return static_cast<int>(CommanderRarity); }
    engine::SpritePointer GetCommanderImg() const;
    void SetCommanderEntry(CommanderCardEntry entry) { CommanderEntry = entry; }
    static std::string GetCommanderEntryStr(const CommanderCard& tool);

    // What the tool did, to be told once by whoever shows it: it has acted without a card, or earned
    // something.
    bool hasNews = false;
    int earned = 0;

    void Earn(int inspiration);
    void ForgetNews() { hasNews = false, earned = 0; }
};

using CommanderCards = std::vector<std::shared_ptr<CommanderCard>>;
