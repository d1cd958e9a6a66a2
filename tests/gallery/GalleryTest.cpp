/*
 * Plays through the whole gallery: for each registered room a fresh player opens it, taps the
 * room's caption and clicks the row of each operation in turn, expecting no error in the log.
 */
#include "support/Gallery.h"

#include "engine/Log.h"
#include "gallery/Room.h"
#include "support/GamePlayer.h"
#include "ui/PellButton.h"
#include "ui/UIManager.h"

#include <gtest/gtest.h>

TEST(Gallery, EveryButtonOfEveryRoomWorks) {
    for (const gallery::Room& room : gallery::Room::All()) {
        support::GamePlayer play;
        support::OpenGallery(play.GetWorld());
        play.Tap(room.Caption);
        const Ref<SceneObject> rows = UIManager::Instance()->getAbovePanelRoot()->Find(
            "Gallery/Pages/" + room.Caption + "/List/View/Content");
        // Rows are matched to operations by index, so the page must lay out its buttons in the
        // order of Operations.
        for (std::size_t i = 0; i < room.Operations.size(); ++i) {
            SCOPED_TRACE(room.Caption + ", " + room.Operations[i].Name);
            const engine::log::Capture log;
            rows->Child(static_cast<int>(i)).Get<PellButton>()->PointerClicked();
            play.Wait(1);
            EXPECT_EQ(log.Count(engine::LogLevel::Error), 0);
        }
    }
}
