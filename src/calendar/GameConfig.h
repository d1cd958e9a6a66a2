/*
 * Holds fixed numbers and colours known at compile time; no object of the type is needed to read
 * them, and nothing here changes while the game runs. GameConst writes the same bases into its
 * totals as plain numbers instead of reading them from here, so a base changed here alone leaves
 * those totals as they were.
 */
#pragma once

#include "engine/Geometry.h"

// What the rules begin with, before anything is added to them (GameConst), and the plain colours of texts.
struct GameConfig {
    static constexpr double BasicKnowlegeGain = 1;
    static constexpr double BasicCaculateGain = 1;
    static constexpr double BasicLanguageGain = 1;
    static constexpr double BasicTeachProcessGain = 1;
    static constexpr double BasicNoticeGain = 1;
    // Five times the other gains above, and the same 5 that GameConst starts its total from.
    static constexpr double BasicTeachEnviromentGain = 5;

    // What a hand multiplies by, and how often it lets its cards settle.
    static constexpr int PairMutiply = 3;
    static constexpr int TwoPairMutiply = 4;
    // Three of a kind multiplies by less than a pair, but adds 1 to the settling where a pair adds
    // 0.
    static constexpr int ThreeMutiply = 1;
    static constexpr int FourMutiply = 8;
    static constexpr int FiveMutiply = 10;
    static constexpr int SameColorMutiply = 6;
    static constexpr int StraightMutiply = 7;
    static constexpr int FullHouseMutiply = 6;
    static constexpr int StraightFlushMutiply = 10;
    static constexpr int HighCardMutiply = 1;
    static constexpr int PairAttackTimeAdd = 0;
    static constexpr int TwoPairAttackTimeAdd = 0;
    static constexpr int ThreeAttackTimeAdd = 1;
    static constexpr int FourAttackTimeAdd = 8;
    static constexpr int FiveAttackTimeAddy = 10;
    static constexpr int SameAttackTimeAdd = 6;
    static constexpr int StraightAttackTimeAdd = 7;
    static constexpr int FullHouseAttackTimeAdd = 6;
    static constexpr int StraightFlushAttackTimeAdd = 10;
    static constexpr int HighCardAttackTimeAdd = 1;

    static constexpr int BaseCommanderHireNo = 2;
    static constexpr int BaseCount = 5;
    static constexpr int OriginItemPrice = 3;
    // Zero, so AttackTimeTotal in GameConst is its addition alone.
    static constexpr int OriginAttackTime = 0;
    static constexpr int OriginDropCardTime = 0;
    static constexpr int OriginCardSlots = 8;
    static constexpr int OriginItemSlots = 2;
    static constexpr float OriginGenerateArtifactRate = 0.6f;
    static constexpr int OriginBeatEnemyCoinGain = 6;
    static constexpr int OriginLixi = 1;
    static constexpr int OriginBaseInspoDailyGain = 1;
    static constexpr int OriginCardSelection = 3;
    static constexpr int OriginSelectCourseNum = 2;
    static constexpr int MaxLixi = 5;
    static constexpr int RefleshStoreCost = 6;
    static constexpr int MaxCommanderCapacity = 5;
    static constexpr float BaseGenerateSpecialCommanderRate = 0.05f;

    static constexpr engine::Color RedText{1, 0, 0, 1};
    static constexpr engine::Color GreenText{0, 1, 0, 1};
    static constexpr engine::Color BlueText{0, 0, 1, 1};
    // The middle shares are 235 and 4 of 255, so SetColor in Expand writes this yellow as FFEB04;
    // the opacity is left out there.
    static constexpr engine::Color YellowText{1, 0.92156863f, 0.015686275f, 1};
    static constexpr engine::Color GrayText{0.5f, 0.5f, 0.5f, 1};
};
