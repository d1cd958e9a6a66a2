#pragma once

#include "base/Names.h"

#include <string>

class PellButton;

// A place on the village map.
class PlaceIcon : public Component {
public:
    std::string TargetPlaceName;
    // Shown where one wants to go, and where one is.
    Ref<SceneObject> SelectIcon;
    Ref<SceneObject> CharacterIcon;
    Ref<PellButton> btn;

    void SelectThis() { SelectIcon->SetActive(true); }
    void CancelThis() { SelectIcon->SetActive(false); }
    void PlayerIsHere() { CharacterIcon->SetActive(true); }
    void ResetThis();

    DESCRIBE(PlaceIcon, void, TargetPlaceName, SelectIcon, CharacterIcon, btn)
};
