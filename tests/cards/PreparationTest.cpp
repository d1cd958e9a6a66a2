// Preparing lessons: whoever pays gets something, and whoever gets nothing keeps the price.

#include "cards/Preparation.h"

#include "base/Expand.h"
#include "base/SaverManager.h"
#include "calendar/Today.h"
#include "cards/CardGameManager.h"
#include "engine/Record.h"
#include "pupils/StudentAndCourseManager.h"
#include "support/Calendar.h"
#include "support/GamePlayer.h"

#include <gtest/gtest.h>

#include <set>

namespace {

// Orders each preparation service with real money, then follows the promise it yields into a
// Reward, takes one of the offers and looks at what the game holds afterwards. The same objects
// also serve for the catalogue, crystals, policies and rising prices. All tests work on the
// singletons behind game and desk, so money, promises and prices set by one step are still there
// for the next. After a restart these references must not be used again; the instance has to be
// fetched anew.
class PreparingLessons : public testing::Test {
protected:
    support::GamePlayer play;
    CardGameManager& game = *CardGameManager::Instance();
    BeikeData& desk = game.beikeData;

    // Draws the desk again until the action is on it, and does nothing if it is there already.
    // After 1000 vain tries it gives up silently, so the caller notices only when its order is
    // refused.
    void Offer(BeikeAction action) {
        for (int tries = 0; tries < 1000 && !Preparation::IsOffered(action); ++tries) desk.ResetTodayCost();
    }
};

// Takes the last offer of whichever list is filled, asking hands first, then tools, then cards. A
// fusion needs two cards at once, the first two. Something must be on offer, since the card lists
// are read without looking whether they are empty.
bool Choose(Reward& reward) {
    if (!reward.hands.empty()) return reward.Choose(reward.hands.back());
    if (!reward.tools.empty()) return reward.Choose(reward.tools.back());
    if (reward.GetDeed() == Reward::Deed::Fuse)
        return reward.Fuse(reward.cards[0], reward.cards[1]) != nullptr;
    return reward.Choose(reward.cards.back()) != nullptr;
}

} // namespace

TEST_F(PreparingLessons, EachServiceGivesWhatWasPaidFor) {
    const struct {
        BeikeAction action;
        // Here cards is the change in the size of the deck: a copy adds 1, training leaves it at
        // 0, and a fusion turns two cards into one, which makes -1.
        int price, offers, cards;
    } cases[]{{BeikeAction::Hire, 5, 5, 1},           {BeikeAction::Send, 6, 5, -1},
              {BeikeAction::Train, 5, 5, 0},          {BeikeAction::Fusion, 10, 7, -1},
              {BeikeAction::Copy, 8, 5, 1},           {BeikeAction::RandomGainTeachItem, 8, 2, 0},
              {BeikeAction::UpgradeCardType, 5, 3, 0}};
    for (const auto& each : cases) {
        SCOPED_TRACE(engine::NameOf(each.action));
        Offer(each.action);
        // Three of the services leave the number of cards as it was, so the count alone cannot
        // show that the choice did anything. The saved text has to differ from this one as well.
        const std::string before = game.Save()[0].value;
        // One coin short must be refused and the exact price accepted, which leaves 0. For a price
        // of 5 that means 4 fails and 5 works.
        game.coinManager.money = each.price - 1;
        EXPECT_FALSE(Preparation::Order(each.action));
        game.coinManager.money = each.price;
        const auto promise = Preparation::Order(each.action);
        ASSERT_TRUE(promise);
        EXPECT_EQ(game.coinManager.money, 0);
        // 99 is above every price in the table, so the next refusal cannot come from a lack of
        // money.
        game.coinManager.money = 99;
        EXPECT_FALSE(Preparation::Order(each.action)) << "once a day";

        const std::size_t cards = game.MyCards.size();
        Reward reward(promise->rewardPanelType, promise->CardNum);
        EXPECT_EQ(reward.cards.size() + reward.hands.size() + reward.tools.size(),
                  static_cast<std::size_t>(each.offers));
        // The promise stays in the game while the offers lie open and goes only when the choice is
        // done. That lets an interrupted choice be taken up again.
        EXPECT_EQ(game.promisedRewards.size(), 1u);
        EXPECT_TRUE(Choose(reward) && reward.IsOver());
        // The -1 becomes the largest size_t, and the unsigned sum wraps round to the right result:
        // 10 cards and -1 give 9.
        EXPECT_EQ(game.MyCards.size(), cards + static_cast<std::size_t>(each.cards));
        EXPECT_NE(game.Save()[0].value, before);
        EXPECT_TRUE(game.promisedRewards.empty());
    }
}

