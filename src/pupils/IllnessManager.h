#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "pupils/StudentMedicalRecord.h"

#include <memory>
#include <string>
#include <vector>

// A row of the table of illnesses: how it runs, what it does, and what is told about it.
struct IllnessInfo {
    IllnessName illnessName{};
    // At the one the illness is serious, at the other it is over.
    int maxIllValue = 0;
    int CureValue = 0;
    // Added to diligence, concentration and mindset.
    int slightlyEffect = 0;
    int hevalyEffect = 0;
    std::string slightlyEffectDiscript;
    std::string hevalyEffectDiscript;
    float AbsenteeismRateWhenHevaly = 0;
    std::string EventHappenDiscript;
    std::string EventLighterContinueDiscript;
    std::string EventWorseContinueDiscript;
    std::string EventWorseDiscript;
    std::string EventLighterDiscript;
    std::string EventCureDiscript;
    // What it is like, in several ways: "头疼，连鸡叫都嫌响。；头疼，走路不敢踩重了。"
    std::string IllnessDiscription;

    // For whoever builds on it: what else can be told; no row of the table has it.
    std::string eventDiscript;
    float GetLightlyEffect() const { return static_cast<float>(slightlyEffect); }
    float GetHevalyEffect() const { return static_cast<float>(hevalyEffect); }
};

// Knows what children can come down with.
class IllnessManager : public MonoSingleton<IllnessManager>, public ISaveAndLoad {
public:
    std::vector<IllnessInfo> IllnessInfoList;

    int GetPriot() const override { return 60; }
    void Init() override { LoadIllnessInfo(); }
    void LoadIllnessInfo();

    // A new illness that begins today; nothing when the table is empty.
    std::shared_ptr<Illness> GetIll() const;
    const IllnessInfo* GetIllnessInfo(IllnessName name) const;

    DESCRIBE(IllnessManager, void)
};
