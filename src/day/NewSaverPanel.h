#pragma once

#include "base/Names.h"

#include <string>

namespace engine {
class InputField;
class Text;
} // namespace engine
class LoadGamePanel;
class PellButton;

// Names a new game, for a title that keeps several of them.
class NewSaverPanel : public Component {
public:
    Ref<engine::InputField> inputField;
    Ref<engine::Text> SaverText;
    Ref<PellButton> ComfirmStartBtn;
    Ref<LoadGamePanel> loadGamePanel;

    void CloseThis() { Object().SetActive(false); }
    // What the button does once there are several: the name is in the field.
    void NewGameBeggin() {}

    // For whoever builds on it: says so when there is no room for another one.
    void ShowNewSaverPanel(bool hasEmptySlot, const std::string& defaultName);

    DESCRIBE(NewSaverPanel, void, inputField, SaverText, ComfirmStartBtn, loadGamePanel, CloseThis,
             NewGameBeggin)
};
