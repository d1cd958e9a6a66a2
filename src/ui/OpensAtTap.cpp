#include "ui/OpensAtTap.h"

#include "base/InteractManager.h"
#include "ui/SoundManager.h"

void OpensAtTap::SelectThis() {
    SoundManager::Instance()->PlayComfirmSound();
    if (isSelect || !showDiscript()) return;
    isSelect = true;
    InteractManager::TouchUIObjEvents.Add(this, &OpensAtTap::checkClickThisOrChild);
    // Over its neighbours
    Object().SetSiblingIndex(Object().Parent()->ChildCount());
    restingSize = way->Goal().size;
    way->Grow(restingSize * growth);
    selectableCover->SetActive(true);
    AllDiscript->OpenBeside(Object());
}

void OpensAtTap::checkClickThisOrChild(SceneObject* touched) {
    if (touched && !touched->IsBelow(Object())) CancleThis();
}

void OpensAtTap::CancleThis() {
    if (isSelect) way->Grow(restingSize);
    OnlyCancleSelect();
}

void OpensAtTap::CancleThisImmidiatly() {
    CancleThis();
    way->Jump(way->Goal());
}

void OpensAtTap::OnlyCancleSelect() {
    isSelect = false;
    InteractManager::TouchUIObjEvents.Remove(this);
    selectableCover->SetActive(false);
    CancleDisplayMode();
}

void OpensAtTap::CancleDisplayMode() {
    AllDiscript->Object().SetActive(false);
}
