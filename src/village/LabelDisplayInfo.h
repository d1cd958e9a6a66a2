#pragma once

#include "base/Names.h"

#include <string>
#include <vector>

// Why something is there: by chance, for a festival, or because a villager is.
ENUMERATION(SceanLabelType, Random, EventDay, Character)

// Things or people that are not always at a place. They come and go together.
class LabelDisplayInfo : public Component {
public:
    // Its place in the list of the place, for whoever builds one
    int LabelNum = 0;
    // Chance decides once a day for all labels of the same name.
    std::string LabelName;
    std::vector<Ref<SceneObject>> LabelItem;
    SceanLabelType labelType = SceanLabelType::Random;
    // From 0, never, to 1, every day.
    float RandomRate = 0;
    // The villager, each of whose items stands for one of the things he or she may be doing.
    std::string CharacterName;

    void DetaimineLabelStat(const std::string& placeName);
    // What chance has decided, also before the teacher has been there.
    bool IsThereToday() const;

    DESCRIBE(LabelDisplayInfo, void, LabelNum, LabelName, LabelItem, labelType, RandomRate, CharacterName)

private:
    void ShowVillager(const std::string& placeName);
};
