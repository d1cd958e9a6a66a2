// Somebody taps everywhere, faster than anybody reads, and closes the window in the middle of it. In a lesson
// no card is ever lost or doubled, every play counts once, and the lesson ends. At the teacher's desk whoever
// pays gets something.
//
// Three hundred storms: test_lessons --gtest_filter='*TapStorm*' --gtest_shuffle --gtest_random_seed=1
// --gtest_repeat=300

#include "base/SaverManager.h"
#include "cards/CardGameManager.h"
#include "classroom/preparation/RewardPanel.h"
#include "classroom/table/CardDisplay.h"
#include "day/GameManager.h"
#include "day/GameSaverNew.h"
#include "engine/Log.h"
#include "engine/Pointer.h"
#include "engine/Random.h"
#include "engine/Record.h"
#include "engine/Settings.h"
#include "pupils/StudentAndCourseManager.h"
#include "support/Calendar.h"
#include "support/GamePlayer.h"
#include "ui/PellButton.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"
#include "village/letters/LetterBox.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <functional>
#include <map>
#include <set>

namespace {

constexpr float LongestLesson = 1800;

CardGameManager& Cards() {
    return *CardGameManager::Instance();
}

// Plays or discards: only one that happens takes one away.
struct Chances {
    int left = 0;
    int used = 0;

    void Watch(int now) {
        if ((used > 0 || now < left) && now != left - used)
            throw support::PlayFailure(std::to_string(left) + " were left, " + std::to_string(used) +
                                       " used, and now there are " + std::to_string(now));
        left = now;
        used = 0;
    }
};

class Storm : public testing::TestWithParam<int> {
protected:
    explicit Storm(bool fromTitle) : play({.seed = Seed(), .title = fromTitle}) {}

    static std::uint64_t Seed() {
        return static_cast<std::uint64_t>(testing::UnitTest::GetInstance()->random_seed());
    }

    // Some are held, some are dragged, and some follow in the same step.
    void Touch() {
        if (chance.Below(100) == 0) UIPanelManager::Instantce->ShowSettingPanel();
        engine::Pointer& pointer = play.GetWorld().Get<engine::Pointer>();
        pointer.Move(Somewhere());
        pointer.Press();
        if (chance.Below(6) == 0) Steps(chance.Below(60));
        if (chance.Below(6) == 0) pointer.Move(Somewhere());
        pointer.Release();
        if (chance.Below(4) > 0) Steps(1 + chance.Below(30));
    }

    // Mostly on something that takes taps and is not covered
    Vec2 Somewhere() {
        const engine::Pointer& pointer = play.GetWorld().Get<engine::Pointer>();
        const auto takers = play.GetWorld().Root().GetAllBelow<engine::PointerListener>();
        Vec2 place;
        for (int tries = chance.Below(20); tries >= 0 && !takers.empty(); --tries) {
            const auto* taker =
                takers[static_cast<std::size_t>(chance.Below(static_cast<int>(takers.size())))];
            const SceneObject& object = dynamic_cast<const Component*>(taker)->Object();
            const Rect rect = object.RectOnCanvas();
            const auto share = [this] { return static_cast<float>(chance.Fraction()) - 0.5f; };
            place = rect.Center() + Vec2{rect.Size().x * share(), rect.Size().y * share()};
            const SceneObject* topmost = pointer.TopmostAt(place);
            if (topmost && topmost->IsBelow(object)) break;
        }
        return place;
    }

    // Looks whether all is well after each.
    virtual void Steps(int count) = 0;

    engine::Generator chance{Seed()};
    support::GamePlayer play;
};

class TapStorm : public Storm {
protected:
    TapStorm() : Storm(true) {}

    void EnterLesson(const char* wayIn) {
        play.Tap(wayIn);
        play.Wait(1);
        // Only the first day has its guide.
        if (GetParam() > 1) play.GetWorld().Get<engine::Settings>().SetInteger("IsFirstTimeBeggingTeach1", 1);
        support::SetDate(GetParam());
        WatchPlays();
        StudentAndCourseManager::Instance()->MorningStudentEvents.clear();
        LetterBox::Instance()->TodayLettersStack.clear();
        while (play.ReadAndTap({"去教室", "继续", "关闭"}) != "去教室") {
        }
        play.WaitFor([] { return UIManager::Instance()->CheckExistPanel("Teach_Panel"); }, 10,
                     "the classroom does not open");
    }

