// What each teaching tool does, as the player would try it: lay cards down, play them, read the numbers.

#include "base/SaverManager.h"
#include "calendar/Today.h"
#include "cards/Lesson.h"
#include "cards/tools/CommanderCardGenerator.h"
#include "cards/tools/ToolParts.h"
#include "day/GameManager.h"
#include "engine/Random.h"
#include "pupils/NV_Course.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"

#include <cmath>
#include <map>
#include <sstream>

// Gives the teacher a set of tools, lays cards written as short texts, plays them and compares the
// points of each settlement. Since a card is worth 10, the effect of a tool can be read from the
// numbers directly. The tests share one game, so OwnOnly clears away earlier tools before a new
// case, while Own adds to those already there. Other tests send school, village and lesson events,
// or save and reload, and then read counts, money and rules.
class Tools : public Lesson {
protected:
    Tools() { UseSimpleHands(); }

    std::shared_ptr<CommanderCard> Own(const std::string& name, int count = 0) {
        const auto tool = game.GetCommanderCardByNameInAllCommander(name);
        // The count is set even when it is 0, and before the tool is added, so whatever reacts to
        // the adding already sees the right number.
        tool->Count = count;
        game.AddCommander(tool);
        return tool;
    }
    void OwnOnly(const std::vector<std::string>& names) {
        while (!game.MyCommanders.empty()) game.RemoveCommander(game.MyCommanders.back());
        // Notes kept for the turn would outlive the tools that made them and change the next case.
        game.OneTurnDataPool.clear();
        for (const std::string& name : names) Own(name);
    }

    // "9r 5bg+": a red card with the number 9, and one that is blue and green and has learned a word. Each is
    // worth 10.
    static GameCards Cards(const std::string& text) {
        const std::map<char, CardColor> colors{
            {'r', CardColor::Red}, {'g', CardColor::Green}, {'b', CardColor::Blue}, {'w', CardColor::White}};
        GameCards cards;
        std::istringstream words(text);
        for (std::string word; words >> word;) {
            // stoi reports where the number stops. For "5bg+" it gives 5 and an end of 1, so the
            // signs "bg+" remain.
            std::size_t end = 0;
            cards.push_back(Card(std::stoi(word, &end), 10));
            // The card may come with a color of its own, which has to go before those from the
            // text are added.
            cards.back()->CardColor.clear();
            for (const char sign : word.substr(end)) {
                if (sign == '+') {
                    cards.back()->AddBuff(CardBuff::Thirsty());
                } else {
                    // A sign that is not in the map makes at() throw, so a slip in a test's text
                    // does not pass unnoticed.
                    cards.back()->CardColor.push_back(colors.at(sign));
                }
            }
        }
        return cards;
    }

    // What each settlement brings.
    std::string Play(const GameCards& cards, int playsLeft = 5) {
        game.table.AttackTimeRest = playsLeft;
        Lay(cards);
        std::string points;
        auto steps = game.Attack();
        // The attack advances as its steps are fetched, so it must be followed to the end for all
        // its effects to happen. Steps other than settlements are passed over. A card that settles
        // again adds another number.
        while (const PlayStep* step = steps->Next()) {
            if (step->moment == PlayStep::Moment::CardSettles)
                points += (points.empty() ? "" : " ") + std::to_string(std::lround(step->points));
        }
        return points;
    }
    std::string Play(const std::string& cards) { return Play(Cards(cards)); }
};

