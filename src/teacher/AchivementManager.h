#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "teacher/Achivement.h"

#include <string>
#include <vector>

class BonusKeys;

// Keeps the achievements. Whoever sees that something worth one has happened reports its name here, each
// time.
class AchivementManager : public MonoSingleton<AchivementManager>, public ISaveAndLoad {
public:
    std::vector<Achivement> AchivementList;
    std::vector<AchivementRecord> AchivementRecordList;

    int GetPriot() const override { return 6; }
    void Init() override;
    void LoadAchivementSetting();

    void DoAchivement(const std::string& name);
    // Pays the reward.
    void AchivementAchived(const std::string& name);

    // The record, which is begun when there is none.
    AchivementRecord& GetAchivementRecord(const std::string& name);
    const Achivement* GetAchivement(const std::string& name) const;
    bool CheckAchivementIsAchived(const std::string& name) const;
    // Its picture.
    static SpritePointer Emblem(const Achivement& achivement);

    DESCRIBE(AchivementManager, void, (DoAchivement, const std::string&))

private:
    static const BonusKeys& Rewards();
};
