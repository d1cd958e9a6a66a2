/*
 * Lists the teaching tools as plain rows: a name, a rarity, a text and the parts that make it
 * work. Small builders write the rows that differ just in color, hand or gain, which keeps their
 * texts and numbers alike. Nothing is played here; the conditions and deeds inside the parts run
 * later, once the parts are attached to a card. The order of the parts matters twice: they are
 * attached in that order, and their numbers fill the # signs of the text from left to right.
 */
#include "cards/tools/Roster.h"

#include "cards/tools/SpecialDeeds.h"

namespace tools {

namespace {

using enum Rarity;
using enum CardColor;
using enum CardType;
using enum CommanderCountClearType;
using enum CardTypeEffectType;
using Game = CardGameManager;

// Takes the parts one by one, so a row can have none or several, each of which has to convert to
// Part. They keep their order in the vector. As they come by value, the row owns its parts and
// nothing refers back to the caller.
template<class... Parts>
Row Tool(const char* name, Rarity rarity, std::string text, Parts... parts) {
    return {name, rarity, std::move(text), {std::move(parts)...}};
}

// One tool for each color

std::string Sign(CardColor color) {
    // The place in this table is the numeric value of the color, so the order has to follow
    // CardColor, and a new color needs its sign here before a row uses it. White goes by the gray
    // sign, just as its bookmark and its color card are called gray.
    static constexpr const char* Signs[]{"[blue]", "[green]", "[red]", "[gray]"};
    return Signs[static_cast<std::size_t>(color)];
}

// The color feeds both the sign in the text and the condition, so the two can't drift apart. The 6
// stands only in the deed, and the # takes it from there, so a change of the number also changes
// the text.
Row Chalk(const char* name, CardColor color) {
    return Tool(name, Normal, "{结算开始前}，" + Sign(color) + "颜色的卡牌（倍数+#）",
                OnActive(IsColor(color), Multiplier(6)));
}
// The 8 here and the 6 of Chalk equal the factors in MutiplyBaseAttackValue and
// MutiplyBaseMutiplyValue of CommanderCardGenerator. They are written down separately, so whoever
// changes an ordinary gain has to change it in both places.
Row Bookmark(const char* name, CardColor color) {
    return Tool(name, Normal, "{结算开始前}，" + Sign(color) + "颜色的卡牌（分数+#）",
                OnActive(IsColor(color), Score(8)));
}
// The gain is as large as that of Chalk but comes at another moment: before each settlement and
// not once before settling starts. By the texts, a card that settles twice gets 12 in all from a
// marker and 6 from a chalk.
Row Marker(const char* name, CardColor color) {
    return Tool(name, Rare, "{每次结算前}，" + Sign(color) + "颜色的教学方法卡，倍数（+#）",
                BeforeEach(IsColor(color), Multiplier(6)));
}
Row ColorCard(const char* name, CardColor color) {
    // This gain is permanent, by its text, where the other color tools help for the play. The text
    // has a single #, so it shows just the first number that Grow reports; a further one would
    // find no sign left.
    return Tool(name, Rare, Sign(color) + "颜色的卡牌{每次结算后}，分数（永久+#）",
                AfterEach(IsColor(color), Grow(PointAdd, 2, 4)));
}
// The first color is that of the card that sets the ink off, the second that of the card that
// gains. The four inks form a ring: Red to Green, Green to Blue, Blue to White and White to Red.
// When no card of the second color is still waiting, nothing is given.
Row Ink(const char* name, CardColor color, CardColor next) {
    return Tool(name, Normal,
                Sign(color) + "颜色的卡牌{结算开始前}，随机一张还没有结算的" + Sign(next) +
                    "颜色的卡牌（倍数+#）",
                OnActive(IsColor(color), ToAnyWaiting(next, Multiplier(6))));
}

// Two tools for each hand, and one that lets its cards grow

Row ForHand(const char* name, const char* hand, std::vector<CardType> hands, const char* gain,
            const CardDeed& deed) {
    // The gain has a # of its own, which the number of the deed fills: "分数+#" with Score(4) reads
    // 分数+4. Since it also names score or multiplier in words, it has to be changed together with
    // the deed. In the same way the words for the hand have to fit the list of hands, which alone
    // decides when the tool works.
    return Tool(name, Normal, std::string("{结算开始前}，如果卡牌牌型") + hand + "，（" + gain + "）",
                OnActive(PlayIs(std::move(hands)), deed));
}
// Grows the cards that form the hand, where ForHand asks for the hand of the play. The side
// decides whether score or multiplier grows, and the gain is only its wording, so callers have to
// pass a matching pair, such as MutiplyAdd with 倍数.
Row Growing(const char* name, Rarity rarity, const char* hand, const std::vector<CardType>& hands,
            const char* gain, CardTypeEffectType side) {
    // A vector built by hand, since whether there is a second part is known only from the rarity.
    std::vector<Part> parts{AfterEach(Forms(hands), Grow(side, 4, 4))};
    // This link between rarity and Locked holds just for the rows made here. In the table 扩音器 is
    // Epic without it and 色卡 is Rare with it, so such rows name it themselves.
    if (rarity == Epic) parts.push_back(Locked);
    // With a single hand none that contains it will do.
    const std::string who = hands.size() == 1 ? std::string("牌型正好是") + hand + "时，组成它的卡牌"
                                              : std::string("组成") + hand + "的卡牌";
    return {name, rarity, who + "{每次结算后}，" + gain + "（永久+#）", parts};
}

// These lists spell out in which hands a smaller one is contained. A pair, for instance, is also
// found in two pairs, three of a kind, a full house and four of a kind. A new hand has to be added
// to each list that it fits. Being globals they are filled at start-up, so Roster() must not be
// called while globals of another source file are still being set up.
const std::vector<CardType> WithPair{四条, 葫芦, 三条, 两对, 一对};
// Four of a kind counts as two pairs here, three of a kind does not.
const std::vector<CardType> WithTwoPairs{四条, 葫芦, 两对};
// Four of a kind is left out, in line with 是三条或葫芦 in the texts of both tools that use this list.
const std::vector<CardType> WithThree{三条, 葫芦};
const std::vector<CardType> WithStraight{顺子, 同花顺};
// The straight flush stands here and in WithStraight, so tools for either hand react to it.
const std::vector<CardType> WithFlush{同花, 同花顺};

} // namespace

// Builds the rows anew at each call, so callers may change what they get. A name is more than a
// label: CountRoster derives the name of the picture from it, several deeds use it as their mark
// for the day, and FactorForInspiration compares it with 璀璨水晶. Renaming a tool means looking after
// these too.
std::vector<Row> Roster() {
    // Check the # signs whenever parts are added, removed or moved. 自学宝典 has two, filled with 40
    // and 8 by one deed. 小红花 has one for two deeds, which works because MakePupilsLearn reports no
    // number. 风景画 shows 30, as LearnWord reports its chance of 0.3 in percent. Tools that count
    // usually name three things: when the count is cleared, what raises it, and what turns it into
    // score or multiplier. A row may also have no parts, like 黑板擦; it then brings just its name,
    // rarity and text.
    return {
        Chalk("红色粉笔", Red),
        ForHand("对联", "中包含对子", WithPair, "分数+#", Score(4)),
        ForHand("筷子", "中包含对子", WithPair, "倍数+#", Multiplier(3)),
        ForHand("黑白相片", "中包含同花", WithFlush, "分数+#", Score(8)),
        ForHand("调色板", "中包含同花", WithFlush, "倍数+#", Multiplier(6)),
        ForHand("两把刷子", "中包含两对", WithTwoPairs, "分数+#", Score(6)),
        ForHand("双生花", "中包含两对", WithTwoPairs, "倍数+#", Multiplier(6)),
        ForHand("三角尺", "是三条或葫芦", WithThree, "倍数+#", Multiplier(8)),
        ForHand("直角尺", "是三条或葫芦", WithThree, "分数+#", Score(11)),
        ForHand("钟琴", "中包含顺子", WithStraight, "倍数+#", Multiplier(8)),
        ForHand("口琴", "中包含顺子", WithStraight, "分数+#", Score(11)),
        Chalk("蓝色粉笔", Blue),
        Chalk("白色粉笔", White),
        Bookmark("灰色书签", White),
        Bookmark("红色书签", Red),
        Bookmark("蓝色书签", Blue),
        Bookmark("绿色书签", Green),
        Ink("红色墨水", Red, Green),
        Ink("绿色墨水", Green, Blue),
        Ink("蓝色墨水", Blue, White),
        Tool("通用工具", Rare, "{结算开始前}，所有卡牌（倍数+#）", OnActive(Always, Multiplier(2))),
        Tool("茶壶", Rare, "你每有1次弃牌机会，{结算开始前}，所有卡牌（倍数+#）",
             OnActive(Always, MultiplierForDiscards(2))),
        Ink("黑色墨水", White, Red),
        Tool("课程表", Normal, "你的出牌次数+#。", Raise(&GameConst::AttackTimeAddition, 1)),
        Tool("保温杯", Normal, "你的弃牌(战术喝水)次数+#。", Raise(&GameConst::DropCardTimeAddition, 1)),
        Tool("档案袋", Normal, "你的手牌上限+#。", Raise(&GameConst::CardSlotsAddition, 1)),
        Tool("色卡", Rare, "每种颜色的卡牌每天第一次{结算后}，计数+#；{结算开始前}，所有卡牌（倍数+计数）。",
             Locked, Counts(oneTurn), AfterEach(IsNewToday(FirstColor), CountUp(2)),
             OnActive(Always, MultiplierByCount())),
        Tool("变色龙", Epic, "你只需要4张同色卡牌即可触发同花牌型。", Locked),
        Tool("扩音器", Epic, "你只需要4张连号卡牌就能触发顺子牌型。"),
        Tool("水桶", Rare, "你的弃牌次数+#，但是你的手牌上限-#。", Raise(&GameConst::DropCardTimeAddition, 2),
             Raise(&GameConst::CardSlotsAddition, -1)),
        Tool("时间机器", Epic, "你的出牌次数+#。", Locked, Raise(&GameConst::AttackTimeAddition, 2)),
        Tool("回忆录", Normal,
             "{每次结算前}，如果卡牌此刻是本次出牌中分数最低的，（总分X#）。翻过倍，就轮到下一张最低的。",
             BeforeEach(IsPoorest, TotalTimes(2))),
        Marker("红马克笔", Red),
        Marker("绿马克笔", Green),
        Marker("蓝马克笔", Blue),
        Marker("黑马克笔", White),
        Tool("小红花", Normal,
             "[red]颜色教学方法卡{每次结算之后}，计数+#；所有同学的知识获取效率（+计数%）。", Locked,
             Counts(oneTurn), AfterEach(IsColor(Red), Both(CountUp(1), MakePupilsLearn(0.01f)))),
        Tool("竹子", Rare, "{结算开始前}，[green]颜色的卡牌（结算次数X#）", Locked,
             OnActive(IsColor(Green), SettlementsTimes(2))),
        Tool("公文包", Normal,
             "组成牌型的卡牌{每次结算后}，如果今天第一次出现这种牌型，计数+#；{结算开始前}，所有卡牌（倍数+"
             "计数）。",
             Counts(oneTurn), AfterEach(IsNewToday(FirstHand), CountUp(2)),
             OnActive(Always, MultiplierByCount())),
        Tool("教案一", Normal,
             "你的所有“预习（1）”，“内容回顾（2）”，“课文朗读（3）”教学方法，在{结算开始前}分数（+#）。",
             OnActive(IsExactly({1, 2, 3}), Score(8))),
        Tool("教案二", Normal,
             "你的所有“讲解（4）”，“问答（5）”，“举例（6）”，“习题解析（7）”教学方法，在{结算开始前}倍数（+#"
             "）。",
             OnActive(IsNumber({4, 5, 6, 7}), Multiplier(6))),
        Tool("教案三", Rare,
             "你的所有“要点解析（8）”，“课堂练习（9）”，“小测试（10）”教学方法，在{结算开始前}结算次数（+#"
             "）。",
             OnActive(IsNumber({8, 9, 10}), Settlements(1))),
        Tool("教案四", Rare,
             "你的所有“划重点（11）”，“小组讨论（12）”，“难题剖析（13）”教学方法，在{每次结算前}倍数（+#）。",
             BeforeEach(IsNumber({11, 12, 13}), Multiplier(6))),
        Tool("回收桶", Normal, "你每弃牌一次，计数+#；下次出牌{结算开始前}，所有卡牌（倍数+计数）。",
             Counts(oneRound), At(&Game::DropCardsEvents, CountUp(3)), OnActive(Always, MultiplierByCount())),
        Tool("骰子", Epic, "{结算开始前}，所有卡牌有一半的机会（结算次数+#）",
             OnActive(Always, Perhaps(0.5f, Settlements(2)))),
        Tool("花瓶", Normal, "每天课堂开始时，你额外获得#[InspoImg]。",
             At(&Game::BattleBegginEvents, Earn(3))),
        Tool("白手套", Normal, "你的所有卡牌{每次结算后}，都有非常低的机会获得#[InspoImg]。",
             AfterEach(Always, Perhaps(0.15f, Earn(1)))),
        Tool("魔术棒", Rare, "{结算开始前}，所有卡牌的分数和倍数互相调换。",
             OnActive(Always, SwapScoreAndMultiplier())),
        Tool("反方向的钟", Rare, "所有卡牌结算的次序将变成序号从小到大排序。", SettleFromLowest()),
        Tool("闹钟", Normal, "{结算开始前}，最后一张卡牌的分数加上本次出牌中最高的分数。",
             OnActive(IsLast, ScoreOfBest())),
        Tool("头筹", Normal, "{结算开始前}，第一张卡牌（结算次数+#）", OnActive(IsFirst, Settlements(1))),
        Tool("笔记本", Normal, "你的“内容回顾（2）”{每次结算后}，所有还没有结算的卡牌，获得其分数。",
             AfterEach(IsExactly({2}), ScoreToAllWaiting())),
        Tool("算盘", Normal, "你刷新备课案的花费-#[InspoImg]。",
             Raise(&GameConst::RefleshStroeCostAddition, -3)),
        Tool("错题集", Rare, "你的“难题剖析(13)”{每次结算后}，分数（永久+#）。",
             AfterEach(IsExactly({13}), Grow(PointAdd, 3, 3))),
        Tool("扑克牌", Normal, "{结算开始前}，组成牌型的卡牌（分数+#）", OnActive(FormsHand, Score(8))),
        Tool("空盒子", Normal, "{结算开始前}，没有组成牌型的卡牌（分数+#）",
             OnActive(std::not_fn(FormsHand), Score(24))),
        Tool("计量器", Normal, "你每完成一门{综合课}，计数+#；{结算开始前}，所有卡牌（倍数+计数）。",
             Counts(oneGame), AfterCourse(CourseCatogery::综合课, CountUp(1)),
             OnActive(Always, MultiplierByCount())),
        Tool("算筹", Normal, "你每完成一门{数学课}，计数+#；{结算开始前}，所有卡牌（分数+计数）。",
             Counts(oneGame), AfterCourse(CourseCatogery::数学课, CountUp(2)),
             OnActive(Always, ScoreByCount())),
        Tool("字母表", Normal, "你每完成一门{英语课}，计数+#；{结算开始前}，所有卡牌（倍数+计数）。",
             Counts(oneGame), AfterCourse(CourseCatogery::英语课, CountUp(2)),
             OnActive(Always, MultiplierByCount())),
        Tool("诗经", Normal, "你每完成一门{语文课}，获得#[InspoImg]。",
             AfterCourse(CourseCatogery::语文课, Earn(6))),
        Tool("水滴石", Normal,
             "你每完成一门{一星课程}，计数+#；{结算开始前}，所有卡牌（分数+计数，倍数+计数）。", Locked,
             Counts(oneGame), AfterCourseOfLevel(1, CountUp(1)),
             OnActive(Always, Both(ScoreByCount(), MultiplierByCount()))),
        Tool("鱼类标本", Epic,
             "你每次钓上鱼，计数增加，越难钓的鱼加得越多；计数每有1点，{结算开始前}，所有卡牌（倍数提高#"
             "倍）。",
             Locked, Counts(oneGame), CountFish(), OnActive(Always, MultiplierTimesCount(0.05f))),
        Tool("回收袋", Normal, "你每天第一次钓上垃圾，获得#[InspoImg]。", EarnFromRubbish(5)),
        Tool("贝壳", Rare, "你每次钓上鱼，根据鱼的价值你获得[InspoImg]，同一天每种鱼只能计一次。",
             EarnFromFish()),
        Tool("养生食谱", Normal, "你每次做菜，根据营养的评级来获得[InspoImg]。", EarnFromDishes()),
        Tool("风景画", Epic, "打出同花顺时，有词条的卡牌{每次结算后}，有（#%）的机会获得一个新词条。", Locked,
             AfterEach(Both(PlayIs({同花顺}), IsStrengthened), LearnWord(0.3f))),
        Tool("漏斗", Normal, "{每次结算后}，还没有结算的卡牌中，序号最小的一张（分数+#）",
             AfterEach(Always, ToLowestWaiting(Score(4)))),
        Tool("图钉", Epic,
             "每天第一次出牌，结算区的最后一张教学牌{每次结算后}，你的最右边的手牌，获得其分数。", Locked,
             AfterEach(IsNewToday(PinnedCard), ScoreToRightmostInHand())),
        Tool("自学宝典", Rare, "所有教学牌{准备结算前}，（分数+#），结算区每有一张牌，（分数-#）。", Locked,
             BeforeEach(Always, ScoreUnlessFull(40, 8))),
        Tool("饭盒", Normal, "如果本次出牌正好是三张卡牌，{每次结算前}，所有卡牌（倍数+#）", Locked,
             BeforeEach(PlayHas(3), Multiplier(6))),
        Tool("纪念相册", Rare, "你每打出一次[自定义词条]，计数+#，所有卡牌{准备结算前}，倍数（+计数）",
             Locked, Counts(oneGame), Tells(HandOfToday), OnClassBegin(FindHandOfToday()),
             At(&Game::BegginAttacEvents, CountPlayOfToday()), BeforeEach(Always, MultiplierByCount())),
        Tool("草稿纸", Epic, "你弃牌的时候，如果只有一张牌，此卡牌的分数将继承到你最右边的手牌上。", Locked,
             At(&Game::DropCardsEvents, InheritDiscarded())),
        Tool("666", Rare, "如果本次出牌中至少有3张“举例（6）”，它们{每次结算前}（倍数X#）",
             BeforeEach(IsAmong(3, 6), MultiplierTimes(6))),
        Tool("凸透镜", Rare, "你的9可以视为6,6也可以视为9。", Locked),
        Tool("尾巴", Rare, "你的最后一次出牌，所有教学牌{准备结算前}（倍数X#）。",
             OnActive(IsLastPlay, TotalTimes(2))),
        Tool("汇总表", Rare, "{结算开始前}，所有卡牌的分数加上你所有教学工具的计数。",
             OnActive(Always, ScoreOfAllCounts())),
        Tool("哑铃", Rare, "有词条的卡牌{每次结算后}，计数+#；{结算开始前}，所有卡牌（分数+计数）。",
             Counts(oneGame), AfterEach(IsStrengthened, CountUp(1)), OnActive(Always, ScoreByCount())),
        Tool("缝合玩偶", Normal, "如果本次出牌中有多种颜色的融合卡牌，{结算开始前}，所有卡牌（倍数+#）",
             OnActive(PlayHasJoinedCard, Multiplier(6))),
        Tool("黑板擦", Normal, "每天第一次刷新备课案将免费。"),
        Tool("备用教材", Normal, "你在备课案的所有随机选项可以额外执行一次。",
             Raise(&GameConst::BeikeActionTimeAddition, 1)),
        Tool("克苏鲁玩偶", Epic,
             "你每失去一个教学工具，计数+#；计数每有1点，{结算开始前}，所有卡牌（倍数提高#倍）。", Locked,
             Counts(oneGame), AfterSale(CountUp(1)), OnActive(Always, MultiplierTimesCount(0.1f))),
        Tool("独角兽玩偶", Normal, "{结算开始前}，序号是单数的卡牌（分数+#）",
             OnActive(IsNumber({1, 3, 5, 7, 9, 11, 13}), Score(4))),
        Tool("蝴蝶标本", Normal, "{结算开始前}，序号是双数的卡牌（倍数+#）",
             OnActive(IsNumber({2, 4, 6, 8, 10, 12}), Multiplier(3))),
        Tool("记号笔", Rare, "你的“预习（1）”{每次结算后}，所有手牌在今天的课堂上（分数+#）",
             AfterEach(IsNumber({1}), ScoreToHand(4))),
        Tool("三年模拟", Rare,
             "你的“课堂练习（9）”{每次结算后}，计数+#；{结算开始前}，所有卡牌（分数+计数）。",
             Counts(oneGame), AfterEach(IsNumber({9}), CountUp(1)), OnActive(Always, ScoreByCount())),
        Tool("水晶杯", Normal, "每天教学结束后，你每剩余的一次弃牌将转换为#点[InspoImg]", EarnForDiscards(2)),
        Tool("小黑板", Rare, "每天第一次打出的牌型将直接升级。",
             At(&Game::AttackAllEndEvents, LevelUpFirstHand())),
        Tool("荧光笔", Rare, "{结算开始前}，有词条的卡牌（结算次数+#）",
             OnActive(IsStrengthened, Settlements(1))),
        Tool("失灵的天平", Epic, "每天课堂开始时，永久性随机分配所有教学工具的计数。", Locked,
             OnClassBegin(MixCounts())),
        Tool("璀璨水晶", Epic, "你每拥有#点[InspoImg]，所有教学牌倍数（提高#倍），当前是[自定义词条]。",
             OnActive(Always, MultiplierForInspiration()), Tells(FactorForInspiration)),
        Tool("复印机", Epic, "如果你每天第一次打出的只有一张教学牌，获得一张它的复制。",
             At(&Game::AttackAllEndEvents, CopyOnlyCard())),
        ColorCard("红色卡片", Red),
        ColorCard("绿色卡片", Green),
        ColorCard("灰色卡片", White),
        ColorCard("蓝色卡片", Blue),
        Growing("眼镜", Rare, "一对", {一对}, "倍数", MutiplyAdd),
        Growing("顺口溜全集", Epic, "顺子", WithStraight, "倍数", MutiplyAdd),
        Growing("颜料盒", Rare, "同花", WithFlush, "分数", PointAdd),
        Growing("双节棍", Rare, "两对", {两对}, "分数", PointAdd),
        Growing("葫芦", Epic, "葫芦", {葫芦}, "倍数", MutiplyAdd),
        Growing("三竿", Rare, "三条", {三条}, "分数", PointAdd),
    };
}

} // namespace tools
