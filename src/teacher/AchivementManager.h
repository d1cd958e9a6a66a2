#pragma once

#include "base/ISaveAndLoad.h"
#include "base/MonoSingleton.h"
#include "teacher/Achivement.h"

#include <functional>
#include <map>
#include <optional>
#include <string>
#include <utility>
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
    // How far the teacher is, and where it ends; nothing for what happens at once or not at all.
    std::optional<std::pair<int, int>> HowFar(const Achivement& achivement) const;
    // Whoever can count what one of them is about says how far that is.
    static inline std::map<std::string, std::function<std::pair<int, int>()>> Counters;
    // Its picture.
    static SpritePointer Emblem(const Achivement& achivement);

    DESCRIBE(AchivementManager, void, (DoAchivement, const std::string&))

private:
    static const BonusKeys& Rewards();
};
