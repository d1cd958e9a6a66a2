// The rules that keep the tables of skills and achievements playable.

#include "base/Expand.h"
#include "base/ResourceManager.h"
#include "base/XmlElement.h"
#include "day/GameManager.h"
#include "engine/Log.h"
#include "engine/NumberText.h"
#include "exams/Ending.h"
#include "support/GamePlayer.h"
#include "teacher/AchivementManager.h"
#include "teacher/Player.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <map>
#include <set>

namespace {

// The capture stands before the game player, so errors logged while the game starts and reads its
// tables are caught as well.
class ProgressTables : public testing::Test {
protected:
    // Adds one failure for each line of level Error, with its text, and goes on, so a single run
    // shows them together. Lines of other levels are let through.
    void ExpectNoComplaints() const {
        for (const engine::LogLine& line : capture.Lines()) {
            if (line.level == engine::LogLevel::Error) ADD_FAILURE() << line.text;
        }
    }

    engine::log::Capture capture;
    support::GamePlayer play;
    GameManager& game = *GameManager::Instance();
    AchivementManager& achivements = *AchivementManager::Instance();
    Player& player = *Player::Instance();
};

} // namespace

TEST_F(ProgressTables, EverySkillHasAStepForEveryLevel) {
    std::set<PlayerPropertyType> types;
    // A copy, because the loop below raises the level by hand and must not change the player's own
    // skill.
    for (PlayerProperty skill : player.playerProperties) {
        // The insertion fails on a skill that is listed twice.
        EXPECT_TRUE(types.insert(skill.propertyType).second) << engine::NameOf(skill.propertyType);
        for (; !skill.IsFullyGrown(); ++skill.CurrentLevel) {
            const PlayerPropertyLevelInfo& step = skill.GetCurrentLevelInfo();
            // Steps must follow one another without a gap: the step found at level 3 has to call
            // itself level 3.
            EXPECT_EQ(step.Level, skill.CurrentLevel) << engine::NameOf(skill.propertyType);
            EXPECT_GT(step.NextLevelExperience, 0);
            EXPECT_FALSE(step.EffectDescriptStr.empty());
        }
        // The walk has to end exactly at the level the skill gives as its highest.
        EXPECT_EQ(skill.MaxLevel, skill.CurrentLevel) << engine::NameOf(skill.propertyType);
    }
    EXPECT_EQ(types.size(), 5u);
    ExpectNoComplaints();
}

TEST_F(ProgressTables, EveryAchievementTheGameGrantsIsThere) {
    // The names that the game grants; true marks those that take more than one event.
    const std::map<std::string, bool> counted{{"良师益友", false}, {"桃李满园", false}, {"游戏通关", false},
                                              {"步入正轨", false}, {"痛苦面具", false}, {"营养丰富", false},
                                              {"丰收喜悦", false}, {"五谷丰登", false}, {"满汉全席", false},
                                              {"为了减肥", false}, {"有车一族", false}, {"博爱", false},
                                              {"这很乡村", false}, {"载入史册", false}, {"天选之人", false},
                                              {"奔向小康", true},  {"农业发达", true},  {"环保大使", true},
                                              {"年年有鱼", true},  {"大隐于山", true},  {"众山小", true}};
    // Finds an entry that was added to or dropped from the table, while the lookup below finds one
    // that was renamed.
    EXPECT_EQ(achivements.AchivementList.size(), counted.size());
    for (const Achivement& each : achivements.AchivementList) {
        const auto known = counted.find(each.AchivementName);
        // Has to stop the test here, as the next line reads through the iterator.
        ASSERT_NE(known, counted.end()) << "nothing in the game grants " << each.AchivementName;
        EXPECT_EQ(each.AchivemtnCountNeed > 1, known->second) << each.AchivementName;
        EXPECT_TRUE(AchivementManager::Emblem(each)) << each.AchivementName << " has no medal";
        EXPECT_FALSE(each.AchivementDescript.empty() || each.AchivementRewardStr.empty());
    }
    // This achievement is itself reached by fame, so paying fame for it would call for fame in the
    // middle of gaining it.
    EXPECT_FALSE(achivements.GetAchivement("载入史册")->AchivementReward.starts_with("名声"));
}

