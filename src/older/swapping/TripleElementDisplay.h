#pragma once

#include "base/Names.h"
#include "older/swapping/TripleGameElement.h"

namespace engine {
class Image;
}
class Glide;
struct LessonWorth;
class PellText;
class UIAnimation;

// A piece of the board on screen: its picture, and what it is worth.
class TripleElementDisplay : public Component {
public:
    Ref<engine::Image> img;
    // The same picture as its shadow
    Ref<engine::Image> upimg;
    Ref<UIAnimation> face;
    Ref<PellText> RewardText;
    // Behind a piece that is worth much
    Ref<UIAnimation> radioLigth;
    Ref<SceneObject> SelectCircle;
    Ref<Glide> way;

    ElementPointer ThisElement;
    // Its place on the board, seen from the middle
    Vec2 home;
    bool IsSelectingThis = false;

    TripleGameElementType GetElementType() const { return ThisElement->TripleGameElementType; }
    void InitTripleGameElementDisplay(ElementPointer element, double worth);
    void ChangeDisplay(double worth);
    void UpdateText(double worth);

    // It turns into what its element has become.
    void ChangeDisplayAni(double worth) { Start(DoChangeDisplayAni(worth)); }
    Routine DoChangeDisplayAni(double worth);

    // It is taken up, carried along, and put down where it belongs now.
    void BegginMove();
    void Carry(Vec2 offset);
    void ReturnToOrigin();
    void MoveEnd() { IsSelectingThis = false; }
    void ShowGreenFrame() { SelectCircle->SetActive(true); }
    void CancelGreenFrame() { SelectCircle->SetActive(false); }

    // Something bursts beside it.
    void Shiver();
    // Down to its home, faster and faster
    Routine Fall(float seconds);

    // For whoever builds on it
    // This piece alone is worth more.
    void AddBuff(const TripleElementValueBuff& buff) { ThisElement->AddBuff(buff); }
    // Another kind lies there, at once or after a turn.
    void ChangeElement(TripleGameElementType type, const LessonWorth& worth);
    void ChangeElementWithAni(TripleGameElementType type, const LessonWorth& worth);

    DESCRIBE(TripleElementDisplay, void, img, upimg, face, RewardText, radioLigth, SelectCircle, way)

private:
    // What it is worth from now on
    double Become(TripleGameElementType type, const LessonWorth& worth);

    Started shiver;
};