TEST_F(Tools, HelpTheCardsTheyAreMadeFor) {
    const struct {
        std::vector<std::string> tools;
        const char* cards;
        // One number per settlement, not per card. Additions come before the product: with a red
        // chalk (+6 times) and a green bookmark (+8 points) a card makes (10 + 8) * (1 + 6) = 126.
        // A pair adds 3 and doubles, so each of its cards brings (10 + 3) * 2 = 26, and 34 with
        // the 4 points of 对联.
        const char* points;
    } cases[]{
        {{}, "9r 5g", "10 10"},
        // Colors
        {{"红色粉笔"}, "9r 5g", "70 10"},
        {{"蓝色粉笔"}, "9r 5b", "10 70"},
        {{"白色粉笔"}, "9w 5g", "70 10"},
        {{"灰色书签"}, "9w 5g", "18 10"},
        {{"绿色书签"}, "9w 5g", "10 18"},
        {{"红色墨水"}, "9r 5g", "10 70"},
        {{"红色墨水"}, "9g 5r", "10 10"},
        {{"黑色墨水"}, "9w 5r", "10 70"},
        {{"红马克笔", "头筹"}, "9r 5g", "70 130 10"},
        {{"黑马克笔"}, "9r 5w", "10 70"},
        {{"红色卡片", "头筹"}, "9r 5g", "10 14 10"},
        {{"色卡"}, "9r 7r 5g", "10 30 30"},
        {{"竹子", "头筹"}, "9g 5r", "10 10 10 10"},
        {{"缝合玩偶"}, "9rg 5b", "70 70"},
        {{"红色粉笔", "绿色书签"}, "9rg 5b", "126 10"},
        // The hand that is played
        {{"对联"}, "5r 5g", "34 34"},
        {{"对联"}, "5r 5g 5b 5w", "130 130 130 130"},
        {{"对联"}, "9r 8r 5r 4r 2r", "54 54 54 54 54"},
        {{"筷子"}, "5r 5g", "65 65"},
        {{"两把刷子"}, "5r 5g", "26 26"},
        {{"两把刷子"}, "5r 5g 4r 4g", "40 40 40 40"},
        {{"双生花"}, "5r 5g 4r 4g", "112 112 112 112"},
        {{"三角尺"}, "5r 5g 5b 5w", "110 110 110 110"},
        {{"三角尺"}, "5r 5g 5b 4w 4r", "240 240 240 240 240"},
        {{"直角尺"}, "5r 5g 5b", "81 81 81"},
        {{"口琴"}, "5r 4r 3r 2r 1g", "87 87 87 87 87"},
        {{"钟琴"}, "5r 4r 3r 2r 1r", "350 350 350 350 350"},
        {{"黑白相片"}, "9r 8r 5r 4r 2r", "78 78 78 78 78"},
        {{"调色板"}, "9r 8r 5r 4r 2r", "162 162 162 162 162"},
        {{"扑克牌"}, "5r 5g 9b", "10 42 42"},
        {{"空盒子"}, "5r 5g 9b", "34 26 26"},
        {{"眼镜", "头筹"}, "5r 5g", "26 78 26"},
        {{"双节棍", "头筹"}, "5r 5g 4r 4g", "28 36 28 28 28"},
        {{"三竿", "头筹"}, "5r 5g 5b", "48 60 48 48"},
        {{"公文包"}, "5r 5g", "26 52"},
        {{"变色龙"}, "9r 7r 5r 3r", "54 54 54 54"},
        {{"扩音器"}, "5r 4g 3r 2r", "54 54 54 54"},
        // Numbers
        {{"教案一"}, "4r 3g", "10 18"},
        {{"教案二"}, "8r 7g", "10 70"},
        {{"教案三"}, "9r 7g", "10 10 10"},
        {{"教案四", "头筹"}, "13r 7g", "70 130 10"},
        {{"独角兽玩偶"}, "9r 4g", "14 10"},
        {{"蝴蝶标本"}, "9r 4g", "10 40"},
        {{"错题集", "头筹"}, "13r 4g", "10 13 10"},
        {{"笔记本"}, "2r 1g", "10 20"},
        {{"三年模拟"}, "9r 4g", "10 11"},
        {{"666"}, "6r 6g", "26 26"},
        {{"666"}, "6r 6g 6b", "288 288 288"},
        {{"666", "凸透镜"}, "9r 6g 6b", "288 288 288"},
        {{"蝴蝶标本", "凸透镜"}, "9r 5g", "40 10"},
        // Places in the play
        {{"头筹"}, "9r 5g", "10 10 10"},
        {{"闹钟"}, "9r 5g", "10 20"},
        {{"闹钟"}, "9r", "20"},
        {{"漏斗"}, "9r 5g 3b", "10 10 18"},
        {{"回忆录"}, "9r 5g", "20 20"},
        {{"自学宝典"}, "9r", "50"},
        {{"自学宝典"}, "9r 5g 3b 1w", "26 26 26 26"},
        {{"自学宝典"}, "13r 9r 5g 3b 1w", "10 10 10 10 10"},
        {{"饭盒"}, "9r 5g 3b", "70 70 70"},
        {{"饭盒"}, "9r 5g", "10 10"},
        // All cards, and those that have learned a word
        {{"通用工具"}, "9r 5g", "30 30"},
        {{"茶壶"}, "9r 5g", "70 70"},
        {{"魔术棒", "红色粉笔"}, "9r", "16"},
        {{"荧光笔"}, "9r+ 5g", "10 10 10"},
        {{"哑铃"}, "9r+ 5g", "10 11"},
        {{"三年模拟", "汇总表"}, "9r 5g", "10 12"},
    };
    for (const auto& each : cases) {
        OwnOnly(each.tools);
        // 茶壶 adds 2 to the multiplier for each discard left. Three of them make 10 * (1 + 6) = 70,
        // so the number must be fixed before each play.
        game.table.DropCardTimeRest = 3;
        EXPECT_EQ(Play(each.cards), each.points)
            << (each.tools.empty() ? "no tool" : each.tools.front()) << ": " << each.cards;
    }
}

