/*
 * Shows the parts of a day, from saves, adverts and settings to panels and the dark cover, and
 * answers each with a short text. The entries leave the stage unused and go straight to the shared
 * managers, so what they set there stays set for whatever runs next. Anything that takes time is
 * written as a routine and started on the UIPanelManager, and the entry returns without waiting
 * for it.
 */
#include "base/SaverManager.h"
#include "day/AdsButton.h"
#include "day/BlackCover.h"
#include "day/GameManager.h"
#include "day/GameSaverNew.h"
#include "exams/EnddingSystem.h"
#include "gallery/Room.h"
#include "goods/InventoryLabelType.h"
#include "ui/UIAnimation.h"
#include "ui/UIPanelManager.h"

using gallery::Stage;

namespace {

GameManager& Game() {
    return *GameManager::Instance();
}

std::string YesOrNo(bool answer) {
    return answer ? "有" : "没有";
}

// The cover is taken by value because the routine goes on after its caller has returned; a
// reference to the caller's local would dangle at the first wait.
Routine ShowAfternoon(Ref<BlackCover> cover) {
    co_await cover->ShowOutsideActivityToDay(0.5f);
    // Each wait ends before the next begins, so the cover stays for a second between showing and
    // fading.
    co_await Seconds(1);
    co_await cover->uIAnimation->FadeOut(0.5f);
}

// One after the other
Routine ShowTwoWaits() {
    UIPanelManager& director = *UIPanelManager::Instantce;
    co_await director.DoLongTimeActivity({}, {}, {});
    co_await director.DoTravel({}, {}, {});
}

const gallery::Room day(
    "一天",
    {
        {"GameManager::GameSettingsList",
         [](Stage&) {
             // The list is replaced before saving, and the name is read back from the saver, so
             // the text shows that the setting reached the save.
             Game().GameSettingsList = {{"慢慢来", true, 3, 0.5f}};
             SaverManager::Instance()->SaverCurrentGameData();
             return SaverManager::Instance()
                 ->GetCurrentGameSaver<GameSaverNew>("GameManager")
                 ->GameSettings.front()
                 .SettingName;
         }},
        {"GameManager::platType", [](Stage&) { return std::string(engine::NameOf(Game().platType)); }},
        {"GameManager::GetEnddingSystem",
         [](Stage&) { return YesOrNo(GameManager::GetEnddingSystem()->IsEnddingAchive); }},
        {"GameManager::StudentList",
         [](Stage&) { return std::to_string(GameManager::StudentList().size()) + "个孩子"; }},
        {"GameManager::isFastGrowAdsAppear",
         [](Stage&) {
             // The flag is read after the advert is reported, so the answer reflects that call.
             Game().AdsIsShown(AdsType::获得生长值);
             return YesOrNo(Game().isFastGrowAdsAppear);
         }},
        {"GameManager::IsGainFishByAdsToday",
         [](Stage&) {
             Game().AdsIsShown(AdsType::直接获得鱼);
             return YesOrNo(Game().IsGainFishByAdsToday);
         }},
        {"GameManager::Set有存档", [](Stage&) { return Game().Set有存档(), YesOrNo(Game().Check有存档()); }},
        {"GameManager::Cancel有存档",
         [](Stage&) { return Game().Cancel有存档(), YesOrNo(Game().Check有存档()); }},
        {"GameManager::SetShortGame有存档",
         [](Stage&) { return Game().SetShortGame有存档(), YesOrNo(Game().CheckShortGame有存档()); }},
        {"GameManager::CancelShortGame有存档",
         [](Stage&) { return Game().CancelShortGame有存档(), YesOrNo(Game().CheckShortGame有存档()); }},
        {"GameManager::GetGameSetting",
         [](Stage&) {
             // The first name is in the list with its switch off and the second is missing, so the
             // two answers cover both cases.
             const std::vector<GameSettings> settings{{"慢慢来", false, 0, 0}};
             return YesOrNo(GameManager::GetGameSetting(settings, "慢慢来")) + " " +
                    YesOrNo(GameManager::GetGameSetting(settings, "别的"));
         }},
        {"GameManager::ShowMessage",
         [](Stage&) { return GameManager::ShowMessage("今天也要好好上课。"), ""; }},
        {"Today::IsClassMorningEnd",
         [](Stage&) { return Today::Instance()->IsClassMorningEnd ? "可以去村里走走" : "课还没上"; }},
        {"UIPanelManager::DoLongTimeActivity",
         [](Stage&) { return UIPanelManager::Instantce->Start(ShowTwoWaits()), ""; }},
        {"UIPanelManager::ShowDayInformPanel",
         [](Stage&) {
             UIPanelManager& director = *UIPanelManager::Instantce;
             // The comma drops what Start returns, leaving the empty text as the result.
             return director.Start(director.ShowDayInformPanel()), "";
         }},
        {"UIPanelManager::ShowInventoryDisplay",
         [](Stage&) {
             UIPanelManager::Instantce->ShowInventoryDisplay(
                 "我的东西", {InventoryLabelType::蔬菜, InventoryLabelType::物品}, {}, "看看");
             return "";
         }},
        {"BlackCover::ShowOutsideActivityToDay",
         [](Stage&) {
             const Ref<BlackCover> cover = UIPanelManager::Instantce->BlackCover;
             return UIPanelManager::Instantce->Start(ShowAfternoon(cover)), "";
         }},
    });

} // namespace
