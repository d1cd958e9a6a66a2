#pragma once

#include "pupils/StudentClassNagtiveStat.h"

#include <map>
#include <string>

ENUMERATION(Sex, 男, 女, 通用)
// How promising a pupil is: the levels of the qualities add up to it.
ENUMERATION(StudentRank, C = 1, B, A, S, SS, SSS)
ENUMERATION(StudentQualityType, 性格, 品质, 天赋, 性情, 智力, 外貌, 体质, 特殊)

// Something that makes a child who it is, such as "椅子带刺". What it adds to each value stays for good.
struct StudentQualityNew {
    std::string QualityName;
    StudentQualityType qualityType{};
    int level = 0;
    // Whom it fits.
    Sex sex = Sex::通用;
    float 灯泡获取率Addition = 0;
    float 尺子获取率Addition = 0;
    float A获取率Addition = 0;
    float 体质Addition = 0;
    float 勤奋Addition = 0;
    float 心态Addition = 0;
    float 纪律Addition = 0;
    float 智力Addition = 0;
    float 距离感Addition = 0;
    float 健康Addition = 0;
    float 专注Addition = 0;
    float Origin灯泡 = 0;
    float Origin尺子 = 0;
    float OriginA = 0;
    float Origin好感度 = 0;
    float Origin心情 = 0;
    // How much more likely the child is to stop listening in each of these ways.
    std::map<StudentClassNagtiveStat, int> StudentClassNagtiveStatAdditions;
    std::string QualityDescript;

    DESCRIBE(StudentQualityNew, void, QualityName, qualityType, level, sex, 灯泡获取率Addition,
             尺子获取率Addition, A获取率Addition, 体质Addition, 勤奋Addition, 心态Addition, 纪律Addition,
             智力Addition, 距离感Addition, 健康Addition, 专注Addition, Origin灯泡, Origin尺子, OriginA,
             Origin好感度, Origin心情, StudentClassNagtiveStatAdditions, QualityDescript)
};
