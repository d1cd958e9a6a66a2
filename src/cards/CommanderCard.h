#pragma once

#include "engine/Callback.h"
#include "engine/Describe.h"
#include "engine/Sprite.h"

#include <functional>
#include <memory>
#include <string>

class DealtCard;

// The number is also what a tool sells for.
ENUMERATION(Rarity, Normal = 1, Rare = 2, Epic = 3)
ENUMERATION(CommmanderCardStat, Unlock = 0, Lock = 1)
// When a tool's counter goes back to 0.
ENUMERATION(CommanderCountClearType, NoCount = 0, oneRound = 1, oneGame = 2, oneTurn = 3)
// Whether what happened when a tool or policy was gained has to happen again in a continued game.
ENUMERATION(CommanderEffectSaverType, NeedLoad = 0, DontNeedLoad = 1)
// A gift that some tools come with.
ENUMERATION(CommanderCardEntry, Rainbow = 0, Mutiply = 1, Viod = 2, Replay = 3, None = 4)

// A teaching tool on the teacher's desk, which helps the cards that are played. There is one record of each
// tool; to own it is to have it in the list of owned ones.
struct CommanderCard {
    // Answers whether it has done something for the card.
    using Effect = std::function<bool(DealtCard&)>;

    std::string CommanderCardName;
    // With signs for what stands out: （numbers）, {moments}, and the tool's own words.
    std::string CommanderCardDescription;
    std::function<std::string()> GetCountEffectValueDelegate;
    Rarity CommanderRarity = Rarity::Normal;
    CommmanderCardStat commmanderCardStat = CommmanderCardStat::Unlock;
    int Count = 0;
    CommanderCountClearType countClearType = CommanderCountClearType::NoCount;
    CommanderEffectSaverType effectSaverType = CommanderEffectSaverType::NeedLoad;
    CommanderCardEntry CommanderEntry = CommanderCardEntry::None;

    engine::Action OnGainEvent;
    engine::Action OnLoseEvent;
    engine::Action OnClassBeggingEvent;
    // Once for each played card, and around each of its settlements.
    Effect PassiveEffect_OnActive;
    Effect PassiveEffect_BeforeAttac;
    Effect PassiveEffect_AfterAttac;

    int Value() const { return static_cast<int>(CommanderRarity); }
    engine::SpritePointer GetCommanderImg() const;
    void SetCommanderEntry(CommanderCardEntry entry) { CommanderEntry = entry; }
    static std::string GetCommanderEntryStr(const CommanderCard& tool);

    DESCRIBE(CommanderCard, void, CommanderCardName, CommanderRarity, commmanderCardStat, countClearType)
};

using CommanderCards = std::vector<std::shared_ptr<CommanderCard>>;