TEST_F(Tools, ADestroyedCardStaysTheFirstOfItsPlay) {
    OwnOnly({"头筹"});
    GameCards cards = Cards("9r 5g");
    cards[0]->AddBuff(CardBuff::death());
    // The destroyed card settles twice and the other once. If it lost its place on being
    // destroyed, the second card would move up and be repeated instead.
    EXPECT_EQ(Play(cards), "162 162 10");
}

TEST_F(Tools, CountsBecomeStrength) {
    const struct {
        const char* tool;
        int count;
        const char* points;
    } cases[]{{"计量器", 2, "30"}, {"算筹", 4, "14"},      {"字母表", 4, "50"},      {"水滴石", 2, "36"},
              {"回收桶", 6, "70"}, {"鱼类标本", 10, "15"}, {"克苏鲁玩偶", 10, "20"}, {"纪念相册", 3, "40"}};
    for (const auto& each : cases) {
        // Own only adds, so the tool of the previous row has to be taken away first.
        OwnOnly({});
        Own(each.tool, each.count);
        EXPECT_EQ(Play("9r"), each.points) << each.tool;
    }
    OwnOnly({"璀璨水晶"});
    // Each 5 of inspiration raise the multiplier by 0.1: 10 give two steps, so 1.2 times 10 is 12.
    // The text of the tool must name the same factor.
    game.coinManager.money = 10;
    EXPECT_EQ(Play("9r"), "12");
    EXPECT_EQ(game.MyCommanders[0]->GetCountEffectValueDelegate(), "1.2倍");
}

TEST_F(Tools, CountWhatHappensInSchoolAndVillage) {
    const auto finish = [&](CourseCatogery category, int level) {
        game.OnCourseFinish.Invoke(
            NV_Course{.CourseLevel = level, .courseCatogery = category}.GetCourseTemData());
    };
    OwnOnly({"计量器", "算筹", "字母表", "水滴石", "诗经"});
    finish(CourseCatogery::综合课, 1);
    finish(CourseCatogery::数学课, 2);
    finish(CourseCatogery::英语课, 1);
    finish(CourseCatogery::语文课, 3);
    std::string counts;
    for (const auto& tool : game.MyCommanders) counts += std::to_string(tool->Count);
    // The counts are strung together in the order in which the tools are owned, which stays
    // readable only while each is a single digit.
    EXPECT_EQ(counts, "12220");
    EXPECT_EQ(game.coinManager.money, 6);

    OwnOnly({"鱼类标本", "贝壳", "回收袋", "养生食谱", "克苏鲁玩偶"});
    // The courses above have left 6 behind, which would spoil the sums that follow.
    game.coinManager.money = 0;
    for (const char* fish : {"禾花鱼：0.40", "鲈鱼：1.20", "鲈鱼：1.50", "石斑鱼：2.00"})
        game.OnGainFish.Invoke(std::string("Fish：") + fish);
    // Here both 鲈鱼 count, unlike for the money below, where the second one of the day brings
    // nothing.
    EXPECT_EQ(game.MyCommanders[0]->Count, 1 + 1 + 1 + 3);
    EXPECT_EQ(game.coinManager.money, 2 + 4) << "each kind once a day, and the smallest is worth nothing";
    for (int i = 0; i < 2; ++i) game.OnGainFish.Invoke("Rubish");
    EXPECT_EQ(game.coinManager.money, 6 + 5);
    game.OnCookingEvents.Invoke("Cooking：美味佳肴");
    EXPECT_EQ(game.coinManager.money, 11 + 6);
    // Kept as a pointer, because removing the first tool moves the others down by one place.
    const auto doll = game.MyCommanders[4];
    game.RemoveCommander(game.MyCommanders[0]);
    EXPECT_EQ(doll->Count, 1);
    game.RemoveCommander(doll);
    EXPECT_EQ(doll->Count, 1) << "it does not count itself";
}

