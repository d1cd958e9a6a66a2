#include "day/GameManager.h"

#include "base/Expand.h"
#include "base/ResourceManager.h"
#include "base/SaverManager.h"
#include "day/DemoBeggin.h"
#include "day/GameSaverNew.h"
#include "engine/Resources.h"
#include "pupils/NagtiveStatEffect.h"
#include "pupils/StudentInfo.h"

COMPONENT(GameManager)

namespace {

constexpr std::string_view Colon = "：";

} // namespace

void GameManager::Init() {
    SaverManager::Instance()->WillRead<GameSaverNew>(SaverKey);
    NewGameInit();
}

void GameManager::NewGameInit() {
    CurrentGameStat = SaverPoint::Morning;
    Timer = {};
    globalMemery = {};
    gameConst = {};
    repairInfoList = {{RepairType::操场, 1, 5}, {RepairType::教室, 1, 5}, {RepairType::菜地, 1, 3}};
    IsFirstTimeToCanteen = true;
    IsFirstTimeToMedicalRoom = false;
    IsFirstTimeToFarm = true;
    IsNightPending = false;
    IsGainGiftThisYear = true;
    TodayMeetEvent.clear();
    TodayMeetEventPlace.clear();
    LoadStudentMeetEvent();
}

EnddingSystem& GameManager::GetEnddingSystem() {
    if (!enddingSystem) enddingSystem.emplace();
    return *enddingSystem;
}

std::optional<XmlElement> GameManager::LoadXml(const std::string& name) {
    const auto text = World::Current().Get<engine::Resources>().LoadText("XmlSetting/" + name);
    if (!text) {
        engine::log::Error("there is no table " + name);
        return std::nullopt;
    }
    try {
        return XmlElement::Parse(name + ".xml", *text);
    } catch (const XmlError& error) {
        engine::log::Error(error.what());
        return std::nullopt;
    }
}

SpritePointer GameManager::GetGoodImg(const std::string& name) {
    return World::Current().Get<engine::Resources>().LoadSprite("ArtsResources/GoodImg/" + name);
}

SpritePointer GameManager::GetStudentPortrait(const StudentInfo& student) {
    return World::Current().Get<engine::Resources>().LoadSprite("ArtsResources/StudentFace/" +
                                                                student.PictureName());
}

SpritePointer GameManager::GetStudentFigure(const StudentInfo& student) {
    return World::Current().Get<engine::Resources>().LoadSprite("ArtsResources/StudentFigure/" +
                                                                student.PictureName() + "_Figure");
}

SpritePointer GameManager::GetHealthIcon(StudentHealthStat stat) {
    return ResourceManager::Instance()->GetSpriteResourceByName(
        stat == StudentHealthStat::生病     ? "VeryBadHealth"
        : stat == StudentHealthStat::不舒服 ? "BadHealth"
                                            : "healthy");
}

const NagtiveStatEffect* GameManager::GetNagtiveStatEffectbyName(StudentClassNagtiveStat stat) {
    static const NagtiveStatGenerator generator;
    for (const NagtiveStatEffect& each : generator.AllNagtiveStatEffects) {
        if (each.studentClassNagtiveStat == stat) return &each;
    }
    engine::log::Warning("DontFineNagtiveStatEffect:" + engine::NameOf(stat));
    return nullptr;
}

SpritePointer GameManager::GetTripleGameElementSprite(TripleGameElementType type) {
    static constexpr const char* pictures[] = {"water", "bult", "A", "ruler", "clock", "smile"};
    const auto index = static_cast<std::size_t>(type);
    if (index >= std::size(pictures)) return nullptr;
    return ResourceManager::Instance()->GetSpriteResourceByName(pictures[index] +
                                                                std::string("_TripleElementSprite"));
}

std::string GameManager::CombineStrInfo(const std::string& first, const std::string& second,
                                        const std::string& third, const std::string& fourth,
                                        const std::string& fifth) {
    std::string info = first + std::string(Colon) + second;
    for (const std::string& more : {third, fourth, fifth}) {
        if (!more.empty()) info += std::string(Colon) + more;
    }
    return info;
}

std::vector<std::string> GameManager::SplitStrInfo(const std::string& info) {
    return Expand::Split(info, Colon);
}
