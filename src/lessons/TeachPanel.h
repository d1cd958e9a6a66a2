#pragma once

#include "framework/PellPanel.h"

ENUMERATION(TeachPanelOpenType, Normal, LoadAfterClassSave, LoadInClassSaver)

struct TeachPanelContext : BaseContext {
    explicit TeachPanelContext(TeachPanelOpenType type) : teachPanelOpenType(type) {}

    TeachPanelOpenType teachPanelOpenType;
};

// The classroom. Nobody sits there yet: the lesson is over as soon as it begins, and so is the exam.
class TeachPanel : public PellPanel {
public:
    void OnEnter(ContextPtr context) override;

    DESCRIBE(TeachPanel, PellPanel)
};
