// Every screen that ships is free of mistakes, and so is the theme.

#include "engine/Log.h"
#include "engine/Resources.h"
#include "engine/Template.h"

#include <gtest/gtest.h>

#include <fstream>
#include <sstream>

using namespace engine;

TEST(ShippedScreens, NameOnlyWhatTheGameHas) {
    World world;
    int screens = 0;
    for (const ResourceEntry& entry : world.Get<Resources>().Index()) {
        if (entry.kind != ResourceEntry::Kind::Template) continue;
        log::Capture capture; // mistakes in the theme and in templates that the screen uses
        world.Get<Templates>().Load(entry.path);
        std::ifstream file(Resources::Folder() / (entry.path + ".screen"));
        std::ostringstream text;
        text << file.rdbuf();
        for (const std::string& mistake : world.Get<Templates>().Check(entry.name + ".xml", text.str())) {
            ADD_FAILURE() << mistake;
        }
        for (const LogLine& line : capture.Lines()) ADD_FAILURE() << line.text;
        ++screens;
    }
    EXPECT_GT(screens, 0);
}
