/*
 * Keeps what has been added to the rules and works out each total when it is asked for. No total
 * is stored, so a raised addition shows in the next call and there is nothing to bring up to date.
 * The totals of most hands take one more step through HandTypeBuffs, a function pointer shared by
 * the whole program. The list at the end names fields and totals alike for the engine's
 * description, and IsPossible walks the described members to check the int additions.
 */
#pragma once

#include "engine/Describe.h"

// The rules that change while the game goes on: sizes, prices, chances and what a new pupil begins with.
// Each total is a fixed base and an addition. Tools, skills and achievements raise the additions, which are
// saved with the game.
struct GameConst {
    // This goes on top of the base before the buffs are applied, so a buff that doubles would
    // double the addition too: base 3 and addition 2 give 5, then 10.
    int PairMutiplyAddtion = 0;
    int TwoPairMutiplyAddtion = 0;
    int ThreeMutiplyAddtion = 0;
    int FourMutiplyAddtion = 0;
    int FiveMutiplyAddtion = 0;
    int SameColorMutiplyAddtion = 0;
    int StraightMutiplyAddtion = 0;
    int FullHouseMutiplyAddtion = 0;
    int StraightFlushMutiplyAddtion = 0;
    int HighCardMutiplyAddtion = 0;

    int OriginItemPriceAddtion = 0;
    int AttackTimeAddition = 0;
    int DropCardTimeAddition = 0;
    // IsPossible accepts this one and four other size additions from -99 to 99, a far tighter
    // range than for the other whole numbers.
    int CardSlotsAddition = 0;
    int ItemSlotsAddition = 0;
    int OriginBeatEnemyCoinGainAddition = 0;
    int lixiAddition = 0;
    int SelectCardAddition = 0;

    // It has no total of its own, so the field itself is what counts.
    float CourseKnowlegeImprove = 0;

    // These rates and traits have no base: their totals hand back the addition as it is.
    double 灯泡获取率Addition = 0;
    double 尺子获取率Addition = 0;
    double A获取率Addition = 0;
    double 勤奋Addition = 0;
    double 心态Addition = 0;
    double 敏感Addition = 0;
    double 智商Addition = 0;
    double 距离感Addition = 0;
    double 健康Addition = 0;
    double 专注Addition = 0;

    double Origin灯泡Addition = 0;
    double Origin尺子Addition = 0;
    double OriginAAddition = 0;
    double Origin好感度Addition = 0;
    double Origin心情Addition = 0;

    int MaxLixiAddition = 0;
    int RefleshStroeCostAddition = 0;
    int MaxCommanderCapacityAddition = 0;
    int SelectCourseNumAddition = 0;

    // Kept as doubles, so small raises add up: two of 0.25 bring a base of 1 to 1.5.
    double BasicKnowlegeGainAddition = 0;
    double BasicCaculateGainAddition = 0;
    double BasicLanguageGainAddition = 0;
    double BasicTeachProcessGainAddition = 0;
    double BasicNoticeGainAddition = 0;
    double BasicTeachEnviromentGainAddition = 0;

    // Starts from a base of 0.05, so an addition of 0.1 makes about 0.15.
    float BaseGenerateSpecialCommanderRateAddition = 0;

    int OriginBaseInspoDailyGainAddition = 0;
    int BeikeActionTimeAddition = 0;

    // HandTypeBuffs must point to a function whenever this is called. The one it starts with
    // returns the value unchanged, so a new GameConst then gives 3.
    int PairMutiplyTotal() const { return HandTypeBuffs(HandType::一对, 3 + PairMutiplyAddtion); }
    int TwoPairMutiplyTotal() const { return HandTypeBuffs(HandType::两对, 4 + TwoPairMutiplyAddtion); }
    int ThreeMutiplyTotal() const { return HandTypeBuffs(HandType::三条, 1 + ThreeMutiplyAddtion); }
    int FourMutiplyTotal() const { return HandTypeBuffs(HandType::四条, 8 + FourMutiplyAddtion); }
    // HandType has no entry for this hand, so no buff reaches it: an addition of 2 gives 12.
    int FiveMutiplyTotal() const { return 10 + FiveMutiplyAddtion; }
    int SameColorMutiplyTotal() const { return HandTypeBuffs(HandType::同花, 6 + SameColorMutiplyAddtion); }
    int StraightMutiplyTotal() const { return HandTypeBuffs(HandType::顺子, 7 + StraightMutiplyAddtion); }
    int FullHouseMutiplyTotal() const { return HandTypeBuffs(HandType::葫芦, 6 + FullHouseMutiplyAddtion); }
    int StraightFlushMutiplyTotal() const {
        return HandTypeBuffs(HandType::同花顺, 10 + StraightFlushMutiplyAddtion);
    }
    int OriginItemPriceTotal() const { return 3 + OriginItemPriceAddtion; }
    int AttackTimeTotal() const { return AttackTimeAddition; }
    int DropCardTimeTotal() const { return DropCardTimeAddition; }
    int CardSlotsTotal() const { return 8 + CardSlotsAddition; }
    int ItemSlotsTotal() const { return 2 + ItemSlotsAddition; }
    int BeatEnemyCoinGainTotal() const { return 6 + OriginBeatEnemyCoinGainAddition; }
    int GetOriginBaseInspoDaylyGainTotal() const { return 1 + OriginBaseInspoDailyGainAddition; }
    // The sum is made in int and then widened, so the result is a whole number.
    double OriginLixiTotal() const { return 1 + lixiAddition; }
    int SelectCardTotal() const { return 3 + SelectCardAddition; }
    double BasicKnowlegeGainTotal() const { return 1 + BasicKnowlegeGainAddition; }
    double BasicCaculateGainTotal() const { return 1 + BasicCaculateGainAddition; }
    double BasicLanguageGainTotal() const { return 1 + BasicLanguageGainAddition; }
    double BasicTeachProcessGainTotal() const { return 1 + BasicTeachProcessGainAddition; }
    double BasicNoticeGainTotal() const { return 1 + BasicNoticeGainAddition; }
    double BasicTeachEnviromentGainTotal() const { return 5 + BasicTeachEnviromentGainAddition; }
    double 灯泡获取率Total() const { return 灯泡获取率Addition; }
    double 尺子获取率Total() const { return 尺子获取率Addition; }
    double A获取率Total() const { return A获取率Addition; }
    double 勤奋Total() const { return 勤奋Addition; }
    double 心态Total() const { return 心态Addition; }
    double 敏感Total() const { return 敏感Addition; }
    double 距离感Total() const { return 距离感Addition; }
    double 专注Total() const { return 专注Addition; }
    double 智商Total() const { return 智商Addition; }
    double 健康Total() const { return 健康Addition; }
    // No addition stands behind this one. It is still in the list below, described like the other
    // totals, and gives 0.
    double 纪律Total() const { return 0; }
    double Origin灯泡Total() const { return Origin灯泡Addition; }
    double Origin尺子Total() const { return Origin尺子Addition; }
    double OriginATotal() const { return OriginAAddition; }
    double Origin好感度Total() const { return Origin好感度Addition; }
    double Origin心情Total() const { return Origin心情Addition; }
    int SelectCourseNumTotal() const { return 2 + SelectCourseNumAddition; }
    int MaxLixiTotal() const { return 5 + MaxLixiAddition; }
    int RefleshStoreCostTotal() const { return 6 + RefleshStroeCostAddition; }
    int MaxCommanderCapacityTotal() const { return 5 + MaxCommanderCapacityAddition; }
    float BaseGererateSpecialCommanderRateTotal() const {
        return 0.05f + BaseGenerateSpecialCommanderRateAddition;
    }
    int BeikeActionTimeTotal() const { return BeikeActionTimeAddition; }

