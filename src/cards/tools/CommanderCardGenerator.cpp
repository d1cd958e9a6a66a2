/*
 * Turns the rows of the roster into finished tools and keeps them in commanderCards, which
 * CountRoster later reads, so Genearte has to run before it. The static helpers need no generator
 * object. They look things up in CardGameManager, above all in its two pools of marks, or work out
 * numbers and the wording for them.
 */
#include "cards/tools/CommanderCardGenerator.h"

#include "base/Expand.h"
#include "base/expand/Values.h"
#include "base/ResourceManager.h"
#include "cards/CardGameManager.h"
#include "cards/tools/Roster.h"
#include "engine/NumberText.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <numeric>

namespace {

// Attaches the parts in the order of the row and puts each of their numbers in place of the first
// # still left. A text with "+#" and "-#" and the numbers 2 and -1 shows +2 and -1, as it carries
// the sign itself. A number that finds no # is dropped, and a # without a number stays.
std::shared_ptr<CommanderCard> MakeTool(const tools::Row& row) {
    const auto tool = CommanderCard::Builder().SetCommonInfo(row.name, row.text, row.rarity).Build();
    std::string& text = tool->CommanderCardDescription;
    for (const tools::Part& part : row.parts) {
        part.attach(*tool);
        for (const float number : part.numbers) {
            const std::size_t place = text.find('#');
            if (place != std::string::npos) text.replace(place, 1, engine::GeneralText(std::abs(number)));
        }
    }
    return tool;
}

} // namespace

void CommanderCardGenerator::Genearte() {
    // Without this a second call would list the tools twice.
    commanderCards.clear();
    for (const tools::Row& row : tools::Roster()) commanderCards.push_back(MakeTool(row));
}

bool CommanderCardGenerator::CheckOneTurnDataPoolDontContains(const std::string& mark) {
    // Asking also leaves the mark, so a second call with the same mark gives false. Check first
    // whatever must not use up the mark.
    return Expand::AddNew(CardGameManager::Instance()->OneTurnDataPool, mark);
}

bool CommanderCardGenerator::CheckOneRoundDataPoolDontContains(const std::string& mark) {
    return Expand::AddNew(CardGameManager::Instance()->OneRoundDataPool, mark);
}

int CommanderCardGenerator::GetCommanderCardCount(const std::string& name) {
    const auto tool = CardGameManager::Instance()->GetCommanderCardByName(name);
    return tool ? std::max(0, tool->Count) : 0;
}

int CommanderCardGenerator::MutiplyBaseAttackValue(float units) {
    // Rounds to the nearest whole number: 0.3 units are 2.4 and give 2.
    return static_cast<int>(std::lround(units * 8));
}
int CommanderCardGenerator::MutiplyBaseMutiplyValue(float units) {
    return static_cast<int>(std::lround(units * 6));
}
std::string CommanderCardGenerator::MutiplyBaseAttack(float units) {
    return std::to_string(MutiplyBaseAttackValue(units));
}
std::string CommanderCardGenerator::MutiplyBaseMutiply(float units) {
    return std::to_string(MutiplyBaseMutiplyValue(units));
}

void CommanderCardGenerator::CountRoster() const {
    std::map<Rarity, int> count;
    for (const auto& tool : commanderCards) {
        ++count[tool->CommanderRarity];
        engine::SpritePointer picture;
        if (!ResourceManager::Instance()->TryGetSpriteResourceByName(
                tool->CommanderCardName + "_TeachingItem", picture))
            engine::log::Warning(tool->CommanderCardName + "没有sprite！");
    }
    engine::log::Warning("共有" + std::to_string(commanderCards.size()) +
                         "个小丑牌！普通:" + std::to_string(count[Rarity::Normal]) + "稀有：" +
                         std::to_string(count[Rarity::Rare]) + "独特:" + std::to_string(count[Rarity::Epic]));
}

std::string CommanderCardGenerator::GetOneTurnData(const std::string& about) {
    const std::vector<std::string>& marks = CardGameManager::Instance()->OneTurnDataPool;
    // The words may stand anywhere in a mark, so they must not turn up in unrelated ones.
    const auto mark = std::ranges::find_if(
        marks, [&](const std::string& each) { return each.find(about) != std::string::npos; });
    return mark == marks.end() ? "" : *mark;
}

// Cuts the sum at random places and takes the gaps between the cuts. {3, 0, 5} adds up to 8; with
// cuts at 6 and 2 the sorted 0, 2, 6, 8 give {2, 4, 2}. Expects a sum of 0 or more.
std::vector<int> CommanderCardGenerator::RedistributeWithSameSum(const std::vector<int>& numbers) {
    if (numbers.empty()) return {};
    const int sum = std::accumulate(numbers.begin(), numbers.end(), 0);
    engine::Generator chance = World::Current().Get<engine::Random>().Branch();
    std::vector<int> cuts{0};
    while (cuts.size() < numbers.size()) cuts.push_back(chance.Below(sum + 1));
    cuts.push_back(sum);
    std::ranges::sort(cuts);
    std::vector<int> parts(numbers.size());
    for (std::size_t i = 0; i < parts.size(); ++i) parts[i] = cuts[i + 1] - cuts[i];
    return parts;
}

NV_StudentBuff CommanderCardGenerator::QuickBuildOneDayBuff(StudentProperty property,
                                                            StudentBuffValueType valueType, double value) {
    return NV_StudentBuff::Builder().QuickBuild(property, valueType, value, 1);
}
