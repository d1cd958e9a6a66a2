#pragma once

#include "framework/GameConst.h"
#include "framework/ISaveAndLoad.h"
#include "framework/MonoSingleton.h"
#include "framework/XmlElement.h"
#include "gameflow/GlobalMemery.h"
#include "gameflow/TimeSystem.h"
#include "oldboards/TripleGameElementType.h"

#include <optional>
#include <string>
#include <vector>

// The running game: its calendar, what was done today, and the rules as they stand now.
class GameManager : public MonoSingleton<GameManager>, public ISaveAndLoad {
public:
    TimeSystem Timer;
    GlobalMemery globalMemery;
    GameConst gameConst;

    int GetPriot() const override { return 1; }
    void Init() override { NewGameInit(); }
    void NewGameInit();

    // Whether something was done fewer times today.
    bool CheckGlobalTime(GlobalString globalString, int time) const {
        return globalMemery.CheckOneDayCount(globalString, time);
    }
    void AddGlobalTime(GlobalString globalString, int time) {
        globalMemery.OneDayCountAdd(globalString, time);
    }

    // A table; nothing, with a line in the log, when there is none or it cannot be read.
    static std::optional<XmlElement> LoadXml(const std::string& name);
    static SpritePointer GetGoodImg(const std::string& name);
    static SpritePointer GetTripleGameElementSprite(TripleGameElementType type);

    // Tables and saved texts join several values with "：". Empty ones after the second are left out.
    static std::string CombineStrInfo(const std::string& first, const std::string& second,
                                      const std::string& third = "", const std::string& fourth = "",
                                      const std::string& fifth = "");
    static std::vector<std::string> SplitStrInfo(const std::string& info);

    DESCRIBE(GameManager, void)
};
