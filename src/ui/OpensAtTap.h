#pragma once

#include "base/Names.h"
#include "engine/Pointer.h"
#include "ui/Glide.h"
#include "ui/Tooltip.h"

// Something small that a tap opens: it grows, and a note in front of everything tells about it until the next
// touch elsewhere, which does nothing else.
class OpensAtTap : public Component, public engine::PointerListener {
public:
    Ref<Glide> way;
    Ref<SceneObject> selectableCover;
    Ref<Tooltip> AllDiscript;
    float growth = 1.15f;
    // So far down it comes while it is open.
    float sinksBy = 0;

    void SelectThis();
    void CancleThis();
    bool IsOpen() const { return isSelect; }

    void PointerClicked() override { SelectThis(); }
    void Disabled() override {
        if (isSelect) CancleThis();
    }

    // For whoever builds on it: without a way
    void CancleThisImmidiatly();

    DESCRIBE(OpensAtTap, void, way, selectableCover, AllDiscript, growth, sinksBy)

protected:
    // Writes the note. False when there is nothing to tell.
    virtual bool showDiscript() = 0;
    // Otherwise it only comes forward, and all there is to say stands beside it already.
    virtual bool HasNote() const { return true; }
    // The touch is over, but it stays as large as it is; and only the note goes.
    void OnlyCancleSelect();
    void CancleDisplayMode();

private:
    void checkClickThisOrChild(SceneObject* touched);

    bool isSelect = false;
    float restingSize = 1;
};
