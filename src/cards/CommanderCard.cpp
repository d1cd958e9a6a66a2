/*
 * Gives a teaching tool its picture, its entry's text and its way to earn money, and lets the
 * builder fill in the common fields. Earnings go to the shared purse and are also noted on the
 * tool, so that whoever shows it can tell the player.
 */
#include "cards/CommanderCard.h"

#include "base/ResourceManager.h"
#include "cards/CardGameManager.h"

engine::SpritePointer CommanderCard::GetCommanderImg() const {
    const Ref<ResourceManager> resources = ResourceManager::Instance();
    SpritePointer picture;
    // A tool without a picture of its own falls through to the one of 白粉笔.
    if (resources->TryGetSpriteResourceByName(CommanderCardName + "_TeachingItem", picture)) return picture;
    return resources->GetSpriteResourceByName("白粉笔_TeachingItem");
}

void CommanderCard::Earn(int inspiration) {
    CardGameManager::Instance()->coinManager.ChangeMoney(inspiration);
    // Adds up over several earnings until ForgetNews sets it back to 0.
    earned += inspiration;
}

std::string CommanderCard::GetCommanderEntryStr(const CommanderCard& tool) {
    switch (tool.CommanderEntry) {
    case CommanderCardEntry::Rainbow:
        return "彩虹：所有卡牌，结算前分数+8";
    case CommanderCardEntry::Mutiply:
        return "叠加：所有卡牌，结算前倍数+6";
    case CommanderCardEntry::Viod:
        return "虚无：不占用教学工具格子。";
    case CommanderCardEntry::Replay:
        return "重演：所有卡牌，有50%概率结算次数+1";
    // No entry means no text, so the caller gets an empty string.
    case CommanderCardEntry::None:
        break;
    }
    return "";
}

CommanderCard::Builder& CommanderCard::Builder::SetCommonInfo(std::string name, std::string description,
                                                              Rarity rarity, CommanderCardEffectType type,
                                                              CommanderCountClearType countClearType) {
    commanderCard->CommanderCardName = std::move(name);
    commanderCard->CommanderCardDescription = std::move(description);
    commanderCard->CommanderRarity = rarity;
    // The selling value is the rarity's number: Normal 1, Rare 2, Epic 3.
    commanderCard->Value = static_cast<int>(rarity);
    commanderCard->type = type;
    commanderCard->countClearType = countClearType;
    return *this;
}
