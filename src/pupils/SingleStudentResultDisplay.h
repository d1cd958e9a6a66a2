#pragma once

#include "base/Names.h"

#include <memory>
#include <string>

namespace engine {
class Image;
}
class DisplayBar;
class PellText;
class SimpleStudentHealthIcon;
class StudentInfo;
class StudentInfoNew;
struct ClassOverInfo;
struct SeatedPupil;
struct TestStudentValue;

// A pupil's card with what just happened to the child: in a lesson, an event, an exam or at home. Each of the
// screens that hold such cards fills them in its own form.
class SingleStudentResultDisplay : public Component {
public:
    Ref<engine::Image> StudentPic;
    // Over the portrait, in a story
    Ref<engine::Image> Worn;
    Ref<PellText> StudentName;
    Ref<PellText> KnowlegeGain;
    Ref<PellText> RelationshipGain;
    Ref<PellText> EuphoriaText;
    Ref<PellText> HappinessGainText;
    Ref<PellText> FavoriteText;
    Ref<PellText> FavoriteGainText;
    Ref<PellText> bultDsiplay;
    Ref<PellText> rulerDisplay;
    Ref<PellText> letterDisplay;
    Ref<DisplayBar> displayBar;
    Ref<SimpleStudentHealthIcon> healthIcon;
    // Where pop-ups appear, and what they are made from.
    Ref<SceneObject> posKnowlege;
    Ref<SceneObject> posFavorite;
    Ref<SceneObject> posHappiness;
    TemplatePointer ShowStudentGainPrefabs;

    // Before class, at an exam, on a home visit
    void SetThisBeforeClass(std::shared_ptr<StudentInfoNew> pupil);
    void SetThisAtExam(std::shared_ptr<StudentInfoNew> pupil);
    void SetThisAtExam(std::shared_ptr<StudentInfo> pupil) { SetThis(std::move(pupil), true); }
    void SetThisAtHomeVisit(std::shared_ptr<StudentInfoNew> pupil);
    // In a pupil's event
    void SetThis(std::shared_ptr<StudentInfo> pupil, bool isMainRole);
    // In the list of the whole class: name and mood only
    void SetThis(std::shared_ptr<StudentInfo> pupil);
    // After a review, and after a test
    void SetThisAfterReviewOver(const ClassOverInfo& result);
    void SetThis(const TestStudentValue& result);
    // On a seat of the older lessons, with all that this lesson has brought
    void SetThis(const SeatedPupil& seat);

    // Changes of the pupil shown, which the card tells with a number or a short text.
    void Gainhappiness(int value);
    void GainFavorite(int value);
    void GainRelationship(int value);
    void ClearPosObject();

    // For whoever builds on it
    void GainKnowlege(int value);
    void SetRelationshipGain(int value);

    DESCRIBE(SingleStudentResultDisplay, void, StudentPic, Worn, StudentName, KnowlegeGain, RelationshipGain,
             EuphoriaText, HappinessGainText, FavoriteText, FavoriteGainText, bultDsiplay, rulerDisplay,
             letterDisplay, displayBar, healthIcon, posKnowlege, posFavorite, posHappiness,
             ShowStudentGainPrefabs)

private:
    void Show(std::shared_ptr<StudentInfo> pupil);
    void ShowAttributes(std::shared_ptr<StudentInfoNew> pupil, const std::string& second);
    void ShowCurrentValues();
    void PopUp(SceneObject& place, const std::string& text);

    // The pupil on the card, whichever form filled it.
    std::shared_ptr<StudentInfo> currentStudent;
};
