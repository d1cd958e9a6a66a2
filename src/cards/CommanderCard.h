#pragma once

#include "cards/TeachingAid.h"
#include "engine/Sprite.h"

#include <memory>
#include <vector>

class DealtCard;

ENUMERATION(Rarity, Normal = 1, Rare = 2, Epic = 3)
// A tool that the teacher has to use, or one that helps by itself, as all of today's do.
ENUMERATION(CommanderCardEffectType, Active = 0, Passive = 1)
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
    using GetCourtEffection = std::function<std::string()>;

    std::string CommanderCardName;
    // With signs for what stands out: （numbers）, {moments}, and the tool's own words.
    std::string CommanderCardDescription;
    GetCourtEffection GetCountEffectValueDelegate;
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

    // What it sells for
    int Value = 1;

    engine::SpritePointer GetCommanderImg() const;
    void SetCommanderEntry(CommanderCardEntry entry) { CommanderEntry = entry; }
    static std::string GetCommanderEntryStr(const CommanderCard& tool);

    // What the tool did, to be told once by whoever shows it: it has acted without a card, or earned
    // something.
    bool hasNews = false;
    int earned = 0;

    void Earn(int inspiration);
    void ForgetNews() { hasNews = false, earned = 0; }

    // For whoever builds on it: a tool that is used on nothing, or on so many cards, if they suit it
    using TargetRule = std::function<bool(const std::vector<std::shared_ptr<DealtCard>>& cards)>;

    CommanderCardEffectType type = CommanderCardEffectType::Passive;
    std::function<bool(CommanderCard& tool)> NoneTargetActiveEffect;
    TargetRule SelectTargetRule;
    int TargetNum = 0;
    Effect SelectTargetActiveEffect;

    class Builder;
};

//     CommanderCard::Builder()
//         .SetCommonInfo("教鞭", "点到的卡牌（分数+8）", Rarity::Rare, CommanderCardEffectType::Active)
//         .SetSelectTargetActiveEffect(tools::Score(8).act)
//         .Build()
class CommanderCard::Builder {
public:
    Builder& SetCommonInfo(std::string name, std::string description, Rarity rarity,
                           CommanderCardEffectType type = CommanderCardEffectType::Passive,
                           CommanderCountClearType countClearType = CommanderCountClearType::NoCount);
    std::shared_ptr<CommanderCard> Build() const { return commanderCard; }

    // For whoever builds on it, in CommanderCardBuilder.cpp
    Builder& SetLock();
    Builder& SetCourtEffectDelegate(GetCourtEffection countText);
    Builder& SetPassiveEffect_OnActive(Effect effect);
    Builder& SetPassiveEffect_BeforeAttac(Effect effect);
    Builder& SetPassiveEffect_AfterAttac(Effect effect);
    Builder& SetOnGainEvent(CommanderEffectSaverType saverType, engine::Action gain, engine::Action lose);
    Builder& SetOnClassBegginEvent(engine::Action action);
    Builder& SetNoneTargetActiveEffect(std::function<bool(CommanderCard& tool)> effect);
    Builder& SetSelectTargetRule(int count, TargetRule rule);
    Builder& SetSelectTargetActiveEffect(Effect effect);

private:
    std::shared_ptr<CommanderCard> commanderCard = std::make_shared<CommanderCard>();
};

using CommanderCards = std::vector<std::shared_ptr<CommanderCard>>;