TEST_F(PreparingLessons, AToolThatChangesThePricesDoesSoAtOnce) {
    // Later values are compared as differences from these two, so the test does not depend on what
    // a refresh or a fusion usually costs.
    const int price = Preparation::RefreshPrice(), uses = desk.FusionPosCount;
    const auto now = [&] {
        return std::pair(Preparation::RefreshPrice() - price, desk.FusionPosCount - uses);
    };
    const auto abacus = game.GetCommanderCardByNameInAllCommander("算盘");
    const auto book = game.GetCommanderCardByNameInAllCommander("备用教材");
    game.AddCommander(abacus);
    EXPECT_EQ(now(), std::pair(-3, 0));
    game.AddCommander(book);
    EXPECT_EQ(now(), std::pair(-3, 1));
    // The night has counted them already.
    game.DayPass();
    // Passing the night must not apply the tools a second time: the refresh stays 3 cheaper, not
    // 6, and there is one more fusion, not two.
    EXPECT_EQ(now(), std::pair(-3, 1));
    game.RemoveCommander(abacus);
    game.RemoveCommander(book);
    EXPECT_EQ(now(), std::pair(0, 0));
}

TEST_F(PreparingLessons, APolicyTellsWhichLessonsItHelps) {
    Today& today = *Today::Instance();
    const struct {
        // The table names the year first, while SetDate takes the day first. The first two rows
        // differ only in the time of day: in the morning the day's own lesson still counts, which
        // makes 4 instead of 3.
        int year, day;
        SaverPoint now;
        int days, lessons;
    } cases[]{{1, 1, SaverPoint::FreeAcion, 4, 3}, {1, 1, SaverPoint::Morning, 4, 4},
              {1, 4, SaverPoint::FreeAcion, 4, 1}, {2, 5, SaverPoint::FreeAcion, 4, 0},
              {2, 7, SaverPoint::FreeAcion, 4, 2}, {3, 5, SaverPoint::FreeAcion, 8, 0}};
    for (const auto& each : cases) {
        support::SetDate(each.day, each.year);
        today.CurrentGameStat = each.now;
        EXPECT_EQ(Preparation::LessonsWithin(each.days), each.lessons) << each.year << " " << each.day;
    }
}

// Each night that is told of pays, and no other.
TEST_F(PreparingLessons, APolicyTellsWhichNightsItPays) {
    // A night counts as paid when the daily gain is above this value, so it must be read before
    // the policy is gained.
    const int usual = game.CaculateInspoDaliyGain();
    const auto policy = game.GetArtifactByName("启发式教学");
    policy->InitThis();
    EXPECT_EQ(Preparation::NightsWithin(*policy, policy->ExistDay), "，能算2晚");
    ASSERT_TRUE(game.GainArtifact(policy));
    int nights = 0;
    // Four nights are tried although two are promised, so that a policy that pays too long is
    // noticed too.
    for (int night = 0; night < 4; ++night) {
        game.ArtifactDayPass();
        nights += game.CaculateInspoDaliyGain() > usual;
    }
    EXPECT_EQ(nights, 2);
    EXPECT_EQ(Preparation::NightsWithin(*game.GetArtifactByName("追赶进度"), 4), "");
}

TEST_F(PreparingLessons, WhoeverLeavesInTheMiddleFindsTheRest) {
    game.promisedRewards = {{RewardPanelType::SendTwo, 5}, {RewardPanelType::Copy, 5}};
    // Sending two takes two choices. Only one is made before the game is saved, so the promise is
    // half kept when the game restarts.
    Reward first(RewardPanelType::SendTwo, 5);
    EXPECT_TRUE(Choose(first));
    ASSERT_TRUE(SaverManager::Instance()->SaverCurrentGameData());
    play.Restart();
    CardGameManager& again = *CardGameManager::Instance();
    again.LoadSaver();
    ASSERT_EQ(again.promisedRewards.size(), 2u);
    // The loaded promise remembers the choice already made, so one more ends it. With a fresh
    // start it would ask for two again.
    Reward rest(RewardPanelType::SendTwo, 5);
    EXPECT_TRUE(Choose(rest) && rest.IsOver());
    EXPECT_EQ(again.MyCards.size(), 50u);
    // Leaving gives up the promise without taking a card; otherwise it would still be waiting.
    Reward(RewardPanelType::Copy, 5).Leave();
    EXPECT_TRUE(again.promisedRewards.empty());
}

