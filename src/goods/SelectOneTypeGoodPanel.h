#pragma once

#include "base/Names.h"
#include "goods/Inventory.h"

#include <string>

namespace engine {
class Text;
}
class HorizontalLayoutDisplay;
class PaleUntilChosen;
class ShowGood;

// Picks one of the teacher's goods for a purpose: a bait, a seed, food for the way. It takes nothing itself.
class SelectOneTypeGoodPanel : public Component {
public:
    Ref<engine::Text> PanelTitle;
    Ref<engine::Text> SelectGoodName;
    Ref<engine::Text> SelectGoodDescritp;
    SelectGoodPanelDelegate Event;
    Ref<HorizontalLayoutDisplay> Content;
    Ref<SceneObject> NoInventoryDisplay;
    Ref<PaleUntilChosen> ConfirmButton;
    TemplatePointer ShowGoodPrefabs;
    Ref<ShowGood> CurrentSelect;
    // When nothing is picked.
    Action CloseAction;

    void SetThisPanel(const Inventory::List& stacks, SelectGoodPanelDelegate pick, const std::string& title,
                      Action close = {});
    void SelectGood(ShowGood& slot);
    void ComfirmThis();
    void CloseThis();

    DESCRIBE(SelectOneTypeGoodPanel, void, PanelTitle, SelectGoodName, SelectGoodDescritp, Content,
             NoInventoryDisplay, ConfirmButton, ShowGoodPrefabs, ComfirmThis, CloseThis)
};
