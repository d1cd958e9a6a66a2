// The bell, the wheel and the pictures of what lessons give, as the player meets them.

#include "base/Expand.h"
#include "base/RandomTool.h"
#include "base/ResourceManager.h"
#include "cards/CardGameManager.h"
#include "classroom/ClassAlarm.h"
#include "classroom/events/RoulettePanel.h"
#include "classroom/events/TripleGameElementType.h"
#include "classroom/table/CommanderDisplay.h"
#include "classroom/table/RewardArea.h"
#include "pupils/StudentInfoNew.h"
#include "support/GamePlayer.h"
#include "ui/text/PellText.h"
#include "ui/TextAnimator.h"
#include "ui/UIManager.h"

#include <gtest/gtest.h>

using support::GamePlayer;

namespace {

// Builds a new bell from its template under the root above the panels. Both callers start a
// GamePlayer first.
Ref<ClassAlarm> HangBell() {
    return &ResourceManager::Instance()
                ->GetTemplateByName("ClassAlarm")
                ->Make<ClassAlarm>(*UIManager::Instance()->getAbovePanelRoot());
}

// What is written on the banner; nothing when there is none.
std::string Banner(const ClassAlarm& bell) {
    std::string word;
    // The text is spread over several PellText objects below the animator, so their pieces are
    // joined in the order they are found.
    for (const PellText* letter : bell.textAnimator->Object().GetAllBelow<PellText>()) word += letter->text;
    return word;
}

} // namespace

TEST(ClassAlarm, SaysItsTextAndIsGone) {
    GamePlayer play;
    const Ref<ClassAlarm> bell = HangBell();
    bell->ShowClassAlarm("第2堂课");
    play.Wait(2);
    EXPECT_EQ(Banner(*bell), "第2堂课");
    play.Wait(1);
    EXPECT_EQ(Banner(*bell), "");
}

TEST(ClassAlarm, ANewRingEndsTheOneBefore) {
    GamePlayer play;
    const Ref<ClassAlarm> bell = HangBell();
    bell->ShowClassAlarm("开始上课！");
    play.Wait(1.2f);
    bell->ShowClassAlarm("第2堂课");
    // The second ring began at 1.2 seconds, so this looks at 3.4. The first ring's banner would be
    // gone by 3, and if its ending still ran, it would take the new text with it.
    play.Wait(2.2f);
    EXPECT_EQ(Banner(*bell), "第2堂课");
    play.Wait(1);
    EXPECT_EQ(Banner(*bell), "");
}

// Also to who is quick while the strip fades.
TEST(RewardArea, GivesOneToolOfTwo) {
    GamePlayer play;
    auto& strip = ResourceManager::Instance()
                      ->GetTemplateByName("RewardStrip")
                      ->Make<RewardArea>(*UIManager::Instance()->getAbovePanelRoot());
    strip.ShowRewardArea(RewardType::Commander2Select1);
    const std::vector<CommanderDisplay*> tools = strip.Object().GetAllBelow<CommanderDisplay>();
    ASSERT_EQ(tools.size(), 2u);
    // Copied before anything is taken, because the name is still needed once the strip has begun
    // to fade.
    const std::string other = tools.back()->commanderCard()->CommanderCardName;
    play.Tap(tools.front()->commanderCard()->CommanderCardName);
    play.Tap("获取！");
    play.Tap(other);
    // Tapping the second tool must not bring the button back, or one strip would give two tools.
    EXPECT_FALSE(play.CanTap("获取！"));
    EXPECT_EQ(CardGame().MyCommanders.size(), 1u);
}