TEST_F(ProgressTables, EveryEndingCanBeTold) {
    // Three pupils with different schools and marks, one of whom failed, so that endings which
    // count pupils differ from each other.
    const std::vector<StudentMiddleExamResult> graduates{{"甲", "Girl1", 0, 400, School::县级重点中学},
                                                         {"乙", "Girl1", 0, 640, School::省级重点中学},
                                                         {"丙", "Girl1", 0, 204, School::落榜}};
    // 50 and 200 return unchanged from the last two arguments of Reached; 3 and 1 come from the
    // graduates.
    const std::map<std::string, int> reached{
        {"人民老师", 3}, {"一代名师", 1}, {"基金会长", 200}, {"振兴乡村", 50}};
    for (const auto& [name, amount] : reached) {
        const std::optional<Ending> ending = Ending::Find(name);
        ASSERT_TRUE(ending) << name;
        EXPECT_EQ(ending->Reached(graduates, 50, 200), amount) << name;
        EXPECT_TRUE(ResourceManager::Instance()->GetSpriteResourceByName(name + "_ending")) << name;
        const std::string story = ending->StoryOf(graduates);
        // An opening bracket left in the story is a placeholder that was not filled in.
        EXPECT_EQ(story.find('['), std::string::npos) << story;
        EXPECT_NE(story, ending->Story) << "it tells of nobody";
    }
    // An unknown ending gives an empty result and, as the check after it shows, no error in the
    // log.
    EXPECT_FALSE(Ending::Find("远走高飞"));
    ExpectNoComplaints();
}

// A teacher who has reached everything must still find the game a game.
TEST_F(ProgressTables, AllBonusesTogetherStayWithinBounds) {
    // By reference this time, since the bonuses have to land on the player.
    for (PlayerProperty& skill : player.playerProperties) {
        while (!skill.IsFullyGrown()) skill.GainExperiencce(skill.GetCurrentLevelInfo().NextLevelExperience);
    }
    // Grants each one directly, without going through the events that a counted achievement would
    // need.
    for (const Achivement& each : achivements.AchivementList)
        achivements.AchivementAchived(each.AchivementName);
    ExpectNoComplaints();

    const std::vector<std::string>& features = player.buffValue.开启功能记录;
    for (const char* feature : {"施肥", "高级鱼饵", "钓垃圾得名声", "军用干粮", "八节课"}) {
        // Exactly once: 0 means that nothing opens the feature, 2 that it is opened twice.
        EXPECT_EQ(std::ranges::count(features, feature), 1) << feature;
    }

    // Adds up the treasures by the name of their bonus. A name that no treasure has reads as 0
    // below, so the bounds hold for skills and achievements alone too.
    std::map<std::string, double> treasures;
    for (const XmlElement& treasure : XmlElement::LoadXml("GoodSettings")->All("ColectionEffect")) {
        const std::vector<std::string> bonus = Expand::SplitStrInfo(treasure.Text());
        // Stops before the second part is read; a value that is no number makes value() throw,
        // which fails the test as well.
        ASSERT_EQ(bonus.size(), 2u) << treasure.Place();
        treasures[bonus[0]] += engine::ReadReal(bonus[1]).value();
    }
    // Lowered costs are bounded from below and raised abilities from above, each as the sum of
    // what the player has earned and what the treasures add.
    EXPECT_GE(player.buffValue.浇水消耗 + treasures["浇水消耗"], -2);
    EXPECT_GT(game.gameConst.RefleshStroeCostAddition + treasures["刷新备课案"], -3);
    EXPECT_LE(player.buffValue.钓鱼值 + treasures["钓鱼值"], 50);
    EXPECT_LE(player.buffValue.最大体力 + treasures["最大体力"], 60);
}
