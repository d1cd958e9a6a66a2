/*
 * Fills the list of tools from the TeachingTools table, one shared record for each row read, with
 * the table's short column names matched to the fields of CommanderCard.
 */
#include "cards/CommanderCardGenerator.h"

#include "base/ResourceManager.h"
#include "engine/Record.h"

void CommanderCardGenerator::Genearte() {
    // Without this a second call would list the tools twice.
    commanderCards.clear();
    const engine::Columns columns{{"Name", "CommanderCardName"},
                                  {"Rarity", "CommanderRarity"},
                                  {"Counts", "countClearType"},
                                  {"State", "commmanderCardStat"}};
    const engine::Json table = ResourceManager::Instance()->ReadJsonData("TeachingTools");
    for (CommanderCard& tool : engine::ReadTable<CommanderCard>("TeachingTools", table, columns))
        commanderCards.push_back(std::make_shared<CommanderCard>(std::move(tool)));
}
