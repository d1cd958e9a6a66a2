/*
 * Each step sets its height from how far the window outreaches the canvas.
 */
#include "ui/ReachesWindow.h"

#include "engine/Canvas.h"

COMPONENT(ReachesWindow)

void ReachesWindow::EachStep() {
    const engine::Canvas& canvas = GetWorld().Get<engine::Canvas>();
    Object().SetSizeDelta({0, (canvas.HeightOfWindow() - 1) * engine::CanvasHeight * canvas.openMargins});
}
