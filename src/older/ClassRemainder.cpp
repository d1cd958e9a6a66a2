#include "older/ClassRemainder.h"

#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"

COMPONENT(ClassRemainder)

void ClassRemainder::SetClassRemainder(const std::string& progress, const std::string& knowledge,
                                       const std::string& addition) {
    TeachprogressGain->SetText(progress);
    StudentKnowlegeGain->SetText(knowledge);
    Addition->SetText(addition);
    Addition->Object().SetActive(!addition.empty());
    if (!Object().IsActive()) animator->MoveIn(MoveInDerection::从右);
}
