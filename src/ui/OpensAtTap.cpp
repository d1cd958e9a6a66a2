/*
 * Opens something at a tap and closes it at the next touch elsewhere. SelectThis listens for
 * touches while it is open, and checkClickThisOrChild ends that through CancleThis. The seat is
 * moved on opening and moved back on closing, so the two must stay in balance; isSelect guards
 * that.
 */
#include "ui/OpensAtTap.h"

#include "base/InteractManager.h"
#include "ui/SoundManager.h"

namespace {

bool IsPartOfAnother(const SceneObject& touched) {
    for (const SceneObject* each = &touched; each; each = each->Parent()) {
        if (each->Get<OpensAtTap>()) return true;
    }
    return false;
}

} // namespace

void OpensAtTap::SelectThis() {
    SoundManager::Instance()->PlayComfirmSound();
    // A second tap still sounds, but must not sink and grow it again.
    if (isSelect || !showDiscript()) return;
    isSelect = true;
    InteractManager::TouchUIObjEvents.Add(this, &OpensAtTap::checkClickThisOrChild);
    // Over its neighbours
    Object().SetSiblingIndex(Object().Parent()->ChildCount());
    const Glide::Seat seat = way->Goal();
    restingSize = seat.size;
    way->To({seat.place - Vec2{0, sinksBy}, seat.angle, restingSize * growth});
    selectableCover->SetActive(true);
    if (HasNote()) AllDiscript->OpenInFront(Object());
}

void OpensAtTap::checkClickThisOrChild(SceneObject* touched) {
    if (!touched || touched->IsBelow(Object()) || touched->IsBelow(AllDiscript->Object())) return;
    CancleThis();
    // Who wants to read about another one does so at once. Any other touch has only closed the note.
    if (HasNote() && !IsPartOfAnother(*touched)) GetWorld().Get<engine::Pointer>().KeepTouch();
}

void OpensAtTap::CancleThis() {
    // Reckons from the goal, not from where it is now, so closing halfway is exact: with sinksBy
    // 20, a place at 100 goes to 80 and back to 100.
    const Glide::Seat seat = way->Goal();
    if (isSelect) way->To({seat.place + Vec2{0, sinksBy}, seat.angle, restingSize});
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
    AllDiscript->Close();
}
