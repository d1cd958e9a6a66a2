/*
 * Looks at the pointer on each step and closes the window on a press.
 */
#include "day/SecondWindow.h"

#include "engine/Pointer.h"
#include "engine/Window.h"

COMPONENT(SecondWindow)

void SecondWindow::EachStep() {
    if (GetWorld().Get<engine::Pointer>().WentDown()) engine::Window::Close();
}
