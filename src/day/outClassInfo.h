#pragma once

#include "base/Names.h"

class DisplayBar;
class PellText;

// Where one stands in the school year: the days until the exam, and what the class has to know by then.
class outClassInfo : public Component {
public:
    Ref<PellText> Title;
    Ref<PellText> testDay;
    Ref<PellText> bultNeed;
    // How far the class is on its way there.
    Ref<DisplayBar> way;
    // The group around the pass line; the entrance exam has none.
    Ref<SceneObject> bultNeedGo;
    Ref<PellText> actionPointText;

    void Enabled() override { EachStep(); }
    void EachStep() override;

    DESCRIBE(outClassInfo, void, Title, testDay, bultNeed, way, bultNeedGo, actionPointText)

private:
    void ShowWay(int knowledge, int passLine);
};
