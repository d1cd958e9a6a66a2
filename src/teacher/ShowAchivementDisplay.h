#pragma once

#include "base/Names.h"
#include "teacher/Achivement.h"

#include <deque>

namespace engine {
class Image;
class Text;
} // namespace engine

// Tells of a new achievement. Several at once are told one after another.
class ShowAchivementDisplay : public Component {
public:
    Ref<engine::Text> AchivementName;
    Ref<engine::Text> AchivementEffect;
    Ref<engine::Image> AchivementImg;

    void ShowThis(const Achivement& achivement);

    DESCRIBE(ShowAchivementDisplay, void, AchivementName, AchivementEffect, AchivementImg)

private:
    Routine ShowAll();

    std::deque<Achivement> waiting;
    Started showing;
};
