#pragma once

#include "base/Names.h"
#include "ui/UIPanelManager.h"

#include <string>
#include <vector>

class PaleUntilChosen;
class PellText;
class PlaceIcon;
class UIAnimation;

// The map of the village. One picks a place and goes there; the further it is, the more strength it takes.
class MapPanel : public Component, public IUIPanelOperater {
public:
    std::vector<Ref<PlaceIcon>> PlaceIconList;
    Ref<PellText> InfomationText;
    Ref<SceneObject> ActionPointRequireText;
    Ref<PlaceIcon> CurrentSelectPlaceIcon;
    Ref<PlaceIcon> PlayerCurrentPlace;
    Ref<UIAnimation> MapOption;
    int ActionPointConsum = 0;
    Ref<PellText> CurrentTransportation;
    // In place of it, what one would stand without at the chosen place
    Ref<PellText> Missing;
    Ref<PaleUntilChosen> GoButton;

    void SetMapPanel();
    void SelectPlaceIcon(PlaceIcon& placeIcon);
    // Whether it is a new place to go to.
    bool CheckPlaceIcon(const PlaceIcon& placeIcon) const;
    void GoThere();
    // Takes the strength for the way; false when that is not possible.
    bool CheckGoThere();
    void CloseAndDestroy() override;
    void Destroythis() { Object().Destroy(); }

    // What the way between two points of a map costs, in scene units. A bicycle helps.
    static int CaculateDistanceAndConsum(Vec2 startPos, Vec2 endPos);
    // How the teacher gets around, and what that saves.
    static std::string Transportation();

    DESCRIBE(MapPanel, void, PlaceIconList, InfomationText, ActionPointRequireText, MapOption,
             CurrentTransportation, Missing, GoButton, GoThere, CloseAndDestroy)
};
