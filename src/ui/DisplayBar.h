#pragma once

#include "base/Names.h"

#include <string>

class PellText;

ENUMERATION(DisplayBarMoveMode, Lerp = 0, Move = 1)

// A bar for a value: the front bar jumps to it at once, the follow bar catches up. Both slide inside a track
// as wide as themselves, so that no offset is full and minus their width is empty.
class DisplayBar : public Component {
public:
    Ref<SceneObject> AheadBarRect;
    Ref<SceneObject> FollowBarRect;
    double TotalWidth = 0;
    Ref<PellText> ValueText;
    float moveSpeed = 5;
    // Raised in every step in which the bar rests full.
    PellFramworkEvent<> OnDisplayBarFullEvent;
    DisplayBarMoveMode MoveMode = DisplayBarMoveMode::Lerp;

    void Created() override;
    void EachStep() override;

    void MoveBar(double now, double max);
    void MoveBarStyle2(double now, double max);
    void MoveBar(double now, double max, const std::string& label);
    void MoveBar(double now, double max, double change);

    void ChangeMoveSpeed(float speed) { moveSpeed = speed; }
    void ResetBar();

    // For whoever builds on it
    void MoveBarAndShowImgStr(double now, double max, const std::string& label);
    void MoveBarAndShowBigNum(double now, double max);
    bool DisplayBarIsMoving() const { return isMoving; }

    DESCRIBE(DisplayBar, void, AheadBarRect, FollowBarRect, ValueText, moveSpeed, OnDisplayBarFullEvent,
             ResetBar, (ChangeMoveSpeed, float), (MoveBar, double, double))

private:
    // It is filled to the same share when its track grows or shrinks.
    void FitTrack();
    void ShowShare(double share);
    void ShowText(const std::string& text);

    bool isMoving = false;
};
