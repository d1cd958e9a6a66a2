/*
 * Keeps a note above or below its subject by placing it anew in each step. OpenInFront moves it
 * under a holder on the game canvas first, and Close undoes that.
 */
#include "ui/Tooltip.h"

#include "ui/text/FitHeight.h"
#include "ui/text/PellText.h"
#include "ui/UIManager.h"

#include <algorithm>

COMPONENT(Tooltip)

void Tooltip::OpenBeside(SceneObject& subject) {
    beside = &subject;
    FitHeight(texts);
    Object().SetActive(true);
    EachStep();
}

void Tooltip::OpenInFront(SceneObject& subject) {
    // Puts a note that is still lifted back first, so that home is its real parent and not the
    // holder.
    Close();
    home = Object().Parent();
    lifted = &UIManager::Instance()->getGameSceneCanvas()->AddChild(subject.name);
    Object().SetParent(*lifted, true);
    // The subject may still turn on its way.
    Object().SetLocalAngle(0);
    OpenBeside(subject);
}

void Tooltip::Close() {
    Object().SetActive(false);
    if (!lifted) return;
    Object().SetParent(*home);
    Object().SetLocalScale(1);
    lifted->Destroy();
    lifted = nullptr;
}

void Tooltip::EachStep() {
    if (!beside) return;
    const Rect place = beside->RectOnCanvas();
    const Vec2 size = Object().RectOnCanvas().Size();
    // On a canvas 1080 high the limit is -270, so only subjects in the lowest quarter get the note
    // above them; with opensUp it is 270, and only those in the top quarter get it below.
    const float highest = engine::CanvasHeight / (opensUp ? 4 : -4);
    const float side = place.Center().y > highest ? -1.0f : 1.0f;
    const float mostRight = (engine::CanvasWidth - size.x) / 2 - distance;
    Object().SetCanvasPosition({std::clamp(place.Center().x, -mostRight, mostRight),
                                place.Center().y + side * ((place.Size().y + size.y) / 2 + distance)});
}
