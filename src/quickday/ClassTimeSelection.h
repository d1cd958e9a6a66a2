#pragma once

#include "base/Names.h"

#include <vector>

class ClassTimeSelection;

// So many lessons between the first and the last one.
class ClassTimeOption : public Component {
public:
    int CourseNo = 0;
    Ref<SceneObject> RightCircle;
    Ref<ClassTimeSelection> classTimeSelection;

    void ClickThis();
    void CancleThis() { RightCircle->SetActive(false); }

    DESCRIBE(ClassTimeOption, void, CourseNo, RightCircle, classTimeSelection, ClickThis)
};

// How long the quick day will be.
class ClassTimeSelection : public Component {
public:
    std::vector<Ref<ClassTimeOption>> classTimeOptions;
    Ref<ClassTimeOption> CurrentSelectionOption;

    void ShowThis();

    DESCRIBE(ClassTimeSelection, void, classTimeOptions)
};