    // False as soon as one int addition is not strictly between minus and plus a million, or one
    // of five size additions is not strictly between -100 and 100. The totals in the list are
    // methods and are passed over.
    bool IsPossible() const;

    // Ordered as poker ranks the hands, from the straight flush down to a pair. It may stand below
    // the methods that use it, because bodies inside a class are read once the class is complete.
    enum class HandType { 同花顺, 四条, 葫芦, 同花, 顺子, 三条, 两对, 一对 };
    // What the buffs on a type of hand make of its value. The card game, which keeps them, sets this.
    static inline int (*HandTypeBuffs)(HandType type, int value) = [](HandType, int value) { return value; };

    // A new addition has to be named here as well, or IsPossible will not visit it. Methods stand
    // beside fields, and IsPossible tells them apart by the type of the member pointer.
    DESCRIBE(GameConst, void, PairMutiplyAddtion, TwoPairMutiplyAddtion, ThreeMutiplyAddtion,
             FourMutiplyAddtion, FiveMutiplyAddtion, SameColorMutiplyAddtion, StraightMutiplyAddtion,
             FullHouseMutiplyAddtion, StraightFlushMutiplyAddtion, HighCardMutiplyAddtion,
             OriginItemPriceAddtion, AttackTimeAddition, DropCardTimeAddition, CardSlotsAddition,
             ItemSlotsAddition, OriginBeatEnemyCoinGainAddition, lixiAddition, SelectCardAddition,
             CourseKnowlegeImprove, 灯泡获取率Addition, 尺子获取率Addition, A获取率Addition, 勤奋Addition,
             心态Addition, 敏感Addition, 智商Addition, 距离感Addition, 健康Addition, 专注Addition,
             Origin灯泡Addition, Origin尺子Addition, OriginAAddition, Origin好感度Addition,
             Origin心情Addition, MaxLixiAddition, RefleshStroeCostAddition, MaxCommanderCapacityAddition,
             SelectCourseNumAddition, BasicKnowlegeGainAddition, BasicCaculateGainAddition,
             BasicLanguageGainAddition, BasicTeachProcessGainAddition, BasicNoticeGainAddition,
             BasicTeachEnviromentGainAddition, BaseGenerateSpecialCommanderRateAddition,
             OriginBaseInspoDailyGainAddition, BeikeActionTimeAddition, PairMutiplyTotal, TwoPairMutiplyTotal,
             ThreeMutiplyTotal, FourMutiplyTotal, FiveMutiplyTotal, SameColorMutiplyTotal,
             StraightMutiplyTotal, FullHouseMutiplyTotal, StraightFlushMutiplyTotal, OriginItemPriceTotal,
             AttackTimeTotal, DropCardTimeTotal, CardSlotsTotal, ItemSlotsTotal, BeatEnemyCoinGainTotal,
             GetOriginBaseInspoDaylyGainTotal, OriginLixiTotal, SelectCardTotal, BasicKnowlegeGainTotal,
             BasicCaculateGainTotal, BasicLanguageGainTotal, BasicTeachProcessGainTotal, BasicNoticeGainTotal,
             BasicTeachEnviromentGainTotal, 灯泡获取率Total, 尺子获取率Total, A获取率Total, 勤奋Total,
             心态Total, 敏感Total, 距离感Total, 专注Total, 智商Total, 健康Total, 纪律Total, Origin灯泡Total,
             Origin尺子Total, OriginATotal, Origin好感度Total, Origin心情Total, SelectCourseNumTotal,
             MaxLixiTotal, RefleshStoreCostTotal, MaxCommanderCapacityTotal,
             BaseGererateSpecialCommanderRateTotal, BeikeActionTimeTotal)
};
