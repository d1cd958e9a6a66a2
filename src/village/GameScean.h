#pragma once

#include "base/Names.h"

#include <string>
#include <vector>

class LabelDisplayInfo;

// Out in the village, or a room of the school.
ENUMERATION(GameSceanType, NormalScean, SchoolRoom)

// A place of the village: its picture, and all that can be seen, found and entered there.
class GameScean : public Component {
public:
    GameSceanType sceanType = GameSceanType::NormalScean;
    // "教室早晨": a place that looks different in the morning has a name of its own then.
    std::string PlaceName;
    std::vector<Ref<LabelDisplayInfo>> LabelDisplayInfoList;

    // As the player calls it.
    std::string DisplayName() const;
    // Puts out what today has brought.
    void SetGameScean();

    void EachStep() override;

    // For whoever builds on it: labels are added and taken away by their numbers, which count from 1.
    int DeleteNum = 0;
    void AddLabel();
    void RemoveLabelByDeleteNum();
    void RearrangeInfoList();
    // The music of the place is heard in front of all other again.
    void SetSceanMusic();

    DESCRIBE(GameScean, void, sceanType, PlaceName, LabelDisplayInfoList, DeleteNum)

private:
    // How much is seen of the people and plates
    float presence = 1;
};
