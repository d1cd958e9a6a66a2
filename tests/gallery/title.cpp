/*
 * Builds the room 标题 for the load, login and new save panels. Many exhibits use the comma
 * operator: the call runs first, its result is dropped, and the text after the comma is returned.
 */
#include "day/LoadGamePanel.h"
#include "day/NewSaverPanel.h"
#include "gallery/Room.h"
#include "services/PlayedPublisher.h"
#include "services/Services.h"
#include "ui/UIManager.h"

using gallery::Stage;

namespace {

// Makes a new panel on each call, so an exhibit with several steps must keep the reference.
LoadGamePanel& Title(Stage& stage) {
    return stage.Make<LoadGamePanel>("LoadGame_Panel");
}

const gallery::Room
    title("标题",
          {
              {"LoadGamePanel::ShowLoadGamePanelImi",
               [](Stage& stage) { return Title(stage).ShowLoadGamePanelImi(), ""; }},
              {"LoadGamePanel::ShowRestartPanel",
               [](Stage& stage) {
                   LoadGamePanel& panel = Title(stage);
                   // ShowRestartPanel returns something that has to be handed to Start on the same
                   // panel.
                   panel.Start(panel.ShowRestartPanel());
                   return "";
               }},
              {"LoadGamePanel::LoginAgain",
               [](Stage& stage) {
                   auto& platform = World::Current().Get<Services>().platform;
                   // Fills the shared service only when it is empty, before the login needs it. A
                   // platform already there stays.
                   if (!platform) platform = std::make_unique<PlayedPublisher>(PlayedPlatform{});
                   return Title(stage).LoginAgain(), "";
               }},
              {"LoadGamePanel::callbackmethod",
               [](Stage&) { return LoadGamePanel::callbackmethod(true, "统计"), "写在日志里"; }},
              {"ReloginPanel::Relogin",
               [](Stage&) {
                   auto& platform = World::Current().Get<Services>().platform;
                   if (!platform) platform = std::make_unique<PlayedPublisher>(PlayedPlatform{});
                   return UIManager::Instance()->ShowPanel("ReloginPanel"), "";
               }},
              {"NewSaverPanel::ShowNewSaverPanel",
               [](Stage& stage) {
                   return stage.Make<NewSaverPanel>("NewSaverPanel").ShowNewSaverPanel(true, "第一个班"), "";
               }},
              {"NewSaverPanel::SaverText",
               [](Stage& stage) {
                   // Reaches SaverText by way of the panel, here with false and an empty name.
                   return stage.Make<NewSaverPanel>("NewSaverPanel").ShowNewSaverPanel(false, ""), "";
               }},
          });

} // namespace