TEST_F(PreparingLessons, WhoeverDislikesAnOfferFindsItAgain) {
    const auto offers = [](RewardPanelType type) {
        const Reward reward(type, 5);
        // The buff is read for every type of reward, so each Reward needs one, even where it
        // offers only hands or tools.
        std::string text = reward.cardBuff->BuffName;
        for (const auto& card : reward.cards) text += " " + engine::WriteJson(engine::ToJson(*card->Card));
        for (const CardType hand : reward.hands) text += " " + engine::NameOf(hand);
        for (const auto& tool : reward.tools)
            text += " " + tool->CommanderCardName + engine::NameOf(tool->CommanderEntry);
        return text;
    };
    for (const auto& type : EnumerationValues(RewardPanelType{})) {
        game.promisedRewards.clear();
        const int seed = Expand::thisGameSeed();
        game.Promise({type.value, 5});
        const std::string first = offers(type.value);
        game.ResetCards();
        // The cards are reset and the seed is moved on before the second look. The offers must
        // stay the same, so they may depend only on what was settled when the promise was made.
        Expand::thisGameSeed() += 3;
        EXPECT_EQ(offers(type.value), first) << type.name;

        // With the old seed back and the promise made again, the same offers must come. Loading a
        // save and paying once more therefore brings no better draw.
        Expand::thisGameSeed() = seed;
        game.promisedRewards.clear();
        game.Promise({type.value, 5});
        EXPECT_EQ(offers(type.value), first) << type.name << ", bought once more from the same save";
    }
}

TEST_F(PreparingLessons, CardsAreNeverTooFewForWhatWasPaid) {
    const auto costs = [&](BeikeAction action) {
        Offer(action);
        game.coinManager.money = 50;
        const bool isOrdered = Preparation::Order(action).has_value();
        // Returns what was really taken, with 0 for a refused order, so a refusal that still cost
        // money would slip through here as 0.
        return isOrdered ? 50 - game.coinManager.money : 0;
    };
    game.MyCards = {game.MyCards[0], game.MyCards[1]};
    game.MyCards[0]->starLevel = 1;
    EXPECT_EQ(costs(BeikeAction::Fusion), 0);
    EXPECT_GT(costs(BeikeAction::Send), 0);
    // The lambda ends the life of the reward before the next order is placed. Its choice sends one
    // of the two cards away and leaves a single one.
    EXPECT_TRUE([&] {
        Reward reward(RewardPanelType::SendOne, 5);
        return Choose(reward);
    }());
    EXPECT_EQ(costs(BeikeAction::Send), 0) << "the last card stays";

    // In a lesson all cards may lie on the pile.
    std::swap(game.MyCards, game.DropCards);
    EXPECT_EQ(Reward(RewardPanelType::Copy, 5).cards.size(), 5u);
}

TEST_F(PreparingLessons, ATrainedCardAlwaysLearnsSomething) {
    for (const auto& card : game.MyCards) card->AddBuff(CardBuff::RandomOne());
    game.MyCards[7]->AddBuff(CardBuff::QuickGeneratorCustomBuff(CardTypeEffectType::PointAdd, 1));
    // The cards are drawn by chance, so the training is repeated 50 times on the same deck. Words
    // pile up meanwhile, and each round must still add exactly one.
    for (int i = 0; i < 50; ++i) {
        Reward reward(RewardPanelType::TrainOne, 3);
        const std::shared_ptr<GameCard> card = reward.cards[0]->Card;
        const int words = card->HasNormalBuffNum();
        EXPECT_TRUE(reward.Choose(reward.cards[0]));
        EXPECT_EQ(card->HasNormalBuffNum(), words + 1);
    }
}

TEST_F(PreparingLessons, ADrawOfToolsAlwaysFindsSome) {
    // Collects the different sizes seen in 200 draws. A set with a single member means that the
    // number of offers never varied.
    const auto sizes = [](RewardPanelType type, int number) {
        std::set<std::size_t> found;
        for (int i = 0; i < 200; ++i) found.insert(Reward(type, number).tools.size());
        return found;
    };
    // The teacher has all that is rare.
    for (const auto& tool : game.GetToolsToHave()) {
        if (tool->CommanderRarity != Rarity::Normal) game.AddCommanderImmediatly(tool);
    }
    EXPECT_EQ(sizes(RewardPanelType::SelectTeachItem2To1, 2), std::set<std::size_t>{2});
    // The second argument is not the number of offers: here 3 goes with four tools.
    EXPECT_EQ(sizes(RewardPanelType::SelectTeachItem4To2, 3), std::set<std::size_t>{4});
    for (const auto& tool : Reward(RewardPanelType::SelectGoodTeachItem4To1, 4).tools)
        EXPECT_NE(tool->CommanderEntry, CommanderCardEntry::None);
    while (game.GetToolsToHave().size() > 1) game.AddCommanderImmediatly(game.GetToolsToHave().front());
    // With one tool left to have, the draw shrinks to one offer instead of showing the same tool
    // twice.
    EXPECT_EQ(sizes(RewardPanelType::SelectTeachItem2To1, 2), std::set<std::size_t>{1});

    Reward reward(RewardPanelType::SelectTeachItem2To1, 2);
    EXPECT_FALSE(reward.Choose(reward.tools[0])) << "there is no room";
    // The refused choice has not used up the reward, so the same tool can be taken as soon as
    // there is room.
    game.MyCommanders.clear();
    EXPECT_TRUE(reward.Choose(reward.tools[0]));
}