TEST_F(Tools, ActInTheCourseOfALesson) {
    OwnOnly({"花瓶", "水晶杯", "纪念相册", "小黑板", "复印机"});
    // The album names a hand when its text is read. Beginning the lesson must not replace it, or
    // the player would have been told the wrong one.
    const std::string named = game.MyCommanders[2]->GetCountEffectValueDelegate();
    game.ActiveCardGameManager(TeachMode::Course);
    EXPECT_EQ(game.MyCommanders[2]->GetCountEffectValueDelegate(), named) << "read before the lesson";
    EXPECT_EQ(game.coinManager.money, 3);
    EXPECT_TRUE(game.MyCommanders[0]->hasNews);
    game.BegginBattle(3, 2);
    game.BegginClass();

    // The day's first play is a single card, and the hand that the album looks for is never a pair.
    const std::size_t pile = game.DropCards.size();
    Play("9r");
    game.EndPlay(std::nullopt);
    // One card was played and two lie on the pile, so a copy has joined it.
    EXPECT_EQ(game.DropCards.size(), pile + 2);
    EXPECT_EQ(game.GetOriginCardTypeEffectValue(CardType::一对)->currentLevel, 1);
    // Fixes the hand that the album looks for, in place of the drawn one, and drops whatever else
    // was noted in the pool. Of the two plays that follow, only the three of a kind fits, so the
    // album counts 1.
    game.OneTurnDataPool = {"纪念相册：三条"};
    for (const char* cards : {"5r 5g 5b", "4r 4g"}) {
        Play(cards);
        game.EndPlay(std::nullopt);
    }
    EXPECT_EQ(game.MyCommanders[2]->Count, 1);
    EXPECT_EQ(game.GetOriginCardTypeEffectValue(CardType::三条)->currentLevel, 2);
    EXPECT_EQ(game.GetOriginCardTypeEffectValue(CardType::一对)->currentLevel, 1) << "only the first play";

    // With no plays and two discards left, ending the course brings 4 on top of the 3 from its
    // beginning.
    game.table.AttackTimeRest = 0;
    game.table.DropCardTimeRest = 2;
    game.NextCourse();
    EXPECT_EQ(game.coinManager.money, 3 + 4);
}

TEST_F(Tools, HelpCardsThatAreStillInTheHand) {
    OwnOnly({"草稿纸", "回收桶"});
    game.ActiveCardGameManager(TeachMode::Course);
    game.BegginBattle(3, 2);
    // Both cards are held on to before the discard, since the places in the hand change with it.
    const auto last = game.table.hand[6], discarded = game.table.hand[7];
    const float score = last->attack.finalBaseValue;
    game.UseCard(discarded);
    game.DropAllCards();
    // The value of the discarded card goes to the last one that remains. If the hand were filled
    // up first, the new card would get it.
    EXPECT_EQ(last->attack.finalBaseValue, score + discarded->attack.finalBaseValue)
        << "the new card was not there yet";
    EXPECT_EQ(game.MyCommanders[1]->Count, 3);

    OwnOnly({"图钉", "记号笔"});
    Lay(Cards("1r"));
    for (const auto& card : Cards("9g 7g")) game.table.AddToHand(std::make_shared<DealtCard>(card));
    auto steps = game.Attack();
    // The loop has no body, because fetching the steps is what makes the tools act.
    while (steps->Next()) {
    }
    // Both cards started at 10 and were never laid. The first has gained 4, the last one 14.
    EXPECT_EQ(game.table.hand[0]->attack.finalBaseValue, 14);
    EXPECT_EQ(game.table.hand[1]->attack.finalBaseValue, 24);
}

