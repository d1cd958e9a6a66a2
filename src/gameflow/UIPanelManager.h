#pragma once

#include "framework/Names.h"

// The director of the day's screens: it opens each from its template, as its own child. What must outlast a
// change of screens lies on the layer above.
class UIPanelManager : public Component {
public:
    static inline Ref<UIPanelManager> Instantce;

    Ref<SceneObject> AbovePanel;

    void Created() override;

    // Closes all the day's screens at once.
    void DestroyAllPanel();

    DESCRIBE(UIPanelManager, void, AbovePanel, DestroyAllPanel)
};
