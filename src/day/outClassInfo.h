#pragma once

#include "exams/Standing.h"
#include "ui/OpensAtTap.h"

#include <vector>

class DisplayBar;
class PellText;

// Where one stands in the school year: the days until the exam, and what the class has to know by then.
class outClassInfo : public Component {
public:
    Ref<PellText> Title;
    Ref<PellText> testDay;
    Ref<PellText> bultNeed;
    // How far the class is on its way through the year, up to the best mark of the hardest paper. A notch
    // stands for each mark before that.
    Ref<DisplayBar> way;
    std::vector<Ref<SceneObject>> Notches;
    // The group around the pass line; the entrance exam has none.
    Ref<SceneObject> bultNeedGo;
    // In its place: what the holidays are for, or where the last year leads.
    Ref<PellText> Outlook;
    Ref<PellText> actionPointText;

    void Enabled() override { EachStep(); }
    void EachStep() override;

    DESCRIBE(outClassInfo, void, Title, testDay, bultNeed, way, Notches, bultNeedGo, Outlook, actionPointText)

private:
    void ShowWay(const Standing::WayToTheExam& now);
};

// What a tap on it tells: what the lamp stands for, what the class is ready for, and where it would go from
// here. News about an idea takes its place.
class ClassStandingNote : public OpensAtTap {
public:
    // There only while there is a line to pass
    Ref<SceneObject> Lamp;
    Ref<PellText> Meaning;
    Ref<PellText> Now;
    Ref<PellText> Schools;

    DESCRIBE(ClassStandingNote, OpensAtTap, Lamp, Meaning, Now, Schools)

private:
    bool showDiscript() override;
};
