#pragma once

#include "framework/Names.h"

// The pupils who wait in the medical room. Nobody has fallen ill yet.
class VisitSutdentPanel : public Component {
public:
    // Says that nobody waits.
    Ref<SceneObject> nobody;

    void ShowVisitStudentPanel() { nobody->SetActive(true); }

    DESCRIBE(VisitSutdentPanel, void, nobody)
};
