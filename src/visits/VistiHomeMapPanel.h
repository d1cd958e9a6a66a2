#pragma once

#include "ui/PellPanel.h"

#include <optional>
#include <vector>

class FootPath;
class PaleUntilChosen;
class PellText;
class SingleStudentLocation;
class SingleStudentResultDisplay;
class StudentInfoNew;
class VisitStudentDetail;

// The homes of the class on the map of the valley. The teacher draws a way from door to door, and sees what
// it takes before setting off.
class VistiHomeMapPanel : public PellPanel {
public:
    // The chosen homes, in the order of the way
    std::vector<Ref<SingleStudentLocation>> arrangement;
    TemplatePointer StudentLocationPrefabs;
    Ref<SceneObject> LineParent;
    Ref<SceneObject> School;
    Ref<SceneObject> StudentHomeLocationParent;
    TemplatePointer ActionPointConsumLabelPrefabs;
    Ref<SingleStudentResultDisplay> singleStudentDetail;
    Ref<PellText> transportationDetail;
    Ref<PellText> totalConsum;
    // The one that was chosen last
    Ref<SingleStudentLocation> currentStudentLocation;
    std::vector<Ref<SceneObject>> StudentHomeLocationPos;
    // The ways drawn so far and their prices, the last one on top
    std::vector<Ref<SceneObject>> lineQueue;
    std::vector<int> actionPointConsumStack;
    // The prices lie above all faces.
    Ref<SceneObject> PriceParent;
    Ref<PellText> Hint;
    Ref<PaleUntilChosen> GoButton;

    void OnEnter(ContextPtr context) override;
    void EachStep() override;
    void ShowStudentLocationDisplay();
    // Adds a home to the way. The last one can be taken off again.
    void AddSelectStudentLocation(SingleStudentLocation& home);
    SceneObject& GenerateActionConsumLabel(Vec2 start, Vec2 end);
    void GoHomeVisit();

    DESCRIBE(VistiHomeMapPanel, PellPanel, StudentLocationPrefabs, LineParent, School,
             StudentHomeLocationParent, ActionPointConsumLabelPrefabs, singleStudentDetail,
             transportationDetail, totalConsum, PriceParent, Hint, GoButton, GoHomeVisit)

private:
    void MakeCurrent(SingleStudentLocation& home);
    void TakeOffLast();
    void DrawWayTo(SingleStudentLocation& home);
    // The ways, and what each home takes on top
    int Total() const;
    // Beside the way, where it hides no child.
    bool HasRoomForPrice(Vec2 place) const;
    std::optional<Vec2> PlaceOfPrice(const FootPath& way) const;
    Vec2 PlaceBeside(Vec2 way) const;
    void ShowTotal();

    std::vector<Ref<SceneObject>> priceLabels;
    // Runs up and down to the total.
    int shownTotal = 0;
};

// What the teacher should know about a child before talking to its parents.
class VisitStudentDetail : public Component {
public:
    Ref<PellText> homeDistance;
    Ref<PellText> ActionPointConsumAddition;
    Ref<PellText> diligentText;
    Ref<PellText> disiprineText;
    Ref<PellText> MoodEffectText;
    Ref<PellText> PatienText;

    void ShowThis(const StudentInfoNew& pupil);

    DESCRIBE(VisitStudentDetail, void, homeDistance, ActionPointConsumAddition, diligentText, disiprineText,
             MoodEffectText, PatienText)
};
