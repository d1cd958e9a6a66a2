#pragma once

#include "engine/NumberText.h"
#include "pupils/StudentQualityNew.h"

#include <string>

ENUMERATION(心情阶段, 快乐 = 9, 开心 = 8, 平静 = 7, 压抑 = 6, 难过 = 5, 悲伤 = 4, 痛苦 = 3)
ENUMERATION(StudentQualityLevel, GoodQuality, BadQuality)

// What a pupil knows and feels in the classroom of the old boards.
struct StudentValue {
    float 知识 = 0;
    float 学习能力 = 0;
    float 自学能力 = 0;
    int 心态 = 0;
    int 好感度 = 0;
    float 心情 = 0;
    心情阶段 HappinessStat = 心情阶段::痛苦;

    void 知识增加(float value) { 知识 += value; }
    void DetermineHappinessStat();
    static 心情阶段 StageOf(float mood);

    // For whoever builds on it: all three are the one thing the child knows.
    std::string Get理解力() const { return engine::FixedText(知识, 1); }
    std::string Get运算力() const { return engine::FixedText(知识, 1); }
    std::string Get记忆力() const { return engine::FixedText(知识, 1); }

    DESCRIBE(StudentValue, void, 知识, 学习能力, 自学能力, 心态, 好感度, 心情, HappinessStat)
};

// A quality in that classroom.
struct StudentQuality {
    std::string QualityName;
    StudentQualityType qualityType{};
    float 知识获得量增加 = 0;
    float 好感度影响 = 0;
    float 坦诚概率 = 0;
    float Level = 0;
    float 心情锚值 = 0;
    float 心情增幅 = 0;
    float 心情降幅 = 0;
    float 自学能力 = 0;
    float 心态 = 0;
    float 事件影响率 = 0;
    float 体制 = 0;
    std::string QualityDescript;

    StudentQualityLevel GetQualityLevel() const {
        return Level < 0 ? StudentQualityLevel::BadQuality : StudentQualityLevel::GoodQuality;
    }

    DESCRIBE(StudentQuality, void, QualityName, qualityType, 知识获得量增加, 好感度影响, 坦诚概率, Level,
             心情锚值, 心情增幅, 心情降幅, 自学能力, 心态, 事件影响率, 体制, QualityDescript)
};

// How eager a child there is to learn.
ENUMERATION(StudentTypeCategory, 学习积极性)
struct StudentType {
    std::string studentTypeName;
    StudentTypeCategory Category{};
    std::string StudentTypeDescript;
    int TypeLevel = 0;
    std::string EffectText;
};