    // One play or discard comes after the other.
    void WatchPlays() {
        plays = discards = {};
        isSettling = false;
        const auto use = [this](Chances& chances) {
            EXPECT_FALSE(isSettling) << "the last play has not ended";
            ++chances.used;
        };
        Cards().DropCardsEvents.AddSingleGameEvent("storm", 1, [this, use] { use(discards); });
        Cards().BegginAttacEvents.AddSingleGameEvent("storm", 1, [this, use] {
            use(plays);
            isSettling = true;
        });
        Cards().AttackAllEndEvents.AddSingleGameEvent("storm", 1, [this] { isSettling = false; });
    }

    // Cards with words on them, some of which finish a course alone, and tools to be moved and sold. Some
    // decks are so small that they run out.
    void MakeItColorful() {
        if (chance.Below(4) == 0) Cards().MyCards.resize(static_cast<std::size_t>(1 + chance.Below(12)));
        for (std::size_t i = 0; i < Cards().MyCards.size(); i += 3) {
            Cards().MyCards[i]->AddBuff(CardBuff::RandomOne());
            Cards().MyCards[i]->Attack *= 40;
        }
        for (const auto& tool : Cards().GetCommanderCard(3)) Cards().AddCommander(tool);
    }

    static bool IsOver() { return GameManager::Instance()->CurrentGameStat == SaverPoint::AfterClass; }

    void StormUntil(const std::function<bool()>& done) {
        deck = Cards().MyCards;
        deck.insert(deck.end(), Cards().DropCards.begin(), Cards().DropCards.end());
        const std::uint64_t end = play.GetWorld().Now() + engine::StepsOf(LongestLesson);
        while (!done()) {
            Touch();
            if (play.GetWorld().Now() > end)
                throw support::PlayFailure("the lesson does not end; one reads:\n" + play.Texts());
        }
    }

    void Steps(int count) override {
        for (; count > 0; --count) {
            play.GetWorld().Step();
            CheckCards();
            plays.Watch(Cards().table.AttackTimeRest);
            discards.Watch(Cards().table.DropCardTimeRest);
        }
    }

    // Only the word 通透 lets a card go.
    void CheckCards() {
        std::map<const GameCard*, int> places;
        for (const GameCards* list : {&Cards().MyCards, &Cards().DropCards}) {
            for (const auto& card : *list) ++places[card.get()];
        }
        for (const DealtCards* row : {&Cards().table.hand, &Cards().table.laid}) {
            for (const auto& card : *row) ++places[card->Card.get()];
        }
        for (const auto& [card, count] : places) {
            if (count > 1) throw support::PlayFailure(card->CardName + " is there twice");
        }
        for (const auto& card : deck) {
            if (!places.contains(card.get()) && !card->CheckHasBuff("通透"))
                throw support::PlayFailure(card->CardName + " is lost");
        }
        for (const auto& card : Cards().CardsIsToAttack) {
            if (isSettling && !card->Card->CheckHasBuff("通透") &&
                std::ranges::find(Cards().table.laid, card) == Cards().table.laid.end())
                throw support::PlayFailure(card->Card->CardName + " left the board while it settled");
        }
    }

    // Also while the board shows something else
    bool EveryCardHasItsPicture() {
        std::multiset<const DealtCard*> seen, there;
        for (const CardDisplay* each : play.GetWorld().Root().GetAllBelow<CardDisplay>(true)) {
            // A reward is not on the table.
            if (each->cardStat != CardStat::InDisplay) seen.insert(each->Dealt().get());
        }
        for (const auto& card : Cards().table.hand) there.insert(card.get());
        // While the board tells of a reward, they are on their way to the pile.
        if (Cards().gameProcess != GameProcess::InReward) {
            for (const auto& card : Cards().table.laid) there.insert(card.get());
        }
        return seen == there;
    }

    static bool WasInClass() {
        return SaverManager::Instance()->GetCurrentGameSaver<GameSaverNew>("GameManager")->saverPoint ==
               SaverPoint::InClass;
    }

    GameCards deck;
    Chances plays, discards;
    bool isSettling = false;
};

class DeskStorm : public Storm {
protected:
    DeskStorm() : Storm(false) {}