TEST_F(PreparingLessons, AParcelTellsOfEveryOrderedToolOnce) {
    auto& ordered = StudentAndCourseManager::Instance()->studentAndCourseData.todayOrderTeachItemName;
    for (int i = 0; i < 8; ++i) ordered.push_back(game.AllCommanders[i]->CommanderCardName);
    std::set<std::shared_ptr<CommanderCard>> told;
    // Eight ordered tools come in two parcels of four, and the third is empty. The set reaches 8
    // only if no tool was told of twice.
    for (const std::size_t expected : {4u, 4u, 0u}) {
        const Reward parcel(RewardPanelType::ShowTeachItemReward, 1);
        EXPECT_EQ(parcel.tools.size(), expected);
        told.insert(parcel.tools.begin(), parcel.tools.end());
    }
    EXPECT_EQ(told.size(), 8u);
}

TEST_F(PreparingLessons, TheCatalogueSellsEachOfferOnce) {
    // Both offers are noted before buying, because the sale takes them out of the catalogue.
    const auto tool = Preparation::OfferedTool();
    const auto policy = Preparation::OfferedPolicy();
    ASSERT_TRUE(tool && policy);
    game.coinManager.money = desk.ManagerCost + desk.ArtifactCost;
    EXPECT_TRUE(Preparation::BuyItem() && Preparation::BuyArtifact());
    EXPECT_EQ(game.coinManager.money, 0);
    EXPECT_EQ(game.MyCommanders, CommanderCards{tool});
    EXPECT_EQ(policy->CurrentExistDay, policy->ExistDay);
    game.coinManager.money = 99;
    EXPECT_FALSE(Preparation::BuyItem() || Preparation::BuyArtifact());

    desk.ResetTodayCost();
    Today::Instance()->gameConst.MaxCommanderCapacityAddition = -4;
    game.ArtifactNum = 1;
    desk.commanderEntry = CommanderCardEntry::None;
    // Both purchases are tried here, since || goes on after a false. The money must be untouched
    // afterwards, so room is checked before anything is paid.
    EXPECT_FALSE(Preparation::BuyItem() || Preparation::BuyArtifact()) << "there is no room";
    EXPECT_EQ(game.coinManager.money, 99);
}

TEST_F(PreparingLessons, CrystalsKeepInspirationForTheNextClass) {
    game.coinManager.money = 50;
    ASSERT_TRUE(Preparation::ConvertToCrystal());
    game.NewGame();
    EXPECT_TRUE(Preparation::MeltCrystal());
    // The whole CoinManager is compared: the inspiration left over from the old class is gone, and
    // the melted crystal has been used up.
    EXPECT_EQ(game.coinManager, CoinManager(Preparation::InspirationOfACrystal));
    EXPECT_FALSE(Preparation::MeltCrystal());
    EXPECT_LT(Preparation::InspirationOfACrystal, desk.CurrentDaychangesformCost) << "it pays to wait";
}

TEST_F(PreparingLessons, PricesRiseUntilTheNextDay) {
    game.coinManager.money = 100;
    desk.CurrentDaychangesformCost = 9;
    EXPECT_TRUE(Preparation::ConvertToCrystal() && Preparation::ConvertToCrystal());
    EXPECT_TRUE(Preparation::RefleshTeachingItem() && Preparation::RefleshTeachingItem());
    EXPECT_TRUE(Preparation::ConvertToCrystal());
    // Each of the two prices climbs by 1 per use, without moving the other: converting costs 9, 10
    // and, after two refreshes at 6 and 7, 11. Together that is 43.
    EXPECT_EQ(game.coinManager.money, 100 - 9 - 10 - 6 - 7 - 11);
    EXPECT_EQ(game.coinManager.crystal, 3);

    game.AddCommander(game.GetCommanderCardByNameInAllCommander("黑板擦"));
    EXPECT_EQ(Preparation::RefreshPrice(), 0);
    EXPECT_TRUE(Preparation::RefleshTeachingItem());
    EXPECT_EQ(game.coinManager.money, 57);
    // The free refresh still counts as a use. After 6 and 7 it took the place of 8, so the next
    // one costs 9.
    EXPECT_EQ(Preparation::RefreshPrice(), 9);
    game.DayPass();
    EXPECT_EQ(Preparation::RefreshPrice(), 0);
    // A discount may push the price below zero. It then has to count as 0, or the purchase would
    // raise the money from 57 to 60.
    desk.ManagerCost = -3;
    EXPECT_TRUE(Preparation::BuyItem());
    EXPECT_EQ(game.coinManager.money, 57) << "nobody is paid for buying";
}
