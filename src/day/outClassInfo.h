#pragma once

#include "base/Names.h"

class PellText;

// Where one stands in the school year: the days until the exam, and what the class has to know by then.
class outClassInfo : public Component {
public:
    Ref<PellText> Title;
    Ref<PellText> testDay;
    Ref<PellText> bultNeed;
    // The group around the pass line; the entrance exam has none.
    Ref<SceneObject> bultNeedGo;
    Ref<PellText> actionPointText;

    void Enabled() override { EachStep(); }
    void EachStep() override;

    DESCRIBE(outClassInfo, void, Title, testDay, bultNeed, bultNeedGo, actionPointText)
};