    // What the teacher owns, and what was paid for it
    struct Books {
        int money = 0;
        // Bought in one step
        std::size_t things = 0;
        std::size_t promises = 0;
        // Rises with new offers, and falls with a tool that makes them cheaper
        int refreshCost = 0;
        // What a reward can change
        std::string cards;

        static Books Now() {
            const CardGameManager& game = Cards();
            Books books{.money = game.coinManager.money, .promises = game.promisedRewards.size()};
            books.refreshCost = game.beikeData.ChangeManagerCost;
            books.things = static_cast<std::size_t>(game.coinManager.crystal) + game.MyCommanders.size() +
                           game.myArtifact.size();
            CardGameSaver record{.MyCards = game.MyCards, .cardTypeValues = game.cardTypeValues};
            for (const auto& tool : game.MyCommanders)
                record.OneTurnDataPool.push_back(tool->CommanderCardName);
            books.cards = engine::WriteJson(engine::ToJson(record));
            return books;
        }
    };

    void BeginEvening() {
        sold = 0;
        Cards().OnRemoveCommanders.AddAnythingEvent("storm", 1, [this](const std::string&) {
            ++sold;
            return true;
        });
        Cards().coinManager.money += 60;
        books = Books::Now();
    }

    void OpenDesk() {
        UIManager::Instance()->ShowPanel("BeikePanel", std::make_shared<BaseContext>(), true);
        Steps(60);
    }

    void Steps(int count) override {
        for (; count > 0; --count) {
            play.GetWorld().Step();
            Books now = Books::Now();
            now.things += sold;
            if (now.money < books.money && now.things <= books.things && now.promises <= books.promises &&
                now.refreshCost == books.refreshCost)
                throw support::PlayFailure("paid for nothing; one reads:\n" + play.Texts());
            if (now.promises < books.promises) {
                ++rewards;
                // Unless somebody was quick enough to say that it is not wanted
                const auto* panel = play.GetWorld().Find<RewardPanel>();
                if (now.cards == books.cards && !(panel && panel->SkipBtn->Object().IsActive()))
                    throw support::PlayFailure("a reward is lost; one reads:\n" + play.Texts());
            }
            books = now;
        }
    }

    Books books;
    std::size_t sold = 0;
    int rewards = 0;
};

} // namespace

TEST_P(TapStorm, LeavesEveryCardInItsPlaceAndTheLessonEnds) {
    EnterLesson("新的开始");
    MakeItColorful();
    int touches = chance.Below(150);
    StormUntil([&] { return IsOver() || (!Cards().table.hand.empty() && --touches < 0); });
    if (!IsOver()) {
        play.WaitFor([&] { return EveryCardHasItsPicture(); }, 10,
                     "the cards on screen are not those on the table");
        play.Restart();
        // The guide of the first lesson begins anew.
        if (WasInClass()) {
            play.Continue();
            WatchPlays();
        } else {
            EnterLesson("继续");
        }
    }
    StormUntil(IsOver);
    EXPECT_EQ(engine::log::ErrorCount(), 0);
}

// The first lesson with its guide, an ordinary one, and one of revision
INSTANTIATE_TEST_SUITE_P(Days, TapStorm, testing::Values(1, 3, 5));

TEST_P(DeskStorm, LosesNeitherAPriceNorAGain) {
    play.GetWorld().Get<engine::Settings>().SetInteger("第一次打开备课案1", 1);
    for (int day = 0; day < GetParam(); ++day) {
        BeginEvening();
        for (int touches = 0; touches < 80; ++touches) {
            // Who does not want a reward loses it on purpose.
            if (const auto* reward = play.GetWorld().Find<RewardPanel>())
                reward->SkipBtn->Object().SetActive(false);
            if (!UIManager::Instance()->CheckExistPanel("BeikePanel")) OpenDesk();
            Touch();
        }
        Cards().DayPass();
        ASSERT_TRUE(SaverManager::Instance()->SaverCurrentGameData());
        play.Restart();
        Cards().LoadSaver();
    }
    EXPECT_GT(rewards, 0);
    EXPECT_EQ(engine::log::ErrorCount(), 0);
}

INSTANTIATE_TEST_SUITE_P(Evenings, DeskStorm, testing::Values(6));