TEST_F(Tools, ChangeTheRulesWhileTheyAreOwned) {
    const GameConst& rules = Today::Instance()->gameConst;
    OwnOnly({"水桶", "档案袋", "课程表", "算盘", "备用教材"});
    const auto state = [&] {
        return std::vector{rules.DropCardTimeTotal(), rules.CardSlotsTotal(), rules.AttackTimeTotal(),
                           rules.RefleshStoreCostTotal(), rules.BeikeActionTimeTotal()};
    };
    // The extra parentheses keep the commas inside the braces from splitting the arguments of the
    // macro. The refresh costs 3 here and 6 in the next check, so 算盘 must have given back its 3
    // when it was removed.
    EXPECT_EQ(state(), (std::vector{2, 8, 1, 3, 1}));
    OwnOnly({"反方向的钟"});
    EXPECT_EQ(state(), (std::vector{0, 8, 0, 6, 0}));

    game.ActiveCardGameManager(TeachMode::Course);
    const auto order = [&] {
        Lay(Cards("5r 9g"));
        return game.table.laid.front()->Card->CardNo;
    };
    EXPECT_EQ(order(), 5);
    OwnOnly({});
    // The lesson is started again after the tools have changed, and the usual order, highest card
    // first, is back.
    game.ActiveCardGameManager(TeachMode::Course);
    EXPECT_EQ(order(), 9);
}

TEST_F(Tools, TakeTheirChances) {
    auto& chance = play.GetWorld().Get<engine::Random>();
    OwnOnly({"骰子"});
    // Scripted values take the place of chance, so each outcome is known beforehand.
    chance.Script({0.4, 0.6});
    EXPECT_EQ(Play("9r 5g"), "10 10 10 10");
    OwnOnly({"白手套"});
    chance.Script({0.1, 0.2});
    Play("9r 5g");
    EXPECT_EQ(game.coinManager.money, 1);
    OwnOnly({"风景画"});
    const GameCards cards = Cards("5r+ 4r 3r 2r 1r");
    // 0.2 lies below the 30% that the tool's text names, so a word is learned. The first card goes
    // from one word to two, and the second stays without.
    chance.Script({0.2, 0});
    Play(cards);
    EXPECT_EQ(cards[0]->HasNormalBuffNum(), 2);
    EXPECT_EQ(cards[1]->HasNormalBuffNum(), 0);

    OwnOnly({"失灵的天平"});
    // Three tools with 7 each make 21. The counts may be mixed among them, but the sum has to
    // stay, and the scales and the tool without a count must remain at 0.
    for (const char* tool : {"色卡", "哑铃", "算筹"}) Own(tool, 7);
    Own("通用工具");
    game.BegginClass();
    int sum = 0;
    for (const auto& tool : game.MyCommanders) sum += tool->Count;
    EXPECT_EQ(sum, 21);
    EXPECT_EQ(game.MyCommanders.back()->Count + game.MyCommanders.front()->Count, 0);
    // A sum of 0 and an empty list leave nothing to hand out, and must come back unchanged.
    EXPECT_EQ(CommanderCardGenerator::RedistributeWithSameSum({0, 0}), (std::vector{0, 0}));
    EXPECT_TRUE(CommanderCardGenerator::RedistributeWithSameSum({}).empty());
}

TEST_F(Tools, MakeTheClassLearn) {
    OwnOnly({"小红花", "头筹"});
    const auto pupil = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent().front();
    const double before = pupil->GetBultEfficent();
    Play("9r 5r 3g");
    // The first red card settles twice and the second once, while the green one does not count, so
    // there are 3. Each is worth 0.01 of efficiency, which makes the 0.03 below.
    EXPECT_EQ(game.MyCommanders[0]->Count, 3);
    EXPECT_NEAR(pupil->GetBultEfficent(), before + 0.03, 1e-6);
}

TEST_F(Tools, GrowWithoutBreakingTheNumbers) {
    OwnOnly({"666", "竹子", "教案二", "头筹", "骰子"});
    GameCards cards = Cards("6g 6g 6g 6g");
    for (const auto& card : cards) {
        // Sixty repeats for each card and a value close to 2147483647, the top of a 32-bit int,
        // drive the sums far beyond whole numbers. The result may be huge but not infinite.
        card->AttackTimes = 60;
        card->Attack = 2'000'000'000;
    }
    Own("图钉")->SetCommanderEntry(CommanderCardEntry::Viod);
    Play(cards);
    for (const auto& card : game.table.laid) EXPECT_TRUE(std::isfinite(card->finalAttack()));
}

