#include "village/GameScean.h"

#include "calendar/Today.h"
#include "day/UIPanelManager.h"
#include "engine/Audio.h"
#include "engine/Settings.h"
#include "goods/InventoryManager.h"
#include "speech/DialogeManeger.h"
#include "ui/SoundManager.h"
#include "village/LabelDisplayInfo.h"
#include "village/RandomEventBtn.h"

#include <map>
#include <string_view>
#include <utility>

COMPONENT(GameScean)

namespace {

constexpr std::string_view Morning = "早晨";
const char* const KnowsClassroom = "第一次来教室";
const std::string Cicadas = "蝉鸣1";

struct Ambience {
    std::string music;
    float volume;
};

// The other places leave the music as it is.
const std::map<std::string_view, Ambience> Ambiences{
    {"厨房", {Cicadas, 0.8f}},       {"教室", {Cicadas, 0.8f}}, {"办公室", {Cicadas, 0.8f}},
    {"办公室早晨", {Cicadas, 0.8f}}, {"操场", {Cicadas, 1}},    {"田野", {Cicadas, 1}},
    {"印刷厂", {Cicadas, 1}},        {"湖边", {"水声", 1}},     {"山脚", {"鸟叫", 1}},
    {"山涧", {"鸟叫", 1}},           {"集市", {"集市", 1}},
};

void GiveFirstFood() {
    InventoryManager::Instance()->GainGoodAndDisplay("白菜", 6);
    InventoryManager::Instance()->GainGoodAndDisplay("鸡肉", 3);
    SayWhatIGained(
        "哎哟，好像被什么砸了一下好疼啊。。。；额，仔细一看好像是一些食材啊，到底从哪里掉下来的呢？");
}

} // namespace

std::string GameScean::DisplayName() const {
    std::string name = PlaceName;
    for (std::size_t at; (at = name.find(Morning)) != std::string::npos;) name.erase(at, Morning.size());
    return name;
}

void GameScean::SetGameScean() {
    for (RandomEventBtn* find : Object().GetAllBelow<RandomEventBtn>()) find->CheckTodayStat();
    for (const Ref<LabelDisplayInfo>& label : LabelDisplayInfoList) label->DetaimineLabelStat(PlaceName);
    WelcomeNewcomer();
    SetSceanMusic();
}

void GameScean::WelcomeNewcomer() {
    if (PlaceName == "厨房" && std::exchange(Today::Instance()->IsFirstTimeToCanteen, false)) {
        UIPanelManager::Instantce->ShowInductionPanel("这里是学校的厨房，从此就属于你来使用啦！；灶膛里的火还"
                                                      "暖着，累了就来坐一坐。；那么话不多说，送你一些食物，"
                                                      "吃不完的可以拿到集市上卖！",
                                                      GiveFirstFood);
    }
    engine::Settings& settings = GetWorld().Get<engine::Settings>();
    if (PlaceName == "教室" && !settings.HasKey(KnowsClassroom)) {
        settings.SetReal(KnowsClassroom, 1);
        UIPanelManager::Instantce->ShowInductionPanel("同学们已经下课离开了。；现在你有时间来整理一下自己的备"
                                                      "课案啦！；点击桌面上的备课案，可以强化自己的教"
                                                      "学能力。");
    }
}

void GameScean::SetSceanMusic() const {
    const auto found = Ambiences.find(PlaceName);
    if (found == Ambiences.end()) return;
    const auto& [music, volume] = found->second;
    const Ref<SoundManager> sound = SoundManager::Instance();
    // The cicadas sing on from place to place, softer indoors.
    if (music == Cicadas && sound->bg_music->IsPlaying()) {
        sound->ChangeMusicVolume(volume);
    } else {
        sound->MusicBeggin(music, volume);
    }
}
