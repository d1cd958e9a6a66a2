#pragma once

#include "base/Names.h"

#include <string>

namespace engine {
class Text;
}

ENUMERATION(ShowGameSceanInformType, 今日信件数量, 今日笔记数量, 好感度, 包裹, 家访条件, 候诊人数)

// A badge in a place that counts what waits there, or says what is missing. When nothing does, it is gone
// until one comes back.
class ShowGameSceanImformation : public Component {
public:
    Ref<SceneObject> TargetObject;
    Ref<engine::Text> TargetText;
    ShowGameSceanInformType informType{};
    // The villager whose affection it shows.
    std::string CharacterName;

    void FirstStep() override { EachStep(); }
    void EachStep() override;

    DESCRIBE(ShowGameSceanImformation, void, TargetObject, TargetText, informType, CharacterName)
};
