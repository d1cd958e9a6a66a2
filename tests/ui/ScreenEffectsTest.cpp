// Numbers, lines and arrows that the card game shows over other screens.

#include "ui/ScreenEffects.h"

#include "base/ResourceManager.h"
#include "cards/CardGameManager.h"
#include "support/GamePlayer.h"
#include "ui/DrawnLine.h"

#include <gtest/gtest.h>

using Style = ScreenEffects::DamageNumberType;

TEST(ScreenEffects, ANumberRisesWhereItBelongsAndIsGone) {
    support::GamePlayer play;
    SceneObject& price = play.GetWorld().Root().AddChild("Price");
    price.SetCanvasPosition({200, 100});
    // Walks the styles by number, so they must run from 0 to Chalk without a gap. Each shows its
    // own value, 70 + style, so a number left from the style before cannot pass for it.
    for (int style = 0; style <= static_cast<int>(Style::Chalk); ++style) {
        ScreenEffects::Instance()->ShowDamageNumber(70 + style, static_cast<Style>(style), price,
                                                    Vec2{0, 10});
        play.Wait(0.1f);
        EXPECT_TRUE(play.Sees(std::to_string(70 + style)));
    }
    play.Wait(2);
    EXPECT_EQ(price.ChildCount(), 0);

    ScreenEffects::Instance()->ShowDamageNumber(42, Style::GetCrystal, price, Vec2{0, 10});
    play.Wait(0.1f);
    // Hiding the parent must end the number, not pause it; otherwise 42 would come back with the
    // board.
    price.SetActive(false);
    price.SetActive(true);
    play.Wait(0.1f);
    EXPECT_FALSE(play.Sees("42")) << "it hangs where its board was put away";

    ScreenEffects::Instance()->ShowDamageNumber(5, Style::HappinessChange, price.WorldPosition());
    play.Wait(0.05f);
    // Given a place instead of a parent, the number hangs under the canvas of the game scene and
    // is named after its style.
    SceneObject* number = play.GetWorld().Root().Find("GameScene/GameSceneCanvas/HappinessChangeNumber");
    ASSERT_TRUE(number);
    EXPECT_LT((number->CanvasPosition() - price.CanvasPosition()).Length(), 30);
}

TEST(ScreenEffects, ScoresFromOnePlaceTakeTurnsInsteadOfPilingUp) {
    support::GamePlayer play;
    SceneObject& card = play.GetWorld().Root().AddChild("Card");
    // After both rounds 27 has given way to 81, which has the same style and card, while the coins
    // 28 and 82 are seen together.
    for (const int score : {27, 81}) {
        ScreenEffects::Instance()->ShowDamageNumber(score, Style::RedGrow, card, 1.0f);
        ScreenEffects::Instance()->ShowDamageNumber(score + 1, Style::GetCoin, card, 1.0f);
        play.Wait(0.2f);
    }
    EXPECT_FALSE(play.Sees("27"));
    for (const char* seen : {"81", "28", "82"}) EXPECT_TRUE(play.Sees(seen)) << seen;
}

TEST(ScreenEffects, AnArrowPointsFromPlaceToPlace) {
    support::GamePlayer play;
    SceneObject& map = play.GetWorld().Root().AddChild("Map");
    map.SetLocalScale(0.5f);
    map.SetCanvasPosition({300, -40});
    SceneObject& arrow = ScreenEffects::Instance()->DrawArrow({0, 0}, {2, 0}, {}, map);
    const auto lines = arrow.GetAllBelow<DrawnLine>();
    ASSERT_EQ(lines.size(), 3u);
    // The shaft ends at the tip. The two strokes of the head run back from there, 0.5 long and 30
    // degrees to either side: 2 - 0.5 * cos 30 = 1.567 and 0.5 * sin 30 = 0.25. The scale and
    // place of the map do not enter into these points.
    const Vec2 ends[]{{2, 0}, {1.567f, -0.25f}, {1.567f, 0.25f}};
    for (int i = 0; i < 3; ++i) EXPECT_LT((lines[i]->EndPoint() - ends[i]).Length(), 0.001f) << i;
    EXPECT_LT((lines[1]->StartPoint() - Vec2{2, 0}).Length(), 0.001f);

    // An arrow without length has no direction. Dividing by its length would give NaN, which fails
    // the comparison below too.
    SceneObject& nowhere = ScreenEffects::Instance()->DrawArrow({1, 1}, {1, 1}, {}, map);
    for (DrawnLine* line : nowhere.GetAllBelow<DrawnLine>())
        EXPECT_LT((line->EndPoint() - line->StartPoint()).Length(), 0.001f);
}

TEST(ScreenEffects, ALinePalesEvenly) {
    support::GamePlayer play;
    ScreenEffects::Instance()->DrawLine({0, 0}, {1, 1}, 0.5f, {});
    const Ref<DrawnLine> line = play.GetWorld().Root().GetBelow<DrawnLine>();
    play.Wait(0.25f);
    EXPECT_NEAR(line->color.a, 0.5f, 0.05f);
    play.Wait(0.3f);
    EXPECT_FALSE(line);
}

TEST(ScreenEffects, ACopiedCardLiesBesideTheOther) {
    support::GamePlayer play;
    SceneObject& card = ResourceManager::Instance()->GetTemplateByName("Card")->Make(play.GetWorld().Root());
    card.SetCanvasPosition({-100, 50});
    const SceneObject& copy = CardGameManager::CopyOneCardDisplay(card);
    // The copy lies 216 to the right, -100 + 216 = 116, at the same height.
    EXPECT_LT((copy.CanvasPosition() - Vec2{116, 50}).Length(), 1);
}