TEST_F(Tools, WaitWhenTheTeacherHasToUseThem) {
    using enum CommanderCardEffectType;
    // The same effect is built twice and only the type differs. The passive tool adds its 8 by
    // itself, while the active one leaves the card at 10.
    for (const auto& [type, points] : {std::pair(Passive, "18"), std::pair(Active, "10")}) {
        OwnOnly({});
        game.AddCommander(CommanderCard::Builder()
                              .SetCommonInfo("教鞭", "", Rarity::Normal, type)
                              .SetPassiveEffect_OnActive(tools::Score(8).act)
                              .Build());
        EXPECT_EQ(Play("9r"), points);
    }
}

TEST_F(Tools, TellWhatTheyDo) {
    std::map<Rarity, int> rarities;
    int locked = 0;
    for (const auto& tool : game.AllCommanders) {
        ++rarities[tool->CommanderRarity];
        locked += tool->commmanderCardStat == CommmanderCardStat::Lock;
        // No number sign may be left in a finished text.
        EXPECT_EQ(tool->CommanderCardDescription.find('#'), std::string::npos) << tool->CommanderCardName;
        // The size is in bytes. In UTF-8 a Chinese character takes three, so more than 20 means
        // about seven characters.
        EXPECT_GT(tool->CommanderCardDescription.size(), 20u) << tool->CommanderCardName;
    }
    // The better ones are fewer, and some wait until the class has earned them.
    EXPECT_GT(rarities[Rarity::Normal], rarities[Rarity::Rare]);
    EXPECT_GT(rarities[Rarity::Rare], rarities[Rarity::Epic]);
    EXPECT_TRUE(rarities[Rarity::Epic] > 0 && locked > 0) << locked;
    const auto text = [&](const char* name) {
        return game.GetCommanderCardByNameInAllCommander(name)->CommanderCardDescription;
    };
    EXPECT_EQ(text("对联"), "{结算开始前}，如果卡牌牌型中包含对子，（分数+4）");
    EXPECT_EQ(text("直角尺"), "{结算开始前}，如果卡牌牌型是三条或葫芦，（分数+11）");
    EXPECT_EQ(text("红色粉笔"), "{结算开始前}，[red]颜色的卡牌（倍数+6）");
    EXPECT_EQ(text("茶壶"), "你每有1次弃牌机会，{结算开始前}，所有卡牌（倍数+2）");
    EXPECT_NE(text("风景画").find("（30%）"), std::string::npos);
    EXPECT_EQ(text("自学宝典"), "所有教学牌{准备结算前}，（分数+40），结算区每有一张牌，（分数-8）。");
    EXPECT_EQ(text("璀璨水晶"), "你每拥有5点[InspoImg]，所有教学牌倍数（提高0.1倍），当前是[自定义词条]。");
}

TEST_F(Tools, WorkOnceInAContinuedGame) {
    OwnOnly({"花瓶", "课程表", "哑铃"});
    game.MyCommanders[2]->Count = 5;
    game.MyCommanders[2]->SetCommanderEntry(CommanderCardEntry::Rainbow);
    ASSERT_TRUE(SaverManager::Instance()->SaverCurrentGameData());
    play.Restart();
    CardGameManager& again = *CardGameManager::Instance();
    // The rules are loaded with the day, before the cards and tools. Getting the tools back must
    // not apply their changes once more: the extra play below has to be 1, not 2.
    GameManager::Instance()->LoadSaver();
    again.LoadSaver();
    ASSERT_EQ(again.MyCommanders.size(), 3u);
    EXPECT_EQ(again.MyCommanders[2]->Count, 5);
    EXPECT_EQ(again.MyCommanders[2]->CommanderEntry, CommanderCardEntry::Rainbow);
    EXPECT_EQ(Today::Instance()->gameConst.AttackTimeAddition, 1);
    again.ActiveCardGameManager(TeachMode::Course);
    // Also the vase must react a single time to the beginning of the lesson, or there would be
    // more than 3.
    EXPECT_EQ(again.coinManager.money, 3);
}