namespace {

struct Check {
    int number = 0; // where the wheel stopped
    int total = 0;
    bool succeeds = false;
};

// Spins the wheel for a pupil. It always stops at the same number.
Check Spin(int need, double favour) {
    GamePlayer play;
    auto pupil = std::make_shared<StudentInfoNew>();
    pupil->Favorite = favour;
    // Stays empty until the panel calls back, which keeps "no answer yet" apart from a failed
    // check.
    std::optional<bool> answer;
    UIManager::Instance()->ShowPanel(
        "RoulettePanel", std::make_shared<RoulettePanelContext>(need, pupil, [&](bool ok) { answer = ok; }));
    const auto panel = UIManager::Instance()->GetExistPanel<RoulettePanel>("RoulettePanel");
    panel->StartSpinning(); // too early: the wheel is still coming in
    play.Until("点一下，让它转起来");
    play.Wait(1);
    // A second after the prompt there is still no number, so the early call above did not set the
    // wheel going.
    EXPECT_EQ(panel->ResultValueText->GetText(), "");
    play.Tap("#Spin");
    Check check;
    play.WaitFor([&] { return !panel->ResultValueText->GetText().empty(); }, 5, "the wheel to stop");
    // Read before the result is confirmed, while the text is the bare number. Afterwards it may be
    // a sum, whose total stands behind the last equals sign.
    check.number = std::stoi(panel->ResultValueText->GetText());
    panel->StartSpinning(); // it turns only once
    play.Tap("知道了");
    check.total = std::stoi(Expand::Split(panel->ResultValueText->GetText(), "=").back());
    EXPECT_TRUE(answer.has_value());
    check.succeeds = answer.value_or(false);
    play.Wait(1);
    EXPECT_FALSE(UIManager::Instance()->CheckExistPanel("RoulettePanel"));
    return check;
}

} // namespace

TEST(RoulettePanel, FavourHelpsAndOnlyMoreThanTheNumberIsEnough) {
    // Without favour the total is the bare number, which the cases below build on. They hold only
    // because each spin stops at the same place.
    const int number = Spin(0, 0).number;
    const struct {
        double favour;
        int bonus;
    } cases[] = {{24, 0}, {99.9, 3}, {100, 4}};
    for (const auto& [favour, bonus] : cases) {
        // Each full 25 of favour adds one, so 99.9 still adds 3. If the wheel stopped at 2, that
        // would make 5: a need of 5 fails as a tie, and a need of 4 succeeds.
        const Check equal = Spin(number + bonus, favour);
        EXPECT_EQ(equal.number, number);
        EXPECT_EQ(equal.total, number + bonus);
        EXPECT_FALSE(equal.succeeds);
        EXPECT_TRUE(Spin(number + bonus - 1, favour).succeeds);
    }
}

TEST(RoulettePanel, TheChanceIsToldBefore) {
    // The eight fields count from 0 to 7 and must beat the need: 0 leaves seven winners, 7 leaves
    // none. Several needs give a range from the fewest winners to the most.
    EXPECT_EQ(RoulettePanel::ChanceInWords({0}, nullptr), "八格赢7");
    EXPECT_EQ(RoulettePanel::ChanceInWords({7}, nullptr), "八格赢0");
    EXPECT_EQ(RoulettePanel::ChanceInWords({4, 5, 6}, nullptr), "八格赢1~3");
    EXPECT_EQ(RoulettePanel::ChanceInWords({5, 6, 7}, nullptr), "八格赢0~2");
    StudentInfoNew friendly;
    friendly.Favorite = 50;
    // Favour of 50 adds 2, so 3 to 7 now beat a need of 4: five fields instead of three.
    EXPECT_EQ(RoulettePanel::ChanceInWords({4}, &friendly), "八格赢5");
}

TEST(TripleGameElement, HasAPictureWhereALessonGivesIt) {
    GamePlayer play;
    for (const auto& type : EnumerationValues(TripleGameElementType{})) {
        // Tested both ways: types before Tea must have a picture, and Tea and those after it must
        // have none.
        EXPECT_EQ(GetTripleGameElementSprite(type.value) != nullptr, type.value < TripleGameElementType::Tea)
            << type.name;
    }
}
