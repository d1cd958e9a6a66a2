/*
 * Draws what a reward offers and carries out what is chosen from it. The type picks a row of
 * Forms, which fixes the deed, the number of picks and the text; the constructor then fills cards,
 * hands or tools to suit the deed. Choose and Fuse change the card game at once and call Count,
 * which writes the progress into the saved promise and closes it after the last pick. While a
 * promised reward is drawn, the game's chance is replaced by one seeded from the promise, so the
 * same offer comes back.
 */
#include "cards/Reward.h"

#include "base/Expand.h"
#include "base/RandomTool.h"
#include "cards/CardGameManager.h"
#include "engine/Random.h"
#include "engine/Record.h"
#include "pupils/StudentAndCourseManager.h"
#include "ui/UIManager.h"

#include <algorithm>
#include <map>

namespace {

using Deed = Reward::Deed;

struct Form {
    Deed deed;
    // With 0 the reward is over from the start, so there is nothing to choose, only to look at.
    int picks;
    // [N] is how much is offered, [n] how much of it may still be chosen.
    const char* content;
    // Instead of the number that was promised
    int offers = 0;
    // How many of the new cards know a word, or of the tools come with a gift
    float improved = 0;
};

// In the order of RewardPanelType
const Form Forms[]{
    {Deed::Gain, 1, "从[N]张教学牌中获得[n]张", 0, 0.6f},
    {Deed::Remove, 1, "选择[n]张你的教学牌并移除。"},
    {Deed::Train, 1, "选择1张教学牌精进，使其获得<color=red>[词]</color>"},
    {Deed::Gain, 2, "从[N]张教学牌中获得[n]张", 0, 0.6f},
    {Deed::Remove, 2, "选择[n]张你的教学牌并移除。"},
    {Deed::Fuse, 1, "选择2张你的教学牌融会贯通。"},
    {Deed::Copy, 1, "选择1张你的教学牌复制一张。"},
    {Deed::LevelUp, 1, "选择[n]个牌型并升级。"},
    {Deed::LevelUp, 2, "选择[n]个牌型并升级。", 5},
    {Deed::Take, 1, "从[N]个教学工具中选择[n]个。"},
    {Deed::Take, 2, "从[N]个教学工具中选择[n]个。", 4},
    {Deed::Look, 0, "何厂长给你从城里采购回来了这些新教学工具。"},
    {Deed::Gain, 1, "从[N]张强化教学牌中获得[n]张", 0, 1},
    {Deed::Gain, 2, "从[N]张强化教学牌中获得[n]张", 0, 1},
    {Deed::Take, 1, "从[N]个强化教学工具中选择[n]个。", 4, 1},
    {Deed::Look, 0, ""},
    {Deed::LevelUp, 3, "选择[n]个牌型并升级。", 5},
};

// The enum's number is the index, so a new type needs its row at the same place: Fusion = 5 reads
// the sixth row.
const Form& FormOf(RewardPanelType type) {
    return Forms[static_cast<std::size_t>(type)];
}

// For as long as it lives, chance belongs to the promise. After each choice the rest is drawn anew.
class PromisedLuck {
public:
    explicit PromisedLuck(const PromisedReward& promise) {
        // Going through 32 unsigned bits keeps a negative seed from spreading its sign, and the
        // sum has room in 64 bits: seed -1 with nothing taken gives 4294967296. Each choice raises
        // taken and so leads to another draw.
        const std::uint64_t seed = static_cast<std::uint32_t>(promise.seed) + std::uint64_t{1} +
                                   static_cast<std::uint32_t>(promise.taken);
        chance.SetState(engine::Generator(seed));
        // The remainder stays below a billion and therefore fits an int; 4294967296 becomes
        // 294967296.
        Expand::thisGameSeed() = static_cast<int>(seed % 1'000'000'000);
    }
    // Puts both sources of chance back, so that looking at a promise does not shift any later draw
    // in the game.
    ~PromisedLuck() {
        chance.SetState(before);
        Expand::thisGameSeed() = seedBefore;
    }
    PromisedLuck(const PromisedLuck&) = delete;
    PromisedLuck& operator=(const PromisedLuck&) = delete;

private:
    // The order of these members matters: before reads from chance, and both old values are saved
    // by their initialisers before the constructor's body overwrites them.
    engine::Random& chance = engine::World::Current().Get<engine::Random>();
    engine::Generator before = chance.State();
    int seedBefore = Expand::thisGameSeed();
};

// Always in the same order, however they were shuffled
GameCards InOrder(const GameCards& cards) {
    // Sorted by their JSON text. A multimap keeps cards with equal text, where a map would lose
    // all but one of them. Without a fixed order the same seed could pick other cards after a
    // shuffle.
    std::multimap<std::string, std::shared_ptr<GameCard>> byText;
    for (const auto& card : cards) byText.emplace(engine::WriteJson(engine::ToJson(*card)), card);
    GameCards ordered;
    for (const auto& [text, card] : byText) ordered.push_back(card);
    return ordered;
}

// In a lesson the deck may have run out; then the pile becomes the deck, as when cards are drawn.
const GameCards& Deck() {
    // Even a mere question such as IsPossible can therefore refill an empty deck.
    if (CardGame().MyCards.empty()) CardGame().ResetCards();
    return CardGame().MyCards;
}

bool IsUnfused(const std::shared_ptr<GameCard>& card) {
    return card->starLevel == 0;
}

// Those that know the fewest words, and not this one if that can be avoided.
GameCards CardsToTrain(const CardBuff& word) {
    GameCards cards = InOrder(Deck());
    // Cards that know the word are dropped only if at least one does not; otherwise nothing would
    // be left to train.
    if (std::ranges::any_of(cards, [&](const auto& card) { return !card->CheckHasBuff(word); }))
        std::erase_if(cards, [&](const auto& card) { return card->CheckHasBuff(word); });
    // With word counts of 2, 0, 1 and 0, fewest ends at 0 and the two cards without words remain.
    // An empty deck gives an empty list.
    int fewest = 100;
    for (const auto& card : cards) fewest = std::min(fewest, card->HasNormalBuffNum());
    std::erase_if(cards, [=](const auto& card) { return card->HasNormalBuffNum() > fewest; });
    return cards;
}

// As many as can be read at once; the others wait for the next time.
CommanderCards OrderedTools() {
    constexpr std::ptrdiff_t MostInAParcel = 4;
    // A reference to the saved list, so the erase below really takes the names off it. Of six
    // names the first four go now and two stay for the next parcel; a name without a tool is used
    // up as well.
    std::vector<std::string>& names =
        StudentAndCourseManager::Instance()->studentAndCourseData.todayOrderTeachItemName;
    const auto end = names.begin() + std::min(std::ssize(names), MostInAParcel);
    CommanderCards tools;
    for (auto name = names.begin(); name != end; ++name) {
        if (const auto tool = CardGame().GetCommanderCardByNameInAllCommander(*name)) tools.push_back(tool);
    }
    names.erase(names.begin(), end);
    return tools;
}

std::size_t CountLockedTools() {
    return static_cast<std::size_t>(std::ranges::count_if(CardGame().AllCommanders, [](const auto& tool) {
        return !CardGame().CheckCommanderIsUnlock(tool->CommanderCardName);
    }));
}

// Tests and removes in one step: false means the item was not on offer, and the list is unchanged.
template<class List, class Item>
bool TakeOut(List& list, const Item& item) {
    return std::erase(list, item) > 0;
}

} // namespace

bool Reward::IsPossible(RewardPanelType type) {
    switch (FormOf(type).deed) {
    case Deed::Fuse:
        return std::ranges::count_if(Deck(), IsUnfused) >= 2;
    // Strictly more than the picks, so at least one card stays: SendTwo needs three cards, not
    // two.
    case Deed::Remove:
        // Without cards no lesson would ever end.
        return static_cast<int>(Deck().size()) > FormOf(type).picks;
    case Deed::Train:
    case Deed::Copy:
        return !Deck().empty();
    default:
        return true;
    }
}

Reward::Reward(RewardPanelType type, int cardNum)
    : type(type), cardNum(FormOf(type).offers > 0 ? FormOf(type).offers : cardNum) {
    const PromisedReward* promise = CardGame().FindPromise(type);
    // Lives until the constructor ends, so everything drawn below uses the promised chance.
    // Without a promise it stays empty and ordinary chance applies.
    std::optional<PromisedLuck> luck;
    if (promise) {
        taken = promise->taken;
        isPaid = promise->isPaid;
        luck.emplace(*promise);
    }
    // Drawn first and for every type: CardsToTrain needs the word, and moving this draw would
    // change what a saved seed offers.
    cardBuff = CardBuff::RandomOne();
    const Deed deed = GetDeed();
    if (deed == Deed::LevelUp) {
        // The parameter cardNum hides the member and still holds the promised number; this-> takes
        // the one that the form may have replaced. Update2CardType offers 5 whatever was passed.
        for (const CardTypeValue& value :
             RandomTool::RandomOutFromList(CardGame().cardTypeValues, this->cardNum))
            hands.push_back(value.cardType);
    } else if (deed == Deed::Take) {
        DrawTools(this->cardNum);
    } else if (type == RewardPanelType::ShowTeachItemReward) {
        tools = OrderedTools();
    } else if (deed != Deed::Look) {
        DrawCards();
    }
}

Reward::Deed Reward::GetDeed() const {
    return FormOf(type).deed;
}

void Reward::DrawCards() {
    const Deed deed = GetDeed();
    // Gain takes new cards from the whole game, so it needs no list of the teacher's own.
    GameCards mine = deed == Deed::Gain    ? GameCards{}
                     : deed == Deed::Train ? CardsToTrain(*cardBuff)
                                           : InOrder(Deck());
    if (deed == Deed::Fuse) std::erase_if(mine, std::not_fn(IsUnfused));
    // Only Fuse takes a drawn card out of the list; for the other deeds on the deck the same card
    // may come up twice. When no card is found the offer stays shorter: four unfused cards give
    // four, even if seven were promised.
    for (int i = 0; i < cardNum; ++i) {
        const auto card = deed == Deed::Gain ? CardGame().GetCardInAllCards() : Expand::GetRandomOne(mine);
        if (!card) return;
        // A card cannot be joined with itself.
        if (deed == Deed::Fuse) std::erase(mine, card);
        cards.push_back(std::make_shared<DealtCard>(card));
        if (deed == Deed::Gain && RandomTool::CheckRandom(FormOf(type).improved))
            cards.back()->AddBuff(CardBuff::RandomOne());
    }
}

// A draw finds nothing when there is no tool as rare as it wanted.
void Reward::DrawTools(int count) {
    // GetCommanderCard gives either the full count or nothing, so asking for more tools than there
    // are would keep the loop below running forever.
    count = std::min(count, static_cast<int>(CardGame().GetToolsToHave().size()));
    while (count > 0 && tools.empty()) tools = CardGame().GetCommanderCard(count);
    // For improved tools a new entry replaces the one that GetCommanderCard has just set.
    if (FormOf(type).improved == 0) return;
    for (const auto& tool : tools) tool->SetCommanderEntry(CardGameManager::getRandomCardEntry());
}

std::string Reward::Content() const {
    const std::size_t offered = cards.size() + hands.size() + tools.size();
    std::string content = Expand::Replace(FormOf(type).content, "[N]", std::to_string(offered));
    // At least 1, so the text does not fall to 0 once the last choice is made. With two picks it
    // reads 2, and then 1 after the first.
    content = Expand::Replace(content, "[n]", std::to_string(std::max(1, FormOf(type).picks - taken)));
    return Expand::Replace(content, "[词]", cardBuff->BuffName);
}

std::string Reward::SubContent() const {
    if (type == RewardPanelType::TrainOne) return cardBuff->BuffName + "：" + cardBuff->BuffDescription;
    if (type == RewardPanelType::Fusion) return "融合后的卡牌，序号取两者最高，其它所有属性将直接相加。";
    if (type == RewardPanelType::ShowTeachItemReward)
        return "从现在开始，这些教学工具会在教学玩法中出现了。<color=red>（还有" +
               std::to_string(CountLockedTools()) + "个教学工具待解锁）</color>";
    return "";
}

std::shared_ptr<DealtCard> Reward::Choose(std::shared_ptr<DealtCard> card) {
    // Compared by pointer: only a card from this very offer is accepted, not another DealtCard
    // around the same GameCard.
    if (IsOver() || std::ranges::find(cards, card) == cards.end()) return nullptr;
    std::shared_ptr<DealtCard> result = card;
    switch (GetDeed()) {
    case Deed::Gain:
        CardGame().AddCardToMyCards(card->Card);
        break;
    case Deed::Remove:
        // It may lie there twice.
        std::erase_if(cards, [&](const auto& each) { return each->Card == card->Card; });
        std::erase(CardGame().MyCards, card->Card);
        break;
    case Deed::Train:
        // Leaves before Count, so a word that the card does not accept uses up no pick.
        if (!card->AddBuff(cardBuff)) return nullptr;
        break;
    case Deed::Copy:
        // The clone gets a DealtCard of its own; the original stays in the deck as it was.
        result = std::make_shared<DealtCard>(CardGameManager::CloneCard(*card->Card));
        CardGame().AddCardToMyCards(result->Card);
        break;
    default:
        return nullptr;
    }
    std::erase(cards, card);
    Count();
    return result;
}

std::shared_ptr<DealtCard> Reward::Fuse(std::shared_ptr<DealtCard> first, std::shared_ptr<DealtCard> second) {
    // The same card given twice is turned away here, before TakeOut changes the offer.
    if (IsOver() || GetDeed() != Deed::Fuse || first == second) return nullptr;
    if (!TakeOut(cards, first) || !TakeOut(cards, second)) return nullptr;
    Count();
    return std::make_shared<DealtCard>(CardGame().FusionCard(first->Card, second->Card));
}

bool Reward::Choose(CardType hand) {
    // No deed needs checking, since hands is filled for LevelUp alone.
    if (IsOver() || !TakeOut(hands, hand)) return false;
    CardGame().LevelUpCardType(hand, 1);
    Count();
    return true;
}

bool Reward::Choose(std::shared_ptr<CommanderCard> tool) {
    if (IsOver() || GetDeed() != Deed::Take || std::ranges::find(tools, tool) == tools.end()) return false;
    // Asked before AddCommander, whose result is not looked at. A refused tool stays on offer and
    // can be chosen once there is room.
    if (CardGame().CheckCommanderIsFull(*tool)) {
        UIManager::Instance()->ShowWarning("教学工具栏已满！需要先回收才可以继续获取！");
        return false;
    }
    CardGame().AddCommander(tool);
    std::erase(tools, tool);
    Count();
    return true;
}

bool Reward::IsOver() const {
    return taken >= FormOf(type).picks;
}

void Reward::Leave() {
    // Makes IsOver true, so this object accepts no further choice.
    taken = FormOf(type).picks;
    CardGame().KeepPromise(type);
}

void Reward::Count() {
    ++taken;
    // Looked up anew each time. The saved number makes a Reward that is opened later go on from
    // here: after the first of GainTwo's two picks it starts with taken = 1, and the second pick
    // closes the promise.
    if (PromisedReward* promise = CardGame().FindPromise(type)) promise->taken = taken;
    if (IsOver()) CardGame().KeepPromise(type);
}
