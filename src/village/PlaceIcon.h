#pragma once

#include "base/Names.h"
#include "goods/Good.h"

#include <string>

class PellButton;

// A place on the village map.
class PlaceIcon : public Component {
public:
    std::string TargetPlaceName;
    // What one comes for takes goods of this kind; and what the map says while the teacher has none.
    ConsumableType takes = ConsumableType::其它;
    std::string missing;
    // Who pays for a hand there; without him, or somebody who asks for one, the map says the same.
    std::string employer;
    // Shown where one wants to go, and where one is.
    Ref<SceneObject> SelectIcon;
    Ref<SceneObject> CharacterIcon;
    // Says on the map itself what the teacher would stand there without.
    Ref<SceneObject> Lack;
    Ref<PellButton> btn;

    void SelectThis() { SelectIcon->SetActive(true); }
    void CancelThis() { SelectIcon->SetActive(false); }
    void PlayerIsHere() { CharacterIcon->SetActive(true); }
    void ResetThis();
    // Empty when one who arrives with so much strength can begin.
    std::string WhatIsMissing(int strength) const;

    DESCRIBE(PlaceIcon, void, TargetPlaceName, takes, missing, employer, SelectIcon, CharacterIcon, Lack, btn)

private:
    bool IsReady() const;
    bool HasWork() const;
    // What the employer's work costs
    int StrengthForWork() const;
};
